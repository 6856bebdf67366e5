import { observable, runInAction } from "mobx";
import { observer } from "mobx-react-lite";
import { type PropsWithChildren, useEffect, useId } from "react";
import { StyleSheet, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { IN_SHEET, useSideRoom } from "@/common/pageSize";
import { useOrientation, WIDTH_BESIDE_BUTTONS } from "@/common/useOrientation";
import { HEADER_HEIGHT } from "../header/headerProps";
import { useIsInSight } from "../snackbar/SnackbarHost";

const strips = observable.map<string, number>();

/**
 * Says that what its screen has in a strip below the header must be within reach at any moment: notices show beneath it.
 * Without a height that is the whole screen, and notices show after it.
 */
export function KeepFree({ height = Number.POSITIVE_INFINITY }: { height?: number }): null {
  const id = useId();
  const isInSight = useIsInSight();
  useEffect(() => {
    if (!isInSight) return undefined;
    runInAction(() => strips.set(id, height));
    return () => runInAction(() => void strips.delete(id));
  }, [height, id, isInSight]);
  return null;
}

const MARGIN = 8;

const styles = StyleSheet.create({
  notices: { position: "absolute", zIndex: 1, pointerEvents: "box-none" },
  besideButtons: { left: MARGIN, width: WIDTH_BESIDE_BUTTONS },
  hidden: { display: "none" },
});

/** Where notices show. */
export const NoticePlace = observer(function NoticePlace({ children }: PropsWithChildren) {
  const { top } = useSafeAreaInsets();
  const isTurned = useOrientation();
  const side = MARGIN + useSideRoom(IN_SHEET);
  const strip = Math.max(0, ...strips.values());
  const place = Number.isFinite(strip) ? { top: top + HEADER_HEIGHT + strip } : styles.hidden;
  return (
    <View style={[styles.notices, isTurned ? styles.besideButtons : { left: side, right: side }, place]}>
      {children}
    </View>
  );
});
