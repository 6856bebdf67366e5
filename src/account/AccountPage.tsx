import type { ReactElement, ReactNode } from "react";
import { View } from "react-native";
import { BackHeader, ListItem, Screen, Text } from "@/components";
import type { TranslationKey } from "@/content/i18n";
import { useTheme } from "@/content/theme";
import { Analytics, type AnalyticsEvent } from "@/core/analytics";
import { useAppNavigation } from "@/core/navigation/useAppNavigation";

interface AccountPageProps {
  headerTx?: TranslationKey;
  headerText?: string;
  footer?: ReactElement;
  testID: string;
  children: ReactNode;
}

/** A page of rows that leads back to the one before. */
export function AccountPage({ headerTx, headerText, footer, testID, children }: AccountPageProps) {
  const { spacing } = useTheme();
  return (
    <Screen
      preset="scroll"
      header={<BackHeader headerText={headerText} headerTx={headerTx} />}
      footer={footer}
      // Rows have some space of their own at the sides.
      contentStyle={{ paddingHorizontal: spacing.sizes[2], paddingBottom: spacing.sizes[4] }}
      testID={testID}
    >
      {children}
    </Screen>
  );
}

interface LinkRowProps {
  titleTx: TranslationKey;
  to: "frequentlyAskedQuestions" | "privacyLanding" | "privacyPolicy" | "privacySettings" | "termsOfService";
  /** Counted when the row is pressed. */
  event: AnalyticsEvent;
  testID: string;
}

/** A row that leads on to another page. */
export function LinkRow({ titleTx, to, event, testID }: LinkRowProps) {
  const navigation = useAppNavigation();
  const open = () => {
    Analytics.logTimedEvent(event);
    navigation.navigate(to);
  };
  return <ListItem onPress={open} testID={testID} titleTx={titleTx} />;
}

/** Stands over the rows of a section, in line with their texts. */
export function SectionTitle({ tx, text }: { tx?: TranslationKey; text?: string }) {
  const { spacing } = useTheme();
  return (
    <Text
      accessibilityRole="header"
      preset="sectionTitle"
      tx={tx}
      text={text}
      style={{ marginTop: spacing.sizes[5], marginHorizontal: spacing.sizes[2] }}
    />
  );
}

/** What is no row, in line with the rows' texts. */
export function BesideRows({ children }: { children: ReactNode }) {
  const { spacing } = useTheme();
  return (
    <View style={{ gap: spacing.sizes[2], marginTop: spacing.sizes[4], marginHorizontal: spacing.sizes[2] }}>
      {children}
    </View>
  );
}
