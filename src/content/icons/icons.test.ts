/*
 * Checks the icons from the outside: names put together at run time or stored in the demo home's
 * documents must lead to a drawing, and the markup must follow the sizes, colours and opacity it
 * is given. The checks on names compare those that fail with an empty list, so a failure shows
 * which ones are missing.
 */
import { productDocuments } from "@/demo-cloud/household/products";
import { getTileIcon, type IconName, icons, toIconName } from ".";

const draw = (name: IconName, parameters = {}) =>
  icons[name]({ width: 24, height: 24, color: "#111111", ...parameters });

const capital = (word: string) => word.charAt(0).toUpperCase() + word.slice(1);

/** Names that screens put together from what the cloud says. */
const assembled = {
  tabs: ["account", "rules", "home", "activity", "devices"].flatMap((tab) => [
    `topNav${capital(tab)}Fill`,
    `topNav${capital(tab)}Outline`,
  ]),
  batteries: ["Charging", "Low", "50", "Full", "Empty"].flatMap((level) => [
    `devicesStatusBattery${level}`,
    `devicesStatusBattery${level}Header`,
  ]),
  "colour bands": [
    ...["night", "rainbow", "reading", "cocktail", "leisure", "soft", "blinking", "rave", "nature"],
    ...["music", "white"],
  ].map((scene) => `${scene}Band`),
  "emergency services": ["police", "fire", "medical"].map((service) => `${service}Badge`),
};

test.each(Object.entries(assembled))("every name built for %s has a drawing", (_subject, names) => {
  expect(names.filter((name) => !toIconName(name))).toEqual([]);
});

test("every icon that the demo home's tiles ask for has a drawing", () => {
  const asked = productDocuments.flatMap(({ tile_config }) =>
    (tile_config ?? []).flatMap((tile) =>
      Object.entries(tile).flatMap(([field, value]) =>
        field.startsWith("icon_") && typeof value === "string" ? [value] : [],
      ),
    ),
  );
  // Without this an empty list, say after a renamed field, would pass the next check unnoticed.
  expect(asked.length).toBeGreaterThan(50);
  expect([...new Set(asked)].filter((key) => !getTileIcon(key))).toEqual([]);
});

test("a tile's key is translated, and one without an icon is not", () => {
  expect(getTileIcon("battery_half")).toBe("devicesStatusBattery50");
  expect(getTileIcon("devicesStatusBatteryLow")).toBe("devicesStatusBatteryLow");
  // Plain objects inherit "constructor" and "toString", so a lookup that reached a prototype would
  // find them.
  for (const key of ["", "Loading", "constructor", "toString", undefined])
    expect(getTileIcon(key)).toBeUndefined();
});

test("a colour from the cloud can't break out of its attribute", () => {
  const markup = draw("radioButtonSelected", { color: '"><script>', accent: '<a href="x">' });
  expect(markup).not.toMatch(/<script|<a /);
});

test("without a second colour a ticked box fades, so that its tick can be seen", () => {
  // A backdrop takes the first colour at half strength when there is no accent; with one, no
  // opacity is written and the tag ends right after the fill.
  expect(draw("checkboxSelected")).toContain('fill="#111111" opacity="0.5"');
  expect(draw("checkboxSelected", { accent: "#ff0000" })).toContain('fill="#ff0000"/>');
});

test("a colour band fills the width it is given and keeps its own height", () => {
  // Called without `draw`, whose 24 by 24 would hide the band's own measures.
  expect(icons.musicBand({ width: "100%" })).toMatch(/^<svg width="100%" height="2" /);
  // A height of 0 counts as given and must not fall back to 2.
  expect(icons.musicBand({ height: 0 })).toMatch(/^<svg width="500" height="0" /);
});

test("only the loading mark and the surveillance camera can be faded", () => {
  expect(draw("loading", { opacity: 0 })?.match(/opacity="0"/g)).toHaveLength(4);
  expect(draw("loading")?.match(/opacity="1"/g)).toHaveLength(4);
  expect(draw("cctv", { opacity: 0.5 })?.match(/opacity="0.5"/g)).toHaveLength(2);
  // Compiled icons ignore opacity, which is also absent from the key of their kept text.
  expect(draw("power", { opacity: 0.5 })).toBe(draw("power"));
});
