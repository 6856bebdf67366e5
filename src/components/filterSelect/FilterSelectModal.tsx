/*
 * Puts the filterable list under a header with a cancel button, inside a sheet that the parent
 * opens and closes through isOpen.
 */
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { Header } from "../header/Header";
import { PageSheet } from "../overlays/PageSheet";
import { FilterSelect, type FilterSelectProps } from "./FilterSelect";

/**
 * A choice goes straight to onChange and doesn't call onClose, so a parent that wants the page
 * gone after it must set isOpen itself.
 */
export interface FilterSelectModalProps<Value extends string | number> extends FilterSelectProps<Value> {
  isOpen: boolean;
  onClose: () => void;
  headerText?: string;
}

/** The list on a page of its own that slides up. */
export function FilterSelectModal<Value extends string | number>({
  isOpen,
  onClose,
  headerText,
  ...select
}: FilterSelectModalProps<Value>) {
  // Pads the list's content and not its frame, so rows scroll through the bottom inset and the
  // last one still comes clear of it.
  const { bottom } = useSafeAreaInsets();
  return (
    <PageSheet
      accessibilityLabel={headerText}
      onClose={onClose}
      testID={`${select.testID ?? "filterSelect"}_modal`}
      visible={isOpen}
    >
      <Header version={2} headerText={headerText} rightButtons={[{ iconName: "cancel", onPress: onClose }]} />
      <FilterSelect {...select} contentContainerStyle={{ paddingBottom: bottom }} />
    </PageSheet>
  );
}
