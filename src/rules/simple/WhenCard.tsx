import { observer } from "mobx-react-lite";
import { Fragment } from "react";
import { Text } from "@/components";
import { useStores } from "@/core/rootStore";
import { CardHeading, CardLine, RuleCard } from "../cards/RuleCard";
import { iconOfTrigger, sentencesOf } from "../logic/describeRule";
import type { PendingRule } from "../models/pendingRule";

interface CardProps {
  onPress: () => void;
}

export const hasTrigger = ({ device_id, event_type, timeFrames }: PendingRule) =>
  Boolean(device_id && event_type) && timeFrames.length > 0;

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

  const { device_id = "", event_type = "", timeFrames } = pendingRule;
  const device = stores.devicesStore.getDeviceById(device_id);
  const sentences = sentencesOf(pendingRule, stores);
  return (
    <RuleCard onPress={onPress} testID="whenCard">
      <CardHeading tx="rules.trigger.text" />
      {timeFrames.map((_frame, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: a time is known by its place in the rule.
        <Fragment key={index}>
          {index > 0 && <CardHeading tx="rules.and" />}
          <CardLine icon="schedule" text={sentences.getTriggerTimesDescription(index)} />
        </Fragment>
      ))}
      {event_type !== "schedule" && (
        <>
          <CardHeading tx="rules.when" />
          <CardLine
            icon={device && iconOfTrigger(event_type, device.deviceType)}
            text={sentences.getTriggerEventDescription()}
            testID="rulesWhenCard_trigger_text"
          />
        </>
      )}
    </RuleCard>
  );
});
