/*
 * Lists the benefits of a plan, each as an icon with a title and a description, with a dividing
 * line above all but the first.
 */
import { StyleSheet, View } from "react-native";
import { Icon, Text } from "@/components";
import { useTheme } from "@/content/theme";

/**
 * `name` is part of the translation keys: "capture" leads to `captureTitle` and
 * `captureDescription`. `as const` keeps the names as literal types, so the keys built from them
 * are exact too.
 */
const VALUES = [
  { iconName: "videoFile", name: "capture" },
  { iconName: "detections", name: "alwaysOn" },
] as const;

const styles = StyleSheet.create({
  item: { flexDirection: "row", gap: 16, paddingVertical: 16 },
  texts: { flex: 1, gap: 4 },
});

/** What a plan is good for. No page shows it. */
export function PlanValueProps() {
  const { cm } = useTheme();
  return (
    <View>
      {VALUES.map(({ iconName, name }, index) => (
        <View
          key={name}
          style={[styles.item, index > 0 && { borderTopWidth: 1, borderTopColor: cm.outlinevariant }]}
        >
          <Icon name={iconName} size={32} color={cm.primary.surface} />
          <View style={styles.texts}>
            <Text preset="semibold" tx={`planSelection.valueProps.${name}Title`} />
            <Text preset="subtitle" tx={`planSelection.valueProps.${name}Description`} />
          </View>
        </View>
      ))}
    </View>
  );
}
