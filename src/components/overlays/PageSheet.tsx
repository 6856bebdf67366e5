import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { IN_COLUMN } from "@/common/pageSize";
import { useTheme } from "@/content/theme";
import { VornixPlatform } from "@/core/platform";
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
  page: { ...IN_COLUMN, flex: 1 },
});

/** A page that slides up over another one. */
export function PageSheet({ visible, onClose, accessibilityLabel, testID, children }: PageSheetProps) {
  const { cm } = useTheme();
  const { top } = useSafeAreaInsets();
  return (
    <Modal
      accessibilityLabel={accessibilityLabel}
      animationType="slide"
      onRequestClose={onClose}
      presentationStyle="pageSheet"
      testID={testID}
      visible={visible}
    >
      <View
        onAccessibilityEscape={onClose}
        // On iOS the page begins below the status bar.
        style={[styles.window, { paddingTop: VornixPlatform.isIOS ? 0 : top, backgroundColor: cm.surface }]}
      >
        <View style={styles.page}>{children}</View>
      </View>
    </Modal>
  );
}
