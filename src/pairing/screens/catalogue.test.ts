/*
 * Checks how a catalogue of products becomes the categories on offer, and how found devices are
 * grouped into packs. Products are built through DeviceModelModel, so they have the shape that the
 * code under test expects. The array comparisons also fix the order and number of the results.
 */
import { translations } from "@/content/i18n";
import { registeri18n } from "@/core/i18n";
import { DeviceModelModel } from "@/devices/models/deviceModelDocument";
import { findPacks } from "../flow/packs";
import { toCategories } from "./catalogue";

/**
 * Parsing fills in what is left out: toCategories reads pairing_metadata without a check, and most
 * products here do not give it.
 */
const product = (type: string | undefined, facts: object = {}) => DeviceModelModel.parse({ type, ...facts });

// Categories are merged by their translated label, so the texts must be registered before any test
// runs.
beforeAll(() => registeri18n(translations));

test("products are offered by kind, those of the same name together, and window cameras in any case", () => {
  const categories = toCategories([
    product("pet_feeder"),
    product("light", { icon: "light.svg", pairing_metadata: { default_method: "BT" } }),
    product("bulb"),
    product("power_strip"),
    product("camera", {
      model: ["x-rj582"],
      icon: "window.svg",
      pairing_metadata: { default_method: "QR_SCAN" },
    }),
    product(undefined),
    product("cat_flap"),
  ]);
  // The light and the bulb share the label "Smart Lighting" and become one, with the icon and
  // method of the light, which came first. The power strip and the product without a type are
  // dropped. The camera's model also yields a window camera, with BT in place of the QR_SCAN
  // listed. The cat flap has no translated label and no fixed place, so it comes last under a
  // described name.
  expect(categories).toMatchObject([
    { name: "camera", defaultMethod: "QR_SCAN" },
    { name: "window_camera", types: ["camera"], icon: "window.svg", defaultMethod: "BT" },
    {
      name: "light",
      label: "Smart Lighting",
      types: ["light", "bulb"],
      icon: "light.svg",
      defaultMethod: "BT",
    },
    { name: "pet_feeder" },
    { name: "cat_flap", label: "Cat flap" },
  ]);
});

test("a window camera is never paired by a code, whatever the catalogue says of it", () => {
  const metadata = { default_method: "QR_SCAN", methods: ["QR_SCAN", "BT"] };
  // Both types get the same metadata, so any difference in the result comes from the type.
  const catalogue = ["camera", "window_camera"].map((type) => product(type, { pairing_metadata: metadata }));
  // The window camera has an entry of its own here, so its types name it and not the ordinary
  // camera, as they do when there is none.
  expect(toCategories(catalogue)).toMatchObject([
    { name: "camera", defaultMethod: "QR_SCAN" },
    { name: "window_camera", types: ["window_camera"], defaultMethod: "BT" },
  ]);
});

test("several devices of a type are offered as one where there are others", () => {
  // The index serves as id, so that devices of the same type remain distinct.
  const found = (...types: (string | undefined)[]) =>
    types.map((type, index) => ({ ...product(type), id: String(index), name: "" }));
  const packsOf = (...types: (string | undefined)[]) =>
    findPacks(found(...types)).map(({ type, models }) => `${models.length} ${type}`);
  // Two cameras beside a plug make a pack; the single plug does not.
  expect(packsOf("camera", "plug", "camera")).toEqual(["2 camera"]);
  // With one type alone there is nothing to tell apart, so no pack is made.
  expect(packsOf("camera", "camera")).toEqual([]);
  // Devices without a type are counted together as unknown.
  expect(packsOf(undefined, "camera", undefined)).toEqual(["2 unknown"]);
});
