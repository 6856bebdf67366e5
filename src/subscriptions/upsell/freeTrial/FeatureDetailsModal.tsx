/*
 * Draws a sheet about one feature at the bottom of a transparent modal, with the feature's icon
 * and texts. It keeps no state: a tap beside the sheet, the close button and the system's request
 * to close all call `onClose`, and the owner then changes `visible`.
 */
import { ScrollView, StyleSheet, useWindowDimensions, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { IN_SHEET } from "@/common/pageSize";
import { Icon, Text } from "@/components";
import { Touchable } from "@/components/pressable/Touchable";
import { useTheme } from "@/content/theme";
import { VornixPlatform } from "@/core/platform";
import { Modal } from "@/platform/modal";
import { featureTexts, type IncludedFeature, nameOf } from "./texts";

interface FeatureDetailsModalProps {
  visible: boolean;
  onClose: () => void;
  data?: IncludedFeature;
}

/**
 * Width of the close button and of the empty view on the other side of the title. As both are the
 * same, the title stays in the middle.
 */
const SIDE = 36;
const PADDING = 16;

const styles = StyleSheet.create({
  frame: { flex: 1, justifyContent: "flex-end" },
  sheet: { ...IN_SHEET, borderTopLeftRadius: 24, borderTopRightRadius: 24, padding: PADDING },
  grabBar: { alignSelf: "center", width: 40, height: 5, borderRadius: 3, marginBottom: 8 },
  header: { flexDirection: "row", alignItems: "center" },
  side: { width: SIDE, height: SIDE, alignItems: "center", justifyContent: "center" },
  title: { flex: 1, textAlign: "center" },
  content: { alignItems: "center", gap: 8, paddingVertical: 8 },
  centred: { textAlign: "center" },
});

/** More about one feature, in a low sheet. */
export function FeatureDetailsModal({ visible, onClose, data }: FeatureDetailsModalProps) {
  const { cm } = useTheme();
  // The sheet takes a share of this height plus the bottom inset, which goes into its padding as
  // well. On iOS, a window of 800 with an inset of 34 gives 280 + 34 = 314, with 16 + 34 = 50 of
  // padding below, so the inset takes no room from the content.
  const { height } = useWindowDimensions();
  const insets = useSafeAreaInsets();
  // Without data the whole modal is gone at once, so an owner that clears it together with
  // `visible` gets no closing slide. The hooks stand above this line because React needs them
  // called in the same order on each render.
  if (!data) return null;
  return (
    <Modal
      accessibilityLabel={nameOf(data)}
      animationType="slide"
      onRequestClose={onClose}
      transparent
      visible={visible}
    >
      <View style={styles.frame}>
        <Touchable
          accessibilityLabel={featureTexts.modalOverlayLabel}
          activeOpacity={1}
          onPress={onClose}
          style={StyleSheet.absoluteFill}
          testID="feature_details_modal_overlay"
        />
        <View
          accessibilityLabel={featureTexts.modalContentLabel}
          style={[
            styles.sheet,
            {
              backgroundColor: cm.surface,
              height: height * (VornixPlatform.isIOS ? 0.35 : 0.3) + insets.bottom,
              paddingBottom: PADDING + insets.bottom,
            },
          ]}
          testID="feature_details_modal_content"
        >
          <View style={[styles.grabBar, { backgroundColor: cm.outlinevariant }]} />
          <View style={styles.header}>
            <Touchable
              accessibilityLabel={featureTexts.closeButtonLabel}
              onPress={onClose}
              style={styles.side}
              testID="feature_details_close_button"
            >
              <Icon name="close" size={24} color={cm.onsurface} />
            </Touchable>
            <Text preset="bold" style={styles.title} text={nameOf(data)} />
            <View style={styles.side} />
          </View>
          <ScrollView contentContainerStyle={styles.content}>
            <Icon name={data.img} size={50} color={cm.onsurface} />
            <Text style={[styles.centred, { color: cm.primary.surface }]} text={data.subTitle} />
            <Text style={[styles.centred, { color: cm.onsurfacevariant }]} text={data.text} />
          </ScrollView>
        </View>
      </View>
    </Modal>
  );
}
