/*
 * Gestures that the browser tests share: drags with mouse or finger, a pinch, and a tap on a ring.
 * Both drags have the same signature, so a test can loop over tools and run the same steps with
 * each. Playwright's touchscreen only taps, so moving fingers are sent as raw touch events over
 * the DevTools protocol, which ties them to Chromium. Points are in pixels of the viewport.
 */
import { expect, type Locator, type Page } from "@playwright/test";

export interface Point {
  x: number;
  y: number;
}

/** Goes down at a point, rests there, travels and lets go. */
export type Drag = (page: Page, from: Point, dx: number, dy?: number, rest?: number) => Promise<void>;

const STEPS = 12;

export const dragWithMouse: Drag = async (page, { x, y }, dx, dy = 0, rest = 0) => {
  await page.mouse.move(x, y);
  await page.mouse.down();
  await page.waitForTimeout(rest);
  await page.mouse.move(x + dx, y + dy, { steps: STEPS });
  await page.mouse.up();
};

export const dragWithFinger: Drag = async (page, { x, y }, dx, dy = 0, rest = 0) => {
  // Each gesture opens a session of its own and detaches it after the last touch event.
  const session = await page.context().newCDPSession(page);
  // A part of 0 is the start and 1 the full way. The protocol wants an empty list of points when
  // the last finger lifts.
  const touch = (type: "touchStart" | "touchMove" | "touchEnd", part = 0) =>
    session.send("Input.dispatchTouchEvent", {
      type,
      touchPoints: type === "touchEnd" ? [] : [{ x: x + dx * part, y: y + dy * part }],
    });
  await touch("touchStart");
  await page.waitForTimeout(rest);
  for (let step = 1; step <= STEPS; step += 1) await touch("touchMove", step / STEPS);
  await touch("touchEnd");
  await session.detach();
};

/** Two fingers that part from a point, or close in on it. */
export async function pinch(page: Page, { x, y }: Point, way: "open" | "close"): Promise<void> {
  const session = await page.context().newCDPSession(page);
  // Distances of each finger from the middle, so opening takes the two from 40 to 220 pixels
  // apart. The first move repeats the starting gap.
  const gaps = way === "open" ? [20, 50, 80, 110] : [110, 80, 50, 20];
  const touch = (type: "touchStart" | "touchMove", gap: number) =>
    session.send("Input.dispatchTouchEvent", {
      type,
      touchPoints: [-gap, gap].map((dx, id) => ({ x: x + dx, y, id })),
    });
  await touch("touchStart", gaps[0]);
  for (const gap of gaps) await touch("touchMove", gap);
  await session.send("Input.dispatchTouchEvent", { type: "touchEnd", touchPoints: [] });
  await session.detach();
}

export const tools = [
  ["the mouse", dragWithMouse],
  ["a finger", dragWithFinger],
] as const;

export async function centreOf(element: Locator): Promise<Point> {
  const box = await element.boundingBox();
  if (!box) throw new Error(`${element} is not there`);
  return { x: box.x + box.width / 2, y: box.y + box.height / 2 };
}

/** On a busy machine a sheet can pause on its way, and then moves on under the press. */
export async function untilAtRest(element: Locator): Promise<void> {
  let last = "";
  // Compares two readings. The first never matches the empty start, so at least two are needed,
  // 200 milliseconds apart. An element without a box gives "null" twice and counts as resting too.
  const hasStayed = async () => {
    const before = last;
    last = JSON.stringify(await element.boundingBox());
    return last === before;
  };
  await expect.poll(hasStayed, { intervals: [200] }).toBe(true);
}

export const ring = (page: Page, name: string): Locator => page.getByRole("slider", { name, exact: true });

/** Touches the band of a ring, in degrees from its top, clockwise. */
export async function touchRing(page: Page, name: string, degrees: number): Promise<void> {
  const box = await ring(page, name).boundingBox();
  const { x, y } = await centreOf(ring(page, name));
  // The band is taken to lie at 40 percent of the width from the centre. With a width of 200, 0
  // degrees taps 80 above the centre and 90 degrees 80 to its right.
  const radius = 0.4 * (box?.width ?? 0);
  const angle = (degrees * Math.PI) / 180;
  await page.touchscreen.tap(x + radius * Math.sin(angle), y - radius * Math.cos(angle));
}
