/*
 * Presses the answer button of a chime notification in a simulated household, then checks which
 * screen opens and whether the answer is noted. Both rows differ only in the age written into the
 * activity id, so that id alone decides the outcome.
 */
import { startDeviceLayer } from "@tests/support/deviceLayer";
import { navigationRef } from "@/core/navigation/rootNavigation";
import { NotificationActionType } from "@/notifications";
import { makeChimeHandler } from "./chimeHandler";

/**
 * The id starts with its Unix time in hexadecimal: 1700000000 becomes 6553f100, followed by
 * sixteen fixed digits.
 */
const secondsAgo = (seconds: number) =>
  `${Math.floor(Date.now() / 1000 - seconds).toString(16)}0123456789abcdef`;

let layer: ReturnType<typeof startDeviceLayer>;

beforeEach(() => jest.useFakeTimers());
afterEach(() => {
  layer.stop();
  jest.restoreAllMocks();
  jest.useRealTimers();
});

test.each([
  ["a minute", 60, "deepTile", 1],
  ["two minutes", 120, "activityRedirect", 0],
])("a ring of %s ago leads to whoever waits, or to what the door saw", async (_what, age, name, answers) => {
  layer = startDeviceLayer({ devices: [{ product: "Video Doorbell", name: "Front door" }] });
  await layer.signIn();
  jest.spyOn(navigationRef, "isReady").mockReturnValue(true);
  jest.spyOn(navigationRef, "getRootState").mockReturnValue({
    key: "root",
    index: 0,
    routeNames: ["home"],
    routes: [{ key: "home", name: "home" }],
    type: "stack",
    stale: false,
  });
  const open = jest.spyOn(navigationRef, "dispatch").mockImplementation();
  const noteAnswer = jest.fn(async () => undefined);
  const display = makeChimeHandler({ noteAnswer }).handle({
    id: "a ring",
    eventType: "chime",
    activityId: secondsAgo(age),
    deviceId: layer.cloud.idOf("Front door"),
    receivedAt: new Date(),
    source: "vornix",
  });
  display?.actions[NotificationActionType.ANSWER_DOORBELL]?.(layer.devicesStore);
  // The action starts its work without returning a promise, so that work has to settle before the
  // checks.
  await layer.settle();
  // Arrays must match in length here, so a second navigation would fail the test too.
  expect(open.mock.calls.map(([action]) => action)).toMatchObject([{ payload: { name } }]);
  expect(noteAnswer).toHaveBeenCalledTimes(answers);
});
