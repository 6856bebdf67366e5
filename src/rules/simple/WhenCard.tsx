/*
 * Draws the card for what starts a rule. Without a trigger it invites the user to add one.
 * Otherwise it gives each time frame a line of its own and puts the device's event below them, if
 * a device sets the rule off; a rule that no device sets off shows its times only.
 */
import { observer } from "mobx-react-lite";
import { Fragment } from "react";
import { Text } from "@/components";
import { useStores } from "@/core/rootStore";
import { CardHeading, CardLine, RuleCard } from "../cards/RuleCard";
import { hasTrigger } from "../logic/completeness";
import { describeTriggerEvent, sentencesOf } from "../logic/describeRule";
import { isSetOffByDevice } from "../models/rule";

interface CardProps {
  onPress: () => void;
}

/** When the pending rule acts. */
export const WhenCard = observer(function WhenCard({ onPress }: CardProps) {
  const stores = useStores();
  const { pendingRule } = stores.rulesStore;
  if (!hasTrigger(pendingRule))
    return (
      <RuleCard onPress={onPress} testID="whenCard">
        <Text
          version={2}
          preset="button"
          tx="whenCard.addTrigger"
          testID="rulesWhenCard_addTriggerTitle_text"
        />
        <Text version={2} tx="whenCard.triggerDesc" testID="rulesWhenCard_addTriggerDescription_text" />
      </RuleCard>
    );

  // This comes after the hasTrigger check, so no description is asked for a rule that has nothing
  // to describe. Two time frames give two lines with one "and" between them, because the line at
  // index 0 gets none.
  const sentences = sentencesOf(pendingRule, stores);
  return (
    <RuleCard onPress={onPress} testID="whenCard">
      <CardHeading tx="rules.trigger.text" />
      {pendingRule.timeFrames.map((_frame, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: a time is known by its place in the rule.
        <Fragment key={index}>
          {index > 0 && <CardHeading tx="rules.and" />}
          <CardLine icon="schedule" text={sentences.getTriggerTimesDescription(index)} />
        </Fragment>
      ))}
      {isSetOffByDevice(pendingRule) && (
        <>
          <CardHeading tx="rules.when" />
          <CardLine {...describeTriggerEvent(pendingRule, stores)} testID="rulesWhenCard_trigger_text" />
        </>
      )}
    </RuleCard>
  );
});
