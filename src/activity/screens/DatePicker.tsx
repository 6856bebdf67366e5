import { translate } from "@/core/i18n";
import { DayPicker, type DayPickerProps } from "@/platform/dayPicker";

/** Asks for a day up to today. */
export const DatePicker = (props: Omit<DayPickerProps, "latest" | "texts">) => (
  <DayPicker
    {...props}
    latest={new Date()}
    texts={{
      title: translate("activityList.pickDay"),
      confirm: translate("common.confirm"),
      cancel: translate("common.cancel"),
    }}
  />
);
