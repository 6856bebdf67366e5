/*
 * Takes a subscription through its life: bought, overdue, paused and resumed. The first test buys
 * in a separate browser page and then expects the app to catch up, while the second works in a
 * frame inside the app and sets up its starting state through demoCloud. Both reach the plan by
 * openPlan, which needs the tab bar on screen. Each step relies on the state the one before it
 * left, so their order matters.
 */
import { expect, type Page, test } from "@playwright/test";
import {
  collectComplaints,
  expectHome,
  lookAwayAndBack,
  press,
  pressGrave,
  signIn,
  submitSignIn,
} from "./support";

async function openPlan(page: Page) {
  await page.getByRole("tab", { name: "Account" }).click();
  await page.getByRole("button", { name: /^My Plan/ }).click();
}

const onDashboard = (page: Page, action: string) =>
  page.frameLocator("iframe").getByRole("button", { name: action }).click();

test("a user compares the plans, subscribes to one and finds it active when he comes back", async ({
  page,
  context,
}) => {
  const complaints = collectComplaints(page);
  await submitSignIn(page, { email: "new@halvo.test", password: "demo-home-1" });
  await expectHome(page);
  await openPlan(page);

  // The name is matched anywhere in the label, so one helper finds both the plans and the Monthly
  // choice.
  const plan = (name: string) => page.getByRole("radio", { name: new RegExp(name) });
  await expect(plan("Plus")).toContainText("$59.90 /yr");
  await plan("Monthly").click();
  await expect(plan("Premium")).toContainText("$9.99 /mo");
  await plan("Premium").click();

  // Listening starts before the press, since the new page could open before a later wait began.
  const opened = context.waitForEvent("page");
  await pressGrave(page, "Start free trial");
  const dashboard = await opened;
  await expect(dashboard.getByRole("heading", { name: "Premium plan" })).toBeVisible();
  await expect(dashboard.getByText("$9.99 a month")).toBeVisible();
  expect(dashboard.url()).not.toContain("token");
  await press(dashboard, "Subscribe");
  // The window may be gone before the click is over.
  await Promise.all([dashboard.waitForEvent("close"), press(dashboard, "Close").catch(() => undefined)]);

  // There is no reload here: the app has to pick up the new plan while it stays open.
  await lookAwayAndBack(page);
  await expect(page.getByText("Premium Plan")).toBeVisible();
  await expect(page.getByText("$9.99/month")).toBeVisible();
  await expect(page.getByText(/^Free Trial - Expires in/)).toBeVisible();
  expect(complaints).toEqual([]);
});

test("a user pays what is overdue, pauses his plan and resumes it", async ({ page }) => {
  await signIn(page);
  await page.evaluate(() => {
    // On the last day before it, the app says nothing of a renewal.
    const renewal_date = new Date(Date.now() + 14 * 86_400_000).toISOString();
    demoCloud.changePlan({ isPastDue: true, subscription: { renewal_date } });
  });
  await openPlan(page);

  await page.getByRole("button", { name: /^Payment Failed/ }).click();
  await onDashboard(page, "Pay what is due");
  await expect(page.getByText(/^Renews in/)).toBeVisible();
  await expect(page.getByText("Payment Failed")).toHaveCount(0);

  const details = page.getByRole("button", { name: /^View details/ });
  await details.click();
  await onDashboard(page, "Pause for a month");
  await expect(page.getByText(/^Paused until/)).toBeVisible();
  await expect(details).toBeDisabled();

  // The refusal has to last for one call: the first resume fails and leaves the plan paused, the
  // second succeeds with nothing reset between them.
  await page.evaluate(() => demoCloud.refuse("resumeSubscription"));
  const resume = async () => {
    await press(page, "Resume subscription");
    await pressGrave(page, "Confirm");
  };
  await resume();
  await expect(page.getByText(/^Sorry, there was an error resuming/)).toBeVisible();
  await expect(page.getByText(/^Paused until/)).toBeVisible();
  await resume();
  await expect(page.getByText(/^Renews in/)).toBeVisible();
  await expect(details).toBeEnabled();
});
