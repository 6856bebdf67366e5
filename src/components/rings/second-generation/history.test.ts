/*
 * Checks the picks kept per identifier through the functions that read and write them, and looks
 * into `LocalStorage` directly where the stored text itself matters. The first two tests fill a
 * list and read it back, and the last one plants text that can't be parsed. The colour list of
 * "lamp" is shared between tests, so the first one clears it again.
 */
import { LocalStorage } from "@/common/localStorage";
import {
  addColorHistoryItemByDeviceId,
  addTemperatureHistoryItemByDeviceId,
  getColorHistoryItemsByDeviceId,
  getTemperatureHistoryItemsByDeviceId,
  getTemperatureIndexByDeviceId,
  removeColorHistoryItemByDeviceId,
  setTemperatureIndexByDeviceId,
} from "./history";

test("the last five colours stay, newest first, also when they come at the same time", async () => {
  // The second "#000002" is skipped and not moved to the front, so it drops out in its old place.
  // Colours compare as text, which makes #00000A and #00000a two entries.
  const colors = ["#000001", "#000002", "#000003", "#000002", "#000004", "#000005", "#00000A", "#00000a"];
  await Promise.all(colors.map((color) => addColorHistoryItemByDeviceId("lamp", { color })));

  const history = await getColorHistoryItemsByDeviceId("lamp");
  expect(history.map(({ color }) => color)).toEqual(["#00000a", "#00000A", "#000005", "#000004", "#000003"]);
  expect(await LocalStorage.get("color_history_lamp")).toBe(JSON.stringify(history));
  expect(await getColorHistoryItemsByDeviceId("strip")).toEqual([]);

  await removeColorHistoryItemByDeviceId("lamp");
  expect(await getColorHistoryItemsByDeviceId("lamp")).toEqual([]);
});

test("a temperature counts once, whichever side of the ring it was picked on", async () => {
  const left = { index: 8, color: "#FFFDF6", temperature: 4600 };
  await addTemperatureHistoryItemByDeviceId("lamp", left);
  // Alike means the same kelvin, so the entry with index 8 stays and this one is dropped.
  await addTemperatureHistoryItemByDeviceId("lamp", { ...left, index: 0 });
  expect(await getTemperatureHistoryItemsByDeviceId("lamp")).toEqual([left]);

  expect(await getTemperatureIndexByDeviceId("lamp")).toBe(0);
  await setTemperatureIndexByDeviceId("lamp", 7);
  expect(await getTemperatureIndexByDeviceId("lamp")).toBe(7);
});

test("a list that can't be read is left alone", async () => {
  await LocalStorage.set("color_history_lamp", "[{");
  await expect(getColorHistoryItemsByDeviceId("lamp")).rejects.toThrow(SyntaxError);
  // Parsing fails before the write, which is why the old text survives.
  await expect(addColorHistoryItemByDeviceId("lamp", { color: "#000001" })).rejects.toThrow(SyntaxError);
  expect(await LocalStorage.get("color_history_lamp")).toBe("[{");
});
