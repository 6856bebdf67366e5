import { NotificationStack } from "@/components";
import type { RootStore } from "@/core/rootStore";
import { listenToPushes } from "@/demo-cloud/pushes";
import { getDisplayForNotification, type VornixNotification } from "./handlerRegistry";

/** Shows what comes in while the app is open, once. */
export function showInApp(
  notification: VornixNotification,
  { devicesStore }: Pick<RootStore, "devicesStore">,
): void {
  const display = getDisplayForNotification(notification);
  if (!display) return;
  const { title, text, icon, contentAction } = display;
  NotificationStack.push({
    title,
    text,
    icon,
    // What it leads to depends on when it is pressed: nobody waits at the door for long.
    onPress:
      contentAction &&
      (() => getDisplayForNotification(notification)?.actions[contentAction]?.(devicesStore)),
  });
}

export function setNotificationsPluginRootStore(rootStore: RootStore): void {
  listenToPushes((push) => showInApp(push, rootStore));
}
