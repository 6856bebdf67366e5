/*
 * Shows one camera of a recorder as a live picture and the others as a grid of still pictures
 * below it. The grid component remembers the id of the chosen camera; a press on a cell changes
 * that id, which moves the camera into the live area and puts the former one back into the grid.
 * Sizes come from the page's width and the room left for the picture. A camera that is offline,
 * updating or in privacy mode gets an icon instead of a picture, and a press on the live area
 * opens the camera's own page.
 */
import { useIsFocused } from "@react-navigation/native";
import { observer } from "mobx-react-lite";
import { type ReactNode, useState } from "react";
import { StyleSheet, View } from "react-native";
import { clamp } from "@/common/clamp";
import { PHONE_WIDTH, type Size, usePageSize } from "@/common/pageSize";
import { fitPicture, usePictureFrame, usePictureRoom, VIDEO_ASPECT_RATIO } from "@/common/pictureRoom";
import { useOnChange } from "@/common/useOnChange";
import { Badge, BadgeType, Icon, Image, Text } from "@/components";
import type { PictureSource } from "@/components/image/Image";
import { Touchable } from "@/components/pressable/Touchable";
import { getTileIcon } from "@/content/icons";
import { useTheme } from "@/content/theme";
import { DeepTileTypes } from "@/core/enums";
import { useAppNavigation } from "@/core/navigation/useAppNavigation";
import { type Device, DeviceStatus, TileType } from "@/devices";
import { VideoView } from "@/live-video";

interface RecorderChannelGridProps {
  channels: readonly Device[];
  /** The channel numbers by the cameras' ids. */
  indexMap: ReadonlyMap<string, number>;
}

/**
 * The fixed number of columns on a phone, and the least number in a wider window.
 */
const COLUMNS = 3;
const GAP = 4;
const LIVE_HEIGHT = 210;
/** In a wide window there are as many columns as there are cells of this width, or cells at all. */
const CELL_WIDTH = 200;
/** In a very wide window the cells are cut, so that a line of them fits below the live picture. */
const MAX_CELL_HEIGHT = 172;
const HEADER_HEIGHT = 56;
/**
 * What has to fit besides the live picture: the header, two gaps and one line of cells, so 56 + 2
 * * 4 + 172 = 236.
 */
const REST_HEIGHT = HEADER_HEIGHT + 2 * GAP + MAX_CELL_HEIGHT;

const styles = StyleSheet.create({
  live: { width: "100%", overflow: "hidden" },
  grid: { flexDirection: "row", flexWrap: "wrap", gap: GAP, marginTop: GAP },
  cell: { overflow: "hidden" },
  fill: { flex: 1 },
  centred: { alignItems: "center", justifyContent: "center" },
  message: { padding: 24 },
  messageText: { textAlign: "center" },
  picture: { width: "100%", height: "100%" },
  label: { position: "absolute", top: 4, left: 4, flexDirection: "row", alignItems: "center", gap: 4 },
  name: { paddingHorizontal: 4, borderRadius: 4, overflow: "hidden" },
  liveName: { maxWidth: "80%" },
  cellName: { maxWidth: "66%" },
});

/**
 * The page that holds the grid passes this to its PageFrame. It reserves the same height as
 * useSizes does below; the two must stay equal, or frame and picture are worked out from different
 * heights.
 */
export const useRecorderFrame = () => usePictureFrame(REST_HEIGHT);

/** A phone has room for little more than what happens in the middle of each picture. */
function useSizes(cellCount: number) {
  const room = usePictureRoom(REST_HEIGHT);
  const width = usePageSize().width;
  const isPhone = width <= PHONE_WIDTH;
  // The inner maximum keeps the upper bound from falling below the lower one: a window 500 wide
  // has room for 2 cells of 200, but still gets 3 columns. With 6 cells and a width of 1000 there
  // are 5 columns, and the sixth cell wraps.
  const columns = isPhone
    ? COLUMNS
    : clamp(cellCount, COLUMNS, Math.max(Math.floor(width / CELL_WIDTH), COLUMNS));
  // The gaps are taken off before dividing: 5 columns in 1000 leave (1000 - 16) / 5 = 196.8, so
  // 196. Rounding down matters, as cells that are a fraction too wide would push the last one onto
  // the next line.
  const side = Math.floor((width - (columns - 1) * GAP) / columns);
  // On a phone the live height is fixed and a cell is 40 lower than it is wide. Elsewhere the
  // picture is fitted to the room, and a cell keeps the video's shape until it reaches the maximum
  // height.
  return {
    liveHeight: isPhone ? LIVE_HEIGHT : fitPicture({ ...room, width }).height,
    cell: { width: side, height: isPhone ? side - 40 : Math.min(side / VIDEO_ASPECT_RATIO, MAX_CELL_HEIGHT) },
  };
}

/**
 * Decides between picture and icon, in the cells as well as in the live area.
 */
const isWatchable = ({ data }: Device) => data.status === DeviceStatus.ONLINE && !data.privacyMode;

/** The key of the icon that says why there is no picture. */
function getStatusKey({ data }: Device): string | undefined {
  // The status goes before privacy mode: a camera that is offline with privacy mode on is shown as
  // offline. Any other status gives no key.
  if (data.status === DeviceStatus.OFFLINE) return "dvr_cam_offline";
  if (data.status === DeviceStatus.UPDATING) return "dvr_cam_loading";
  return data.status === DeviceStatus.ONLINE && data.privacyMode ? "dvr_cam_privacy" : undefined;
}

/**
 * Without a camera, or without an icon for its state, just the dark surface is left.
 */
const StatusPicture = observer(function StatusPicture({ camera, size }: { camera?: Device; size: number }) {
  const { cm, iconSizes } = useTheme();
  const icon = camera && getTileIcon(getStatusKey(camera));
  return (
    <View style={[styles.fill, styles.centred, { backgroundColor: cm.scrim.surface }]}>
      {icon && <Icon color={cm.scrim.onsurface} name={icon} size={iconSizes.sizes[size]} />}
    </View>
  );
});

/** Whose picture it is, over the picture. */
const Label = observer(function Label(props: { camera: Device; channel?: number; isLive?: boolean }) {
  // The number is left out when the map has none for the camera, or when its id had no number to
  // parse, which gives NaN. The label ignores touches, so a press on it reaches the picture
  // underneath.
  const { camera, channel, isLive = false } = props;
  const { scrim } = useTheme().cm;
  return (
    <View style={[styles.label, { pointerEvents: "none" }]}>
      {channel !== undefined && !Number.isNaN(channel) && (
        <Badge content={channel} size="small" variant={BadgeType.NUMBER} />
      )}
      <Text
        numberOfLines={1}
        preset="status"
        style={[
          styles.name,
          isLive ? styles.liveName : styles.cellName,
          { color: scrim.onsurface, backgroundColor: scrim.surface },
        ]}
        text={camera.name}
        version={2}
      />
    </View>
  );
});

/** What the camera saw last, or else what the product has for a picture. */
const Thumbnail = observer(function Thumbnail({ camera }: { camera: Device }) {
  const theme = useTheme();
  // Set when the image can't be loaded, so that the next render falls through to the product's
  // picture.
  const [hasFailed, setFailed] = useState(false);
  const { thumbnailUrl } = camera;
  if (thumbnailUrl && !hasFailed) {
    return (
      <Image
        onError={() => setFailed(true)}
        resizeMode="cover"
        source={{ uri: thumbnailUrl }}
        style={styles.picture}
      />
    );
  }
  const images: { readonly [name: string]: PictureSource | undefined } = theme.images;
  const tile = camera.fullModel?.tile_config[0];
  const standIn =
    tile?.type === TileType.LIVE_VIEW ? images[`icons/${tile.background_image_placeholder}`] : undefined;
  return <Image resizeMode="cover" source={standIn} style={styles.picture} />;
});

interface CellProps {
  camera: Device;
  channel?: number;
  size: Size;
  onPress: () => void;
}

const Cell = observer(function Cell({ camera, channel, size, onPress }: CellProps) {
  return (
    <Touchable
      accessibilityLabel={camera.name}
      onPress={onPress}
      style={[styles.cell, size]}
      testID={`thumbnail_${camera.id}`}
    >
      {isWatchable(camera) ? <Thumbnail camera={camera} /> : <StatusPicture camera={camera} size={5} />}
      <Label camera={camera} channel={channel} />
    </Touchable>
  );
});

interface LiveAreaProps {
  camera?: Device;
  height: number;
  children?: ReactNode;
}

const LiveArea = observer(function LiveArea({ camera, height, children }: LiveAreaProps) {
  const navigation = useAppNavigation();
  const isFocused = useIsFocused();
  const { surface, onsurface } = useTheme().cm.scrim;
  /** The camera whose picture never came; the next look at the page tries again. */
  const [failedId, setFailedId] = useState<string>();
  // Runs when the page gains or loses focus. Clearing the id lets the video view mount again on
  // return.
  useOnChange(isFocused, () => setFailedId(undefined));
  if (!camera) {
    return (
      <View style={[styles.live, { height }]}>
        <StatusPicture size={8} />
      </View>
    );
  }
  // Opening that page takes the focus from this one, which unmounts the video view here and leaves
  // the stream to the other page.
  const open = () =>
    navigation.navigate("deepTile", { id: camera.id, deepTileType: DeepTileTypes.DEFAULT_CAMERA });
  return (
    <Touchable
      accessibilityLabel={camera.name}
      activeOpacity={1}
      onPress={open}
      style={[styles.live, { height, backgroundColor: surface }]}
      testID={`thumbnail_${camera.id}`}
    >
      {!isWatchable(camera) && <StatusPicture camera={camera} size={8} />}
      {/* The camera's own page shows the same stream: a camera has one view at a time. */}
      {isWatchable(camera) && isFocused && failedId !== camera.id && (
        <VideoView
          deviceId={camera.id}
          onConnectionTimeout={() => setFailedId(camera.id)}
          startMuted
          startTalkoverMuted
          thumbnailUrl={camera.thumbnailUrl}
        />
      )}
      {isWatchable(camera) && failedId === camera.id && (
        <View style={[styles.fill, styles.centred, styles.message]}>
          <Text
            style={[styles.messageText, { color: onsurface }]}
            tx="liveView.failMessages.connection_failed.title"
            version={2}
          />
        </View>
      )}
      {children}
    </Touchable>
  );
});

/** One camera of a recorder live, and the others below it; a press on one of those shows it. */
export const RecorderChannelGrid = observer(function RecorderChannelGrid(props: RecorderChannelGridProps) {
  const { channels, indexMap } = props;
  const { cm } = useTheme();
  // Only the id is kept, and the camera is looked up in the current list on each render. It is
  // undefined when the list starts out empty.
  const [shownId, setShownId] = useState(channels[0]?.id);
  // Falls back to the first camera if the chosen one has left the list or none was there at first.
  // With no channels at all it is undefined, and the live area stays dark. The filter below
  // compares by identity, which works because this object comes from the same list.
  const shown = channels.find(({ id }) => id === shownId) ?? channels[0];
  // One cell is for the next camera, and one picture lies above them.
  const { liveHeight, cell: size } = useSizes(channels.length);
  return (
    <>
      <LiveArea camera={shown} height={liveHeight}>
        {shown && <Label camera={shown} channel={indexMap.get(shown.id)} isLive />}
      </LiveArea>
      <View style={styles.grid}>
        {channels
          .filter((camera) => camera !== shown)
          .map((camera) => (
            <Cell
              camera={camera}
              channel={indexMap.get(camera.id)}
              key={camera.id}
              onPress={() => setShownId(camera.id)}
              size={size}
            />
          ))}
        <View style={[styles.cell, styles.centred, size, { backgroundColor: cm.surfacedim }]}>
          <Badge content="add" />
        </View>
      </View>
    </>
  );
});
