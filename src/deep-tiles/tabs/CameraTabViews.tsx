/*
 * Draws the pages with a live picture for plain cameras, doorbells, baby monitors and pet feeders.
 * Each tab turns the id in its route into a device and an action translator, and from these gets
 * the actions that cameras have in common. `CameraPage` receives them and lays out the header, the
 * picture and the tooltips. What is peculiar to one kind, such as a lullaby or a portion of food,
 * travels as extra props through `CameraPage` to the control. Plain cameras and doorbells share
 * one component and differ in the variant.
 */
import { observer } from "mobx-react-lite";
import { type ComponentProps, type ReactElement, useRef } from "react";
import { type ScrollView as PlainScrollView, StyleSheet } from "react-native";
import { PHONE_WIDTH, usePageSize } from "@/common/pageSize";
import { useOrientation, WIDTH_BESIDE_BUTTONS } from "@/common/useOrientation";
import { Tooltip } from "@/components";
import { useTheme } from "@/content/theme";
import { CoreControlCameraVariants, DeepTileTypes } from "@/core/enums";
import { translate } from "@/core/i18n";
import { useAppNavigation } from "@/core/navigation/useAppNavigation";
import type { Device } from "@/devices";
import {
  useCameraCommonActions,
  useDeviceOrGroupActionTranslator,
  useDispenseDeviceUIManager,
  useMusicDeviceUIManager,
} from "@/devices/control";
import { roomTemperature } from "@/devices/roomTemperature";
import { CoreControlCamera, useWayToHelp } from "@/live-video";
import { ScrollView } from "@/platform/scroll";
import type { DeepTileTabView } from "./tabParams";

type ControlProps = ComponentProps<typeof CoreControlCamera>;

/**
 * Apart from `variant`, the props of the control are optional here. `CameraPage` keeps `header`
 * and `camera` for itself and hands everything else on to the control.
 */
type CameraPageProps = Partial<ControlProps> & {
  variant: ControlProps["variant"];
  header?: ReactElement;
  camera: ReturnType<typeof useCameraCommonActions>;
};

const styles = StyleSheet.create({
  page: { flex: 1 },
  // A picture that fills the screen has its buttons at the lower edge, or at the right one of a turned phone, and tells at
  // the upper one whether it is live.
  overPicture: { marginTop: 112 },
  overTurnedPicture: {
    marginTop: 44,
    width: WIDTH_BESIDE_BUTTONS,
    maxWidth: "100%",
    alignSelf: "flex-start",
  },
});

/** The live picture with what all cameras can do; `control` adds what only one kind can. */
function CameraPage({ header, camera, ...control }: CameraPageProps) {
  const { cm } = useTheme();
  // The scroll view and the tooltip share this ref, so both have to be given the same one.
  const scrollRef = useRef<PlainScrollView>(null);
  // The turned style stands last in the tooltip's `wrapperStyle`, and later styles win: a turned
  // picture in full screen gets a top margin of 44, not 112.
  const isTurned = useOrientation();
  // Below a picture that takes all the room there are only its buttons.
  const isRoomy = usePageSize().width > PHONE_WIDTH;
  // `control` is spread last, so a prop set by a tab replaces one of the same name from the common
  // camera props. The tooltip sits outside the scroll view and so doesn't scroll with the picture.
  // It goes to the top in full screen or on a page wider than `PHONE_WIDTH`; a page of exactly
  // that width still has it at the bottom.
  return (
    <>
      {header}
      <ScrollView
        bounces={false}
        ref={scrollRef}
        scrollEnabled={!camera.isFullScreenMode}
        style={[styles.page, { backgroundColor: cm.surface }]}
      >
        <CoreControlCamera
          {...camera.commonCoreControlCameraProps}
          isLowBattery={camera.isLowPowerMode}
          isPanTiltActive={camera.isPanTiltActive}
          onPressPanTilt={camera.onPressPanTilt}
          onPressPanTiltDirection={camera.onPressPanTiltDirection}
          onPressTapPanTiltDirection={camera.onPressTapPanTiltDirection}
          supportsPTZController={camera.supportsPtzController}
          {...control}
        />
      </ScrollView>
      <Tooltip
        discardTooltip={camera.discardTooltip}
        position={camera.isFullScreenMode || isRoomy ? "top" : "bottom"}
        scrollRef={scrollRef}
        tooltips={camera.tooltips}
        wrapperStyle={[camera.isFullScreenMode && styles.overPicture, isTurned && styles.overTurnedPicture]}
      />
    </>
  );
}

type TabProps = ComponentProps<DeepTileTabView>;

const Camera = observer(function Camera({ route, variant }: TabProps & Pick<ControlProps, "variant">) {
  const { id, header } = route.params;
  // A doorbell also gets the translator of `DEFAULT_CAMERA`; its variant matters only to the
  // drawing.
  const { deviceOrGroup, deepTileActionTranslator } = useDeviceOrGroupActionTranslator(
    id,
    DeepTileTypes.DEFAULT_CAMERA,
  );
  const camera = useCameraCommonActions(deviceOrGroup, deepTileActionTranslator);
  // What `useWayToHelp` returns is spread first, so it can't replace the camera, the header or the
  // variant.
  return <CameraPage {...useWayToHelp()} camera={camera} header={header} variant={variant} />;
});

export const CameraTabView = (props: TabProps) => (
  <Camera {...props} variant={CoreControlCameraVariants.DEFAULT} />
);
export const DoorbellCameraTabView = (props: TabProps) => (
  <Camera {...props} variant={CoreControlCameraVariants.DOORBELL} />
);

/**
 * The unit decides whether there is a text, not the temperature, so a room at 0 degrees is still
 * described. Without a reading the result is an empty string.
 */
function describeRoom({ data }: Device): string {
  const { degrees: temperature, unit: mode } = roomTemperature(data.temperature) ?? {};
  return mode ? translate("deepTiles.camera.babyMonitor.roomTemperature", { temperature, mode }) : "";
}

export const BabyMonitorTabView: DeepTileTabView = observer(function BabyMonitorTabView({ route }) {
  const { id, header } = route.params;
  const { deviceOrGroup: device, deepTileActionTranslator: translator } = useDeviceOrGroupActionTranslator(
    id,
    DeepTileTypes.BABY_MONITOR,
  );
  const camera = useCameraCommonActions(device, translator);
  // The hook takes an object with a `current`, like a ref, so the music part of the translator is
  // wrapped in one.
  const { isMusicPlaying, toggleMusicToActionManager } = useMusicDeviceUIManager(device, {
    current: translator.current.music,
  });

  // The word for the failure is chosen before the change is sent, while `isMusicPlaying` still
  // tells the old state. If music is playing, the tap means "off", and a failure is told with
  // "off".
  const sing = () => {
    const toggle = translate(`deepTiles.camera.babyMonitor.${isMusicPlaying ? "off" : "on"}`);
    const failure = translate("deepTiles.camera.babyMonitor.lullabyFail", { toggle });
    return camera.tell(toggleMusicToActionManager(), failure);
  };

  return (
    <CameraPage
      camera={camera}
      header={header}
      isLullabyActive={isMusicPlaying}
      onPressLullaby={sing}
      tagMessage={describeRoom(device)}
      variant={CoreControlCameraVariants.BABY_MONITOR}
    />
  );
});

export const PetCameraTabView: DeepTileTabView = observer(function PetCameraTabView({ route }) {
  const { id, header } = route.params;
  const { deviceOrGroup: device, deepTileActionTranslator: translator } = useDeviceOrGroupActionTranslator(
    id,
    DeepTileTypes.PET_CAMERA,
  );
  const navigation = useAppNavigation();
  const camera = useCameraCommonActions(device, translator);
  // As with the lullaby, only the part of the translator that concerns dispensing is wrapped and
  // passed on.
  const { isDispensing, setDispenseQuantityToActionManager } = useDispenseDeviceUIManager(device, {
    current: translator.current.dispense,
  });

  // Runs when the quantity page calls back, not when the button is pressed; the number of cups
  // comes from there.
  const feed = (cups: number) =>
    camera.tell(setDispenseQuantityToActionManager(cups), translate("deepTiles.petFeeder.feedNowFail"));
  // While food is being dispensed a press does nothing, so no second portion can be chosen from
  // here. Otherwise the quantity page opens and gets `feed` as its callback.
  const chooseQuantity = () => {
    if (isDispensing) return;
    navigation.navigate("setFoodQuantity", { vornixDeviceId: device.id, onQuantityUpdated: feed });
  };

  return (
    <CameraPage
      camera={camera}
      header={header}
      isFeeding={isDispensing}
      onPressFeedNow={chooseQuantity}
      tagMessage={isDispensing ? translate("deepTiles.petFeeder.inProgress") : ""}
      variant={CoreControlCameraVariants.PET_CAMERA}
    />
  );
});
