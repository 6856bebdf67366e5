import { StyleSheet, useWindowDimensions, type ViewStyle } from "react-native";
import { useOrientation } from "@/common/useOrientation";
import { SubControl } from "@/components";
import { useTheme } from "@/content/theme";
import { CoreControlCameraVariants } from "@/core/enums";
import { TEXT_SHADOW } from "./pictureOverlays";
import { type CameraSubControlsInput, useCameraSubControls } from "./useCameraSubControls";

interface CameraSubControlsProps extends CameraSubControlsInput {
  /** They lie over the picture. */
  isOverPicture: boolean;
}

const MOST_CONTROLS: Readonly<Partial<Record<string, number>>> = {
  [CoreControlCameraVariants.PET_CAMERA]: 5,
  [CoreControlCameraVariants.FLOOD_LIGHT]: 4,
};

const MOST = 6;
/** Beside a picture. */
const ROWS = 3;
const COLUMN_WIDTH = 104;

const styles = StyleSheet.create({ seeThrough: { opacity: 0.7 } });

/** The round buttons under a camera's picture, or over it while it fills the screen. */
export function CameraSubControls({ isOverPicture, ...camera }: CameraSubControlsProps) {
  const { cm } = useTheme();
  const isLandscape = useOrientation();
  const { height } = useWindowDimensions();
  const items = useCameraSubControls(camera).slice(0, MOST_CONTROLS[camera.variant ?? ""] ?? MOST);
  // Columns that wrap don't make room for the next one by themselves.
  const columns: ViewStyle = { height, width: Math.ceil(items.length / ROWS) * COLUMN_WIDTH };
  return (
    <SubControl
      containerStyle={isLandscape && columns}
      displayLabel={!isLandscape}
      items={items}
      itemTextStyle={isOverPicture && [TEXT_SHADOW, { color: cm.scrim.onsurface }]}
      maxSubControlOptions={MOST}
      style={isOverPicture && styles.seeThrough}
    />
  );
}
