import { i18n, translate } from "./i18n";

/** The app's Spanish is that of the Americas, where numbers and prices aren't written as in Spain. */
const REGIONS: Partial<Record<string, string>> = { es: "es-US" };

/** The tag by which the platform writes numbers, money and dates as the app's texts do. */
export const getWrittenLocale = (): string => REGIONS[i18n.locale] ?? i18n.locale;

/** "62.5", or "62,5" in French. */
export const formatNumber = (value: number): string =>
  value.toLocaleString(getWrittenLocale(), { useGrouping: false, maximumFractionDigits: 2 });

/** "80%", or "80 %" in French. */
export const formatPercent = (percent: number | string): string =>
  `${percent}${translate("deviceSettings.percent")}`;
