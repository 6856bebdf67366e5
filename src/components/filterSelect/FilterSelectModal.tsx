import { StyleSheet, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { useTheme } from "@/content/theme";
import { VornixPlatform } from "@/core/platform";
import { Modal } from "@/platform/modal";
import { Header } from "../header/Header";
import { FilterSelect, type FilterSelectProps } from "./FilterSelect";

export interface FilterSelectModalProps<Value extends string | number> extends FilterSelectProps<Value> {
  isOpen: boolean;
  onClose: () => void;
  headerText?: string;
}

const styles = StyleSheet.create({ page: { flex: 1 } });

/** The list on a page of its own that slides up. */
export function FilterSelectModal<Value extends string | number>({
  isOpen,
  onClose,
  headerText,
  ...select
}: FilterSelectModalProps<Value>) {
  const { cm } = useTheme();
  const { top, bottom } = useSafeAreaInsets();
  // On iOS the page begins below the status bar.
  const paddingTop = VornixPlatform.isIOS ? 0 : top;
  return (
    <Modal
      accessibilityLabel={headerText}
      animationType="slide"
      onRequestClose={onClose}
      presentationStyle="pageSheet"
      testID={`${select.testID ?? "filterSelect"}_modal`}
      visible={isOpen}
    >
      <View
        onAccessibilityEscape={onClose}
        style={[styles.page, { paddingTop, backgroundColor: cm.surface }]}
      >
        <Header
          version={2}
          headerText={headerText}
          rightButtons={[{ iconName: "cancel", onPress: onClose }]}
        />
        <FilterSelect {...select} contentContainerStyle={{ paddingBottom: bottom }} />
      </View>
    </Modal>
  );
}
