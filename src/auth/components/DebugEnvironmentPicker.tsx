/*
 * Offers the known environments in a picker and passes the chosen one to the config store. The
 * picker's own state and the store are set together, and only for a value that is found in
 * `ENVIRONMENTS`.
 */
import { observer } from "mobx-react-lite";
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { getPresets } from "@/components/text/presets";
import { useTheme } from "@/content/theme";
import { useStartStores } from "@/core/rootStore";
import { StringUtils } from "@/core/strings";
import { PickerSelect } from "@/platform/pickerSelect";
import { ENVIRONMENTS } from "../stores/types";

const items = [
  { label: "", value: "" },
  ...ENVIRONMENTS.map((name) => ({ label: StringUtils.capitalizeFirstLetter(name), value: name })),
];

const styles = StyleSheet.create({ area: { alignSelf: "center", padding: 15 } });

/** Points the app at another cloud, for developers. */
export const DebugEnvironmentPicker = observer(function DebugEnvironmentPicker() {
  const { configStore } = useStartStores();
  const theme = useTheme();
  // Read from the store at the first render only. After that the picker shows its own choice at
  // once, without waiting for `setEnvironment` to finish.
  const [chosen, setChosen] = useState<string>(configStore.environment);
  return (
    <View style={styles.area}>
      <PickerSelect
        accessibilityLabel="Environment"
        cancelText="Cancel"
        items={items}
        onValueChange={(value) => {
          // Turns the picker's plain value back into a known environment; with anything else,
          // selection and store stay as they are.
          const environment = ENVIRONMENTS.find((name) => name === value);
          if (!environment) return;
          setChosen(environment);
          void configStore.setEnvironment(environment);
        }}
        testID="environmentPicker"
        textStyle={getPresets(theme).default}
        value={chosen}
      />
    </View>
  );
});
