/*
 * Opens camera pages from dashboard tiles and checks the live picture, the controls around it and
 * the files it hands over. The tests play two parts: the user, through presses and double clicks,
 * and the outside world, through `demoCloud`, which changes a property, rings or loses a call.
 * Each scene starts from the state the one before has left, so the order of steps matters, above
 * all for the window size and for whether the picture is enlarged.
 */
import { expect, type Page, test } from "@playwright/test";
import { centreOf } from "./gestures";
import { collectComplaints, lookAwayAndBack, press } from "./support";
import { openHome, tile } from "./tiles";

const live = (page: Page) => page.getByText("LIVE", { exact: true });

test("a camera is watched, turned, enlarged, photographed and recorded", async ({ page }) => {
  const complaints = collectComplaints(page);
  await openHome(page, "Home office camera");
  // Privacy mode is switched on before the tile is opened, so the page first shows "Tap to turn
  // off", and the live picture has to follow from that press.
  await page.evaluate(() => demoCloud.change("Home office camera", "privacyMode", true));
  await tile(page, "Home office camera").click();
  await press(page, "Maybe later");
  await press(page, "Tap to turn off");
  await expect(live(page)).toBeVisible();

  await press(page, "Pan & Tilt");
  const { x, y } = await centreOf(page.getByRole("button", { name: "Turn right" }));
  // Holds the button for 700 ms between down and up, at a point measured once beforehand.
  await page.mouse.click(x, y, { delay: 700 });
  await press(page, "Pan & Tilt");

  const download = async (action: () => Promise<void>) => {
    // The wait is set up before the action, so that a download which begins during the action
    // isn't missed. Awaiting it here would hang, as nothing has set it off yet.
    const file = page.waitForEvent("download");
    await action();
    return (await file).suggestedFilename();
  };
  expect(await download(() => press(page, "Capture"))).toMatch(/^photo_.*\.jpg$/);
  await press(page, "Record");
  await expect(page.getByText("00:10")).toBeVisible();
  expect(await download(() => press(page, "Stop"))).toMatch(/^video_/);

  const picture = page.getByTestId("VideoContent");
  await picture.dblclick();
  // The full height of the window, which this test later restores as 390 x 844. Polling lets the
  // picture grow to it.
  await expect.poll(async () => (await picture.boundingBox())?.height).toBe(844);
  // Where the clip is to be found lies beside the buttons.
  for (const name of ["Unmute", "Mute"]) await press(page, name);
  await page.setViewportSize({ width: 844, height: 390 });
  for (const name of ["Capture", "Auto-track"])
    await expect(page.getByRole("button", { name })).toBeInViewport({ ratio: 1 });
  await picture.dblclick();
  // On its side the window is 390 high, and the double click is expected to make the picture 3 *
  // 390 = 1170 high, more than the window shows.
  await expect.poll(async () => (await picture.boundingBox())?.height).toBe(3 * 390);
  await page.setViewportSize({ width: 390, height: 844 });
  await picture.dblclick();
  await expect(page.getByRole("tab", { name: "Siren" })).toBeVisible();

  await press(page, "Record");
  await expect(page.getByText("00:02")).toBeVisible();
  // Leaving the page while it records must hand over the video without a press of "Stop". `void`
  // drops what `goBack` resolves to, so that the action fits `Promise<void>`.
  expect(await download(async () => void (await page.goBack()))).toMatch(/^video_/);
  expect(complaints).toEqual([]);
});

test("a sleeping camera wakes up, a ring is answered, and a camera without a picture says so", async ({
  page,
}) => {
  await openHome(page, "Front door", "Living room camera");
  // The dashboard wakes its cameras every twelve seconds, counted from when its user has come back.
  await lookAwayAndBack(page);
  await page.evaluate(() => demoCloud.change("Front door", "deviceActive", false));
  await tile(page, "Front door").click();
  await press(page, "Launch live view");
  await expect(live(page)).toBeVisible();

  // Granted before the call is answered, so that no permission prompt of the browser stands in the
  // way of the microphone.
  await page.context().grantPermissions(["microphone"]);
  await page.evaluate(() => demoCloud.ring("Front door"));
  await press(page, "Answer");
  await expect(page.getByRole("button", { name: "Ignore" })).toHaveCount(0);
  await expect(page.getByRole("button", { name: "Mute", exact: true })).toBeVisible();
  const talk = (pressed: boolean) => page.getByRole("button", { name: "Talk", pressed });
  await expect(talk(true)).toBeVisible();
  // Goes to the other tab and back again. Talking was on before and must be off afterwards, so a
  // visit elsewhere ends it.
  for (const name of ["Siren", "Camera"]) await page.getByRole("tab", { name }).click();
  await expect(talk(false)).toBeVisible();
  const picture = page.getByTestId("VideoContent");
  await picture.dblclick();
  await expect.poll(async () => (await picture.boundingBox())?.height).toBe(844);
  // Comes from the cloud while the picture is enlarged. The tabs must return by themselves, and
  // `goBack` then leads to the dashboard, where the next tile is pressed.
  await page.evaluate(() => demoCloud.change("Front door", "privacyMode", true));
  await expect(page.getByRole("tab", { name: "Siren" })).toBeVisible();
  await page.goBack();

  await page.evaluate(() => demoCloud.lose("startVideo"));
  await tile(page, "Living room camera").click();
  await press(page, "Maybe later");
  // Giving up on the picture may take far longer than an assertion usually waits, hence the 40
  // seconds.
  await expect(page.getByText("The camera live view is unavailable.")).toBeVisible({ timeout: 40_000 });
  await page.evaluate(() => demoCloud.change("Living room camera", "status", "UPGRADING"));
  await expect(page.getByText("Device update in progress")).toBeVisible();
});
