import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { Switch } from "@/components";
import { Touchable } from "@/components/pressable/Touchable";
import { useTheme } from "@/content/theme";

interface SwitchedCardProps {
  /** Stands on one line with the switch. */
  title: ReactNode;
  isOn: boolean;
  /** The switch can't be used. */
  isSwitchOff?: boolean;
  onToggle: (isOn: boolean) => void;
  /** A press anywhere but on the switch. */
  onPress: () => void;
  /** What the switch is for. */
  switchLabel?: string;
  testIDs: { card?: string; button: string; toggle: string };
  children: ReactNode;
}

const INSET = 16;
const SWITCH = { width: 52, height: 32 };

const styles = StyleSheet.create({
  content: { padding: INSET, gap: 4 },
  title: { minHeight: SWITCH.height, justifyContent: "center", paddingRight: SWITCH.width + 12 },
  switch: { position: "absolute", top: INSET, right: INSET },
});

/** A row that opens what it shows, with a switch of its own. */
export function SwitchedCard(props: SwitchedCardProps) {
  const { title, isOn, isSwitchOff, onToggle, onPress, switchLabel, testIDs, children } = props;
  const { cm } = useTheme();
  return (
    <View style={{ backgroundColor: cm.surfacecontainer }} testID={testIDs.card}>
      <Touchable onPress={onPress} style={styles.content} testID={testIDs.button}>
        <View style={styles.title}>{title}</View>
        {children}
      </Touchable>
      <View style={styles.switch}>
        <Switch
          accessibilityLabel={switchLabel}
          disabled={isSwitchOff}
          onToggle={onToggle}
          testID={testIDs.toggle}
          value={isOn}
        />
      </View>
    </View>
  );
}
