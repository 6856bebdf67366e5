import { observer } from "mobx-react-lite";
import { View } from "react-native";
import { Text } from "@/components";
import { useTheme } from "@/content/theme";
import { Analytics, AnalyticsEvent } from "@/core/analytics";
import { DateTimeUtils } from "@/core/dateTime";
import { RuleFlowType } from "@/core/enums";
import { translate } from "@/core/i18n";
import { useAppNavigation } from "@/core/navigation/useAppNavigation";
import { useStores } from "@/core/rootStore";
import { hasStateTriggers } from "../../logic/conditionChoice";
import { ChoiceRow } from "../ChoiceRow";

interface AutomationDeviceListProps {
  automationType: RuleFlowType;
  editingRuleId?: string;
}

/** The devices that can start an automation by what they do, or do something in it. */
export const AutomationDeviceList = observer(function AutomationDeviceList({
  automationType,
  editingRuleId,
}: AutomationDeviceListProps) {
  const { spacing } = useTheme();
  const { analyticsStore, devicesStore, locationStore } = useStores();
  const navigation = useAppNavigation();
  const devices =
    automationType === RuleFlowType.TRIGGER
      ? devicesStore.devices.filter(hasStateTriggers)
      : devicesStore.devices;
  if (devices.length === 0) return null;

  const open = (deviceId: string) => {
    Analytics.logEvent(AnalyticsEvent.SELECT_DEVICE_AUTOMATION_TAP, {
      page: analyticsStore.getOriginPage(),
      deviceId,
      timestamp: DateTimeUtils.timestamp,
    });
    navigation.navigate("deviceCondition", { deviceId, automationType, editingRuleId });
  };

  return (
    <View style={{ gap: spacing.sizes[2] }}>
      <Text
        accessibilityRole="header"
        preset="headSection"
        testID="deviceList_title_text"
        text={translate("automation.devices").toUpperCase()}
        version={2}
      />
      {devices.map(({ id, name, fullModel }, index) => (
        <ChoiceRow
          key={id}
          leftImg={fullModel?.icon}
          onPress={() => open(id)}
          subtitle={name}
          testID={`deviceList_deviceItem_${index}`}
          title={locationStore._locations.find((location) => location.devices.includes(id))?.name}
        />
      ))}
    </View>
  );
});
