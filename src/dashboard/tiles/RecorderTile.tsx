/*
 * Shows a video recorder as a tile that counts its cameras and opens either its deep tile or its
 * landing screen. The cameras come from the devices store, and the state line and its offline
 * count are both drawn from that one list.
 */
import { observer } from "mobx-react-lite";
import { useTheme } from "@/content/theme";
import { useAppNavigation } from "@/core/navigation/useAppNavigation";
import { useStores } from "@/core/rootStore";
import { BaseTile } from "./BaseTile";
import { getRecorderLine } from "./stateLines";
import type { DeviceTileProps } from "./tileProps";

/** A video recorder with the number of its cameras, and how many of them are offline. */
export const RecorderTile = observer(function RecorderTile({
  device,
  translator,
  editing,
  config,
}: DeviceTileProps<"recorder">) {
  const { cm } = useTheme();
  const navigation = useAppNavigation();
  // The channels are looked up by the recorder's external id, whereas navigation below uses its
  // own id. The two must not be swapped.
  const channels = useStores().devicesStore.getRecorderChannels(device.externalDeviceId);
  const offline = channels.filter((channel) => !channel.online).length;
  const isUsable = device.online && !device.updating;

  const open = () => {
    // A recorder that is offline or updating leads to the landing screen, which needs only the id.
    if (isUsable)
      navigation.navigate("deepTileRecorder", { id: device.id, deepTileType: device.data.device_type });
    else navigation.navigate("deviceLanding", { vornixDeviceId: device.id });
  };
  // The badge takes its number from the recorder's own record, not from the list above, and a
  // count of 0 becomes undefined.
  return (
    <BaseTile
      active={translator.active}
      config={{
        ...config,
        background_color: cm.surfacecontainer,
        background_color_active: cm.accent.accent2,
      }}
      contentStyle={{ color: cm.accent.onaccent2 }}
      disabled={!isUsable}
      editing={editing}
      groupDevicesCount={device.data.channelCount || undefined}
      onPress={open}
      resizeHandlerColor={cm.accent.onaccent2}
      secondaryIcon={device.updating ? config.icon_firmware_update : undefined}
      showBottomBand
      subtitleTx={getRecorderLine(device, channels)}
      subtitleTxOptions={{ offline }}
      testID="dvrTile_tile"
      title={device.name}
    />
  );
});
