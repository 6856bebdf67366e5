/*
 * Draws up to five screens with a bar of tabs, under the page or as a column at its right when the
 * window is low and wide. TabBar turns its items into navigator screens and keeps their icons in a
 * map by route name; the navigator hands its state to Bar, which finds each route's look in that
 * map. On a press Bar emits the navigator's event, tells the caller and then navigates, and the
 * new state comes back as the focused tab. During an onboarding tour Bar locks tabs by the current
 * step.
 */
import {
  type BottomTabBarProps,
  type BottomTabScreenProps,
  createBottomTabNavigator,
} from "@react-navigation/bottom-tabs";
import type { ParamListBase, RouteProp } from "@react-navigation/native";
import { type ComponentType, useState } from "react";
import { type StyleProp, StyleSheet, View, type ViewStyle } from "react-native";
import type { IconName } from "@/content/icons";
import { useTheme } from "@/content/theme";
import { OWN_COLORS } from "@/platform/ownColors";
import { Icon } from "../icon/Icon";
import { Touchable, type TouchableProps } from "../pressable/Touchable";
import { getSharedComponent } from "../registry";
import { BottomBar } from "../snackbar/SnackbarHost";
import { textStyle } from "../text/presets";
import { MAX_BAR_SCALE } from "../text/sideBySide";
import { Text } from "../text/Text";
import { useLabelSize } from "../text/useLabelSize";
import { OnboardingAction, useTour } from "../tour";
import { TabContent } from "./TabContent";
import { useTabsBeside } from "./useTabsBeside";

export interface TabParams {
  icon: IconName;
  /** While its tab is focused. */
  iconFocused?: IconName;
  /** A flat look without a circle. */
  isTopLevel?: boolean;
}

export interface TabBarItem<Params extends TabParams = TabParams> {
  /**
   * Names the screen, keys it in React and finds its look in the bar, so no two items may share
   * it.
   */
  routeName: string;
  title: string;
  /** What the tab's screen gets, and what the bar draws. */
  params: Params;
  component: ComponentType<TabScreenProps<Params>>;
}

export interface TabScreenProps<Params extends TabParams = TabParams>
  extends Omit<BottomTabScreenProps<ParamListBase>, "route"> {
  route: Omit<RouteProp<ParamListBase>, "params"> & { params: Params };
}

/**
 * What is left over goes to each tab's Touchable ahead of the bar's own props, so an onPress,
 * disabled or accessibilityLabel from the caller is overridden.
 */
interface BarProps extends Omit<TouchableProps, "children" | "style"> {
  /** Added to every tab's circle. */
  style?: StyleProp<ViewStyle>;
  /** Called just before another tab opens. */
  onTabPress?: (routeName: string) => void;
}

export interface TabBarProps<Params extends TabParams> extends BarProps {
  /** The first five become tabs. */
  items: readonly TabBarItem<Params>[];
  tabBarVisible?: boolean;
}

const MAX_TABS = 5;
const CIRCLE = 36;
/**
 * The most a tab takes. Five tabs in a bottom bar get 20% each: 72 in a bar 360 wide, but 90
 * rather than 100 in one of 500. Up to four tabs are simply this wide and may shrink.
 */
const TAB_WIDTH = 90;
/**
 * Width of the bar at the side and of the page's left margin. They have to be equal for the page
 * to be centred: in a window 800 wide, 80 on both sides leave 640 between.
 */
const SIDE_WIDTH = 80;
/** Rough width of a letter, in parts of the font's size. Those of the top level are capitals. */
const LETTER = { tabs: 0.58, status: 0.53 };

const styles = StyleSheet.create({
  bar: { flexDirection: "row", justifyContent: "center", paddingVertical: 4 },
  side: { width: SIDE_WIDTH, flexDirection: "column", alignItems: "center", gap: 4 },
  // They stay in the middle of the page.
  besideTabs: { marginLeft: SIDE_WIDTH },
  tab: { maxWidth: TAB_WIDTH, flexShrink: 1, alignItems: "center" },
  circle: {
    width: CIRCLE,
    height: CIRCLE,
    borderRadius: CIRCLE / 2,
    alignItems: "center",
    justifyContent: "center",
    ...OWN_COLORS,
  },
  label: { textAlign: "center", marginTop: 4 },
  topLevelLabel: { marginTop: 8 },
  dimmed: { opacity: 0.5 },
});

/** Bottom tabs, each with a round button. */
export function TabBar<Params extends TabParams>({
  items,
  tabBarVisible = true,
  ...bar
}: TabBarProps<Params>) {
  // Kept in state because each call makes new component types: with a new navigator at every draw
  // React would unmount the tabs and lose what they hold.
  const [Tabs] = useState(() => createBottomTabNavigator<Record<string, object>>());
  const tabs = items.slice(0, MAX_TABS);
  const isBeside = useTabsBeside();
  const looks = new Map(tabs.map(({ routeName, params }) => [routeName, params]));
  // initialParams count only when a route is first made, so the screen gets its params from the
  // current item instead. These replace whatever was passed when navigating.
  return (
    <Tabs.Navigator
      screenLayout={({ children }) => <TabContent isMain>{children}</TabContent>}
      screenOptions={{
        headerShown: false,
        tabBarPosition: isBeside ? "right" : "bottom",
        sceneStyle: isBeside && tabBarVisible && styles.besideTabs,
      }}
      tabBar={(navigator) => (tabBarVisible ? <Bar {...bar} looks={looks} navigator={navigator} /> : null)}
    >
      {tabs.map(({ routeName, title, params, component: Component }) => (
        <Tabs.Screen key={routeName} name={routeName} initialParams={params} options={{ title }}>
          {({ route, ...screen }) => <Component {...screen} route={{ ...route, params }} />}
        </Tabs.Screen>
      ))}
    </Tabs.Navigator>
  );
}

interface NavigatorBarProps extends BarProps {
  looks: ReadonlyMap<string, TabParams>;
  navigator: BottomTabBarProps;
}

function Bar({ looks, navigator, onTabPress, style, ...rest }: NavigatorBarProps) {
  const theme = useTheme();
  const { cm, iconSizes } = theme;
  const { tour, isOngoing } = useTour();
  const [touched, setTouched] = useState<number | undefined>(undefined);
  const [height, setHeight] = useState(0);
  const [isPressed, setPressed] = useState(false);
  const [tourAction, setTourAction] = useState<OnboardingAction>(OnboardingAction.UNDEFINED);
  const Hint = getSharedComponent("OnboardingProcessTabBarControl");
  const { state, descriptors, navigation, insets } = navigator;
  const isBeside = useTabsBeside();
  // Index of the one tab that the tour's step leaves open. Undefined, if the step names none,
  // matches no index, so an ongoing tour then locks them all.
  const unlocked = tour.steps.active?.default?.[tour.currentStep]?.enableTab;
  const labels = state.routes.map(({ key, name }) => {
    // tabBarLabel may also be a function that draws; such a label has no length to measure, so the
    // title stands in, or the route's name.
    const { tabBarLabel, title = name } = descriptors[key].options;
    return typeof tabBarLabel === "string" ? tabBarLabel : title;
  });
  const labelPreset = looks.get(state.routes[0]?.name ?? "")?.isTopLevel ? "tabs" : "status";
  // One size serves the whole bar. Example for five tabs on a page 360 wide, with a font of 12 and
  // normal scale: the room is 72, twelve letters of 0.53 need about 76, so each label gets about
  // 11.3.
  const fontSize = useLabelSize({
    texts: labels,
    fontSize: textStyle(theme, 2, labelPreset).fontSize ?? theme.typography.sizes.h6,
    letter: LETTER[labelPreset],
    widest: TAB_WIDTH,
  });

  const press = (index: number) => {
    const route = state.routes[index];
    setTouched(index);
    setPressed(false);
    // Emitted for the focused tab as well, since listeners may act on a second press, such as
    // scrolling to the top. A listener that prevents the default stops both the caller's callback
    // and the navigation.
    const event = navigation.emit({
      type: "tabPress",
      target: route.key,
      canPreventDefault: true,
      data: undefined,
    });
    if (index === state.index || event.defaultPrevented) return;
    if (onTabPress) {
      onTabPress(route.name);
      setTourAction(OnboardingAction.TAP);
    }
    navigation.navigate(route.name);
  };

  return (
    <View
      accessibilityRole="tablist"
      onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)}
      style={[
        styles.bar,
        { paddingBottom: 4 + insets.bottom, backgroundColor: cm.surface },
        isBeside && styles.side,
      ]}
    >
      {!isBeside && <BottomBar height={height} isUnderKeyboard />}
      {state.routes.map((route, index) => {
        // Returning null instead of filtering keeps the index in step with labels, state.index and
        // the tour's tab.
        const look = looks.get(route.name);
        if (!look) return null;
        const { icon, iconFocused = icon, isTopLevel = false } = look;
        const label = labels[index];
        const isFocused = index === state.index;
        // With tab 2 unlocked, a tour locks 0, 1, 3 and 4. A focused one is locked too but not
        // dimmed.
        const isLocked = isOngoing && index !== unlocked;
        const isTouched = index === touched;
        // A top-level tab has no circle to colour, so its focused icon already answers the touch.
        const showsFocused = isFocused || (isTopLevel && isTouched && isPressed);
        const highlight = isTopLevel
          ? cm.transparent
          : isFocused
            ? cm.inversesurfacecontainer
            : cm.neutral.neutral5;
        const lit = isTopLevel ? cm.primary.surface : cm.inverseonsurface;
        return (
          <Touchable
            key={route.key}
            {...rest}
            accessibilityLabel={label}
            accessibilityRole="tab"
            accessibilityState={{ selected: isFocused, disabled: isLocked }}
            activeOpacity={1}
            disabled={isLocked}
            onPress={() => press(index)}
            onPressIn={() => {
              setTouched(index);
              setPressed(true);
            }}
            onPressOut={() => setPressed(false)}
            style={[
              styles.tab,
              { width: !isBeside && state.routes.length > 4 ? `${100 / state.routes.length}%` : TAB_WIDTH },
              isLocked && !isFocused && styles.dimmed,
            ]}
          >
            <View
              style={[
                styles.circle,
                { backgroundColor: cm.surfacecontainer },
                style,
                isFocused && { backgroundColor: cm.inversesurfacecontainer },
                isPressed && isTouched && { backgroundColor: highlight },
                isTopLevel && { backgroundColor: cm.transparent },
              ]}
            >
              <Icon
                name={showsFocused ? iconFocused : icon}
                color={isFocused || isTouched ? lit : cm.onsurface}
                size={iconSizes.sizes[2]}
              />
              {Hint && (
                <Hint
                  component="tab-bar-control"
                  height={CIRCLE}
                  index={index}
                  params={{ onboardingAction: tourAction, currentTabIndex: state.index }}
                  width={CIRCLE}
                />
              )}
            </View>
            <Text
              version={2}
              preset={isTopLevel ? "tabs" : "status"}
              adjustsFontSizeToFit
              maxFontSizeMultiplier={MAX_BAR_SCALE}
              minimumFontScale={0.7}
              numberOfLines={1}
              text={label}
              style={[styles.label, isTopLevel && styles.topLevelLabel, { fontSize }]}
            />
          </Touchable>
        );
      })}
    </View>
  );
}
