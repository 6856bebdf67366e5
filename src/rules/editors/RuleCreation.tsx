import { ScrollView } from "react-native";
import { ListItem } from "@/components";
import { useTheme } from "@/content/theme";
import { RuleCreationOption } from "@/core/enums";
import { EditorHeading } from "./EditorHeading";

interface RuleCreationProps {
  onOptionSelected: (option: RuleCreationOption) => void;
}

/** Asks what the user wants to make. */
export function RuleCreation({ onOptionSelected }: RuleCreationProps) {
  const { spacing } = useTheme();
  return (
    <ScrollView
      contentContainerStyle={{ paddingHorizontal: spacing.sizes[4], gap: spacing.sizes[2] }}
      showsVerticalScrollIndicator={false}
    >
      <EditorHeading subtitleTx="rules.createNewSubtitle" testID="ruleCreation" titleTx="rules.createNew" />
      {Object.values(RuleCreationOption).map((option, index) => (
        <ListItem
          key={option}
          leftIconName={option}
          onPress={() => onOptionSelected(option)}
          rightItem={{ type: "icon", iconName: "chevronRight", testID: `chevronRight_${index}` }}
          separators={false}
          subtitleTx={`${option}.subtitle`}
          testID={`ruleCreation_options_${option}.title`}
          titleTx={`${option}.title`}
          version={2}
        />
      ))}
    </ScrollView>
  );
}
