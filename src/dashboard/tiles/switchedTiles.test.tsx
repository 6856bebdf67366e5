/*
 * Draws dashboard tiles over a demo cloud and checks what a tile says, what the cloud then holds,
 * and which page a press leads to. openDevice and openGroup start a household, keep it in the
 * shared home and open one tile; a test then presses the tile, changes the cloud or lets time
 * pass. Each test has to start its own home before it touches the cloud or the stores, because
 * afterEach stops the one that is there.
 */
import { NavigationContainer } from "@react-navigation/native";
import { act, fireEvent, render, screen } from "@testing-library/react-native";
import { openTile } from "@tests/support/dashboardTile";
import { settle, startHome } from "@tests/support/devicePage";
import { takeComplaints } from "@tests/support/jestSetup";
import { videoBridge } from "@tests/support/liveVideo";
import { Profiler } from "react";
import { InternetConnectionProvider } from "@/common/InternetConnectionProvider";
import { Theme, ThemeProvider } from "@/content/theme";
import type { Json } from "@/demo-cloud/state";
import { registerVideoBridge } from "@/devices/videoBridge";
import { renderDashboardTile } from "./TileFactory";

let home: Awaited<ReturnType<typeof startHome>>;

afterEach(() => {
  home.stop();
  // The music test registers a bridge of its own; clearing it here keeps it out of the tests that
  // follow.
  registerVideoBridge(undefined);
});

async function openDevice(product: string, type: string, settings: Record<string, Json> = {}) {
  home = await startHome({ devices: [{ product, name: "Desk", settings }] });
  return openTile(home.device("Desk"), type);
}

/**
 * The countdown starts at the moment of the call, so countdown(600) has its full ten minutes left
 * when the tile opens.
 */
const countdown = (seconds: number) => ({
  timers: [{ id: "timer", duration: seconds, createdAt: new Date().toISOString() }],
});
/**
 * Ids count from 1: outlets(true, false) makes outlet "1" on and outlet "2" off.
 */
const outlets = (...states: boolean[]) => ({
  switches: states.map((state, index) => ({ id: String(index + 1), type: "power", label: "", state })),
});

describe("a plug", () => {
  test("is switched by its icon and opened by its tile", async () => {
    const tile = await openDevice("Smart Plug", "plug");
    await tile.pressIcon();
    expect([tile.says("On"), home.cloud.setting("Desk", "powerStateOn")]).toEqual([true, 1]);
    await tile.press();
    expect(tile.route[0]).toBe("deepTile");
  });

  test("that its record calls an outlet has the page of a plug", async () => {
    const tile = await openDevice("Outdoor Plug", "plug");
    await tile.press();
    expect(tile.route).toEqual(["deepTile", expect.objectContaining({ deepTileType: "plug" })]);
  });

  // After a refusal the tile has to say Off again, and the one message names the device and the
  // state that was wanted.
  test("that refuses is as before, and the user is told", async () => {
    const tile = await openDevice("Smart Plug", "plug");
    home.cloud.refuse("updateSettings");
    await tile.pressIcon();
    expect(tile.says("Off")).toBe(true);
    expect(home.told()).toEqual(["Sorry, there was an error turning the Desk ON. Please try again later."]);
    takeComplaints();
  });

  // The plug is off, so its countdown reads "On in". A refused press must leave the 600 seconds
  // running as they were.
  test("keeps its countdown when the cloud refuses to switch it by hand", async () => {
    const tile = await openDevice("Smart Plug", "plug", countdown(600));
    home.cloud.refuse("updateSettings");
    await tile.pressIcon();
    expect(tile.says("On in 10 min ")).toBe(true);
    takeComplaints();
  });

  // The timer lasts 60 seconds. At 58 the cloud flips the plug, and the clock then runs on to 63,
  // past the end. A second flip by the phone would put the plug back where it began, so the last
  // text shows that it turned only once.
  test.each([true, false])(
    "that was on: %s goes the other way at the end of its countdown, once",
    async (isOn) => {
      const tile = await openDevice("Smart Plug", "plug", { ...outlets(isOn), ...countdown(60) });
      // The cloud carries it out a moment earlier than the phone counts.
      await tile.pass(58_000);
      act(() => home.cloud.change("Desk", "switches", outlets(!isOn).switches));
      await tile.pass(5000);
      expect(tile.says(isOn ? "Off" : "On")).toBe(true);
    },
  );

  test("does nothing while the dashboard is being arranged, or while it is offline", async () => {
    home = await startHome({ devices: [{ product: "Smart Plug", name: "Desk" }] });
    // The last argument opens the tile as it is while the dashboard is being arranged: its switch
    // is disabled, and neither press may change the route or the cloud.
    const tile = await openTile(home.device("Desk"), "plug", {}, true);
    expect(screen.getByRole("switch")).toBeDisabled();
    await tile.pressIcon();
    await tile.press();
    expect([tile.route[0], home.cloud.setting("Desk", "powerStateOn")]).toEqual(["home", 0]);
    tile.close();
    const live = await openTile(home.device("Desk"), "plug");
    act(() => home.cloud.change("Desk", "status", "OFFLINE"));
    await live.pressIcon();
    expect([live.says("Offline"), home.cloud.setting("Desk", "powerStateOn")]).toEqual([true, 0]);
    // Offline, the icon does nothing, but the tile still opens a page: deviceLanding instead of
    // deepTile.
    await live.press();
    expect(live.route[0]).toBe("deviceLanding");
  });

  test("isn't switched while it updates", async () => {
    const tile = await openDevice("Smart Plug", "plug", { status: "UPGRADING" });
    await tile.pressIcon();
    expect(home.cloud.setting("Desk", "powerStateOn")).toBe(0);
  });

  test("that leaves the household leaves the dashboard", async () => {
    const tile = await openDevice("Smart Plug", "plug");
    const { devicesStore } = home.stores;
    // Both store calls run inside one act, so React has applied their outcome before the tile is
    // looked for.
    act(() => {
      devicesStore.removeLocalDevice(home.device("Desk").id);
      devicesStore.auditDevices();
    });
    expect(tile.says("Desk")).toBe(false);
  });
});

// A plug with some outlets on counts them, "1 of 2 On", and says plain "On" when all are. The
// power strip says "On" with one of its four outlets on. An update takes the place of the dimmer's
// level.
test.each<{ product: string; type: string; settings: Record<string, Json>; line: string }>([
  { product: "Outdoor Plug", type: "plug", settings: outlets(true, false), line: "1 of 2 On" },
  { product: "Outdoor Plug", type: "plug", settings: outlets(true, true), line: "On" },
  {
    product: "Smart Power Strip",
    type: "power_strip",
    settings: outlets(true, false, false, false),
    line: "On",
  },
  { product: "Wall Switch", type: "switch", settings: { powerStateOn: 1 }, line: "On" },
  {
    product: "Aroma Diffuser",
    type: "diffuser",
    settings: { powerStateOn: 1, "mist.mode": "Interval" },
    line: "Interval",
  },
  {
    product: "Air Purifier",
    type: "air_purifier",
    settings: { powerStateOn: 1, "measure.fanSpeed": 2 },
    line: "Medium fan",
  },
  {
    product: "Dimmer Switch",
    type: "switch",
    settings: { powerStateOn: 1, "light.brightness": 40 },
    line: "40%",
  },
  { product: "Dimmer Switch", type: "switch", settings: { status: "UPGRADING" }, line: "Updating..." },
])("a $product of the kind $type says $line", async ({ product, type, settings, line }) => {
  const tile = await openDevice(product, type, settings);
  expect(tile.says(line)).toBe(true);
});

// The text names the state to come, so a plug that is on reads "Off in", the reverse of the one
// above that was off.
test("a plug that is on says when its countdown ends", async () => {
  const tile = await openDevice("Smart Plug", "plug", { ...outlets(true), ...countdown(600) });
  expect(tile.says("Off in 10 min ")).toBe(true);
});

test("a diffuser keeps to its own countdown, of which its tile says nothing", async () => {
  const tile = await openDevice("Aroma Diffuser", "diffuser", countdown(60));
  expect(tile.says("Off")).toBe(true);
  // 65 seconds go past the end of the 60-second countdown. The diffuser must still be off then, in
  // its tile and in the cloud.
  await tile.pass(65_000);
  expect([tile.says("Off"), home.cloud.setting("Desk", "powerStateOn")]).toEqual([true, 0]);
});

describe("a light", () => {
  test("follows another phone, and is switched by its icon", async () => {
    const tile = await openDevice("Smart Color Bulb", "light", { "light.brightness": 70 });
    // The change arrives through the cloud, as it would from another phone. Once the light is on,
    // its tile shows the stored level of 70 instead of "Off".
    act(() => home.cloud.change("Desk", "light.stateOn", 1));
    expect(tile.says("70%")).toBe(true);
    await tile.pressIcon();
    expect([tile.says("Off"), home.cloud.setting("Desk", "light.stateOn")]).toEqual([true, 0]);
  });

  test("is dimmed by a screen reader's gestures", async () => {
    const tile = await openDevice("Smart Color Bulb", "light", {
      "light.stateOn": 1,
      "light.brightness": 70,
    });
    const level = screen.getByRole("adjustable", { name: "Desk, Brightness", value: { now: 70 } });
    // One decrement is a step of 10, from 70 to 60. The second that passes next lets the new level
    // reach the cloud before it is read.
    fireEvent(level, "accessibilityAction", { nativeEvent: { actionName: "decrement" } });
    await tile.pass(1000);
    expect([tile.says("60%"), home.cloud.setting("Desk", "light.brightness")]).toEqual([true, 60]);
  });

  test("in its old mode lets this phone's music begin, and ends it with another mode", async () => {
    const stop = jest.fn();
    // The cloud reports music only a second after start is called. Until then the light is still
    // in colour mode, and that old mode must not be taken as a reason to stop the music.
    const start = async () => {
      await new Promise((resolve) => setTimeout(resolve, 1000));
      home.cloud.change("Desk", "light.mode", "music");
    };
    registerVideoBridge({ ...videoBridge(), createMusicSync: () => ({ start, stop }) });
    const tile = await openDevice("Smart Color Bulb", "light", {
      "light.stateOn": 1,
      "light.mode": "colour",
    });
    // The promise is not awaited, because start ends only after the second that tile.pass lets go
    // by.
    act(() => void home.device("Desk").startSyncToMusic());
    await tile.pass(2000);
    expect([tile.says("Sync to Music"), stop.mock.calls.length]).toEqual([true, 0]);
    // A mode other than music, coming from the cloud, ends the sync, and stop may be called just
    // once.
    act(() => home.cloud.change("Desk", "light.mode", "white"));
    expect(stop).toHaveBeenCalledTimes(1);
  });

  test("of a camera is its spotlight", async () => {
    const tile = await openDevice("Floodlight Camera", "light");
    await tile.press();
    expect(tile.route[1]).toMatchObject({ deepTileType: "camera", screen: "Light" });
  });
});

describe("a group", () => {
  // Each settings object makes one member, named "Member 1", "Member 2" and so on; an empty object
  // makes a member with the product's default settings.
  async function openGroup(product: string, type: string, ...members: Record<string, Json>[]) {
    const names = members.map((_, index) => `Member ${index + 1}`);
    home = await startHome({
      devices: members.map((settings, index) => ({ product, name: names[index], settings })),
      groups: [{ name: "Together", type, members: names }],
    });
    return openTile(home.group("Together"), type);
  }
  // Reads the setting from every device in the cloud. That is the whole group, since openGroup
  // adds no others.
  const states = (settingId: string) =>
    home.cloud.customer.devices.map(({ name }) => home.cloud.setting(name, settingId));

  // One of the two members is on, which is enough for the press to mean off: both end at 0, and
  // the one that was off isn't turned on.
  test("with some members on goes off as a whole", async () => {
    const tile = await openGroup("Smart White Bulb", "light_group", { "light.stateOn": 1 }, {});
    await tile.pressIcon();
    expect([states("light.stateOn"), tile.says("All off")]).toEqual([[0, 0], true]);
  });

  test("tells how many members refused, and shows them as they were", async () => {
    const tile = await openGroup("Smart Plug", "plug_group", {}, {}, {});
    home.cloud.refuse("updateDeviceGroupSetting");
    await tile.pressIcon();
    expect(home.told()).toEqual([
      "Sorry, there was an error updating 3 of the devices in the group. Please try again later.",
    ]);
    expect(tile.says("All off")).toBe(true);
    takeComplaints();
  });

  // One member is offline and the other updates, so none can be switched, and the line names both
  // reasons.
  test("out of reach does nothing", async () => {
    const tile = await openGroup("Smart Plug", "plug_group", { status: "OFFLINE" }, { status: "UPGRADING" });
    await tile.pressIcon();
    expect([tile.says("Offline/Updating"), states("powerStateOn")]).toEqual([true, [0, 0]]);
  });

  test("ends its countdown in the state that it was set for", async () => {
    const tile = await openGroup("Smart Plug", "plug_group", outlets(true), outlets(true));
    const group = home.group("Together");
    await act(async () => void group.createTimer(60, true, "powerStateOn"));
    await tile.pass(30_000);
    // Half of the 60 seconds are gone, and the remaining 30 still read as 1 min.
    expect(tile.says("Off in 1 min ")).toBe(true);
    // Member 1 goes off early. If the end of the countdown flipped each member instead of setting
    // them all off, this one would come back on at 60 seconds.
    act(() => home.cloud.change("Member 1", "switches", outlets(false).switches));
    await tile.pass(35_000);
    expect(tile.says("All off")).toBe(true);
  });
});

test("a change of one device draws its tile alone", async () => {
  const names = ["Desk", "Shelf"];
  home = await startHome({ devices: names.map((name) => ({ product: "Smart Plug", name })) });
  const drawn: string[] = [];
  render(
    <ThemeProvider theme={Theme}>
      <InternetConnectionProvider>
        <NavigationContainer>
          {names.map((name) => (
            <Profiler key={name} id={name} onRender={(id) => drawn.push(id)}>
              {renderDashboardTile({ created: "", id: home.device(name).id, type: "plug", props: {} }, false)}
            </Profiler>
          ))}
        </NavigationContainer>
      </InternetConnectionProvider>
    </ThemeProvider>,
  );
  await settle();
  // The first drawing has put both names in the list. It is emptied in place, because the Profiler
  // callbacks push to this same array.
  drawn.length = 0;
  act(() => home.cloud.change("Shelf", "powerStateOn", 1));
  // A tile may draw more than once for one change, so only the different names count.
  expect([...new Set(drawn)]).toEqual(["Shelf"]);
});
