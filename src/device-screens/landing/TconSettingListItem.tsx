/*
 * Renders a settings row whose right side holds a small pressable picture. The picture is looked
 * up by the setting's icon name among the theme's images, and a reset icon takes its place when
 * none is found.
 */
import { StyleSheet } from "react-native";
import { Icon, Image } from "@/components";
import type { PictureSource } from "@/components/image/Image";
import { Touchable } from "@/components/pressable/Touchable";
import { useTheme } from "@/content/theme";
import type { SettingEntry } from "@/devices/models/settingsSchema";
import { SettingRow } from "../settings/items/SettingRow";
import { titleOf } from "../settings/titleOf";

interface TconSettingListItemProps {
  settingItem: SettingEntry;
  disabled?: boolean;
  separator?: boolean;
  testID?: string;
  onPress: () => void;
}

/**
 * The touch target grows by (44 - 20) / 2 = 12 on each side, so a picture of 20 answers presses on
 * 44 by 44.
 */
const SIDE = 20;

const styles = StyleSheet.create({ picture: { width: SIDE, height: SIDE } });

/** A row whose picture is pressed. */
export function TconSettingListItem(props: TconSettingListItemProps) {
  const { settingItem, disabled = false, separator = false, testID, onPress } = props;
  const theme = useTheme();
  // Widened to string keys, since the icon name is only known at run time; an unknown name gives
  // undefined, not a type error.
  const images: { readonly [name: string]: PictureSource | undefined } = theme.images;
  const picture = images[settingItem.icon ?? ""];
  const title = titleOf(settingItem);
  return (
    <SettingRow
      disabled={disabled}
      rightContent={
        <Touchable
          accessibilityLabel={title}
          disabled={disabled}
          hitSlop={(44 - SIDE) / 2}
          onPress={onPress}
          testID={`tconSettingListItem_${settingItem.settingId}_right`}
        >
          {picture ? (
            <Image source={picture} style={styles.picture} />
          ) : (
            <Icon color={theme.cm.onsurface} name="reset" size={SIDE} />
          )}
        </Touchable>
      }
      separators={separator}
      testID={testID}
      title={title}
    />
  );
}
