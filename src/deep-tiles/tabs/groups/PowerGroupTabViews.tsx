/*
 * Holds the pages for a group of plugs and a group of switches. Both resolve the id of their route
 * to a group and its translator, read the combined state from the translator and send presses
 * through the group manager. Plugs get a toggle; switches get a dimmer ring while they are on and
 * can be dimmed, and a toggle otherwise. Messages under the control tell how the members differ or
 * that none can be reached.
 */
import { observer } from "mobx-react-lite";
import { useRef } from "react";
import { type ScrollView, StyleSheet } from "react-native";
import type { SliderReport } from "@/components/rings/SliderRing";
import { useTheme } from "@/content/theme";
import { attempt } from "@/core/attempt";
import { DeepTileTypes } from "@/core/enums";
import { translate } from "@/core/i18n";
import { CoreControlDimmableLight, CoreControlToggle } from "@/deep-tiles/core-controls";
import { useBaseGroupUIManager, useDeviceOrGroupActionTranslator } from "@/devices/control";
import { TabPage } from "../TabPage";
import type { DeepTileTabView } from "../tabParams";
import { GroupMessage, isAllAway, offIcon } from "./groupStatus";
import { useGroupDeepTileBottomTx } from "./useGroupDeepTileBottomTx";

/**
 * For the words that replace the number in the middle of the ring when the levels differ.
 */
const styles = StyleSheet.create({ word: { fontSize: 32, lineHeight: 56 } });

export const PlugGroupTabView: DeepTileTabView = observer(function PlugGroupTabView({ route }) {
  const { id, header } = route.params;
  const { deviceOrGroup: group, deepTileActionTranslator } = useDeviceOrGroupActionTranslator(
    id,
    DeepTileTypes.PLUG_GROUP,
  );
  // The group manager takes the translator itself, so the ref is opened here, once per render.
  const status = deepTileActionTranslator.current;
  const { isActive, toggleActiveToActionManager } = useBaseGroupUIManager(group, status);
  const { bottomTx } = useGroupDeepTileBottomTx(id, DeepTileTypes.PLUG_GROUP);
  const { cm } = useTheme();
  const { allDevicesOn, offlineAndUpdateOnly, offlineOrUpdatingDevicesCount: active } = status;
  const total = group.devices.length;
  return (
    <TabPage header={header}>
      <CoreControlToggle
        active={isActive}
        borderColorOverride={isAllAway(status) ? cm.surface : undefined}
        bottomTxOverride={bottomTx}
        iconNameActive="devicesStatusPoweroutletPowered"
        iconNameInactive={offIcon(
          status,
          "devicesStatusPowerPoweroutletOff",
          "devicesStatusPoweroutletDisabled",
        )}
        onPress={() => {
          // The press asks for on until all members are on: with 2 of 3 plugs on it turns on the
          // third, and with 3 of 3 it turns all off. When the whole group is offline or updating,
          // nothing is sent.
          if (!offlineAndUpdateOnly) void toggleActiveToActionManager(!allDevicesOn);
        }}
        ringColor={allDevicesOn ? cm.accent.accent5 : cm.accent.accent13}
        testID="PlugGroupTabView_CoreControlOutlet"
        topTx="deepTiles.outlets"
      />
      {active > 0 && active < total && (
        <GroupMessage>{translate("groupDeepTiles.plugGroup.mixedState", { active, total })}</GroupMessage>
      )}
      {offlineAndUpdateOnly && (
        <GroupMessage>{translate("groupDeepTiles.offlineUpdatingMessage")}</GroupMessage>
      )}
      {isActive && !allDevicesOn && (
        <GroupMessage>{translate("groupDeepTiles.plugGroup.mixedMessage")}</GroupMessage>
      )}
    </TabPage>
  );
});

export const SwitchGroupTabView: DeepTileTabView = observer(function SwitchGroupTabView({ route }) {
  const { id, header } = route.params;
  const { deviceOrGroup: group, deepTileActionTranslator } = useDeviceOrGroupActionTranslator(
    id,
    DeepTileTypes.SWITCH_GROUP,
  );
  // Control and messages below read this one translator, so they describe the same state.
  const status = deepTileActionTranslator.current;
  const { isActive, level, toggleActiveToActionManager, setLevelToActionManager } = useBaseGroupUIManager(
    group,
    status,
  );
  const { bottomTx } = useGroupDeepTileBottomTx(id, DeepTileTypes.SWITCH_GROUP);
  // Given to both the page and the dimmer, so that dragging on the ring doesn't scroll the page.
  const scrollRef = useRef<ScrollView>(null);
  const { cm } = useTheme();
  const { allDevicesOn, hasSameLevel, isDimmable, offlineAndUpdateOnly } = status;

  // The manager has told the user of a failure.
  const dim = ({ percentage }: SliderReport) =>
    void attempt(setLevelToActionManager(percentage), () => undefined);
  // A group that is off is never mixed. An active one is mixed if some member is off or, where it
  // can be dimmed, if the levels differ: two dimmers both on at 30 and 80 percent count as mixed,
  // but two plain switches that are both on don't.
  const isMixed = isActive && (!allDevicesOn || (isDimmable && !hasSameLevel));
  // The dimmer needs an active group; once the group is off, even one that can be dimmed falls
  // back to the toggle, which can turn it on again. With differing levels, words replace the
  // number in the middle and get the smaller style, while equal levels pass false as the style,
  // which React Native ignores.
  return (
    <TabPage header={header} scrollRef={scrollRef}>
      {isDimmable && isActive ? (
        <CoreControlDimmableLight
          accentColor={cm.accent.accent13}
          active
          centerContentOverride={
            hasSameLevel ? undefined : translate("groupDeepTiles.switchGroup.mixedBrightness")
          }
          centerContentStyle={!hasSameLevel && styles.word}
          indicatorColor={cm.neutral.neutral4}
          onDrag={dim}
          onDragEnd={dim}
          ringColor={hasSameLevel ? cm.accent.accent4 : cm.accent.accent13}
          scrollViewRef={scrollRef}
          testID="CoreControlToggleSmartSwitch"
          topContent={translate("groupDeepTiles.switchGroup.dimmerLevel")}
          value={level}
        />
      ) : (
        <CoreControlToggle
          active={isActive}
          borderColorOverride={isAllAway(status) ? cm.surface : undefined}
          bottomTxOverride={bottomTx}
          iconNameActive="devicesStatusSwitchesOnOffOn"
          iconNameInactive={offIcon(
            status,
            "devicesStatusSwitchesOnOffOff",
            "devicesStatusSwitchesOnOffDisabled",
          )}
          onPress={() => {
            // Same rule as for plugs: a partly active group is completed before it can be switched
            // off, and an unreachable one ignores the press.
            if (!offlineAndUpdateOnly) void toggleActiveToActionManager(!allDevicesOn);
          }}
          ringColor={allDevicesOn ? cm.accent.accent2 : cm.accent.accent1}
          testID="CoreControlSmartSwitch"
          topTx="groupDeepTiles.switches"
        />
      )}
      {offlineAndUpdateOnly && (
        <GroupMessage>{translate("groupDeepTiles.offlineUpdatingMessage")}</GroupMessage>
      )}
      {isMixed && <GroupMessage>{translate("groupDeepTiles.switchGroup.mixedMessage")}</GroupMessage>}
    </TabPage>
  );
});
