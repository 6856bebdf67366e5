/*
 * Renders cards through `Card` and checks them by what can be seen and pressed. The variants
 * covered are the regular card, the complex automation and the scene. Handlers are mocks, so a
 * press on the right element shows up as one call.
 */
import { fireEvent, screen } from "@testing-library/react-native";
import { renderThemed } from "@tests/support/renderThemed";
import { Text } from "../text/Text";
import { Card } from "./Card";

test("of a regular card, only the button at its end can be pressed", () => {
  const onPress = jest.fn();
  renderThemed(
    <Card primaryText="Home" secondaryText="" onPress={onPress} onPressIcon={<Text text="Open" />} />,
  );
  // The button takes its name from `primaryText`, while its content is `onPressIcon`; that is why
  // it is found as "Home" and reads "Open".
  const button = screen.getByRole("button", { name: "Home" });
  expect(button).toHaveTextContent("Open");
  fireEvent.press(button);
  expect(onPress).toHaveBeenCalledTimes(1);
  // The empty `secondaryText` counts as no second line, so the height is 72 and not 92.
  expect(screen.getByTestId("card_regular_main_container")).toHaveStyle({ minHeight: 72 });
});

test("an automation joins its triggers and its actions, with a place for what is missing", () => {
  const onChange = jest.fn();
  renderThemed(
    <Card
      variant="automationComplex"
      whenTriggers={[{ icon: "edit", date: "At sunset", onChange }]}
      actionTriggers={[{ event: "Lamp on", testID: "first" }, {}]}
    />,
  );
  expect(screen.getAllByText("And")).toHaveLength(1);
  screen.getByText("When");
  screen.getByText("Select an event");
  expect(screen.getAllByText("Set")).toHaveLength(2);
  fireEvent.press(screen.getByText("Edit"));
  expect(onChange).toHaveBeenCalledTimes(1);
  screen.getByTestId("first_action_item_onchange_button");
});

test("a scene lists its devices, and invites to add the first while there is none", () => {
  const onEdit = jest.fn();
  const onAddDevice = jest.fn();
  const { rerender } = renderThemed(<Card variant="scenes" devices={[]} onAddDevice={onAddDevice} />);
  fireEvent.press(screen.getByText("Add"));
  expect(onAddDevice).toHaveBeenCalledTimes(1);
  // The link to rename needs `onRename`, which isn't passed here.
  expect(screen.queryByText("Rename")).toBeNull();

  rerender(<Card variant="scenes" devices={[{ name: "Lamp" }, { name: "Fan", onEdit }]} />);
  expect(screen.queryByText("Add")).toBeNull();
  // The links follow the order of the devices, so index 1 belongs to the fan, the one with a
  // handler.
  fireEvent.press(screen.getAllByText("Edit")[1]);
  expect(onEdit).toHaveBeenCalledTimes(1);
});
