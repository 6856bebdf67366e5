/*
 * Lets the user choose what a device does in the pending rule, or which of its states starts the
 * rule; automationType decides between the two. The stored commands are read once on opening and
 * turned into choices and a light style, which live in local state until Apply. Applying derives
 * the commands from the choices, writes them to the rules store and returns to the automation.
 * Going back without applying therefore loses the edits and leaves the rule as it was. The colour
 * and scene pages report to this page through callbacks in their route parameters.
 */
import { observer } from "mobx-react-lite";
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { replaceAt } from "@/common/replaceAt";
import { BackHeader, Button, Screen, Switch, Text } from "@/components";
import type { TranslationKey } from "@/content/i18n";
import { RuleFlowType } from "@/core/enums";
import { useAppNavigation, useRouteParams } from "@/core/navigation/useAppNavigation";
import { useStores } from "@/core/rootStore";
import { type LightStyle, LightStyleRows } from "@/deep-tiles/light-style";
import type { Device } from "@/devices";
import { hasLightStyle } from "@/devices/helpers";
import { type ActionChoice, chosenCommands } from "../../logic/actionChoice";
import {
  commandsWithoutStyle,
  conditionActions,
  conditionTriggers,
  isSwitched,
  lightStyleOf,
  toLightCommands,
  withOneChoice,
} from "../../logic/conditionChoice";
import { stateTriggerOf } from "../../logic/pendingTrigger";
import { titleOfDevice } from "../../logic/sentences";
import { RuleActionType } from "../../logic/vocabulary";
import { ActionChoiceList } from "../ActionChoiceList";
import { useReturnToAutomation } from "../useReturnToAutomation";
import { ProductPicture } from "./ProductPicture";

const styles = StyleSheet.create({
  content: { padding: 16, gap: 8 },
  row: { flexDirection: "row", alignItems: "center", minHeight: 56 },
  title: { flex: 1 },
});

const SectionTitle = ({ tx }: { tx: TranslationKey }) => (
  <Text accessibilityRole="header" preset="headSection" tx={tx} version={2} />
);

interface SwitchRowsProps {
  choices: readonly ActionChoice[];
  /**
   * Gets the whole list with one row replaced, not just the row that changed.
   */
  onChange: (choices: readonly ActionChoice[]) => void;
}

/** The first command of each row switches on, the second off. */
function SwitchRows({ choices, onChange }: SwitchRowsProps) {
  // Rows are drawn from the choices alone. A row is on when its chosen command equals its first
  // one, so a row with nothing chosen looks off too.
  const rows = choices.map((choice, index) => {
    const [on, off] = choice.commands;
    return (
      <View key={choice.title} style={styles.row}>
        <Text style={styles.title} text={choice.title} version={2} />
        <Switch
          accessibilityLabel={choice.title}
          onToggle={(isOn) => onChange(replaceAt(choices, index, { ...choice, chosen: isOn ? on : off }))}
          testID={`multipleSwitchPlug_actionOption_lightListItem${index}`}
          value={choice.chosen === on}
          version={2}
        />
      </View>
    );
  });
  return (
    <>
      {rows.length > 0 && <SectionTitle tx="deviceCondition.lightTitle" />}
      {rows}
    </>
  );
}

interface StyleSectionProps {
  device: Device;
  style: LightStyle;
  onChange: (style: LightStyle) => void;
}

/**
 * Edits a style that the parent owns: each change is passed up as a whole new style, with the
 * fields it does not touch copied from the current one. The device's rule settings decide which
 * pages can be opened; colour and temperature share one page, so either of them is enough.
 */
function StyleSection({ device, style, onChange }: StyleSectionProps) {
  const navigation = useAppNavigation();
  const settings = device.fullModel?.rules_metadata.rules_settings;
  const { id: vornixDeviceId } = device;
  const { color, temperature, brightness, sceneName: selectedSceneName } = style;

  const editColor = () =>
    navigation.navigate("automationLightColor", {
      vornixDeviceId,
      color,
      temperature,
      brightness,
      // Colour and temperature exclude each other: taking one clears the other, so the style never
      // holds both after an edit here. The scene name stays, but kind says what counts.
      onColorChanged: (newColor, percent) =>
        onChange({ ...style, kind: "color", color: newColor, temperature: undefined, brightness: percent }),
      onTemperatureChanged: (kelvin, percent) =>
        onChange({
          ...style,
          kind: "temperature",
          color: undefined,
          temperature: kelvin,
          brightness: percent,
        }),
    });
  const selectScene = () =>
    navigation.navigate("automationLightScene", {
      vornixDeviceId,
      selectedSceneName,
      // Colour, temperature and brightness are kept, so going back to the earlier kind finds them
      // again.
      onSceneChange: (sceneName) => onChange({ ...style, kind: "scene", sceneName }),
    });

  return (
    <>
      <SectionTitle tx="deviceCondition.lightStyle" />
      <LightStyleRows
        device={device}
        onChoose={(kind) => onChange({ ...style, kind })}
        onEditColor={settings?.["light.color"] || settings?.["light.colorTemp"] ? editColor : undefined}
        onSelectScene={settings?.["light.scene"] ? selectScene : undefined}
        style={style}
        testID="lightActionDeviceCondition"
      />
    </>
  );
}

/** What a device does in an automation, or what the automation waits for it to do. */
export const DeviceCondition = observer(function DeviceCondition() {
  const { deviceId, automationType, editingRuleId } = useRouteParams("deviceCondition");
  const isTrigger = automationType === RuleFlowType.TRIGGER;
  const { devicesStore, rulesStore } = useStores();
  const navigation = useAppNavigation();
  const returnToAutomation = useReturnToAutomation();
  const device = devicesStore.getDeviceById(deviceId);

  // What the rule held for this device when the page opened, or undefined if nothing. A trigger's
  // single event type is wrapped in a list, so that both flows compare and restore in the same
  // way. It is read once because it is the yardstick for changes and decides on the remove button;
  // it must not move when Apply writes to the store.
  const [existing] = useState(() => {
    const { actions, device_id, event_type = "" } = rulesStore.pendingRule;
    if (!isTrigger) return actions.find((action) => action.device_id === deviceId)?.commands;
    return device_id === deviceId ? [event_type] : undefined;
  });
  // Built once from the stored commands; later changes in the store do not overwrite what the user
  // is choosing. A device that is gone has no choices, which also keeps Apply disabled.
  const [choices, setChoices] = useState<readonly ActionChoice[]>(() => {
    if (!device) return [];
    if (isTrigger) return conditionTriggers(device, existing ?? []);
    // Actions depend on the times of the rule: conditionActions is told whether one of them is a
    // scheduled time.
    const isAtSetTime = rulesStore.pendingRule.timeFrames.some(({ type }) => type === "scheduledTime");
    return conditionActions(device, existing ?? [], isAtSetTime);
  });
  const [style, setStyle] = useState(() =>
    lightStyleOf(rulesStore.pendingRule.settings.find(({ device_id }) => device_id === deviceId)?.commands),
  );
  // Needed because a new colour leaves the command at power_on, so comparing commands alone would
  // miss it.
  const [isStyleChanged, setStyleChanged] = useState(false);

  const commands = chosenCommands(choices);
  const isLight = device !== undefined && hasLightStyle(device);
  // A style makes sense only for a light that is being switched on. Once off is chosen, the
  // section disappears and apply no longer sends the style.
  const isStyled = !isTrigger && isLight && commands.includes(RuleActionType.POWER_ON);
  const hasOutlets = !isTrigger && (device?.switches.length ?? 0) > 1;
  // Compares the commands in order as joined text. With power_on stored and power_on chosen
  // nothing has changed and Apply stays off; with nothing stored the right side is undefined,
  // which differs from any text. A device with several outlets counts as changed from the start,
  // so the states its switches show can be applied untouched.
  const isChanged = isStyleChanged || hasOutlets || commands.join() !== existing?.join();
  const canApply = commands.length > 0 && isChanged;

  // A rule waits for one event, so for a trigger the new choice has to displace the earlier one.
  // Actions may combine several.
  const changeChoices = (changed: readonly ActionChoice[]) =>
    setChoices(isTrigger ? withOneChoice(choices, changed) : changed);

  const apply = () => {
    if (isTrigger) {
      // Only the first command is used. It exists because Apply is disabled while there are no
      // commands, and withOneChoice keeps to a single one.
      rulesStore.changePendingRule(stateTriggerOf(rulesStore.pendingRule, deviceId, commands[0]));
    } else {
      rulesStore.putPendingRuleAction({ device_id: deviceId, commands });
      // The setting is written along with each action, also when there is no style, so that a
      // colour stored earlier does not outlive a change to off. For a lamp switched off the
      // commands are empty.
      const shining = isStyled ? toLightCommands(style) : commandsWithoutStyle(isLight);
      rulesStore.updatePendingRuleSetting({ device_id: deviceId, commands: shining });
    }
    returnToAutomation(editingRuleId);
  };
  const remove = () => {
    // Clearing the device is enough for this page: existing is found by device_id, so the trigger
    // is no longer recognised on the next visit.
    if (isTrigger) rulesStore.changePendingRule({ device_id: undefined });
    else rulesStore.removePendingRuleAction({ device_id: deviceId, commands: [] });
    navigation.goBack();
  };

  return (
    <Screen
      footer={
        existing && (
          <Button
            onPress={remove}
            preset="dangerInverse"
            testID="DeviceCondition_removeActions_button"
            tx={isTrigger ? "rules.removeTrigger" : "rules.removeActions"}
          />
        )
      }
      header={
        <BackHeader
          headerText={titleOfDevice(device)}
          rightButtons={[{ tx: "rules.apply", disabled: !canApply, onPress: apply }]}
        />
      }
      preset="scroll"
      testID="DeviceCondition"
    >
      <View style={styles.content}>
        <ProductPicture device={device} />
        {isSwitched(choices) ? (
          <SwitchRows choices={choices} onChange={setChoices} />
        ) : (
          <ActionChoiceList
            choices={choices}
            onChange={changeChoices}
            testID="optionToggleActionDeviceCondition_actionOption_listItem"
          />
        )}
        {device && isStyled && (
          <StyleSection
            device={device}
            onChange={(changed) => {
              setStyle(changed);
              // Set on any report from the section, even if the same style is picked again, and
              // never reset while the page is open.
              setStyleChanged(true);
            }}
            style={style}
          />
        )}
      </View>
    </Screen>
  );
});
