/*
 * Draws the home's bottom tabs, with the bar for snackbars and the question for permissions beside
 * them. The params of the home's route are passed on to the tabs that can use them, and the tabs
 * themselves come from the list `homeTabs`. The dashboard is shown at once, while the other tabs
 * are wrapped in `Page` and wait for the page content. The height of the tab bar and the space
 * below it also set the height of `BottomBar`, so the two have to change together.
 */
import { createBottomTabNavigator } from "@react-navigation/bottom-tabs";
import { observer } from "mobx-react-lite";
import { StyleSheet, View } from "react-native";
import { IN_COLUMN, useSideRoom } from "@/common/pageSize";
import { Icon, Text } from "@/components";
import { BottomBar } from "@/components/snackbar/SnackbarHost";
import { TabContent } from "@/components/tabBar/TabContent";
import { MAX_BAR_SCALE } from "@/components/text/sideBySide";
import { useLabelSize } from "@/components/text/useLabelSize";
import { useTheme } from "@/content/theme";
import { translate } from "@/core/i18n";
import type { HomeTabParams } from "@/core/navigation/routes";
import { TAB_BAR_HEIGHT, useSpaceBelowTabs } from "@/core/navigation/tabBar";
import { useRouteParams } from "@/core/navigation/useAppNavigation";
import { useStores } from "@/core/rootStore";
import { Page } from "./Page";
import { PermissionQuestion } from "./PermissionQuestion";
import { homeTabs } from "./tabs";
import { useLongBackgroundRestart } from "./useLongBackgroundRestart";

/**
 * Outside the component, so that a render of the home doesn't make a new navigator and lose the
 * state of its tabs.
 */
const Tabs = createBottomTabNavigator<HomeTabParams>();

/**
 * `hidden` takes the place of the navigator's whole `tabBarStyle` while a tab's params say that it
 * is being edited.
 */
const styles = StyleSheet.create({
  window: { flex: 1 },
  hidden: { display: "none" },
  label: {
    // Into the space that the library leaves beside it.
    marginHorizontal: -5,
    maxWidth: "118%",
    lineHeight: 14,
    textAlign: "center",
    textTransform: "uppercase",
  },
});

/**
 * Labels are drawn in capitals, so at this size one of ten letters takes roughly 10 × 0.58 × 10 =
 * 58.
 */
const LABEL_SIZE = 10;
/** Rough width of a capital letter, in parts of the font's size. */
const LETTER = 0.58;

export const Home = observer(function Home() {
  const { cm, iconSizes, typography } = useTheme();
  const rootStore = useStores();
  const params = useRouteParams("home");
  // Looked up by the tab's name below. The home may be opened without params, hence the `?.`; the
  // rules get `initialRulesTab` under the name `initialTab`.
  const initialParams = {
    accountRoot: undefined,
    rulesRoot: { initialTab: params?.initialRulesTab, idNewScene: params?.idNewScene },
    dashboardRoot: params,
    activityRoot: undefined,
    devicesRoot: params,
  };
  // Becomes padding inside the bar, so the buttons move inwards while the bar's background still
  // fills the width.
  const sideRoom = useSideRoom(IN_COLUMN);
  // Becomes the margin under the bar. The library's own bottom inset is set to 0, or the space
  // would count twice.
  const spaceBelowTabs = useSpaceBelowTabs();
  // All labels are measured together and share one size, so a long word in one tab doesn't leave
  // it smaller than its neighbours.
  const fontSize = useLabelSize({
    texts: homeTabs.map(({ labelTx }) => translate(labelTx)),
    fontSize: LABEL_SIZE,
    letter: LETTER,
  });
  useLongBackgroundRestart();

  return (
    <View style={[styles.window, { backgroundColor: cm.surface }]}>
      <Tabs.Navigator
        initialRouteName={params?.initialRouteName ?? "dashboardRoot"}
        backBehavior="none"
        safeAreaInsets={{ bottom: 0 }}
        screenLayout={({ children, route }) => (
          <TabContent>{route.name === "dashboardRoot" ? children : <Page>{children}</Page>}</TabContent>
        )}
        screenOptions={{
          headerShown: false,
          tabBarActiveTintColor: cm.onsurface,
          tabBarInactiveTintColor: cm.onsurface,
          tabBarLabelPosition: "below-icon",
          tabBarStyle: {
            height: TAB_BAR_HEIGHT,
            marginBottom: spaceBelowTabs,
            paddingHorizontal: sideRoom,
            backgroundColor: cm.surface,
          },
        }}
      >
        {homeTabs.map(({ name, component, labelTx, icon, testID, trace }) => (
          <Tabs.Screen
            key={name}
            name={name}
            component={component}
            initialParams={initialParams[name]}
            listeners={trace && { tabPress: () => trace(rootStore) }}
            options={({ route: { params } }) => ({
              ...(params && "isEditing" in params && params.isEditing && { tabBarStyle: styles.hidden }),
              title: translate(labelTx),
              // The library's own label is cut off where a language has a long word for it.
              tabBarLabel: ({ color }) => (
                <Text
                  adjustsFontSizeToFit
                  maxFontSizeMultiplier={MAX_BAR_SCALE}
                  numberOfLines={1}
                  style={[typography.styles.regular, styles.label, { color, fontSize }]}
                  tx={labelTx}
                />
              ),
              tabBarButtonTestID: testID,
              // Both tint colours are the same, so the icon's shape and colour alone show which
              // tab is open.
              tabBarIcon: ({ focused }) => (
                <Icon
                  name={focused ? icon.focused : icon.other}
                  size={iconSizes.sizes[2]}
                  color={focused ? cm.primary.surface : cm.onsurface}
                />
              ),
            })}
          />
        ))}
      </Tabs.Navigator>
      <BottomBar height={TAB_BAR_HEIGHT + spaceBelowTabs} isUnderKeyboard />
      <PermissionQuestion />
    </View>
  );
});
