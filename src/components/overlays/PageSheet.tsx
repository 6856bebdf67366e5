/*
 * Slides its children up in a modal that takes its measures from the current page size. With room
 * below the page it is a centred card on a transparent modal, otherwise it fills the modal. It
 * holds no state: requests to close go to onClose, and the owner must then set visible to false.
 */
import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { CARD_CORNER, usePageSize } from "@/common/pageSize";
import { useTheme } from "@/content/theme";
import { VornixPlatform } from "@/core/platform";
import { CLIPPED } from "@/platform/clipped";
import { Modal } from "@/platform/modal";

interface PageSheetProps {
  visible: boolean;
  onClose: () => void;
  accessibilityLabel?: string;
  testID?: string;
  children: ReactNode;
}

const styles = StyleSheet.create({
  window: { flex: 1 },
  page: { width: "100%", alignSelf: "center" },
  full: { flex: 1 },
  card: { ...CLIPPED, marginVertical: "auto", borderRadius: CARD_CORNER },
});

/** A page that slides up over another one, and is as large as that: a card covers a card. */
export function PageSheet({ visible, onClose, accessibilityLabel, testID, children }: PageSheetProps) {
  const { cm } = useTheme();
  const { top } = useSafeAreaInsets();
  const { width, height, roomBelow } = usePageSize();
  // A roomBelow of 0 means a full page, anything above it a card. Presentation and transparency
  // have to follow the same flag, or what lies around the card would be covered.
  const isCard = roomBelow > 0;
  // A full page colours its window too, so that the padding under the status bar isn't bare; a
  // card colours only itself.
  const background = { backgroundColor: cm.surface };
  return (
    <Modal
      accessibilityLabel={accessibilityLabel}
      animationType="slide"
      onRequestClose={onClose}
      presentationStyle={isCard ? "overFullScreen" : "pageSheet"}
      testID={testID}
      transparent={isCard}
      visible={visible}
    >
      <View
        onAccessibilityEscape={onClose}
        // On iOS the page begins below the status bar.
        style={[styles.window, !isCard && [background, { paddingTop: VornixPlatform.isIOS ? 0 : top }]]}
      >
        <View
          style={[
            styles.page,
            { maxWidth: width },
            isCard ? [styles.card, background, { height }] : styles.full,
          ]}
        >
          {children}
        </View>
      </View>
    </Modal>
  );
}
