/*
 * Takes users through creating an account, two-step verification, refused sign-ins, a full storage
 * and changes of the window's size, all through the visible forms. The demo cloud in the page
 * supplies the codes and, on demand, the refusals. The helpers from support fill in and send the
 * sign-in form, and expectHome marks success by the number of tabs. Where a test sends the form
 * repeatedly, it relies on the fields keeping their text.
 */
import { expect, test } from "@playwright/test";
import { signIn as en } from "../../src/content/i18n/en/signIn";
import {
  account,
  collectComplaints,
  enterCode,
  expectHome,
  press,
  pressGrave,
  readAndPress,
  signIn,
  signOut,
  submitForm,
  submitSignIn,
} from "./support";

test("a new user creates an account, confirms the address and gets in", async ({ page }) => {
  // Listening starts before the first page is opened, so complaints while the app loads count as
  // well.
  const complaints = collectComplaints(page);
  const email = "kim@halvo.test";
  await page.goto("/");
  await press(page, "Create account");
  await press(page, "Sign up with email");
  await page.getByPlaceholder("Enter your first name").fill("Kim");
  // Going back from a form that has something in it raises a question. "Keep going" has to leave
  // the form open for the remaining fields.
  await page.goBack();
  await pressGrave(page.getByRole("alertdialog"), "Keep going");
  await page.getByPlaceholder("Enter your last name").fill("Sato");
  await page.getByPlaceholder("Enter your email").fill(email);
  await page.getByPlaceholder("Enter a password").fill("long-enough-1");
  await press(page, "Next");

  const intro = page.getByRole("dialog");
  // The form behind the dialog has a "Next" of its own, so the search is limited to the dialog.
  await intro.getByRole("button", { name: "Next" }).click();
  await expect(intro).toHaveCount(0);
  await enterCode(page, email);
  await press(page, "Continue");
  await page.getByPlaceholder("Enter name").fill("Sato House");
  // viewportSize gives null when the browser has no fixed viewport; the fallback then serves as
  // the size to go back to.
  const phone = page.viewportSize() ?? { width: 390, height: 844 };
  await page.setViewportSize({ width: 1280, height: 800 });
  await page.getByRole("button", { name: /^State/ }).click();
  // The form is a card now, and its lists cover no more than that.
  await expect.poll(async () => (await page.getByRole("radiogroup").boundingBox())?.width).toBe(480);
  await page.getByRole("radio", { name: "Select state" }).click();
  await page.setViewportSize(phone);
  await press(page, "Next");
  await press(page, "Add devices later");
  await expectHome(page);
  await expect(page.getByText("Sato House")).toBeVisible();
  // A form that the browser sends by itself would write its fields into the address. Part of the
  // password is enough to notice that.
  expect(page.url()).not.toContain("long-enough");
  expect(complaints).toEqual([]);
});

test("a user with two-step verification enters the code that was sent", async ({ page }) => {
  const email = "careful@halvo.test";
  await submitSignIn(page, { ...account, email });
  await expect(page.getByText("Enter verification code")).toBeVisible();
  await page.getByRole("textbox").first().click();
  // A wrong code costs one attempt. enterCode then expects the first box to have the focus again,
  // so the app must put it back there without a click from the user.
  await page.keyboard.type("000000");
  await pressGrave(page, "Okay");
  await expect(page.getByText("2 attempts remaining")).toBeVisible();
  await enterCode(page, email);
  await expectHome(page);
});

test("every refusal is explained, and the form keeps what was typed", async ({ page }) => {
  // The wrong password is typed once and stays for the whole test. Each later round only presses
  // "Sign in", so expectAlert also proves that no refusal has emptied the fields.
  await submitSignIn(page, { ...account, password: "wrong" });
  const alert = page.getByRole("alertdialog");
  const expectAlert = async (...texts: string[]) => {
    for (const text of texts) await expect(alert).toContainText(text);
    await readAndPress(alert.getByRole("button").first());
    await expect(alert).toHaveCount(0);
    await expect(page.getByPlaceholder("Email")).toHaveValue(account.email);
    await expect(page.getByPlaceholder("Password")).toHaveValue("wrong");
  };
  await expectAlert("The email or password you entered is incorrect. Please try again.");

  const locked =
    "For security purposes, you are restricted to 5 attempts every 10 minutes. Please wait and try again.";
  // Each row holds a status code and the texts that the alert must contain, with the title first
  // and, in some rows, the message after it.
  const refusals: [statusCode: number, ...texts: string[]][] = [
    [1198, "Unable to sign in", locked],
    [429, en.login.twoStepAlertTitle, en.login.twoStepRequestAlertMessage],
    [1122, en.login.twoStepAlertTitle, en.login.twoStepRequestAlertMessage],
    [970, en.login.emailNotVerifiedErrorTitle, en.login.emailNotVerifiedErrorMessage],
    [1104, en.twoStepVerification.invalidTokenTitle, en.twoStepVerification.invalidTokenMessage],
    [1070, "Verification code expired"],
    [1067, "Wrong verification code"],
    [1106, "Phone number already in use"],
    [500, "Something went wrong"],
  ];
  for (const [statusCode, ...texts] of refusals) {
    await page.evaluate((code) => demoCloud.refuse("authenticateByEmail", { statusCode: code }), statusCode);
    await press(page, "Sign in");
    await expectAlert(...texts);
  }

  // Comes last, as the connection isn't restored afterwards.
  await page.context().setOffline(true);
  await press(page, "Sign in");
  await expectAlert("Unable to sign in", en.login.noInternetConnection);
});

test("a browser that has no room left lets its user in and out", async ({ page }) => {
  await page.addInitScript(() => {
    // Replacing the method on the prototype covers localStorage and sessionStorage alike, and the
    // init script does so before the app's own code runs. Every write throws, so signing in has to
    // work without anything being stored.
    Storage.prototype.setItem = () => {
      throw new DOMException("There is no room left", "QuotaExceededError");
    };
  });
  await signIn(page);
  await page.getByRole("tab", { name: "Account", exact: true }).click();
  await page.getByRole("button", { name: /^Alex Morgan/ }).click();
  await signOut(page);
  await submitForm(page);
  await expectHome(page);
});

test("a form that is half filled in stays so while the window becomes wide, narrow and low", async ({
  page,
}) => {
  await page.goto("/");
  await press(page, "Sign in");
  const email = page.getByPlaceholder("Email");
  await email.fill(account.email);
  // The third number is a bound that the field must stay below: the card's 480 pixels or, on a
  // narrow phone, the window's own 390.
  for (const [width, height, widest] of [
    [1280, 800, 480],
    [390, 844, 390],
    [844, 390, 480],
    [820, 1180, 480],
  ] as const) {
    await page.setViewportSize({ width, height });
    await expect.poll(async () => (await email.boundingBox())?.width).toBeLessThan(widest);
    // A field that was built anew for the other layout would lose the focus, and perhaps its text.
    await expect(email).toBeFocused();
    await expect(email).toHaveValue(account.email);
  }
});
