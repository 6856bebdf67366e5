import { appendFileSync } from "node:fs";
import type { Frame, Locator, Page } from "@playwright/test";
import type { CloudState } from "../../src/demo-cloud/state";
import { dragWithFinger } from "./gestures";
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
  /** The test id of its page. */
  page: string;
  role: string;
  name: string;
  x: number;
  y: number;
  width: number;
}

/** What a finger can reach: whatever lies on top at its middle. */
const findPlacesIn = (frame: Frame): Promise<Place[]> =>
  frame.evaluate(
    ({ selector, roles }) => {
      const pageOf = (element: Element | null | undefined, inner = ""): string =>
        element
          ? pageOf(
              element.parentElement?.closest("[data-testid]"),
              element.getAttribute("data-testid") ?? inner,
            )
          : inner;
      return [...document.querySelectorAll<HTMLElement>(selector)].flatMap((element) => {
        const role = element.role ?? { A: "link", BUTTON: "button" }[element.tagName] ?? "textbox";
        const { left, top, width, height } = element.getBoundingClientRect();
        const [x, y] = [left + width / 2, top + height / 2];
        if (!roles.includes(role) || width < 4 || height < 4) return [];
        if (element.ariaDisabled === "true" || element.matches(":disabled")) return [];
        const uppermost = document.elementFromPoint(x, y);
        if (!uppermost || !(element.contains(uppermost) || uppermost.contains(element))) return [];
        const name = element.ariaLabel ?? element.textContent ?? "";
        return [{ page: pageOf(element), role, name: name.trim().slice(0, 60), x, y, width }];
      });
    },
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
      places.push({ ...place, page: "iframe", x: place.x + box.x, y: place.y + box.y });
  }
  return places;
}

/** What others do, with the values between which it changes. */
const CHANGES = {
  "light.stateOn": [0, 1],
  "light.brightness": [10, 80],
  powerStateOn: [0, 1],
  privacyMode: [false, true],
  status: ["OFFLINE", "ATTACHED"],
};
const TEXTS = ["Hall", "12345", account.password, "20 Maple Street", "robin@halvo.test"];

const OWN_NAME = "Nook";

/** Who has begun something mostly ends it. */
const GOES_ON =
  /^(Apply|Confirm|Continue|Delete|Done|I heard|It's on|Next|Remove|Request help|Save|Submit|Undo|Update|Yes)/;

/** The first that is there. */
const WAYS_OUT = [/^(Back|Cancel|Close|Maybe later|Not now|Skip)$/, /^(Continue|OK|Okay)$/];

/** Nobody's home is empty for long. */
const USERS = [account, account, account, { email: "new@halvo.test", password: account.password }];

/** Groups, scenes, rules and homes. */
const MAKINGS: readonly (readonly RegExp[])[] = [
  [/^Quick actions/, /^Create a group/, /night light/, /^Reading corner/, /^Next/, /^Name/, /^Done/],
  [/^Rules$/, /^Scenes$/, /^Add$/, /^Scene/, /^Coffee maker/, /^Next/, /^Next/, /^Next/, /^Name/, /^Save/],
  [
    /^Rules$/,
    /^Add$/,
    /^Automation/,
    /^Build your own/,
    /^Set, Add event/,
    /^Detections/,
    /door|camera/i,
    /^Apply/,
    /^Set first action/,
    /^Device state changes/,
    /purifier/,
    /^Apply/,
    /^Next/,
    /name/i,
    /^Save/,
  ],
  [
    /^Rules$/,
    /^Add$/,
    /^Create your own automation/,
    /trigger/,
    /door|camera/i,
    /^Done/,
    /action/,
    /diffuser/,
    /^Set power/,
    /^On$/,
    /^Apply/,
    /^Done/,
    /^Save/,
    /name/i,
    /^Done/,
  ],
  [/^Account$/, /^Location management/, /^Add/, /name/i, /^(Next|Save|Continue)/],
];

/** What people set out to do. Mere chance would hardly bring anybody so far. */
const ERRANDS: readonly (readonly RegExp[])[] = [
  [/^Quick actions/, /^Pair new device/, /^Okay/],
  [/^Quick actions/, /^Add tiles/],
  [/^Quick actions/, /^(Edit|Arrange)/],
  [/^Activity$/, /^Edit$/],
  [/^Activity$/, /^Filter/],
  [/^Rules$/, /^Add$/, /^(Create your own|Automation)/],
  [/^Rules$/, /^Scenes$/, /^Add$/],
  [/^Devices$/, /camera|Driveway|door/i, /^(Device s|S)ettings/],
  [/^Devices$/, /lamp|light|plug|ceiling/i, /^(Device s|S)ettings/],
  [/^Devices$/, /^Groups/, /./],
  [/^Account$/, /^My Plan/],
  [/^Account$/, /Morgan|@/, /^Send Help|^Emergency/i, /^Continue/],
  [/^Account$/, /Morgan|@/, /^Sign out/, /^Sign out/],
  [/^Account$/, /^Location management/],
  [/^Account$/, /^Notification/],
  [/^Home$/, /^Driveway/, /^Maybe later/, /^Send Help/],
  ...MAKINGS,
];
const STEPS_OF_AN_ERRAND = 20;

/** The other tabs that show how things are, by their pages' test ids. */
const LISTS = { Devices: "devices", Rules: "ruleList", Account: "account" };

/** A steered browser that has opened a mail program or a telephone takes no more presses. */
export const stayInBrowser = (page: Page) =>
  page.addInitScript(() =>
    window.navigation.addEventListener("navigate", (event) => {
      if (/^(mailto|tel|sms):/.test(event.destination.url)) event.preventDefault();
    }),
  );

/** Somebody in a hurry, in a home where the network is bad and others press buttons too. */
export class Walker {
  readonly steps: string[] = [];
  readonly complaints: string[] = [];
  private readonly chance: () => number;
  private readonly homeTab: Locator;
  private readonly signInButton: Locator;
  /** How often each place was used: who has seen a thing tries another. */
  private readonly uses = new Map<string, number>();
  private user = account;
  private names = 0;

  constructor(
    private readonly page: Page,
    seed: number,
    private readonly devices: readonly string[],
    /** A file that tells, while he is walking, what he does and when. */
    private readonly diary: string,
  ) {
    this.chance = seededChance(seed);
    this.homeTab = page.getByRole("tab", { name: "Home", exact: true });
    this.signInButton = page.getByRole("button", { name: "Sign in", exact: true });
    // Whoever waits for what a refused or lost call should have brought tries something else.
    page.setDefaultTimeout(30_000);
    page.on("pageerror", (error) => this.complain(`uncaught: ${error.stack ?? error}`));
    page.on("console", (message) => {
      if (message.type() === "error") this.complain(`console: ${message.text()}`);
    });
    page.on("popup", (popup) => void popup.close().catch(() => undefined));
    page.on("dialog", (dialog) => void dialog.accept().catch(() => undefined));
  }

  note(step: string): void {
    this.steps.push(step);
    appendFileSync(this.diary, `${new Date().toISOString()} ${step}\n`);
  }

  complain(text: string): void {
    this.note(`Complains: ${text}`);
    this.complaints.push(`${text}\n  after ${this.steps.slice(-12).join(" > ")}`);
  }

  private pick<Item>(items: readonly Item[]): Item | undefined {
    return items[Math.floor(this.chance() * items.length)];
  }

  private pickPlace(places: readonly Place[]): Place | undefined {
    const usesOf = (key: string) => 1 + (this.uses.get(key) ?? 0);
    const weights = places.map(
      ({ page, role, name }) =>
        (GOES_ON.test(name) ? 5 : 1) / usesOf(role + name) / Math.sqrt(usesOf(page + role)),
    );
    let left = this.chance() * weights.reduce((sum, weight) => sum + weight, 0);
    return places.find((_, index) => {
      left -= weights[index] ?? 0;
      return left <= 0;
    });
  }

  async walk(steps: number): Promise<void> {
    for (let step = 0; step < steps; step += 1) {
      if (step % STEPS_OF_AN_ERRAND === 0) await this.setOut();
      if (this.chance() < 0.1) await this.letOthersAct();
      await this.step();
      await this.rest();
    }
  }

  private rest = () => this.page.waitForTimeout(100 + this.chance() * 500);

  /** From home to where the errand begins, as far as the way is there today. */
  private async setOut(): Promise<void> {
    await this.goHome();
    await this.follow(this.pick(ERRANDS) ?? []);
  }

  private async follow(errand: readonly RegExp[]): Promise<void> {
    for (const wanted of errand) {
      const place = (await this.findSomething()).find(({ name }) => wanted.test(name));
      if (!place) return;
      await this.use(place);
      await this.page.waitForTimeout(1_000);
    }
  }

  private async letOthersAct(): Promise<void> {
    const device = this.pick(this.devices);
    const [setting, values] = this.pick(Object.entries(CHANGES)) ?? [];
    const value = values?.[this.chance() < 0.6 ? 1 : 0];
    if (!device || !setting || value === undefined) return;
    this.note(`(${device}: ${setting} ${value})`);
    const action = { device, setting, value, drops: this.chance() < 0.2 };
    await this.page
      .evaluate(({ device, setting, value, drops }) => {
        demoCloud.change(device, setting, value);
        if (drops) demoCloud.dropLiveChannel();
        else demoCloud.restoreLiveChannel();
      }, action)
      // Nobody may be signed in just now, or somebody without this device.
      .catch(() => undefined);
  }

  private async step(): Promise<void> {
    const { page } = this;
    const luck = this.chance();
    if (luck < 0.02) return this.does("reload", page.reload());
    if (luck < 0.1) return this.does("back", this.goBack());
    const place = this.pickPlace(await this.findSomething());
    if (!place) return;
    if (luck < 0.16) return this.does("scroll", this.scroll(place));
    if (luck < 0.19) return this.does(`swipe "${place.name}"`, dragWithFinger(page, place, -place.width / 2));
    await this.use(place);
  }

  /** The app may keep the browser on the page, and ask whether to leave. */
  private goBack = () => this.page.goBack().catch(() => undefined);

  private async scroll({ x, y }: Place): Promise<void> {
    await this.page.mouse.move(x, y);
    await this.page.mouse.wheel(0, this.chance() * 1_000 - 200);
  }

  private async use(place: Place): Promise<void> {
    const { page } = this;
    const { role, name, x, y, width } = place;
    if (name === "Sign in") {
      this.user = this.pick(USERS) ?? account;
      return this.does(
        `sign in as ${this.user.email}`,
        this.enter().catch(() => undefined),
      );
    }
    const taps = this.chance() < 0.1 ? 2 : 1;
    this.note(`${place.page}: ${role} "${name}"${taps > 1 ? " twice" : ""}`);
    for (const key of [role + name, place.page + role]) this.uses.set(key, (this.uses.get(key) ?? 0) + 1);
    if (role === "slider") {
      await page.mouse.move(x, y);
      await page.mouse.down();
      await page.mouse.move(x + (this.chance() - 0.5) * width, y + this.chance() * 20, { steps: 5 });
      await page.mouse.up();
    } else await page.mouse.click(x, y, { clickCount: taps });
    if (role === "textbox")
      await page.keyboard.type(/name/i.test(name) ? this.thinkOfName() : (this.pick(TEXTS) ?? ""));
  }

  /** Never the same again: two things that have one were made by the same press. */
  private thinkOfName(): string {
    this.names += 1;
    return `${OWN_NAME} ${this.names}`;
  }

  /** What the cloud has twice, though its user made it once. */
  async findDoubles(): Promise<string[]> {
    const stored = await this.page.evaluate(() => localStorage.getItem("demoCloud"));
    const { customers }: CloudState = JSON.parse(stored ?? "").state;
    const names = customers.flatMap(({ locations, groups, scenes, rules }) => [
      ...[locations, groups, scenes].flatMap((things) => things.map(({ name }) => name ?? "")),
      ...rules.map((rule) => rule.rule_name ?? ""),
    ]);
    const made = names.filter((name) => name.includes(OWN_NAME));
    this.note(`(has made: ${made.join(", ")})`);
    return made.filter((name, index) => made.indexOf(name) < index);
  }

  private async does(name: string, action: Promise<unknown>): Promise<void> {
    this.note(name);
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

  goHome = (): Promise<void> => this.openTab(this.homeTab);

  /** Whoever keeps trying gets there. */
  private async openTab(tab: Locator): Promise<void> {
    const { page } = this;
    const leaveUnsaved = page
      .locator("dialog")
      .getByRole("button", { name: /^(Okay|Leave|Exit)$/ })
      .last();
    for (let back = 0; back < 30; back += 1) {
      const isThere = await tab.click({ timeout: 1_000 }).then(
        () => true,
        () => false,
      );
      if (isThere) return;
      if (await leaveUnsaved.isVisible()) await leaveUnsaved.click();
      else if (!(await this.signInButton.isVisible())) await (back % 2 === 0 ? this.goBack() : this.goOut());
      await page.waitForTimeout(500);
      if (!page.url().startsWith("http") || (await this.signInButton.isVisible())) {
        await this.enter().catch(() => undefined);
        // The sign-in may be refused.
        await this.homeTab.waitFor({ timeout: 10_000 }).catch(() => undefined);
      }
    }
    throw new Error(`No way home, after ${this.steps.slice(-8).join(" > ")}`);
  }

  /** Some pages know only their own ways out, and some lead on before they let anybody go. */
  private async goOut(): Promise<void> {
    const places = await this.findSomething();
    const [way = this.pickPlace(places)] = WAYS_OUT.flatMap((wanted) =>
      places.filter(({ name }) => wanted.test(name)),
    );
    if (way) await this.use(way);
  }

  /** A start whose calls got lost shows the sign-in too; the next one may go straight home. */
  private async enter(): Promise<void> {
    const { page } = this;
    await page.goto("/");
    await this.homeTab.or(this.signInButton).first().waitFor();
    if (await this.homeTab.isVisible()) return;
    if (!(await page.getByPlaceholder("Email").isVisible())) await this.signInButton.click();
    await submitForm(page, this.user);
  }

  /** What the tabs of the home say. The dashboard has the tiles of those of its pages that somebody has looked at. */
  async readHome(): Promise<{ tiles: Record<string, string>; rows: string[] }> {
    const { page } = this;
    const window = page.viewportSize() ?? { width: 0, height: 0 };
    const tiles = await this.readTiles();
    const rows: string[] = [];
    // Long lists draw only what is near the window.
    await page.setViewportSize({ ...window, height: 6_000 });
    for (const [name, testId] of Object.entries(LISTS)) {
      // Something may have opened by itself, or late.
      await this.openTab(page.getByRole("tab", { name, exact: true }));
      rows.push(...(await this.readList(page.getByTestId(testId).last())));
    }
    await page.setViewportSize(window);
    await this.goHome();
    return { tiles, rows };
  }

  /** Once all of it is there. */
  private async readList(list: Locator): Promise<readonly string[]> {
    const readRows = () =>
      list
        // The page as a whole has another text when somebody has folded up a home.
        .locator("[role]:not([role=main])")
        .evaluateAll((rows) =>
          rows.map(({ ariaLabel, textContent, ariaChecked }) =>
            [ariaLabel ?? textContent, ariaChecked].join(" "),
          ),
        );
    let rows = await readRows();
    // A busy machine takes its time over the next rows.
    for (let quiet = 0, look = 0; quiet < 3 && look < 20; look += 1) {
      await this.page.waitForTimeout(1_000);
      const next = await readRows();
      quiet = next.length > 0 && next.length === rows.length ? quiet + 1 : 0;
      rows = next;
    }
    return rows.filter((row) => !/ ago/.test(row)).sort();
  }

  /** Leaves out the age of pictures. A text over a light's level is drawn in two colours. */
  private async readTiles(): Promise<Record<string, string>> {
    const texts = await this.page.getByTestId(/_tile$/).allInnerTexts();
    const linesOf = (text: string) => new Set(text.split("\n").filter((line) => !/ ago$/.test(line)));
    return Object.fromEntries(
      texts.map((text) => {
        const [name = "", ...state] = linesOf(text);
        return [name, state.join(", ")];
      }),
    );
  }
}
