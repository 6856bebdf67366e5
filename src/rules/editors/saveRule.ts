import { isCancelledError } from "@/common/deferred";
import { translate } from "@/core/i18n";
import { logger } from "@/core/logger";
import type { RootStore } from "@/core/rootStore";
import { Alert } from "@/platform/alert";
import { ParsePendingRule } from "../logic/conversions";
import { sentencesOf, titleOfRule } from "../logic/describeRule";
import type { Rule, RuleDraft } from "../models/rule";

type Stores = Pick<RootStore, "devicesStore" | "rulesStore" | "scenesStore">;

/** The cloud keeps a rule for the device that sets it off; with another one it is another rule. */
const hasOtherTrigger = ({ device_id }: RuleDraft, stored: Rule) =>
  Boolean(device_id) && device_id !== stored.device_id;

/** The user has got what he wanted; that the old rule is still there, he can see and mend himself. */
export async function deleteRule(rule: Rule, stores: Stores): Promise<void> {
  try {
    await stores.rulesStore.deleteRule(rule.id);
  } catch (error) {
    if (isCancelledError(error)) return;
    logger.error("Failed to delete rule: ", error);
    const name = titleOfRule(rule, stores.rulesStore.rules.indexOf(rule), stores);
    Alert.alert("", translate("common.errorDelete", { name }));
  }
}

/**
 * Makes the pending rule, or changes the stored one into it. A stored rule is only deleted once the cloud has the one that
 * takes its place. Gives the id of the saved rule.
 */
export async function saveRule(stores: Stores, stored?: Rule): Promise<string | undefined> {
  const { rulesStore } = stores;
  const { pendingRule } = rulesStore;
  const rule: RuleDraft = {
    ...ParsePendingRule.toAPI(pendingRule),
    ...(pendingRule.isQuick && { rule_name: undefined }),
    description: sentencesOf(pendingRule, stores).withoutTranslation(),
  };
  const isThere = stored && rulesStore.getRule(stored.id) !== undefined;
  if (isThere && !hasOtherTrigger(rule, stored)) {
    logger.debug("Updating rule...");
    await rulesStore.updateRule({ ...stored, ...rule });
    return stored.id;
  }
  logger.debug(stored ? "Recreating rule..." : "Creating rule...");
  const created = await rulesStore.createRule(stored ? { ...rule, enabled: stored.enabled } : rule);
  if (isThere) await deleteRule(stored, stores);
  return created?.id;
}
