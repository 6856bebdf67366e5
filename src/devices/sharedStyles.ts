/*
 * Builds one style sheet of layout, text and list looks from the app's theme. Colours, gaps and
 * text presets are read when the function is called, so a changed theme needs another call.
 */
import { StyleSheet } from "react-native";
import { lightenHexColor } from "@/content/colors";
import type { AppTheme } from "@/content/theme";

/** Looks that the settings and list screens of devices share. */
export function makeSharedStyles({ cm, spacing, typography }: AppTheme) {
  const { sizes } = spacing;
  // Where a typography preset is spread, the keys written after it win: fontSize 18 in listHeader
  // and 16 in listItemName hold whatever size the preset brings.
  return StyleSheet.create({
    container: { flex: 1 },
    content: { flex: 1, marginHorizontal: sizes[3], paddingTop: sizes[4] },
    centeredContent: { flex: 1, alignItems: "center", justifyContent: "center" },
    centeredText: { alignItems: "center", justifyContent: "center", textAlign: "center" },
    listItem: {
      width: "100%",
      alignItems: "center",
      justifyContent: "space-between",
      paddingHorizontal: sizes[2],
      paddingVertical: sizes[5],
    },
    listHeader: {
      ...typography.types.sectionTitle,
      marginTop: sizes[4],
      marginBottom: 0,
      paddingLeft: sizes[2],
      color: cm.onsurfacevariant,
      fontSize: 18,
    },
    listItemName: { ...typography.styles.regular, fontSize: 16 },
    muted: { color: lightenHexColor(cm.onsurface, "62%") },
    listItemValue: { color: cm.onsurfacevariant, lineHeight: 20, fontSize: typography.sizes.h4 },
    listFooterSpacing: { marginBottom: sizes[7] },
    disabled: { opacity: 0.4 },
  });
}
