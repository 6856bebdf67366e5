import type { NativePackage } from "./types";

/** Android's dialogs for a day and for a time. Their user turns away. iOS has views for it. */
export const dateTimePicker: NativePackage = ({ isIos }) => {
  const picker = { dismiss: async () => true, open: async () => ({ action: "dismissedAction" }) };
  const names = ["RNCDatePicker", "RNCMaterialDatePicker", "RNCMaterialTimePicker", "RNCTimePicker"];
  return { modules: Object.fromEntries(names.map((name) => [name, isIos ? undefined : picker])) };
};
