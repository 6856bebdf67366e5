/*
 * Draws a step as a round bullet beside a title, with a text below and a button under it when
 * `footerCta` is given. `ListItemBullet` lays these out around `ListItemLetterBullet`, which can
 * also be used by itself. Both take their measures from the same spacing sizes, so a change to the
 * bullet's width has to be made in the text's left padding too.
 */
import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { useTheme } from "@/content/theme";
import { IdentifiedButton } from "../button/IdentifiedButton";
import { Text } from "../text/Text";

export interface ListItemBulletProps {
  title?: ReactNode;
  /** Also the pieces of a translation that holds elements. */
  subtitle?: ReactNode;
  bulletLetter?: string;
  footerCta?: { text?: string; onPress?: () => void };
  /**
   * The stem of the test ids inside: "step" gives "step_title", "step_content", "step_cta" and,
   * for the bullet, "step_bulletContainer" and "step_bulletText".
   */
  testID?: string;
}

export interface ListItemLetterBulletProps {
  letter?: string;
  testID?: string;
}

const styles = StyleSheet.create({
  header: { flexDirection: "row", alignItems: "center" },
  title: { flex: 1 },
  bullet: { borderRadius: 50, alignItems: "center", justifyContent: "center" },
});

/** A numbered step of an instruction. */
export function ListItemBullet(props: ListItemBulletProps) {
  // The letter gets its default here, so the "42" further down applies only where
  // `ListItemLetterBullet` is used without a letter.
  const { title, subtitle, bulletLetter = "", footerCta, testID = "ListItemBullet" } = props;
  const { cm, spacing, typography } = useTheme();
  // The title starts after the header's padding `sizes[4]`, the bullet `sizes[7]` and its own
  // margin `sizes[4]`, which is the sum that the text below uses as left padding.
  const { sizes } = spacing;
  return (
    <View>
      <View style={[styles.header, { paddingHorizontal: sizes[4], paddingVertical: sizes[2] }]}>
        <ListItemLetterBullet letter={bulletLetter} testID={testID} />
        <Text
          version={2}
          style={[
            styles.title,
            typography.styles.semiBold,
            { color: cm.onsurface, marginHorizontal: sizes[4] },
          ]}
          testID={`${testID}_title`}
        >
          {title}
        </Text>
      </View>
      <Text
        version={2}
        style={{
          color: cm.onsurfacevariant,
          fontSize: typography.sizes.h5,
          // Under the first letter of the title.
          paddingLeft: sizes[7] + 2 * sizes[4],
          paddingRight: 2 * sizes[4],
          marginBottom: footerCta ? sizes[4] : sizes[3],
        }}
        testID={`${testID}_content`}
      >
        {subtitle}
      </Text>
      {footerCta && (
        <IdentifiedButton
          preset="secondary"
          title={footerCta.text}
          onPress={footerCta.onPress}
          testID={`${testID}_cta`}
        />
      )}
    </View>
  );
}

export function ListItemLetterBullet({ letter = "42", testID = "" }: ListItemLetterBulletProps) {
  const { cm, spacing } = useTheme();
  // The side is fixed, which is why the letter does not grow with the system's font size: it could
  // outgrow the circle.
  const side = spacing.sizes[7];
  return (
    <View
      style={[styles.bullet, { width: side, height: side, backgroundColor: cm.inversesurfacecontainer }]}
      testID={`${testID}_bulletContainer`}
    >
      <Text
        allowFontScaling={false}
        version={2}
        text={letter}
        style={{ color: cm.inverseonsurfacecontainer, fontSize: 16, lineHeight: spacing.sizes[4] }}
        testID={`${testID}_bulletText`}
      />
    </View>
  );
}
