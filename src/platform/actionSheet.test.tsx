/*
 * Checks on the drawn sheets that two asked for at once appear one after the other, that each
 * answers once, and that a dismissed one stays silent.
 */
import { act, fireEvent, screen } from "@testing-library/react-native";
import { renderThemed } from "@tests/support/renderThemed";
import { Text } from "react-native";
import { ActionSheetProvider, dismissQuestions, showActionSheet } from "./actionSheet";

test("a sheet offers its options over the app, and answers once, also when the user turns away", () => {
  renderThemed(
    <ActionSheetProvider>
      <Text>The app</Text>
    </ActionSheetProvider>,
  );
  const answers: (number | undefined)[] = [];
  const ask = (...options: string[]) =>
    showActionSheet({ title: "Add", options, cancelButtonIndex: options.length - 1 }, (index) =>
      answers.push(index),
    );
  act(() => {
    ask("Pair new devices", "Cancel");
    ask("Create a device group", "Rename", "Cancel");
  });

  fireEvent.press(screen.getByRole("button", { name: "Pair new devices" }));
  expect(screen.queryByText("Pair new devices")).toBeNull();
  // The back button of the phone.
  fireEvent(screen.getByText("Rename"), "requestClose");
  // 0 is the first option of the first sheet; 2 is the second sheet's `cancelButtonIndex`, the
  // last of its three options.
  expect(answers).toEqual([0, 2]);
  expect(screen.queryByRole("button")).toBeNull();
  screen.getByText("The app");

  act(() => {
    ask("Remove the lamp", "Cancel");
    dismissQuestions();
  });
  expect(screen.queryByRole("button")).toBeNull();
  // Still the two answers from before: dismissing calls no `onChoice`.
  expect(answers).toHaveLength(2);
});
