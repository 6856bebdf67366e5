/*
 * Shows dashboard tiles as the app itself draws them, fed by a made-up household in the demo
 * cloud. The tables of states, lamps, moments and groups describe the devices; signIn turns them
 * into records, restarts the demo cloud with them and signs in through the app's own stores.
 * Household shares that one sign-in among the pages and hands the root store to a draw function.
 * The draw functions find their devices again by name or by tile type, so the names in the tables
 * are also lookup keys.
 */
import { when } from "mobx";
import { Observer } from "mobx-react-lite";
import { type ReactNode, use, useState } from "react";
import { StyleSheet, useWindowDimensions, View } from "react-native";
import { addFeatures } from "@/app/features";
import { RootStoreProvider, setupRootStore } from "@/app/rootStore";
import { InternetConnectionProvider } from "@/common/InternetConnectionProvider";
import type { RootStore } from "@/core/rootStore";
import { getConfigTileScene, getTileStorageData, renderDashboardTile } from "@/dashboard";
import type { TileConfig, TileOption } from "@/dashboard/types";
import { demoInternals } from "@/demo-cloud";
import { newCustomer, settle } from "@/demo-cloud/household/customers";
import { type Changes, newDevice } from "@/demo-cloud/household/devices";
import type { ProductDocument } from "@/demo-cloud/household/productParts";
import { productDocuments } from "@/demo-cloud/household/products";
import type { DeviceRecord } from "@/demo-cloud/state";
import { NavigationContainer } from "@/platform/navigationContainer";
import { Case, Cases } from "./frame";

/**
 * Used twice, to create the customer and to sign in as that customer, so both have to read the
 * same object.
 */
const ACCOUNT = { email: "tiles@halvo.test", password: "tiles-home-1" };
const COLUMNS = 3;
/**
 * Goes into the row's style and into the width of a tile; with two separate values, three tiles
 * would no longer fill a row.
 */
const GAP = 8;

const styles = StyleSheet.create({ row: { flexDirection: "row", flexWrap: "wrap", gap: GAP } });

/**
 * Works out what "on" means for a product. The first action config names the setting and its
 * active value, or 1 if it gives none; a product without a toggle gets no such entry. Devices with
 * outlets get each one switched on, with the outlet's other fields kept.
 */
function switchedOn({ action_config: [actions] = [] }: ProductDocument, { switches }: DeviceRecord): Changes {
  const { toggle_setting_id, toggle_setting_values } = actions ?? {};
  return {
    ...(toggle_setting_id && { [toggle_setting_id]: toggle_setting_values?.active ?? 1 }),
    ...(Array.isArray(switches) && {
      switches: switches.map((outlet) => ({ ...(outlet as object), state: true })),
    }),
  };
}

/** What a tile can show, as changes of a device fresh out of its box. */
const STATES: Readonly<Record<string, (on: Changes) => Changes>> = {
  // No changes at all: the tile shows the device just as newDevice makes it.
  off: () => ({}),
  on: (on) => on,
  // A function, so the timer is stamped when the household is built and not when the module loads.
  counting: (on) => ({
    ...on,
    timers: [{ id: "powerStateOn", createdAt: new Date().toISOString(), duration: 900 }],
  }),
  // Leaves out the "on" changes, while the updating state below keeps them.
  offline: () => ({ status: "OFFLINE" }),
  updating: (on) => ({ ...on, status: "UPGRADING" }),
  "low battery": (on) => ({
    ...on,
    batteryLevel: 12,
    powerSource: 1,
    deviceActive: true,
    battery: { batteryStatus: "LOW" },
  }),
};

/**
 * The extra changes are spread last, so they win over the two settings given here.
 */
const lamp = (brightness: number, more: Changes): Changes => ({
  "light.stateOn": 1,
  "light.brightness": brightness,
  ...more,
});
const colored = (brightness: number, color: string) =>
  lamp(brightness, { "light.mode": "colour", "light.color": color });
const white = (brightness: number, colorTemp: number) => lamp(brightness, { "light.colorTemp": colorTemp });
const scene = (name: string) => lamp(60, { "light.mode": "scene", "light.scene": name });

/**
 * Each key becomes the device's name, by which drawLamps picks it out of the store again.
 */
const LAMPS: Readonly<Record<string, Changes>> = {
  Amber: colored(90, "#FFB347"),
  Red: colored(70, "#FF3B30"),
  Green: colored(60, "#34C759"),
  Blue: colored(45, "#007AFF"),
  "Pale blue": colored(100, "#D6E4FF"),
  "Very low": colored(3, "#AF52DE"),
  "Warm white": white(50, 2700),
  "Cool white": white(75, 6500),
  Bedtime: scene("night"),
  Party: scene("rainbow"),
  Music: lamp(60, { "light.mode": "music" }),
};

/**
 * Holds all seven days, so a meal planned with it falls on whichever day the gallery is opened.
 */
const today = ["Sun", "Mon", "Tue", "Wed", "Thu", "Fri", "Sat"];
/**
 * Local time in seconds, hence the division of the milliseconds. Months count from zero in this
 * constructor.
 */
const firedAt = new Date(2026, 5, 2, 21, 5).getTime() / 1000;
const countdown = { id: "timer", createdAt: new Date().toISOString(), duration: 900 };
/**
 * Turns hours into milliseconds: 23.99 becomes 86,364,000, which is 36 seconds short of a full
 * day, so that meal is nearly always still to come. Without hours, the plan is empty.
 */
const fed = (feedingState: string, ...hours: number[]): Changes => ({
  "petFeeder.feedingState": feedingState,
  "petFeeder.mealPlan": hours.map((hour) => ({ days: today, meal_time_offset_ms: hour * 3_600_000 })),
});

/** What devices tell only now and then. */
const MOMENTS: Readonly<Record<string, readonly [product: string, changes: Changes]>> = {
  "Looks away": ["HC-IN-1", { privacyMode: true }],
  "Away, gone": ["HC-IN-1", { privacyMode: true, status: "OFFLINE" }],
  Charging: ["HC-BAT-1", { batteryLevel: 50, powerSource: 2 }],
  "On its last": ["HC-BAT-1", { batteryLevel: 4, powerSource: 2 }],
  "Door alarm": ["HN-DOOR-1", { powerStateOn: 1, "sensor.time": firedAt }],
  Leak: ["HN-WATER-1", { waterLeak: { state: "leak", time: firedAt } }],
  Drained: ["HN-WATER-1", { status: "OFFLINE", "battery.batteryStatus": "EMPTY" }],
  "Closes soon": ["HG-OPEN-1", { "garage.state": "open", timers: [countdown] }],
  "Fed next": ["HA-FEED-1", fed("Done", 23.99)],
  "Is being fed": ["HA-FEED-1", fed("Feeding")],
  "Has been fed": ["HA-FEED-1", fed("Done")],
  Silent: ["HC-CHIME-1", { doNotDisturbState: true }],
};

/**
 * The numbers are the powerStateOn that each scene asks of the "Door alarm" device. That one is
 * created with 1, so the first scene finds it as wanted and the second would change it.
 */
const SCENES = { "Is as wanted": 1, "Would change": 0 };

type Members = readonly Changes[];
const off: Changes = {};
const gone: Changes = { status: "OFFLINE" };
/**
 * Carries both a power state and an outlet list, so the same changes serve plugs and switches.
 */
const on: Changes = { powerStateOn: 1, switches: [{ id: "1", type: "power", label: "Outlet", state: true }] };
const dimmed = (level: number): Changes => ({ powerStateOn: 1, "light.brightness": level });

/**
 * For each product and group type, group names lead to one set of changes per member. The names
 * become ids in signIn, so they have to differ across the whole table, not just within one
 * product.
 */
const GROUPS: readonly (readonly [
  product: string,
  type: string,
  members: Readonly<Record<string, Members>>,
])[] = [
  [
    "HL-BULB-C10",
    "light_group",
    {
      "Same red": [colored(60, "#FF3B30"), colored(60, "#FF3B30"), colored(60, "#FF3B30")],
      "Two levels": [colored(30, "#FFB347"), colored(60, "#FFB347")],
      "Two colours": [colored(60, "#FFB347"), colored(60, "#007AFF")],
      "One is gone": [colored(60, "#34C759"), gone],
      "All are gone": [gone, gone],
      "All are off": [off, off],
      "One is on": [white(50, 2700), off],
      "Same scene": [scene("night"), scene("night")],
      "Two scenes": [scene("night"), scene("rainbow")],
      White: [white(50, 2700), white(50, 2700)],
    },
  ],
  [
    "HP-PLUG-1",
    "plug_group",
    {
      "All are on": [on, on],
      "Some are on": [on, on, off],
      "Plugs off": [off, off],
      "One plug gone": [on, gone],
    },
  ],
  [
    "HS-DIMMER-1",
    "switch_group",
    {
      "Same level": [dimmed(40), dimmed(40)],
      "Other levels": [dimmed(40), dimmed(80)],
      "Dimmers off": [off, off],
      "Dimmers gone": [gone, gone],
    },
  ],
  ["HS-SWITCH-1", "switch_group", { "Switches on": [on, on], "Switches mixed": [on, off] }],
];

/** A household with every product in every state, with lamps in many colours, and with groups. */
async function signIn() {
  const customer = newCustomer({ ...ACCOUNT, firstName: "Tess", lastName: "Tiles", emailVerified: true });
  // One device per product and state, in the order of STATES. The inner newDevice is only there
  // for switchedOn to read its outlets from. No name is given, since drawStates tells these
  // devices from the others by their default name.
  const devices = productDocuments.flatMap((document) => {
    const [model = ""] = document.model ?? [];
    return Object.values(STATES).map((change) =>
      newDevice(model, undefined, change(switchedOn(document, newDevice(model)))),
    );
  });
  const lamps = Object.entries(LAMPS).map(([name, changes]) => newDevice("HL-BULB-C10", name, changes));
  const moments = Object.entries(MOMENTS).map(([name, [product, changes]]) =>
    newDevice(product, name, changes),
  );
  // The member records are created once here and then used twice: as devices of the home and, by
  // their ids, as members of the group.
  const groups = GROUPS.flatMap(([product, type, groupsOfType]) =>
    Object.entries(groupsOfType).map(([name, members]) => ({
      name,
      type,
      members: members.map((changes) => newDevice(product, `Member of ${name}`, changes)),
    })),
  );
  settle(customer, [
    {
      name: "Home",
      devices: [...devices, ...lamps, ...moments, ...groups.flatMap(({ members }) => members)],
    },
  ]);
  // Added to the customer before the restart below, which is what hands the customer to the demo
  // cloud.
  customer.groups = groups.map(({ name, type, members }) => ({
    _id: name,
    name,
    type,
    accountId: customer.accountId,
    devices: members.map(({ vornixDevice_ObjectId }) => vornixDevice_ObjectId),
    timers: [],
  }));
  // Found by its key in MOMENTS. If that key is renamed, the scenes are left without a device id,
  // and no error tells.
  const [alarm] = moments.filter(({ name }) => name === "Door alarm");
  customer.scenes = Object.entries(SCENES).map(([name, powerStateOn]) => ({
    scene_id: name,
    name,
    actions: [{ device_id: alarm?.vornixDeviceId, target_state: JSON.stringify({ powerStateOn }) }],
  }));
  demoInternals.conditions.latencyMs = 0;
  demoInternals.cloud.restart({ customers: [customer], due: [], codes: [] });
  // The order matters: the stores are set up against the restarted cloud, the environment has to
  // settle before the config is fetched, and the sign-in comes last.
  const { rootStore } = addFeatures(await setupRootStore());
  await when(() => !rootStore.configStore.isChangingEnvironment);
  await rootStore.configStore.fetchAppConfig();
  await rootStore.authenticationStore.authenticateByEmail("halvo", ACCOUNT.email, ACCOUNT.password);
  return rootStore;
}

/**
 * One promise for the module, so going from page to page doesn't build the household and sign in
 * again.
 */
let signedIn: ReturnType<typeof signIn> | undefined;

function Household({ children }: { children: (rootStore: RootStore) => ReactNode }) {
  // The initialiser keeps the same promise over all renders of this component. The hook below
  // suspends until it settles, so a promise made anew in each render would keep the page waiting.
  const [start] = useState(() => {
    signedIn ??= signIn();
    return signedIn;
  });
  const rootStore = use(start);
  return (
    <RootStoreProvider value={rootStore}>
      <InternetConnectionProvider>
        <NavigationContainer>
          <Cases>
            <Observer>{() => <>{children(rootStore)}</>}</Observer>
          </Cases>
        </NavigationContainer>
      </InternetConnectionProvider>
    </RootStoreProvider>
  );
}

/** A tile as large as the grid of a phone draws it. */
function Tile({
  data,
  config,
  editing = false,
}: {
  data: TileOption["data"];
  config: TileConfig;
  editing?: boolean;
}) {
  const { width } = useWindowDimensions();
  // Takes off 12 at both sides and the gaps between the columns. A window 360 wide leaves (360 -
  // 24 - 16) / 3, about 106.7, and the height is a tenth more.
  const side = (width - 2 * 12 - (COLUMNS - 1) * GAP) / COLUMNS;
  return (
    <View style={{ width: side, height: side * 1.1 }}>
      {renderDashboardTile(getTileStorageData(data, config), editing)}
    </View>
  );
}

/** Every tile of the products whose main tile has one of the types, in all states. */
function drawStates({ devicesStore }: RootStore, types: readonly string[]) {
  // The default name keeps out lamps, moments and group members, which all have names of their
  // own. Only the first tile config decides whether a product belongs on the page.
  const devices = devicesStore.devices.filter(
    ({ name, fullModel }) =>
      name === fullModel?.defaultName && types.includes(fullModel.tile_config[0]?.type ?? ""),
  );
  return [...new Set(devices.map(({ model }) => model))].flatMap((model) => {
    // Taken in the store's order, which has to match STATES for the caption to fit. The second
    // one, "on", is drawn once more in arranging mode.
    const states = devices.filter((device) => device.model === model);
    // All tiles of the product get a case, not just the one that matched. The props are part of
    // the key because two configs may share a type.
    return (states[0]?.fullModel?.tile_config ?? []).map((config) => (
      <Case
        key={`${model}${config.type}${JSON.stringify(config.props)}`}
        name={`${model} ${config.type}: ${Object.keys(STATES).join(", ")}, arranging`}
      >
        <View style={styles.row}>
          {states.map((device) => (
            <Tile key={device.id} config={config} data={device} />
          ))}
          {states[1] && <Tile config={config} data={states[1]} editing />}
        </View>
      </Case>
    ));
  });
}

const drawNamed = ({ devicesStore }: RootStore, names: object) =>
  devicesStore.devices
    .filter(({ name }) => name in names)
    .flatMap((device) => {
      // Takes the first tile that isn't a chime; a device without such a tile is left out.
      const config = device.fullModel?.tile_config.find(({ type }) => type !== "chime");
      return config ? [<Tile key={device.id} config={config} data={device} />] : [];
    });

const drawLamps = (rootStore: RootStore) => <View style={styles.row}>{drawNamed(rootStore, LAMPS)}</View>;

const drawMoments = (rootStore: RootStore) => {
  // Comes from the app config that signIn has fetched. Without it, only the devices are drawn and
  // the scenes are skipped.
  const { defaultSceneTile } = rootStore.configStore;
  return (
    <View style={styles.row}>
      {drawNamed(rootStore, MOMENTS)}
      {defaultSceneTile &&
        rootStore.scenesStore.scenes.map(({ scene_id, name }) => {
          const { config, data } = getConfigTileScene(defaultSceneTile, scene_id, name);
          return <Tile key={scene_id} config={config} data={data} />;
        })}
    </View>
  );
};

/**
 * A group whose product isn't known yields undefined here, for which React draws nothing.
 */
const drawGroups = ({ groupsStore }: RootStore) => (
  <View style={styles.row}>
    {groupsStore.groups.flatMap((group) =>
      group.fullModel?.tile_config.map((config) => <Tile key={group.id} config={config} data={group} />),
    )}
  </View>
);

/**
 * Returns a component and doesn't render yet, so the sign-in starts only when a page is opened.
 */
const pageOf =
  (...types: string[]) =>
  () => <Household>{(rootStore) => drawStates(rootStore, types)}</Household>;

export const tiles = {
  "tiles of lights": pageOf("light", "light_strip"),
  "tiles of lamps in colours": () => <Household>{drawLamps}</Household>,
  "tiles of moments": () => <Household>{drawMoments}</Household>,
  "tiles of groups": () => <Household>{drawGroups}</Household>,
  "tiles of outlets": pageOf("plug", "power_strip", "switch"),
  "tiles of cameras": pageOf("liveview", "recorder"),
  "tiles of sensors": pageOf(
    "door_window",
    "water_flood",
    "siren",
    "do_not_disturb",
    "garage",
    "garage_door",
    "settings",
  ),
  "tiles of appliances": pageOf(
    "air_purifier",
    "diffuser",
    "pet_fountain",
    "pet_feeder",
    "humidifier",
    "smart_scale",
  ),
};
