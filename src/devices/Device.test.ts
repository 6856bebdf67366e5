/*
 * Exercises the device object against a simulated cloud, a mocked video bridge and fake time. A
 * helper builds the device from the cloud's record and its model document; tests then call its
 * methods, make the cloud or bridge refuse or dawdle, and read the device's state flags. Many
 * expectations sit one millisecond before and exactly at a deadline, so time must be moved only
 * through the fake timers. The bridge is shared by all tests, with its recorded calls cleared
 * before each one.
 */
import AsyncStorage from "@react-native-async-storage/async-storage";
import { startDemoCloud } from "@tests/support/demoCloud";
import { takeComplaints } from "@tests/support/jestSetup";
import { cameraView, videoBridge } from "@tests/support/liveVideo";
import { phone } from "@tests/support/phone";
import { autorun } from "mobx";
import { Deferred } from "@/common/deferred";
import { eventListeners, tellEventListeners } from "@/common/eventListeners";
import { translations } from "@/content/i18n";
import { DateTimeUtils } from "@/core/dateTime";
import { registeri18n } from "@/core/i18n";
import { VornixSdk } from "@/core/sdk/vornixSdk";
import { MICROPHONE_PERMISSION } from "@/platform/permissions";
import { Device } from "./Device";
import { DeviceModelModel } from "./models/deviceModelDocument";
import { DeviceModel } from "./models/deviceRecord";
import { registerVideoBridge } from "./videoBridge";

/**
 * The async variant also lets promises settle between timers, which is needed where a timer's work
 * awaits an answer.
 */
const pass = (ms: number) => jest.advanceTimersByTimeAsync(ms);

async function deviceOf(product: string, settings?: Record<string, string | number>) {
  const cloud = startDemoCloud({ devices: [{ product, name: "It", settings }] });
  const record = DeviceModel.parse(cloud.device("It"));
  const { docs = [] } = await VornixSdk.getDeviceModelsByBrand("halvo");
  // A document's `model` can be one name or a list of names; flat() makes a list of either.
  const document = docs.find(({ model }) => [model].flat().includes(record.model));
  return { cloud, device: new Device(record, DeviceModelModel.parse(document)) };
}

const bridge = videoBridge();

beforeEach(() => {
  jest.useFakeTimers();
  // This clears recorded calls but keeps implementations, so the call counts below start from zero
  // in each test.
  jest.clearAllMocks();
  registerVideoBridge(bridge);
});

afterEach(() => {
  registerVideoBridge(undefined);
  jest.useRealTimers();
});

describe("the live camera view", () => {
  it("takes photos that show until three seconds after they were taken", async () => {
    const { device } = await deviceOf("HC-IN-1");
    await expect(device.takePhoto()).rejects.toThrow("No active camera view found");
    expect(device.isTakingPhoto).toBe(false);

    const view = cameraView();
    device.setCameraViewRef({ current: view });
    // The snapshot itself takes five seconds. The flag still being true 2999 ms after its end
    // shows that the three seconds run from the finished photo, not from the press.
    view.takeSnapshot.mockImplementationOnce(
      () => new Promise((resolve) => setTimeout(() => resolve({}), 5000)),
    );
    const taken = device.takePhoto();
    await pass(5000);
    await taken;
    await pass(2999);
    expect(device.isTakingPhoto).toBe(true);
    // A second photo begins its own three seconds.
    await device.takePhoto();
    // The first photo's three seconds end within this wait, and that must not clear the flag for
    // the second photo. One millisecond later the second's own time is up.
    await pass(2999);
    expect(device.isTakingPhoto).toBe(true);
    await pass(1);
    expect(device.isTakingPhoto).toBe(false);
    takeComplaints();
  });

  it("records for 21 seconds at most, and no longer than its view is open", async () => {
    const { device } = await deviceOf("HC-IN-1");
    const view = cameraView();
    device.setCameraViewRef({ current: view });
    await device.startRecording();
    await pass(1000);
    // After one of the 21 seconds 20,000 ms remain. Once nothing is being recorded the remainder
    // reads -1, not 0.
    expect([device.isRecording, device.remainingRecordDuration]).toEqual([true, 20_000]);
    await pass(20_000);
    expect([device.isRecording, device.remainingRecordDuration]).toEqual([false, -1]);
    expect(view.stopRecording).toHaveBeenCalledTimes(1);

    await device.startRecording();
    // Closing the view ends the recording state at once, without any time passing.
    device.setCameraViewRef(null);
    expect(device.isRecording).toBe(false);
  });

  it("goes on recording until the camera has confirmed the end", async () => {
    const { device } = await deviceOf("HC-IN-1");
    const view = cameraView();
    device.setCameraViewRef({ current: view });
    await device.startRecording();
    // A failed stop must leave the device recording, so that the user can press again.
    for (let press = 0; press < 2; press++) {
      view.stopRecording.mockRejectedValueOnce(new Error("No answer"));
      await expect(device.stopRecording()).rejects.toThrow("No answer");
    }
    view.stopRecording.mockRejectedValueOnce(new Error("No answer"));
    // Here the time limit runs out and the device's own attempt to stop fails as well. The
    // remainder is then 0 and not -1, because the recording is still on.
    await pass(30_000);
    expect([device.isRecording, device.remainingRecordDuration]).toEqual([true, 0]);
    // Two stops at the same moment share one call. With the two failed presses and the failed
    // attempt at the time limit that makes four.
    await Promise.all([device.stopRecording(), device.stopRecording()]);
    expect([device.isRecording, view.stopRecording.mock.calls.length]).toEqual([false, 4]);
    takeComplaints();
  });

  it("hears its user only while he wants it and the view is open", async () => {
    const { device } = await deviceOf("HC-IN-1");
    const view = cameraView();
    device.setCameraViewRef({ current: view });
    await device.setTwoWayTalk(true);
    expect(device.isTalking).toBe(true);
    device.setCameraViewRef(null);
    // The second call, with false, comes from closing the view: the microphone is switched off at
    // the camera too, not just in the flag.
    expect([device.isTalking, view.setTwoWayTalk.mock.calls]).toEqual([false, [[true], [false]]]);
  });
});

// Only a text with a number and its unit is understood. Both "for ever" and the bare "5000" give
// the ten seconds used otherwise.
it.each([
  ["30 secs", 30_000],
  ["for ever", 10_000],
  ["5000", 10_000],
])("a siren set to '%s' sounds for %i ms", async (autooff, duration) => {
  const { cloud, device } = await deviceOf("HN-SIREN-1", { "siren.autooff": autooff });
  cloud.refuse("sendDeviceCommand");
  await expect(device.playSiren()).rejects.toThrow();
  expect(device.isSirenActive).toBe(false);
  await device.playSiren();
  await pass(duration - 1);
  // One millisecond before the end, the stop is refused and the siren still counts as active. The
  // end planned when it started must survive that refusal, as the next millisecond shows.
  cloud.refuse("sendDeviceCommand");
  await expect(device.stopSiren()).rejects.toThrow();
  expect(device.isSirenActive).toBe(true);
  await pass(1);
  expect(device.isSirenActive).toBe(false);
  takeComplaints();
});

it("has a siren end as it was told last, and moves a door once, however slow the cloud is", async () => {
  const garage = await deviceOf("HG-CTRL-2");
  // The spy only counts; the calls still go through to the simulated cloud.
  const send = jest.spyOn(VornixSdk, "sendDeviceCommand");
  garage.cloud.delay("sendDeviceCommand", 5000);
  // The second push comes while the first is unanswered. Sent as a command of its own it could
  // move the door again, so only one may go out.
  const pushes = [garage.device.toggleGarageDoor(1), garage.device.toggleGarageDoor(1)];
  await pass(5000);
  await Promise.all(pushes);
  expect(send).toHaveBeenCalledTimes(1);

  const { cloud, device } = await deviceOf("HN-SIREN-1");
  cloud.delay("sendDeviceCommand", 5000);
  // The stop is asked for before the start has been answered. The late answer to the start must
  // not mark the siren active again, and the cloud must get 1 before 0.
  const wishes = [device.playSiren(), device.stopSiren()];
  await pass(5000);
  await Promise.all(wishes);
  expect(device.isSirenActive).toBe(false);
  expect(cloud.customer.happenings?.map(({ value }) => value)).toEqual([1, 0]);

  send.mockRestore();
});

it("shows a garage door moving for four seconds, when it moves", async () => {
  const { cloud, device } = await deviceOf("HG-CTRL-2");
  await device.toggleGarageDoor(2);
  expect([device.garageDoor1Active, device.garageDoor2Active]).toEqual([false, true]);
  await pass(4000);
  expect(device.garageDoor2Active).toBe(false);

  cloud.refuse("sendDeviceCommand");
  // A refused command must not leave the door shown as moving.
  await expect(device.toggleGarageDoor(1)).rejects.toThrow();
  expect(device.garageDoor1Active).toBe(false);
  await expect(device.toggleGarageDoor(3)).rejects.toThrow("Unsupported garage door index '3'");
  takeComplaints();
});

it("wakes battery devices and survives those that sleep on", async () => {
  const { device } = await deviceOf("HC-BAT-1");
  await device.awakeDevice();
  // Called without a reason, the device passes "app" to the bridge.
  expect(bridge.wakeDevice).toHaveBeenCalledWith(device.id, "app");
  bridge.wakeDevice.mockRejectedValueOnce(new Error("asleep"));
  // A camera that doesn't wake is an ordinary outcome, reported as a value. A device that can't be
  // woken at all, like the plug below, rejects instead.
  await expect(device.awakeDevice("keepalive")).resolves.toEqual({ activeState: false });

  const { device: plug } = await deviceOf("HP-PLUG-1");
  await expect(plug.awakeDevice()).rejects.toThrow("Wake from sleep not supported for this device: ");
});

describe("a file of the SD card", () => {
  const announce = (device: Device, message: object) =>
    tellEventListeners((listener) =>
      listener.onMessage?.({
        deviceId: device.id,
        originalFilename: "a.mp4",
        type: "sdcard_upload",
        ...message,
      }),
    );

  it("is there when the cloud tells of that very file", async () => {
    const { device } = await deviceOf("HC-IN-1");
    const before = eventListeners.size;
    const upload = device.uploadSdCardFile("a.mp4");
    // The first two messages each differ in one point, the file name or the device, and must be
    // passed over; only the third matches in both.
    announce(device, { originalFilename: "b.mp4", signedUrl: "https://b" });
    announce(device, { deviceId: "other", signedUrl: "https://c" });
    announce(device, { signedUrl: "https://a" });
    await expect(upload).resolves.toMatchObject({ signedUrl: "https://a" });
    // The upload's listener has to be gone afterwards, or each upload would leave one behind.
    expect(eventListeners.size).toBe(before);
  });

  it("is given up after 45 seconds", async () => {
    const { device } = await deviceOf("HC-IN-1");
    // The catch is attached before time moves on, so the rejection already has a handler when the
    // timeout strikes.
    const failure = device.uploadSdCardFile("a.mp4").catch((error: Error) => error.message);
    await pass(45_000);
    await expect(failure).resolves.toBe("Timeout fetching upload of filename: a.mp4");
    takeComplaints();
  });
});

describe("the picture of a camera", () => {
  const sign = jest.spyOn(VornixSdk, "getPresignedS3Url");
  const fetchPicture = jest.spyOn(globalThis, "fetch");
  const TAKEN = "Sat, 14 Mar 2026 17:20:00 GMT";

  // Storage is emptied and both answers are set anew, since tests here store a custom picture or
  // replace the answer of fetch.
  beforeEach(async () => {
    await AsyncStorage.clear();
    sign.mockImplementation(async (path) => `https://signed/${path}`);
    fetchPicture.mockResolvedValue(new Response(null, { headers: { "Last-Modified": TAKEN } }));
  });

  afterAll(() => {
    sign.mockRestore();
    fetchPicture.mockRestore();
  });

  it("comes with its age, and stays when no newer one can be had", async () => {
    const { device } = await deviceOf("HC-IN-1", { "deviceInfo.thumbnail": "" });
    await device.updateThumbnailUrl("bucket/t.jpg");
    // The age comes from the picture's Last-Modified header, and this lets that request finish.
    await pass(0);
    expect(device.thumbnailUrl).toBe("https://signed/bucket/t.jpg");
    expect(device.thumbnailAgeStr).toBe(DateTimeUtils.getRelativeTimeString(TAKEN));
    sign.mockRejectedValueOnce(new Error("offline"));
    await device.updateThumbnailUrl("bucket/u.jpg");
    expect(device.thumbnailUrl).toBe("https://signed/bucket/t.jpg");
    takeComplaints();
  });

  it("is asked for again when the first call for it got lost", async () => {
    const { device } = await deviceOf("HC-IN-1");
    // Two failures are queued, so the address seen after one second comes from a third call at the
    // earliest.
    sign.mockRejectedValueOnce(new Error("lost")).mockRejectedValueOnce(new Error("lost"));
    await device.updateThumbnailUrl("bucket/t.jpg");
    expect(device.thumbnailUrl).toBeUndefined();
    await pass(1_000);
    expect(device.thumbnailUrl).toBe("https://signed/bucket/t.jpg");
    takeComplaints();
  });

  it("grows older while it is looked at", async () => {
    await registeri18n(translations);
    // Six minutes old at the start, the picture passes seven and eight during the two minutes
    // below. The first entry is undefined because autorun runs once before there is a picture.
    const taken = new Date(Date.now() - 6 * 60_000).toUTCString();
    fetchPicture.mockResolvedValue(new Response(null, { headers: { "Last-Modified": taken } }));
    const { device } = await deviceOf("HC-IN-1");
    const ages: unknown[] = [];
    const leave = autorun(() => ages.push(device.thumbnailAgeStr));
    await device.updateThumbnailUrl("bucket/t.jpg");
    await pass(120_000);
    leave();
    expect(ages).toEqual([undefined, "6 minutes ago", "7 minutes ago", "8 minutes ago"]);
  });

  it("is the user's choice until he makes another", async () => {
    const { cloud, device } = await deviceOf("HC-IN-1");
    await device.setCustomThumbnail("mine.jpg");
    // A fresh record from the cloud, a restore, a new cloud picture and a closing live view follow
    // one another; none may displace the user's choice.
    device.update(DeviceModel.parse(cloud.device("It")));
    await device.restoreCustomThumbnailIfNeeded();
    await device.updateThumbnailUrl("bucket/t.jpg");
    await device.captureAndRefreshThumbnail({ latestThumbnailForDevice: () => "newest.jpg" });
    expect(device.thumbnailUrl).toBe("https://signed/mine.jpg");
  });

  it("is that of the newest activity, or a fresh one, when the live view closes", async () => {
    const { device } = await deviceOf("HC-IN-1");
    await device.captureAndRefreshThumbnail({ latestThumbnailForDevice: () => "newest.jpg" });
    await pass(0);
    expect(device.thumbnailUrl).toBe("https://signed/newest.jpg");
    expect(device.thumbnailAgeStr).toBe(DateTimeUtils.getRelativeTimeString(TAKEN));
    // This picture is one minute older than the one shown, so the shown one has to stay.
    const before = new Date(Date.parse(TAKEN) - 60_000).toUTCString();
    fetchPicture.mockResolvedValue(new Response(null, { headers: { "Last-Modified": before } }));
    await device.captureAndRefreshThumbnail({ latestThumbnailForDevice: () => "older.jpg" });
    expect(device.thumbnailUrl).toBe("https://signed/newest.jpg");
    expect(bridge.takeSnapshot).not.toHaveBeenCalled();
    // Only when there is no activity picture at all is the camera asked for a snapshot.
    await device.captureAndRefreshThumbnail({ latestThumbnailForDevice: () => undefined });
    expect(bridge.takeSnapshot).toHaveBeenCalledWith(device.id, "auto-snapshot");
  });
});

it("follows music once at a time, and lets go when the start fails", async () => {
  const { device } = await deviceOf("HL-BULB-C10");
  await device.startSyncToMusic();
  // The second start throws at once instead of returning a rejected promise, hence the function
  // around the call.
  expect(() => device.startSyncToMusic()).toThrow("Sync to music is already active");
  device.stopSyncToMusic();

  const stop = jest.fn();
  const start = () => Promise.reject(new Error("no microphone"));
  bridge.createMusicSync.mockReturnValueOnce({ start: jest.fn(start), stop });
  await expect(device.startSyncToMusic()).rejects.toThrow("no microphone");
  expect(device.isSyncToMusicActive).toBe(false);
  // Even a sync that never got going is stopped, so that it holds on to nothing.
  expect(stop).toHaveBeenCalledTimes(1);
});

it("forgets a start of music that was stopped before it was through", async () => {
  const { device } = await deviceOf("HL-BULB-C10");
  // Permission is granted so that it can't be the reason why the later resume stays silent.
  phone.permissions.set(MICROPHONE_PERMISSION, "granted");
  const slow = new Deferred<object>();
  bridge.createMusicSync.mockReturnValueOnce({ start: jest.fn(() => slow.promise), stop: jest.fn() });
  const first = device.startSyncToMusic();
  // The stop arrives while the start is still pending. When the start then succeeds, it must
  // neither turn the sync on nor leave a note that would let it resume.
  device.stopSyncToMusic();
  slow.resolve({});
  await first;
  await device.resumeSyncToMusic(true);
  expect(device.isSyncToMusicActive).toBe(false);
});

it("goes on with music after a restart only where this phone played it, and may still listen", async () => {
  const { device } = await deviceOf("HL-BULB-C10");
  // A new object made from the same record plays the part of the device after a restart; whatever
  // it still knows of the music must have been kept outside the old object.
  const restarted = () => new Device(DeviceModel.parse(device.data));
  const resumes = async (isWanted = true) => {
    const light = restarted();
    await light.resumeSyncToMusic(isWanted);
    return light.isSyncToMusicActive;
  };
  expect(await resumes()).toBe(false);
  await device.startSyncToMusic();
  // Music was played here, but without the microphone permission it doesn't resume. That attempt
  // doesn't erase the memory of it, since the next one, with permission, succeeds.
  expect(await resumes()).toBe(false);
  phone.permissions.set(MICROPHONE_PERMISSION, "granted");
  expect(await resumes()).toBe(true);

  const left = restarted();
  const resumed = left.resumeSyncToMusic(true);
  // Disposing during a resume must win over it, or a discarded device would go on listening.
  left.dispose();
  await resumed;
  expect(left.isSyncToMusicActive).toBe(false);

  // An unwanted resume also forgets the music: the wanted one after it stays off although the
  // permission still stands.
  expect(await resumes(false)).toBe(false);
  expect(await resumes()).toBe(false);
});
