/*
 * Works out which tabs the control page of a device or group shows, and in which order. A table
 * gives the main tab by deep tile type, and a list of extra tabs follows, each with its own test
 * of the subject. The main tab has to be chosen first, because its route name rules out an extra
 * tab of the same name. Titles are translated and params filled in at the end of each call, so the
 * result reflects the features and data of that moment.
 */
import type { TabBarItem } from "@/components/tabBar/TabBar";
import type { TranslationKey } from "@/content/i18n";
import type { IconName } from "@/content/icons";
import { DeepTileTypes } from "@/core/enums";
import { translate } from "@/core/i18n";
import type { ControlPageType } from "@/dashboard";
import { Device, type Group } from "@/devices";
import { DeviceTabFeatures, LightFeatures } from "@/devices/enums";
import { hasVideoBridge } from "@/devices/videoBridge";
import type { DeepTileTabParams, DeepTileTabView } from "./tabParams";
import { tabViews } from "./tabViews";

export interface TabBarData {
  /** The main tab first. */
  items: TabBarItem<DeepTileTabParams>[];
}

interface Tab {
  title: TranslationKey;
  routeName: string;
  icon: IconName;
  /**
   * A tab whose view is undefined is left out of the finished bar.
   */
  view?: DeepTileTabView;
  /**
   * Spread last over the common params, so an entry here wins over the icon, id or type set for
   * the tab.
   */
  params?: Partial<DeepTileTabParams>;
}

const power = (view: DeepTileTabView): Tab => ({
  title: "deepTiles.tabs.power",
  routeName: "Power",
  icon: "devicesTabBarPower",
  view,
});
const camera = (view: DeepTileTabView): Tab => ({
  title: "deepTiles.tabs.camera",
  routeName: "Camera",
  icon: "devicesTabBarCamera",
  view,
});
const light = (view: DeepTileTabView): Tab => ({
  title: "deepTiles.tabs.light",
  routeName: "Light",
  icon: "devicesTabBarLight",
  view,
});
const groupLight: Tab = { ...light(tabViews.LightGroup), title: "deepTiles.tabs.controls" };

/**
 * Typed by plain string, so that looking up an unlisted type may give undefined, while the
 * satisfies clause still makes the compiler demand an entry for each ControlPageType.
 */
const MAIN_TABS: Readonly<Partial<Record<string, Tab>>> = {
  [DeepTileTypes.POWER_STRIP]: power(tabViews.PowerStrip),
  [DeepTileTypes.PLUG]: power(tabViews.Plug),
  [DeepTileTypes.SWITCH]: {
    ...power(tabViews.Switch),
    title: "deepTiles.tabs.switch",
    routeName: "Switch",
    icon: "devicesTabBarDimmerSwitch",
  },
  [DeepTileTypes.DOORBELL_CAMERA]: camera(tabViews.DoorbellCamera),
  [DeepTileTypes.FLOODLIGHT_CAMERA]: camera(tabViews.Camera),
  [DeepTileTypes.DEFAULT_CAMERA]: camera(tabViews.Camera),
  [DeepTileTypes.BABY_MONITOR]: {
    ...camera(tabViews.BabyMonitor),
    title: "deepTiles.tabs.monitor",
    routeName: "Monitor",
  },
  [DeepTileTypes.PET_CAMERA]: camera(tabViews.PetCamera),
  [DeepTileTypes.LIGHT_STRIP]: light(tabViews.LightStrip),
  [DeepTileTypes.LIGHT]: light(tabViews.Light),
  [DeepTileTypes.SWITCH_GROUP]: power(tabViews.SwitchGroup),
  [DeepTileTypes.PLUG_GROUP]: power(tabViews.PlugGroup),
  [DeepTileTypes.LIGHT_GROUP]: groupLight,
  [DeepTileTypes.LIGHT_STRIP_GROUP]: groupLight,
} satisfies Record<ControlPageType, Tab> & Partial<Record<DeepTileTypes, Tab>>;

function mainTabOf(deepTileType: string, subject: Device | Group): Tab {
  // Comes before the table, because segments depend on what the strip supports and its type alone
  // doesn't tell.
  if (deepTileType === DeepTileTypes.LIGHT_STRIP && subject.supportsFeature(LightFeatures.SEGMENTED))
    return light(tabViews.SegmentedLightStrip);
  // An unlisted type gets the light view under the name "Default", which doesn't clash with the
  // extra "Light" tab.
  return MAIN_TABS[deepTileType] ?? { ...light(tabViews.Light), routeName: "Default" };
}

/** Every member has scenes, and the same ones. */
function sharesScenes(subject: Device | Group): boolean {
  const devices = subject instanceof Device ? [subject] : subject.devices;
  const lists = devices.map(({ fullModel }) => fullModel?.display_config.presetScenes ?? []);
  // Lists are compared as text, so the same scenes in another order count as different. A group
  // without devices gives a set of size 0 and no tab, and the first list is read only when there
  // is one.
  const texts = new Set(lists.map((list) => JSON.stringify(list)));
  return texts.size === 1 && lists[0].length > 0;
}

interface ExtraTab extends Tab {
  isOffered: (subject: Device | Group, displayTimer: boolean) => boolean;
}

/**
 * For a group displayTimer alone decides. For a device the tab bar passes false, so the feature
 * decides.
 */
const hasTimers = (subject: Device | Group, displayTimer: boolean): boolean =>
  displayTimer || (subject instanceof Device && subject.supportsFeature(DeviceTabFeatures.TIMER));
/**
 * Groups, missing switches and a single switch count as not several; two outlets are enough. The
 * two timer tabs test this in opposite ways, so at most one of them is offered.
 */
const hasSeveralSwitches = (subject: Device | Group): boolean =>
  subject instanceof Device && (subject.data.switches?.length ?? 0) > 1;

const timers: Omit<Tab, "routeName" | "view"> = {
  title: "deepTiles.tabs.timers",
  icon: "devicesTabBarTimer",
};

/** In the order in which they follow the main tab. */
const EXTRA_TABS: readonly ExtraTab[] = [
  {
    ...light(tabViews.Light),
    icon: "devicesStatusLightsFloodlightOn",
    // A subject whose main tab is already named "Light" doesn't get this one, whatever it
    // supports.
    isOffered: (subject) => subject.supportsFeature(DeviceTabFeatures.SPOTLIGHT),
  },
  {
    title: "deepTiles.tabs.siren",
    routeName: "Siren",
    icon: "devicesTabBarSiren",
    view: tabViews.Siren,
    // A siren without a truthy autooff value gets no tab, even where the feature is supported.
    isOffered: (subject) =>
      subject instanceof Device &&
      subject.supportsFeature(DeviceTabFeatures.SIREN) &&
      Boolean(subject.data.siren?.autooff),
  },
  {
    title: "deepTiles.tabs.scene",
    routeName: "Scene",
    icon: "devicesTabBarScenes",
    view: tabViews.Scene,
    isOffered: (subject) => subject.supportsFeature(LightFeatures.SCENES) && sharesScenes(subject),
  },
  {
    title: "deepTiles.tabs.rules",
    routeName: "Automation",
    icon: "devicesTabBarAutomations",
    view: tabViews.Rules,
    params: { initialTab: "Automations", isTileMode: true },
    isOffered: (subject) => subject instanceof Device && subject.supportsFeature(DeviceTabFeatures.RULES),
  },
  {
    ...timers,
    routeName: "MultiTimer",
    view: tabViews.MultiTimer,
    isOffered: (subject, displayTimer) => hasTimers(subject, displayTimer) && hasSeveralSwitches(subject),
  },
  {
    ...timers,
    routeName: "Timer",
    view: tabViews.Timer,
    params: { format: "hh:mm" },
    isOffered: (subject, displayTimer) => hasTimers(subject, displayTimer) && !hasSeveralSwitches(subject),
  },
  {
    title: "deepTiles.tabs.music",
    routeName: "Music",
    icon: "devicesTabBarMusic",
    view: tabViews.Music,
    isOffered: (subject) =>
      hasVideoBridge() && subject instanceof Device && subject.supportsFeature(LightFeatures.MUSIC_SYNC),
  },
];

/**
 * The tabs of a device's or a group's control page as its state is now. `displayTimer` says whether groups have a
 * countdown.
 */
export function CreateCustomTabBar(
  deepTileType: string,
  subject: Device | Group,
  displayTimer: boolean,
): TabBarData {
  const main = mainTabOf(deepTileType, subject);
  const isGroup = !(subject instanceof Device);
  const extra = EXTRA_TABS.filter(
    // Two tabs of one name would stop the navigator.
    (tab) => tab.routeName !== main.routeName && tab.isOffered(subject, isGroup && displayTimer),
  );
  return {
    items: [main, ...extra].flatMap(({ title, routeName, icon, view, params }) =>
      view
        ? {
            title: translate(title),
            routeName,
            component: view,
            params: { icon, id: subject.id, deepTileType, ...params },
          }
        : [],
    ),
  };
}
