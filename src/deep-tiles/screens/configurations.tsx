/*
 * Decides which types have a control page and what each page holds. Two tables, one for devices
 * and one for groups, map a type to the test for its power button, and a type without an entry has
 * no page. The create functions look the type up and return a function, or undefined if there is
 * none; the screen calls that function while rendering to get the header and the tabs.
 */
import type { ReactElement } from "react";
import { DeepTileTypes } from "@/core/enums";
import type { ControlPageType } from "@/dashboard";
import type { Device, Group } from "@/devices";
import type { BaseGroupActionTranslator } from "@/devices/control";
import { LightFeatures, LightWorkMode } from "@/devices/enums";
import { isDimmable } from "@/devices/helpers";
import { CreateCustomTabBar, type TabBarData } from "../tabs/tabBarFactory";
import { DeepTileGenericHeader } from "./DeepTileGenericHeader";

/** What the frame of a control page holds. */
export interface DeepTileConfiguration {
  header: ReactElement;
  tabBarData: TabBarData;
  /** Live, and as large as the window lets it be. */
  hasPicture?: boolean;
}

interface DeviceArguments {
  device: Device;
  deepTileType: string;
}

interface GroupArguments {
  group: Group;
  deepTileType: string;
  translator: BaseGroupActionTranslator;
  /** Groups have a countdown. */
  displayTimer: boolean;
}

type DeviceConfiguration = (page: DeviceArguments) => DeepTileConfiguration;
type GroupConfiguration = (page: GroupArguments) => DeepTileConfiguration;

const never = () => false;
const always = () => true;
/**
 * One of the three features is enough. A light that has none of them gets no power button in its
 * header.
 */
const isTunable = (device: Device) =>
  [LightFeatures.COLOR_MODE, LightFeatures.COLOR_TEMP, LightFeatures.BRIGHTNESS].some((feature) =>
    device.supportsFeature(feature),
  );

/** Which devices can be switched off from the header. A type that is missing here has no control page. */
const DEVICES: Readonly<Partial<Record<string, (device: Device) => boolean>>> = {
  [DeepTileTypes.PLUG]: never,
  [DeepTileTypes.POWER_STRIP]: always,
  [DeepTileTypes.SWITCH]: isDimmable,
  [DeepTileTypes.LIGHT_STRIP]: always,
  [DeepTileTypes.LIGHT]: isTunable,
  [DeepTileTypes.DEFAULT_CAMERA]: never,
  [DeepTileTypes.BABY_MONITOR]: never,
  [DeepTileTypes.PET_CAMERA]: never,
  [DeepTileTypes.FLOODLIGHT_CAMERA]: never,
  [DeepTileTypes.DOORBELL_CAMERA]: never,
} satisfies Record<ControlPageType, unknown>;

/**
 * Sets hasPicture, which gives the page the camera frame. A camera type that is in DEVICES but
 * missing here would still open, only at column width.
 */
const CAMERAS: readonly string[] = [
  DeepTileTypes.DEFAULT_CAMERA,
  DeepTileTypes.BABY_MONITOR,
  DeepTileTypes.PET_CAMERA,
  DeepTileTypes.FLOODLIGHT_CAMERA,
  DeepTileTypes.DOORBELL_CAMERA,
];

/**
 * A group showing a scene gets the button even when its members can't be dimmed.
 */
const isDimmableOrInScene = (translator: BaseGroupActionTranslator) =>
  translator.isDimmable || translator.lightMode === LightWorkMode.SCENE;

/**
 * The tests read the translator when the page is drawn, so the button can come and go with the
 * state of the members.
 */
const GROUPS: Readonly<Partial<Record<string, (translator: BaseGroupActionTranslator) => boolean>>> = {
  [DeepTileTypes.SWITCH_GROUP]: (translator) => translator.isDimmable,
  [DeepTileTypes.LIGHT_GROUP]: isDimmableOrInScene,
  [DeepTileTypes.LIGHT_STRIP_GROUP]: isDimmableOrInScene,
  [DeepTileTypes.PLUG_GROUP]: ({ someDevicesOn }) => someDevicesOn,
};

/** The control page of a device, built anew for each drawing so that it follows the device. */
export function createDeepTileConfiguration(deepTileType: string): DeviceConfiguration | undefined {
  // Bulbs have no entry of their own and share the page of lights. The header still gets the type
  // the page was opened as, so a bulb is logged as a bulb while its tabs are those of a light.
  const pageType = deepTileType === DeepTileTypes.BULB ? DeepTileTypes.LIGHT : deepTileType;
  const hasPowerButton = DEVICES[pageType];
  // This asks whether there is an entry, not what it answers: never is a function too, so a plug
  // passes here and gets a page without a power button.
  if (!hasPowerButton) return undefined;
  return ({ device, deepTileType: openedAs }) => ({
    header: (
      <DeepTileGenericHeader id={device.id} deepTileType={openedAs} hasPowerButton={hasPowerButton(device)} />
    ),
    tabBarData: CreateCustomTabBar(pageType, device, false),
    hasPicture: CAMERAS.includes(pageType),
  });
}

/**
 * Unlike the device version, it uses the type as given for both header and tabs, sets no
 * hasPicture, and passes displayTimer on to the tab bar where devices pass false.
 */
export function createGroupDeepTileConfiguration(deepTileType: string): GroupConfiguration | undefined {
  const hasPowerButton = GROUPS[deepTileType];
  if (!hasPowerButton) return undefined;
  return ({ group, translator, displayTimer }) => ({
    header: (
      <DeepTileGenericHeader
        id={group.id}
        deepTileType={deepTileType}
        hasPowerButton={hasPowerButton(translator)}
      />
    ),
    tabBarData: CreateCustomTabBar(deepTileType, group, displayTimer),
  });
}
