import type { RouteParams } from "@/core/navigation/routes";
import { useAppNavigation } from "@/core/navigation/useAppNavigation";
import { showActionSheet } from "@/platform/actionSheet";
import { useStores } from "../useStores";

/**
 * The add button of the devices tab: pairs a device or, where there are groups and something to put into them, makes
 * a group. `options` are the texts for adding and for cancelling, `groupOptions` the one for making a group.
 */
export function useAddButtonPress(
  backRoute: RouteParams["groupSelectDevice"]["backRoute"],
  title: string,
  options: readonly [add: string, cancel: string],
  groupOptions: readonly [create: string],
  addRoute: "addDevices",
  groupRoute?: "groupSelectDevice",
): () => void {
  const { devicesStore } = useStores();
  const navigation = useAppNavigation();

  return () => {
    const canGroup = devicesStore.canCreateDeviceGroup;
    const [add, cancel] = options;
    const choices = canGroup ? [add, ...groupOptions, cancel] : [add, cancel];
    showActionSheet({ title, options: choices, cancelButtonIndex: choices.length - 1 }, (choice) => {
      if (choice === 0) navigation.navigate(addRoute);
      else if (choice === 1 && canGroup && groupRoute) navigation.navigate(groupRoute, { backRoute });
    });
  };
}
