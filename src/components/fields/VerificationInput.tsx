/*
 * Takes a one-time code in a row of single boxes and reports it shortly after the last one is
 * filled. All digits and the index of the focused box live in one entry object; functions from
 * verificationCode work out the next entry from a typed text or a Backspace, and the component
 * then moves the native focus to match. Because each box hands over whatever text it gets, a code
 * pasted or autofilled into one box can spread over all of them.
 */
import { useEffect, useId, useRef, useState } from "react";
import { StyleSheet, TextInput, View } from "react-native";
import { useLatest } from "@/common/useLatest";
import { useTheme } from "@/content/theme";
import { fieldError } from "@/platform/fieldError";
import { Text } from "../text/Text";
import { type CodeEntry, emptyEntry, enterText, eraseBackwards } from "./verificationCode";

export interface VerificationInputProps {
  /** Gets each completed code once. */
  onComplete: (code: string) => void;
  /** A change counts from the next resending on. */
  codeLength: number;
  verificationErrorMessage?: string;
  /** Empties the boxes when it becomes true. */
  isResending?: boolean;
}

/**
 * In milliseconds. A digit changed within this time calls the report off.
 */
const REPORT_DELAY = 300;

const styles = StyleSheet.create({
  boxes: { flexDirection: "row", justifyContent: "center" },
  box: {
    width: 40,
    flexShrink: 1,
    minWidth: 0,
    height: 60,
    borderWidth: 1,
    borderRadius: 4,
    padding: 0,
    fontSize: 38,
    textAlign: "center",
  },
  error: { textAlign: "center", fontSize: 13 },
});

/** One box for each digit of a one-time code. */
export function VerificationInput({
  onComplete,
  codeLength,
  verificationErrorMessage,
  isResending = false,
}: VerificationInputProps) {
  const { cm, spacing } = useTheme();
  const [entry, setEntry] = useState(() => emptyEntry(codeLength));
  // The native inputs by position, needed to move the focus from code.
  const boxes = useRef<(TextInput | null)[]>([]);
  const errorId = useId();
  // Keeps the effect below independent of the callback's identity: a parent that passes a new
  // function on each render doesn't restart the timer.
  const report = useLatest(onComplete);
  // Empty boxes add nothing, so the text is shorter than codeLength while one is empty: "1", "",
  // "3" gives "13", which has length 2 and isn't reported as a code of 3.
  const code = entry.digits.join("");

  // Runs when isResending turns true, not for as long as it stays so. Emptying the boxes also
  // changes the code, so the same digits entered once more are reported again.
  useEffect(() => {
    if (!isResending) return;
    setEntry(emptyEntry(codeLength));
    boxes.current[0]?.focus();
  }, [isResending, codeLength]);

  useEffect(() => {
    if (code.length !== codeLength) return;
    const timer = setTimeout(() => report(code), REPORT_DELAY);
    // Runs before the next code is looked at and on unmounting, so a pending report is dropped in
    // both cases.
    return () => clearTimeout(timer);
  }, [code, codeLength, report]);

  const apply = (next: CodeEntry) => {
    setEntry(next);
    // Focuses only when the position has moved. The box's onFocus then writes the same index into
    // the entry, which keeps state and native focus together, also when the user taps a box.
    if (next.focused !== entry.focused) boxes.current[next.focused]?.focus();
  };

  return (
    <View>
      <View style={styles.boxes}>
        {entry.digits.map((digit, index) => (
          <TextInput
            // biome-ignore lint/suspicious/noArrayIndexKey: a box is its position.
            key={index}
            ref={(box) => {
              // React passes null when a box goes away, so a stored input doesn't outlive its box.
              boxes.current[index] = box;
            }}
            {...fieldError(errorId, verificationErrorMessage)}
            accessibilityLabel={`${index + 1} / ${entry.digits.length}`}
            autoComplete={index === 0 ? "one-time-code" : "off"}
            autoFocus={index === 0}
            keyboardType="numeric"
            onChangeText={(text) => apply(enterText(entry, text))}
            onFocus={() => setEntry((current) => ({ ...current, focused: index }))}
            onKeyPress={({ nativeEvent }) => {
              // In an empty box Backspace changes no text and onChangeText stays silent; the key
              // press is the only sign of it.
              if (nativeEvent.key === "Backspace") apply(eraseBackwards(entry));
            }}
            style={[
              styles.box,
              {
                marginHorizontal: spacing.sizes[1],
                borderColor: cm.outline,
                color: cm.onsurfacevariant,
                backgroundColor: digit || index === entry.focused ? cm.surfacecontainer : cm.surface,
              },
            ]}
            testID={`verificationInput_digit${index}_input`}
            textContentType={index === 0 ? "oneTimeCode" : "none"}
            value={digit}
          />
        ))}
      </View>
      {verificationErrorMessage ? (
        <Text
          accessibilityLiveRegion="polite"
          nativeID={errorId}
          text={verificationErrorMessage}
          style={[
            styles.error,
            {
              color: cm.error.surface,
              marginTop: spacing.sizes[4],
              paddingHorizontal: spacing.sizes[8],
            },
          ]}
          testID="verificationInput_error_text"
        />
      ) : null}
    </View>
  );
}
