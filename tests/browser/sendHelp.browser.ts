import { expect, type Page, test } from "@playwright/test";
import { account, expectHome, press, signIn, signOut, submitForm } from "./support";

const title = (page: Page, name: string | RegExp) => page.getByRole("heading", { name });
const badge = (page: Page) => page.getByRole("button", { name: "View send help status" });
const alert = (page: Page) => page.getByRole("alertdialog");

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
  await expect(title(page, "Emergency details")).toBeVisible();
  await press(page, "Back");
  await press(page, "Back");
}

/** From the dashboard to the last page before the call. */
async function prepareCall(page: Page, service: string): Promise<void> {
  await page.getByRole("tab", { name: "Home" }).click();
  await page.getByText("Driveway", { exact: true }).click();
  // Before the first visit, the app offers to show how the page works.
  await press(page, "Maybe later");
  await press(page, "Send Help");
  await press(page, service);
  await expect(title(page, "Confirm your details")).toBeVisible();
}

test("help is called for where the user says, followed, and cancelled", async ({ page }) => {
  await signIn(page);
  await openSetup(page);
  // An address that wasn't saved is no address to send help to.
  await page.getByLabel("Address", { exact: true }).fill("20 Maple Street");
  await page.evaluate(() => demoCloud.refuse("updateLocation"));
  await press(page, "Submit");
  await alert(page).getByRole("button", { name: "Continue" }).click();
  await expect(alert(page)).toContainText("error");
  await alert(page).getByRole("button").click();
  await press(page, "Submit");
  // Nor is help set up before the cloud says so.
  await page.evaluate(() => demoCloud.lose("enableSendHelpOnAccount"));
  await alert(page).getByRole("button", { name: "Continue" }).click();
  await expect(alert(page)).toContainText("Unable to set up Send Help");
  await expect(title(page, "Send Help is ready")).toHaveCount(0);
  await alert(page).getByRole("button").click();
  await page.getByTestId("sendHelpSetupPage").click();
  await press(page, "Continue");
  await press(page, "Next");
  await press(page, "Done");
  await expect(page.getByText("20 Maple Street")).toBeVisible();
  await press(page, "Back");
  await expect(page.getByText(/Activated on/)).toBeVisible();
  await press(page, "Back");

  await prepareCall(page, "Police");
  // The icon at the end of a row does what the row does.
  await page.getByTestId("listItem_rightItem_button_sendHelp_service").click();
  await press(page, "Fire");
  await page.evaluate(() => demoCloud.lose("createAlarmRequest"));
  await press(page, "Request help");
  await expect(alert(page)).toContainText("Unable to request help");
  await alert(page).getByRole("button").click();
  // This time the cloud hears, and only its answer gets lost: one call, and it shows.
  await page.evaluate(() => demoCloud.loseAnswer("createAlarmRequest"));
  await press(page, "Request help");
  await expect(title(page, "Help requested")).toBeVisible();
  await page.evaluate(() => demoCloud.advanceAlarm());
  await press(page, "Close");

  // Back from the camera's page.
  await page.goBack();
  await badge(page).click();
  await expect(title(page, "Emergency services notified")).toBeVisible();
  await press(page, "Cancel request");
  await page.evaluate(() => demoCloud.refuse("updateAlarmStatusRequest"));
  await press(page, "Cancel help");
  await expect(alert(page)).toContainText("Unable to cancel request");
  await alert(page).getByRole("button").click();
  await press(page, "Cancel help");
  await expect(title(page, /Request canceled at/)).toBeVisible();
  await press(page, "Done");
  await expect(badge(page)).toHaveCount(0);
});

test("an open alarm is its household's alone", async ({ page }) => {
  await signIn(page);
  await setUp(page);
  await prepareCall(page, "Medical");
  await press(page, "Request help");
  await expect(title(page, "Help requested")).toBeVisible();
  await press(page, "Close");
  await page.goBack();
  await expect(badge(page)).toBeVisible();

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
  await expect(badge(page)).toBeVisible();
});

test("whoever was cut off while he called for help hears at the next start whether it comes", async ({
  page,
}) => {
  await signIn(page);
  await setUp(page);
  await prepareCall(page, "Medical");
  await page.evaluate(() => demoCloud.lose("createAlarmRequest", 60_000));
  await press(page, "Request help");
  await expect(title(page, "Requesting help...")).toBeVisible();
  await page.evaluate(() => {
    for (let time = 0; time < 3; time += 1) demoCloud.lose("authenticateByToken");
  });
  await page.reload();
  // Before he is signed in, nobody can say more.
  await expect(alert(page)).toContainText("Request not confirmed");
  await alert(page).getByRole("button").click();
  await expect(title(page, "Unable to request help")).toBeVisible();
  await expect(page.getByText("Medical • Driveway")).toBeVisible();

  // Whoever thinks better of it still reads that no help is coming.
  await press(page, "Create new help request");
  await page.getByRole("button", { name: "Close" }).click();
  await expect(title(page, "Unable to request help")).toBeVisible();

  // Somebody else calls the fire brigade, which is no ambulance.
  await press(page, "Create new help request");
  await press(page, "Medical");
  await page.evaluate(() => demoCloud.callForHelp("Driveway", "fire"));
  await press(page, "Request help");
  await expect(alert(page)).toContainText("Your request was not made");
  await alert(page).getByRole("button").click();
  await expect(page.getByText("Fire • Driveway")).toBeVisible();
  await expect(page.getByText(/Not requested: Medical/)).toBeVisible();
});
