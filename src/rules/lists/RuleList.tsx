/*
 * Shows the household's rules, or those that act on one device, as a list of rows that can be
 * swiped away. `RuleList` decides between waiting, the empty state and the list; `RuleRow` picks
 * the simple or the full item and prepares the deletion. A deletion isn't carried out here but
 * handed to `remove` as a set of steps.
 */
import { observer } from "mobx-react-lite";
import { CloudWait, type Deletion, ListItem, ListItemVariants } from "@/components";
import type { OpenRow } from "@/components/list/SwipeRow";
import { AnalyticsEvent } from "@/core/analytics";
import { translate } from "@/core/i18n";
import { useStores } from "@/core/rootStore";
import { titleOfRule } from "../logic/describeRule";
import type { Rule } from "../models/rule";
import { AutomationListItem } from "./AutomationListItem";
import { RulesEmptyState } from "./RulesEmptyState";
import { SimpleRuleListItem } from "./SimpleRuleListItem";
import { SwipeCard, SwipeList } from "./SwipeList";
import { useEditors, useIsSimple } from "./useEditors";

interface RuleListProps {
  /** Shows only the rules in which this device does something. */
  deviceId?: string;
  /**
   * Takes over a deletion with its texts and steps; whoever shows the list decides when each step
   * runs.
   */
  remove: (deletion: Deletion) => void;
}

interface RuleRowProps extends RuleListProps {
  rule: Rule;
  /**
   * The row's place in the list as shown. In a device's list it counts only that device's rules,
   * and it goes into the title.
   */
  index: number;
  openRow: OpenRow;
}

const RuleRow = observer(function RuleRow({ rule, index, openRow, deviceId, remove }: RuleRowProps) {
  const stores = useStores();
  const { rulesStore } = stores;
  const isSimple = useIsSimple();
  const { editRule } = useEditors(deviceId);

  const name = titleOfRule(rule, index, stores);

  // Hiding and restoring only turn a flag on the stored rule, so it can come back unchanged until
  // `carryOut` deletes it. The editor gets this same function through `editRule`, so both ways of
  // deleting behave alike.
  const softDelete = () =>
    remove({
      failure: { messageTx: "common.errorDelete", values: { name } },
      title: translate("rules.deleted"),
      ...(isSimple
        ? { preset: "danger" }
        : { preset: "secondary", subtitle: translate("rules.deletedDescription", { name }) }),
      hide: () => rulesStore.updateRuleSoftDeletedStatus(rule.id, true),
      restore: () => rulesStore.updateRuleSoftDeletedStatus(rule.id, false),
      carryOut: () => rulesStore.deleteRule(rule.id),
    });

  // The name needs its capital letter, or JSX would take it for a built-in element.
  const Item = isSimple ? SimpleRuleListItem : AutomationListItem;
  return (
    <SwipeCard
      name={name}
      index={index}
      isHeld={() => rulesStore.attempting}
      onDelete={softDelete}
      openRow={openRow}
    >
      <Item index={index} onPress={() => editRule(rule, softDelete)} rule={rule} />
    </SwipeCard>
  );
});

export const RuleList = observer(function RuleList({ deviceId, remove }: RuleListProps) {
  const { devicesStore, rulesStore } = useStores();
  const { createRule } = useEditors(deviceId);
  const isSimple = useIsSimple();

  // Until both lists have been fetched once, empty stores mean nothing, and the empty state would
  // be shown too early.
  if (rulesStore.rulesListFetches === 0 || devicesStore.deviceListFetches === 0) return <CloudWait />;

  // Only the actions are compared, so a rule that this device merely sets off is not in its list.
  const rules = deviceId
    ? rulesStore.shownRules.filter(({ actions }) => actions.some(({ device_id }) => device_id === deviceId))
    : rulesStore.shownRules;
  const create = () => createRule(AnalyticsEvent.CREATE_AUTOMATION_TAP);
  // Without devices the empty state is shown even if there are rules.
  if (rules.length === 0 || devicesStore.devices.length === 0)
    return <RulesEmptyState deviceId={deviceId} isAutomationsRoute onTapAction={create} />;

  return (
    <SwipeList
      fetch={() => rulesStore.getRulesList()}
      header={
        deviceId && !isSimple ? (
          <ListItem
            rightItem={{ onPress: () => createRule(AnalyticsEvent.ADD_RULE_PLUS_ICON_TAP) }}
            title={translate("rulesList.activeAutomations")}
            variant={ListItemVariants.STANDARD_HEADER}
            version={2}
          />
        ) : null
      }
      items={rules}
      keyOf={({ id }) => id}
      renderRow={(rule, index, openRow) => (
        <RuleRow deviceId={deviceId} index={index} openRow={openRow} remove={remove} rule={rule} />
      )}
      testID="rules_automation_automationList"
    />
  );
});
