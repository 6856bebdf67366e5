/*
 * Walks through calling for help and calling it off as a user would, while the page's global
 * demoCloud plays the cloud, the household's other phones and the failures between them. The
 * helpers cut the way into stages: help is set up by hand or from another phone, prepareCall goes
 * from the dashboard to the confirmation page, and each test takes it from there. Failures are
 * armed just before the press that is to meet them. What a test has done stays in force until its
 * end, such as help being enabled or the first-visit offer being answered, so the order of the
 * helpers matters.
 */
import { expect, type Locator, type Page, test } from "@playwright/test";
import {
  account,
  expectHome,
  lookAwayAndBack,
  press,
  pressGrave,
  readAndPress,
  signIn,
  signOut,
  submitForm,
} from "./support";

/**
 * A string finds any heading that contains it, whatever the case; titles that go on with a time
 * are looked for with a pattern instead.
 */
const title = (page: Page, name: string | RegExp) => page.getByRole("heading", { name });
const badge = (page: Page) => page.getByRole("button", { name: "View send help status" });
/**
 * The locator is resolved anew at each use, so after one alert has been answered the same call
 * finds the next one.
 */
const alert = (page: Page) => page.getByRole("alertdialog");

/**
 * Needs a signed-in page. It stops where the address can be changed or accepted: setUp goes on
 * with "Next", while the first test types another address and submits it.
 */
async function openSetup(page: Page): Promise<void> {
  await page.getByRole("tab", { name: "Account" }).click();
  await page.getByTestId("account_accountInfo_listItem").click();
  await page.getByTestId("sendHelpSetupPage").click();
  await press(page, "Continue");
}

async function setUp(page: Page): Promise<void> {
  await openSetup(page);
  await press(page, "Next");
  await press(page, "Done");
  // Waiting for this heading makes sure that the first "Back" is pressed here and not on the page
  // that "Done" is leaving. The second "Back" leaves the setup's own page.
  await expect(title(page, "Emergency details")).toBeVisible();
  await press(page, "Back");
  await press(page, "Back");
}

/** Another phone of the household sets it up. */
async function enableHelp(page: Page): Promise<void> {
  // This happens behind the page's back. The switch to hidden and visible again that follows is
  // its cue to catch up with the cloud.
  await page.evaluate(() => demoCloud.otherPhone("enableSendHelpOnAccount", { enabled: true }));
  await lookAwayAndBack(page);
}

/**
 * The short way for tests that are about the call itself and not about the setup pages.
 */
async function signInWithHelp(page: Page): Promise<void> {
  await signIn(page);
  await enableHelp(page);
}

/** From the dashboard to the last page before the call. */
async function prepareCall(page: Page, service: string, isFirstVisit = true): Promise<void> {
  // Help has to be set up by now. On a later visit in the same test, isFirstVisit must be false:
  // the offer doesn't come again, and the press on "Maybe later" would wait for it until the test
  // runs out of time.
  await page.getByRole("tab", { name: "Home" }).click();
  // Without exact, longer texts such as "Medical • Driveway" would match too.
  await page.getByText("Driveway", { exact: true }).click();
  // The app offers to show how the page works.
  if (isFirstVisit) await press(page, "Maybe later");
  await press(page, "Send Help");
  await press(page, service);
  await expect(title(page, "Confirm your details")).toBeVisible();
}

// Saving the address, setting up, calling and cancelling each fail once before they succeed, so
// the test sees both that the failure is told and that the same step can be tried again from
// there.
test("help is called for where the user says, followed, and cancelled", async ({ page }) => {
  await signIn(page);
  await openSetup(page);
  // An address that wasn't saved is no address to send help to.
  await page.getByLabel("Address", { exact: true }).fill("20 Maple Street");
  // The refusal is used up by the first save: the second "Submit" gets through although nothing is
  // reset in between.
  await page.evaluate(() => demoCloud.refuse("updateLocation"));
  await press(page, "Submit");
  // The question and the error both come as alerts. Checking for the error's text first keeps the
  // next press from answering the wrong one.
  await readAndPress(alert(page).getByRole("button", { name: "Continue" }));
  await expect(alert(page)).toContainText("error");
  await readAndPress(alert(page).getByRole("button"));
  await press(page, "Submit");
  // Nor is help set up before the cloud says so.
  await page.evaluate(() => demoCloud.lose("enableSendHelpOnAccount"));
  await readAndPress(alert(page).getByRole("button", { name: "Continue" }));
  await expect(alert(page)).toContainText("Unable to set up Send Help");
  // A count of zero holds at once, so it means something only after the alert has shown that the
  // attempt is over.
  await expect(title(page, "Send Help is ready")).toHaveCount(0);
  await readAndPress(alert(page).getByRole("button"));
  await page.getByTestId("sendHelpSetupPage").click();
  await press(page, "Continue");
  await press(page, "Next");
  await press(page, "Done");
  // The address was typed once, before the setup failed. The second round only pressed "Next", so
  // seeing it here shows that the failure didn't take the saved address along.
  await expect(page.getByText("20 Maple Street")).toBeVisible();
  await press(page, "Back");
  await expect(page.getByText(/Activated on/)).toBeVisible();
  await press(page, "Back");

  await prepareCall(page, "Police");
  // The icon at the end of a row does what the row does.
  await readAndPress(page.getByTestId("listItem_rightItem_button_sendHelp_service"));
  await press(page, "Fire");
  await page.evaluate(() => demoCloud.lose("createAlarmRequest"));
  await pressGrave(page, "Request help");
  await expect(alert(page)).toContainText("Unable to request help");
  await readAndPress(alert(page).getByRole("button"));
  // This time the cloud hears, and only its answer gets lost: one call, and it shows.
  await page.evaluate(() => demoCloud.loseAnswer("createAlarmRequest"));
  await pressGrave(page, "Request help");
  await expect(title(page, "Help requested")).toBeVisible();
  // One step takes the alarm from "Help requested" to "Emergency services notified", which the
  // badge has to open further down. Two steps, as in later tests, resolve it.
  await page.evaluate(() => demoCloud.advanceAlarm());
  await press(page, "Close");

  // Back from the camera's page.
  await page.goBack();
  await badge(page).click();
  await expect(title(page, "Emergency services notified")).toBeVisible();
  await pressGrave(page, "Cancel request");
  // "Cancel request" only brought up the question; it is "Cancel help" that sends the update. So
  // the refusal is armed between the two, and after it the question is still there to be answered
  // again.
  await page.evaluate(() => demoCloud.refuse("updateAlarmStatusRequest"));
  await pressGrave(page, "Cancel help");
  await expect(alert(page)).toContainText("Unable to cancel request");
  await readAndPress(alert(page).getByRole("button"));
  await pressGrave(page, "Cancel help");
  await expect(title(page, /Request canceled at/)).toBeVisible();
  await press(page, "Done");
  await expect(badge(page)).toHaveCount(0);
});

/**
 * Sizes are in pixels; homeBar is what the phone keeps for itself at the bottom, and letters is
 * the factor by which text grows. The index of an entry is also the index of its measurement in
 * what measure returns. The first entry is the usual window, to which the tests go back.
 */
const PHONES = [
  { width: 390, height: 844 },
  { width: 320, height: 568 },
  { width: 430, height: 932 },
  { width: 844, height: 390 },
  { width: 390, height: 844, homeBar: 34 },
  { width: 390, height: 844, letters: 1.6 },
  { width: 320, height: 568, letters: 1.4 },
];

/** As the phone does for whoever has set them so. */
const resizeLetters = (page: Page, letters: number) =>
  page.evaluate((scale) => {
    for (const text of document.querySelectorAll<HTMLElement>("[dir=auto]")) {
      const { fontSize, lineHeight } = getComputedStyle(text);
      // The first pass notes the unscaled sizes on the element, and later passes start from those,
      // so factors don't pile up: 16px becomes 25.6px at 1.6 and then 22.4px at 1.4, not 35.84px.
      // A factor of 1 restores the text.
      text.dataset.usual ??= `${fontSize} ${lineHeight}`;
      const [size, line] = text.dataset.usual.split(" ").map(Number.parseFloat);
      text.style.fontSize = `${size * scale}px`;
      // A line height of "normal" parses to NaN and is left alone, as it follows the font size by
      // itself.
      if (line) text.style.lineHeight = `${line * scale}px`;
    }
  }, letters);

/** From where to where a button reaches on each of the phones. */
async function measure(page: Page, button: Locator) {
  // The safe area can only be set through the DevTools protocol, which ties this test to Chromium.
  const emulation = await page.context().newCDPSession(page);
  const places: { top: number; bottom: number }[] = [];
  await expect(button).toBeVisible();
  // The first phone comes once more at the end, so that window, inset and letters are back to
  // usual for the next press. The result is therefore one longer than PHONES, and the comparison
  // below goes by the indexes of PHONES.
  for (const { width, height, homeBar = 0, letters = 1 } of [...PHONES, PHONES[0]]) {
    await page.setViewportSize({ width, height });
    await emulation.send("Emulation.setSafeAreaInsetsOverride", { insets: { bottom: homeBar } });
    await resizeLetters(page, letters);
    // The footer gets its new place a moment after the window has its size.
    await page.waitForTimeout(200);
    const { y: top, height: tall } = (await button.boundingBox()) ?? { y: 0, height: 0 };
    // y counts downwards from the top of the window. On the phone of 844 with a home bar of 34,
    // the button has to end at 810 or higher up.
    expect(top + tall).toBeLessThanOrEqual(height - homeBar);
    places.push({ top, bottom: top + tall });
  }
  await emulation.detach();
  return places;
}

// A finger that goes on tapping at one place mustn't call and cancel in turn. So the buttons are
// measured on each phone in two languages, whose texts differ in length, and are then compared by
// place.
test("what calls for help and what cancels it have places of their own on every phone", async ({ page }) => {
  await signInWithHelp(page);
  await prepareCall(page, "Police");
  for (const [language, cancelHelp, warning] of [
    ["en-US", "Cancel help", /^Please note/],
    ["fr-CA", "Annuler l’aide", /^Les services déjà en route/],
  ] as const) {
    // The first round's script still runs when the second round loads the page. Without
    // configurable, defining the property again would throw.
    await page.addInitScript((tag) => {
      Object.defineProperty(navigator, "languages", { configurable: true, value: [tag] });
    }, language);
    await page.reload();
    await page.getByText("Driveway", { exact: true }).click();
    // From here on test ids lead the way, as the labels change with the language. The first-visit
    // offer was already answered in prepareCall.
    await page.getByTestId("liveView_sendHelp_button").click();
    await page.getByTestId("sendHelp_police").click();

    const requestHelp = page.getByTestId("sendHelp_RequestHelp_Button");
    // The same id is on two buttons in turn: the one that cancels a standing call and, after the
    // cancellation, the one that starts a new call. It is measured in both roles.
    const footerButton = page.getByTestId("sendHelpStatus_footer_button");
    // The loop at the end unpacks the places in the order in which they are added here: request,
    // cancel request, cancel help.
    const places = [await measure(page, requestHelp)];
    await requestHelp.click();
    places.push(await measure(page, footerButton));
    await footerButton.click();
    const cancel = page.getByRole("button", { name: cancelHelp, exact: true });
    places.push(await measure(page, cancel));
    // Whoever cancels has to have read what may come all the same.
    await page.setViewportSize({ width: 320, height: 640 });
    // A ratio of 1 asks for the whole warning to be in view, without scrolling, in this small
    // window.
    await expect(page.getByText(warning)).toBeInViewport({ ratio: 1 });
    await page.setViewportSize(PHONES[0]);
    await cancel.click();
    // The question has to be gone before the footer is measured again, or the button's earlier
    // role could be measured instead.
    await expect(cancel).toHaveCount(0);
    const callAgain = await measure(page, footerButton);

    for (const phone of PHONES.keys()) {
      // Each may follow any other under the finger, but whoever calls anew is asked for what first.
      const [request, cancelRequest, cancelHelpNow] = places.map((place) => place[phone]);
      // From top to bottom the order must be "Cancel help", "Cancel request", then what calls. If
      // "Cancel request" ends at 700, both calling buttons have to begin at 700 or below; touching
      // edges are allowed.
      for (const lowest of [request, callAgain[phone]])
        expect(cancelRequest.bottom).toBeLessThanOrEqual(lowest.top);
      expect(cancelHelpNow.bottom).toBeLessThanOrEqual(cancelRequest.top);
    }
  }
});

// Clicks go to a fixed point instead of a button, so the surplus ones hit whatever has appeared
// there. After each burst, the page must be the one that the first effective press leads to, and
// no further.
test("a call for help stands however often its button is pressed, and one that is cancelled stays so", async ({
  page,
}) => {
  /** Goes on at the place, whatever has come there. */
  const pressOn = async (name: string, times: number, pause: number) => {
    // The box is read once, before the clicks. Looking the button up for each click would wait for
    // a button that has already gone.
    const box = await page.getByRole("button", { name, exact: true }).boundingBox();
    if (!box) throw new Error(`"${name}" isn't there`);
    await page.waitForTimeout(800);
    for (let time = 0; time < times; time += 1) {
      await page.mouse.click(box.x + box.width / 2, box.y + box.height / 2);
      await page.waitForTimeout(pause);
    }
  };
  await signInWithHelp(page);
  await prepareCall(page, "Police");
  // Each row gives the pause after a press in milliseconds, the number of presses on "Request
  // help" and what goes wrong. The first is hurried tapping, 15 presses in about 3 seconds; the
  // last leaves 3 seconds between two.
  for (const [pause, times, mishap] of [
    [200, 15, "none"],
    [1_000, 6, "slow"],
    [1_000, 2, "late"],
    [600, 8, "lost"],
    [3_000, 2, "none"],
  ] as const) {
    // Six presses a second apart outlast the delay of four seconds, so some come while the request
    // is still under way.
    if (mishap === "slow") await page.evaluate(() => demoCloud.delay("createAlarmRequest", 4_000));
    // The live channel tells of the call long before its answer comes.
    if (mishap === "late") await page.evaluate(() => demoCloud.delayAnswer("createAlarmRequest", 6_000));
    if (mishap === "lost") await page.evaluate(() => demoCloud.loseAnswer("createAlarmRequest"));
    await pressOn("Request help", times, pause);
    await expect(title(page, "Help requested")).toBeVisible();
    await pressOn("Cancel request", 2, pause);
    await expect(title(page, "Cancel help request?")).toBeVisible();
    await pressOn("Cancel help", 2, pause);
    await expect(title(page, /Request canceled at/)).toBeVisible();
    await pressOn("Create new help request", 3, pause);
    await expect(title(page, "What type of help do you need?")).toBeVisible();
    // Leads back to the confirmation page, where the next round expects "Request help".
    await press(page, "Police");
  }
});

test("a question and a failure are about the call that they were meant for", async ({ page }) => {
  await signInWithHelp(page);
  await prepareCall(page, "Medical");

  // Nobody can tell at first that the call was heard.
  await page.evaluate(() => {
    // The call is heard but its answer is lost, and so are two queries that could have cleared it
    // up. That leaves the app with nothing to tell but the failure.
    demoCloud.loseAnswer("createAlarmRequest");
    demoCloud.lose("getSendHelpStatus");
    demoCloud.lose("getSendHelpStatus");
  });
  await pressGrave(page, "Request help");
  await expect(alert(page)).toContainText("Unable to request help");
  // Nobody presses this alert away. It has to go by itself once the app finds that the call stands
  // after all.
  await expect(alert(page)).toHaveCount(0);
  await expect(title(page, "Help requested")).toBeVisible();

  await pressGrave(page, "Cancel request");
  await page.evaluate(() => {
    // While the question about the medical call is open, that call ends and a police call takes
    // its place. An answer now mustn't touch the new call. Returning the result lets evaluate wait
    // for it if it is a promise.
    demoCloud.advanceAlarm("canceled");
    return demoCloud.callForHelp("Driveway", "police");
  });
  await expect(alert(page)).toContainText("Your household has requested help again since: Police • Driveway");
  await readAndPress(alert(page).getByRole("button"));
  await expect(title(page, "Help requested")).toBeVisible();
  await expect(page.getByText("Police • Driveway")).toBeVisible();

  // The camera is removed while its call is on the screen.
  await page.evaluate(async () => {
    // Two steps resolve the alarm, which is what brings up the button for a new request. The
    // camera's ids are then read from the demo cloud's stored state, as the page doesn't show
    // them.
    demoCloud.advanceAlarm();
    demoCloud.advanceAlarm();
    const { customers } = JSON.parse(localStorage.getItem("demoCloud") ?? "{}").state;
    const camera = customers[0].devices.find(({ name }: { name: string }) => name === "Driveway");
    await demoCloud.otherPhone("removeDevice", camera.provider, camera.vornixDeviceId, "halvo");
  });
  await press(page, "Create new help request");
  await expect(alert(page)).toContainText("This camera was removed");
});

test("an open alarm is its household's alone", async ({ page }) => {
  await signIn(page);
  await setUp(page);
  await prepareCall(page, "Medical");
  await pressGrave(page, "Request help");
  await expect(title(page, "Help requested")).toBeVisible();
  await press(page, "Close");
  await page.goBack();
  await expect(badge(page)).toBeVisible();

  // Starts on the dashboard and ends there as the other user. Only the email is replaced, so the
  // accounts used here share one password.
  const changeUser = async (email: string) => {
    await page.getByRole("tab", { name: "Account" }).click();
    await page.getByTestId("account_accountInfo_listItem").click();
    await signOut(page);
    await submitForm(page, { ...account, email });
    await expectHome(page);
  };
  await changeUser("new@halvo.test");
  await expect(badge(page)).toHaveCount(0);
  await changeUser(account.email);
  // The alarm has outlasted its user's signing out: it is hidden from the other household, not
  // ended.
  await expect(badge(page)).toBeVisible();
});

// Three calls end in three ways: called off while the app listens, called off while it can't hear,
// and resolved. The first two must bring up the page about the cancellation, the third must not.
test("whoever counts on help hears once that others have called it off, and of no other end", async ({
  page,
}) => {
  await signInWithHelp(page);
  // Ends on the dashboard with the call's own page closed, so a page about its end that appears
  // later has come unasked.
  const call = async (isFirst = false) => {
    await prepareCall(page, "Medical", isFirst);
    await pressGrave(page, "Request help");
    await expect(title(page, "Help requested")).toBeVisible();
    await press(page, "Close");
    await page.goBack();
    await expect(badge(page)).toBeVisible();
  };
  const callOff = () =>
    page.evaluate(async () => {
      // The id is read afresh each time, because every round has an alarm of its own.
      const { customers } = JSON.parse(localStorage.getItem("demoCloud") ?? "{}").state;
      await demoCloud.otherPhone(
        "updateAlarmStatusRequest",
        { status: "CANCELED" },
        customers[0].alarm.alarmId,
      );
    });
  const canceled = title(page, /Request canceled at/);

  await call(true);
  await callOff();
  await expect(canceled).toBeVisible();
  await press(page, "Done");
  // The news was read and closed with "Done", so a new start must show the home page and not tell
  // it again.
  await page.reload();
  await expectHome(page);

  // The app ends before it hears.
  await call();
  // With the status query held up, the page is reloaded before it can learn of the cancellation.
  // The news has to come from the next start.
  await page.evaluate(() => demoCloud.lose("getSendHelpStatus", 60_000));
  await callOff();
  await page.reload();
  await expect(canceled).toBeVisible();
  await press(page, "Done");

  await call();
  await page.evaluate(() => {
    demoCloud.advanceAlarm();
    demoCloud.advanceAlarm();
  });
  await expect(badge(page)).toHaveCount(0);
  await page.reload();
  await expectHome(page);
  await expect(title(page, /(canceled|Resolved) at/)).toHaveCount(0);
});

test("whoever was cut off while he called for help hears at the next start whether it comes", async ({
  page,
}) => {
  await signIn(page);
  await setUp(page);
  await prepareCall(page, "Medical");
  // The request hangs instead of failing at once, so the reload cuts it off while the app still
  // shows that it is asking.
  await page.evaluate(() => demoCloud.lose("createAlarmRequest", 60_000));
  await pressGrave(page, "Request help");
  await expect(title(page, "Requesting help...")).toBeVisible();
  await page.evaluate(() => {
    // Three failed sign-ins by token hold up the next start long enough for the alert that comes
    // before it to be seen.
    for (let time = 0; time < 3; time += 1) demoCloud.lose("authenticateByToken");
  });
  await page.reload();
  // Before he is signed in, nobody can say more.
  await expect(alert(page)).toContainText("Request not confirmed");
  await expect(title(page, "Unable to request help")).toBeVisible();
  await expect(page.getByText("Medical • Driveway")).toBeVisible();

  // Whoever thinks better of it still reads that no help is coming.
  await press(page, "Create new help request");
  await page.getByRole("button", { name: "Close" }).click();
  await expect(title(page, "Unable to request help")).toBeVisible();

  // Somebody else calls the fire brigade, which is no ambulance.
  await press(page, "Create new help request");
  await press(page, "Medical");
  // The other call stands before this one is sent, so the request for an ambulance meets an open
  // alarm of another kind. The page then has to show both what is coming and what was not
  // requested.
  await page.evaluate(() => demoCloud.callForHelp("Driveway", "fire"));
  await pressGrave(page, "Request help");
  await expect(alert(page)).toContainText("Your request was not made");
  await readAndPress(alert(page).getByRole("button"));
  await expect(page.getByText("Fire • Driveway")).toBeVisible();
  await expect(page.getByText(/Not requested: Medical/)).toBeVisible();
  await page.evaluate(() => {
    demoCloud.advanceAlarm();
    demoCloud.advanceAlarm();
  });
  await expect(title(page, /Resolved at/)).toBeVisible();
});

// Both tabs share one browser storage but belong to different users, so what one tab keeps about
// its call must neither show in the other nor be cleared by it.
test("a call in doubt is told of in its own user's tab, and outlives what others do in theirs", async ({
  context,
  page,
}) => {
  // The form is opened here before the other tab signs in. A tab opened afterwards could start
  // with the other user's session.
  await page.goto("/");
  await press(page, "Sign in");
  const otherTab = await context.newPage();
  await otherTab.goto("/");
  await submitForm(otherTab, { ...account, email: "new@halvo.test" });
  await expectHome(otherTab);
  await submitForm(page);
  await expectHome(page);
  await enableHelp(page);
  await prepareCall(page, "Medical");
  await page.evaluate(() => demoCloud.lose("createAlarmRequest", 60_000));
  await pressGrave(page, "Request help");
  await expect(title(page, "Requesting help...")).toBeVisible();
  // Gives the other tab an occasion to act on the shared storage while the first one's call is in
  // doubt.
  await otherTab.evaluate(() => window.dispatchEvent(new Event("focus")));

  const reload = async (tab: Page) => {
    await tab.evaluate(() => {
      for (let time = 0; time < 3; time += 1) demoCloud.lose("authenticateByToken");
    });
    await tab.reload();
  };
  // The other tab goes first: if its start removed the first tab's unfinished call, the check
  // after the second reload would fail.
  await reload(otherTab);
  await expectHome(otherTab);
  await expect(alert(otherTab)).toHaveCount(0);
  await reload(page);
  await expect(alert(page)).toContainText("Request not confirmed");
  await expect(title(page, "Unable to request help")).toBeVisible();
});
