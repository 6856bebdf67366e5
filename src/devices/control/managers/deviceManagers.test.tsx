/*
 * Runs the hooks behind the control pages against a simulated home with one device called "It". A
 * page's callback asks useDeviceOrGroupActionTranslator for the device and its translator and
 * hands both to the hook under test; actions then go through page.do. Afterwards the page's state
 * is compared with the cloud's settings, the messages told to the user or the calls a camera view
 * received. The helpers share `home`, so homeWith has to run before anything reads it, and a test
 * that provokes a failure calls takeComplaints to clear what was logged.
 */
import { openPage, startHome } from "@tests/support/devicePage";
import { takeComplaints } from "@tests/support/jestSetup";
import { cameraView, videoBridge } from "@tests/support/liveVideo";
import { phone } from "@tests/support/phone";
import { LocalStorage } from "@/common/localStorage";
import type { Device } from "../../Device";
import { sirenEndTimeKey } from "../../DeviceActions";
import { registerVideoBridge } from "../../videoBridge";
import {
  ScreenModes,
  useBaseDeviceUIManager,
  useCameraCommonActions,
  useCameraDeviceUIManager,
  useDeviceOrGroupActionTranslator,
  useDispenseDeviceUIManager,
  useLightDeviceUIManager,
  useMusicDeviceUIManager,
  usePlugDeviceUIManager,
  useTimerDeviceUIManager,
} from "..";

let home: Awaited<ReturnType<typeof startHome>>;

afterEach(() => {
  home.stop();
  // The bridge is registered apart from the home, so one set by a test would otherwise still be
  // there for the next.
  registerVideoBridge(undefined);
});

/**
 * Sets the shared `home` and returns its device. The name "It" reappears in the expected messages,
 * such as "turning the It On".
 */
async function homeWith(
  product: string,
  settings?: Record<string, string | number | boolean>,
): Promise<Device> {
  home = await startHome({ devices: [{ product, name: "It", settings }] });
  return home.device("It");
}

/**
 * Reads the cloud's value and not the device object's, so an assertion shows that a change arrived
 * there and was not just displayed early.
 */
const inCloud = (settingId: string) => home.cloud.setting("It", settingId);

/** The cloud turns the next change down; its log lines are no complaints. */
async function refused(act: () => Promise<void>): Promise<void> {
  // The refusal is armed before the action and is used up by one request, so a retry afterwards
  // succeeds. If `act` rejected, takeComplaints would not be reached; callers whose action passes
  // its failure on catch it themselves.
  home.cloud.refuse("updateSettings");
  await act();
  takeComplaints();
}

test("a lamp shows a change at once, and a refused one goes back and is told once", async () => {
  const { id } = await homeWith("Smart White Bulb", { "light.brightness": 30 });
  const page = await openPage(() => {
    const { deviceOrGroup, deepTileActionTranslator } = useDeviceOrGroupActionTranslator(id, "light");
    return useBaseDeviceUIManager(deviceOrGroup, deepTileActionTranslator);
  });
  // The lamp starts without "light.stateOn" and counts as off, yet its level of 30 is already
  // shown.
  expect([page.current.isActive, page.current.level]).toEqual([false, 30]);

  await page.do(({ toggleActiveToActionManager }) => toggleActiveToActionManager());
  expect([page.current.isActive, inCloud("light.stateOn")]).toEqual([true, 1]);
  expect(home.counted()).toEqual(["Tap-DeviceControlToggle"]);

  await refused(() =>
    page.do(({ setLevelLocal, setLevelToActionManager }) => {
      setLevelLocal(70);
      // The finger passed over 60.
      void setLevelToActionManager(60);
      // Neither call is awaited, so this one replaces the 60 while that is still under way. A
      // replaced change is no failure, which is why one message is expected and not two. The 140
      // lies above the scale on purpose.
      void setLevelToActionManager(140);
    }),
  );
  // The level returns to the 30 that the device last had, not to the 70 dragged locally or the 60
  // that was replaced.
  expect(page.current.level).toBe(30);
  expect(home.told()).toEqual([
    "Sorry, there was an error adjusting the brightness on your It light. Please try again later.",
  ]);

  // A change from outside must still get through after the rollback; a leftover local level would
  // hide the 55.
  await page.do(() => home.cloud.change("It", "light.brightness", 55));
  expect(page.current.level).toBe(55);
});

test("a page says what the device says, also when nobody heard of its last change", async () => {
  const { id } = await homeWith("Smart Plug", { powerStateOn: 1 });
  const page = await openPage(() => {
    const { deviceOrGroup, deepTileActionTranslator } = useDeviceOrGroupActionTranslator(id, "plug");
    return useBaseDeviceUIManager(deviceOrGroup, deepTileActionTranslator);
  });
  const press = () => page.do(({ toggleActiveToActionManager }) => toggleActiveToActionManager());
  // Without the live channel the page isn't told of changes in the cloud, and the press gets no
  // answer either. The fetched device list below is what puts it right.
  home.cloud.dropLiveChannel();
  home.cloud.loseAnswer("updateSettings");
  await press();
  takeComplaints();
  home.cloud.change("It", "powerStateOn", 1);
  await page.do(() => home.stores.devicesStore.fetchDeviceList());
  // The press had aimed at off, but the list says 1. Both the page and the device object have to
  // give up the expected state for the fetched one.
  expect([page.current.isActive, home.device("It").getSetting("powerStateOn")]).toEqual([true, 1]);
  // This press must start from the corrected state: on becomes off. Had the page kept its earlier
  // guess, it would ask for on again.
  await press();
  expect([page.current.isActive, inCloud("powerStateOn")]).toEqual([false, 0]);

  // The plug is off now, so the refused press was a request for on. The message names that wanted
  // state, while the page stays at off.
  await refused(press);
  expect([page.current.isActive, home.told()]).toEqual([
    false,
    ["Sorry, there was an error turning the It On. Please try again later."],
  ]);
});

// setLevelLocal moves the slider without sending anything. The 70 set before the lamp goes off and
// the 80 set while it is off must both be forgotten, so that the lamp's own 30 shows when it is on
// again.
test("a lamp that goes off while it is dimmed comes back with the level that it has", async () => {
  const { id } = await homeWith("Smart White Bulb", { "light.stateOn": 1, "light.brightness": 30 });
  const page = await openPage(() => {
    const { deviceOrGroup, deepTileActionTranslator } = useDeviceOrGroupActionTranslator(id, "light");
    return useBaseDeviceUIManager(deviceOrGroup, deepTileActionTranslator);
  });
  await page.do(({ setLevelLocal }) => setLevelLocal(70));
  await page.do(() => home.cloud.change("It", "light.stateOn", 0));
  await page.do(({ setLevelLocal }) => setLevelLocal(80));
  await page.do(() => home.cloud.change("It", "light.stateOn", 1));
  expect(page.current.level).toBe(30);
});

test("outlets are named by their ids when they refuse, and quick taps on one say nothing", async () => {
  const { id } = await homeWith("Smart Power Strip");
  const page = await openPage(() => {
    const { deviceOrGroup, deepTileActionTranslator } = useDeviceOrGroupActionTranslator(id, "power_strip");
    return usePlugDeviceUIManager(deviceOrGroup, deepTileActionTranslator);
  });
  await page.do(({ setOutletActiveToActionManager }) => {
    // The three changes overlap and the last one counts: outlet 1 ends on, in the page and in the
    // cloud. The two that were replaced resolve quietly, so no message appears.
    for (const on of [true, false, true]) void setOutletActiveToActionManager(1, on);
  });
  expect([page.current.activeOutlets, inCloud("powerStateOn-1"), home.told()]).toEqual([1, 1, []]);

  await refused(() =>
    page.do(({ setOutletActiveToActionManager }) => setOutletActiveToActionManager(2, true)),
  );
  // The number given to the setter is one below the outlet's id: 2 addresses the outlet with id
  // "3". The message has to carry that outlet's label, not the device's name.
  const label = page.current.outlets.find((outlet) => outlet.id === "3")?.label;
  expect(home.told()).toEqual([`Sorry, there was an error turning the ${label} On. Please try again later.`]);
  // Outlet 1 is still on from the quick taps, and the refused outlet must not be counted with it.
  expect(page.current.activeOutlets).toBe(1);
});

test("a countdown that can't start is told and passed on", async () => {
  const { id } = await homeWith("Smart Plug");
  const page = await openPage(() => {
    const { deviceOrGroup, deepTileActionTranslator } = useDeviceOrGroupActionTranslator(id, "plug");
    return useTimerDeviceUIManager(deviceOrGroup, deepTileActionTranslator);
  });
  // The helper `refused` arms "updateSettings", but a countdown is created by another request, so
  // this one is refused directly.
  home.cloud.refuse("createDeviceTimer");
  const passedOn = jest.fn();
  // createTimer rejects besides telling the user, so that a caller can react. The spy proves that
  // the rejection arrives, and told() that the message comes once.
  await page.do(({ createTimer }) => createTimer(600, 0, 0).catch(passedOn));
  takeComplaints();
  expect(passedOn).toHaveBeenCalledTimes(1);
  expect(home.told()).toHaveLength(1);
  // A failed start must leave the page usable: back at "setting" and no longer loading. The second
  // attempt then runs with the same arguments.
  expect([page.current.currentStatus, page.current.timerLoading]).toEqual(["setting", false]);

  await page.do(({ createTimer }) => createTimer(600, 0, 0));
  expect([page.current.currentStatus, home.device("It").timers]).toEqual([
    "running",
    [expect.objectContaining({ duration: 600 })],
  ]);
});

test("three taps on a feeder are one meal", async () => {
  const { id } = await homeWith("Pet Feeder");
  const page = await openPage(() => {
    const { deviceOrGroup, deepTileActionTranslator } = useDeviceOrGroupActionTranslator(id, "pet_feeder");
    return useDispenseDeviceUIManager(deviceOrGroup, deepTileActionTranslator);
  });
  // All three calls are made before the first can finish. They must end as one feeding without a
  // message, although two of them came while another was pending.
  await page.do(({ toggleDispenseActiveToActionManager: feed }) => Promise.all([feed(), feed(), feed()]));
  expect([page.current.dispenseState, home.told()]).toEqual(["Feeding", []]);
  // Once those calls have settled, a further press is a request of its own. The feeder is still
  // "Feeding", so it fails and the user is told.
  await page.do(({ toggleDispenseActiveToActionManager: feed }) => feed());
  expect(home.told()).toEqual(["Sorry, there was an error turning the It ON. Please try again later."]);
});

test("a lullaby that doesn't start is shown as silent again", async () => {
  const { id } = await homeWith("Video Baby Monitor");
  const page = await openPage(() => {
    const { deviceOrGroup, deepTileActionTranslator } = useDeviceOrGroupActionTranslator(
      id,
      "babymonitor_camera",
    );
    // The music translator is a part of the camera's translator. The hook expects a ref, hence the
    // wrapping object with `current`.
    return useMusicDeviceUIManager(deviceOrGroup, { current: deepTileActionTranslator.current.music });
  });
  const passedOn = jest.fn();
  // The toggle shows the failure by going back to silent and also rejects, once, for its caller.
  // The next toggle must then start the music, not try to stop it.
  await refused(() => page.do(({ toggleMusicToActionManager: toggle }) => toggle().catch(passedOn)));
  expect([page.current.isMusicPlaying, passedOn.mock.calls.length]).toEqual([false, 1]);
  await page.do(({ toggleMusicToActionManager }) => toggleMusicToActionManager());
  expect([page.current.isMusicPlaying, inCloud("music.lullabySwitch")]).toEqual([true, true]);
});

describe("a colour light", () => {
  // Must be called within a test, as it starts the home through homeWith. The settings are in
  // place before the page opens, so the hook's first state is derived from them.
  async function openLight(settings?: Record<string, string | number>) {
    const { id } = await homeWith("LED Strip Light", settings);
    return openPage(() => {
      const { deviceOrGroup, deepTileActionTranslator } = useDeviceOrGroupActionTranslator(id, "light_strip");
      return useLightDeviceUIManager(deviceOrGroup, deepTileActionTranslator);
    });
  }

  test("changes its mode with the value, and finds back from a scene to what it showed before", async () => {
    const page = await openLight({ "light.colorTemp": 3175, "light.mode": "white" });
    // Setting a colour on a white light has to change mode and value together; with the value
    // alone the cloud would keep "white".
    await page.do(({ setColorToActionManager }) => setColorToActionManager("#00ff00"));
    expect([page.current.lightMode, page.current.localColor]).toEqual(["colour", "#00ff00"]);
    expect(inCloud("light.mode")).toBe("colour");
    // The mode to return to is stored while the light still shows its colour, before the scene
    // takes its place.
    await page.do(({ setPrevModeToLocalStorage }) => setPrevModeToLocalStorage("colour"));

    await page.do(({ setSceneModeToActionManager }) => setSceneModeToActionManager("rainbow"));
    expect([page.current.lightMode, page.current.selectedScene]).toEqual(["scene", "rainbow"]);
    // No colour is passed here: the green from before the scene must come back by itself, in the
    // page and in the cloud.
    await page.do(({ handleChangeLightModeToColor }) => handleChangeLightModeToColor());
    expect([page.current.lightMode, inCloud("light.color")]).toEqual(["colour", "#00ff00"]);
  });

  test("selects the slot that was picked, and the older one again when the light refuses", async () => {
    const page = await openLight({ "light.colorTemp": 3175 });
    // Nothing has been picked yet, so the slot is found from the light's 3175 degrees.
    const [first] = [page.current.selectedTemperatureIndex];
    expect(page.current.temperatures[first].degrees).toBe(3175);
    // Takes the last slot with 4600 degrees. Should that temperature occur more than once, a
    // lookup from the front would select another slot than the one picked.
    const index = page.current.temperatures.findLastIndex(({ degrees }) => degrees === 4600);
    await page.do(({ setTemperatureToActionManager }) =>
      setTemperatureToActionManager({ degrees: 4600, index }),
    );
    expect([page.current.selectedTemperatureIndex, inCloud("light.colorTemp")]).toEqual([index, 4600]);

    const pick = { degrees: 2700, index: 12 };
    const passedOn = jest.fn();
    await refused(() => page.do(({ setTemperatureToActionManager: set }) => set(pick).catch(passedOn)));
    expect(passedOn).toHaveBeenCalledTimes(1);
    // The temperature and the slot go back as a pair, to 4600 and the slot picked before;
    // resetting just one would mark a slot that doesn't match the light.
    expect([page.current.localTemperature, page.current.selectedTemperatureIndex]).toEqual([4600, index]);
  });

  test("a refused scene leaves the old one selected", async () => {
    // The light has a scene stored although its mode is "white". A refused scene must leave both
    // as they were, so neither may be derived from the other.
    const page = await openLight({ "light.scene": "night", "light.mode": "white" });
    await refused(() =>
      page.do(({ setSceneModeToActionManager: set }) => set("rainbow").catch(() => undefined)),
    );
    expect([page.current.selectedScene, page.current.lightMode]).toEqual(["night", "white"]);
    expect(home.told()).toEqual([
      "Sorry, there was an error setting the It scene mode to rainbow. Please try again later.",
    ]);
  });

  test("stops following music when it is switched off, and looks as before the music", async () => {
    const music = { start: jest.fn(async () => undefined), stop: jest.fn() };
    // The bridge must be registered before the light starts to follow music, since createMusicSync
    // supplies the stub whose calls are counted.
    registerVideoBridge({ ...videoBridge(), createMusicSync: () => music });
    const page = await openLight({ "light.stateOn": 1, "light.mode": "colour", "light.color": "#ff8800" });
    await page.do(() => home.device("It").startSyncToMusic());
    await page.do(({ setLightModeToActionManager }) => setLightModeToActionManager("music"));
    // Entering the music mode must not end the sync that was started just before.
    expect(music.stop).not.toHaveBeenCalled();
    // The light is switched off from the cloud, not by the page, so the hook has to notice the
    // change of state itself. It stops the sync once and returns to the colour mode with
    // "#ff8800".
    await page.do(() => home.cloud.change("It", "light.stateOn", 0));
    expect(music.stop).toHaveBeenCalledTimes(1);
    expect([page.current.lightMode, inCloud("light.color")]).toEqual(["colour", "#ff8800"]);
  });
});

describe("a camera", () => {
  async function openCamera(product = "Pan and Tilt Camera") {
    const device = await homeWith(product);
    const view = cameraView();
    // The page's buttons act on the view behind this ref, so it is set before the page opens.
    // Tests use the returned `view` to let a call fail or to count calls.
    device.setCameraViewRef({ current: view });
    const page = await openPage(() => {
      const { deviceOrGroup, deepTileActionTranslator } = useDeviceOrGroupActionTranslator(
        device.id,
        "camera",
      );
      return useCameraCommonActions(deviceOrGroup, deepTileActionTranslator);
    });
    // The template type admits just these five handlers, so a misspelt button fails to compile.
    const press = (button: `onPress${"Capture" | "Record" | "Talk" | "Unmute" | "TurnOffPrivacyMode"}`) =>
      page.do(({ commonCoreControlCameraProps: buttons }) => buttons[button]());
    return { view, page, press };
  }

  test("records and tells where the video is, or that it couldn't", async () => {
    const { view, page, press } = await openCamera();
    // Fails a single snapshot. Camera failures are shown as tooltips on the page, so the test
    // looks there and not in told().
    view.takeSnapshot.mockRejectedValueOnce(new Error("No picture"));
    await press("onPressCapture");
    takeComplaints();
    const [failure] = page.current.tooltips;
    expect(failure.message).toBe("Unable to capture a snapshot, please try again later.");

    // Whoever goes on isn't told of it any more.
    await press("onPressRecord");
    expect([page.current.commonCoreControlCameraProps.isRecording, page.current.tooltips]).toEqual([
      true,
      [],
    ]);
    // The same button ends the recording. The tooltip for the saved video leads to the activity
    // with this device's id.
    await press("onPressRecord");
    const [saved] = page.current.tooltips;
    expect(saved.title).toBe("Video saved to activity");
    await page.do(() => saved.onTap?.());
    expect(page.route).toMatchObject({
      name: "activityRedirect",
      params: { recordedWith: home.device("It").id },
    });
  });

  test("a button that the camera doesn't follow goes back", async () => {
    const { view, page, press } = await openCamera();
    // The stream starts muted. When the view rejects, the button returns to muted, and the message
    // names the attempted step, "Unmute".
    view.setMute.mockRejectedValueOnce(new Error("No answer"));
    await press("onPressUnmute");
    takeComplaints();
    expect(page.current.commonCoreControlCameraProps.isMuted).toBe(true);
    expect(page.current.tooltips[0].message).toBe(
      "Unable to Unmute your live stream, please try again later.",
    );
  });

  test("opens the microphone with Talk, and closes it with the next press", async () => {
    const { view, page, press } = await openCamera();
    phone.answers.set("android.permission.RECORD_AUDIO", "granted");
    // One button serves both ways: the first press passes true to the view and the second false,
    // with isTalking following.
    for (const isTalking of [true, false]) {
      await press("onPressTalk");
      expect(view.setTwoWayTalk).toHaveBeenLastCalledWith(isTalking);
      expect(page.current.commonCoreControlCameraProps.isTalking).toBe(isTalking);
    }
  });

  test("talks once the picture is back that the question for the microphone took away", async () => {
    const { view, page, press } = await openCamera();
    const device = home.device("It");
    // Clearing the ref stands for the picture that vanishes while the phone asks its question. The
    // press can't reach a view now, so the wish to talk has to be kept until a picture is ready.
    device.setCameraViewRef(null);
    await press("onPressTalk");
    expect(view.setTwoWayTalk).not.toHaveBeenCalled();
    device.setCameraViewRef({ current: view });
    // Two pictures become ready, but the kept wish is used up by the first. Otherwise a later
    // picture would open the microphone again unasked.
    for (let pictures = 0; pictures < 2; pictures++)
      await page.do(({ commonCoreControlCameraProps: camera }) => camera.onVideoReady());
    expect(view.setTwoWayTalk.mock.calls).toEqual([[true]]);
    expect(page.current.tooltips).toEqual([]);
  });

  test("doesn't talk without the microphone, and says where that is allowed", async () => {
    const { view, page, press } = await openCamera();
    phone.answers.set("android.permission.RECORD_AUDIO", "blocked");
    await press("onPressTalk");
    expect([view.setTwoWayTalk.mock.calls, page.route?.name]).toEqual([[], "microphonePermissions"]);
  });

  test("offers a plan after a recording that ran out, to those who are known to have none", async () => {
    const { page } = await openCamera();
    const runOut = async () => {
      await page.do(({ commonCoreControlCameraProps: { onPressRecord } }) => onPressRecord());
      await page.do(({ commonCoreControlCameraProps: camera }) => camera.onRemainingRecordDurationFinished());
      return page.current.tooltips.map(({ title }) => title);
    };
    // Whether the user has a plan isn't known yet, and unknown must not be treated as none. The
    // offer appears after the store has been given an explicit false.
    expect(await runOut()).toEqual(["Video saved to activity"]);
    home.stores.devicesStore.setHasPaidPlan(false);
    expect(await runOut()).toContain("Capture more with a subscription");
  });

  test("starts no new recording when one runs out that the camera has ended by itself", async () => {
    const { view, page, press } = await openCamera();
    await press("onPressRecord");
    // Here the device ends the recording, not the button. If the end of the countdown simply
    // pressed the record button again, startRecording would be called twice.
    await page.do(() => home.device("It").stopRecording());
    await page.do(({ commonCoreControlCameraProps: camera }) => camera.onRemainingRecordDurationFinished());
    expect([view.startRecording.mock.calls.length, view.stopRecording.mock.calls.length]).toEqual([1, 1]);
    expect(page.current.tooltips.map(({ title }) => title)).toEqual(["Video saved to activity"]);
  });

  test("remembers when its siren stops", async () => {
    const { id } = await homeWith("Indoor Camera", { "siren.autooff": "2 mins" });
    const page = await openPage(() => {
      const { deviceOrGroup, deepTileActionTranslator } = useDeviceOrGroupActionTranslator(id, "camera");
      return useCameraDeviceUIManager(deviceOrGroup, deepTileActionTranslator);
    });
    const pressedAt = Date.now();
    await page.do(({ toggleSirenToActionManager }) => toggleSirenToActionManager());
    expect(page.current.isSirenActive).toBe(true);
    const end = Number(await LocalStorage.get(sirenEndTimeKey(id)));
    // "2 mins" makes 120,000 milliseconds. A precision of -3 allows a difference of less than 500,
    // as the end is worked out slightly after `pressedAt` was taken.
    expect(end - pressedAt).toBeCloseTo(120_000, -3);
    // Switching the siren off by hand also has to remove the stored end time, or it would outlive
    // the siren it belongs to.
    await page.do(({ toggleSirenToActionManager }) => toggleSirenToActionManager());
    expect([page.current.isSirenActive, await LocalStorage.get(sirenEndTimeKey(id))]).toEqual([
      false,
      undefined,
    ]);
  });

  test("takes touches on its picture in landscape only, and no longer than its page is open", async () => {
    const video = videoBridge();
    registerVideoBridge(video);
    const { page } = await openCamera();
    const show = (mode: ScreenModes) =>
      page.do(({ commonCoreControlCameraProps: camera }) => camera.onVideoModeResized(mode));
    await show(ScreenModes.FULL);
    await show(ScreenModes.FULL_LANDSCAPE);
    // The single recorded call shows that FULL alone doesn't enable touches, though it comes
    // first; FULL_LANDSCAPE does.
    expect([page.current.isFullScreenMode, video.setInputEnabled.mock.calls]).toEqual([true, [[true]]]);
    // Touch input is set on the bridge, not in the page's state, so closing the page must switch
    // it off explicitly.
    page.close();
    expect(video.setInputEnabled).toHaveBeenLastCalledWith(false);
  });

  test("once the picture is back, leaving privacy mode can be undone", async () => {
    const { page, press } = await openCamera();
    const showPicture = () => page.do(({ commonCoreControlCameraProps: { onVideoReady } }) => onVideoReady());
    await showPicture();
    await page.do(() => home.cloud.change("It", "privacyMode", true));
    await press("onPressTurnOffPrivacyMode");
    // Privacy mode is already off in the cloud, but the offer to undo waits for the next picture.
    // The picture shown before privacy mode began must not count for it.
    expect([inCloud("privacyMode"), page.current.tooltips]).toEqual([false, []]);
    await showPicture();
    const [offer] = page.current.tooltips;
    expect(offer.message).toBe("Privacy mode is Off.");
    await page.do(() => offer.onUndo?.());
    expect(inCloud("privacyMode")).toBe(true);
  });
});
