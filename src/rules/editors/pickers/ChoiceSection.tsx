import type { ReactNode } from "react";
import { View } from "react-native";
import { Text } from "@/components";
import type { TranslationKey } from "@/content/i18n";
import { useTheme } from "@/content/theme";
import { translate } from "@/core/i18n";

interface ChoiceSectionProps {
  titleTx: TranslationKey;
  /** Begins the name of the heading. */
  testID: string;
  children: ReactNode;
}

/** Things of one kind that an automation can have, under their heading. */
export function ChoiceSection({ titleTx, testID, children }: ChoiceSectionProps) {
  const { spacing } = useTheme();
  return (
    <View style={{ gap: spacing.sizes[2] }}>
      <Text
        accessibilityRole="header"
        preset="headSection"
        testID={`${testID}_title_text`}
        text={translate(titleTx).toUpperCase()}
        version={2}
      />
      {children}
    </View>
  );
}
