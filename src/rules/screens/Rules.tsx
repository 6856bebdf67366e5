/*
 * Draws the main rules page: a header, a choice between automations and scenes, the matching list,
 * and messages at the bottom. Both lists delete through the same wrapper around the undoable
 * deletion, so one message serves the page and replaces the offer for a new scene. Route
 * parameters give the first tab and the offered scene, after which local state takes over.
 * Returning to the page asks the stores for fresh lists.
 */
import { type RouteProp, useFocusEffect, useRoute } from "@react-navigation/native";
import { observer } from "mobx-react-lite";
import { useCallback, useEffect, useState } from "react";
import { StyleSheet, View } from "react-native";
import { type Deletion, Header, Screen, Text, useUndoableDeletion } from "@/components";
import { Touchable } from "@/components/pressable/Touchable";
import { useTheme } from "@/content/theme";
import { AnalyticsEvent } from "@/core/analytics";
import type { HomeTabParams } from "@/core/navigation/routes";
import { useStores } from "@/core/rootStore";
import { useSendHelpStatusBadge } from "@/send-help";
import { RuleList } from "../lists/RuleList";
import { SceneList } from "../lists/SceneList";
import { useEditors, useIsSimple, useTapEvents } from "../lists/useEditors";
import { NewSceneOffer } from "./NewSceneOffer";

/**
 * The names double as state values and as the type below, so a new tab also needs a branch where
 * the page picks its list.
 */
const TABS = [
  { name: "Automations", labelTx: "rulesList.automations" },
  { name: "Scenes", labelTx: "rulesList.scenes" },
] as const;
type TabName = (typeof TABS)[number]["name"];

/**
 * The selected tab trades its 2 points of bottom padding for a border of 2, so the label doesn't
 * move when the selection changes. This relies on selected coming after tab in the style array.
 */
const styles = StyleSheet.create({
  tabs: { flexDirection: "row", justifyContent: "center", gap: 24 },
  tab: { minHeight: 44, justifyContent: "center", paddingBottom: 2 },
  selected: { paddingBottom: 0, borderBottomWidth: 2 },
  list: { flex: 1 },
});

interface RulesTabBarProps {
  selected: TabName;
  onSelect: (name: TabName) => void;
}

function RulesTabBar({ selected, onSelect }: RulesTabBarProps) {
  const { cm } = useTheme();
  const countTap = useTapEvents();
  return (
    <View accessibilityRole="tablist" style={styles.tabs}>
      {TABS.map(({ name, labelTx }) => {
        const isSelected = name === selected;
        const color = isSelected ? cm.onsurface : cm.onsurfacevariant;
        return (
          <Touchable
            accessibilityRole="tab"
            accessibilityState={{ selected: isSelected }}
            key={name}
            onPress={() => {
              // Only the Scenes tab is counted, and also when it is selected already.
              if (name === "Scenes") countTap(AnalyticsEvent.SCENES_TAP);
              onSelect(name);
            }}
            style={[styles.tab, isSelected && [styles.selected, { borderColor: cm.onsurface }]]}
            testID="rules_rulesTabBar"
          >
            <Text version={2} preset="button" tx={labelTx} style={{ color }} />
          </Touchable>
        );
      })}
    </View>
  );
}

/** The household's rules; with the full set of automations, its scenes as well. */
export const Rules = observer(function Rules() {
  const { analyticsStore, devicesStore, rulesStore, scenesStore } = useStores();
  const { initialTab, idNewScene } = useRoute<RouteProp<HomeTabParams, "rulesRoot">>().params ?? {};
  // Used for the first render only: new parameters for a mounted page don't switch the tab.
  // Anything but "Scenes", a missing value included, opens the automations.
  const [tab, setTab] = useState<TabName>(initialTab === "Scenes" ? "Scenes" : "Automations");
  // Undefined means no offer. Once cleared, it stays so while the page is mounted, though
  // idNewScene is still among the route parameters.
  const [offeredScene, setOfferedScene] = useState(idNewScene);
  // Keeps one identity for the life of the page, so removeItem below changes only when remove
  // does.
  const closeOffer = useCallback(() => setOfferedScene(undefined), []);
  const { remove, undoMessage } = useUndoableDeletion();
  const removeItem = useCallback(
    (deletion: Deletion) => {
      // Its message takes the place of the offer.
      closeOffer();
      remove(deletion);
    },
    [closeOffer, remove],
  );
  const { createRule } = useEditors();
  // Wins over the tab: with simple rules the bar is hidden and the rule list shown, even if
  // initialTab was "Scenes".
  const isSimple = useIsSimple();
  const sendHelpBadge = useSendHelpStatusBadge();
  useEffect(() => analyticsStore.setOriginPage("rules"), [analyticsStore]);

  // Serves both a press on the header text and a return to the page. The two requests start
  // together and neither waits for the other, so failing rules don't hold back the scenes.
  const listAgain = useCallback(() => {
    // The stores have logged what failed.
    rulesStore.getRulesList().catch(() => undefined);
    void scenesStore.getSceneList();
  }, [rulesStore, scenesStore]);
  // Other phones change rules as well, and nothing announces it. The first list comes by itself.
  useFocusEffect(
    useCallback(() => {
      // With a count of 0, focus asks for nothing, which avoids a second request beside the first.
      // With a count of 1 or more, each return to the page lists rules and scenes again.
      if (rulesStore.rulesListFetches > 0) listAgain();
    }, [listAgain, rulesStore]),
  );

  return (
    <Screen
      header={
        <Header
          headerTx="rulesList.headerTitle"
          leftButtons={rulesStore.showSendHelpBadge ? [sendHelpBadge] : undefined}
          onHeaderTextPress={listAgain}
          rightButtons={[
            {
              disabled: devicesStore.devices.length === 0,
              iconName: "add",
              onPress: () => createRule(AnalyticsEvent.ADD_RULE_PLUS_ICON_TAP),
            },
          ]}
          version={2}
        />
      }
      testID="ruleList"
    >
      {!isSimple && <RulesTabBar onSelect={setTab} selected={tab} />}
      <View style={styles.list}>
        {isSimple || tab === "Automations" ? (
          <RuleList remove={removeItem} />
        ) : (
          <SceneList remove={removeItem} />
        )}
      </View>
      {undoMessage}
      {offeredScene && <NewSceneOffer close={closeOffer} sceneId={offeredScene} />}
    </Screen>
  );
});
