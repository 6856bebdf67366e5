import { observer } from "mobx-react-lite";
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { Icon, Image } from "@/components";
import type { PictureSource } from "@/components/image/Image";
import { type AppTheme, useTheme } from "@/content/theme";
import { translate } from "@/core/i18n";
import { attempt, showFailure } from "@/devices/control";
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

const styles = StyleSheet.create({
  picture: { ...StyleSheet.absoluteFill, width: "100%", height: "100%" },
  // White texts lie on it.
  product: { opacity: 0.35 },
  symbol: { width: 80, height: 80, margin: "auto" },
  opaque: { opacity: 1 },
});

const themePicture = (theme: AppTheme, name: string | undefined): PictureSource | undefined => {
  const pictures: { readonly [key: string]: PictureSource | undefined } = theme.images;
  return name ? pictures[`icons/${name}`] : undefined;
};

interface PictureProps extends Pick<DeviceTileProps<"liveview">, "device" | "editing" | "config"> {
  isOn: boolean;
}

/** What the camera saw last, or what stands for it. */
const CameraPicture = observer(function CameraPicture({ device, editing, config, isOn }: PictureProps) {
  const theme = useTheme();
  const [height, setHeight] = useState(0);
  const isSeen = isOn && hasPreview(device);
  const standIn = () => {
    if (hasPreview(device) || (device.online && !isOn)) return undefined;
    const symbol = themePicture(theme, config.background_image_placeholder);
    if (symbol) return <Image source={symbol} style={styles.symbol} />;
    const product = device.getPlaceholderImage(theme) ?? undefined;
    return <Image resizeMode="cover" source={product} style={[styles.picture, styles.product]} />;
  };
  return (
    <View style={styles.picture} onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)}>
      {standIn()}
      {!isOn && (
        <Image source={themePicture(theme, config.background_image_privacy_mode)} style={styles.symbol} />
      )}
      {isOn && device.thumbnailUrl && (
        <Image resizeMode="cover" source={{ uri: device.thumbnailUrl }} style={styles.picture} />
      )}
      {isSeen && !editing && (
        <Icon
          height="100%"
          name="liveviewTileOverlay"
          width="100%"
          wrapperStyle={[styles.picture, { height: getShadeHeight(height) }]}
        />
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
  const isOn = !device.isPrivacyModeSupported || translator.active;
  const textColor = isOn && hasPreview(device) ? cm.scrim.oninverse : cm.scrim.onsurface;

  const open = () => void openCamera();
  const togglePrivacy = () => {
    if (!device.online || device.updating) return;
    const toggle = translate(isOn ? "tiles.liveView.on" : "tiles.liveView.off").toUpperCase();
    void attempt(translator.setActive(!isOn), () =>
      showFailure(
        "tiles.liveView.deviceToggleError",
        { deviceName: device.name, toggle },
        "tiles.liveView.okay",
      ),
    );
  };

  return (
    <BaseTile
      active={isOn && device.isDeviceActive}
      config={{
        ...config,
        ...getLiveViewIcons(config, device, isOn, editing),
        background_color_privacy_mode: cm.neutral.neutral9,
      }}
      contentStyle={{ color: textColor }}
      deepTileType={device.data.device_type}
      disabled={!device.online || !device.isDeviceActive || device.updating}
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
