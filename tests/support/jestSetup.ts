import { format } from "node:util";

// A busy machine is slow, which is no fault of the app. A test that runs out of time would go on in the midst of the next.
jest.setTimeout(60_000);

/*
 * A status bar that closes after a test has given up its fake timers clears an immediate of theirs. Node would count that
 * as one of its own, and never run another in this process: each test after it would wait for ever.
 */
const { clearImmediate: clearNative } = globalThis;
globalThis.clearImmediate = (immediate) => {
  if (immediate?.constructor.name === "Immediate") Reflect.apply(clearNative, undefined, [immediate]);
};

/** Anything that a user's console would show as an error fails the test that caused it. */
const complaints: string[] = [];

/** Routes have callbacks among their parameters, which stay in memory. */
const isMeant = (text: string) => text.includes("Non-serializable values were found in the navigation state");

for (const level of ["error", "warn"] as const) {
  console[level] = (...args: unknown[]) => {
    const text = format(...args);
    if (!isMeant(text)) complaints.push(`console.${level}: ${text}`);
  };
}

process.on("unhandledRejection", (reason) => {
  complaints.push(`Unhandled rejection: ${format(reason)}`);
});

/** For a test whose subject is a complaint: hands over what was said so far and forgets it. */
export function takeComplaints(): string[] {
  return complaints.splice(0);
}

afterEach(() => {
  const said = takeComplaints();
  if (said.length > 0) throw new Error(said.join("\n"));
});
