/*
 * Edits one time frame of the pending rule: the type of time, its hours and its days. The frame is
 * a draft in the page's state, begun from the stored frame or from defaults, and the pickers and
 * the day row change it through `change`. Apply alone writes it to the rules store, then leaves by
 * a way that depends on the mode. `offerTimes` decides which types are shown, disabled or hidden.
 */
import { observer } from "mobx-react-lite";
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { BackHeader, Icon, ListItem, ListItemVariants, Screen, Text } from "@/components";
import type { TranslationKey } from "@/content/i18n";
import { useTheme } from "@/content/theme";
import { translate } from "@/core/i18n";
import { useAppNavigation, useRouteParams } from "@/core/navigation/useAppNavigation";
import { useStores } from "@/core/rootStore";
import { useIsSimple } from "../lists/useEditors";
import { firstTimes } from "../logic/conversions";
import { isByClock } from "../logic/pendingTrigger";
import { capitalised, getDaysDescription } from "../logic/sentences";
import { offerTimes, withChosenDays, withTime } from "../logic/timeChoice";
import { WEEK } from "../logic/timeFrames";
import type { PendingRuleTimeFrame, TimeType } from "../models/pendingRule";
import { isSetOffByDevice } from "../models/rule";
import { SpecificTime, TimeRangePicker } from "./TimePickers";
import { useReturnToAutomation } from "./useReturnToAutomation";

const TYPES: readonly { type: TimeType; titleTx: TranslationKey }[] = [
  { type: "anytime", titleTx: "rules.time.anytime" },
  { type: "scheduledTime", titleTx: "rules.time.specificTime" },
  { type: "timeRange", titleTx: "rules.time.rangeOfTime" },
];

const styles = StyleSheet.create({
  heading: { paddingHorizontal: 16, paddingTop: 24, paddingBottom: 8 },
  row: { paddingHorizontal: 16 },
  days: { paddingHorizontal: 16 },
});

/**
 * "anytime" has nothing to pick, so its row opens no picker.
 */
const PICKERS = { anytime: undefined, scheduledTime: SpecificTime, timeRange: TimeRangePicker };

/** When a rule may act: at what time, and on which days. */
export const Time = observer(function Time() {
  const { cm, iconSizes, styles: look } = useTheme();
  const navigation = useAppNavigation();
  const returnToAutomation = useReturnToAutomation();
  const { rulesStore } = useStores();
  const isSimple = useIsSimple();
  const params = useRouteParams("rulesTime") ?? {};
  const { timeFrameIndex, isInitialTimeFrame = false, allowScheduleType, editingRuleId } = params;
  const { pendingRule } = rulesStore;
  const isEditMode = editingRuleId !== undefined;
  const isScheduling = isByClock(pendingRule);

  // Read once, when the page opens. Without an index there is no stored frame, and the draft
  // starts from defaults.
  const [stored] = useState(() =>
    timeFrameIndex === undefined ? undefined : pendingRule.timeFrames[timeFrameIndex],
  );
  // The type of a stored frame goes before the one that the route allows.
  const allowed = stored?.type ?? allowScheduleType;
  // A stored frame with a type is taken as it is. One without a type keeps its days but gets a
  // type and that type's first times. With nothing stored, all of WEEK is chosen; the days are
  // copied, so the draft never shares its list with WEEK or the store.
  const [frame, setFrame] = useState<PendingRuleTimeFrame>(() => {
    if (stored?.type) return stored;
    const type = allowed ?? (isScheduling ? "scheduledTime" : "anytime");
    return { type, days: [...(stored?.days ?? WEEK)], ...firstTimes(type) };
  });
  const { type = "anytime", days } = frame;
  // Merges into the latest draft, so a change of the days leaves type and times alone, and the
  // other way round.
  const change = (fields: Partial<PendingRuleTimeFrame>) => setFrame((known) => ({ ...known, ...fields }));
  // Outside simple mode, a rule that is edited or quick counts as a quick rule only if it has a
  // time frame already: editing one with no frames gives false, unless this is the initial frame.
  const offers = offerTimes({
    allowed,
    isScheduling,
    isQuickRule:
      isInitialTimeFrame ||
      (!isSimple && (isEditMode || pendingRule.isQuick === true) && pendingRule.timeFrames.length > 0),
    isEditMode,
    isSimple,
    hasTrigger: isSetOffByDevice(pendingRule),
  });

  const apply = () => {
    // `isSimple` comes after the route's parameters, so it wins over one of the same name. The
    // write has to come before the navigation, as the next page shows the pending rule.
    rulesStore.changePendingRule(withTime(pendingRule, frame, { ...params, isSimple }));
    if (!isSimple) returnToAutomation(editingRuleId);
    else if (isInitialTimeFrame) navigation.navigate("rulesCreateEdit");
    else navigation.goBack();
  };

  // Undefined for "anytime", which is why it is checked before it is rendered.
  const Picker = PICKERS[type];

  // The day row counts in places in WEEK, while the frame keeps the entries themselves: `indexOf`
  // turns an entry into its place, and `WEEK[day]` turns a place back, so place 0 is the first
  // entry of WEEK. With no day left, the text below "repeat" becomes an error in the error colour,
  // and Apply is disabled.
  return (
    <Screen
      header={
        <BackHeader
          headerTx="rules.editTime"
          rightButtons={[{ preset: "text", tx: "common.apply", disabled: days.length === 0, onPress: apply }]}
        />
      }
      preset="scroll"
      testID="time"
    >
      <Text version={2} preset="sectionTitle" tx="rules.time.text" style={styles.heading} />
      {TYPES.filter((row) => offers[row.type] !== "hidden").map((row) => {
        // A press on the selected row does nothing, since it would put the times already picked
        // back to the first ones. Another type starts with its own first times and keeps the days.
        const isSelected = row.type === type;
        return (
          <View key={row.type} style={offers[row.type] === "disabled" && look.disabled}>
            <ListItem
              accessibilityRole="radio"
              accessibilityState={{ checked: isSelected }}
              disabled={offers[row.type] === "disabled"}
              onPress={() => !isSelected && change({ type: row.type, ...firstTimes(row.type) })}
              rightContent={
                isSelected ? (
                  <Icon name="checkmark" color={cm.primary.surface} size={iconSizes.sizes[2]} />
                ) : null
              }
              separators={!isSelected}
              testID={`time_${row.type}_listItem`}
              titleTx={row.titleTx}
              style={styles.row}
            />
            {isSelected && Picker && <Picker frame={frame} onChange={change} />}
          </View>
        );
      })}
      <Text version={2} preset="sectionTitle" tx="rules.repeat" style={styles.heading} />
      <Text
        version={2}
        accessibilityLiveRegion="polite"
        text={
          days.length > 0
            ? capitalised(translate("rules.trigger.days", { days: getDaysDescription(days) }))
            : translate("rules.trigger.error.days")
        }
        style={[styles.days, days.length === 0 && { color: cm.error.surface }]}
        testID="time_repeatSubtitleTitle_text"
      />
      <ListItem
        onDaysChange={(chosen) =>
          change({
            days: withChosenDays(
              days,
              chosen.map((day) => WEEK[day] ?? ""),
            ),
          })
        }
        selectedDays={days.map((day) => WEEK.indexOf(day))}
        variant={ListItemVariants.DAY_PICKER}
        version={2}
      />
    </Screen>
  );
});
