// Part of `npm run bench`: how fast the dashboard is in homes of several sizes, in a real browser, beside as many views
// that do nothing else. Fails when a frame takes more than 50 ms while a tile is dragged.
import { execFileSync } from "node:child_process";
import { readFile, writeFile } from "node:fs/promises";
import { createServer } from "node:http";
import { extname, join } from "node:path";
import { type BrowserContext, chromium, type Page } from "@playwright/test";
import type { DemoControls } from "../../src/demo-cloud/controls";
import { findChromium } from "../chromium.mjs";
import { buildGallery, readPage } from "../gallery/build";
import { offline } from "../steps.mjs";

/**
 * Both exist in the browser's pages and not in node, so they can be used only inside functions
 * that are handed to a page. `var` is what makes them properties of `globalThis` for the compiler.
 */
declare global {
  var demoCloud: DemoControls;
  /** Resolves with the time at which the first frame for which the test holds was painted. */
  var firstFrame: (test: () => boolean) => Promise<number>;
}

const HOMES = [12, 100, 500];
/**
 * An odd number, so that `middle` picks a true median.
 */
const ROUNDS = 5;
const LONGEST_FRAME = 50;
/**
 * One page of the dashboard holds 15 tiles, so 500 devices fill 34 pages.
 */
const GRID = { columns: 3, rows: 5 };
/**
 * Dealt out in turn. The light comes first, which puts one on the first page for `measurePress` to
 * press.
 */
const PRODUCTS = [
  { model: "HL-BULB-C10", tile: "light" },
  { model: "HP-PLUG-1", tile: "plug" },
  { model: "HN-DOOR-1", tile: "door_window" },
];

interface Figures {
  /** From the start of the page, in milliseconds like the others. */
  complete: number;
  /** From the press to the frame that shows it. */
  press: number;
  /**
   * The longest gap between two frames, from before the touch until half a second after the
   * release.
   */
  longestFrame: number;
}

/** What makes up the page, and what on it is pressed, as selectors. */
interface Parts {
  part: string;
  /**
   * How many must be visible at once for the page to count as complete.
   */
  count: number;
  button: string;
}

const wait = (duration: number) => new Promise((resolve) => setTimeout(resolve, duration));

/**
 * Sorts a copy. Five values give the one at index 2, an even number gives the upper of the middle
 * two, and none gives NaN.
 */
const middle = (values: readonly number[]): number =>
  [...values].sort((a, b) => a - b)[values.length >> 1] ?? Number.NaN;

/** Serves a folder at an address of its own. */
async function serve(folder: string): Promise<string> {
  const types: Readonly<Record<string, string>> = { ".js": "text/javascript", ".svg": "image/svg+xml" };
  const server = createServer(async (request, response) => {
    const { pathname } = new URL(request.url ?? "/", "http://localhost");
    try {
      const body = await readFile(join(folder, pathname === "/" ? "index.html" : pathname));
      response.setHeader("content-type", types[extname(pathname)] ?? "text/html").end(body);
    } catch {
      response.writeHead(404).end();
    }
  });
  // Port 0 lets the system pick a free one. The dashboard and the bare views thus get different
  // origins, each with its own storage.
  await new Promise<void>((resolve) => server.listen(0, "localhost", resolve));
  // Keeps the open server from holding node alive once the measuring is done.
  server.unref();
  const address = server.address();
  return typeof address === "object" ? `http://localhost:${address?.port}/` : "";
}

function build(): void {
  // `EXPO_PUBLIC_` variables are written into the bundle, so the test controls must be switched on
  // here and not when a page opens. A failed export throws and ends the run.
  execFileSync("npx", ["expo", "export", "--platform", "web", "--output-dir", "dist/bench"], {
    env: { ...process.env, ...offline, EXPO_PUBLIC_TEST_CONTROLS: "true" },
    stdio: "pipe",
  });
  buildGallery("dist/bench-views", "tools/bench/bareViews.tsx");
}

/** Runs in every page before its own scripts. */
function prepare(): void {
  globalThis.firstFrame = (test) =>
    new Promise((resolve, reject) => {
      // The timer is not cleared, as rejecting a promise that has already resolved does nothing.
      setTimeout(() => reject(new Error(`Waited in vain for ${test}`)), 20_000);
      const { port1, port2 } = new MessageChannel();
      port1.onmessage = () => resolve(performance.now());
      // The test runs before a frame is painted. The message it posts is handled as a task of its
      // own after that, so the clock is read once the frame is done and not while it is being
      // prepared.
      const look = () => (test() ? port2.postMessage(0) : requestAnimationFrame(look));
      requestAnimationFrame(look);
    });
}

/** Opens the address in a new tab, again and again; the browser has the files by then. */
async function measureStart(context: BrowserContext, address: string, parts: Parts) {
  const times: number[] = [];
  let page = await context.newPage();
  // Runs one round more than it counts: round 0 fills the browser's cache and is left out.
  for (let round = 0; round <= ROUNDS; round++) {
    await page.close();
    page = await context.newPage();
    // Returns as soon as the page begins to load, so that `firstFrame` is watching before the
    // tiles appear. Its time counts from the start of the navigation.
    await page.goto(address, { waitUntil: "commit" });
    const time = await page.evaluate(
      ({ part, count }) =>
        firstFrame(() => {
          const found = [...document.querySelectorAll(part)].map((element) =>
            element.getBoundingClientRect(),
          );
          // Further dashboard pages lie to the right of the window and must not count. The height
          // is not looked at, so 500 bare views count in full although most lie below the window.
          return found.filter(({ left, width }) => width > 0 && left < innerWidth).length === count;
        }),
      parts,
    );
    if (round > 0) times.push(time);
    await wait(1000);
  }
  return { page, complete: middle(times) };
}

async function measurePress(page: Page, { button }: Parts): Promise<number> {
  const times: number[] = [];
  for (let round = 0; round < ROUNDS; round++) {
    const target = page.locator(button).first();
    // Started but not awaited before the click, since the old state and the listener have to be in
    // place when the press comes.
    const change = target.evaluate((element) => {
      const look = () => element.getAttribute("aria-checked");
      const before = look();
      let pressed = Number.NaN;
      // Listens in the capture phase, so that a handler on the element cannot keep the event from
      // it. The event's time is on the same clock as `performance.now()`.
      addEventListener("pointerup", ({ timeStamp }) => (pressed = timeStamp), { capture: true, once: true });
      return firstFrame(() => look() !== before).then((painted) => painted - pressed);
    });
    await target.click();
    times.push(await change);
    await wait(700);
  }
  return middle(times);
}

/** Takes what lies at the top right across the page, over others that make room, and to the page's edge. */
async function measureDrag(page: Page, { part }: Parts): Promise<number> {
  const look = () =>
    page.locator(part).evaluateAll((found) =>
      found.map((element) => {
        const { left, top } = element.getBoundingClientRect();
        return `${element.textContent} ${left} ${top}`;
      }),
    );
  const places = String(await look());
  const session = await page.context().newCDPSession(page);
  const touch = (type: "touchStart" | "touchMove" | "touchEnd", touchPoints: { x: number; y: number }[]) =>
    session.send("Input.dispatchTouchEvent", { type, touchPoints });
  // The first stop lies in the third column: bare views begin at 4, 132 and 260 and are 124 wide,
  // so 320 falls on the third. The stop at 380 is close to the right edge of the 390 wide window.
  const stops = [
    { x: 320, y: 130 },
    { x: 70, y: 500 },
    { x: 200, y: 260 },
    { x: 380, y: 400 },
    { x: 200, y: 260 },
  ];
  // Runs in the page beside the touches and is awaited only after the release. Its listener for
  // `touchend` must be there before the finger lifts, or the loop would not end.
  const frames = page.evaluate(async () => {
    let longest = 0;
    let isDragged = true;
    // The half second after the release takes in the work of dropping the tile.
    addEventListener("touchend", () => setTimeout(() => (isDragged = false), 500), { once: true });
    // `requestAnimationFrame` serves as the executor, so the promise resolves with the frame's
    // timestamp.
    let before = await new Promise(requestAnimationFrame);
    while (isDragged) {
      const now = await new Promise(requestAnimationFrame);
      longest = Math.max(longest, now - before);
      before = now;
    }
    return longest;
  });
  let [at, ...others] = stops;
  if (!at) return Number.NaN;
  await touch("touchStart", [at]);
  await wait(300);
  for (const stop of others) {
    for (let step = 1; step <= 30; step++) {
      // Walks a straight line in 30 steps. Between the first two stops, step 15 is at 195, 315,
      // and step 30 lands on the stop itself.
      const part = step / 30;
      await touch("touchMove", [{ x: at.x + (stop.x - at.x) * part, y: at.y + (stop.y - at.y) * part }]);
      await wait(8);
    }
    at = stop;
    await wait(900);
  }
  await touch("touchEnd", []);
  const longestFrame = await frames;
  // If nothing has moved, the figure is that of an idle page and would pass for a good one.
  if (String(await look()) === places) throw new Error(`Nothing of ${part} was dragged`);
  return longestFrame;
}

/** Signs in and fills the home and its dashboard; afterwards the browser holds the session. */
async function moveIn(context: BrowserContext, address: string, size: number): Promise<void> {
  const page = await context.newPage();
  await page.goto(address);
  await page.getByRole("button", { name: "Sign in" }).click();
  await page.getByPlaceholder("Email").fill("new@halvo.test");
  await page.getByPlaceholder("Password").fill("demo-home-1");
  await page.keyboard.press("Enter");
  await page.getByRole("tab").first().waitFor();
  await page.evaluate(
    ({ count, products, grid: { columns, rows } }) => {
      // The demo cloud's saved state names the account, which is part of the storage key and the
      // location id below.
      const { signedIn } = JSON.parse(localStorage.getItem("demoCloud") ?? "{}").state;
      const tiles = Array.from({ length: count }, (_, index) => {
        const { model = "", tile = "" } = products[index % products.length] ?? {};
        const id = demoCloud.addDevice(model, `Device ${index + 1}`);
        // Index 17 is a door sensor (17 % 3 = 2) in cell 2, so it stands at x 2, y 0 on page 1,
        // the second page.
        const cell = index % (columns * rows);
        return {
          id: `${tile}_${id}`,
          x: cell % columns,
          y: Math.floor(cell / columns),
          page: Math.floor(index / (columns * rows)),
          w: 1,
          h: 1,
          data: { created: "", id, type: tile, props: {} },
          locationId: `${signedIn}-home`,
        };
      });
      localStorage.setItem(`${signedIn}:dashboardTiles`, JSON.stringify(tiles));
      localStorage.setItem("hasSeenRearrangeDashboardSnackbar", "true");
    },
    { count: size, products: PRODUCTS, grid: GRID },
  );
  // The demo cloud keeps its records with a delay.
  await wait(500);
  await page.close();
}

async function measureDashboard(context: BrowserContext, address: string, size: number): Promise<Figures> {
  await moveIn(context, address, size);
  const parts = {
    part: '[data-testid="baseTile_title"]',
    count: Math.min(size, GRID.columns * GRID.rows),
    button: '[data-testid="baseTile_light_primaryIcon"]',
  };
  const { page, complete } = await measureStart(context, address, parts);
  const press = await measurePress(page, parts);
  // Rearranging starts only after the presses are measured, so that they meet the dashboard in its
  // usual state.
  await page.getByRole("button", { name: "Home manager" }).click();
  await page.getByText("Rearrange dashboard").click();
  await wait(1500);
  return { complete, press, longestFrame: await measureDrag(page, parts) };
}

async function measureViews(context: BrowserContext, address: string, size: number): Promise<Figures> {
  const parts = { part: '[data-testid="view"]', count: size, button: '[data-testid="view"]' };
  // The number after the hash tells the page how many views to draw.
  const { page, complete } = await measureStart(context, `${address}#${size}`, parts);
  return { complete, press: await measurePress(page, parts), longestFrame: await measureDrag(page, parts) };
}

build();
const app = await serve("dist/bench");
await writeFile("dist/bench-views/index.html", readPage());
const views = await serve("dist/bench-views");
const browser = await chromium.launch({ executablePath: await findChromium() });

async function inNewBrowser(measure: (context: BrowserContext) => Promise<Figures>): Promise<Figures> {
  // A context has its own storage and cache, so one home's session and tiles do not reach the
  // next. Touch has to be on for the drag.
  const context = await browser.newContext({ viewport: { width: 390, height: 844 }, hasTouch: true });
  // The functions that are handed to pages here ask for it.
  await context.addInitScript("globalThis.__name = (value) => value");
  await context.addInitScript(prepare);
  const figures = await measure(context);
  await context.close();
  return figures;
}

/**
 * The keys pick the figures and the order is that of the printed rows.
 */
const measured = [
  ["complete", "from the start with a session to the complete first page"],
  ["press", "from a press to the changed tile"],
  ["longestFrame", "longest frame while a tile is dragged"],
] as const;
const line = (...[tiles, title, dashboard, bare]: string[]) =>
  console.log(
    `${tiles?.padStart(5)}   ${title?.padEnd(56)}   ${dashboard?.padStart(9)}   ${bare?.padStart(10)}`,
  );

line("tiles", "measured", "dashboard", "bare views");
// Sizes and pages are measured one after another, so that they do not slow each other down.
for (const size of HOMES) {
  const dashboard = await inNewBrowser((context) => measureDashboard(context, app, size));
  const bare = await inNewBrowser((context) => measureViews(context, views, size));
  for (const [figure, title] of measured)
    line(`${size}`, title, `${dashboard[figure].toFixed(0)} ms`, `${bare[figure].toFixed(0)} ms`);
  // Only the dashboard can fail the run; the bare views are there to compare with. Setting the
  // exit code instead of exiting lets the remaining sizes be measured and printed.
  if (dashboard.longestFrame > LONGEST_FRAME) process.exitCode = 1;
}
await browser.close();
