import { memo, useCallback, useEffect, useLayoutEffect, useMemo, useRef, useState } from "react";
import {
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  type ScrollView as ScrollViewType,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from "react-native";
import { clamp } from "@/common/clamp";
import { useLatest } from "@/common/useLatest";
import { useTheme } from "@/content/theme";
import { ScrollView, type ScrollViewRef, useScrollLock } from "@/platform/scroll";
import { stepKeys } from "@/platform/stepKeys";
import { isMotionReduced } from "../motion";
import { Text } from "../text/Text";
import { buildOptions, findNeedle, type RollOption, type RollType } from "./rollOptions";
import {
  getItemStyle,
  getItemWeight,
  isSelectedWeight,
  LABEL_SIZE,
  ROW_HEIGHT,
  VISIBLE_ROWS,
  type WheelPosition,
} from "./rowLook";

export interface RollPickerProps {
  start?: number;
  end?: number;
  type?: RollType;
  /** "07" instead of "7". */
  prependZero?: boolean;
  /** Take the place of the range. */
  customOptions?: readonly RollOption[];
  /** The unit, shown beside the selected row. */
  label?: string;
  /** What the wheel counts, where no unit says it. */
  accessibilityLabel?: string;
  initialValue?: number;
  /** Each new number makes the wheel jump there. */
  moveTo?: number | null;
  active?: boolean;
  position?: WheelPosition;
  labelPosition?: WheelPosition;
  /** The screen's scroll view, which stands still while the wheel turns. */
  scrollRef?: ScrollViewRef;
  /** Gets the value at each step and each jump. */
  onRoll?: (value: number) => void;
  /** Gets the value once the wheel is at rest, and at each jump. */
  onRollEnd?: (value: number) => void;
  /** Gets the value at each step. */
  parentControlCallback: (label: string | undefined, value: number) => void;
  containerStyle?: StyleProp<ViewStyle>;
  disabled?: boolean;
}

const MARGIN_ROWS = 3;
/** Without a word from the scroll view for this long, a turn is over even where no glide followed. */
const REST_TIME = 150;

const styles = StyleSheet.create({
  container: {
    width: "100%",
    height: VISIBLE_ROWS * ROW_HEIGHT,
    flexDirection: "row",
    justifyContent: "center",
  },
  // As wide as its place: a thumb turns it beside the digits too.
  wheel: { width: "100%" },
  margin: { height: MARGIN_ROWS * ROW_HEIGHT },
  row: { height: ROW_HEIGHT, alignItems: "center", justifyContent: "center" },
  leftRow: { transform: [{ translateX: -10 }] },
  band: {
    position: "absolute",
    top: (VISIBLE_ROWS * ROW_HEIGHT - 56) / 2,
    width: "100%",
    height: 56,
    borderTopWidth: 1,
    borderBottomWidth: 1,
    alignItems: "flex-end",
    justifyContent: "center",
  },
  centredBand: { alignItems: "center", paddingLeft: 70 },
  rightBand: { paddingRight: 16 },
  dimmed: { opacity: 0.5 },
});

const WHEEL_PLACE: Record<WheelPosition, ViewStyle> = {
  left: { transform: [{ translateX: 12 }] },
  right: { transform: [{ translateX: -16 }] },
  center: { transform: [{ translateX: -20 }] },
};

/** A wheel of values that glides and settles on one. */
export function RollPicker(props: RollPickerProps) {
  const { label, initialValue, moveTo = null, active = false, position = "left", disabled = false } = props;
  const { start, end, type, prependZero, customOptions } = props;
  const { cm } = useTheme();
  const options = useMemo(
    () => customOptions ?? buildOptions(start, end, type, prependZero),
    [customOptions, start, end, type, prependZero],
  );
  const [selected, setSelected] = useState(() => findNeedle(options, initialValue));
  const scrollView = useRef<ScrollViewType>(null);
  const lock = useScrollLock(props.scrollRef);
  const latest = useLatest(() => ({ ...props, options }));
  /** The selected row as the next event has to know it, which may come before the next drawing. */
  const chosen = useRef(selected);
  /** Whether the user has moved the wheel and not yet heard the result. */
  const isTurning = useRef(false);
  const isPlaced = useRef(false);
  /** The row to which steps are taking the wheel: a key that is held steps on before it gets there. */
  const goal = useRef<number | undefined>(undefined);
  const restTimer = useRef<ReturnType<typeof setTimeout> | undefined>(undefined);

  const select = useCallback(
    (index: number): number => {
      const next = { index, value: latest().options[index]?.value ?? chosen.current.value };
      chosen.current = next;
      setSelected((known) => (known.index === index && known.value === next.value ? known : next));
      return next.value;
    },
    [latest],
  );

  const jump = useCallback(
    (index: number) => {
      scrollView.current?.scrollTo({ y: index * ROW_HEIGHT, animated: false });
      const value = select(index);
      latest().onRoll?.(value);
      latest().onRollEnd?.(value);
    },
    [latest, select],
  );

  // The order in which a wheel finds its place when it first shows.
  // biome-ignore lint/correctness/useExhaustiveDependencies: only the first value places the wheel.
  useLayoutEffect(() => {
    jump(findNeedle(options, initialValue).index);
  }, [jump]);
  useLayoutEffect(() => {
    if (moveTo !== null) jump(findNeedle(latest().options, moveTo).index);
  }, [jump, latest, moveTo]);
  useLayoutEffect(() => {
    if (initialValue === 0) jump(0);
  }, [jump, initialValue]);

  const rest = useCallback(() => {
    clearTimeout(restTimer.current);
    lock(false);
    goal.current = undefined;
    if (!isTurning.current) return;
    isTurning.current = false;
    latest().onRollEnd?.(chosen.current.value);
  }, [latest, lock]);
  useEffect(() => () => clearTimeout(restTimer.current), []);

  const isTouched = useRef(false);
  const touch = (touched: boolean) => {
    isTouched.current = touched;
    lock(touched);
    if (!touched) awaitRest();
  };
  const awaitRest = () => {
    clearTimeout(restTimer.current);
    if (!isTouched.current) restTimer.current = setTimeout(rest, REST_TIME);
  };

  const scroll = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    const offset = nativeEvent.contentOffset.y;
    const isAtSelected = Math.abs(offset - chosen.current.index * ROW_HEIGHT) <= 1;
    // Before the wheel has found its place, the scroll view reports its own beginning.
    if (!isPlaced.current && !isAtSelected) return;
    if (!isAtSelected) isTurning.current = true;
    const index = Math.round(offset / ROW_HEIGHT);
    const value = select(clamp(index, 0, options.length));
    props.onRoll?.(value);
    props.parentControlCallback(label, value);
    awaitRest();
  };

  const place = () => {
    if (isPlaced.current) return;
    scrollView.current?.scrollTo({ y: chosen.current.index * ROW_HEIGHT, animated: false });
    isPlaced.current = true;
  };

  const step = (direction: 1 | -1) => {
    const from = goal.current ?? selected.index;
    const index = clamp(from + direction, 0, options.length - 1);
    if (disabled || index === from) return;
    goal.current = index;
    isTurning.current = true;
    scrollView.current?.scrollTo({ y: index * ROW_HEIGHT, animated: !isMotionReduced() });
  };

  const bandPosition = props.labelPosition ?? position;
  return (
    <View
      accessible
      accessibilityActions={[{ name: "increment" }, { name: "decrement" }]}
      accessibilityLabel={props.accessibilityLabel ?? label}
      accessibilityRole="adjustable"
      aria-disabled={disabled}
      aria-valuemax={options.length - 1}
      aria-valuemin={0}
      aria-valuenow={selected.index}
      aria-valuetext={options[selected.index]?.label}
      onAccessibilityAction={({ nativeEvent }) => step(nativeEvent.actionName === "increment" ? 1 : -1)}
      {...stepKeys(step)}
      style={styles.container}
    >
      <View
        style={[
          styles.band,
          bandPosition === "center" && styles.centredBand,
          bandPosition === "right" && styles.rightBand,
          { borderColor: cm.outlinevariant },
          disabled && styles.dimmed,
        ]}
      >
        <Text
          version={2}
          preset="headline3"
          allowFontScaling={false}
          text={label}
          style={{ color: cm.onsurfacevariant, fontSize: LABEL_SIZE }}
        />
      </View>
      <ScrollView
        ref={scrollView}
        decelerationRate={0.97}
        nestedScrollEnabled
        onContentSizeChange={place}
        onMomentumScrollEnd={rest}
        onScroll={scroll}
        onScrollBeginDrag={() => touch(true)}
        onScrollEndDrag={() => touch(false)}
        onTouchCancel={awaitRest}
        onTouchEnd={() => touch(false)}
        onTouchStart={() => touch(true)}
        scrollEventThrottle={16}
        scrollToOverflowEnabled
        showsVerticalScrollIndicator={false}
        snapToInterval={ROW_HEIGHT}
        snapToStart
        // The keyboard turns the wheel as a whole.
        tabIndex={-1}
        style={[styles.wheel, WHEEL_PLACE[position], props.containerStyle]}
      >
        <View style={styles.margin} />
        {options.map((option, index) => (
          <Row
            key={option.value}
            isActive={active}
            isDimmed={disabled}
            isZero={index === 0 && selected.value === 0}
            label={option.label}
            position={position}
            weight={getItemWeight(index, selected.index)}
          />
        ))}
        <View style={styles.margin} />
      </ScrollView>
    </View>
  );
}

interface RowProps {
  label: string;
  weight: number;
  position: WheelPosition;
  isZero: boolean;
  isActive: boolean;
  isDimmed: boolean;
}

/** Only the few rows around the middle change at a step. */
const Row = memo(function Row({ label, weight, position, isZero, isActive, isDimmed }: RowProps) {
  const { cm, typography } = useTheme();
  const isSelected = isSelectedWeight(weight);
  return (
    <View style={[styles.row, position === "left" && styles.leftRow, isDimmed && styles.dimmed]}>
      <Text
        allowFontScaling={false}
        numberOfLines={1}
        text={label}
        style={[
          { color: isZero ? cm.onsurface : cm.onsurfacevariant },
          getItemStyle(weight, position),
          isSelected && typography.styles.light,
          isSelected && isActive && [{ color: cm.primary.surface }, typography.styles.regular],
        ]}
      />
    </View>
  );
});
