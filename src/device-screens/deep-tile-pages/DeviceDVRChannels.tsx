/*
 * Lists the channels of a video recorder, numbered by their place, above a button that leads to
 * adding a camera. The channels arrive as route parameters, and an entry's id is looked up in the
 * devices store while rendering, so a row shows the camera's present name and status and not a
 * copy from when the page was opened. The row component touches neither the store nor navigation:
 * the page hands it the device and what a press does.
 */
import { observer } from "mobx-react-lite";
import { ScrollView, type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from "react-native";
import { BackHeader, Button, ListItem, Screen, Text } from "@/components";
import { useTheme } from "@/content/theme";
import { useAppNavigation, useRouteParams } from "@/core/navigation/useAppNavigation";
import { useStores } from "@/core/rootStore";
import type { Device } from "@/devices";
import { makeSharedStyles } from "@/devices/sharedStyles";
import { getStatusText } from "../devices/DeviceListItem";

interface DvrChannelListItemProps {
  /** The camera of the channel. */
  device?: Device;
  /**
   * Counted from 1: the page passes index + 1, so the entry at index 0 is shown as channel 1.
   */
  channelNumber: number;
  /**
   * Reaches the list item only when there is a device; an empty channel doesn't react to it.
   */
  onPress: () => void;
  separator?: boolean;
  testID?: string;
  containerStyle?: StyleProp<ViewStyle>;
  titleStyle?: StyleProp<TextStyle>;
  subtitleStyle?: StyleProp<TextStyle>;
}

const styles = StyleSheet.create({
  connect: { margin: 16 },
  // In line with the rows of the other settings.
  row: { paddingHorizontal: 8 },
});

/** A channel of a recorder, with its camera as it is right now. */
export const DvrChannelListItem = observer(function DvrChannelListItem(props: DvrChannelListItemProps) {
  const { device, channelNumber, onPress, separator = true, testID = "deviceListItem" } = props;
  const { cm } = useTheme();
  // What both kinds of row share. It is spread first, so that the props written after it add to it
  // or win over it.
  const row = {
    separators: separator,
    style: StyleSheet.compose(styles.row, props.containerStyle),
    testID,
    titleStyle: props.titleStyle,
    titleTx: "deviceLanding.channelNumber",
    titleTxOptions: { channelNumber },
    variant: "button_deep",
    version: 2,
  } as const;
  // An empty channel keeps its number but gets no press handler and no chevron, as there is no
  // camera page to open.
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
  // Without the parameter the list is empty, and the header and the button still show.
  const { vornixDevicesId: channels = [] } = useRouteParams("deviceDVRChannels");
  const { devicesStore } = useStores();
  const navigation = useAppNavigation();
  const theme = useTheme();
  const sharedStyles = makeSharedStyles(theme);
  return (
    <Screen
      contentStyle={sharedStyles.content}
      footer={
        <Button
          onPress={() => navigation.navigate("addDevices")}
          preset="secondary"
          style={styles.connect}
          testID="dvr_channels_connectCam_cta"
          tx="deviceLanding.connectCam"
        />
      }
      header={<BackHeader headerTx="deviceSettings.setting" />}
      testID="dvr_channels"
    >
      <ScrollView stickyHeaderIndices={[0]}>
        <View style={{ backgroundColor: theme.cm.surface }}>
          <Text
            accessibilityRole="header"
            style={sharedStyles.listHeader}
            testID="devices_channelsHeader"
            tx="deviceLanding.channels"
          />
        </View>
        {channels.map(({ id }, index) => {
          // An entry without an id isn't looked up but still takes its row, so the channels behind
          // it keep their numbers: with ids a, none, c, the last one stays channel 3.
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
