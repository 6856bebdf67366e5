import { ICON_NAMES, type IconName } from "./names";

export type { IconName };

export interface IconParameters {
  width?: number | string;
  height?: number | string;
  color?: string;
  accent?: string;
  opacity?: number;
}

export type IconGenerator = (parameters: IconParameters) => string;

const known: ReadonlySet<string> = new Set(ICON_NAMES);

function isIconName(text: string): text is IconName {
  return known.has(text);
}

/** The one door through which a name from the cloud becomes an icon name. */
export function toIconName(text: string | null | undefined): IconName | undefined {
  return text != null && isIconName(text) ? text : undefined;
}
