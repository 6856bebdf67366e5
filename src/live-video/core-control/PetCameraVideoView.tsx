import { StyleSheet, useWindowDimensions, View } from "react-native";
import Svg, { Path } from "react-native-svg";
import { PHONE_WIDTH } from "@/common/pageSize";
import { useTheme } from "@/content/theme";
import { ScreenModes } from "@/devices/control";
import { OWN_LAYER } from "@/platform/ownLayer";
import { VideoComponent, type VideoComponentProps } from "./VideoComponent";

/** Of the window's height on a phone. In other windows it shows as much of the picture, by whose height it goes there. */
const PORTHOLE_RADIUS = { phone: 0.2, elsewhere: 0.77 };
/** The sheet reaches so far beyond the picture, and is cut with it: an edge within a pixel would show as a line. */
const BLEED = 1;

const styles = StyleSheet.create({
  fill: { flex: 1 },
  mask: { position: "absolute", top: -BLEED, left: 0, right: 0, alignItems: "center", pointerEvents: "none" },
});

interface SvgCircleProps {
  width: number;
  height: number;
  radius: number;
  color: string;
}

/** A sheet with a round hole in its middle. */
function SvgCircle({ width, height, radius, color }: SvgCircleProps) {
  const [left, middle] = [width / 2 - radius, height / 2];
  const half = `a ${radius} ${radius} 0 1 0`;
  const hole = `M ${left} ${middle} ${half} ${2 * radius} 0 ${half} ${-2 * radius} 0`;
  return (
    <Svg height={height} width={width}>
      <Path d={`M 0 0 H ${width} V ${height} H 0 Z ${hole}`} fill={color} fillRule="evenodd" />
    </Svg>
  );
}

/** The pet is seen through a porthole until the picture fills the screen. */
export function PetCameraVideoView(props: VideoComponentProps) {
  const { screenMode, videoViewHeight = 0, videoViewWidth = 0 } = props;
  const { cm } = useTheme();
  const window = useWindowDimensions();
  const radius =
    window.width > PHONE_WIDTH
      ? videoViewHeight * PORTHOLE_RADIUS.elsewhere
      : window.height * PORTHOLE_RADIUS.phone;
  const isFull = screenMode === ScreenModes.FULL || screenMode === ScreenModes.FULL_LANDSCAPE;
  return (
    <View style={styles.fill}>
      <VideoComponent {...props} />
      {!isFull && (
        <View style={[styles.mask, OWN_LAYER]}>
          <SvgCircle
            color={cm.neutral.neutral1}
            height={videoViewHeight + 2 * BLEED}
            radius={radius}
            width={videoViewWidth + 2 * BLEED}
          />
        </View>
      )}
    </View>
  );
}
