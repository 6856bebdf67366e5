/*
 * Renders a `Touchable` into a page and checks that `aria-disabled` appears and goes away with the
 * accessibility state.
 */
import { act, createElement, useState } from "react";
import { AppRegistry } from "react-native";
import { Touchable } from "./Touchable";

/**
 * Disabled in its accessibility state alone, not by the `disabled` prop, so the click still
 * arrives and clears the state.
 */
function Hesitant() {
  const [disabled, setDisabled] = useState(true);
  return createElement(Touchable, { accessibilityState: { disabled }, onPress: () => setDisabled(false) });
}

test("a button that can't be used yet says so for as long as that lasts, though it takes presses", () => {
  Object.assign(globalThis, { IS_REACT_ACT_ENVIRONMENT: true });
  const page = document.body.appendChild(document.createElement("div"));
  AppRegistry.registerComponent("page", () => Hesitant);
  act(() => AppRegistry.runApplication("page", { rootTag: page }));
  const button = page.querySelector("button");
  expect(button?.getAttribute("aria-disabled")).toBe("true");
  act(() => button?.click());
  expect(button?.getAttribute("aria-disabled")).toBeNull();
});
