/** The boxes of a one-time code: each empty or one digit, and the one that is being filled. */
export interface CodeEntry {
  digits: readonly string[];
  focused: number;
}

export function emptyEntry(length: number): CodeEntry {
  return { digits: Array<string>(length).fill(""), focused: 0 };
}

const withDigit = (digits: readonly string[], index: number, digit: string) =>
  digits.map((old, position) => (position === index ? digit : old));

/** Takes the new text of the focused box: a typed digit, or a whole code that was pasted or filled in. */
export function enterText({ digits, focused }: CodeEntry, text: string): CodeEntry {
  const last = digits.length - 1;
  const all = text.replace(/\D/g, "");
  // A whole code may have been pasted behind the digit that stood there.
  const isBehind = digits[focused] !== "" && all.length > digits.length && all.startsWith(digits[focused]);
  const typed = all.slice(isBehind ? 1 : 0).slice(0, digits.length);
  if (typed.length === digits.length) return { digits: [...typed], focused: last };
  if (typed === "") return { digits: withDigit(digits, focused, ""), focused };
  // The new digit stands before or behind the old one, wherever the box was touched.
  const added = typed.length > 1 ? typed.replace(digits[focused], "") : typed;
  return { digits: withDigit(digits, focused, added.slice(-1)), focused: Math.min(focused + 1, last) };
}

/** Backspace empties the box, also with the cursor before its digit; in an empty one, the box before. */
export function eraseBackwards(entry: CodeEntry): CodeEntry {
  const { digits, focused } = entry;
  if (digits[focused] !== "") return { digits: withDigit(digits, focused, ""), focused };
  if (focused === 0) return entry;
  return { digits: withDigit(digits, focused - 1, ""), focused: focused - 1 };
}
