/*
 * Lays out a titled list of rows for the pages that choose triggers and actions. Callers prepare
 * the rows, including their order, selection and what a tap does; nothing is sorted, filtered or
 * remembered here. The title and subtitle scroll with the list, while the header stays above it.
 */
import { FlatList, StyleSheet } from "react-native";
import { BackHeader, Screen, Text } from "@/components";
import type { HeaderProps } from "@/components/header/Header";
import type { TranslationKey } from "@/content/i18n";
import { RuleDeviceListItem, type RuleDeviceListItemProps } from "./RuleDeviceListItem";

const styles = StyleSheet.create({
  content: { padding: 16, gap: 12 },
  intro: { gap: 8, marginBottom: 4 },
});

export interface DeviceRow extends RuleDeviceListItemProps {
  /**
   * The list key, so it must be unique among the rows of one page. It is taken off before the rest
   * goes to the row component, which has no such prop.
   */
  id: string;
}

interface DevicePickerProps extends Pick<HeaderProps, "rightButtons"> {
  titleTx: TranslationKey;
  subtitleTx: TranslationKey;
  rows: readonly DeviceRow[];
  /** The first page of a stack is closed, any other one left. */
  leftIcon?: "cancel" | "back";
  testID: string;
}

/** A page with the devices that can take part in a rule. */
export function DevicePicker(props: DevicePickerProps) {
  // Callers that name no icon get "cancel", the one for the first page of a stack.
  const { titleTx, subtitleTx, rows, leftIcon = "cancel", rightButtons, testID } = props;
  return (
    <Screen header={<BackHeader leftIcon={leftIcon} rightButtons={rightButtons} />} testID={testID}>
      <FlatList
        contentContainerStyle={styles.content}
        data={rows}
        keyExtractor={({ id }) => id}
        ListHeaderComponent={
          <>
            <Text accessibilityRole="header" version={2} preset="headline3" tx={titleTx} />
            <Text version={2} tx={subtitleTx} />
          </>
        }
        ListHeaderComponentStyle={styles.intro}
        renderItem={({ item: { id: _id, ...row } }) => <RuleDeviceListItem {...row} />}
      />
    </Screen>
  );
}
