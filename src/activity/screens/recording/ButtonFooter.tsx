/*
 * Draws three round buttons that share, download or delete a recording. While `actions` is
 * undefined all three are dimmed and disabled.
 */
import { StyleSheet, View } from "react-native";
import { Icon, Text } from "@/components";
import { Disc } from "@/components/marks/Disc";
import { Touchable } from "@/components/pressable/Touchable";
import { useMeantPress } from "@/components/pressable/useMeantPress";
import type { TranslationKey } from "@/content/i18n";
import type { IconName } from "@/content/icons";
import { useTheme } from "@/content/theme";
import type { Recording } from "./useRecording";

/**
 * `name` serves as both the React key and a part of the test id, as in `imageFooter_share_button`,
 * so it has to be unique in the row.
 */
interface FooterButton {
  name: string;
  icon: IconName;
  tx: TranslationKey;
  isDangerous?: boolean;
  onPress?: () => void;
}

const styles = StyleSheet.create({
  row: { flexDirection: "row", justifyContent: "space-around", gap: 8 },
  button: { flex: 1, alignItems: "center", gap: 4 },
  label: { textAlign: "center" },
  dimmed: { opacity: 0.3 },
});

/** Shares, saves and deletes a recording. */
export function ButtonFooter({ actions }: Pick<Recording, "actions">) {
  const { cm, iconSizes } = useTheme();
  // The hook runs at every render, also while `actions` is undefined, because hooks need a fixed
  // order. Only deletion passes through it; sharing and saving start at the press itself.
  const onDelete = useMeantPress(actions?.deleteIt);
  const buttons: FooterButton[] = [
    { name: "share", icon: "share", tx: "activityList.share", onPress: () => void actions?.share() },
    {
      name: "download",
      icon: "download",
      tx: "activityList.download",
      onPress: () => void actions?.download(),
    },
    {
      name: "delete",
      icon: "deleteIcon",
      tx: "activityList.delete.delete",
      isDangerous: true,
      onPress: onDelete,
    },
  ];
  return (
    <View style={styles.row}>
      {buttons.map(({ name, icon, tx, isDangerous, onPress }) => {
        // `cm.error` already has a `surface` and an `onsurface`; the plain buttons get an object
        // of the same shape, so the disc and icon below need no second case.
        const look = isDangerous ? cm.error : { surface: cm.surfacecontainer, onsurface: cm.onsurface };
        return (
          <Touchable
            disabled={!actions}
            key={name}
            onPress={onPress}
            style={[styles.button, !actions && styles.dimmed]}
            testID={`imageFooter_${name}_button`}
          >
            <Disc color={look.surface} size={48}>
              <Icon color={look.onsurface} name={icon} size={iconSizes.sizes[2]} />
            </Disc>
            <Text
              adjustsFontSizeToFit
              minimumFontScale={0.4}
              numberOfLines={1}
              preset="subtitle"
              style={styles.label}
              tx={tx}
            />
          </Touchable>
        );
      })}
    </View>
  );
}
