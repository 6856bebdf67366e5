import { StyleSheet, View, type ViewProps } from "react-native";
import { clamp } from "@/common/clamp";
import { formatPercent } from "@/core/numbers";
import { stepKeys } from "@/platform/stepKeys";

/** In percent. */
const STEP = 5;
const REMOVE = "remove";

/** The next full five percent. */
export function stepLevel(level: number, direction: 1 | -1): number {
  const steps = direction === 1 ? Math.floor(level / STEP) + 1 : Math.ceil(level / STEP) - 1;
  return clamp(steps * STEP, 0, 100);
}

interface ValueStepperProps extends ViewProps {
  /** What is set, such as "Brightness". */
  name: string;
  value: number;
  min?: number;
  max?: number;
  /** The value as it is said, with its unit; in percent unless given. */
  text?: string;
  onStep: (direction: 1 | -1) => void;
  /** For a value that can be taken away, with what doing so is called. */
  removal?: { name: string; remove: () => void };
}

const styles = StyleSheet.create({
  stepper: { ...StyleSheet.absoluteFill, borderRadius: 999, pointerEvents: "none" },
});

/** A ring's value for those who set it with keys or a screen reader. It lies over the ring; fingers pass through. */
export function ValueStepper(props: ValueStepperProps) {
  const { name, value, min = 0, max = 100, text = formatPercent(Math.round(value)) } = props;
  const { onStep, removal, style, ...rest } = props;
  return (
    <View
      accessible
      accessibilityActions={[
        { name: "increment" },
        { name: "decrement" },
        ...(removal ? [{ name: REMOVE, label: removal.name }] : []),
      ]}
      accessibilityLabel={name}
      accessibilityRole="adjustable"
      aria-valuemax={max}
      aria-valuemin={min}
      aria-valuenow={Math.round(value)}
      aria-valuetext={text}
      onAccessibilityAction={({ nativeEvent: { actionName } }) => {
        if (actionName === REMOVE) removal?.remove();
        else onStep(actionName === "increment" ? 1 : -1);
      }}
      {...stepKeys(onStep, removal?.remove)}
      {...rest}
      style={[styles.stepper, style]}
    />
  );
}
