/*
 * Renders the list with three countries and drives it as a user would, by typing, clearing and
 * pressing rows. A second test counts how often a custom option is drawn while the list narrows.
 */
import { fireEvent, screen } from "@testing-library/react-native";
import { renderThemed } from "@tests/support/renderThemed";
import { memo } from "react";
import { Text } from "../text/Text";
import { FilterSelect, type FilterSelectOptionProps } from "./FilterSelect";

const options = [
  { label: "Canada", value: "CA" },
  { label: "Chile", value: "CL" },
  { label: "France", value: "FR" },
];

const type = (text: string) =>
  fireEvent.changeText(screen.getByTestId("filterSelect_header_textInput"), text);

test("the list narrows to what was typed, by label or value, and a row is chosen by a press", () => {
  const onChange = jest.fn();
  renderThemed(
    <FilterSelect
      options={options}
      value="CL"
      onChange={onChange}
      ListEmptyComponent={<Text text="Nothing found" />}
    />,
  );
  const labels = () => screen.queryAllByRole("radio").map((row) => row.props.testID);
  expect(screen.getByTestId("filterSelect_option_CL_button")).toBeChecked();
  // Case doesn't matter, and France counts because of the c inside it. The next text, "cl", is in
  // no label and finds Chile by its value CL.
  type("C");
  expect(labels()).toHaveLength(3);
  type("cl");
  expect(labels()).toEqual(["filterSelect_option_CL_button"]);
  type("x");
  screen.getByText("Nothing found");
  fireEvent.press(screen.getByTestId("filterSelect_header_clear_button"));
  fireEvent.press(screen.getByText("France"));
  expect(onChange.mock.calls).toEqual([["FR"]]);
});

/**
 * Counts renders from outside the component, so that memo has nothing but the option's props to
 * compare.
 */
const draw = jest.fn();
const OptionComponent = memo(function DrawnOption({ item }: FilterSelectOptionProps<string>) {
  draw();
  return <Text text={item.label} />;
});

test("options that go on showing are not drawn again", () => {
  renderThemed(
    <FilterSelect options={options} onChange={() => undefined} OptionComponent={OptionComponent} />,
  );
  // Forgets the first drawing of the rows. Chile then stays in the list with equal props, so a
  // single call would mean that one of them had changed.
  draw.mockClear();
  type("ch");
  screen.getByText("Chile");
  expect(draw).not.toHaveBeenCalled();
});
