/*
 * Chooses the controls that a camera offers and lays them out in one of three ways: a column in
 * landscape, a single line where there is room, or else up to two rows. The product's
 * configuration decides which controls exist, and for garage doors the device has a say too.
 * `pickControls` also ties each control's outcome to the text of a toast, so the controls
 * themselves know nothing of toasts. Their number then decides where the rows are split.
 */
import { observer } from "mobx-react-lite";
import type { ReactElement } from "react";
import { StyleSheet, View } from "react-native";
import type { Read } from "@/core/cloudRecords";
import { translate } from "@/core/i18n";
import type { Device, LiveViewControlsConfigModel } from "@/devices";
import { SIDE_CONTROLS_WIDTH, useControlsMargins } from "../useAnimatedControls";
import { MuteControl, PhotoControl, RecordControl, TalkControl } from "./cameraControls";
import { GarageControl, LightControl, SirenControl } from "./homeControls";

type ControlsConfig = Read<typeof LiveViewControlsConfigModel>;

interface ControlsViewProps {
  /** From the product's document; without it there are no controls. */
  controlsConfig: ControlsConfig | undefined;
  device: Device;
  isLandscape: boolean;
  /** There is room for all of them side by side. */
  isInLine?: boolean;
  /**
   * Read by the mute control when it mounts; later changes don't reach its state.
   */
  startMuted: boolean;
  toggleMuted: () => void;
  talkEnabled: boolean;
  videoReady: boolean;
  onShowToast: (text: string) => void;
}

const styles = StyleSheet.create({
  bar: { minHeight: 180, justifyContent: "flex-end", pointerEvents: "box-none" },
  line: { flexDirection: "row", justifyContent: "center", pointerEvents: "box-none" },
  row: {
    flexDirection: "row",
    justifyContent: "space-evenly",
    marginHorizontal: 6,
    pointerEvents: "box-none",
  },
  column: {
    width: SIDE_CONTROLS_WIDTH,
    flex: 1,
    alignSelf: "flex-end",
    alignItems: "center",
    justifyContent: "flex-end",
    pointerEvents: "box-none",
  },
});

/** How many controls the first of two rows takes. */
export function sizeOfFirstRow(count: number): number {
  // Up to five fit in one row. Six become 3 + 3, seven 4 + 3 and eight, the most that
  // `pickControls` can give, 4 + 4.
  if (count <= 5) return count;
  return count === 6 ? 3 : 4;
}

/** Those that the camera has, in the order in which they are laid out. */
function pickControls(props: ControlsViewProps, config: ControlsConfig): ReactElement[] {
  const { device, isLandscape, videoReady, talkEnabled, startMuted, toggleMuted, onShowToast } = props;
  // In landscape the controls stand in a narrow column, so their labels are left out.
  const common = { device, videoReady, hideLabel: isLandscape };
  const { photo, talk, record, mute, siren, light, garage } = config;
  // Shared by both garage doors; the text doesn't say which of them it was.
  const moved = () => onShowToast(translate("liveView.toast.garageActivateSuccess"));
  // Shared by the light and the garage doors, which all change something on the device.
  const refused = () => onShowToast(translate("deviceSettings.settingUpdateError", { device: device.name }));
  // The order here is the order on the screen. The keys tell React which control is which when a
  // neighbour appears or goes, so that local state, such as whether the sound is muted, stays with
  // its control within a row.
  const controls = [
    photo && (
      <PhotoControl
        key="photo"
        {...common}
        config={photo}
        onTapActionFail={() => onShowToast(translate("liveView.toast.photoFail"))}
        onTapActionSuccess={() => onShowToast(translate("liveView.toast.photoSuccess"))}
      />
    ),
    talk && (
      <TalkControl
        key="talk"
        {...common}
        config={talk}
        onTapActionFail={(reason) =>
          onShowToast(
            translate(
              reason?.permissionFail ? "liveView.toast.noMicrophonePermission" : "liveView.toast.talkFail",
            ),
          )
        }
        talkEnabled={talkEnabled}
      />
    ),
    record && (
      <RecordControl
        key="record"
        {...common}
        config={record}
        onTapActionFail={() => onShowToast(translate("liveView.toast.recordFail"))}
      />
    ),
    mute && (
      <MuteControl
        key="mute"
        {...common}
        config={mute}
        onTapActionSuccess={({ enabled }) =>
          onShowToast(translate(enabled ? "liveView.toast.muteSuccess" : "liveView.toast.unmuteSuccess"))
        }
        startMuted={startMuted}
        toggleMuted={toggleMuted}
      />
    ),
    siren && (
      <SirenControl
        key="siren"
        {...common}
        config={siren}
        onTapActionFail={(on) =>
          onShowToast(
            translate("deepTiles.camera.toggleSirenError", {
              state: translate(on ? "deepTiles.camera.on" : "deepTiles.camera.off"),
            }),
          )
        }
      />
    ),
    light && <LightControl key="light" {...common} config={light} onTapActionFail={refused} />,
    garage && device.garageDoor1Exists && (
      <GarageControl
        key="garage1"
        {...common}
        config={garage}
        doorIndex={1}
        onTapActionFail={refused}
        onTapActionSuccess={moved}
      />
    ),
    garage && device.garageDoor2Exists && (
      <GarageControl
        key="garage2"
        {...common}
        config={garage}
        doorIndex={2}
        onTapActionFail={refused}
        onTapActionSuccess={moved}
      />
    ),
  ];
  // A control missing from the configuration leaves `undefined` and an absent garage door can
  // leave `false`. React would draw nothing for them, but they would still count in
  // `sizeOfFirstRow` and shift the split.
  return controls.filter((control) => control !== undefined && control !== false);
}

/** The controls of a camera: below its picture, or at its side in landscape. */
export const ControlsView = observer(function ControlsView(props: ControlsViewProps) {
  // Called before the early return, because React needs the same hooks in the same order at every
  // rendering, with or without a configuration.
  const margins = useControlsMargins();
  const { controlsConfig, isLandscape } = props;
  if (!controlsConfig) return null;
  const controls = pickControls(props, controlsConfig);
  const split = sizeOfFirstRow(controls.length);
  // With five controls or fewer the second row is empty, and the upright layout leaves it out.
  const rows = [controls.slice(0, split), controls.slice(split)];

  // The column keeps the two groups but turns each of them round: six controls a to f, split into
  // a b c and d e f, stand from top to bottom as c b a f e d. Each row is copied first, since
  // `reverse` changes the array it is called on.
  if (isLandscape)
    return (
      <View style={[styles.column, { marginRight: margins.right }]}>
        {rows.flatMap((row) => [...row].reverse())}
      </View>
    );
  // One line takes all controls in their plain order and ignores the split.
  if (props.isInLine) return <View style={[styles.line, { marginBottom: margins.bottom }]}>{controls}</View>;
  return (
    <View style={[styles.bar, { marginBottom: margins.bottom }]}>
      <View style={styles.row}>{rows[0]}</View>
      {rows[1].length > 0 && <View style={styles.row}>{rows[1]}</View>}
    </View>
  );
});
