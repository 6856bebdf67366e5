import { compareStructural, observable } from "mobx";
import { flow, toGenerator, types } from "mobx-state-tree";
import { isCancelledError } from "@/common/deferred";
import { readRows } from "@/core/cloudRecords";
import { VornixLogger } from "@/core/logger";
import type { RuleRecord } from "@/core/sdk/operations";
import { VornixSdk } from "@/core/sdk/vornixSdk";
import { type Lane, Outbox } from "@/devices/outbox";
import { Fetches } from "@/devices/stores/fetches";
import { joinTimeFrames, splitTimeFrames } from "../logic/timeFrames";
import { createPendingRuleDefaultModel, type PendingRule } from "../models/pendingRule";
import { type Rule, type RuleAction, type RuleDraft, RuleModel, type RuleSetting } from "../models/rule";

const log = new VornixLogger({ name: "RulesStoreModel" });

const RULE_LIST = "rules";
const TRIGGERED_LIST = "rules after a switch";
const UPDATE = "update";

/** Rules without a trigger device run by the clock, and the other way round. */
function withOneTrigger<Draft extends RuleDraft>(rule: Draft): Draft {
  const isByClock = !rule.device_id || rule.event_type === "schedule";
  return isByClock ? { ...rule, device_id: undefined, event_type: "schedule" } : rule;
}

const toRecord = <Sent extends RuleDraft>(rule: Sent): Sent & Pick<RuleRecord, "timeFrames"> => ({
  ...withOneTrigger(rule),
  timeFrames: splitTimeFrames(rule.timeFrames),
});

const createdAt = ({ created }: Rule) => Date.parse(created ?? "") || 0;

const isSameAction = (one: RuleAction, other: RuleAction) =>
  other.device_id ? one.device_id === other.device_id : !one.device_id && one.scene_id === other.scene_id;

export const RulesStoreModel = types
  .model("RulesStore", {
    rules: types.frozen<readonly Rule[]>([]),
    pendingRule: types.frozen<PendingRule>(createPendingRuleDefaultModel()),
    showSendHelpBadge: types.optional(types.boolean, false),
  })
  .volatile(() => ({
    fetches: new Fetches(log),
    rulesListFetches: 0,
    /** Rules whose deletion the user can still take back. */
    softDeleted: [] as readonly string[],
    /** Rules with a change on its way, which no list from before it may undo. */
    changing: new Set<string>(),
    /** Choices that the cloud has yet to accept. */
    switched: observable.map<string, boolean>(),
    switches: { outbox: new Outbox(true), lanes: new Map<string, Lane>() },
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
    isRuleOn({ id, enabled = false }: Rule): boolean {
      return self.switched.get(id) ?? enabled;
    },
    getRuleDevices<Member extends { readonly id: string }>(
      rule: RuleDraft,
      devices: readonly Member[],
    ): Member[] {
      const ids = new Set([rule.device_id, ...rule.actions.map(({ device_id }) => device_id)]);
      return devices.filter(({ id }) => ids.has(id));
    },
  }))
  .actions((self) => {
    const edit = (fields: Partial<PendingRule>) => {
      self.pendingRule = { ...self.pendingRule, ...fields };
    };
    const addPendingRuleAction = (action: RuleAction) =>
      edit({ actions: [...self.pendingRule.actions, action] });
    const updatePendingRuleAction = (action: RuleAction) => {
      const { actions } = self.pendingRule;
      const index = actions.findIndex((one) => isSameAction(one, action));
      if (index >= 0) edit({ actions: actions.with(index, action) });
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
        const removed = actions.find((one) => isSameAction(one, action));
        edit({ actions: actions.filter((one) => one !== removed) });
      },
      updatePendingRuleSetting(setting: RuleSetting): void {
        const { settings } = self.pendingRule;
        const index = settings.findIndex(({ device_id }) => device_id === setting.device_id);
        edit({ settings: index < 0 ? [...settings, setting] : settings.with(index, setting) });
      },
      removePendingRuleTrigger(): void {
        edit({ device_id: undefined, event_type: "motion", timeFrames: [], smart_detection_types: [] });
      },
      setShowSendHelpBadge(shown: boolean): void {
        self.showSendHelpBadge = shown;
      },
      showSwitched(ruleId: string, isOn?: boolean): void {
        if (isOn === undefined) self.switched.delete(ruleId);
        else self.switched.set(ruleId, isOn);
      },
      updateRuleSoftDeletedStatus(ruleId: string, deleted = false): void {
        const others = self.softDeleted.filter((id) => id !== ruleId);
        self.softDeleted = deleted ? [...others, ruleId] : others;
      },
      clearStore(): void {
        self.rules = [];
        self.pendingRule = createPendingRuleDefaultModel();
        self.showSendHelpBadge = false;
        self.softDeleted = [];
        self.changing.clear();
        self.switched.clear();
        self.switches.outbox.close();
        self.switches = { outbox: new Outbox(true), lanes: new Map() };
        self.rulesListFetches = 0;
        self.fetches.clear();
        log.debug("Cleared rules store");
      },

      getRulesList: flow(function* getRulesList(triggering: boolean = false) {
        const ends = [RULE_LIST, ...(triggering ? [TRIGGERED_LIST] : [])].map((name) =>
          self.fetches.begin(name),
        );
        try {
          const answer: readonly unknown[] = yield* toGenerator(
            self.fetches.ask(() => VornixSdk.listRules()),
          );
          const listed = readRows(answer, RuleModel, (entry, error) =>
            log.error("Failed to add rule to list:", JSON.stringify(entry), error),
          );
          const before = new Map(self.rules.map((rule) => [rule.id, rule]));
          self.rules = listed
            .sort((one, other) => createdAt(other) - createdAt(one))
            .map((record) => {
              const rule = { ...record, timeFrames: joinTimeFrames(record.timeFrames) };
              const known = before.get(rule.id);
              // What is the same isn't drawn again.
              return known && (self.changing.has(rule.id) || compareStructural(known, rule)) ? known : rule;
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
    const replace = (rule: Rule) => {
      self.rules = self.rules.map((listed) => (listed.id === rule.id ? rule : listed));
    };

    /** What the cloud has accepted stays so, though the list that follows may fail. */
    const listAgain = async (triggering?: boolean) => {
      self.fetches.noteChange();
      await self.getRulesList(triggering).catch((error: unknown) => {
        if (!isCancelledError(error)) log.warn("Failed to list the rules after a change:", error);
      });
    };

    return {
      createRule: flow(function* createRule(rule: RuleDraft) {
        const answer = yield* toGenerator(VornixSdk.addRule(toRecord(rule)));
        if (answer?.id)
          self.rules = [{ enabled: true, ...withOneTrigger(rule), id: answer.id }, ...self.rules];
        yield listAgain();
        return answer;
      }),

      updateRule: flow(function* updateRule(rule: Rule, triggering: boolean = false) {
        const before = self.getRule(rule.id);
        if (!before) throw new Error(`No rule found with id = ${rule.id} to update`);
        const end = triggering ? undefined : self.fetches.begin(UPDATE);
        replace(rule);
        self.changing.add(rule.id);
        try {
          log.debug(`Updating rule with id = ${rule.id}`);
          yield* toGenerator(VornixSdk.updateRule(toRecord(rule)));
          self.changing.delete(rule.id);
          yield listAgain(triggering);
        } catch (error) {
          if (!isCancelledError(error)) {
            log.warn(`Failed to update rule with id = ${rule.id}, reverting updates`);
            self.changing.delete(rule.id);
            replace(before);
            // Another phone may have deleted it.
            void listAgain(triggering);
          }
          throw error;
        } finally {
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
          if (self.getRule(ruleId)) throw error;
        }
        self.fetches.noteChange();
        self.rules = self.rules.filter(({ id }) => id !== ruleId);
      }),
    };
  })
  .actions((self) => ({
    async switchRule(ruleId: string, isOn: boolean): Promise<void> {
      const { outbox, lanes } = self.switches;
      const lane = lanes.get(ruleId) ?? new Set();
      lanes.set(ruleId, lane);
      const begin = () => {
        self.showSwitched(ruleId, isOn);
        return {
          send: async () => {
            const rule = self.getRule(ruleId);
            if (rule) await self.updateRule({ ...rule, enabled: isOn }, true);
          },
          takeBack: () => undefined,
        };
      };
      try {
        await outbox.post([lane], begin, true);
        log.debug(isOn ? "Enabled rule" : "Disabled rule");
      } catch (error) {
        // A newer choice shows, or somebody else's rules.
        if (isCancelledError(error)) return;
        log.error(`Failed to ${isOn ? "enable" : "disable"} rule:`, error);
      }
      self.showSwitched(ruleId);
    },
  }));
