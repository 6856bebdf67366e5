/*
 * Draws a camera's tile: its last picture or a substitute behind the texts, with a press that
 * opens the camera and an icon that switches privacy mode where the camera has one. The tile works
 * out whether the camera is on and passes that down to the picture, so that both follow the same
 * state. The texts choose their colour by whether a preview exists, while the picture layer adds
 * shades behind them once the preview is there.
 */
import { observer } from "mobx-react-lite";
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { Icon, Image } from "@/components";
import type { PictureSource } from "@/components/image/Image";
import { getTileIcon } from "@/content/icons";
import { useTheme } from "@/content/theme";
import { attempt } from "@/core/attempt";
import { translate } from "@/core/i18n";
import { BaseTile } from "./BaseTile";
import {
  getLiveViewIcons,
  getLiveViewLine,
  getLiveViewSecondaryIcon,
  getShadeHeight,
  hasPreview,
} from "./liveViewLook";
import type { DeviceTileProps } from "./tileProps";
import { useOpenCamera } from "./useOpenCamera";

/** In a tile of one cell the texts leave no room for it. */
const SYMBOL_SIZE = 80;

/**
 * The negative scaleY turns the overlay upside down, so the drawing that shades the top of the
 * picture also serves at its lower edge, behind the icons.
 */
const styles = StyleSheet.create({
  picture: { ...StyleSheet.absoluteFill, width: "100%", height: "100%" },
  // White texts lie on it.
  product: { opacity: 0.35 },
  // Pictures taken at night are as dark as the icons.
  shadeOfIcons: {
    position: "absolute",
    left: 0,
    right: 0,
    bottom: 0,
    height: 56,
    transform: [{ scaleY: -1 }],
  },
  symbol: { width: SYMBOL_SIZE, height: SYMBOL_SIZE, margin: "auto" },
  opaque: { opacity: 1 },
});

/** A symbol that the cloud names: a picture of the theme, or an icon. */
function CloudSymbol({ name }: { name: string | undefined }) {
  const theme = useTheme();
  const pictures: { readonly [key: string]: PictureSource | undefined } = theme.images;
  // A picture of the theme wins over an icon of the same name. If neither is found, nothing is
  // drawn.
  const picture = pictures[`icons/${name}`];
  if (picture) return <Image source={picture} style={styles.symbol} />;
  const icon = getTileIcon(name);
  return icon ? (
    <Icon color={theme.cm.scrim.onsurface} name={icon} size={SYMBOL_SIZE} wrapperStyle={styles.symbol} />
  ) : null;
}

/**
 * The on state comes from the tile instead of being worked out again here, since it depends on the
 * translator, which the picture doesn't get.
 */
interface PictureProps extends Pick<DeviceTileProps<"liveview">, "device" | "editing" | "config"> {
  isOn: boolean;
}

/** What the camera saw last, or what stands for it. */
const CameraPicture = observer(function CameraPicture({ device, editing, config, isOn }: PictureProps) {
  const theme = useTheme();
  // Stays 0 until the first layout. The privacy symbol needs more than twice its own size, so it
  // is missing at first and in low tiles: at 160 it is left out, at 161 it is drawn.
  const [height, setHeight] = useState(0);
  // Stricter than the value of the same name in the tile: it also waits for a thumbnail that is on
  // its way. The texts may thus have their picture colours before the shades appear.
  const isSeen = isOn && !device.isThumbnailAwaited && hasPreview(device);
  const standIn = () => {
    // A preview needs no substitute, and an online camera that is off has the privacy symbol
    // instead. An offline camera without a preview gets one whether it is on or off.
    if (hasPreview(device) || (device.online && !isOn)) return undefined;
    const { background_image_placeholder: symbol } = config;
    // The symbol from the config comes before the product image, which is the last resort and is
    // dimmed by its style.
    if (symbol) return <CloudSymbol name={symbol} />;
    const product = device.getPlaceholderImage(theme) ?? undefined;
    return <Image resizeMode="cover" source={product} style={[styles.picture, styles.product]} />;
  };
  // The children are stacked in the order they are written: substitute, privacy symbol, thumbnail,
  // then shades. Moving the shades before the thumbnail would hide them behind it.
  return (
    <View style={styles.picture} onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)}>
      {standIn()}
      {!isOn && height > 2 * SYMBOL_SIZE && <CloudSymbol name={config.background_image_privacy_mode} />}
      {isOn && device.thumbnailUrl && (
        <Image resizeMode="cover" source={{ uri: device.thumbnailUrl }} style={styles.picture} />
      )}
      {isSeen && !editing && (
        <>
          <Icon
            height="100%"
            name="liveviewTileOverlay"
            width="100%"
            wrapperStyle={[styles.picture, { height: getShadeHeight(height) }]}
          />
          <Icon height="100%" name="liveviewTileOverlay" width="100%" wrapperStyle={styles.shadeOfIcons} />
        </>
      )}
    </View>
  );
});

export const LiveViewTile = observer(function LiveViewTile({
  device,
  translator,
  editing,
  config,
}: DeviceTileProps<"liveview">) {
  const { cm } = useTheme();
  const openCamera = useOpenCamera(device);
  // A camera without privacy mode counts as on, whatever the translator says; its icon then opens
  // the camera instead of switching.
  const isOn = !device.isPrivacyModeSupported || translator.active;
  const isSeen = isOn && hasPreview(device);
  const textColor = isSeen ? cm.scrim.oninverse : cm.scrim.onsurface;

  const open = () => void openCamera();
  const togglePrivacy = () => {
    // Nothing is sent to a camera that is offline or updating, so such a press ends here without a
    // message.
    if (!device.online || device.updating) return;
    const toggle = translate(isOn ? "tiles.liveView.on" : "tiles.liveView.off").toUpperCase();
    void attempt(translator.setActive(!isOn), {
      messageTx: "tiles.liveView.deviceToggleError",
      values: { deviceName: device.name, toggle },
      buttons: [{ tx: "tiles.liveView.okay" }],
    });
  };

  return (
    <BaseTile
      active={isOn && !device.isAsleep}
      config={{
        ...config,
        ...getLiveViewIcons(config, device, isOn, editing),
        // The texts for a picture are dark, and can be read before it has arrived.
        background_color_privacy_mode: isSeen ? cm.surfacecontainer : cm.neutral.neutral9,
      }}
      contentStyle={{ color: textColor }}
      deepTileType={device.data.device_type}
      disabled={!device.online || device.isAsleep || device.updating}
      disabledStyle={!device.thumbnailUrl && styles.opaque}
      editing={editing}
      iconsColor={textColor}
      onboardingSupport={device.supportsFeature("onboardingSupport")}
      onIconPress={device.isPrivacyModeSupported ? togglePrivacy : open}
      onPress={open}
      secondaryIcon={getLiveViewSecondaryIcon(config, device, isOn)}
      subtitle={(isOn && device.thumbnailAgeStr) || translate("tiles.liveView.online")}
      subtitleTx={getLiveViewLine(device, isOn)}
      testID="liveViewTile_tile"
      title={device.name}
    >
      <CameraPicture config={config} device={device} editing={editing} isOn={isOn} />
    </BaseTile>
  );
});
