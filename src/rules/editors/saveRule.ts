import { isCancelledError } from "@/common/deferred";
import { logger } from "@/core/logger";
import type { RootStore } from "@/core/rootStore";
import { tellFailure } from "@/core/tellFailure";
import { ParsePendingRule } from "../logic/conversions";
import { sentencesOf, titleOfRule } from "../logic/describeRule";
import { withOwnRuleChange } from "../logic/ownRuleChange";
import type { PendingRule } from "../models/pendingRule";
import { type Rule, type RuleDraft, withOneTrigger } from "../models/rule";
import { readRule } from "../stores/rulesStore";

const { toPendingRule } = ParsePendingRule;

type Stores = Pick<RootStore, "devicesStore" | "rulesStore" | "scenesStore">;

/** The cloud keeps a rule for the device that sets it off; with another one it is another rule. */
const hasOtherTrigger = ({ device_id }: RuleDraft, stored: Rule) =>
  Boolean(device_id) && device_id !== stored.device_id;

/** The user has got what he wanted; that the old rule is still there, he can see and mend himself. */
export async function deleteRule(rule: Rule, stores: Stores): Promise<void> {
  try {
    await stores.rulesStore.deleteRule(rule.id);
  } catch (error) {
    const name = titleOfRule(rule, stores.rulesStore.rules.indexOf(rule), stores);
    tellFailure(error, {
      messageTx: "common.errorDelete",
      values: { name },
      logged: "Failed to delete rule: ",
    });
  }
}

/**
 * Makes the pending rule, or makes its user's changes in the stored one, which is given as he found it. A stored rule is
 * only deleted once the cloud has the one that takes its place. Gives the id of the saved rule.
 */
export async function saveRule(stores: Stores, opened?: Rule): Promise<string | undefined> {
  const { rulesStore } = stores;
  const { pendingRule } = rulesStore;
  const draftOf = (rule: PendingRule) => withOneTrigger(ParsePendingRule.toAPI(rule));
  const describe = <Described extends RuleDraft>(rule: Described): Described => ({
    ...rule,
    description: sentencesOf(toPendingRule(rule), stores).withoutTranslation(),
  });

  const draft = { ...draftOf(pendingRule), ...(pendingRule.isQuick && { rule_name: undefined }) };
  if (!opened) {
    logger.debug("Creating rule...");
    return (await rulesStore.createRule(describe(draft)))?.id;
  }

  const before = { ...opened, ...draftOf(toPendingRule(opened)) };
  const change = (newest: Rule) => describe(withOwnRuleChange(newest, before, { ...before, ...draft }));
  if (!hasOtherTrigger(draft, opened)) {
    logger.debug("Updating rule...");
    try {
      await rulesStore.updateRule(opened.id, change);
      return opened.id;
    } catch (error) {
      // Unless somebody else has deleted it.
      if (isCancelledError(error) || rulesStore.getRule(opened.id)) throw error;
    }
  }
  logger.debug("Recreating rule...");
  const replaced = await readRule(opened.id);
  const rule = describe(draftOf(toPendingRule(change(replaced ?? opened))));
  // With another trigger it is another rule, which begins as all do: switched on.
  const created = await rulesStore.createRule(
    hasOtherTrigger(draft, opened) ? rule : { ...rule, enabled: opened.enabled },
  );
  if (replaced) await deleteRule(replaced, stores);
  return created?.id;
}
