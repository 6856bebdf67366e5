/*
 * Lays out a page with one question, a name field and a save button in the header. The form, the
 * saving and the check of the name belong to the caller; the page only connects them to the header
 * and the field.
 */
import { observer } from "mobx-react-lite";
import { StyleSheet } from "react-native";
import { BackHeader, Screen, Text } from "@/components";
import type { TranslationKey } from "@/content/i18n";
import { NameField, type NameFieldProps } from "./NameField";
import { useWayToList } from "./useWayToList";

interface NamePageProps extends Pick<NameFieldProps, "form" | "isSaving"> {
  /** Where what gets its name is listed. */
  list: "Automations" | "Scenes";
  headerTx: TranslationKey;
  saveTx: TranslationKey;
  /**
   * Used twice: as the headline, and as the label that a screen reader gives the field.
   */
  questionTx: TranslationKey;
  /**
   * Holds for both ways to save, the header's button and the keyboard's "Done", which would
   * otherwise get past the disabled button.
   */
  canSave: boolean;
  onSave: () => void;
  testIDs: Readonly<Record<"page" | "question" | "field", string>>;
}

const styles = StyleSheet.create({ content: { padding: 16, gap: 16 } });

/** Asks for the name of an automation or a scene. */
export const NamePage = observer(function NamePage(props: NamePageProps) {
  const { form, isSaving, questionTx, canSave, onSave, testIDs } = props;
  // Spread into the header before the other props, so the title and the save button given here win
  // over any of the same name.
  const wayBack = useWayToList(props.list, isSaving);
  return (
    <Screen
      contentStyle={styles.content}
      header={
        <BackHeader
          {...wayBack}
          headerTx={props.headerTx}
          rightButtons={[{ tx: props.saveTx, disabled: !canSave, onPress: onSave }]}
        />
      }
      preset="scroll"
      testID={testIDs.page}
    >
      <Text
        accessibilityRole="header"
        preset="headline3"
        testID={testIDs.question}
        tx={questionTx}
        version={2}
      />
      <NameField
        form={form}
        isSaving={isSaving}
        labelTx={questionTx}
        onSubmit={() => canSave && onSave()}
        testID={testIDs.field}
      />
    </Screen>
  );
});
