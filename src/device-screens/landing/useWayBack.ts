import { useNavigation } from "@react-navigation/native";
import { useAppNavigation } from "@/core/navigation/useAppNavigation";
import type { Device } from "@/devices";
import { getCondition } from "./condition";

/** What the back button of a device's page does; `onBack` takes the place of merely closing the page. */
export function useWayBack(device: Device | undefined, onBack?: () => void): () => void {
  const stack = useNavigation();
  const navigation = useAppNavigation();
  return () => {
    const { routes = [], index = 0 } = stack.getState() ?? {};
    const isOverControls = routes[index - 1]?.name === "deepTile";
    // The control page of a device that can't be used would only send the user here again.
    if (isOverControls && device && getCondition(device).obstacle !== undefined) navigation.pop(2);
    else if (onBack) onBack();
    else navigation.goBack();
  };
}
