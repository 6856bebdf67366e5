/*
 * Draws the list row of one device: picture, name, and below them the described type and the date
 * of the last pairing. As an observer it is drawn again when an observable value that it has read
 * changes.
 */
import { observer } from "mobx-react-lite";
import { StyleSheet, View } from "react-native";
import { ListItem } from "@/components";
import { DateTimeUtils } from "@/core/dateTime";
import { translate } from "@/core/i18n";
import type { Device } from "@/devices";
import { describeDeviceType } from "@/devices/helpers";
import { RemotePicture } from "@/platform/remotePicture";

/**
 * Shared by the picture and the empty view that replaces a missing icon, so that the titles of all
 * rows line up.
 */
const PICTURE = 48;

const styles = StyleSheet.create({
  picture: { marginRight: 12 },
  space: { width: PICTURE, height: PICTURE },
});

/** The row of a device that a plan covers. */
export const PlanDevice = observer(function PlanDevice({ device }: { device: Device }) {
  const { lastPairedAt } = device.data;
  const icon = device.fullModel?.icon;
  // Without a pairing date this is falsy, and the filter below drops the whole second line.
  const date = lastPairedAt && DateTimeUtils.formatDateWithParam(lastPairedAt, "L");
  return (
    <ListItem
      leftContent={icon ? <RemotePicture size={PICTURE} uri={icon} /> : <View style={styles.space} />}
      leftContentStyle={styles.picture}
      subtitleNumberOfLines={0}
      title={device.name}
      subtitle={[
        describeDeviceType(device.deviceType),
        date && translate("deviceReady.upsell.listItemSubtitle", { date }),
      ]
        .filter(Boolean)
        .join("\n")}
    />
  );
});
