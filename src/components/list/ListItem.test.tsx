/*
 * Renders rows of both versions and finds them again by text, role or test id, as a user or a
 * screen reader would. The actions are mocks or plain arrays, and after the presses their recorded
 * calls are compared with an ordered list, so a call too many fails as surely as one too few.
 * Several tests draw the same row a second time with `rerender`, to pin down which state a row
 * keeps for itself and which it takes anew from its properties.
 */
import { fireEvent, screen } from "@testing-library/react-native";
import { renderThemed } from "@tests/support/renderThemed";
import { Image } from "react-native";
import { ListItem, type ListItemProps } from "./ListItem";
import { ListItemDayPicker } from "./ListItemDayPicker";
import { getPreset, TextIcon } from "./TextIcon";

describe("version 1", () => {
  test("a row that can be pressed shows an arrow, unless something or nothing is to stand there", () => {
    const onPress = jest.fn();
    // The rows differ in what decides about the arrow: `onPress` alone, `onPress` with
    // `rightContent` set to null, neither of them, and `onPress` on a disabled row.
    renderThemed(
      <>
        <ListItem title="Location" onPress={onPress} testID="open" />
        <ListItem title="Bare" onPress={onPress} rightContent={null} testID="bare" />
        <ListItem title="Silent" testID="silent" />
        <ListItem title="Off" onPress={onPress} disabled testID="off" />
      </>,
    );
    // The arrow's test id is built from that of the row, so the rows can be told apart.
    // `getByTestId` throws when it finds nothing, which makes this line an assertion of its own.
    screen.getByTestId("open_arrowRight_icon");
    expect(screen.queryByTestId("bare_arrowRight_icon")).toBeNull();
    expect(screen.queryByTestId("silent_arrowRight_icon")).toBeNull();
    fireEvent.press(screen.getByText("Location"));
    fireEvent.press(screen.getByText("Off"));
    // The press on "Off" adds nothing, because that row is disabled, so the shared mock counts the
    // press on "Location" alone.
    expect(onPress).toHaveBeenCalledTimes(1);
    // These are "open", "bare" and "off": a disabled row keeps its role of button, while "silent"
    // has no `onPress` and gets none.
    expect(screen.getAllByRole("button")).toHaveLength(3);
  });

  test("an address becomes a picture, which wins over other content; children replace the whole row", () => {
    renderThemed(
      <>
        <ListItem leftImg="https://a/b.png" leftContent={<TextIcon name="sun" testID="left" />} />
        <ListItem title="Hidden">
          <TextIcon charCode={61829} testID="child" />
        </ListItem>
      </>,
    );
    // `UNSAFE_getByType` throws unless exactly one element matches, so this also shows that the
    // second row draws no picture.
    expect(screen.UNSAFE_getByType(Image).props.source).toEqual({ uri: "https://a/b.png" });
    expect(screen.queryByTestId("left")).toBeNull();
    expect(screen.queryByText("Hidden")).toBeNull();
    // The child is drawn from a character code and compared with the glyph looked up by name, so
    // both ways of naming a glyph must lead to the same character.
    expect(screen.getByTestId("child")).toHaveTextContent(getPreset("sun"));
  });

  test("a glyph that the icon font lacks is an error", () => {
    // The lookup throws instead of returning an empty glyph. The name goes into the message as it
    // is, so a missing name reads 'undefined'.
    expect(() => getPreset("cloud")).toThrow("No text icon preset found for name 'cloud'");
    expect(() => getPreset(undefined)).toThrow("No text icon preset found for name 'undefined'");
  });
});

describe("version 2", () => {
  // The third entry is a text that the row has to produce from its properties: two labels become
  // "On • 80 %", the name "Ana Silva" becomes "AS", and the slider writes out its lower end, 10.
  // The empty `colors` and `labels` check that such a row still shows its title. Typing the rows
  // as `ListItemProps` lets the compiler hold each one against its variant.
  const rows: [variant: string, row: ListItemProps, shows: string][] = [
    ["default", { version: 2, title: "Lamp", labels: ["On", "80 %"] }, "On • 80 %"],
    ["selectable", { version: 2, variant: "selectable", title: "Lamp" }, "Lamp"],
    ["button_deep", { version: 2, variant: "button_deep", titleTx: "cards.rename" }, "Rename"],
    ["color_bar", { version: 2, variant: "color_bar", title: "Sunset", colors: [] }, "Sunset"],
    ["progress_bar", { version: 2, variant: "progress_bar", title: "Outlet", labels: [] }, "Outlet"],
    ["avatar", { version: 2, variant: "avatar", fullName: "Ana Silva" }, "AS"],
    ["slider", { version: 2, variant: "slider", title: "Volume", minRange: 10 }, "10"],
    ["super_header", { version: 2, variant: "super_header", title: "Rules" }, "Rules"],
    ["bullet", { version: 2, variant: "bullet", title: "Plug in", bulletLetter: "1" }, "1"],
  ];
  test.each(rows)("the row %s shows what it is given", (_variant, row, text) => {
    renderThemed(<ListItem {...row} />);
    screen.getByText(text);
  });

  test("what stands at the end of a row is pressed by itself", () => {
    // One mock collects from the four rows, and the argument tells who called: "row" for a row,
    // "icon" for the icon of D, and the value for the checkbox.
    const pressed = jest.fn();
    const onPress = () => pressed("row");
    renderThemed(
      <>
        <ListItem
          version={2}
          onPress={onPress}
          title="A"
          rightItem={{ type: "icon", iconName: "edit", testID: "a" }}
        />
        <ListItem
          version={2}
          onPress={onPress}
          title="B"
          rightItem={{ type: "checkbox", value: true, onToggle: pressed, testID: "b" }}
        />
        <ListItem
          version={2}
          onPress={onPress}
          title="C"
          rightItem={{ type: "textButton", label: "Change", disabled: true, onPress: pressed }}
        />
        <ListItem
          version={2}
          onPress={onPress}
          variant="button_deep"
          disabled
          testID="d"
          title="D"
          rightItem={{ type: "icon", iconName: "edit", onPress: () => pressed("icon") }}
        />
      </>,
    );
    fireEvent.press(screen.getByTestId("a_listItem_icon_actionable"));
    fireEvent.press(screen.getByTestId("b"));
    fireEvent.press(screen.getByText("Change"));
    fireEvent.press(screen.getByTestId("listItem_rightItem_button_d"));
    fireEvent.press(screen.getByText("D"));
    // The icon of A has no `onPress`, so its press counts as one on the row. The checkbox of B was
    // true and reports the new value, false, without pressing the row. "Change" is disabled and
    // reaches neither its own listener nor that of row C. D is disabled, yet its icon still
    // answers; the press on its title does not.
    expect(pressed.mock.calls).toEqual([["row"], [false], ["icon"]]);
  });

  test("a settings row keeps its own switch, and reports the value from before", () => {
    const onToggle = jest.fn();
    // The object for `rightItem` is new at each call, so the `memo` around `ListItem` sees a
    // change and lets the row be drawn again.
    const row = (value: boolean) => (
      <ListItem
        version={2}
        variant="button_general"
        title="Night light"
        rightItem={{ type: "switch", value, onToggle }}
      />
    );
    const { rerender } = renderThemed(row(false));
    const control = screen.getByRole("switch", { name: "Night light" });
    screen.getByText("Off");
    fireEvent.press(control);
    screen.getByText("On");
    // The parent hands in false once more. That is no change from the value before, so the switch
    // stays where the user put it.
    rerender(row(false));
    expect(control).toBeChecked();
    fireEvent.press(control);
    // The first press turns the switch on and reports false, the second turns it off and reports
    // true.
    expect(onToggle.mock.calls).toEqual([[false], [true]]);
  });

  test("a day picker reports the days in the order of the week, at first and after each change", () => {
    const onDaysChange = jest.fn();
    renderThemed(
      <ListItem version={2} variant="day_picker" selectedDays={[6]} onDaysChange={onDaysChange} />,
    );
    // Monday comes twice: the first press adds the day and the second takes it away.
    for (const day of ["Monday", "Wednesday", "Monday"]) {
      fireEvent.press(screen.getByRole("checkbox", { name: day }));
    }
    // The first call comes before any press and holds the days given, [6]. Monday, 1, and
    // Wednesday, 3, are then put in front of 6, not after it. `selectedDays` stays [6] throughout,
    // so the picker has to remember the choice itself.
    expect(onDaysChange.mock.calls).toEqual([[[6]], [[1, 6]], [[1, 3, 6]], [[3, 6]]]);
  });

  test("an expandable row opens and closes by its header alone", () => {
    const row = (isExpanded: boolean) => (
      <ListItem version={2} variant="expandable" title="More" text="The rest" isExpanded={isExpanded} />
    );
    const { rerender } = renderThemed(row(true));
    screen.getByText("The rest");
    fireEvent.press(screen.getByText("More"));
    // The row gets `isExpanded` true again after the user has closed it. As the property has not
    // changed, it must not open the row anew.
    rerender(row(true));
    expect(screen.queryByText("The rest")).toBeNull();
  });

  test("a reused row calls the actions of the entry that it shows now", () => {
    const done = jest.fn();
    // Each action closes over the name it was drawn with, so a row that held on to its first
    // actions would report "first" below.
    const row = (name: string) => (
      <ListItem
        version={2}
        title={name}
        swipeableActionLeft={{ onSwipeableOpen: () => done(`share ${name}`) }}
        swipeableActionRight={{ onSwipeableOpen: () => done(`delete ${name}`) }}
      />
    );
    const { rerender } = renderThemed(row("first"));
    rerender(row("second"));
    // The right action can be reached as a button named after the row's title, the left one as an
    // accessibility action, so neither needs a swipe here.
    fireEvent.press(screen.getByRole("button", { name: "Delete second" }));
    fireEvent(screen.getByTestId("listItem_actionable_actionable"), "accessibilityAction", {
      nativeEvent: { actionName: "left" },
    });
    expect(done.mock.calls).toEqual([["delete second"], ["share second"]]);
  });

  test("an edit box reports the value from before", () => {
    const onToggle = jest.fn();
    renderThemed(
      <ListItem version={2} variant="selectable" title="Lamp" editMode editAction={{ onToggle }} />,
    );
    const box = screen.getByRole("checkbox", { name: "Lamp" });
    fireEvent.press(box);
    fireEvent.press(box);
    // No value is given, and the box starts out unticked: ticking it reports false, unticking it
    // reports true.
    expect(onToggle.mock.calls).toEqual([[false], [true]]);
  });
});

test("a day can be chosen also when the listener answers something", () => {
  const choices: number[][] = [];
  // `push` returns the new length, so this listener answers with a number. React takes what an
  // effect returns for its cleanup and expects a function or nothing there, so the listener's
  // answer must not be handed on from an effect.
  renderThemed(<ListItemDayPicker selectedDays={[1]} onDaysChange={(days) => choices.push(days)} />);
  fireEvent.press(screen.getByRole("checkbox", { name: "Sunday" }));
  // Sunday is day 0 and therefore goes in front of Monday, although it was chosen later.
  expect(choices).toEqual([[1], [0, 1]]);
});
