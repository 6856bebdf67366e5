import { observer } from "mobx-react-lite";
import { View } from "react-native";
import { Text } from "@/components";
import { useTheme } from "@/content/theme";
import { RuleFlowType } from "@/core/enums";
import { translate } from "@/core/i18n";
import { useAppNavigation } from "@/core/navigation/useAppNavigation";
import { useStores } from "@/core/rootStore";
import { hasStateTriggers } from "../../logic/conditionChoice";
import { DeviceRows } from "./DeviceRows";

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
  const { devices: all } = useStores().devicesStore;
  const navigation = useAppNavigation();
  const devices = automationType === RuleFlowType.TRIGGER ? all.filter(hasStateTriggers) : all;
  if (devices.length === 0) return null;
  return (
    <View style={{ gap: spacing.sizes[2] }}>
      <Text
        accessibilityRole="header"
        preset="headSection"
        testID="deviceList_title_text"
        text={translate("automation.devices").toUpperCase()}
        version={2}
      />
      <DeviceRows
        devices={devices}
        onChoose={({ id: deviceId }) =>
          navigation.navigate("deviceCondition", { deviceId, automationType, editingRuleId })
        }
        testID="deviceList"
      />
    </View>
  );
});
