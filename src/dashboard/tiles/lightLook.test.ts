/*
 * Lays small changes over one light that is on, dimmable and online, and checks the text key that
 * getLightLine picks; undefined means that it gives no text.
 */
import { getLightLine } from "./lightLook";

const light = {
  device: { isAsleep: false, online: true, updating: false, lightScene: "rainbow" as const },
  isOn: true,
  isDimmable: true,
  hasTimer: false,
};

test.each([
  // The brightness, or the time that is left, shows without a key.
  [{}, undefined],
  [{ hasTimer: true }, undefined],
  [{ isOn: false, hasTimer: true }, undefined],
  [{ isOn: false }, "tiles.light.off"],
  [{ isDimmable: false }, "tiles.light.on"],
  [{ isDimmable: false, hasTimer: true }, "tiles.light.on"],
  [{ band: "music" as const }, "tiles.light.syncToMusic"],
  [{ band: "scene" as const }, "tiles.light.scene.rainbow"],
  [{ band: "scene" as const, hasTimer: true }, undefined],
  [{ device: { ...light.device, isAsleep: true } }, "tiles.siren.activating"],
  [{ device: { ...light.device, isAsleep: true, online: false } }, "tiles.light.offline"],
  [{ device: { ...light.device, online: false, updating: true } }, "tiles.light.updating"],
])("a light with %j says %s", (changes, line) => {
  // The spread is shallow: a case that changes the device replaces it whole, so it has to repeat
  // light.device or lose the other fields.
  expect(getLightLine({ ...light, ...changes })).toBe(line);
});
