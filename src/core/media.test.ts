/*
 * Checks the downloads and sharing of `media.ts` from the outside: `fetch` is mocked to give the
 * cloud's answer, and the results are read from the shared `phone` object and the fake files. The
 * clock stands still, so that whole file names can be compared.
 */
import { takeComplaints } from "@tests/support/jestSetup";
import { phone } from "@tests/support/phone";
import { Platform } from "react-native";
import { fileAt } from "@/platform/files";
import { downloadPhoto, downloadVideo, shareLocalDownload, unlinkDownloadedFile } from "./media";
import { Permissions } from "./permissions";

const cloudAnswers = (status: number) =>
  jest.spyOn(globalThis, "fetch").mockImplementation(async () => new Response("picture", { status }));

const ofAndroid = (version: number) => jest.spyOn(Platform, "Version", "get").mockReturnValue(version);

beforeEach(() => {
  // Months count from 0, so 2 is March and names carry 20240307_141502_093. Microtasks and
  // `nextTick` stay real, so that awaited promises still go on while the timers stand still.
  jest.useFakeTimers({ now: new Date(2024, 2, 7, 14, 15, 2, 93), doNotFake: ["queueMicrotask", "nextTick"] });
  cloudAnswers(200);
});
afterEach(() => {
  jest.useRealTimers();
  jest.restoreAllMocks();
});

test("a clip is kept under a name of its own and shows up in the gallery", async () => {
  const url = "https://cloud.example.com/clips/a.b/clip.MP4?X-Signature=abc.def";
  const first = await downloadVideo(url, "motion", "Front Door");
  const second = await downloadPhoto("https://cloud.example.com/a.b/snapshot", "motion", "Front Door");
  // The counter in the name lives as long as the module, so 0001 holds only while no earlier test
  // here makes a name.
  expect(first).toBe("/phone/caches/motion_FrontDoor_20240307_141502_093_0001.MP4");
  // The dot of the folder `a.b` is no extension: `snapshot` has none and gets the default.
  expect(second).toBe("/phone/caches/motion_FrontDoor_20240307_141502_093_0002.jpg");
  expect(phone.gallery).toEqual([`file://${first}`, `file://${second}`]);
  expect(phone.permissions.size).toBe(0);

  unlinkDownloadedFile(first);
  expect(fileAt(first).exists).toBe(false);
});

test("a device's name can't lead out of the folder", async () => {
  const path = await downloadPhoto("https://cloud.example.com/a.jpg", "motion", "../../Cam #1%\u0000\\?");
  // Dots stay, but without slashes they lead nowhere.
  expect(path).toMatch(/^\/phone\/caches\/motion_\.\.\.\.Cam1_[\d_]+\.jpg$/);
});

test("an error page is no photo", async () => {
  cloudAnswers(403);
  await expect(downloadPhoto("https://cloud.example.com/a.jpg", "motion", "Cam")).rejects.toThrow("403");
  expect(phone.gallery).toEqual([]);
});

test.each([
  { version: 29, questions: 1 },
  { version: 30, questions: 0 },
])("Android $version asks $questions times for the gallery", async ({ version, questions }) => {
  ofAndroid(version);
  await downloadPhoto("https://cloud.example.com/a.jpg", "motion", "Cam");
  // The question is asked up to version 29 and dropped from 30 on; the picture is saved either
  // way.
  expect([phone.permissions.size, phone.gallery.length]).toEqual([questions, 1]);
});

test("a phone that wants to be asked can refuse", async () => {
  ofAndroid(28);
  phone.answers.set(Permissions.PHOTO, "blocked");
  await expect(downloadPhoto("https://cloud.example.com/a.jpg", "motion", "Cam")).rejects.toThrow(
    "Permission denied",
  );
  // Permission comes before the download, so a refusal fetches nothing.
  expect(fetch).not.toHaveBeenCalled();
});

test("nothing can't be downloaded", async () => {
  await expect(downloadPhoto(undefined, "motion", "Cam")).rejects.toThrow("Must provide source url");
  expect(takeComplaints()).toHaveLength(1);
});

test("a clip is shared as a video", async () => {
  await shareLocalDownload("/phone/caches/clip.mp4");
  const sheet = { url: "file:///phone/caches/clip.mp4", type: "video/mp4", title: "Share Downloaded Video" };
  expect(phone.shared).toEqual([expect.objectContaining(sheet)]);
});
