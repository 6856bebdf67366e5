import { useState } from "react";
import { useStores } from "@/core/rootStore";
import { inPatience } from "@/core/sdk/truth";
import { tellFailure } from "@/core/tellFailure";
import { isSameRule, ParsePendingRule } from "../logic/conversions";
import type { PendingRule } from "../models/pendingRule";
import type { Rule } from "../models/rule";
import { saveRule } from "./saveRule";

interface RuleEditorOptions {
  /** The stored rule, which whoever opened the editor has made the pending one. */
  editingRuleId?: string;
  isComplete: (rule: PendingRule) => boolean;
}

interface RuleEditor {
  /** The rule as it was when the editor opened; somebody else may have deleted it since. */
  opened?: Rule;
  canSave: boolean;
  isSaving: boolean;
  /** Gives the id of the saved rule; false when it isn't saved, which the user has been told. */
  save(): Promise<string | undefined | false>;
}

/** For observers: the pending rule, which all pages of an editor change and only this saves. */
export function useRuleEditor({ editingRuleId, isComplete }: RuleEditorOptions): RuleEditor {
  const stores = useStores();
  const { rulesStore } = stores;
  const { pendingRule } = rulesStore;
  const [opened] = useState(() => (editingRuleId ? rulesStore.getRule(editingRuleId) : undefined));
  const [isSaving, setSaving] = useState(false);

  const stored = opened && rulesStore.getRule(opened.id);
  // What somebody else has changed meanwhile is no change of this user's.
  const isChanged = stored
    ? [opened, stored].every((rule) => !isSameRule(pendingRule, ParsePendingRule.toPendingRule(rule)))
    : !editingRuleId || opened !== undefined;

  const save = async () => {
    setSaving(true);
    try {
      return await inPatience(saveRule(stores, opened));
    } catch (error) {
      tellFailure(error, { messageTx: "rules.errorSave", logged: "Failed to create/update rule: " });
      return false;
    } finally {
      setSaving(false);
    }
  };

  return { opened, canSave: isComplete(pendingRule) && isChanged && !isSaving, isSaving, save };
}
