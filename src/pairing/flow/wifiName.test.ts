/*
 * "5g" in any case marks the band; "2.4G" doesn't contain it.
 */
import { isFiveGigahertz } from "./wifiName";

test("a network of the fast band is known by its name", () => {
  expect(["Home 5G", "home-5ghz", "Home", "Home 2.4G"].map(isFiveGigahertz)).toEqual([
    true,
    true,
    false,
    false,
  ]);
});
