/*
 * Builds the two nested stacks in which a rule's trigger and its actions are picked, each from a
 * table of route names and screens. To the navigator around it a stack is a single page, so
 * leaving that page closes everything opened inside it.
 */
import { createNativeStackNavigator } from "@react-navigation/native-stack";
import type { RouteParams } from "@/core/navigation/routes";
import { registerScreens, type ScreenTable } from "@/core/navigation/screenStack";
import { useRouteParams } from "@/core/navigation/useAppNavigation";
import { Detections } from "../editors/Detections";
import { ConfigureScene } from "../editors/pickers/ConfigureScene";
import { Time } from "../editors/Time";
import { AddAction } from "./AddAction";
import { AddTrigger } from "./AddTrigger";
import { DeviceActions } from "./DeviceActions";
import { DeviceTriggers } from "./DeviceTriggers";

/** Pages that open over an editor, and close together. The first of them shows unless the route names another. */
function pickerStack(route: "rulesAddTrigger" | "rulesAddActions", screens: ScreenTable) {
  // The stack is made once for each picker, outside the returned component. Made while rendering,
  // it would be a new component type each time, and React would mount it afresh and lose the pages
  // open in it.
  const Stack = createNativeStackNavigator<RouteParams>();
  return () => (
    <Stack.Navigator
      initialRouteName={useRouteParams(route)?.initialRoute}
      screenOptions={{ headerShown: false }}
    >
      {registerScreens(Stack, screens)}
    </Stack.Navigator>
  );
}

/** What starts a rule. */
export const TriggerPicker = pickerStack("rulesAddTrigger", {
  rulesTriggerDevices: AddTrigger,
  rulesDeviceTriggers: DeviceTriggers,
  rulesDetections: Detections,
  rulesTime: Time,
});

/** What a rule does. */
export const ActionPicker = pickerStack("rulesAddActions", {
  rulesActionDevices: AddAction,
  rulesDeviceActions: DeviceActions,
  configureScene: ConfigureScene,
});
