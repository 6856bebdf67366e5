/*
 * Shows choices as rows with a checkmark and keeps no selection of its own: what a press results
 * in goes to `onChange`, and the ticks follow from the `choices` that come back in. A press takes
 * one of three ways, depending on how many commands the choice has and whether it is chosen
 * already.
 */
import { StyleSheet } from "react-native";
import { Icon, ListItem } from "@/components";
import { useTheme } from "@/content/theme";
import { translate } from "@/core/i18n";
import { showActionSheet } from "@/platform/actionSheet";
import { type ActionChoice, chooseCommand, stateOfChoice, toggleCommand } from "../logic/actionChoice";
import { titleOfCommand } from "../logic/tables";

const styles = StyleSheet.create({ row: { paddingHorizontal: 0 } });

interface ActionChoiceListProps {
  choices: readonly ActionChoice[];
  onChange: (choices: readonly ActionChoice[]) => void;
  testID: string;
}

/** Rows to be ticked. One that stands for several commands asks which. */
export function ActionChoiceList({ choices, onChange, testID }: ActionChoiceListProps) {
  const { cm, iconSizes } = useTheme();

  const press = (choice: ActionChoice) => {
    // Only a choice that isn't chosen and doesn't have exactly one command opens the sheet;
    // pressing a chosen one calls `chooseCommand` without a command.
    if (choice.commands.length === 1) onChange(toggleCommand(choices, choice));
    else if (choice.chosen) onChange(chooseCommand(choices, choice));
    else
      showActionSheet(
        {
          title: choice.title,
          options: [...choice.commands.map(titleOfCommand), translate("common.cancel")],
          cancelButtonIndex: choice.commands.length,
        },
        (index) => {
          // Cancel comes right after the commands: with two of them its index is 2, where
          // `commands` has nothing, so `onChange` isn't called.
          const command = index === undefined ? undefined : choice.commands[index];
          if (command) onChange(chooseCommand(choices, choice, command));
        },
      );
  };

  return choices.map((choice, index) => (
    <ListItem
      accessibilityState={{ selected: choice.chosen !== undefined }}
      key={choice.commands.join()}
      onPress={() => press(choice)}
      rightContent={
        choice.chosen ? <Icon name="checkmark" color={cm.primary.surface} size={iconSizes.sizes[2]} /> : null
      }
      style={styles.row}
      subtitle={stateOfChoice(choice)}
      testID={`${testID}${index}`}
      title={choice.title}
      titleNumberOfLines={0}
    />
  ));
}
