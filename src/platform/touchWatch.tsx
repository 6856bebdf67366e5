import type { ReactNode } from "react";
import { type GestureResponderEvent, StyleSheet, View } from "react-native";
import { noteTouch } from "./meantPress";

const styles = StyleSheet.create({ fill: { flex: 1 } });

function note({ nativeEvent: { pageX, pageY } }: GestureResponderEvent): boolean {
  noteTouch(pageX, pageY);
  return false;
}

/** Sees where the finger goes down, before anything else does, also in the modals that open from what is inside. */
export function TouchWatch({ children }: { children: ReactNode }) {
  return (
    <View onStartShouldSetResponderCapture={note} style={styles.fill}>
      {children}
    </View>
  );
}
