/*
 * Parses small records into devices, turns them into tile options, and checks which tiles are
 * offered, what is stored for them and in what order they come. Fixtures pass through the same
 * schemas as makeDevice uses for every device, so a test gives only the fields that it is about.
 * The cases on order share one list of options and differ only in the switches that they set.
 */
import { Device, DeviceModel, DeviceModelModel } from "@/devices";
import type { TileOption } from "../types";
import { getAddTileOptions, getTileStorageData } from "./tileOptions";
import { organizeTileOptions, sortTileOptionsByPriority, type TileOrder } from "./tileOrder";

interface Fixture {
  id?: string;
  name?: string;
  type?: string;
  offline?: boolean;
  custom?: object;
  tiles: object[];
}

function makeDevice({ id = "device", name = id, type, offline = false, custom, tiles }: Fixture): Device {
  const record = DeviceModel.parse({
    vornixDeviceId: id,
    name,
    status: offline ? "OFFLINE" : "ATTACHED",
    custom,
  });
  return new Device(record, DeviceModelModel.parse({ type, tile_config: tiles }));
}

test("a garage controller has a tile for each of its doors", () => {
  const doorTiles = [1, 2].map((doorIndex) => ({
    type: "garage",
    props: { doorIndex },
    condition: `garageDoor${doorIndex}Exists`,
    display_type: "Garage door",
  }));
  // Both door tiles are configured each time; the garage record alone decides which of them are
  // offered.
  const options = (garage: object) =>
    getAddTileOptions([makeDevice({ custom: { garage }, tiles: doorTiles })], []);

  expect(options({ door1: { name: "Left" } })).toHaveLength(1);
  // Door 2 has an empty name, so its option falls back to the display type, "Garage door".
  const both = options({ door1: { name: "Left" }, door2: { name: "", id: 2 } });
  expect(both.map(({ id, displayType }) => [id, displayType])).toEqual([
    ["garage_device_doorIndex-1", "Left"],
    ["garage_device_doorIndex-2", "Garage door"],
  ]);
  // The option ids carry the door to stay apart. What is stored goes back to the plain device id,
  // with the door only in props.
  const stored = both.map(({ data, config }) => getTileStorageData(data, config));
  expect(stored.map(({ id, type, props }) => [id, type, props])).toEqual([
    ["device", "garage", { doorIndex: 1 }],
    ["device", "garage", { doorIndex: 2 }],
  ]);
});

test("nothing is offered that the dashboard can't draw", () => {
  const chime = makeDevice({ tiles: [{ type: "chime" }, { type: "do_not_disturb" }] });
  expect(getAddTileOptions([chime], []).map(({ id }) => id)).toEqual(["do_not_disturb_device"]);
});

test("scenes have tiles where the brand describes them", () => {
  const scene = { scene_id: "7", name: "Movie night" };
  const tile = {
    type: "scene",
    rows: 1,
    columns: 1,
    icon_active: "scene",
    icon_inactive: "scene",
    background_color: "",
    background_color_active: "",
    dashboard_default: false,
    display_type: "Scene",
  };
  // Without a tile description as the fourth argument, the same scene gives no option.
  expect(getAddTileOptions([], [], [scene])).toEqual([]);
  const [option] = getAddTileOptions([], [], [scene], tile);
  expect(option).toMatchObject({
    id: "scene_7",
    displayType: "Scene",
    data: { id: "7", name: "Movie night" },
  });
});

describe("the order of a new dashboard", () => {
  // Everything is shown and nothing is sorted, so each case states just the switches that it
  // turns.
  const plain: TileOrder = {
    showCameras: true,
    showLights: true,
    showSirens: true,
    showPlugs: true,
    showOther: true,
    sortByPriority: false,
    spotlightWithCamera: false,
    groupLightsByName: false,
  };
  const light = { type: "light", features: { dimmable: true } };
  // The keys serve as id and name. Their order matters: Porch 2 stands before Porch 1, and
  // grouping by room must keep it so, while Den moves ahead of both.
  const household: Record<string, Omit<Fixture, "id">> = {
    Plug: { type: "plug", tiles: [{ type: "plug" }] },
    "Porch 2": { type: "light", tiles: [light] },
    Camera: { type: "camera", tiles: [{ type: "liveview" }, { type: "siren" }, light] },
    Den: { type: "light", tiles: [light] },
    "Dark camera": { type: "camera", offline: true, tiles: [{ type: "liveview" }] },
    "Porch 1": { type: "light", tiles: [light] },
  };
  const options = getAddTileOptions(
    Object.entries(household).map(([id, fixture]) => makeDevice({ id, ...fixture })),
    [],
  );
  // Turns an id such as "light_Den" into "light Den"; only the first underscore is replaced.
  const names = (list: readonly TileOption[]) => list.map(({ id }) => id.replace("_", " ")).join(", ");

  test.each<[string, Partial<TileOrder>, string]>([
    [
      "offline devices come last",
      {},
      "plug Plug, light Porch 2, liveview Camera, siren Camera, light Camera, light Den, light Porch 1, liveview Dark camera",
    ],
    [
      "cameras come before lights and plugs",
      { sortByPriority: true },
      "liveview Camera, siren Camera, light Camera, light Porch 2, light Den, light Porch 1, plug Plug, liveview Dark camera",
    ],
    [
      "a camera's light stands beside it, the others together by room",
      { spotlightWithCamera: true, groupLightsByName: true },
      "plug Plug, light Den, light Porch 2, light Porch 1, liveview Camera, light Camera, siren Camera, liveview Dark camera",
    ],
    [
      "a camera's light is one of the lights when it need not stand beside it",
      { groupLightsByName: true },
      "plug Plug, light Camera, light Den, light Porch 2, light Porch 1, liveview Camera, siren Camera, liveview Dark camera",
    ],
    [
      "what is switched off is left out",
      { showCameras: false, showLights: false, showSirens: false },
      "plug Plug",
    ],
  ])("%s", (_, order, expected) => {
    expect(names(organizeTileOptions(options, { ...plain, ...order }))).toBe(expected);
  });

  test("paired devices are placed by their kind alone", () => {
    // The plug has to come last, so the offline camera stands before it here, whereas
    // organizeTileOptions puts that camera at the end.
    expect(names(sortTileOptionsByPriority(options))).toMatch(/^liveview Camera.*plug Plug$/);
  });
});
