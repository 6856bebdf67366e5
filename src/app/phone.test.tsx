import { StackActions } from "@react-navigation/native";
import { act, fireEvent, render, screen } from "@testing-library/react-native";
import { startDemoCloud } from "@tests/support/demoCloud";
import { takeComplaints } from "@tests/support/jestSetup";
import { controlPages, pageParams } from "@tests/support/pageParams";
import { Dimensions } from "react-native";
import { navigationRef } from "@/core/navigation/rootNavigation";
import { DEMO_ACCOUNT } from "@/demo-cloud";
import { App } from "./App";

// Phones have all of the code, so what can't be loaded at once is a fault.
jest.mock("@/common/fetchCode", () => ({
  ...jest.requireActual("@/common/fetchCode"),
  fetchCode: (load: () => Promise<unknown>) => load(),
}));
jest.mock("react-native-safe-area-context", () => ({
  ...jest.requireActual("react-native-safe-area-context"),
  initialWindowMetrics: {
    frame: { x: 0, y: 0, width: 390, height: 844 },
    insets: { top: 47, right: 0, bottom: 34, left: 0 },
  },
}));

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

/** Milliseconds. */
const SOON = 200;
const UNTIL_PICTURE = 1500;

const pass = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));

async function signIn() {
  const press = async (name: string) => {
    fireEvent.press(screen.getByRole("button", { name }));
    await pass(1000);
  };
  await press("Sign in");
  fireEvent.changeText(screen.getByPlaceholderText("Email"), DEMO_ACCOUNT.email);
  fireEvent.changeText(screen.getByPlaceholderText("Password"), DEMO_ACCOUNT.password);
  await pass(100);
  await press("Sign in");
  // The home's pages follow it.
  await pass(4000);
}

let isTurned = false;
async function turnPhone() {
  isTurned = !isTurned;
  const size = { width: isTurned ? 844 : 390, height: isTurned ? 390 : 844, scale: 3, fontScale: 1 };
  act(() => Dimensions.set({ window: size, screen: size }));
  await pass(20);
}

/** What the simulated home can't give to pages that are opened out of turn. */
const EXPECTED = [
  "Failed to fetch activity",
  "Sd card not supported",
  "Device with id 1 not found",
  "The camera doesn't answer",
];
const isFault = (text: string) =>
  !text.startsWith("console.warn") && !EXPECTED.some((part) => text.includes(part));

interface Drawn {
  type: string;
  children: (Drawn | string)[] | null;
}

/** Browsers show a text wherever it stands; a phone ends the app for one that isn't in a `Text`. */
function findLooseTexts({ type, children }: Drawn): string[] {
  return (children ?? []).flatMap((child) => {
    if (typeof child !== "string") return findLooseTexts(child);
    return type === "Text" ? [] : [`<${type}>${child}`];
  });
}

test("every page and every device's controls work on a phone, also when it is turned", async () => {
  const cloud = startDemoCloud({ demoHome: true, signedIn: false });
  render(<App />);
  await pass(2000);
  await signIn();
  expect(navigationRef.getCurrentRoute()?.name).toBe("dashboardRoot");

  const visit = async (name: string, params: object, title = name, ms = SOON) => {
    act(() => navigationRef.dispatch(StackActions.push(name, params)));
    await pass(ms);
    await turnPhone();
    const looseTexts = [screen.toJSON() ?? []].flat().flatMap(findLooseTexts);
    // Some pages lead on, or back, by themselves.
    if (navigationRef.canGoBack()) act(() => navigationRef.dispatch(StackActions.popToTop()));
    await pass(20);
    expect([title, ...looseTexts, ...takeComplaints().filter(isFault)]).toEqual([title]);
    expect([title, navigationRef.getRootState()?.routes.length]).toEqual([title, 1]);
  };

  const params = pageParams(cloud.customer);
  for (const name of navigationRef.getRootState()?.routeNames ?? []) await visit(name, params);
  for (const { name, params: own } of controlPages(cloud.customer)) {
    const isCamera = /camera|doorbell|floodlight/.test(own.deepTileType);
    await visit("deepTile", own, name, isCamera ? UNTIL_PICTURE : SOON);
  }
  // A busy machine takes a while for all of them.
}, 300_000);
