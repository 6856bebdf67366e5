import { Fragment } from "react";
import { View } from "react-native";
import { Text } from "@/components";
import { useTheme } from "@/content/theme";
import { cloudText } from "@/core/cloudText";
import type { SettingEntry } from "@/devices/models/settingsSchema";
import { makeSharedStyles } from "@/devices/sharedStyles";
import type { SettingItemProps } from "./items/itemProps";
import { SettingListItem } from "./SettingListItem";

export interface SettingsListProps
  extends Pick<SettingItemProps, "device" | "disabled" | "getSettingValue" | "isSceneAction"> {
  settings: readonly SettingEntry[];
  /** Categories without a heading. Where the page names any, or none, it sees to the space below the list itself. */
  hideHeadingCategories?: readonly string[];
  /** Rows that aren't shown, by their titles' keys. */
  hideItemTitles?: readonly string[];
  disableItemTitles?: readonly string[];
  /** The last row has no line under it. */
  isStandalone?: boolean;
  disableListFooterSpacing?: boolean;
}

/** Rows of a device's settings under the names of their categories. */
export function SettingsList({
  settings,
  disabled = false,
  hideHeadingCategories,
  hideItemTitles = [],
  disableItemTitles = [],
  isStandalone = false,
  disableListFooterSpacing = false,
  ...itemProps
}: SettingsListProps) {
  const styles = makeSharedStyles(useTheme());
  const isHidden = ({ title }: SettingEntry) => hideItemTitles.includes(title);
  const lastShown = settings.findLastIndex((settingItem) => !isHidden(settingItem));
  const hasHeading = ({ category }: SettingEntry, index: number) =>
    category !== settings[index - 1]?.category && !hideHeadingCategories?.includes(category);

  return (
    <View style={!hideHeadingCategories && !disableListFooterSpacing && styles.listFooterSpacing}>
      {settings.map((settingItem, index) => (
        // Two rows may have one title.
        <Fragment key={`${settingItem.title}_${settings.indexOf(settingItem)}`}>
          {hasHeading(settingItem, index) && (
            <Text
              accessibilityRole="header"
              style={styles.listHeader}
              text={cloudText(settingItem.category)}
            />
          )}
          {!isHidden(settingItem) && (
            <SettingListItem
              {...itemProps}
              disabled={disabled || disableItemTitles.includes(settingItem.title)}
              separator={!isStandalone || index !== lastShown}
              settingItem={settingItem}
            />
          )}
        </Fragment>
      ))}
    </View>
  );
}
