import type { RouteParams } from "@/core/navigation/routes";
import { useAppNavigation } from "@/core/navigation/useAppNavigation";
import { useStores } from "@/core/rootStore";
import { showActionSheet } from "@/platform/actionSheet";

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
    const [add, cancel] = options;
    const [create] = groupOptions;
    const choices: { text: string; open?: () => void }[] = [
      { text: add, open: () => navigation.navigate(addRoute) },
    ];
    if (devicesStore.canCreateDeviceGroup && groupRoute)
      choices.push({ text: create, open: () => navigation.navigate(groupRoute, { backRoute }) });
    choices.push({ text: cancel });
    const sheet = { title, options: choices.map(({ text }) => text), cancelButtonIndex: choices.length - 1 };
    showActionSheet(sheet, (choice) => {
      if (choice !== undefined) choices[choice]?.open?.();
    });
  };
}
