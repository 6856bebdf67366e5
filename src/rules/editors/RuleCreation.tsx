/*
 * Lists every value of `RuleCreationOption` as a row below a heading and reports the one that is
 * pressed; what follows from it is up to the caller.
 */
import { ScrollView } from "react-native";
import { useTheme } from "@/content/theme";
import { RuleCreationOption } from "@/core/enums";
import { ChoiceRow } from "./ChoiceRow";
import { EditorHeading } from "./EditorHeading";

interface RuleCreationProps {
  onOptionSelected: (option: RuleCreationOption) => void;
}

/** Asks what the user wants to make. */
export function RuleCreation({ onOptionSelected }: RuleCreationProps) {
  const { spacing } = useTheme();
  // An option's value is also its icon's name and the start of its translation keys. A new value
  // in the enum shows up here by itself, but needs an icon and texts under its name with ".title"
  // and ".subtitle".
  return (
    <ScrollView
      contentContainerStyle={{ paddingHorizontal: spacing.sizes[4], gap: spacing.sizes[2] }}
      showsVerticalScrollIndicator={false}
    >
      <EditorHeading subtitleTx="rules.createNewSubtitle" testID="ruleCreation" titleTx="rules.createNew" />
      {Object.values(RuleCreationOption).map((option, index) => (
        <ChoiceRow
          arrowTestID={`chevronRight_${index}`}
          key={option}
          leftIconName={option}
          onPress={() => onOptionSelected(option)}
          subtitleTx={`${option}.subtitle`}
          testID={`ruleCreation_options_${option}.title`}
          titleTx={`${option}.title`}
        />
      ))}
    </ScrollView>
  );
}
