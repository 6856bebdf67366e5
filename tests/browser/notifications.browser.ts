/*
 * Follows notifications from the event in the demo home to the page they open, and checks when
 * none may appear. The page is made to believe it is hidden, the demo cloud then rings or detects
 * someone, and the service worker is asked which notifications it holds. A press is sent to that
 * worker as an event. The remaining tests deal with late answers about the permission, with
 * snoozing, and with what is left after signing out.
 */
import { type BrowserContext, expect, type Page, test } from "@playwright/test";
import { press, pressGrave, signIn, signOut, submitForm } from "./support";

/** Another tab or app is in front. */
const lookAway = (page: Page) =>
  page.evaluate(() =>
    Object.defineProperty(document, "visibilityState", { configurable: true, get: () => "hidden" }),
  );
const lookBack = (page: Page) => page.evaluate(() => Reflect.deleteProperty(document, "visibilityState"));

/** What runs in the worker that shows the notifications, whose types a page doesn't have. */
async function inWorker<Answer>(context: BrowserContext, code: string): Promise<Answer> {
  // The worker may be running already or still have to start; waiting for the event alone would
  // miss one that is there.
  const worker = context.serviceWorkers()[0] ?? (await context.waitForEvent("serviceworker"));
  // The code is text and gets wrapped in an async function, so a snippet may use `await` and
  // `return`.
  return worker.evaluate<Answer>(`(async () => { ${code} })()`);
}

const titles = (context: BrowserContext) =>
  inWorker<string[]>(context, "return (await registration.getNotifications()).map(({ title }) => title);");

/**
 * The demo home tells of something while nobody looks. A browser that has just started forgets a notification if it is
 * asked for too early, so this happens until there is one.
 */
async function receive(page: Page, camera: string, kind: "ring" | "person"): Promise<void> {
  // The page has to look hidden before anything happens and stays so through all the tries; only
  // then is it brought back.
  await lookAway(page);
  // Each try lets the event happen again, so there may be several notifications of the same name.
  // That is why the check asks whether the name is among them and not for an exact list.
  await expect(async () => {
    await page.evaluate(
      ([name, what]) => (what === "ring" ? demoCloud.ring(name) : demoCloud.detect(name, what)),
      [camera, kind],
    );
    await page.waitForTimeout(500);
    expect(await titles(page.context())).toContain(camera);
  }).toPass();
  await lookBack(page);
}

/** A browser that is being steered shows no notifications to press, but tells of a press as if it did. */
const pressNotification = (context: BrowserContext) =>
  inWorker(
    context,
    `const notification = (await registration.getNotifications()).at(-1);
     dispatchEvent(new NotificationEvent("notificationclick", { notification, action: "" }));`,
  );

async function openSettings(page: Page): Promise<void> {
  await page.getByRole("tab", { name: "Account" }).click();
  await page.getByTestId("account_notifications_listItem").click();
}

const door = (page: Page) => page.getByRole("heading", { name: "Front door", exact: true });
const recording = (page: Page) => page.getByText("Person detected", { exact: true });

test("a notification leads to the door or the recording, wherever the app was left", async ({
  context,
  page,
}) => {
  await signIn(page);
  await openSettings(page);
  await expect(page.getByText("Disabled for this device")).toBeVisible();
  // Granted before the press, so that the browser has its answer ready and no prompt holds up the
  // test.
  await context.grantPermissions(["notifications"]);
  await press(page, "Change");
  await expect(page.getByText("Enabled for this device")).toBeVisible();

  await receive(page, "Front door", "ring");
  await pressNotification(context);
  await expect(door(page)).toBeVisible();

  // This one arrives while the door is still open, so the press has to lead away from there.
  await receive(page, "Driveway", "person");
  await pressNotification(context);
  await expect(recording(page)).toBeVisible();
});

test("what the browser answers late about its permission follows nobody to another page", async ({
  page,
}) => {
  await signIn(page);
  await openSettings(page);
  // Puts the browser's answer in the test's hands. Each request waits for the "late" event, and
  // one such event answers all that are waiting.
  await page.evaluate(() => {
    Notification.requestPermission = () =>
      new Promise((resolve) => addEventListener("late", () => resolve("denied")));
  });
  const answer = () => page.evaluate(() => dispatchEvent(new Event("late")));
  const explanation = page.getByRole("alertdialog");

  // Two presses leave two requests open. Both are denied at once, yet one OK must be enough, with
  // no second explanation behind it.
  await press(page, "Change");
  await press(page, "Change");
  await answer();
  await pressGrave(page, "OK");
  await expect(explanation).toHaveCount(0);

  await press(page, "Change");
  await press(page, "Back");
  await page.getByRole("tab", { name: "Home" }).click();
  await answer();
  // A count of zero is met at once, so without this pause a dialog that appears a moment later
  // would go unnoticed.
  await page.waitForTimeout(500);
  await expect(explanation).toHaveCount(0);
});

test("a notification opens the app, and waits for the sign-in", async ({ context, page }) => {
  await context.grantPermissions(["notifications"]);
  await signIn(page);
  await receive(page, "Driveway", "person");
  // The new page can then not sign in by its stored token and has to show the form.
  await page.evaluate(() => demoCloud.refuse("authenticateByToken"));
  // With no page left, the press reaches the worker while the app is closed.
  await page.close();
  await pressNotification(context);
  const newPage = await context.newPage();
  // The address says nothing of the recording, so where the notification leads must have been kept
  // until after the sign-in.
  await newPage.goto("/");
  await submitForm(newPage);
  await expect(recording(newPage)).toBeVisible();
});

test("notifications are silent for an hour, for good, and no longer; none outlives the sign-out", async ({
  context,
  page,
}) => {
  await context.grantPermissions(["notifications"]);
  await signIn(page);
  await openSettings(page);
  // `button` is what the setting says at the moment, which is also how each call checks the state
  // left by the one before. The choice is sought inside the dialog, because "Indefinitely" can be
  // the name of the button behind it too.
  const snooze = async (button: string | RegExp, choice: string) => {
    await page.getByRole("button", { name: button }).click();
    await page.getByRole("dialog").getByRole("button", { name: choice, exact: true }).click();
    await expect(page.getByRole("dialog")).toHaveCount(0);
  };
  const banner = page.getByText("Someone is at the door");
  const ring = () => page.evaluate(() => demoCloud.ring("Front door"));

  await snooze("Off", "1 hour");
  await expect(page.getByRole("button", { name: /Until/ })).toBeVisible();
  await ring();
  // One call is refused. The setting must still say "Until" afterwards, and the second attempt
  // goes through.
  await page.evaluate(() => demoCloud.refuse("snoozeNotifications"));
  await snooze(/Until/, "Turn snooze off");
  await expect(page.getByRole("alertdialog")).toContainText("error");
  await pressGrave(page, "OK");
  await snooze(/Until/, "Turn snooze off");
  await snooze("Off", "Indefinitely");
  await expect(page.getByRole("button", { name: "Indefinitely" })).toBeVisible();
  await ring();
  await expect(banner).toHaveCount(0);
  await snooze("Indefinitely", "Turn snooze off");
  await expect(page.getByRole("button", { name: "Off" })).toBeVisible();
  await ring();
  // Exactly one banner, for the ring after the snooze ended; the earlier rings must not be made up
  // for.
  await expect(banner).toHaveCount(1);
  await pressGrave(page, "Hide");
  await expect(banner).toHaveCount(0);

  // Leaves a notification unpressed, so that the sign-out has something to clear away.
  await receive(page, "Front door", "ring");
  await press(page, "Back");
  await page.getByTestId("account_accountInfo_listItem").click();
  await signOut(page);
  await expect(page.getByPlaceholder("Email")).toBeVisible();
  expect(await titles(context)).toEqual([]);
});
