import type { ReactNode } from "react";
import { type GestureResponderEvent, StyleSheet, View } from "react-native";
import { forgetTouches, noteTouch } from "./meantPress";

const styles = StyleSheet.create({ fill: { flex: 1 } });

function note({ nativeEvent: { pageX, pageY } }: GestureResponderEvent): boolean {
  noteTouch(pageX, pageY);
  return false;
}

/** No finger causes a click on a phone, only its keyboard and whoever presses for the user. */
const watching = { onStartShouldSetResponderCapture: note, onClickCapture: forgetTouches };

/** Sees where the finger goes down, before anything else does, also in the modals that open from what is inside. */
export function TouchWatch({ children }: { children: ReactNode }) {
  return (
    <View {...watching} style={styles.fill}>
      {children}
    </View>
  );
}
