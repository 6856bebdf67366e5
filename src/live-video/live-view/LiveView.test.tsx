import { act, fireEvent, screen } from "@testing-library/react-native";
import { startHome } from "@tests/support/devicePage";
import { takeComplaints } from "@tests/support/jestSetup";
import { cameraView } from "@tests/support/liveVideo";
import { renderThemed } from "@tests/support/renderThemed";
import { Alert } from "react-native";
import type { Json } from "@/demo-cloud/state";
import { ControlsView, sizeOfFirstRow } from "./controls/ControlsView";
import { obstacleOf } from "./liveViewState";

let home: Awaited<ReturnType<typeof startHome>>;
/**
 * Puts the new home into the shared `home`, which `afterEach` stops. A test that calls this twice
 * has to stop the first home itself.
 */
const start = async (settings: Record<string, Json> = {}, product = "HC-IN-1") => {
  home = await startHome({ devices: [{ product, name: "Camera", settings }] });
  return home.device("Camera");
};
/**
 * The async form also lets promises resolve between timers, which the answers to commands need;
 * `act` applies the renders that follow.
 */
const settle = () => act(() => jest.advanceTimersByTimeAsync(500));

afterEach(() => home.stop());

// The cases pile up on purpose: an update outranks privacy mode, and being offline does so too,
// though privacy mode is on in both.
test.each<[Record<string, Json>, string | undefined]>([
  [{}, undefined],
  [{ privacyMode: true }, "privacy_mode"],
  [{ privacyMode: true, status: "UPGRADING" }, "updating"],
  [{ privacyMode: true, status: "OFFLINE" }, "offline"],
])("a camera with %j has the obstacle %s", async (settings, obstacle) => {
  expect(obstacleOf(await start(settings))).toBe(obstacle);
});

async function showControls(videoReady: boolean, product?: string) {
  const device = await start({}, product);
  const toasts: string[] = [];
  const view = cameraView();
  // The controls reach the picture through the device, so the mocked view has to be set before
  // they are pressed.
  device.setCameraViewRef({ current: view });
  renderThemed(
    <ControlsView
      controlsConfig={device.fullModel?.widget_config[0]?.controls}
      device={device}
      isLandscape={false}
      onShowToast={(text) => toasts.push(text)}
      startMuted
      talkEnabled={false}
      toggleMuted={() => undefined}
      videoReady={videoReady}
    />,
  );
  const press = async (control: string) => {
    fireEvent.press(screen.getByTestId(`liveView_${control}Control`));
    await settle();
  };
  return { device, toasts, view, press };
}

test("what acts on the picture waits for it, and tells how it went", async () => {
  const early = await showControls(false);
  await early.press("photo");
  expect(early.view.takeSnapshot).not.toHaveBeenCalled();
  screen.unmount();
  // The second `showControls` replaces `home`, and `afterEach` would then stop just the later one.
  home.stop();

  const { press, toasts, view } = await showControls(true);
  await press("photo");
  await press("mute");
  // Rejects a single call, the one that the press on record makes.
  view.startRecording.mockRejectedValueOnce(new Error("no"));
  await act(() => jest.advanceTimersByTimeAsync(3000));
  await press("record");
  expect(toasts).toEqual([
    "Photo captured and saved in activity.",
    "Your live stream is un-muted now.",
    "Failed to start recording video, please try again later.",
  ]);
  takeComplaints();
});

test("a siren that refuses doesn't stay shown as sounding, and says so", async () => {
  const { press, toasts } = await showControls(true);
  home.cloud.refuse("sendDeviceCommand");
  await press("siren");
  // The siren asks first. The last button of the latest alert is the one that confirms.
  const [, , buttons] = jest.mocked(Alert.alert).mock.calls.at(-1) ?? [];
  act(() => buttons?.at(-1)?.onPress?.());
  const isOn = () => screen.getByTestId("liveView_sirenControl").props.accessibilityState.selected;
  // The control shows the siren as on before the cloud has answered; once the refusal arrives, it
  // goes back to off.
  expect(isOn()).toBe(true);
  await settle();
  expect(isOn()).toBe(false);
  expect(toasts).toEqual([expect.stringMatching(/^Unable to turn on the siren/i)]);
  takeComplaints();
});

test("a light that refuses says so", async () => {
  const { press, toasts } = await showControls(true, "HC-FLOOD-1");
  home.cloud.refuse("updateSettings");
  await press("light");
  expect(toasts).toEqual([expect.stringMatching(/error updating your Camera/)]);
  takeComplaints();
});

test("more than five controls make two rows", async () => {
  await start();
  // Five stay in one row; 6 split into 3 and 3, 7 into 4 and 3, 8 into 4 and 4, so the first row
  // takes the odd one.
  expect([5, 6, 7, 8].map(sizeOfFirstRow)).toEqual([5, 3, 4, 4]);
});
