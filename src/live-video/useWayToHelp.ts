import { useAppNavigation } from "@/core/navigation/useAppNavigation";
import { useStores } from "@/core/rootStore";

export interface WayToHelp {
  /** Calls for help, with the camera of that id as the witness. */
  navigateDispatch?: (deviceId: string) => void;
  /** While help is on its way. */
  sendHelpBanner?: { text?: string; navigateStatus: () => void };
}

/** For observers: the way to the help that is coming, or else the way to call for it. */
export function useWayToHelp(): WayToHelp {
  const navigation = useAppNavigation();
  const { status, dispatchButtonRoute } = useStores().devicesStore.sendHelpActions;
  if (dispatchButtonRoute)
    return { navigateDispatch: (deviceId) => navigation.navigate(dispatchButtonRoute, { deviceId }) };
  if (!status) return {};
  const { route, translationString: text } = status;
  return { sendHelpBanner: { text, navigateStatus: () => navigation.navigate(route) } };
}
