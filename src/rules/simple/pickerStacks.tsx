import { createNativeStackNavigator } from "@react-navigation/native-stack";
import type { RouteParams } from "@/core/navigation/routes";
import { registerScreens, type ScreenTable } from "@/core/navigation/screenStack";
import { Detections } from "../editors/Detections";
import { Time } from "../editors/Time";
import { AddAction } from "./AddAction";
import { AddTrigger } from "./AddTrigger";
import { DeviceActions } from "./DeviceActions";
import { DeviceTriggers } from "./DeviceTriggers";

/** Pages that open over an editor, and close together. */
function pickerStack(screens: ScreenTable) {
  const Stack = createNativeStackNavigator<RouteParams>();
  return () => (
    <Stack.Navigator screenOptions={{ headerShown: false }}>
      {registerScreens(Stack, screens)}
    </Stack.Navigator>
  );
}

/** What starts a rule. */
export const TriggerPicker = pickerStack({
  rulesTriggerDevices: AddTrigger,
  rulesDeviceTriggers: DeviceTriggers,
  rulesDetections: Detections,
  rulesTime: Time,
});

/** What a rule does. */
export const ActionPicker = pickerStack({ rulesActionDevices: AddAction, rulesDeviceActions: DeviceActions });
