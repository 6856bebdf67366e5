/*
 * Runs undoable deletions through a small list under fake timers and compares the exact order of
 * the hide, restore and delete calls. The setup before each test has already pressed "Delete A",
 * so every log begins with "hide A".
 */
import { act, fireEvent, screen } from "@testing-library/react-native";
import { renderThemed } from "@tests/support/renderThemed";
import { keepPromises, startSession } from "@/common/session";
import { Alert } from "@/platform/alert";
import { Button } from "../button/Button";
import { useUndoableDeletion } from "./useUndoableDeletion";

let happened: string[];
/**
 * Read only when `carryOut` runs, so a test can still replace it after the first press.
 */
let answer: () => Promise<unknown>;

function List() {
  const { remove, undoMessage } = useUndoableDeletion();
  const removeItem = (name: string) =>
    remove({
      failure: { messageTx: "common.errorDelete", values: { name } },
      title: `${name} deleted`,
      hide: () => happened.push(`hide ${name}`),
      restore: () => happened.push(`restore ${name}`),
      carryOut: () => {
        happened.push(`delete ${name}`);
        return answer();
      },
    });
  return (
    <>
      <Button onPress={() => removeItem("A")} title="Delete A" />
      <Button onPress={() => removeItem("B")} title="Delete B" />
      {undoMessage}
    </>
  );
}

const press = (name: string) => fireEvent.press(screen.getByText(name));
/**
 * The async variant also lets promise callbacks run, and the deletion goes on in promises once its
 * timer has fired.
 */
const wait = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));

beforeEach(() => {
  jest.useFakeTimers();
  happened = [];
  answer = async () => undefined;
  renderThemed(<List />);
  press("Delete A");
});
afterEach(() => jest.useRealTimers());

test.each([
  ["the user takes it back", () => press("Undo"), ["restore A"]],
  ["its time is over", () => wait(6000), ["delete A"]],
  ["the next deletion begins", () => press("Delete B"), ["hide B", "delete A", "delete B"]],
  ["the list goes away", () => screen.unmount(), ["delete A"]],
  ["the user signs out", () => act(() => keepPromises().then(startSession)), ["delete A"]],
  ["somebody else signs in", () => startSession(), []],
])("a deletion ends once: %s", async (_end, end, expected) => {
  // The message is given 5000 ms, so after 3000 nothing is decided and only the hiding has
  // happened.
  await wait(3000);
  expect(happened).toEqual(["hide A"]);
  await end();
  // Long enough for a leftover timer to fire, so a second ending would show in the log.
  await wait(20_000);
  expect(happened).toEqual(["hide A", ...expected]);
});

test("the next deletion gets its full time, and taking it back leaves the one before deleted", async () => {
  await wait(4000);
  press("Delete B");
  await wait(4000);
  press("Undo");
  await wait(20_000);
  // "hide B" precedes "delete A" because `remove` hides at once, while the deletion it sets off
  // for A waits for a promise.
  expect(happened).toEqual(["hide A", "hide B", "delete A", "restore B"]);
});

test("what the cloud refuses to delete comes back, and the user is told", async () => {
  const tell = jest.spyOn(Alert, "alert").mockReturnValue();
  answer = () => Promise.reject(new Error("refused"));
  await wait(6000);
  expect(happened).toEqual(["hide A", "delete A", "restore A"]);
  expect(tell.mock.calls).toEqual([["", expect.stringContaining("“A”"), undefined]]);
});
