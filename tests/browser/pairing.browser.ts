/*
 * Goes through adding devices from the catalogue to the tile on the dashboard, by Bluetooth, by a
 * code on the screen and by the device's own hotspot. The shared steps open the catalogue, prepare
 * a kind of device, choose a found one and finish with a name. Between them the tests make the
 * demo cloud refuse, lose or delay single calls. Long waits are skipped with a false clock, which
 * is installed before the wait in question begins. Several tests end by checking that the Wi-Fi
 * password was left nowhere.
 */
import { expect, type Page, test } from "@playwright/test";
import { readPage } from "../../tools/bundler/page-texts.cjs";
import {
  chooseFound,
  finish,
  follow,
  goHome,
  openCatalogue,
  PASSWORD,
  powerOf,
  prepare,
} from "./pairingSteps";
import { collectComplaints, expectHome, lookAwayAndBack, press, signIn } from "./support";

const WRONG_PASSWORD = "Home-password";

/**
 * Stored values and the address are put into one text, so a single search covers both.
 */
async function expectNoPassword(page: Page) {
  const stored = await page.evaluate(() => JSON.stringify({ ...localStorage, address: location.href }));
  expect(stored).not.toContain(PASSWORD);
}

test("a user adds a plug over Bluetooth, from the plus to its tile", async ({ page }) => {
  const complaints = collectComplaints(page);
  await signIn(page);
  await openCatalogue(page);
  await prepare(page, "Smart Power");
  await chooseFound(page, "Smart plug");
  // Whoever wonders whether to leave is no longer asked when the device is there.
  await press(page, "Close");
  // The question is left open on purpose: `finish` can only go on if the device's arrival takes it
  // away.
  await expect(page.getByText("Exit pairing?")).toBeVisible();
  await finish(page, "Desk lamp");
  await goHome(page);

  const power = powerOf(page, "Desk lamp");
  await expect(power).toBeChecked();
  await power.click();
  await expect(power).not.toBeChecked();

  expect(complaints).toEqual([]);
  await expectNoPassword(page);
});

test("a plug for the second home is on its first page, and that home shows", async ({ page }) => {
  await signIn(page);
  await openCatalogue(page);
  await prepare(page, "Smart Power");
  await chooseFound(page, "Smart plug");
  await finish(page, "Boat lamp", /Cabin/);
  // The next one may be of a kind that can't be found nearby.
  await press(page, "Pair another device");
  await press(page, "Choose another kind");
  await expect(page.getByRole("button", { name: "Smart Camera" })).toBeVisible();
  await press(page, "Back");
  await expectHome(page);
  await expect(page.getByRole("heading", { name: /Cabin/ })).toBeVisible();
  // The check doesn't scroll, so the tile has to be on the page that shows by itself.
  await expect(powerOf(page, "Boat lamp")).toBeInViewport();
});

test("a camera reads its code from the phone and is on the dashboard", async ({ page }) => {
  const complaints = collectComplaints(page);
  await signIn(page);
  await openCatalogue(page);
  // Not awaited yet: the replacement has to be in place before the app plays its sound, and the
  // promise is awaited once the code shows.
  const beep = page.evaluate(
    () =>
      new Promise((resolve) => {
        const { start } = OscillatorNode.prototype;
        OscillatorNode.prototype.start = function (...time) {
          resolve(true);
          // The original still runs, on the same oscillator, so the app's sound goes on as usual.
          start.apply(this, time);
        };
      }),
  );
  await prepare(page, "Smart Camera", "Camera");
  const code = page.getByRole("img", { name: "QR code for your device" });
  await expect(code).toBeVisible();
  await beep;
  // The camera has to see all of it, also on a phone that is held sideways.
  await page.setViewportSize({ width: 844, height: 390 });
  // A ratio of 1 means the whole code; a part cut off at the edge would fail.
  await expect(code).toBeInViewport({ ratio: 1 });
  await expect(page.getByText(/^Hold the QR code/)).toBeInViewport({ ratio: 1 });
  // Looked for while the code is on the screen, not just after pairing has ended.
  await expectNoPassword(page);
  await press(page, "I heard a sound");
  await finish(page, "Hall camera");
  await expect(page.getByTestId("deviceReady_picture")).toBeInViewport({ ratio: 1 });
  await goHome(page);
  await expect(page.getByText("Hall camera").first()).toBeVisible();
  expect(complaints).toEqual([]);
});

test("a device is told the Wi-Fi in its own hotspot, again after a wrong password", async ({ page }) => {
  await signIn(page);
  await openCatalogue(page, WRONG_PASSWORD);
  await prepare(page, "Smart Appliances", "Air purifier");
  // From here on, waits can be skipped.
  await page.clock.install();
  await expect(page.getByText("Adding the device to your account")).toBeVisible();
  // Skips the minute after which the app gives up and points to the password.
  await page.clock.fastForward("01:00");
  await expect(page.getByText("your Wi-Fi password is correct")).toBeVisible();

  await press(page, "Try again");
  // The phone has come back from the device's hotspot.
  await expect(page.getByTestId("wifiCredentials_openSettings")).toContainText("Home");
  await page.getByLabel("Wi-Fi password").fill(PASSWORD);
  await press(page, "Continue");
  await finish(page, "Fresh air");
  await goHome(page);
  const power = powerOf(page, "Fresh air");
  // The purifier starts switched off, unlike the plugs, so the click is expected to turn it on.
  await expect(power).not.toBeChecked();
  await power.click();
  await expect(power).toBeChecked();
  await expectNoPassword(page);
});

test("a plug that stops answering is paired in another way, though nobody hears that it is home", async ({
  page,
}) => {
  await signIn(page);
  await openCatalogue(page);
  // Two answers get lost. Without the first, the Bluetooth way stalls; without the second, the app
  // isn't told that the plug is home by the other way.
  await page.evaluate(() => {
    demoCloud.lose("setUpDevice");
    demoCloud.lose("announceDevice");
  });
  await prepare(page, "Smart Power");
  await page.clock.install();
  await chooseFound(page, "Smart plug");
  await expect(page.getByText("Connecting to your device")).toBeVisible();
  await page.clock.fastForward("00:40");
  await expect(page.getByText("Unable to pair")).toBeVisible();

  await press(page, "Use another method");
  // Goes one step into the other method and back, then forward again: the method must still be on
  // offer.
  await press(page, "Continue");
  // Who only looks at the other way has not tried it.
  await follow(page, "Back");
  await press(page, "Continue");
  await follow(page, "Yes, it's flashing");
  await press(page, "Continue");
  await expect(page.getByText("Adding the device to your account")).toBeVisible();
  // Whoever puts the app away and comes back finds out.
  await expect(async () => {
    // Coming back is what makes the app ask again. One return may be too early, so it is repeated.
    await lookAwayAndBack(page);
    // The short limit lets a failed try end soon, so that the phone can be put away once more.
    await expect(page.getByText("Device paired!")).toBeVisible({ timeout: 2_000 });
  }).toPass();
  await finish(page, "Kettle");
  await goHome(page);
  await expect(powerOf(page, "Kettle")).toBeChecked();
});

test("a plug that comes home late takes its user along, who is entering the password anew", async ({
  page,
}) => {
  await signIn(page);
  await openCatalogue(page);
  // The plug takes 75 seconds to join. The first minute skipped is too short and brings up "Try
  // again"; the 20 seconds skipped later make 80, so it arrives while the password page is open.
  await page.evaluate(() => demoCloud.delay("joinNetwork", 75_000));
  await prepare(page, "Smart Power");
  await page.clock.install();
  await chooseFound(page, "Smart plug");
  await expect(page.getByText("Adding the device to your account")).toBeVisible();
  await page.clock.fastForward("01:00");
  await press(page, "Try again");
  await expect(page.getByText("Confirm your Wi-Fi details")).toBeVisible();
  await page.clock.fastForward("00:20");
  // Nothing is entered or pressed on the password page: the arrival alone has to lead on from it.
  await finish(page, "Late lamp");
  await goHome(page);
  await expect(powerOf(page, "Late lamp")).toBeChecked();
});

test("whoever has Bluetooth off or refuses his location is told what to do, and can go back from every step", async ({
  page,
}) => {
  await signIn(page);
  await openCatalogue(page);
  const learnMore = page.getByRole("link", { name: "Learn more" });

  await page.evaluate(() => demoCloud.changePhone({ isBluetoothOn: false }));
  // A plain press instead of `prepare`, because the notice interrupts the usual steps.
  await press(page, "Smart Power");
  await expect(page.getByText(/^Bluetooth sharing is currently turned off/)).toBeVisible();
  await learnMore.click();
  await press(page, "Change");

  await page.evaluate(() => demoCloud.changePhone({ refuses: ["location"] }));
  await press(page, "Smart Power");
  await expect(page.getByText(/^Location sharing is currently turned off/)).toBeVisible();
  await learnMore.click();
  await expect(page.getByText("Change", { exact: true })).toBeVisible();
  // Permission returns while the notice is open; Escape then closes it, and the next attempt can
  // go all the way.
  await page.evaluate(() => demoCloud.changePhone({ refuses: [] }));
  await page.keyboard.press("Escape");

  await prepare(page, "Smart Power");
  await expect(page.getByText("Looking for devices")).toBeVisible();
  // Remembered for turning the phone back after the sideways check. The size can be null, hence
  // the fallback.
  const phone = page.viewportSize() ?? { width: 390, height: 844 };
  await page.setViewportSize({ width: 844, height: 390 });
  await expect(page.getByText("Keep your phone close to the device.")).toBeInViewport({ ratio: 1 });
  await page.setViewportSize(phone);
  // The pages come in reverse order, so each press on Back must go exactly one step, without
  // skipping or repeating a page.
  for (const title of ["Confirm your Wi-Fi details", "Check your Wi-Fi network"]) {
    await press(page, "Back");
    await expect(page.getByText(title)).toBeVisible();
  }
  await press(page, "Back");
  // These two steps back are links within the instructions, which `follow` presses instead of
  // `press`.
  await follow(page, "Back");
  await follow(page, "Back");
  await expect(page.getByText("Which device do you want to add?")).toBeVisible();
  await press(page, "Back");
  await expectHome(page);
});

test("a second bulb follows a first one that needed two tries, and each has its own name", async ({
  page,
}) => {
  await signIn(page);
  await openCatalogue(page);
  // Refuses one set-up: the first try fails, the second with the same bulb succeeds.
  await page.evaluate(() => demoCloud.refuse("setUpDevice"));
  await prepare(page, "Smart Lighting", "Bulb");
  await chooseFound(page, "Color bulb");
  await expect(page.getByText("Unable to pair")).toBeVisible();
  await press(page, "Try again");
  await chooseFound(page, "Color bulb");
  await finish(page, "First bulb");

  await press(page, "Pair another device");
  await expect(page.getByText("2 devices found")).toBeVisible();
  // Both bulbs are offered under the same name, so the names given at the end are what tells them
  // apart.
  await chooseFound(page, "Color bulb");
  await finish(page, "Second bulb");
  await goHome(page);
  for (const name of ["First bulb", "Second bulb"]) await expect(powerOf(page, name)).toBeChecked();
  await expect(powerOf(page, "Second bulb")).toBeInViewport();
});

test("the instructions that a phone brings along need nobody who serves them", async ({ page }) => {
  const complaints = collectComplaints(page);
  const messages: unknown[] = [];
  // Gives the page a function that runs in the test, where each message is parsed and kept in
  // order.
  await page.exposeFunction("hear", (text: string) => messages.push(JSON.parse(text)));
  // Runs before the page's own scripts, so they find the bridge that an app's web view would
  // provide.
  await page.addInitScript("window.ReactNativeWebView = { postMessage: (text) => hear(text) }");
  // The page itself is answered from the built text and other requests to that address are cut
  // off, so styles and pictures have to be contained in it.
  await page.route("https://app.test/**", (route) =>
    route.request().isNavigationRequest()
      ? route.fulfill({ contentType: "text/html", body: readPage("public/content-site/index.html") })
      : route.abort(),
  );
  await page.goto("https://app.test/content-site/?page=/halvo/category/plug/instructions/powerDevice");
  // Takes the place of the imported `follow` within this test, since the instructions are the page
  // itself here.
  const follow = (name: string) => page.getByRole("link", { name }).click();
  await follow("It's on");
  // The device, and its light.
  const widths = () =>
    page
      .locator(".picture img")
      .evaluateAll((images: HTMLImageElement[]) => images.map((image) => image.naturalWidth));
  // A picture that hasn't loaded has a width of 0, so 240 twice proves that both were there
  // without a server.
  await expect.poll(widths).toEqual([240, 240]);
  // Text isn't centred by default, so this shows that the styles came along.
  expect(await page.locator("main").evaluate((main) => getComputedStyle(main).textAlign)).toBe("center");
  // Gives the address an empty answer, so that leaving for it doesn't end in a network error.
  await page.route("https://pairing-done.invalid/", (route) => route.fulfill({ body: "" }));
  await follow("Yes, it's flashing");
  // Exactly these two messages in this order: the prepared kind is noted before the app is told to
  // go on. Further properties in them are allowed.
  await expect
    .poll(() => messages)
    .toMatchObject([
      { list: "demoPreparedDevices", note: { types: ["plug"] } },
      { primaryBtnTap: "chooseProvider" },
    ]);
  expect(complaints).toEqual([]);
});
