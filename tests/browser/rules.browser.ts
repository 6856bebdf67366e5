/*
 * Builds rules through the screens and checks what they do to a lamp in the demo cloud. Two
 * objects, simpleRules and automations, drive different editors behind one interface, so a single
 * test body creates, changes, disables and deletes the same night rule with either. Events come
 * from demoCloud, not from the screen, and results are read from the lamp's switch on the Home
 * tab. The last tests cover renaming and rows dragged aside.
 */
import { expect, type Page, test } from "@playwright/test";
import { centreOf, dragWithFinger } from "./gestures";
import { press, pressGrave, signIn, untilStored, zoneWhereItIs } from "./support";

// The rules are for the night.
test.use({ timezoneId: zoneWhereItIs(1) });

const LAMP = "Living room lamp";

/** Finds it in a long list, which draws only what is near. */
async function choose(page: Page, name: string): Promise<void> {
  // Up to two words may stand before the name, both or neither: "Aa bb Back door" matches, "Aa
  // Back door" does not.
  const row = page.getByRole("button", { name: new RegExp(`^(\\S+ \\S+ )?${name}`) });
  // The wheel scrolls whatever is under the pointer, so the pointer has to be over the list first.
  await page.mouse.move(195, 600);
  await expect(async () => {
    // Each failed try scrolls 400 pixels further and waits 200 ms for the row to be drawn.
    if (!(await row.isVisible())) await page.mouse.wheel(0, 400);
    await expect(row).toBeVisible({ timeout: 200 });
  }).toPass();
  await row.click();
}

/**
 * Sets 10 PM to 6 AM, a range that runs past midnight and includes the hour chosen for the time
 * zone above. It expects the time screen to be open already.
 */
async function setNight(page: Page): Promise<void> {
  await page.getByRole("radio", { name: "Range of time" }).click();
  // As fingers do it: the field takes each digit by itself.
  await page.getByLabel("Starts").pressSequentially("1000PM");
  await page.getByLabel("Ends").pressSequentially("0600AM");
  await press(page, "Apply");
}

/**
 * What the shared test needs from an editor. Both methods must end on the list of rules, where the
 * test looks for the rule's switch next.
 */
interface Interface {
  isSimple: boolean;
  /** From the list of rules back to it. */
  make(page: Page): Promise<void>;
  /** The lamp is to go off instead. */
  change(page: Page): Promise<void>;
}

const simpleRules: Interface = {
  isSimple: true,
  async make(page) {
    await press(page, "Create your own automation");
    await page.getByText("Add a trigger").click();
    await choose(page, "Back door");
    await page.getByRole("button", { name: /^Time/ }).click();
    await setNight(page);
    await press(page, "Done");
    await page.getByText("Add an action").click();
    await choose(page, LAMP);
    await page.getByRole("button", { name: "Light on or off" }).click();
    await press(page, "On");
    await press(page, "Apply");
    await press(page, "Done");
    await press(page, "Save");
    await page.getByRole("textbox").fill("Night light");
    await press(page, "Done");
  },
  async change(page) {
    await page.getByText(`Turn on ${LAMP}`).click();
    await choose(page, LAMP);
    await page.getByRole("button", { name: "Light on or off" }).click();
    await page.getByRole("button", { name: "Light on or off" }).click();
    await press(page, "Off");
    await press(page, "Apply");
    await press(page, "Done");
    await press(page, "Save");
  },
};

const automations: Interface = {
  isSimple: false,
  async make(page) {
    await page.getByRole("button", { name: /^Automation/ }).click();
    await page.getByRole("button", { name: /^Build your own/ }).click();
    await page.getByRole("button", { name: /^Set, Add event/ }).click();
    await page.getByRole("button", { name: /^Detections/ }).click();
    await choose(page, "Back door");
    await press(page, "Apply");
    await press(page, "Edit, Any time");
    await setNight(page);
    await press(page, "Set first action");
    await page.getByRole("button", { name: /^Device state changes/ }).click();
    await choose(page, LAMP);
    await press(page, "Apply");
    await press(page, "Next");
    await page.getByRole("textbox").fill("Night light");
    await press(page, "Save");
  },
  async change(page) {
    // The button is named after the present action, so this works only while the rule still turns
    // the lamp on.
    await press(page, `Edit, Turn on ${LAMP}`);
    await page.getByRole("switch", { name: "Light on or off" }).click();
    await press(page, "Apply");
    await press(page, "Update");
  },
};

/**
 * Puts the lamp in a known state, then closes and opens the door. Callers pass the opposite of
 * what the rule should bring about: "off" before expecting it on, so a lamp that was on already
 * proves nothing by accident.
 */
const openDoor = (page: Page, lamp: "on" | "off") =>
  page.evaluate(
    ([name, isOn]) => {
      demoCloud.change(name, "light.stateOn", isOn);
      // Going to 0 first makes the 1 below a real change, even if the door was left open by an
      // earlier call.
      demoCloud.change("Back door", "powerStateOn", 0);
      demoCloud.change("Back door", "powerStateOn", 1);
    },
    [LAMP, lamp === "on" ? 1 : 0] as const,
  );

const lamp = (page: Page) => page.getByRole("switch", { name: LAMP, exact: true });

/**
 * Returns to the Rules tab after looking, because the steps after it in the test work on the list
 * there.
 */
async function expectLamp(page: Page, isOn: boolean): Promise<void> {
  await page.getByRole("tab", { name: "Home" }).click();
  await expect(lamp(page)).toBeChecked({ checked: isOn });
  await page.getByRole("tab", { name: "Rules" }).click();
}

for (const { isSimple, make, change } of [simpleRules, automations])
  test(`a lamp goes on when the door is opened at night, with ${isSimple ? "simple rules" : "automations"}`, async ({
    page,
  }) => {
    await signIn(page);
    if (isSimple) {
      await page.evaluate(() => demoCloud.useSimpleRules(true));
      // A reload before the setting is stored could start the app again without it.
      await untilStored(page, "simpleRulesUXEnabled");
      await page.reload();
    }
    const rule = page.getByRole("switch", { name: "Night light" });
    const open = () =>
      page
        .getByRole("button", { name: /^Night light/ })
        .first()
        .click();
    // The check at the end makes sure the row has gone before the caller goes on to undo or
    // reload.
    const remove = async () => {
      await page.getByRole("button", { name: "Delete" }).first().focus();
      await page.keyboard.press("Enter");
      await expect(rule).toHaveCount(0);
    };

    await page.getByRole("tab", { name: "Rules" }).click();
    await press(page, "Add");
    await make(page);
    await expect(rule).toBeChecked();
    await openDoor(page, "off");
    await expectLamp(page, true);

    await open();
    await change(page);
    await expect(rule).toBeChecked();
    await openDoor(page, "on");
    await expectLamp(page, false);

    await rule.click();
    await expect(rule).not.toBeChecked();
    await page.getByRole("tab", { name: "Home" }).click();
    // The switch shows before the cloud has heard of it.
    await expect(async () => {
      // While the cloud still applies the rule, opening the door turns the lamp off and the try
      // fails. Each new try turns it on again first, so the loop ends once the lamp stays on.
      await openDoor(page, "on");
      await expect(lamp(page)).toBeChecked({ timeout: 500 });
    }).toPass();
    await page.getByRole("tab", { name: "Rules" }).click();

    await remove();
    await pressGrave(page, "Undo");
    await expect(rule).toBeVisible();
    await remove();
    // Whoever leaves has made up his mind.
    await page.reload();
    // Deletion is confirmed in the cloud's stored state, not on screen. A missing demoCloud entry
    // would count as well, since the optional call then gives undefined.
    await page.waitForFunction(() => !localStorage.getItem("demoCloud")?.includes("Night light"));
  });

test("a long word for a name leaves room for its button, and Enter pressed twice saves it once", async ({
  page,
}) => {
  await signIn(page);
  await page.getByRole("tab", { name: "Rules" }).click();
  await page.getByText("Porch and garden").click();
  // Matches the button under the old name and the new one, so the same locator serves before and
  // after the renaming.
  const edit = page.getByRole("button", { name: /^Edit, (Porch and|W)/ });
  await edit.click();
  // 64 wide letters without a space give the line nowhere to break, which is the hardest case for
  // the button beside it.
  await page.getByRole("textbox").fill("W".repeat(64));
  await page.keyboard.press("Enter");
  await page.keyboard.press("Enter");
  await expect(edit).toHaveAccessibleName(`Edit, ${"W".repeat(64)}`);
  // A ratio of 1 demands the whole button inside the window, not just an edge of it.
  await expect(edit).toBeInViewport({ ratio: 1 });
  await press(page, "Update");
  await expect(page.getByRole("switch", { name: "W".repeat(64) })).toBeVisible();
});

for (const [tab, list, row] of [
  ["Rules", "rules_automation_automationList", "Porch and garden"],
  ["Activity", "activityList_list", /detected|ed$| o(n|ff)$/],
] as const)
  test(`a row that stands aside goes back when its list scrolls: ${tab}`, async ({ page }) => {
    await signIn(page);
    await page.getByRole("tab", { name: tab }).click();
    const title = page.getByTestId(list).getByText(row).first();
    const { x, y } = await centreOf(title);
    // Measured against the centre taken before the drag, so a shift to the left is positive: a
    // title that goes from 180 to 80 gives 100. Back in place it gives exactly 0.
    const distance = async () => x - (await centreOf(title)).x;
    await dragWithFinger(page, { x: 300, y }, -150);
    await expect.poll(distance).toBeGreaterThan(50);
    // This drag has no sideways part, so only the scrolling can send the row back.
    await dragWithFinger(page, { x: 200, y: 600 }, 0, -60);
    await expect.poll(distance).toBe(0);
  });
