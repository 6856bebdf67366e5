import { useId, useLayoutEffect, useState } from "react";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { SnackbarCard } from "./SnackbarCard";
import { useIsInSight, useSnackbarLine } from "./SnackbarHost";
import { SnackbarLine } from "./SnackbarLine";
import type { SnackbarProps } from "./snackbarProps";

/**
 * A message that goes by itself. A screen places it anywhere: the app's host shows it at the window's lower edge when its
 * turn comes. At the top, or without a host, it shows over the edge of what it is placed in.
 */
export function Snackbar(props: SnackbarProps) {
  const {
    visible = false,
    position,
    preset,
    duration,
    onDismiss,
    title,
    titleTx,
    subtitle,
    subtitleTx,
  } = props;
  const hosted = useSnackbarLine();
  const [own] = useState(() => new SnackbarLine());
  const insets = useSafeAreaInsets();
  const isInSight = useIsInSight();
  const owner = useId();
  const isAtTop = position === "top";
  const isInPlace = isAtTop || !hosted;
  const line = isInPlace ? own : hosted;

  // biome-ignore lint/correctness/useExhaustiveDependencies: another message gets its full time, a new drawing doesn't.
  useLayoutEffect(() => {
    if (!visible) return undefined;
    line.add({ owner, props, isInSight });
    return () => line.remove(owner);
  }, [line, visible, title, titleTx, subtitle, subtitleTx, preset, duration, onDismiss]);
  useLayoutEffect(() => line.update({ owner, props, isInSight }));

  if (!isInPlace) return null;
  return <SnackbarCard line={own} place={isAtTop ? { top: insets.top } : { bottom: insets.bottom }} />;
}
