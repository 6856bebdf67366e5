/*
 * Draws the two kinds of entry in the list for adding a device: a round tile for a category and a
 * row for a single product. Both get their data and press handler from the parent and keep no
 * state. Pictures come from the addresses in the catalogue, and an entry without one is still
 * shown with its text.
 */
import { StyleSheet, View } from "react-native";
import { PHONE_WIDTH, usePageSize } from "@/common/pageSize";
import { ListItem, Text } from "@/components";
import { Touchable } from "@/components/pressable/Touchable";
import { useTheme } from "@/content/theme";
import { cloudText } from "@/core/cloudText";
import { describeDeviceType } from "@/devices/helpers";
import type { DeviceModelDocument } from "@/devices/models/deviceModelDocument";
import { RemotePicture } from "@/platform/remotePicture";
import type { Category } from "./catalogue";

/**
 * A square of 60 has a diagonal of about 85, so its corners stay inside the circle of 96.
 */
const PICTURE_SIZE = 60;

/**
 * The radius of 48 is half the side of 96, which makes the frame a circle; change them together.
 */
const styles = StyleSheet.create({
  tile: { alignItems: "center", paddingHorizontal: 8, paddingVertical: 12 },
  frame: { width: 96, height: 96, borderRadius: 48, alignItems: "center", justifyContent: "center" },
  label: { marginTop: 8, textAlign: "center" },
});

/**
 * The index goes into the test ids of the tile and does not affect what is shown. The product row
 * leaves it out and takes a whole testID instead.
 */
interface ItemProps {
  index: number;
  onPress: () => void;
}

/** A kind of device; two of them stand side by side, or four where there is room. */
export function CategoryItemComponent({ category, index, onPress }: ItemProps & { category: Category }) {
  // The circle's colour comes from the theme, so it cannot stand in the static styles above.
  const { cm } = useTheme();
  // An empty icon means that the catalogue has none; the circle is then drawn without a picture,
  // so the labels stay level.
  const { name, icon, label } = category;
  // A quarter of the row gives four tiles, a half gives two. A page exactly as wide as PHONE_WIDTH
  // still has two. The share is of the parent's width, so the parent has to be a wrapping row.
  const flexBasis = usePageSize().width > PHONE_WIDTH ? "25%" : "50%";
  return (
    <Touchable
      accessibilityLabel={label}
      onPress={onPress}
      style={[styles.tile, { flexBasis }]}
      testID={`addDevices_category${name}_listItem${index}`}
    >
      <View style={[styles.frame, { backgroundColor: cm.surfacecontainer }]}>
        {icon !== "" && (
          <RemotePicture uri={icon} size={PICTURE_SIZE} testID={`categoryItem_item${index}_image`} />
        )}
      </View>
      <Text style={styles.label} testID={`categoryItem_item${index}_label`} text={label} />
    </Touchable>
  );
}

/** A product. */
export function DeviceModelItemComponent({
  deviceModel: { icon, defaultName, type = "" },
  onPress,
  testID,
}: Omit<ItemProps, "index"> & { deviceModel: DeviceModelDocument; testID: string }) {
  // The icon's size follows the theme, unlike the fixed one of the tiles. Without an icon the row
  // gets no left content at all, and without a default name its title stays empty while the
  // subtitle still describes the type.
  const { iconSizes } = useTheme();
  return (
    <ListItem
      leftContent={
        icon ? <RemotePicture uri={icon} size={iconSizes.sizes[6]} testID={`${testID}_icon`} /> : undefined
      }
      onPress={onPress}
      separators={false}
      subtitle={describeDeviceType(type)}
      testID={testID}
      title={defaultName && cloudText(defaultName)}
    />
  );
}
