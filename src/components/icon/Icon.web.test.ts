/*
 * Renders one illustration twice into a real DOM page and checks that the ids inside the two
 * drawings never clash, because url(#id) references are looked up in the whole document.
 */
import { act, createElement } from "react";
import { AppRegistry } from "react-native";
import { Theme, ThemeProvider } from "@/content/theme";
import { Icon } from "./Icon";

const floodlight = (key: string) =>
  createElement(Icon, { key, type: "illustration", name: "floodlight", size: 240 });
const Pair = () => createElement(ThemeProvider, { theme: Theme }, floodlight("left"), floodlight("right"));

test("an illustration that shows twice keeps its gradients and clips apart", () => {
  Reflect.set(globalThis, "IS_REACT_ACT_ENVIRONMENT", true);
  const page = document.createElement("div");
  document.body.append(page);
  AppRegistry.registerComponent("pair", () => Pair);
  act(() => AppRegistry.runApplication("pair", { rootTag: page }));

  const ids = Array.from(page.querySelectorAll("[id]"), ({ id }) => id);
  // Without this, a drawing that has no ids at all would pass the uniqueness check.
  expect(ids.length).toBeGreaterThan(4);
  expect(new Set(ids).size).toBe(ids.length);
  for (const picture of page.querySelectorAll("svg")) {
    // Every id that a drawing refers to must be found inside that same drawing.
    const used = Array.from(picture.outerHTML.matchAll(/url\(#([^)]+)\)/g), ([, id]) => id);
    expect(used.filter((id) => !picture.querySelector(`[id="${id}"]`))).toEqual([]);
  }
});
