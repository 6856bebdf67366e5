/*
 * Exercises the level drag through a fake dimmer with a range of 10 to 90, which keeps a list of
 * the levels sent. Taking hold at height 30 with the level at 40 fixes a distance of 10 between
 * finger and level.
 */
import { act, renderHook } from "@testing-library/react-native";
import { useLevelDrag } from "./useLevelDrag";

/** A dimmer at 40 %, and what a finger does to it. */
function hold(sends: () => Promise<void> = async () => undefined) {
  const dimmer = { level: 40, sent: [] as number[] };
  const onFailure = jest.fn();
  const { result } = renderHook(() =>
    useLevelDrag(
      {
        get level() {
          return dimmer.level;
        },
        async setLevel(level, localOnly) {
          dimmer.level = level;
          // A local change alters the level but isn't recorded as sent.
          if (localOnly) return;
          dimmer.sent.push(level);
          await sends();
        },
      },
      { min: 10, max: 90, onFailure },
    ),
  );
  const at = (height: number) => act(() => result.current.move(height, height - 30));
  act(() => result.current.start(30));
  // Leaving is awaited, so that the sending has settled before the expectations run.
  return { dimmer, onFailure, at, leave: () => act(async () => result.current.end()) };
}

test("the level goes with the finger, within its range, and only the last one is sent", async () => {
  const { dimmer, at, leave } = hold();
  const seen = [55, 100, 45, -80].map((height) => {
    at(height);
    return dimmer.level;
  });
  expect(seen).toEqual([65, 90, 55, 10]);
  await leave();
  expect(dimmer.sent).toEqual([10]);
});

test("a press that trembles changes nothing", async () => {
  const { dimmer, at, leave } = hold();
  // The finger has moved by 2, less than the 4 that make a drag, so leaving has no level to send.
  at(32);
  await leave();
  expect([dimmer.level, dimmer.sent]).toEqual([40, []]);
});

test("a refusal is told", async () => {
  // The rejection comes from the sending, after the fake has already taken the level.
  const { onFailure, at, leave } = hold(() => Promise.reject(new Error("refused")));
  at(50);
  await leave();
  expect(onFailure).toHaveBeenCalledTimes(1);
});
