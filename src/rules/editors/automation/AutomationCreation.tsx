/*
 * The start of a new automation: cards for ready-made templates, then one for building it from
 * scratch. The templates are worked out from the household's devices and, if the user comes from
 * one device, from that device too. A chosen template goes to begin, the custom card calls
 * onCustom, and either tap is counted first. No navigation is done directly here; it is left to
 * those two functions.
 */
import { observer } from "mobx-react-lite";
import { Text as PlatformText, ScrollView, StyleSheet, View } from "react-native";
import { Icon, Text } from "@/components";
import type { IconName } from "@/content/icons";
import { useTheme } from "@/content/theme";
import { AnalyticsEvent } from "@/core/analytics";
import { useStores } from "@/core/rootStore";
import type { Device } from "@/devices";
import { CardHeading, RuleCard } from "../../cards/RuleCard";
import { useTapEvents } from "../../lists/useEditors";
import { getIconForTriggerType } from "../../logic/tables";
import { type AutomationTemplate, automationTemplates } from "../../logic/templates";
import { OnOffType } from "../../logic/vocabulary";
import { EditorHeading } from "../EditorHeading";
import { useQuickRule } from "../useQuickRule";

const styles = StyleSheet.create({
  content: { padding: 16, gap: 16 },
  icons: { flexDirection: "row", alignItems: "center", gap: 8 },
});

/**
 * The icons stand in the order of the names. Each name is also the React key, so a name should
 * occur once in a line.
 */
function IconLine({ names }: { names: readonly IconName[] }) {
  const { cm, iconSizes } = useTheme();
  return (
    <View style={styles.icons}>
      {names.map((name) => (
        <Icon key={name} name={name} color={cm.onsurface} size={iconSizes.sizes[2]} />
      ))}
    </View>
  );
}

function Description({ template }: { template: AutomationTemplate }) {
  const { cm } = useTheme();
  // The verb has to be the beginning of the description, because it is drawn in color and its
  // length is cut off the front. With "Turn on" and "Turn on the lamp", slice(7) leaves " the
  // lamp". Without a verb slice(0) keeps the whole text.
  const { verb = "", description = "", command } = template;
  // Whatever isn't ON gets the error color, a template without a command included. The color shows
  // only if there is a verb.
  const color = command === OnOffType.ON ? cm.success.surface : cm.error.surface;
  return (
    <Text version={2}>
      {verb !== "" && <PlatformText style={{ color }}>{verb}</PlatformText>}
      {description.slice(verb.length)}
    </Text>
  );
}

/** Automations that come nearly ready-made, for the household or for one device of it. */
export const CommonTemplate = observer(function CommonTemplate({ device }: { device?: Device }) {
  const { devicesStore } = useStores();
  const countTap = useTapEvents();
  const { begin } = useQuickRule();
  // Worked out on each render from the observed store, so the cards can change while the page is
  // open. Their descriptions serve as keys and must differ.
  const templates = automationTemplates(devicesStore.devices, device);
  // Leaves out the heading along with the cards. It stands after the hooks, since React needs them
  // called in the same order on each render.
  if (templates.length === 0) return null;

  // begin gets the same device the templates were made for, or undefined for the household.
  const choose = (template: AutomationTemplate) => {
    countTap(AnalyticsEvent.CREATE_AUTOMATION_TEMPLATE_TAP);
    begin(template, device);
  };
  return (
    <>
      <CardHeading tx="automation.commonTemplate" testID="ruleCreation_title_text" />
      {templates.map((template, index) => (
        <RuleCard
          key={template.description}
          onPress={() => choose(template)}
          testID={`quickAdd_option_listItem${index}`}
        >
          <Text version={2} preset="button" text={template.title} />
          <Description template={template} />
          <IconLine
            names={[getIconForTriggerType(template.event_type, ""), "thenArrow", ...template.icons]}
          />
        </RuleCard>
      ))}
    </>
  );
});

interface AutomationCreationProps {
  /** The device whose control page the user comes from. */
  deviceId?: string;
  /** Begins an automation from scratch. */
  onCustom: () => void;
}

/** Where a new automation begins: with a template, or with nothing. */
export const AutomationCreation = observer(function AutomationCreation({
  deviceId,
  onCustom,
}: AutomationCreationProps) {
  const { devicesStore } = useStores();
  const countTap = useTapEvents();
  // Undefined without an id, and also if the store finds no such device. The templates and the
  // texts of the custom card are then those for the household.
  const device = deviceId ? devicesStore.getDeviceById(deviceId) : undefined;
  const customise = () => {
    countTap(AnalyticsEvent.CREATE_AUTOMATION_CUSTOM_TAP);
    onCustom();
  };

  return (
    <ScrollView contentContainerStyle={styles.content} showsVerticalScrollIndicator={false}>
      <EditorHeading
        subtitleTx="automation.subTitle"
        testID="automationCreation"
        titleTx="automation.pickTemplateOrCustom"
      />
      <CommonTemplate device={device} />
      <CardHeading tx="automation.custom" testID="customCreateAutomationItem_title_text" />
      <RuleCard onPress={customise} testID="customCreateAutomationItem_button">
        <Text
          version={2}
          preset="button"
          tx={device ? "automation.customAutomations" : "automation.buildYourOwn"}
        />
        <Text version={2} tx={device ? "automation.globalSubTitleCustom" : "automation.subTitleCustom"} />
        <IconLine names={[device ? "topNavRulesFill" : "custom"]} />
      </RuleCard>
    </ScrollView>
  );
});
