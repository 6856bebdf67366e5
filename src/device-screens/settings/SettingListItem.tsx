/*
 * Looks a settings row's type up in a table of components and hands the row's props to the one it
 * finds. A type without an entry draws nothing and leaves a warning in the log.
 */
import { type ComponentType, useEffect } from "react";
import { VornixLogger } from "@/core/logger";
import { DeviceCommandListItem } from "./items/DeviceCommandListItem";
import {
  FirmwareSettingListItem,
  ImageSettingListItem,
  MotionZonesSettingListItem,
  NameSettingListItem,
  NavigationSettingListItem,
  SubscriptionSettingListItem,
  TextSettingListItem,
} from "./items/displayItems";
import type { SettingItemProps } from "./items/itemProps";
import { SelectSettingListItem } from "./items/SelectSettingListItem";
import { SliderSettingListItem } from "./items/SliderSettingListItem";
import { ToggleSettingItem } from "./items/ToggleSettingItem";
import { WifiSettingsListItem } from "./items/WifiSettingsListItem";

const log = new VornixLogger({ name: "SettingListItem" });

/**
 * Keys are the values of settingItem.type. A new kind of row needs an entry here, or it stays off
 * the screen.
 */
const items = new Map<string, ComponentType<SettingItemProps>>([
  ["image", ImageSettingListItem],
  ["name", NameSettingListItem],
  ["motionZones", MotionZonesSettingListItem],
  ["wifi", WifiSettingsListItem],
  ["text", TextSettingListItem],
  ["select", SelectSettingListItem],
  ["command", DeviceCommandListItem],
  ["toggle", ToggleSettingItem],
  ["firmware", FirmwareSettingListItem],
  ["slider", SliderSettingListItem],
  ["subscription", SubscriptionSettingListItem],
  ["navigation", NavigationSettingListItem],
]);

/** A row of a device's settings, drawn as its type says. */
export function SettingListItem({ separator = true, ...props }: SettingItemProps) {
  const { type } = props.settingItem;
  const Item = items.get(type);
  const isUnknown = Item === undefined;
  // Logging in an effect keeps the render free of side effects, and the dependencies keep a mere
  // redraw from repeating the warning.
  useEffect(() => {
    if (isUnknown) log.warn(`Setting item not handled for type ${type}`);
  }, [isUnknown, type]);
  // The default of true took separator out of props, so it has to be passed on by name.
  return Item ? <Item {...props} separator={separator} /> : null;
}
