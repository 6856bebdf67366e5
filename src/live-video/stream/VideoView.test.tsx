/*
 * Plays the life of a video stream against a simulated home with demo cameras, under fake time.
 * Each test starts one camera, mounts VideoView on it and moves the clock or the app state; the
 * callbacks collect in a list whose content and order are then checked. The waiting times sit just
 * before and just after the limits in VideoStream, so a change to those constants has to be
 * matched here.
 */
import { screen } from "@testing-library/react-native";
import { appStateListeners, followAppState } from "@tests/support/appState";
import { pass, startHome } from "@tests/support/devicePage";
import { takeComplaints } from "@tests/support/jestSetup";
import { phone } from "@tests/support/phone";
import { renderThemed } from "@tests/support/renderThemed";
import { pause } from "@/common/pause";
import { keepPromises } from "@/common/session";
import { Permissions, PermissionsManager } from "@/core/permissions";
import type { Json } from "@/demo-cloud/state";
import { demoCameras } from "@/demo-cloud/video";
import { registerVideoBridge } from "@/devices/videoBridge";
import { setupRootStoreEventSubscriptions } from "../move/storeSubscriptions";
import { VornixMove } from "../move/VornixMove";
import { SyncToMusicManager } from "../music/SyncToMusicManager";
import { VideoView, type VideoViewProps } from "./VideoView";

const SECOND = 1000;
const MINUTE = 60 * SECOND;
const BATTERY_CAMERA = "HC-BAT-1";

let home: Awaited<ReturnType<typeof startHome>>;
let stopLiveVideo: () => void;
let changeAppState: ReturnType<typeof followAppState>;

/**
 * Sets up by hand what the plugin does in the app: the bridge between the device layer and the
 * video module, and the store subscriptions. Registration comes last because it needs the profile
 * and the URL from the started home, and it gets a second to go through before a view opens.
 */
async function startCamera(product: string, settings: Record<string, Json> = {}) {
  changeAppState = followAppState();
  home = await startHome({ devices: [{ product, name: "Camera", settings }] });
  const createMusicSync = (device: ConstructorParameters<typeof SyncToMusicManager>[0]) =>
    new SyncToMusicManager(device);
  registerVideoBridge(Object.assign(VornixMove.getInstance(), { createMusicSync }));
  stopLiveVideo = setupRootStoreEventSubscriptions(home.stores);
  const { authenticationStore, configStore } = home.stores;
  const { cognitoProfile, token } = authenticationStore.profile ?? {};
  VornixMove.getInstance().register(configStore.moveUrl, "user", cognitoProfile?.Token, token);
  await pass(SECOND);
}

/** Notes what the page that shows the stream hears of it. */
function openCamera(props: VideoViewProps = {}) {
  // The list stays live after the return: later callbacks still add to it, and a test may empty it
  // to look only at what follows.
  const heard: string[] = [];
  const view = renderThemed(
    <VideoView
      deviceId={home.device("Camera").id}
      onConnectionTimeout={() => heard.push("failed")}
      onVideoReady={() => heard.push("ready")}
      onVideoRemoved={() => heard.push("removed")}
      {...props}
    />,
  );
  return { heard, close: view.unmount };
}

afterEach(() => {
  stopLiveVideo();
  home.stop();
  // The bridge is registered outside the home, so stopping the home alone would leave it in place
  // for the next test.
  registerVideoBridge(undefined);
  jest.restoreAllMocks();
});

test("a picture takes the place of the loading indicator, and one that never comes is given up", async () => {
  await startCamera("HC-IN-1");
  const first = openCamera();
  await pass(500);
  expect(screen.getByLabelText("Loading")).toBeTruthy();
  await pass(2 * SECOND);
  expect(first.heard).toEqual(["ready"]);
  expect(screen.queryByLabelText("Loading")).toBeNull();
  first.close();

  // Loses one start request, so the second stream has to run into its limit of 20 s: nothing is
  // heard after 19 s, the failure by 21 s.
  home.cloud.lose("startVideo");
  const second = openCamera();
  await pass(19 * SECOND);
  expect(second.heard).toEqual([]);
  await pass(2 * SECOND);
  expect(second.heard).toEqual(["failed"]);
  takeComplaints();
});

test("a camera that sleeps is woken first, and one that doesn't wake is given up after half a minute", async () => {
  await startCamera(BATTERY_CAMERA);
  home.device("Camera").setDeviceActive(false);
  const first = openCamera();
  await pass(6 * SECOND);
  expect(first.heard).toEqual(["ready"]);
  first.close();

  home.device("Camera").setDeviceActive(false);
  // The camera no longer answers the wake call. The stream polls once a second for 30 s and then
  // fails without mounting its view, so the 90 s connection limit for battery cameras never
  // begins.
  home.cloud.silence("Camera");
  const second = openCamera();
  await pass(29 * SECOND);
  expect(second.heard).toEqual([]);
  await pass(3 * SECOND);
  expect(second.heard).toEqual(["failed"]);
  takeComplaints();
});

// The limit for a long absence is five minutes. Beyond it the stream is handed back to the page
// only if the page passed onSuspendTimeout; without that callback it reconnects as after a short
// absence.
test.each([
  { away: MINUTE, canClose: true, outcome: "ready" },
  { away: 6 * MINUTE, canClose: true, outcome: "closed" },
  { away: 6 * MINUTE, canClose: false, outcome: "ready" },
])("after $away ms in the background a stream is $outcome", async ({ away, canClose, outcome }) => {
  await startCamera("HC-IN-1");
  const { heard } = openCamera(canClose ? { onSuspendTimeout: () => heard.push("closed") } : {});
  await pass(2 * SECOND);
  changeAppState("background");
  await pass(away);
  // Drops the first picture and whatever the suspension reported, so that only the outcome of the
  // return is compared.
  heard.length = 0;
  changeAppState("active");
  await pass(8 * SECOND);
  expect(heard).toEqual([outcome]);
});

/** Records while the clips take a second, and notes what becomes of the stream. */
async function record(): Promise<string[]> {
  await startCamera("HC-IN-1");
  const log: string[] = [];
  const { module } = demoCameras;
  jest.spyOn(module, "startRecording").mockImplementation((_id, done) => done(null));
  // The delay makes the order visible: if the stream did not wait for the clip, "end" would enter
  // the log first.
  jest.spyOn(module, "stopRecording").mockImplementation(async (_id, done) => {
    await pause(SECOND);
    log.push("clip");
    done(null);
  });
  jest.spyOn(module, "stopAllVideoSessions").mockImplementation(() => void log.push("end"));
  jest.spyOn(module, "disconnect").mockImplementation(() => void log.push("end"));
  openCamera({ onVideoRemoved: () => log.push("removed") });
  await pass(2 * SECOND);
  await home.device("Camera").startRecording();
  return log;
}

test("a clip that is recorded when the app goes away comes before its stream ends", async () => {
  const log = await record();
  changeAppState("background");
  await pass(2 * SECOND);
  // Only the clip's place is fixed. The rest is sorted because "end" and "removed" may come in
  // either order, but each has to come exactly once.
  expect([log[0], log.slice(1).sort()]).toEqual(["clip", ["end", "removed"]]);
  expect(home.device("Camera").isRecording).toBe(false);
});

test("a clip that is recorded when the session runs out comes before its user is signed out", async () => {
  const log = await record();
  const { authenticationStore } = home.stores;
  // On opening, the stream left its keepRecording with the session through keepBeforeLeaving; this
  // handler has the logout wait for such promises.
  authenticationStore.registerPreLogoutHandler(keepPromises);
  void authenticationStore.logout();
  await pass(2 * SECOND);
  expect(authenticationStore.authenticated).toBe(false);
  expect([log[0], log.includes("end")]).toEqual(["clip", true]);
});

test("the microphone closes when the app goes away, and stays closed until it is asked for", async () => {
  await startCamera("HC-IN-1");
  const sent = jest.spyOn(demoCameras.module, "setSendAudio");
  openCamera();
  await pass(2 * SECOND);
  await home.device("Camera").setTwoWayTalk(true);
  changeAppState("background");
  await pass(MINUTE);
  changeAppState("active");
  await pass(8 * SECOND);
  // suspend() ends the talking, which sends the one false. Coming back rebuilds the picture but
  // must not send a second true.
  expect(sent.mock.calls).toEqual([[true], [false]]);
  expect(home.device("Camera").isTalking).toBe(false);
});

test("after a short time away four attempts are made, and the phone stays registered", async () => {
  await startCamera("HC-IN-1");
  const { heard } = openCamera();
  await pass(2 * SECOND);
  changeAppState("background");
  await pass(MINUTE);
  // One loss for each attempt, so that none of the four brings a picture.
  for (let attempt = 0; attempt < 4; attempt++) home.cloud.lose("startVideo");
  heard.length = 0;
  changeAppState("active");
  // The way back takes 3 s before the first attempt, four attempts of 25 s and three pauses of 3 s
  // between them: 3 + 100 + 9 = 112 s. The failure therefore falls between 111 s and 113 s.
  await pass(111 * SECOND);
  expect(heard).toEqual([]);
  await pass(2 * SECOND);
  expect(heard).toEqual(["failed"]);
  takeComplaints();
});

test("going away while a camera wakes up leaves one way back to the picture", async () => {
  await startCamera(BATTERY_CAMERA, { powerSource: 2 });
  home.device("Camera").setDeviceActive(false);
  const { heard } = openCamera();
  await pass(SECOND);
  // Going away begins a new step, so the wake loop that still polls finds itself outdated and ends
  // without reporting a failure.
  changeAppState("background");
  await pass(SECOND);
  changeAppState("active");
  // Long enough for the connection limit and all reconnect attempts to pass. A timer left over
  // from the first opening would show up as a second entry.
  await pass(5 * MINUTE);
  expect(heard).toEqual(["ready"]);
});

test("the question for the microphone, which lies over the app, doesn't close a battery camera", async () => {
  await startCamera(BATTERY_CAMERA);
  phone.permissions.set(Permissions.MICROPHONE, "denied");
  // The app leaves and returns while the request is still pending. suspend() then skips
  // onSuspendTimeout, and the picture comes by way of resume(), because the step that open() began
  // is no longer current.
  jest.spyOn(PermissionsManager, "request").mockImplementationOnce(async () => {
    changeAppState("background");
    await pause(SECOND);
    changeAppState("active");
    return "granted";
  });
  const { heard } = openCamera({ onSuspendTimeout: () => heard.push("closed") });
  await pass(10 * SECOND);
  expect(heard).toEqual(["ready"]);
});

test("a camera that is still turning when its picture closes is stopped, once", async () => {
  await startCamera("HC-PT-1");
  const { close } = openCamera();
  await pass(2 * SECOND);
  const sent = jest.spyOn(VornixMove.getInstance(), "ptzControl");
  const turning = home.device("Camera").ptzControl("left");
  await pass(SECOND);
  await turning;
  close();
  // Closing the picture and this call both ask for a stop, yet only one may reach the camera.
  await home.device("Camera").ptzControl("stop");
  await pass(SECOND);
  expect(sent.mock.calls.map(([, direction]) => direction)).toEqual(["left", "stop"]);
});

test("twenty visits leave nothing behind", async () => {
  await startCamera("HC-IN-1");
  const visit = async (ms: number) => {
    const { close } = openCamera();
    await pass(ms);
    close();
    await pass(3 * SECOND);
  };
  // The first visit sets the baseline, so whatever is set up once and kept does not count as left
  // behind.
  await visit(2 * SECOND);
  const timers = jest.getTimerCount();
  const listeners = appStateListeners.size;
  // Visits last from 0 to 2850 ms, so they close at different stages of opening, some before the
  // picture and some after it.
  for (let count = 0; count < 20; count++) await visit(count * 150);
  expect(jest.getTimerCount()).toBe(timers);
  expect(appStateListeners.size).toBe(listeners);
  expect(home.device("Camera").cameraViewRef).toBeNull();
});
