import { observer } from "mobx-react-lite";
import { ScrollView, type StyleProp, StyleSheet, type TextStyle, type ViewStyle } from "react-native";
import { BackHeader, Button, ListItem, Screen } from "@/components";
import { useTheme } from "@/content/theme";
import { useAppNavigation, useRouteParams } from "@/core/navigation/useAppNavigation";
import { type Device, useStores } from "@/devices";
import { getStatusText } from "../devices/DeviceListItem";

interface DvrChannelListItemProps {
  /** The camera of the channel. */
  device?: Device;
  channelNumber: number;
  onPress: () => void;
  separator?: boolean;
  testID?: string;
  containerStyle?: StyleProp<ViewStyle>;
  titleStyle?: StyleProp<TextStyle>;
  subtitleStyle?: StyleProp<TextStyle>;
}

const styles = StyleSheet.create({ connect: { margin: 16 } });

/** A channel of a recorder, with its camera as it is right now. */
export const DvrChannelListItem = observer(function DvrChannelListItem(props: DvrChannelListItemProps) {
  const { device, channelNumber, onPress, separator = true, testID = "deviceListItem" } = props;
  const { cm } = useTheme();
  const row = {
    separators: separator,
    style: props.containerStyle,
    testID,
    titleStyle: props.titleStyle,
    titleTx: "deviceLanding.channelNumber",
    titleTxOptions: { channelNumber },
    variant: "button_deep",
    version: 2,
  } as const;
  if (!device) {
    return (
      <ListItem
        {...row}
        subtitleStyle={[{ color: cm.onsurfacevariant }, props.subtitleStyle]}
        subtitleTx="deviceLanding.noCameraConnected"
      />
    );
  }
  return (
    <ListItem
      {...row}
      labelTx={getStatusText(device)}
      labelsStyle={!device.online && { color: cm.error.surface }}
      onPress={onPress}
      rightItem={{ type: "icon", iconName: "chevronRight", onPress } as const}
      subtitle={device.name}
      subtitleStyle={props.subtitleStyle}
    />
  );
});

/** The channels of a video recorder. */
export const DeviceDVRChannels = observer(function DeviceDVRChannels() {
  const { vornixDevicesId: channels = [] } = useRouteParams("deviceDVRChannels");
  const { devicesStore } = useStores();
  const navigation = useAppNavigation();
  return (
    <Screen
      footer={
        <Button
          onPress={() => navigation.navigate("addDevices")}
          preset="secondary"
          style={styles.connect}
          testID="dvr_channels_connectCam_cta"
          tx="deviceLanding.connectCam"
        />
      }
      header={<BackHeader headerTx="deviceSettings.setting" version={2} />}
      testID="dvr_channels"
    >
      <ScrollView stickyHeaderIndices={[0]}>
        <ListItem testID="devices_channelsHeader" titleTx="deviceLanding.channels" />
        {channels.map(({ id }, index) => {
          const device = id ? devicesStore.getDeviceById(id) : undefined;
          return (
            <DvrChannelListItem
              channelNumber={index + 1}
              device={device}
              // biome-ignore lint/suspicious/noArrayIndexKey: a channel is its place; several may have no id.
              key={index}
              onPress={() => device && navigation.push("deviceLanding", { vornixDeviceId: device.id })}
              testID={`devices_deviceDVR_listItem${index}`}
            />
          );
        })}
      </ScrollView>
    </Screen>
  );
});
