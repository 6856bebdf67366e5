/*
 * Holds the power pages for strips, plugs and wall switches. Each tab view resolves the id of its
 * route to a device and a translator ref, then passes both to an inner control inside a TabPage.
 * The inner controls get their state and their commands from the UI manager hooks, which work on
 * that same pair. Strips and plugs share one outlet control, while a switch gets either a dimmer
 * ring or a simple toggle.
 */
import { observer } from "mobx-react-lite";
import { useRef } from "react";
import type { ScrollView } from "react-native";
import { useTheme } from "@/content/theme";
import { DeepTileTypes } from "@/core/enums";
import { translate } from "@/core/i18n";
import { getSortedSwitches } from "@/core/timers";
import {
  CoreControlDimmableLight,
  CoreControlOutlet,
  CoreControlToggle,
  getOutletAction,
} from "@/deep-tiles/core-controls";
import type { Device } from "@/devices";
import {
  type DeepTileActionTranslator,
  type DeepTilePlugActionTranslator,
  type TranslatorRef,
  useBaseDeviceUIManager,
  useDeviceOrGroupActionTranslator,
  usePlugDeviceUIManager,
} from "@/devices/control";
import { isDimmable } from "@/devices/helpers";
import type { ScrollViewRef } from "@/platform/scroll";
import { TabPage } from "./TabPage";
import type { DeepTileTabView } from "./tabParams";

interface OutletsProps {
  device: Device;
  translator: TranslatorRef<DeepTilePlugActionTranslator>;
  isPowerStrip?: boolean;
}

const Outlets = observer(function Outlets({ device, translator, isPowerStrip = false }: OutletsProps) {
  const { isActive, toggleActiveToActionManager } = useBaseDeviceUIManager(device, translator);
  const { outlets, activeOutlets, setOutletActiveToActionManager, setAllOutletsActiveToActionManager } =
    usePlugDeviceUIManager(device, translator);
  const { online } = device;
  // With several outlets, one press sets all of them to willTurnOn. A strip with 3 of 4 outlets on
  // gives 3 < 4, so the press turns all on; a plug with 1 of 2 on gives 1 === 0, which is false,
  // so the press turns all off.
  const hasSeveral = outlets.length > 1;
  // A strip is completed before it is switched off.
  const willTurnOn = isPowerStrip ? activeOutlets < outlets.length : activeOutlets === 0;
  // The label for all outlets uses the same willTurnOn as the press, so the two must change
  // together. A single outlet, or a device that is offline, takes its label from getOutletAction
  // instead.
  const bottomTx =
    online && hasSeveral
      ? willTurnOn
        ? "deepTiles.activateAll"
        : "deepTiles.deactivateAll"
      : getOutletAction({ active: isActive, online });
  // The ids of the switches count from 1 but the manager expects an index from 0, so id "3"
  // becomes outlet 2. The new state is the opposite of the reported one. The sort gets a copy of
  // the list, so it can't reorder the manager's own.
  return (
    <CoreControlOutlet
      active={isActive}
      bottomTx={bottomTx}
      isPowerStrip={isPowerStrip}
      onPress={() =>
        void (hasSeveral ? setAllOutletsActiveToActionManager(willTurnOn) : toggleActiveToActionManager())
      }
      onSwitchPressed={({ id, state }) => void setOutletActiveToActionManager(Number(id) - 1, !state)}
      online={online}
      // Clockwise around the ring as they follow each other on the strip.
      switches={getSortedSwitches([...outlets])}
      testID="CoreControlOutlet"
    />
  );
});

export const PowerStripTabView: DeepTileTabView = observer(function PowerStripTabView({ route }) {
  const { id, header } = route.params;
  const { deviceOrGroup, deepTileActionTranslator } = useDeviceOrGroupActionTranslator(
    id,
    DeepTileTypes.POWER_STRIP,
  );
  return (
    <TabPage header={header}>
      <Outlets device={deviceOrGroup} isPowerStrip translator={deepTileActionTranslator} />
    </TabPage>
  );
});

export const PlugTabView: DeepTileTabView = observer(function PlugTabView({ route }) {
  const { id, header } = route.params;
  const { deviceOrGroup, deepTileActionTranslator } = useDeviceOrGroupActionTranslator(
    id,
    DeepTileTypes.PLUG,
  );
  return (
    <TabPage header={header}>
      <Outlets device={deviceOrGroup} translator={deepTileActionTranslator} />
    </TabPage>
  );
});

interface SwitchProps {
  device: Device;
  translator: TranslatorRef<DeepTileActionTranslator>;
}

const SmartSwitch = observer(function SmartSwitch({ device, translator }: SwitchProps) {
  const { isActive, toggleActiveToActionManager } = useBaseDeviceUIManager(device, translator);
  const { cm } = useTheme();
  return (
    <CoreControlToggle
      active={isActive}
      iconNameActive="devicesStatusSwitchesOnOffOn"
      iconNameInactive="devicesStatusSwitchesOnOffOff"
      onPress={() => void toggleActiveToActionManager()}
      ringColor={cm.accent.accent2}
      testID="CoreControlSmartSwitch"
      topTx="deepTiles.switch.label"
    />
  );
});

/** Goes on by a press in its middle, and off by the button of the page's header. */
const DimmerSwitch = observer(function DimmerSwitch({
  device,
  translator,
  scrollRef,
}: SwitchProps & { scrollRef: ScrollViewRef }) {
  // While the finger moves, only setLevelLocal is called; the level goes to the action manager
  // once, when the drag ends.
  const { isActive, toggleActiveToActionManager, level, setLevelLocal, setLevelToActionManager } =
    useBaseDeviceUIManager(device, translator);
  const { cm } = useTheme();
  return (
    <CoreControlDimmableLight
      active={isActive}
      centerContent="devicesStatusSwitchesDimmerOff"
      onDrag={({ percentage }) => setLevelLocal(percentage)}
      onDragEnd={({ percentage }) => {
        // It may have gone off under the finger.
        if (isActive) void setLevelToActionManager(percentage);
      }}
      onPress={() => void toggleActiveToActionManager()}
      ringColor={cm.accent.accent13}
      scrollViewRef={scrollRef}
      testID="CoreControlToggle"
      topContent={translate(isActive ? "deepTiles.dimmerLevel" : "deepTiles.tabs.dimmer")}
      value={level}
    />
  );
});

export const SwitchTabView: DeepTileTabView = observer(function SwitchTabView({ route }) {
  const { deviceOrGroup: device, deepTileActionTranslator } = useDeviceOrGroupActionTranslator(
    route.params.id,
    DeepTileTypes.SWITCH,
  );
  // The page and the dimmer share this ref, so that a drag on the ring can hold the page still.
  // The toggle has nothing to drag and doesn't get it.
  const scrollRef = useRef<ScrollView>(null);
  const props = { device, translator: deepTileActionTranslator };
  return (
    <TabPage scrollRef={scrollRef}>
      {isDimmable(device) ? <DimmerSwitch {...props} scrollRef={scrollRef} /> : <SmartSwitch {...props} />}
    </TabPage>
  );
});
