/*
 * Lists the preset scenes of a light and keeps the pressed one as a pending choice, which reaches
 * the caller when Apply is pressed, just before the page goes back. Leaving in another way reports
 * nothing. Without a device or presets the list is empty and Apply stays disabled.
 */
import { observer } from "mobx-react-lite";
import { useState } from "react";
import { BackHeader, Screen, Text } from "@/components";
import { useTheme } from "@/content/theme";
import { useAppNavigation } from "@/core/navigation/useAppNavigation";
import { type Device, DeviceType } from "@/devices";
import { PresetSceneRow } from "./PresetSceneRow";

interface LightScenePageProps {
  device: Device | undefined;
  /**
   * Marked until the user presses a row. It is compared with a preset's `value`, not with its
   * title.
   */
  selectedSceneName?: string;
  /** Gets the value that devices know the scene by. The page closes by itself. */
  onSceneChange?: (value: string) => void;
  testID: string;
}

/** Picks one of the scenes that a light brings along, for whoever opens the page. */
export const LightScenePage = observer(function LightScenePage({
  device,
  selectedSceneName,
  onSceneChange,
  testID,
}: LightScenePageProps) {
  const { spacing } = useTheme();
  const navigation = useAppNavigation();
  // Undefined until a row is pressed, which keeps Apply disabled. Pressing the row that is already
  // marked counts as a choice too.
  const [chosen, choose] = useState<string>();
  const isStrip = device?.deviceType === DeviceType.LIGHT_STRIP;
  const apply = () => {
    // Repeats the button's condition, so that the callback gets a string in any case.
    if (chosen !== undefined) onSceneChange?.(chosen);
    navigation.goBack();
  };
  return (
    <Screen
      header={
        <BackHeader
          headerTx="deviceSettings.selectScene"
          rightButtons={[{ tx: "deviceSettings.apply", disabled: chosen === undefined, onPress: apply }]}
        />
      }
      preset="scroll"
      testID={testID}
    >
      <Text
        accessibilityRole="header"
        preset="sectionTitle"
        style={{ margin: spacing.sizes[4] }}
        tx="deviceSettings.defaultScenes"
        version={2}
      />
      {device?.lightPresentScenes?.map((preset, index) => (
        <PresetSceneRow
          key={preset.value}
          leftIconName={isStrip ? "devicesStatusLightsLedStripOn" : "devicesStatusLightsLightbulbOn"}
          onPress={() => choose(preset.value)}
          preset={preset}
          selected={preset.value === (chosen ?? selectedSceneName)}
          testID={`${testID}_listItem_${index}`}
        />
      ))}
    </Screen>
  );
});
