import type { Frame, Locator, Page } from "@playwright/test";
import { account, submitForm } from "./support";

/** The same walk for the same number. */
function seededChance(seed: number): () => number {
  let state = seed;
  return () => {
    state = (state + 0x6d2b79f5) | 0;
    let mixed = Math.imul(state ^ (state >>> 15), 1 | state);
    mixed = (mixed + Math.imul(mixed ^ (mixed >>> 7), 61 | mixed)) ^ mixed;
    return ((mixed ^ (mixed >>> 14)) >>> 0) / 2 ** 32;
  };
}

const CONTROLS = "button,a,input,textarea,select,[role]";
const ROLES = "button tab switch checkbox radio slider link menuitem textbox combobox".split(" ");
/** Behind these there is nothing more to walk through. */
const ENDS = /delete (my )?account|request (account )?deletion/i;

interface Place {
  role: string;
  name: string;
  x: number;
  y: number;
  width: number;
}

/** What a finger can reach: whatever lies on top at its middle. */
const findPlacesIn = (frame: Frame): Promise<Place[]> =>
  frame.evaluate(
    ({ selector, roles }) =>
      [...document.querySelectorAll<HTMLElement>(selector)].flatMap((element) => {
        const role = element.role ?? { A: "link", BUTTON: "button" }[element.tagName] ?? "textbox";
        const { left, top, width, height } = element.getBoundingClientRect();
        const [x, y] = [left + width / 2, top + height / 2];
        if (!roles.includes(role) || width < 4 || height < 4) return [];
        if (element.ariaDisabled === "true" || element.matches(":disabled")) return [];
        const uppermost = document.elementFromPoint(x, y);
        if (!uppermost || !(element.contains(uppermost) || uppermost.contains(element))) return [];
        const name = element.ariaLabel ?? element.textContent ?? "";
        return [{ role, name: name.trim().slice(0, 60), x, y, width }];
      }),
    { selector: CONTROLS, roles: ROLES },
  );

/** Instructions and the account's dashboard are pages of their own inside the app's. */
async function findPlaces(page: Page): Promise<Place[]> {
  const places = await findPlacesIn(page.mainFrame());
  for (const frame of page.mainFrame().childFrames()) {
    const element = await frame.frameElement();
    const box = await element.boundingBox();
    if (!box || !(await element.isVisible())) continue;
    for (const place of await findPlacesIn(frame))
      places.push({ ...place, x: place.x + box.x, y: place.y + box.y });
  }
  return places;
}

const SETTINGS = ["light.stateOn", "light.brightness", "power", "privacyMode", "status"];

/** Somebody in a hurry, in a home where the network is bad and others press buttons too. */
export class Walker {
  readonly steps: string[] = [];
  readonly complaints: string[] = [];
  private readonly chance: () => number;
  private readonly devices: readonly string[];
  private readonly homeTab: Locator;
  private readonly signInButton: Locator;

  constructor(
    private readonly page: Page,
    seed: number,
    devices: readonly string[],
  ) {
    this.chance = seededChance(seed);
    this.devices = devices;
    this.homeTab = page.getByRole("tab", { name: "Home", exact: true });
    this.signInButton = page.getByRole("button", { name: "Sign in", exact: true });
    page.on("pageerror", (error) => this.complain(`uncaught: ${error.stack ?? error}`));
    page.on("console", (message) => {
      if (message.type() === "error") this.complain(`console: ${message.text()}`);
    });
    page.on("popup", (popup) => void popup.close().catch(() => undefined));
    page.on("dialog", (dialog) => void dialog.accept().catch(() => undefined));
  }

  private complain(text: string): void {
    this.complaints.push(`${text}\n  after ${this.steps.slice(-6).join(" > ")}`);
  }

  private pick<Item>(items: readonly Item[]): Item | undefined {
    return items[Math.floor(this.chance() * items.length)];
  }

  async walk(steps: number): Promise<void> {
    for (let step = 0; step < steps; step += 1) {
      if (this.chance() < 0.1) await this.letOthersAct();
      await this.step();
      await this.page.waitForTimeout(100 + this.chance() * 500);
    }
  }

  private async letOthersAct(): Promise<void> {
    const device = this.pick(this.devices);
    const setting = this.pick(SETTINGS);
    const isOn = this.chance() < 0.6;
    if (!device || !setting) return;
    const value =
      { status: isOn ? "ATTACHED" : "OFFLINE", "light.brightness": isOn ? 80 : 10 }[setting] ?? isOn;
    this.steps.push(`(${device}: ${setting} ${value})`);
    const action = { device, setting, value, drops: this.chance() < 0.2 };
    await this.page
      .evaluate(({ device, setting, value, drops }) => {
        demoCloud.change(device, setting, value);
        if (drops) demoCloud.dropLiveChannel();
        else demoCloud.restoreLiveChannel();
      }, action)
      // Nobody may be signed in just now.
      .catch(() => undefined);
  }

  private async step(): Promise<void> {
    const { page } = this;
    const luck = this.chance();
    if (luck < 0.02) return this.does("reload", page.reload());
    if (luck < 0.1) return this.does("back", page.goBack());
    const place = this.pick(await this.findSomething());
    if (!place) return;
    if (place.name === "Sign in") return this.does("sign in", this.enter());
    const { role, name, x, y, width } = place;
    this.steps.push(`${role} "${name}"`);
    if (role === "slider") {
      await page.mouse.move(x, y);
      await page.mouse.down();
      await page.mouse.move(x + (this.chance() - 0.5) * width, y + this.chance() * 20, { steps: 5 });
      await page.mouse.up();
    } else await page.mouse.click(x, y);
    if (role === "textbox") await page.keyboard.type(this.pick(["Hall", "12345", account.password]) ?? "");
  }

  private async does(name: string, action: Promise<unknown>): Promise<void> {
    this.steps.push(name);
    await action;
  }

  /** A page that offers nothing for so long hangs. */
  private async findSomething(): Promise<Place[]> {
    for (let wait = 0; wait < 60; wait += 1) {
      // The way back from a tab leads out of the app.
      if (!this.page.url().startsWith("http")) await this.page.goto("/");
      // A page that is just being left can't be searched.
      const places = await findPlaces(this.page).catch(() => []);
      const ways = places.filter(({ name }) => !ENDS.test(name));
      if (ways.length > 0) return ways;
      await this.page.waitForTimeout(500);
    }
    throw new Error(`Nothing to press for half a minute, after ${this.steps.slice(-8).join(" > ")}`);
  }

  /** Whoever keeps going back comes home. */
  async goHome(): Promise<void> {
    const { page } = this;
    const leaveUnsaved = page.getByRole("alertdialog").getByRole("button", { name: "Okay" });
    for (let back = 0; back < 20; back += 1) {
      const isThere = await this.homeTab.click({ timeout: 1_000 }).then(
        () => true,
        () => false,
      );
      if (isThere) return;
      if (await leaveUnsaved.isVisible()) await leaveUnsaved.click();
      else if (!(await this.signInButton.isVisible())) await page.goBack();
      await page.waitForTimeout(500);
      if (!page.url().startsWith("http") || (await this.signInButton.isVisible())) {
        await this.enter();
        await this.homeTab.waitFor();
      }
    }
    throw new Error(`No way home, after ${this.steps.slice(-8).join(" > ")}`);
  }

  /** A start whose calls got lost shows the sign-in too; the next one may go straight home. */
  private async enter(): Promise<void> {
    await this.page.goto("/");
    await this.homeTab.or(this.signInButton).first().waitFor();
    if (await this.homeTab.isVisible()) return;
    if (!(await this.page.getByPlaceholder("Email").isVisible())) await this.signInButton.click();
    await submitForm(this.page);
  }

  /** What the tiles say, but for what they say of their pictures. A text over a light's level is drawn in two colours. */
  async readTiles(): Promise<string[]> {
    const texts = await this.page.getByTestId(/_tile$/).allInnerTexts();
    const linesOf = (text: string) =>
      new Set(text.split("\n").filter((line) => !/ ago$|^No preview$/.test(line)));
    return texts.map((text) => [...linesOf(text)].join(", ")).sort();
  }
}
