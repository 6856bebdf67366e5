/*
 * Holds a draft of a light's colour, white and brightness while the user tries them on the ring,
 * and hands it over when Apply is pressed. The control's events flow into local state, and that
 * state flows back into the control as props, so the owner hears nothing before Apply. The view on
 * show decides which of the two callbacks gets the result.
 */
import { observer } from "mobx-react-lite";
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { BackHeader, type RingChangeEvent, Screen } from "@/components";
import { LightColorTemperatureDefaultValue } from "@/core/enums";
import { useAppNavigation } from "@/core/navigation/useAppNavigation";
import {
  CoreControlColorTemperatureLight,
  type LightPicker,
  useFittingScale,
} from "@/deep-tiles/core-controls";
import { type Device, DeviceType } from "@/devices";
import { ScrollView } from "@/platform/scroll";

interface LightColorPageProps {
  /**
   * Without a device the page shows just its header.
   */
  device: Device | undefined;
  /** What the page starts from: "#rrggbb", kelvin and percent. */
  color?: string;
  temperature?: number;
  brightness?: number;
  /** What shows first, where the light has both. */
  variant?: LightPicker;
  supports: Readonly<Record<"colors" | "temperature", boolean>>;
  /** One of them gets the choice. The page closes by itself. */
  onColorChanged?: (color: string, brightness: number) => void;
  onTemperatureChanged?: (temperature: number, brightness: number) => void;
  testID: string;
}

/**
 * Centres content that is shorter than the page, while taller content can still scroll.
 */
const styles = StyleSheet.create({ content: { flexGrow: 1, justifyContent: "center" } });

/** Picks the colour or the white of a light, and its brightness, for whoever opens the page. */
export const LightColorPage = observer(function LightColorPage(props: LightColorPageProps) {
  const { device, supports, testID } = props;
  const navigation = useAppNavigation();
  // The props seed the state on the first render; later changes of them don't touch the draft.
  const [color, setColor] = useState(props.color ?? LightColorTemperatureDefaultValue.COLOR);
  const [temperature, setTemperature] = useState<number>(
    props.temperature ?? LightColorTemperatureDefaultValue.DEGREES,
  );
  const [brightness, setBrightness] = useState(props.brightness ?? 100);
  // Temperature needs the light's support, and then either the caller's wish or a light without
  // colours. With both supported and no variant given, the page starts with colour.
  const [view, setView] = useState<LightPicker>(
    supports.temperature && (props.variant === "temperature" || !supports.colors) ? "temperature" : "color",
  );
  // Set by a pick or a brightness slide and never reset. Switching the view alone doesn't set it.
  const [isChanged, setChanged] = useState(false);
  const fitting = useFittingScale();

  const change = async ({ mode, value, eventType }: RingChangeEvent) => {
    setChanged(true);
    if (mode === "color") setColor(String(value));
    else setTemperature(Number(value));
    // A drag updates the draft all along, but just its end is answered with true, so the values
    // passed on the way stay out of the history of picks.
    return eventType === "onDragEnd";
  };
  const apply = () => {
    // The draft of the other view is dropped, even if the user changed it too.
    if (view === "color") props.onColorChanged?.(color, brightness);
    else props.onTemperatureChanged?.(temperature, brightness);
    navigation.goBack();
  };

  return (
    <Screen
      header={
        <BackHeader
          headerTx={view === "color" ? "deviceSettings.setColor" : "deviceSettings.setTemperature"}
          rightButtons={[{ tx: "deviceSettings.apply", disabled: !isChanged, onPress: apply }]}
        />
      }
      testID={testID}
    >
      {device && (
        <ScrollView bounces={false} contentContainerStyle={styles.content}>
          <View {...fitting}>
            <CoreControlColorTemperatureLight
              active
              brightness={brightness}
              color={color}
              lightType={device.deviceType === DeviceType.LIGHT_STRIP ? "light_strip" : "bulb"}
              onChange={change}
              onSlide={(value) => {
                setChanged(true);
                // Keeps whole percents, so 45.6 from the slider becomes 46.
                setBrightness(Math.round(value));
              }}
              onViewChanged={setView}
              supportedFeatures={{ ...supports, history: false, scenes: false }}
              temperature={temperature}
              uniqueId={`deviceLightColor_coreControlSegmentedLight_${device.deviceType}`}
              variant={view}
            />
          </View>
        </ScrollView>
      )}
    </Screen>
  );
});
