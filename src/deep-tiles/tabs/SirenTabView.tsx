/*
 * Shows the siren control of one camera and switches the siren on or off. State and end time are
 * read from the device on each render, and a press goes through the translator. A failed press
 * ends in an error tooltip, which lies outside the page but shares its scroll ref.
 */
import { observer } from "mobx-react-lite";
import { useRef } from "react";
import type { ScrollView } from "react-native";
import { Tooltip, TooltipVariants, useTooltip } from "@/components";
import { attempt } from "@/core/attempt";
import { DeepTileTypes } from "@/core/enums";
import { translate } from "@/core/i18n";
import { useAppNavigation } from "@/core/navigation/useAppNavigation";
import { CoreControlSiren } from "@/deep-tiles/core-controls";
import { useDeviceOrGroupActionTranslator, useResumedSiren } from "@/devices/control";
import { DeviceSettingsFeatures } from "@/devices/enums";
import { TabPage } from "./TabPage";
import type { DeepTileTabView } from "./tabParams";

const STAYS = -1;

/** Sounds the siren of a camera. The device itself keeps until when it sounds. */
export const SirenTabView: DeepTileTabView = observer(function SirenTabView({ route }) {
  const { deviceOrGroup: device, deepTileActionTranslator: translator } = useDeviceOrGroupActionTranslator(
    route.params.id,
    DeepTileTypes.DEFAULT_CAMERA,
  );
  const navigation = useAppNavigation();
  const { tooltips, pushTooltip, discardTooltip } = useTooltip();
  const scrollRef = useRef<ScrollView>(null);
  useResumedSiren(device);
  const { isSirenActive, sirenAutoOff, sirenDurationMs, sirenEnd } = device;

  const toggle = () =>
    attempt(translator.current.toggleSiren(), () => {
      // Names the state that was asked for, not the present one: if the siren was sounding at the
      // press, the message speaks of turning it off.
      const state = translate(isSirenActive ? "deepTiles.camera.off" : "deepTiles.camera.on");
      pushTooltip({
        variant: TooltipVariants.ERROR,
        message: translate("deepTiles.camera.toggleSirenError", { state }),
        autoCloseTime: STAYS,
      });
    });

  // sirenEnd is in milliseconds and the control counts in seconds: an end 12,400 ms ahead gives
  // 12, and one already past gives 0 instead of a negative number. Without an end time there is no
  // countdown, and without automatic switch-off no duration.
  return (
    <>
      <TabPage scrollRef={scrollRef}>
        <CoreControlSiren
          active={isSirenActive}
          countDown={sirenEnd && Math.max(Math.round((sirenEnd - Date.now()) / 1000), 0)}
          disableSirenDuration={device.supportsFeature(DeviceSettingsFeatures.DISABLE_SIREN_DURATION)}
          duration={sirenAutoOff ? sirenDurationMs / 1000 : undefined}
          onPress={toggle}
          onPressSetDuration={() => navigation.navigate("deviceSiren", { vornixDeviceId: device.id })}
          testID="CoreControlSiren"
        />
      </TabPage>
      <Tooltip discardTooltip={discardTooltip} position="bottom" scrollRef={scrollRef} tooltips={tooltips} />
    </>
  );
});
