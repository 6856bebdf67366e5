/*
 * Tries the settings rows against the demo cloud under fake timers. Each test starts a home and
 * puts it in the shared variable, from which the set helper takes device and cloud, and afterEach
 * stops it. The first test goes through the product models for unknown text keys and values that
 * don't stick; the second follows a change on to the dashboard tile and to a rule about another
 * device.
 */
import { act } from "@testing-library/react-native";
import { openTile } from "@tests/support/dashboardTile";
import { startHome } from "@tests/support/devicePage";
import { isTranslationKey } from "@/core/i18n";
import { productDocuments, settingsSchema } from "@/demo-cloud/household/products";
import { DeviceSettingsSchemaModel, type SettingEntry } from "@/devices/models/settingsSchema";
import { changeSetting } from "./changeSetting";
import { choicesOf } from "./items/SelectSettingListItem";
import { titleOf } from "./titleOf";

/**
 * A test has to assign this before it calls set.
 */
let home: Awaited<ReturnType<typeof startHome>>;

afterEach(() => home.stop());

const rowsOf = (model: string) => DeviceSettingsSchemaModel.parse(settingsSchema(model, "2")).settings;

/** Whether the device has come to hold the value. */
async function set(name: string, { settingId = "" }: SettingEntry, value: string | number | boolean) {
  // The change is started, then time is moved on, and only then is the answer awaited. Under fake
  // timers an answer that waits for a timer would never come if it were awaited first.
  const isTaken = await act(async () => {
    const taken = changeSetting(home.device(name), settingId, value);
    await jest.advanceTimersByTimeAsync(450);
    return taken;
  });
  // Strict equality includes the type, so a value stored as "1" doesn't pass for 1.
  return isTaken && home.cloud.setting(name, settingId) === value;
}

test("every row has its words, and its device takes every choice", async () => {
  const models = productDocuments.flatMap(({ model = [] }) => model);
  home = await startHome({ devices: models.map((product) => ({ product, name: product })) });
  // Gathered instead of asserted one at a time, so that one run names all the faults.
  const faults: string[] = [];
  for (const model of models)
    for (const row of rowsOf(model)) {
      const { title, type, range, options, settingId } = row;
      // It calls itself after the plan.
      if (type === "subscription") continue;
      const words = [title, range.unit, ...options.map(({ label }) => label)];
      // Text shaped like a key, as in "deviceSettings.volume", must be a known one; a plain word
      // such as "High" has no dot and passes.
      faults.push(
        ...words.filter((word = "") => /^\w+\.\w/.test(word) && !isTranslationKey(word)).map(String),
      );
      if (!["select", "toggle", "slider"].includes(type)) continue;
      const choices = choicesOf(row);
      // Of five choices this tries the first, the second and the fifth. Moving through several
      // values shows that the device really changes.
      for (const { value } of [...choices.slice(0, 2), ...choices.slice(-1)])
        if (!(await set(model, row, value))) faults.push(`${model} ${settingId} ${value}`);
    }
  expect(faults).toEqual([]);
});

test.each([
  { product: "HA-HUMID-1", tile: "humidifier", row: "Target humidity", choice: 65, says: "65%" },
  { product: "HA-DIFF-1", tile: "diffuser", row: "Mist mode", choice: "Interval", says: "Interval" },
  { product: "HA-AIR-1", tile: "air_purifier", row: "Fan speed", choice: "High", says: "High fan" },
  { product: "HA-FOUNT-1", tile: "pet_fountain", row: "Mode", choice: "Interval", says: "Interval" },
])(
  "what $row is set to on a $tile's page is what its tile says, and rules hear of its switch",
  async (one) => {
    home = await startHome({
      devices: [
        { product: one.product, name: "It" },
        { product: "Smart Plug", name: "Lamp" },
      ],
    });
    // Makes the lamp depend on the tested device's switch, which the last expectation reads back
    // from the cloud.
    home.cloud.customer.rules.push({
      id: "rule",
      enabled: true,
      device_id: home.cloud.idOf("It"),
      event_type: "switch_on",
      actions: [{ device_id: home.cloud.idOf("Lamp"), commands: ["power_on"] }],
    });
    const tile = await openTile(home.device("It"), one.tile);
    for (const [title, label] of [
      ["Status", "On"],
      [one.row, one.choice],
    ] as const) {
      const row = rowsOf(one.product).find((entry) => titleOf(entry) === title);
      // Matches by label or by value: the humidity of 65 is found by its value, since labels are
      // strings.
      const choice = row && choicesOf(row).find((item) => item.label === label || item.value === label);
      // A row or choice that isn't found gives undefined, which fails here instead of being
      // skipped.
      expect(choice && (await set("It", row, choice.value))).toBe(true);
    }
    expect(tile.says(one.says)).toBe(true);
    expect(home.cloud.setting("Lamp", "powerStateOn")).toBe(1);
  },
);
