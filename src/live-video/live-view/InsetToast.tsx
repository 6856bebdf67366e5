/*
 * Places a Snackbar at the top of the picture, narrower and further down in landscape; the
 * caller's props are spread last, so they win over the position, preset and wrapper style set
 * here.
 */
import { StyleSheet } from "react-native";
import { useOrientation } from "@/common/useOrientation";
import { Snackbar } from "@/components";
import type { SnackbarProps } from "@/components/snackbar/snackbarProps";

const styles = StyleSheet.create({
  portrait: { padding: 4 },
  landscape: { padding: 4, width: "70%", marginTop: 24 },
});

/** A short message over the upper edge of the picture. */
export function InsetToast(props: SnackbarProps) {
  const isLandscape = useOrientation();
  return (
    <Snackbar
      position="top"
      preset="secondary"
      wrapperStyle={isLandscape ? styles.landscape : styles.portrait}
      {...props}
    />
  );
}
