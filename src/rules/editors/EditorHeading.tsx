/*
 * Draws a translated headline with a quieter subtitle below it; screen readers take the headline
 * for a header.
 */
import { StyleSheet, View } from "react-native";
import { Text } from "@/components";
import type { TranslationValues } from "@/components/text/Text";
import type { TranslationKey } from "@/content/i18n";
import { useTheme } from "@/content/theme";

interface EditorHeadingProps {
  titleTx: TranslationKey;
  subtitleTx: TranslationKey;
  /**
   * Fills in the subtitle only; the title is translated without values.
   */
  subtitleTxOptions?: TranslationValues;
  /** Begins the names of both texts. */
  testID: string;
}

const styles = StyleSheet.create({ heading: { paddingVertical: 16, gap: 4 } });

/** What the user does on a page of the editors. */
export function EditorHeading({ titleTx, subtitleTx, subtitleTxOptions, testID }: EditorHeadingProps) {
  const { cm } = useTheme();
  // The names of the texts are built from `testID`: "ruleCreation" gives "ruleCreation_title_text"
  // and "ruleCreation_subtitle_text".
  return (
    <View style={styles.heading}>
      <Text
        accessibilityRole="header"
        preset="headline3"
        testID={`${testID}_title_text`}
        tx={titleTx}
        version={2}
      />
      <Text
        style={{ color: cm.onsurfacevariant }}
        testID={`${testID}_subtitle_text`}
        tx={subtitleTx}
        txOptions={subtitleTxOptions}
        version={2}
      />
    </View>
  );
}
