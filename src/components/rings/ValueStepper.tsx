import { StyleSheet, View, type ViewProps } from "react-native";
import { clamp } from "@/common/clamp";
import { stepKeys } from "@/platform/stepKeys";

/** In percent. */
const STEP = 5;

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
}

const styles = StyleSheet.create({
  stepper: { ...StyleSheet.absoluteFill, borderRadius: 999, pointerEvents: "none" },
});

/** A ring's value for those who set it with keys or a screen reader. It lies over the ring; fingers pass through. */
export function ValueStepper(props: ValueStepperProps) {
  const { name, value, min = 0, max = 100, text = `${Math.round(value)}%`, onStep, style, ...rest } = props;
  return (
    <View
      accessible
      accessibilityActions={[{ name: "increment" }, { name: "decrement" }]}
      accessibilityLabel={name}
      accessibilityRole="adjustable"
      aria-valuemax={max}
      aria-valuemin={min}
      aria-valuenow={Math.round(value)}
      aria-valuetext={text}
      onAccessibilityAction={({ nativeEvent }) => onStep(nativeEvent.actionName === "increment" ? 1 : -1)}
      {...stepKeys(onStep, 1)}
      {...rest}
      style={[styles.stepper, style]}
    />
  );
}
