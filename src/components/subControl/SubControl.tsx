/*
 * Draws a bar of round, labelled buttons and answers a press by calling the item's handler or
 * opening its route. The bar keeps one on/off flag for each place, which an item's own `isActive`
 * overrules. It measures its width after layout and hands sizes, state and press handler down to
 * the buttons. A button itself holds only whether a finger is on it, and gets icon, title and
 * colours from `lookOfItem`. During a tour step the tour, not the item, decides which button is
 * enabled.
 */
import { useState } from "react";
import {
  type LayoutChangeEvent,
  StatusBar,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  useWindowDimensions,
  View,
  type ViewStyle,
} from "react-native";
import { PHONE_WIDTH } from "@/common/pageSize";
import { useOrientation } from "@/common/useOrientation";
import { useTheme } from "@/content/theme";
import { navigationRef, returnOrOpen } from "@/core/navigation/rootNavigation";
import type { RouteName } from "@/core/navigation/routes";
import { VornixPlatform } from "@/core/platform";
import { heldState } from "@/platform/heldState";
import { OWN_COLORS } from "@/platform/ownColors";
import { Icon } from "../icon/Icon";
import { Touchable, type TouchableProps } from "../pressable/Touchable";
import { getSharedComponent } from "../registry";
import { Text } from "../text/Text";
import { useTour } from "../tour";
import { lookOfItem, type SubControlParams } from "./itemLook";

/**
 * One button. Its `params.icon` is also the name by which the tour finds it.
 */
export interface SubControlItem {
  title?: string;
  onPress?: () => void;
  /** Opened with `params.customProps` when there is no `onPress`. */
  routeName?: RouteName;
  onPressOutAction?: () => void;
  longPressAction?: () => void;
  params: SubControlParams;
}

/**
 * Touchable props that the bar doesn't use itself go to each button, but ahead of the button's
 * own. So `onPress`, `disabled`, `onLongPress`, `onPressIn` and `onPressOut` have no effect when
 * given to the bar; they belong in the items.
 */
export interface SubControlProps extends Omit<TouchableProps, "children" | "style"> {
  items: readonly SubControlItem[];
  /** Further items are not drawn. */
  maxSubControlOptions?: number;
  displayLabel?: boolean;
  /** They lie below their control also on a phone on its side. */
  staysBelow?: boolean;
  /** Smaller, to leave room for two pictures. */
  isDualLensCamera?: boolean;
  /** Of every circle. */
  style?: StyleProp<ViewStyle>;
  containerStyle?: StyleProp<ViewStyle>;
  itemContainerStyle?: StyleProp<ViewStyle>;
  /**
   * Applied to the box around each button before `itemContainerStyle`, which wins where both set
   * the same property.
   */
  styleBaseOverride?: StyleProp<ViewStyle>;
  itemTextStyle?: StyleProp<TextStyle>;
}

/**
 * `circle` is a diameter, and also the width of a button's box in landscape. `pressable` is the
 * least height of the touch area in portrait, so a longer label can still make it grow.
 */
interface Sizes {
  circle: number;
  pressable: number;
  gap: number;
  barPadding: number;
}

const NORMAL: Sizes = { circle: 56, pressable: 80, gap: 8, barPadding: 4 };
const COMPACT: Sizes = { circle: 45, pressable: 65, gap: 4, barPadding: 0 };
const EDGE_DISTANCE = 48;
/** In a bar that has room for all of them in one line. */
const WIDTH_IN_LINE = { least: 80, most: 104 };

const styles = StyleSheet.create({
  portrait: { flexDirection: "row", flexWrap: "wrap", justifyContent: "center" },
  landscape: {
    flexDirection: "column-reverse",
    flexWrap: "wrap",
    justifyContent: "center",
    alignItems: "flex-start",
  },
  centred: { alignItems: "center", justifyContent: "center" },
  /** The circles of a line stand level, also where one label needs two lines. */
  level: { justifyContent: "flex-start" },
  label: { textAlign: "center", marginTop: 8 },
  dimmed: { opacity: 0.5 },
});

/** On an upright phone they share the width by threes; elsewhere they stay together in the middle. */
const widthOfItem = (barWidth: number, count: number): number =>
  barWidth > PHONE_WIDTH && barWidth >= count * WIDTH_IN_LINE.least
    ? Math.min(barWidth / count, WIDTH_IN_LINE.most)
    : barWidth / 3;

/**
 * The height that a landscape column shares out. On Android the status bar is taken off; a missing
 * `currentHeight` counts as 0.
 */
function useUsableHeight(): number {
  const { height } = useWindowDimensions();
  return VornixPlatform.isAndroid ? height - (StatusBar.currentHeight ?? 0) : height;
}

/** Round buttons with labels, below or beside a main control. */
export function SubControl({
  items,
  maxSubControlOptions = 4,
  displayLabel = true,
  staysBelow = false,
  isDualLensCamera = false,
  style,
  containerStyle,
  itemContainerStyle,
  styleBaseOverride,
  itemTextStyle,
  ...rest
}: SubControlProps) {
  const isLandscape = useOrientation() && !staysBelow;
  const usableHeight = useUsableHeight();
  // Stays 0 until the first layout, so portrait boxes have no width before then.
  const [barWidth, setBarWidth] = useState(0);
  // Starts empty, and a missing flag reads as off. Flags belong to places, not items: if the owner
  // reorders the items, the state stays where it was.
  const [active, setActive] = useState<readonly boolean[]>([]);
  const sizes = isDualLensCamera ? COMPACT : NORMAL;
  const shown = items.slice(0, maxSubControlOptions);

  // The flags are rebuilt from `items`, so they fit the list even if its length has changed. With
  // four items and no flags yet, pressing a toggle at index 1 gives [false, true, false, false];
  // pressing it again gives four times false. A button that is no toggle stays false. The flag
  // flips even where the owner sets `isActive`; it just doesn't show.
  const press = ({ onPress, routeName, params }: SubControlItem, index: number) => {
    setActive((flags) =>
      items.map((_item, at) => (at === index ? !!params.isToggle && !flags[at] : !!flags[at])),
    );
    // A handler replaces navigation altogether. Without one, the route opens only if the
    // navigation container is ready; otherwise the press just updates the flags.
    if (onPress) onPress();
    else if (routeName && navigationRef.isReady()) {
      navigationRef.dispatch(returnOrOpen(routeName, params.customProps));
    }
  };
  // In landscape at most three share the height: with 360 usable and four items each gets 120, so
  // the fourth needs a second column. In portrait, four items in a bar 300 wide don't reach 80
  // each, so they get a third, 100, and the fourth wraps. In a bar 600 wide, if that is above
  // `PHONE_WIDTH`, each would get 150 but is capped at 104.
  const itemBox: ViewStyle = isLandscape
    ? {
        width: sizes.circle,
        marginStart: EDGE_DISTANCE,
        height: usableHeight / Math.min(shown.length, 3),
        justifyContent: "center",
      }
    : { width: widthOfItem(barWidth, shown.length), marginBottom: sizes.gap, paddingVertical: sizes.gap };

  return (
    <View
      onLayout={({ nativeEvent }: LayoutChangeEvent) => setBarWidth(Math.floor(nativeEvent.layout.width))}
      style={[
        isLandscape ? styles.landscape : styles.portrait,
        !isLandscape && { paddingVertical: sizes.barPadding },
        containerStyle,
      ]}
    >
      {shown.map((item, index) => (
        <View
          // biome-ignore lint/suspicious/noArrayIndexKey: a button is its place in the bar.
          key={index}
          style={[
            styles.centred,
            !isLandscape && styles.level,
            itemBox,
            styleBaseOverride,
            itemContainerStyle,
          ]}
        >
          <SubControlButton
            {...rest}
            circleStyle={style}
            isActive={item.params.isActive ?? active[index] ?? false}
            isLandscape={isLandscape}
            item={item}
            labelStyle={itemTextStyle}
            onPress={() => press(item, index)}
            showsLabel={displayLabel}
            sizes={sizes}
          />
        </View>
      ))}
    </View>
  );
}

interface SubControlButtonProps extends Omit<TouchableProps, "children" | "style"> {
  circleStyle: StyleProp<ViewStyle>;
  isActive: boolean;
  isLandscape: boolean;
  item: SubControlItem;
  labelStyle: StyleProp<TextStyle>;
  showsLabel: boolean;
  sizes: Sizes;
}

function SubControlButton({
  circleStyle,
  isActive,
  isLandscape,
  item,
  labelStyle,
  showsLabel,
  sizes,
  ...rest
}: SubControlButtonProps) {
  const theme = useTheme();
  const { tour, isOngoing } = useTour();
  const [isPressed, setPressed] = useState(false);
  // Looked up by name while rendering; if nothing is found, the button is drawn without a hint.
  const Hint = getSharedComponent("OnboardingProcessSubControl");
  const look = lookOfItem(theme, item.title, item.params, isActive, isPressed);
  // During a step of the guided tour, only the button that it names can be pressed.
  const isNext = isOngoing && look.icon !== undefined && look.icon === tour.enabledSubControlName;
  // The tour overrules the item in both directions: the named button works even if its params
  // disable it, and the others are off even if theirs don't.
  const disabled = isOngoing ? !isNext : (item.params.disabled ?? false);
  // Only a toggle, or a button whose owner sets `isActive`, has a state to announce. For others
  // `isOn` stays undefined and no state is passed on.
  const hasState = item.params.isToggle || item.params.isActive !== undefined;
  // `spoken` replaces name and state together: given without `isOn`, it silences the state of a
  // toggle too.
  const spoken = item.params.spoken ?? { name: look.title, isOn: hasState ? isActive : undefined };
  const side = { width: sizes.circle, height: sizes.circle };
  // Goes on the icon and the label, so the circle behind them keeps its full colour.
  const dimmed = disabled && styles.dimmed;
  return (
    <Touchable
      {...rest}
      accessibilityLabel={spoken.name}
      {...(spoken.isOn !== undefined && heldState(spoken.isOn))}
      activeOpacity={1}
      disabled={disabled}
      onLongPress={item.longPressAction && (() => item.longPressAction?.())}
      onPressIn={() => setPressed(true)}
      onPressOut={() => {
        setPressed(false);
        item.onPressOutAction?.();
      }}
      style={[
        styles.centred,
        isLandscape ? side : { minHeight: sizes.pressable },
        !isLandscape && showsLabel && styles.level,
      ]}
    >
      <View
        style={[
          styles.centred,
          OWN_COLORS,
          side,
          { borderRadius: sizes.circle / 2, backgroundColor: theme.cm.surfacecontainer },
          circleStyle,
          look.fill !== undefined && { backgroundColor: look.fill },
        ]}
      >
        <View style={dimmed}>
          <Icon
            name={look.icon ?? "add"}
            accent={look.iconAccent}
            color={look.iconColor}
            size={item.params.iconSize ?? theme.iconSizes.sizes[4]}
          />
        </View>
        {Hint && isNext && <Hint component="sub-control" {...side} />}
      </View>
      {showsLabel && (
        <Text version={2} preset="status" text={look.title} style={[styles.label, dimmed, labelStyle]} />
      )}
    </Touchable>
  );
}
