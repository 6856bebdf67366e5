/*
 * Shows the pending rule's times and its device event as lines of one card, with a button on each
 * line to edit or set it. The card reads the rule from the rules store and never writes to it: the
 * buttons only open other pages and hand editingRuleId on to them. As the component observes the
 * store, a change to the pending rule is drawn here without any callback. The times decide what
 * else is offered, namely whether another time may be added and whether an event may be set.
 */
import { observer } from "mobx-react-lite";
import { Fragment } from "react";
import { AnalyticsEvent } from "@/core/analytics";
import { RuleFlowType } from "@/core/enums";
import { useAppNavigation } from "@/core/navigation/useAppNavigation";
import { useStores } from "@/core/rootStore";
import { CardHeading, CardLine, RuleCard } from "../../cards/RuleCard";
import { useTapEvents } from "../../lists/useEditors";
import { describeTriggerEvent, sentencesOf } from "../../logic/describeRule";
import { titleOfDetection } from "../../logic/tables";
import { isSetOffByDevice } from "../../models/rule";

/**
 * Limits only the row that adds a time: it is there with four times and gone with five. Times
 * already in the rule are shown however many there are.
 */
const MAX_TIMES = 5;

export interface AutomationCardProps {
  /** The stored automation that is being changed. */
  editingRuleId?: string;
}

/** When the automation acts: at its times, or when its device notices or does something within them. */
export const TriggerCard = observer(function TriggerCard({ editingRuleId }: AutomationCardProps) {
  const navigation = useAppNavigation();
  const stores = useStores();
  const countTap = useTapEvents();
  const { pendingRule } = stores.rulesStore;
  const { device_id: deviceId, event_type = "", timeFrames } = pendingRule;
  // An event counts only together with at least one time. With no times the card offers to set an
  // event, even if the rule has a device.
  const hasEvent = isSetOffByDevice(pendingRule) && timeFrames.length > 0;
  // Tells detections from other events by their title. editEvent chooses its page by this.
  const isDetection = titleOfDetection(event_type) !== "";
  const sentences = sentencesOf(pendingRule, stores);
  const types = timeFrames.map(({ type }) => type);
  // One scheduled time among the times is enough to turn the event row off and to change its text
  // to the one for an unsupported trigger.
  const hasSetTime = types.includes("scheduledTime");

  // Hands over the type of the first time, which is undefined while the rule has none.
  const addTime = () => navigation.push("rulesTime", { allowScheduleType: types[0], editingRuleId });
  // The index is the place in timeFrames and the only thing that tells the page which time is
  // meant, so the rows must keep the order of the rule.
  const editTime = (timeFrameIndex: number) => {
    countTap(AnalyticsEvent.AUTOMATION_EDIT_TRIGGER_SCHEDULE_TAP);
    navigation.push("rulesTime", { timeFrameIndex, editingRuleId });
  };
  const setEvent = () =>
    navigation.navigate("automationCategoryList", { automationType: RuleFlowType.TRIGGER, editingRuleId });
  const editEvent = () => {
    countTap(AnalyticsEvent.AUTOMATION_EDIT_TRIGGER_WHEN_TAP);
    // A detection goes to its own page without a device id. Another event needs the id, because
    // deviceCondition looks its device up by it.
    if (isDetection) navigation.navigate("automationDeviceTriggers", { editingRuleId });
    else if (deviceId)
      navigation.navigate("deviceCondition", {
        deviceId,
        automationType: RuleFlowType.TRIGGER,
        editingRuleId,
      });
  };

  return (
    <RuleCard testID="triggerCard">
      <CardHeading tx="rules.trigger.text" testID="triggerCard_trigger_text" />
      {timeFrames.map((_frame, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: a time is known by its place in the automation.
        <Fragment key={index}>
          {index > 0 && <CardHeading tx="rules.and" testID={`triggerCard_and${index}_text`} />}
          <CardLine
            button={{
              tx: "cards.edit",
              onPress: () => editTime(index),
              testID: `triggerCard_triggerTime_button${index}`,
            }}
            icon="schedule"
            text={sentences.getTriggerTimesDescription(index)}
            testID="triggerCard_triggerTimeRange_text"
          />
        </Fragment>
      ))}
      {timeFrames.length < MAX_TIMES && !types.includes("anytime") && (
        <CardLine
          button={{
            tx: "cards.set",
            onPress: addTime,
            testID: "triggerCard_trigger_addTime_button",
          }}
          icon="addItem"
          tx="automation.addAnotherTimeSub"
        />
      )}
      <CardHeading tx="rules.when" testID="triggerCard_when_text" />
      {hasEvent ? (
        <CardLine
          button={{ tx: "cards.edit", onPress: editEvent, testID: "triggerCard_trigger_event_button" }}
          {...describeTriggerEvent(pendingRule, stores)}
          testID="triggerCard_trigger_event_text"
        />
      ) : (
        <CardLine
          button={{ tx: "cards.set", onPress: setEvent, testID: "triggerCard_triggerSetEvent_button" }}
          icon="addItem"
          isOff={hasSetTime}
          tx={hasSetTime ? "automation.notSupportedTrigger" : "automation.addEventSub"}
        />
      )}
    </RuleCard>
  );
});
