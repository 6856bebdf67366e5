/*
 * Tests the code boxes, the plain text field and the field bound to a form through what is
 * rendered and what the callbacks get. The code tests run on fake timers, since the report comes
 * after a delay; the others use real time.
 */
import { fireEvent, screen } from "@testing-library/react-native";
import { renderThemed } from "@tests/support/renderThemed";
import { act } from "react";
import { FormProvider, useForm } from "react-hook-form";
import { Button } from "../button/Button";
import { TextField } from "./TextField";
import { TextFieldBase } from "./TextFieldBase";
import { requireText } from "./useFormField";
import { VerificationInput } from "./VerificationInput";

/**
 * Timers that fire may set state, so the clock moves inside act.
 */
const wait = (milliseconds: number) => act(() => jest.advanceTimersByTime(milliseconds));

describe("code entry", () => {
  const box = (index: number) => screen.getByTestId(`verificationInput_digit${index}_input`);
  // Focus comes first, as on a device: the component keeps the focused position in its entry, and
  // the text is entered with that entry.
  const type = (index: number, text: string) => {
    fireEvent(box(index), "focus");
    fireEvent.changeText(box(index), text);
  };

  beforeEach(() => jest.useFakeTimers());
  // The form test further down waits in real time and would hang on a stopped clock.
  afterEach(() => jest.useRealTimers());

  test("a pasted code fills all boxes and is reported once, whoever listens", () => {
    const onComplete = jest.fn();
    // Creates a new callback with each rendering, which must not restart the delay.
    const input = () => <VerificationInput codeLength={6} onComplete={(code) => onComplete(code)} />;
    const { rerender } = renderThemed(input());
    // Pasted into the third box and with a blank in the middle, the code still fills the boxes
    // from the first one on.
    type(2, "123 456");
    expect(box(0)).toHaveProp("value", "1");
    expect(box(5)).toHaveProp("value", "6");
    // One millisecond short of the delay of 300: nothing may be reported yet, and the rerendering
    // must not begin the count anew.
    wait(299);
    rerender(input());
    expect(onComplete).not.toHaveBeenCalled();
    wait(1);
    rerender(input());
    // Long enough for a second report, had the rerendering after the first one started another
    // timer.
    wait(1000);
    expect(onComplete.mock.calls).toEqual([["123456"]]);
  });

  test("a code pasted behind a digit takes its place", () => {
    renderThemed(<VerificationInput codeLength={4} onComplete={jest.fn()} />);
    type(0, "5");
    // What the input holds after pasting "1234" behind the "5". These are five characters for four
    // boxes, and the old digit has to give way.
    type(0, "51234");
    expect([0, 1, 2, 3].map((index) => box(index).props.value)).toEqual(["1", "2", "3", "4"]);
  });

  test("a changed digit calls the report off, and Backspace goes back over empty boxes", () => {
    const onComplete = jest.fn();
    renderThemed(<VerificationInput codeLength={2} onComplete={onComplete} />);
    // A letter is no digit and leaves the box empty.
    type(0, "x");
    expect(box(0)).toHaveProp("value", "");
    type(0, "1");
    type(1, "2");
    // Still within the delay of 300, so emptying the second box has to stop the pending report.
    wait(200);
    type(1, "");
    wait(1000);
    // The second box is empty by now, so Backspace takes the "1" out of the first.
    fireEvent(box(1), "keyPress", { nativeEvent: { key: "Backspace" } });
    expect(box(0)).toHaveProp("value", "");
    expect(onComplete).not.toHaveBeenCalled();
  });
});

test("a text field clears itself and shows a masked entry on request", () => {
  const onChangeText = jest.fn();
  // The value stays "secret" throughout, so the clear button can only vanish through the field's
  // own state.
  renderThemed(
    <TextFieldBase testID="pin" secure isClearButtonVisible onChangeText={onChangeText} value="secret" />,
  );
  const input = screen.getByTestId("pin_textField");
  expect(input).toHaveProp("secureTextEntry", true);
  fireEvent.press(screen.getByText("Show"));
  expect(input).toHaveProp("secureTextEntry", false);
  // The keyboard still mustn't learn it.
  expect(input.props).toMatchObject({ autoCapitalize: "none", autoCorrect: false, spellCheck: false });

  fireEvent.press(screen.getByTestId("pin_clear_button"));
  expect(onChangeText.mock.calls).toEqual([[""]]);
  expect(screen.queryByTestId("pin_clear_button")).toBeNull();
});

function Form() {
  const form = useForm({ defaultValues: { name: "Lamp" } });
  return (
    <FormProvider {...form}>
      <TextField
        name="name"
        labelTx="common.name"
        rules={requireText("A name is needed", "Blanks are no name")}
        testID="name"
      />
      <Button title="Save" onPress={() => form.handleSubmit(() => undefined)()} />
    </FormProvider>
  );
}

// In turn: direction marks, control characters and zero-width spaces go; the joiners within emoji
// and Persian words stay, as does the line break; a text of unseen characters alone becomes empty;
// a secret is passed on untouched.
test.each([
  ["Mum\u202E's\u0000 lamp\u200B", false, "Mum's lamp"],
  ["\u202A+1 555 010 0123\u202C", false, "+1 555 010 0123"],
  ["👨‍👩‍👧 می‌خواهم\nשלום", false, "👨‍👩‍👧 می‌خواهم\nשלום"],
  ["\u200B", false, ""],
  ["pass\u202Eword", true, "pass\u202Eword"],
])("of the pasted %j (secret: %s) what can be seen is taken: %j", (pasted, secure, taken) => {
  const onChangeText = jest.fn();
  renderThemed(<TextFieldBase onChangeText={onChangeText} secure={secure} testID="field" />);
  fireEvent.changeText(screen.getByTestId("field_textField"), pasted);
  expect(onChangeText).toHaveBeenCalledWith(taken);
});

// An empty name and one of blanks get different messages. The tab survives the cleaning of pasted
// text, so the second case does reach the form's rule.
test.each([
  ["", "A name is needed"],
  [" \t", "Blanks are no name"],
])("a field of a form shows the form's value, and what is wrong with %j", async (name, message) => {
  renderThemed(<Form />);
  expect(screen.getByTestId("name_textField")).toHaveProp("value", "Lamp");
  fireEvent.changeText(screen.getByLabelText("Name"), name);
  fireEvent.press(screen.getByText("Save"));
  // The form validates asynchronously, so the message has to be waited for.
  await screen.findByText(message, {}, { timeout: 20_000 });
  // The message isn't just drawn below the field but also attached to the input, for those who
  // have it read out.
  expect(screen.getByLabelText("Name")).toHaveProp("accessibilityHint", message);
});
