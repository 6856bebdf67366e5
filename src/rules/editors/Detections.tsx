/*
 * Lets the user tick what the pending rule's device has to notice, grouped by category. The ticks
 * live in the page's own state, which is filled from the pending rule once, and reach the rules
 * store only with Apply; going back without it drops them. Where there is a smart category, a
 * message about the subscription follows the list, unless the device is on a smart plan already.
 */
import { observer } from "mobx-react-lite";
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { BackHeader, Button, Checkbox, Screen, Text } from "@/components";
import { Touchable } from "@/components/pressable/Touchable";
import { useTheme } from "@/content/theme";
import { translate } from "@/core/i18n";
import { useAppNavigation } from "@/core/navigation/useAppNavigation";
import { VornixPlatform } from "@/core/platform";
import { useStores } from "@/core/rootStore";
import type { Device } from "@/devices";
import { DetectionHelper } from "../logic/detections";
import { isOnSmartPlan } from "../logic/vocabulary";

const styles = StyleSheet.create({
  content: { padding: 16, gap: 8 },
  option: { flexDirection: "row", alignItems: "center", gap: 12, minHeight: 52 },
  indented: { paddingLeft: 16 },
  title: { flex: 1 },
  plan: { marginTop: 16, gap: 8 },
});

/** Why the device can't tell people from cars, and how it could; nothing when it can. */
function PlanMessage({ device, devices }: { device?: Device; devices: readonly Device[] }) {
  const navigation = useAppNavigation();
  // Without a device the message is shown as well, since nothing tells that its plan would do.
  if (device && isOnSmartPlan(device)) return null;
  const smartDevices = devices.filter(isOnSmartPlan);
  // If some device is on a smart plan, the user is led to manage that plan; if none is, to an
  // upgrade.
  const isUpgrade = smartDevices.length === 0;
  // The first plan with a name counts, as a device's subscription can be missing. The text for an
  // upgrade doesn't use the name.
  const planName = smartDevices.map(({ data }) => data.subscription?.planConfig.name).find(Boolean) ?? "";
  const open = () =>
    VornixPlatform.isAndroid
      ? navigation.navigate("accountDashboardWebScreen", { nextPath: "plans" })
      : navigation.navigate("subscriptions");
  return (
    <View style={styles.plan}>
      <Text
        version={2}
        text={
          isUpgrade
            ? translate("rules.smartDetectionPlan.upgrade")
            : translate("rules.smartDetectionPlan.manageDevices", { planName })
        }
      />
      <Button
        onPress={open}
        preset="link"
        testID="noPaidPlan_comparePlans_button"
        tx={isUpgrade ? "rules.learnMore" : "rules.smartDetectionPlan.goToMyPlan"}
      />
    </View>
  );
}

/** What the trigger device has to notice. */
export const Detections = observer(function Detections() {
  const { styles: look } = useTheme();
  const { goBack } = useAppNavigation();
  const { devicesStore, rulesStore } = useStores();
  const { pendingRule } = rulesStore;
  const device = pendingRule.device_id ? devicesStore.getDeviceById(pendingRule.device_id) : undefined;
  // The function runs on the first render only, so later changes of the pending rule don't
  // overwrite what the user has ticked.
  const [categories, setCategories] = useState(() => DetectionHelper.getCategories(pendingRule, device));
  // Apply stays disabled until at least one option in some category is selected.
  const hasChoice = categories.some(({ options }) => options.some(({ selected }) => selected));
  const hasSmart = categories.some(({ category }) => category === "smart");

  const apply = () => {
    const smart = DetectionHelper.getSelectedSmartOptions(categories) ?? [];
    // Smart selections go before the default one: `event_type` is part of the change only when no
    // smart option is selected. The empty list is written too, so that smart types chosen earlier
    // don't remain in the rule.
    rulesStore.changePendingRule({
      smart_detection_types: smart,
      ...(smart.length === 0 && { event_type: DetectionHelper.getSelectedDefaultOption(categories) }),
    });
    goBack();
  };

  return (
    <Screen
      contentStyle={styles.content}
      header={
        <BackHeader
          rightButtons={[{ preset: "text", tx: "common.apply", disabled: !hasChoice, onPress: apply }]}
        />
      }
      preset="scroll"
      testID="ruleDetections"
    >
      <Text accessibilityRole="header" version={2} preset="headline3" tx="rules.detects" />
      {categories.map(({ category, title, disabled, options }) => (
        <View key={category} style={disabled && look.disabled}>
          {title !== "" && <Text version={2} preset="sectionTitle" text={title} />}
          {options.map((option, index) => {
            // Works on the latest categories instead of those of this render, so that quick taps
            // one after the other all count.
            const toggle = () => setCategories((known) => DetectionHelper.toggle(known, option));
            // Row and checkbox share one toggle. The row is kept from screen readers and the tab
            // key, so that they meet each option once, as a checkbox with its title.
            return (
              <Touchable
                accessibilityRole="none"
                accessible={false}
                disabled={disabled}
                key={option.value}
                onPress={toggle}
                style={[styles.option, options.length > 1 && styles.indented]}
                tabIndex={-1}
              >
                <Text version={2} text={option.title} style={styles.title} />
                <Checkbox
                  accessibilityLabel={option.title}
                  disabled={disabled}
                  onToggle={toggle}
                  testID={`detections_option_checkbox${index}`}
                  value={option.selected}
                  version={2}
                />
              </Touchable>
            );
          })}
        </View>
      ))}
      {hasSmart && <PlanMessage device={device} devices={devicesStore.devices} />}
    </Screen>
  );
});
