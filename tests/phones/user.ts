import type { DemoControls } from "@/demo-cloud/controls";
import { common } from "../../src/content/i18n/en/common";
import account from "../../src/demo-cloud/demoAccount.json";
import type { Phone } from "./phone";
import type { View } from "./views";

const LOOK_AGAIN_MS = 50;
const PATIENCE_MS = 20_000;
const TOUCH_MS = 40;
/** How long a user looks at what he has done before he does the next thing. */
const PAUSE_MS = 800;

const ERROR_PAGE = common.common.errorPageLoadIssue;

const isHidden = ({ props }: View) => props.activityState === 0 || props.display === "none";

/** The views in sight that pass the test: pages that lie under others, and tabs that aren't open, stay in the tree. */
function findShown(views: readonly View[], isWanted: (view: View) => boolean): View[] {
  return views
    .filter((view) => !isHidden(view))
    .flatMap((view) => [
      ...(isWanted(view) ? [view] : []),
      ...findShown(view.name === "RNSScreenStack" ? view.children.slice(-1) : view.children, isWanted),
    ]);
}

const textsIn = (view: View): string[] =>
  findShown([view], ({ name }) => name === "RCTRawText").map(({ props }) => String(props.text));

type Name = string | RegExp;

const fits = (wanted: Name, text: unknown) =>
  typeof text === "string" && (typeof wanted === "string" ? text === wanted : wanted.test(text));

const isNamed = (name: Name) => (view: View) =>
  fits(name, view.props.accessibilityLabel) || fits(name, textsIn(view).join(""));

const isPressable = ({ props }: View) =>
  Boolean(props.accessible) && Object(props.accessibilityState).disabled !== true;
const isField = ({ name }: View) => name.includes("TextInput");

/** Who holds the phone. He sees what is drawn and waits for it as long as people do, but answers the system first. */
export class User {
  constructor(readonly phone: Phone) {}

  private get views(): View[] {
    return this.phone.app?.views ?? [];
  }

  get texts(): string[] {
    return this.views.flatMap(textsIn);
  }

  /** What the household does meanwhile. */
  get home(): DemoControls {
    if (!this.phone.app) throw new Error("The app hasn't been started");
    return this.phone.app.engine.global.demoCloud;
  }

  wait(ms: number): Promise<void> {
    return this.phone.clock.pass(ms);
  }

  /** Waits until there is something to see; complains when nothing comes, or when the app has ended. */
  async waitFor<Found>(
    what: string,
    look: () => Found | undefined | false,
    patienceMs = PATIENCE_MS,
  ): Promise<Found> {
    for (let waited = 0; waited <= patienceMs; waited += LOOK_AGAIN_MS) {
      const found = !this.phone.isAsking && look();
      if (found) return found;
      if (!this.phone.app?.isRunning) throw new Error(`The app has ended before there was ${what}`);
      await this.wait(LOOK_AGAIN_MS);
    }
    throw new Error(`There is no ${what} among: ${this.texts.join(" | ")}`);
  }

  sees(text: Name): Promise<true> {
    return this.waitFor(`text ${text}`, () => this.texts.some((one) => fits(text, one)) && true);
  }

  /** Notes what no user should see: error pages, and alerts that nobody has answered. */
  noteTrouble(): void {
    const { phone } = this;
    for (const { title, message } of phone.alerts)
      phone.note(`nobody expected the alert "${title}" "${message}"`);
    phone.alerts = [];
    if (this.texts.includes(ERROR_PAGE)) phone.note("there is an error page");
  }

  /** It lies on top. */
  private findLast(isWanted: (view: View) => boolean): View | undefined {
    return findShown(this.views, isWanted).at(-1);
  }

  private find(kind: string, isWanted: (view: View) => boolean): Promise<View> {
    return this.waitFor(kind, () => this.findLast(isWanted));
  }

  /** Presses a button by its text, or by what screen readers call it. Some are the system's. */
  async press(name: Name, pauseMs = PAUSE_MS): Promise<void> {
    const findChoice = () => {
      const alert = this.phone.alerts.at(-1);
      const choice = alert?.choices.find((one) => fits(name, one));
      return choice === undefined ? undefined : () => this.choose(() => alert?.choose(choice));
    };
    const isIt = (view: View) => isPressable(view) && isNamed(name)(view);
    const press = await this.waitFor(`button ${name}`, () => {
      const view = this.findLast(isIt);
      return findChoice() ?? (view && (() => this.touch(view)));
    });
    await press();
    await this.wait(pauseMs);
  }

  /** Reads what the system asks before he answers it. */
  private async choose(answer: () => void): Promise<void> {
    await this.wait(PAUSE_MS);
    answer();
  }

  /** Has an Android phone press a button for him: by voice, a screen reader or a keyboard. */
  async pressWithoutFinger(name: Name): Promise<void> {
    const button = await this.find(`button ${name}`, (view) => isPressable(view) && isNamed(name)(view));
    this.phone.app?.tell(button, "topClick");
    await this.wait(PAUSE_MS);
  }

  /** Presses the place where a text is written. */
  async pressText(text: Name): Promise<void> {
    const isIt = (view: View) => view.name === "RCTText" && fits(text, textsIn(view).join(""));
    await this.touch(await this.find(`text ${text}`, isIt));
    await this.wait(PAUSE_MS);
  }

  private async touch(view: View): Promise<void> {
    const place = { identifier: 0, locationX: 10, locationY: 10, pageX: 10, pageY: 10, target: view.tag };
    const tell = (event: string, isDown: boolean) => {
      const touch = { ...place, timestamp: this.phone.clock.now };
      const touches = isDown ? [touch] : [];
      this.phone.app?.tell(view, event, {
        ...touch,
        changedTouches: [touch],
        targetTouches: touches,
        touches,
      });
    };
    tell("topTouchStart", true);
    await this.wait(TOUCH_MS);
    tell("topTouchEnd", false);
  }

  /** Follows a link of the page in the newest web view. */
  async follow(name: string): Promise<void> {
    const press = await this.waitFor(`link ${name}`, () => this.phone.pages.at(-1)?.findLink(name));
    press();
    await this.wait(PAUSE_MS);
  }

  /** Types into the field with this label or placeholder. */
  async type(name: Name, text: string): Promise<void> {
    const view = await this.find(
      `field ${name}`,
      (one) =>
        isField(one) && [one.props.placeholder, one.props.accessibilityLabel].some((own) => fits(name, own)),
    );
    const tell = (event: string, details = {}) => this.phone.app?.tell(view, event, details);
    tell("topFocus");
    tell("topChange", { eventCount: 1, text });
    await this.wait(TOUCH_MS);
    tell("topEndEditing", { text });
    tell("topBlur");
    await this.wait(PAUSE_MS);
  }

  /** Answers what the system shows under this title, or with this text. */
  async answer(text: Name, choice: string): Promise<void> {
    const alert = await this.waitFor(`alert ${text}`, () =>
      this.phone.alerts.find(({ title, message }) => fits(text, title) || fits(text, message)),
    );
    await this.choose(() => alert.choose(choice));
    await this.wait(PAUSE_MS);
  }

  async signIn(): Promise<void> {
    await this.press("Sign in");
    await this.type("Email", account.email);
    await this.type("Password", account.password);
    await this.press("Sign in");
    // What the app wants to be allowed, explained once.
    await this.press("Okay");
    await this.waitFor("end of the questions", () => !this.texts.includes("App permissions"));
  }
}
