/*
 * Runs the video layer against a demo cloud under a fake clock and checks what reaches the
 * cameras' module and what comes back. Several tests build their own VornixMove on demoCameras;
 * the sign-in test instead changes the mobx stores and lets the subscriptions drive the shared
 * instance. Answers and live events depend on timers, so a test has to move the clock before it
 * can await a result. The address checks at the end are plain string comparisons and need no
 * cloud.
 */
import { startDemoCloud } from "@tests/support/demoCloud";
import { takeComplaints } from "@tests/support/jestSetup";
import { observable, runInAction } from "mobx";
import { type LiveEvent, registerWSEventListener, unregisterWSEventListener } from "@/common/eventListeners";
import { recordedCard } from "@/demo-cloud/household/homes";
import { demoCameras } from "@/demo-cloud/video";
import { connectionAddress, extractBaseUrl } from "./connectionAddress";
import { setupRootStoreEventSubscriptions } from "./storeSubscriptions";
import { VornixMove } from "./VornixMove";

const MOVE_URL = "wss://video.halvo.example/ws";

const CAMERA = { product: "HC-IN-1", name: "Camera", settings: recordedCard };

/**
 * The reader below splices the calls out, so each reading empties the list and a later expectation
 * sees only the calls made since.
 */
const registerMove = jest.spyOn(demoCameras.module, "registerMove");
/** The session tokens that the streaming service got so far. */
const registered = () => registerMove.mock.calls.splice(0).map(([, , , vornixToken]) => vornixToken);

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

describe("a registration", () => {
  const start = () => {
    const move = new VornixMove(demoCameras);
    return { move, register: (token: string) => move.register(MOVE_URL, "user", "cognito", token) };
  };

  test("takes the place of those that follow at once", () => {
    const { move, register } = start();
    // The first token goes out at once. The second, 50 ms later, reaches the module neither then
    // nor within the next 200 ms.
    register("first");
    jest.advanceTimersByTime(50);
    register("second");
    expect(registered()).toEqual(["first"]);
    jest.advanceTimersByTime(200);
    // Since the list was emptied above, the "first" expected next is a new call: registering again
    // repeats the token that went out, not the later one that was dropped.
    move.reregister("test");
    expect(registered()).toEqual(["first"]);
  });

  test.each([
    { way: "with a fresh connection", end: (move: VornixMove) => move.forceReconnect() },
    { way: "without one", end: (move: VornixMove) => move.setPendingForceReconnect(false) },
  ])("that was held back during a pause is made up for, $way", ({ end }) => {
    const { move, register } = start();
    register("old");
    // Lets the interval after the first registration pass, so that it is the pause and not the
    // closeness of the two calls that holds "new" back.
    jest.advanceTimersByTime(200);
    move.setPendingForceReconnect(true);
    register("new");
    expect(registered()).toEqual(["old"]);
    // Both ways of ending the pause must send the held token exactly once, without another call to
    // register.
    end(move);
    expect(registered()).toEqual(["new"]);
  });
});

test("the phone is registered while somebody is signed in, and hears what the streaming service says", async () => {
  const cloud = startDemoCloud({ devices: [CAMERA], live: false });
  const { accountId } = cloud.customer;
  const profile = {
    token: `demo-session:${accountId}`,
    cognitoProfile: { Token: `demo-live:${accountId}` },
    vornixUser: {
      user_id: "user",
      awsUserCredentials: { AccessKeyId: "a", SecretAccessKey: "b", SessionToken: "c", region: "d" },
    },
  };
  const stores = {
    authenticationStore: observable({ profile: null as typeof profile | null, authenticated: false }),
    configStore: { moveUrl: MOVE_URL, lastAppConfigFetch: "now" },
  };
  const stop = setupRootStoreEventSubscriptions(stores);
  const heard: (LiveEvent | string)[] = [];
  const listener = {
    onOpen: (ms: number) => heard.push(`open ${ms}`),
    onMessage: (message: LiveEvent) => heard.push(message),
  };
  registerWSEventListener(listener);
  const registerCid = jest.spyOn(demoCameras.module, "registerMobileCid");
  const unregisterCid = jest.spyOn(demoCameras.module, "unregisterMobileCid");

  // One action sets both tokens, so two reactions ask for a registration. The expectation of a
  // single token below shows that the second request is absorbed.
  runInAction(() => {
    stores.authenticationStore.profile = profile;
  });
  await jest.advanceTimersByTimeAsync(300);
  expect(registered()).toEqual([profile.token]);
  // The -1 means that no connection has closed since the bridge started, so there is no elapsed
  // time to report.
  expect(heard).toEqual(["open -1"]);
  const [[address, , mobileCid]] = registerCid.mock.calls;
  expect(address).toBe(`https://video.halvo.example/account/users/${cloud.customer.userId}/websockets`);

  const card = await ask(() => VornixMove.getInstance().getSdCardInfo(cloud.idOf("Camera")));
  const [filename] = (card as { images: string[] }).images;
  // The promise only says that the camera took the request. The file itself is announced by a live
  // event, which is why the clock moves another 2000 ms before the last thing heard is examined.
  await ask(() => VornixMove.getInstance().uploadSdCardFile(cloud.idOf("Camera"), filename));
  await jest.advanceTimersByTimeAsync(2000);
  expect(heard.at(-1)).toMatchObject({ type: "sdcard_upload", originalFilename: filename });

  // Without a profile both tokens are gone, and the phone must be taken off at the address it was
  // registered under, with its connection id as the last segment. Both reactions run here too, yet
  // one removal is expected.
  runInAction(() => {
    stores.authenticationStore.profile = null;
  });
  expect(unregisterCid.mock.calls).toEqual([[`${address}/${mobileCid}`, cloud.customer.userId, mobileCid]]);
  // The subscriptions and the listener live outside the test, so they have to be ended by hand.
  stop();
  unregisterWSEventListener(listener);
});

/**
 * Asks first and moves the clock afterwards. Awaiting the answer straight away would hang, because
 * under fake timers the reply falls due only when the clock is advanced.
 */
async function ask<Answer>(question: () => Promise<Answer>): Promise<Answer> {
  const answer = question();
  await jest.advanceTimersByTimeAsync(100);
  return answer;
}

test("a camera says the same of its card wherever it is asked", async () => {
  const cloud = startDemoCloud({ devices: [CAMERA] });
  const move = new VornixMove(demoCameras);
  const id = cloud.idOf("Camera");
  const MB = 1024 * 1024;
  const look = async () => {
    const card = (await ask(() => move.getSdCardInfo(id))) as {
      used: number;
      size: number;
      images: string[];
    };
    // Size and used are divided by 1,048,576 to compare with the free space in the settings: a
    // difference of 10,485,760 gives 10.
    const { used, size, images } = card;
    expect((size - used) / MB).toBe(cloud.setting("Camera", "storage.SD.free"));
    return { used, images };
  };
  const { used, images } = await look();
  await ask(() => move.deleteSdCardFile(id, images[0] ?? ""));
  expect((await look()).used).toBeLessThan(used);
  await ask(() => move.formatSdCard(id));
  expect((await look()).used).toBe(0);
  expect(cloud.setting("Camera", "storage.SD.sdRemainingStorage")).toBe("64 GB");
});

test("a photo that the camera refuses takes back what the app has shown for it", async () => {
  const cloud = startDemoCloud({ devices: [{ product: "HC-IN-1", name: "Camera" }] });
  const move = new VornixMove(demoCameras);
  const shown: string[] = [];
  // Each event adds an entry, and its onFailure removes the newest one, so the length of the list
  // tells whether a rollback took place.
  move.setLocalCameraEventHook(({ type, reason }) => {
    shown.push(`${type} by ${reason}`);
    return { onFailure: () => void shown.pop() };
  });
  await ask(() => move.takeSnapshot(cloud.idOf("Camera")));
  expect(shown).toEqual(["SnapShot by user"]);
  cloud.refuse("takeSnapshot");
  // The rejection arrives while the clock is being advanced, so the expectation is attached
  // beforehand; otherwise the promise would reject with no handler on it.
  const refused = expect(move.takeSnapshot(cloud.idOf("Camera"))).rejects.toThrow("The camera refused");
  // The entry is there before the camera has answered, because the hook runs synchronously inside
  // takeSnapshot.
  expect(shown).toHaveLength(2);
  await jest.advanceTimersByTimeAsync(100);
  await refused;
  expect(shown).toHaveLength(1);
  takeComplaints();
});

// The host changes only when it is exactly "socket." plus the given domain, so the second row
// keeps its own. In the third, "//ws" also contains "/ws", which is why only the path part may
// lose it. The first row's "/ws/" becomes "/" and then nothing, and the last keeps its port.
test.each([
  ["wss://socket.halvo.example/ws/", "https://api.halvo.example"],
  ["wss://socket.elsewhere.example/ws", "https://socket.elsewhere.example"],
  ["wss://ws.halvo.example/ws", "https://ws.halvo.example"],
  ["ws://localhost:80", "http://localhost:80"],
])("the REST interface of %s is %s", (socket, rest) => {
  expect(extractBaseUrl(socket, "halvo.example")).toBe(rest);
});

// The slash is encoded as %2F, so the id cannot open a further segment, while "=" is turned back
// from %3D and stays readable. An id of ".." would be read as a step up the path, so it throws.
test("an id stays one part of a signed address", () => {
  expect(connectionAddress("wss://a.example", "../admin", "Kq=")).toBe(
    "https://a.example/account/users/..%2Fadmin/websockets/Kq=",
  );
  expect(() => connectionAddress("wss://a.example", "user", "..")).toThrow();
});
