/*
 * Checks the name that a new device starts with, and how numbers are fitted into names of limited
 * length.
 */
import { DeviceModelModel } from "@/devices/models/deviceModelDocument";
import { numberName, suggestName } from "./firstNames";

const device = (deviceType: string) => ({
  deviceType,
  name: "Biscuit's corner",
  fullModel: DeviceModelModel.parse({ product_name: "Pet Camera" }),
});

test("a new device is called after its product where no place fits; one that is paired anew keeps its name", () => {
  expect(suggestName(device("pet_camera"), false)).toBe("Pet Camera");
  expect(suggestName(device("pet_camera"), true)).toBe("Biscuit's corner");
  expect(suggestName(device("plug"), false)).toBe("Biscuit's corner");
  expect(suggestName(undefined, false)).toBe("");
});

test("a name has room for its number", () => {
  expect(numberName("Bulb", "", 0, 1)).toBe("Bulb");
  // The long name has 31 characters and " 2" leaves room for 28, so the shorter one steps in.
  expect(numberName("Ampoule intelligente de couleur", "Ampoule de couleur", 1, 3)).toBe(
    "Ampoule de couleur 2",
  );
  // Without a shorter name the long one is cut to 27 characters, which makes 30 with " 10".
  expect(numberName("A very long name for one little bulb", "", 9, 12)).toBe(
    "A very long name for one li 10",
  );
});
