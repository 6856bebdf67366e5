import { Icon, Text } from "@/components";
import { useTheme } from "@/content/theme";
import type { Device } from "@/devices";
import { RuleCard } from "../cards/RuleCard";
import { RuleEventType } from "../constants";
import type { QuickRuleTemplate } from "../routes";

interface QuickRuleListItemProps {
  option: QuickRuleTemplate;
  /** Named where it is the only one that the rule can be for. */
  device?: Device;
  onPress: () => void;
  testID: string;
}

/** A rule that is nearly done. */
export function QuickRuleListItem({ option, device, onPress, testID }: QuickRuleListItemProps) {
  const { cm, iconSizes } = useTheme();
  return (
    <RuleCard onPress={onPress} testID={testID}>
      {device && <Text version={2} preset="subtitle" text={device.name} />}
      <Text version={2} text={option.description} />
      <Icon
        name={option.event_type === RuleEventType.MOTION ? "devicesStatusSensorsMotionDetected" : "schedule"}
        color={cm.onsurface}
        size={iconSizes.sizes[3]}
      />
    </RuleCard>
  );
}
