/*
 * Shows a recorder's cameras as tiles in two columns. CameraGrid turns each channel into a
 * CameraTestThumbnail and adds its place, counted from 1, to the press handler and the test id. A
 * tile with a picture shows it behind the name; one without shows an icon and a line of text for
 * its status. Titles serve as React keys, so they have to differ within a grid.
 */
import { StyleSheet, View } from "react-native";
import { usePageSize } from "@/common/pageSize";
import { Icon, Image, Text } from "@/components";
import { Touchable } from "@/components/pressable/Touchable";
import { useTheme } from "@/content/theme";
import { type Channel, nameOf } from "./cameras";

/**
 * Used below each tile and, through the width worked out in the tile, between the columns.
 */
const GAP = 3;
/**
 * Width divided by height.
 */
const RATIO = 1.77;
const ICON_SIZE = 60;
/** A narrow tile has less room below its two lines. */
const ICON_SHARE = 0.48;

const styles = StyleSheet.create({
  grid: { flexDirection: "row", flexWrap: "wrap", justifyContent: "space-between" },
  tile: { aspectRatio: RATIO, marginBottom: GAP, alignItems: "center", justifyContent: "center" },
  mark: { position: "absolute", bottom: 4 },
  picture: { position: "absolute", width: "100%", height: "100%" },
  texts: { position: "absolute", top: 8, left: 8 },
  title: { fontSize: 12 },
  overPicture: { color: "white", textShadowColor: "rgba(0, 0, 0, 0.8)", textShadowRadius: 4 },
  faded: { opacity: 0.5 },
});

interface CameraTestThumbnailProps extends Channel {
  onPress?: () => void;
  testID: string;
}

/** What a camera of a recorder sees, or why it shows nothing. */
export function CameraTestThumbnail({ title, status, picture, onPress, testID }: CameraTestThumbnailProps) {
  const { cm, images } = useTheme();
  // Two tiles and one gap fill the page: 390 wide gives (390 - 3) / 2 = 193.5 each. Wider tiles
  // would wrap into a single column.
  const width = (usePageSize().width - GAP) / 2;
  const name = nameOf({ title });
  // Width / RATIO is the tile's height. A width of 193.5 gives a height of about 109 and an icon
  // of about 52; the limit of 60 takes over from a width of about 221.
  const iconSize = Math.min(ICON_SIZE, (ICON_SHARE * width) / RATIO);
  // Called only for a tile without a picture. A camera that isn't connected gets the error colour
  // at full strength; the other icons are faded.
  const mark = () => {
    if (status === "not-connected")
      return (
        <Icon name="attention" size={iconSize} color={cm.error.surface} testID={`${testID}_attention`} />
      );
    const icon = status === "connecting" ? "loading" : "cctv";
    return (
      <View style={styles.faded}>
        <Icon name={icon} size={iconSize} color={cm.onsurface} testID={`${testID}_${icon}_icon`} />
      </View>
    );
  };
  return (
    <Touchable
      accessibilityLabel={name}
      disabled={!onPress}
      onPress={onPress}
      style={[styles.tile, { width, backgroundColor: cm.surfacecontainer }]}
      testID={`${testID}_container_view`}
    >
      {picture ? (
        <Image resizeMode="cover" source={images[picture]} style={styles.picture} />
      ) : (
        <View style={styles.mark}>{mark()}</View>
      )}
      <View style={styles.texts}>
        <Text
          preset="semibold"
          style={[styles.title, picture && styles.overPicture]}
          testID={`${testID}_title_text`}
          text={name}
        />
        {picture === undefined && (
          <Text
            style={styles.title}
            testID={`${testID}_subtitle_text`}
            tx={`pairing.setupCameras.status.${status}`}
          />
        )}
      </View>
    </Touchable>
  );
}

interface CameraGridProps {
  channels: readonly Channel[];
  /** Gets the camera's place, from 1. */
  onPress?: (index: number, channel: Channel) => void;
}

/**
 * Without onPress the tiles get none either, which disables them; wrapping it regardless would
 * make them pressable.
 */
export const CameraGrid = ({ channels, onPress }: CameraGridProps) => (
  <View style={styles.grid}>
    {channels.map((channel, index) => (
      <CameraTestThumbnail
        key={channel.title}
        {...channel}
        onPress={onPress && (() => onPress(index + 1, channel))}
        testID={`channel${index + 1}`}
      />
    ))}
  </View>
);
