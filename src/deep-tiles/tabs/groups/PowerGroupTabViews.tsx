import { observer } from "mobx-react-lite";
import { type ReactNode, useRef } from "react";
import { type ScrollView, StyleSheet } from "react-native";
import { Text } from "@/components";
import type { SliderReport } from "@/components/rings/SliderRing";
import type { IconName } from "@/content/icons";
import { useTheme } from "@/content/theme";
import { DeepTileTypes } from "@/core/enums";
import { translate } from "@/core/i18n";
import { CoreControlDimmableLight, CoreControlToggle } from "@/deep-tiles/core-controls";
import {
  attempt,
  type GroupDeviceStatus,
  useBaseGroupUIManager,
  useDeviceOrGroupActionTranslator,
} from "@/devices/control";
import { TabPage } from "../TabPage";
import type { DeepTileTabView } from "../tabParams";
import { useGroupDeepTileBottomTx } from "./useGroupDeepTileBottomTx";

const styles = StyleSheet.create({
  message: { textAlign: "center", marginTop: 24, marginHorizontal: 16 },
  word: { fontSize: 32, lineHeight: 56 },
});

function Message({ children }: { children: ReactNode }) {
  const { cm } = useTheme();
  return (
    <Text preset="bodySmall" style={[styles.message, { color: cm.onsurfacevariant }]} version={2}>
      {children}
    </Text>
  );
}

/** `disabled` shows while no member can be reached. */
const offIcon = (status: GroupDeviceStatus, off: IconName, disabled: IconName): IconName => {
  if (status.allDevicesUpdating) return "loading";
  return status.offlineAndUpdateOnly ? disabled : off;
};

const isAllAway = (status: GroupDeviceStatus) => status.allDevicesOffline || status.allDevicesUpdating;

export const PlugGroupTabView: DeepTileTabView = observer(function PlugGroupTabView({ route }) {
  const { id, header } = route.params;
  const { deviceOrGroup: group, deepTileActionTranslator } = useDeviceOrGroupActionTranslator(
    id,
    DeepTileTypes.PLUG_GROUP,
  );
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
          if (!offlineAndUpdateOnly) void toggleActiveToActionManager(!allDevicesOn);
        }}
        ringColor={allDevicesOn ? cm.accent.accent5 : cm.accent.accent13}
        testID="PlugGroupTabView_CoreControlOutlet"
        topTx="deepTiles.outlets"
      />
      {active > 0 && active < total && (
        <Message>{translate("groupDeepTiles.plugGroup.mixedState", { active, total })}</Message>
      )}
      {offlineAndUpdateOnly && <Message>{translate("groupDeepTiles.offlineUpdatingMessage")}</Message>}
      {isActive && !allDevicesOn && <Message>{translate("groupDeepTiles.plugGroup.mixedMessage")}</Message>}
    </TabPage>
  );
});

export const SwitchGroupTabView: DeepTileTabView = observer(function SwitchGroupTabView({ route }) {
  const { id, header } = route.params;
  const { deviceOrGroup: group, deepTileActionTranslator } = useDeviceOrGroupActionTranslator(
    id,
    DeepTileTypes.SWITCH_GROUP,
  );
  const status = deepTileActionTranslator.current;
  const { isActive, level, toggleActiveToActionManager, setLevelToActionManager } = useBaseGroupUIManager(
    group,
    status,
  );
  const { bottomTx } = useGroupDeepTileBottomTx(id, DeepTileTypes.SWITCH_GROUP);
  const scrollRef = useRef<ScrollView>(null);
  const { cm } = useTheme();
  const { allDevicesOn, hasSameLevel, isDimmable, offlineAndUpdateOnly } = status;

  // The manager has told the user of a failure.
  const dim = ({ percentage }: SliderReport) =>
    void attempt(setLevelToActionManager(percentage), () => undefined);
  const isMixed = isActive && (!allDevicesOn || (isDimmable && !hasSameLevel));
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
            if (!offlineAndUpdateOnly) void toggleActiveToActionManager(!allDevicesOn);
          }}
          ringColor={allDevicesOn ? cm.accent.accent2 : cm.accent.accent1}
          testID="CoreControlSmartSwitch"
          topTx="groupDeepTiles.switches"
        />
      )}
      {offlineAndUpdateOnly && <Message>{translate("groupDeepTiles.offlineUpdatingMessage")}</Message>}
      {isMixed && <Message>{translate("groupDeepTiles.switchGroup.mixedMessage")}</Message>}
    </TabPage>
  );
});
