/*
 * Keeps the household's rules as the cloud last told them, together with the rule being built and
 * the changes this phone has under way. Views lay those changes over `listed`, so pages see a
 * change before the cloud has answered. An update shows at once, waits its turn in `inTurn`, is
 * made again on freshly read rules, and is followed by a new list. Switching a rule on or off goes
 * through an outbox and ends in the same update. `clearStore` empties the lists and replaces the
 * queue and the outbox.
 */
import { compareStructural } from "mobx";
import { flow, toGenerator, types } from "mobx-state-tree";
import { isCancelledError } from "@/common/deferred";
import { createCloudQueue } from "@/common/queue";
import { replaceAt } from "@/common/replaceAt";
import { readRows } from "@/core/cloudRecords";
import { Fetches } from "@/core/fetches";
import { GoneError, orGone } from "@/core/gone";
import { VornixLogger } from "@/core/logger";
import { type Lane, Outbox } from "@/core/outbox";
import { newestOr } from "@/core/sdk/refusal";
import { VornixSdk } from "@/core/sdk/vornixSdk";
import { withSendHelpBadge } from "@/core/sendHelpBadge";
import { tellFailure } from "@/core/tellFailure";
import { RuleEventType } from "../constants";
import { ParseRule } from "../logic/timeFrames";
import { createPendingRuleDefaultModel, type PendingRule } from "../models/pendingRule";
import {
  type Rule,
  type RuleAction,
  type RuleDraft,
  RuleModel,
  type RuleSetting,
  withOneTrigger,
} from "../models/rule";
import { OwnChanges } from "./ownChanges";
import type { RuleChange } from "./types";

const log = new VornixLogger({ name: "RulesStoreModel" });

/**
 * Names under which `fetches` counts running work. `attempting` and `triggering` ask for them, so
 * `begin` and `isRunning` have to use the same ones.
 */
const RULE_LIST = "rules";
const TRIGGERED_LIST = "rules after a switch";
const UPDATE = "update";

const toRecord = <Sent extends RuleDraft>(rule: Sent) => ParseRule.forService(withOneTrigger(rule));

/**
 * `Date.parse` gives NaN for a missing or unreadable date, and a comparison with NaN would upset
 * the sort. The 0 puts such a rule at the end of the newest-first list.
 */
const createdAt = ({ created }: Rule) => Date.parse(created ?? "") || 0;

/** The cloud's rules as they are now. */
async function readRules(): Promise<Rule[]> {
  const answer: readonly unknown[] = await VornixSdk.listRules();
  const rules = readRows(answer, RuleModel, (entry, error) =>
    log.error("Failed to add rule to list:", JSON.stringify(entry), error),
  );
  return rules.sort((one, other) => createdAt(other) - createdAt(one)).map(ParseRule.fromService);
}

/** None when somebody has deleted it. */
export const readRule = async (ruleId: string): Promise<Rule | undefined> =>
  (await readRules()).find(({ id }) => id === ruleId);

/**
 * The device decides when `other` has one, and `scene_id` is then ignored. Without a device in
 * `other`, `one` must have none either and the scenes must match, so a device action isn't taken
 * for a scene action.
 */
const isSameAction = (one: RuleAction, other: RuleAction) =>
  other.device_id ? one.device_id === other.device_id : !one.device_id && one.scene_id === other.scene_id;

export const RulesStoreModel = types
  .model("RulesStore", {
    /** As the cloud has told them last. */
    listed: types.frozen<readonly Rule[]>([]),
    pendingRule: types.frozen<PendingRule>(createPendingRuleDefaultModel()),
  })
  .volatile(() => ({
    fetches: new Fetches(log),
    rulesListFetches: 0,
    /** Rules whose deletion the user can still take back. */
    softDeleted: [] as readonly string[],
    changes: new OwnChanges<Rule>(({ id }) => id),
    /** Two changes of this phone that read and wrote at the same time would undo each other. */
    inTurn: createCloudQueue(),
    switches: { outbox: new Outbox(true), lanes: new Map<string, Lane>() },
  }))
  .extend(withSendHelpBadge)
  .views((self) => ({
    get rules(): readonly Rule[] {
      return self.changes.over(self.listed);
    },
  }))
  .views((self) => ({
    get attempting(): boolean {
      return self.fetches.isRunning(RULE_LIST) || self.fetches.isRunning(UPDATE);
    },
    get triggering(): boolean {
      return self.fetches.isRunning(TRIGGERED_LIST);
    },
    get shownRules(): readonly Rule[] {
      return self.rules.filter(({ id }) => !self.softDeleted.includes(id));
    },
    getRule(ruleId: string): Rule | undefined {
      return self.rules.find(({ id }) => id === ruleId);
    },
    getRuleDevices<Member extends { readonly id: string }>(
      rule: RuleDraft,
      devices: readonly Member[],
    ): Member[] {
      // The trigger device and the action devices go into one set, so a device that is both comes
      // back once. The result keeps the order of `devices`, not that of the actions.
      const ids = new Set([rule.device_id, ...rule.actions.map(({ device_id }) => device_id)]);
      return devices.filter(({ id }) => ids.has(id));
    },
  }))
  .actions((self) => {
    const edit = (fields: Partial<PendingRule>) => {
      // The pending rule is frozen, so a change has to put a new object in its place. Fields that
      // aren't passed stay as they were.
      self.pendingRule = { ...self.pendingRule, ...fields };
    };
    const addPendingRuleAction = (action: RuleAction) =>
      edit({ actions: [...self.pendingRule.actions, action] });
    const updatePendingRuleAction = (action: RuleAction) => {
      const { actions } = self.pendingRule;
      const index = actions.findIndex((one) => isSameAction(one, action));
      // An action that isn't there is left out without a word. `putPendingRuleAction` is the one
      // that adds it in that case.
      if (index >= 0) edit({ actions: replaceAt(actions, index, action) });
    };

    return {
      setPendingRule(rule: PendingRule): void {
        self.pendingRule = rule;
      },
      resetPendingRule(): void {
        self.pendingRule = createPendingRuleDefaultModel();
      },
      changePendingRule: edit,
      addPendingRuleAction,
      updatePendingRuleAction,
      putPendingRuleAction(action: RuleAction): void {
        const isThere = self.pendingRule.actions.some((one) => isSameAction(one, action));
        if (isThere) updatePendingRuleAction(action);
        else addPendingRuleAction(action);
      },
      removePendingRuleAction(action: RuleAction): void {
        const { actions } = self.pendingRule;
        // Takes out the first match alone: with two equal actions, one stays. Without a match
        // `removed` is undefined, and the filter keeps the whole list.
        const removed = actions.find((one) => isSameAction(one, action));
        edit({ actions: actions.filter((one) => one !== removed) });
      },
      updatePendingRuleSetting(setting: RuleSetting): void {
        const { settings } = self.pendingRule;
        const index = settings.findIndex(({ device_id }) => device_id === setting.device_id);
        // One setting per device: a known device has its setting replaced in its place, a new one
        // is added at the end.
        edit({ settings: index < 0 ? [...settings, setting] : replaceAt(settings, index, setting) });
      },
      removePendingRuleTrigger(): void {
        edit({
          device_id: undefined,
          event_type: RuleEventType.MOTION,
          timeFrames: [],
          smart_detection_types: [],
        });
      },
      updateRuleSoftDeletedStatus(ruleId: string, deleted = false): void {
        // Taking the id out first keeps it from standing in the list twice when the same rule is
        // marked again.
        const others = self.softDeleted.filter((id) => id !== ruleId);
        self.softDeleted = deleted ? [...others, ruleId] : others;
      },
      clearStore(): void {
        self.listed = [];
        self.pendingRule = createPendingRuleDefaultModel();
        self.softDeleted = [];
        self.changes.clear();
        // A new queue, so that changes made after the clearing don't wait behind those from before
        // it.
        self.inTurn = createCloudQueue();
        self.switches.outbox.close();
        self.switches = { outbox: new Outbox(true), lanes: new Map() };
        self.rulesListFetches = 0;
        self.fetches.clear();
        log.debug("Cleared rules store");
      },

      getRulesList: flow(function* getRulesList(triggering: boolean = false) {
        // With `triggering`, the one fetch runs under both names, so `attempting` and `triggering`
        // are both true until it ends.
        const ends = [RULE_LIST, ...(triggering ? [TRIGGERED_LIST] : [])].map((name) =>
          self.fetches.begin(name),
        );
        try {
          const listed = yield* toGenerator(self.fetches.ask(readRules));
          const before = new Map(self.listed.map((rule) => [rule.id, rule]));
          // What is the same isn't drawn again.
          self.listed = listed.map((rule) => {
            // Each read builds new objects, so they are compared by content. An equal rule keeps
            // its old object, while a changed or new one comes in as read.
            const known = before.get(rule.id);
            return known && compareStructural(known, rule) ? known : rule;
          });
          self.rulesListFetches += 1;
          log.debug("Fetched rules list");
          return self.rules;
        } finally {
          for (const end of ends) end();
        }
      }),
    };
  })
  .actions((self) => {
    /** What the cloud has accepted stays so, though the list that follows may fail. */
    const listAgain = async (triggering?: boolean) => {
      self.fetches.noteChange();
      // The failure ends here, which lets callers start this with `void` and leave no rejection
      // unhandled.
      await self.getRulesList(triggering).catch((error: unknown) => {
        log.warn("Failed to list the rules after a change:", error);
      });
    };

    return {
      createRule: flow(function* createRule(rule: RuleDraft) {
        const answer = yield* toGenerator(VornixSdk.addRule(toRecord(rule)));
        // `enabled: true` stands before the draft, so a draft with its own `enabled` overrules it,
        // and `id` stands last, so the cloud's id wins. The rule goes to the front, where the
        // newest-first order would put it.
        if (answer?.id)
          self.listed = [{ enabled: true, ...withOneTrigger(rule), id: answer.id }, ...self.listed];
        yield listAgain();
        return answer;
      }),

      updateRule: flow(function* updateRule(ruleId: string, change: RuleChange, triggering: boolean = false) {
        const missing = `No rule found with id = ${ruleId} to update`;
        // Checked before anything is begun or shown, because the `finally` that ends both covers
        // only what follows.
        if (!self.getRule(ruleId)) throw new GoneError(missing);
        const end = triggering ? undefined : self.fetches.begin(UPDATE);
        const endShowing = self.changes.show(ruleId, change);
        // Runs when its turn comes, which may be after other changes. So `change` is applied to
        // the rule read then, not to the one on the screen, and fields set elsewhere in the
        // meantime survive. Undefined means that the rule is no longer there.
        const carryOut = async () => {
          const rules = await newestOr<readonly Rule[]>(readRules, self.listed);
          const newest = rules.find(({ id }) => id === ruleId);
          if (!newest) return undefined;
          const changed = change(newest);
          await VornixSdk.updateRule(toRecord(changed));
          return changed;
        };
        try {
          log.debug(`Updating rule with id = ${ruleId}`);
          const changed = yield* toGenerator(self.inTurn(carryOut));
          // A changed rule takes its old place. If the rule is gone, the empty array makes
          // `flatMap` drop it: rules A and B with B gone leave A. This comes before the throw, so
          // the list is right even though the caller gets an error.
          self.listed = self.listed.flatMap((rule) => (rule.id === ruleId ? (changed ?? []) : rule));
          if (!changed) throw new GoneError(missing);
          void listAgain(triggering);
        } catch (error) {
          if (!isCancelledError(error)) {
            log.warn(`Failed to update rule with id = ${ruleId}, reverting updates`);
            void listAgain(triggering);
          }
          throw orGone(error, missing);
        } finally {
          // By now `listed` holds the accepted change, so ending the display doesn't let the old
          // value flash up. After a failure it is this step that brings the old value back.
          endShowing();
          end?.();
        }
      }),

      deleteRule: flow(function* deleteRule(ruleId: string) {
        if (!ruleId) throw new Error("No ruleId provided to delete");
        try {
          yield* toGenerator(VornixSdk.deleteRule(ruleId));
        } catch (error) {
          if (isCancelledError(error)) throw error;
          // Another phone may have been first.
          yield listAgain();
          // The deletion counts as done if the new list no longer has the rule. If the listing
          // failed too, the rule is still in `listed` and the first error goes to the caller.
          if (self.getRule(ruleId)) throw error;
        }
        self.fetches.noteChange();
        self.listed = self.listed.filter(({ id }) => id !== ruleId);
      }),
    };
  })
  .actions((self) => ({
    switchRule: flow(function* switchRule(ruleId: string, isOn: boolean) {
      const { outbox, lanes } = self.switches;
      const lane = lanes.get(ruleId) ?? new Set();
      lanes.set(ruleId, lane);
      // Sets the wanted state instead of flipping the current one, so applying it again to a newer
      // rule gives the same result.
      const change = (rule: Rule) => ({ ...rule, enabled: isOn });
      const begin = () => {
        const takeBack = self.changes.show(ruleId, change);
        // `updateRule` runs up to its first wait at once and shows the change itself. Only then is
        // the earlier display taken back, so the switch doesn't jump back between the two.
        const send = () => {
          const sent = self.updateRule(ruleId, change, true);
          takeBack();
          return sent;
        };
        return { send, takeBack };
      };
      try {
        yield outbox.post([lane], begin, true);
        log.debug(isOn ? "Enabled rule" : "Disabled rule");
      } catch (error) {
        // A newer choice shows, or somebody else's rules.
        const logged = `Failed to ${isOn ? "enable" : "disable"} rule:`;
        tellFailure(error, { messageTx: "rules.errorSave", logged, log });
      }
    }),
  }));
