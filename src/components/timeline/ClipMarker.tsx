/*
 * Draws one clip at its place in time on the strip, turning seconds into pixels with SCALE_FACTOR.
 * The marker is anchored at the clip's start, with a picture of fixed size above a bar whose width
 * follows the duration. With onPress the picture becomes a button; the bar itself takes no press.
 */
import { Image, StyleSheet, View } from "react-native";
import { useTheme } from "@/content/theme";
import { Touchable } from "../pressable/Touchable";
import { SCALE_FACTOR } from "./timeScale";

export interface ClipMarkerProps {
  /** Seconds from the left end of the strip. */
  x?: number;
  /** Length of the clip in seconds. */
  width?: number;
  color?: string;
  /** Address of the clip's picture. */
  thumbnail?: string;
  /**
   * 1 shows the picture as it is. At 0.7 a black cover of 0.3 lies over it.
   */
  thumbnailOpacity?: number;
  active?: boolean;
  onPress?: () => void;
  /** When the clip begins. */
  accessibilityLabel?: string;
}

export const SQUARE_HEIGHT = 20;
/**
 * The first is a top edge, the second the middle of the bar: at 178 and 20 high it reaches from
 * 168 to 188.
 */
export const Y_POSITIONS = { thumbnail: 36, horizontalMarker: 178 };
const THUMBNAIL_SIZE = 112;
/**
 * Also the cover's margin, so that dimming leaves the border's colour as it is.
 */
const THUMBNAIL_BORDER_WIDTH = 2;

const styles = StyleSheet.create({
  marker: { position: "absolute", top: 0 },
  thumbnail: {
    position: "absolute",
    top: Y_POSITIONS.thumbnail,
    width: THUMBNAIL_SIZE,
    height: THUMBNAIL_SIZE,
  },
  picture: { width: "100%", height: "100%", borderWidth: THUMBNAIL_BORDER_WIDTH, borderRadius: 4 },
  cover: {
    ...StyleSheet.absoluteFill,
    margin: THUMBNAIL_BORDER_WIDTH,
    backgroundColor: "black",
  },
  bar: {
    position: "absolute",
    top: Y_POSITIONS.horizontalMarker - SQUARE_HEIGHT / 2,
    height: SQUARE_HEIGHT,
  },
});

/** A clip on the strip: its picture, and a bar as long as it lasts. */
export function ClipMarker(props: ClipMarkerProps) {
  // Without a width the bar is as long as 20 seconds.
  const { x = 0, width = SQUARE_HEIGHT, color, thumbnail, thumbnailOpacity = 1, active = false } = props;
  const { cm } = useTheme();
  const content = (
    <>
      {thumbnail ? (
        <Image
          source={{ uri: thumbnail }}
          style={[styles.picture, { borderColor: active ? cm.onsurface : cm.surfacedim }]}
        />
      ) : null}
      <View style={[styles.cover, { opacity: 1 - thumbnailOpacity }]} />
    </>
  );
  return (
    <View style={[styles.marker, { left: x * SCALE_FACTOR }]}>
      {props.onPress ? (
        <Touchable
          accessibilityLabel={props.accessibilityLabel}
          activeOpacity={1}
          onPress={props.onPress}
          style={styles.thumbnail}
        >
          {content}
        </Touchable>
      ) : (
        <View style={styles.thumbnail}>{content}</View>
      )}
      <View
        style={[
          styles.bar,
          { width: width * SCALE_FACTOR, backgroundColor: color },
          active && { outlineWidth: 1, outlineColor: cm.onsurface, outlineStyle: "solid" },
        ]}
      />
    </View>
  );
}
