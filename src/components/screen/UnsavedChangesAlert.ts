import { translate } from "@/core/i18n";
import { Alert } from "@/platform/alert";

/** Asks whether to leave a page with unsaved changes. */
export function UnsavedChangesAlert({ onDiscard }: { onDiscard?: () => void }): void {
  Alert.alert(translate("unsavedChangesAlert.title"), translate("unsavedChangesAlert.desc"), [
    { text: translate("unsavedChangesAlert.cancel"), style: "cancel" },
    { text: translate("unsavedChangesAlert.ok"), onPress: () => onDiscard?.() },
  ]);
}
