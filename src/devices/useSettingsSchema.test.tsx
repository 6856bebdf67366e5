import { act, render, screen } from "@testing-library/react-native";
import { appStores } from "@tests/support/appStores";
import { startDemoCloud } from "@tests/support/demoCloud";
import { takeComplaints } from "@tests/support/jestSetup";
import { observer } from "mobx-react-lite";
import { Text } from "react-native";
import type { CloudOperation } from "@/core/sdk/operations";
import { VornixSdk } from "@/core/sdk/vornixSdk";
import { Alert } from "@/platform/alert";
import type { Device } from "./Device";
import { getLoadStats } from "./schemaLoadStats";
import { useSettingsSchema } from "./useSettingsSchema";

/** A page's place in the navigator, on which the test can put another page. */
class Place {
  readonly goBack = jest.fn();
  private readonly listeners = new Set<{ event: string; listener: () => void }>();

  isFocused = () => true;

  addListener = (event: string, listener: () => void) => {
    const entry = { event, listener };
    this.listeners.add(entry);
    return () => void this.listeners.delete(entry);
  };

  tell(event: "focus" | "blur"): void {
    for (const entry of [...this.listeners]) if (entry.event === event) entry.listener();
  }
}

const Page = observer(({ device, place, name }: { device: Device; place: Place; name: string }) => {
  const { settingsSchema, loading } = useSettingsSchema(place, device, "deviceSettings.noAudioFound", name);
  return <Text>{loading ? "loading" : `${settingsSchema?.settings.length} settings`}</Text>;
});

async function open(product: string, name: string, lost?: CloudOperation) {
  const cloud = startDemoCloud({ devices: [{ product }] });
  if (lost) cloud.lose(lost);
  const { devicesStore } = appStores();
  await act(() => devicesStore.fetchDeviceList());
  const place = new Place();
  render(<Page device={devicesStore.devices[0]} place={place} name={name} />);
  return place;
}

const wait = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));

let alert: jest.SpyInstance<void, Parameters<typeof Alert.alert>>;

beforeEach(() => {
  // React works through its queue with these.
  jest.useFakeTimers({ doNotFake: ["setImmediate", "queueMicrotask"] });
  alert = jest.spyOn(Alert, "alert").mockImplementation();
});

afterEach(() => {
  jest.restoreAllMocks();
  jest.useRealTimers();
});

test("a page shows its settings as soon as they are there", async () => {
  const place = await open("HC-IN-1", "Found");
  place.tell("focus");
  expect(screen.getByText("loading")).toBeTruthy();
  await wait(100);
  expect(screen.getByText(/^\d+ settings$/)).toBeTruthy();
  await wait(20_000);
  expect(alert).not.toHaveBeenCalled();
  expect(getLoadStats("Found")).toMatchObject({ successful: 1, timeouts: 0 });
});

test("a lost answer costs the page a moment, not its settings", async () => {
  await open("HC-IN-1", "Lost", "getDeviceSettingsForBrandModelVersion");
  await wait(500);
  expect(screen.getByText("loading")).toBeTruthy();
  await wait(1000);
  expect(screen.getByText(/^\d+ settings$/)).toBeTruthy();
  takeComplaints();
});

describe("when the cloud has no settings for the product", () => {
  const ask = () =>
    jest.spyOn(VornixSdk, "getDeviceSettingsForBrandModelVersion").mockResolvedValue({ found: 0, docs: [] });

  test("the page asks once, says so after ten seconds and goes back", async () => {
    const asked = ask();
    const place = await open("HC-IN-1", "Missing");
    await wait(9900);
    expect(alert).not.toHaveBeenCalled();
    await wait(200);
    expect(asked).toHaveBeenCalledTimes(1);
    const [, message, buttons] = alert.mock.lastCall ?? [];
    expect(message).toContain("Success Rate: 0/1");
    buttons?.[0].onPress?.();
    expect(place.goBack).toHaveBeenCalled();
    takeComplaints();
  });

  test("a page that was left says nothing", async () => {
    ask();
    const place = await open("HC-IN-1", "Left");
    await wait(9000);
    place.tell("blur");
    await wait(9000);
    expect(alert).not.toHaveBeenCalled();
    expect(getLoadStats("Left")).toEqual({ successful: 0, timeouts: 0 });
    takeComplaints();
  });
});
