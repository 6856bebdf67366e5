import { type ReactNode, useEffect, useState, useSyncExternalStore } from "react";
import { Animated, StyleSheet, View } from "react-native";
import { guid } from "@/common/guid";
import { moveTo } from "../motion";
import { NoticePlace } from "./KeepFree";
import {
  type NotificationContent,
  NotificationStackItem,
  NotificationStackItemVisibility,
} from "./NotificationStackItem";

export interface Notification extends NotificationContent {
  /** Called once the item is gone, whoever removed it. */
  onDismiss?: () => void;
}

interface Entry {
  readonly id: string;
  readonly notification: Notification;
  readonly visibility: Animated.Value;
  readonly dismiss: () => void;
}

const { New, Inactive, Active, Dismissed } = NotificationStackItemVisibility;
const MOVE = { duration: 200, onScript: true };
/** Of those beneath, no more than this many edges show. */
const MAX_DRAWN = 3;

/** The newest is last and lies in front. */
let entries: readonly Entry[] = [];
const listeners = new Set<() => void>();

function update(next: readonly Entry[]): void {
  entries = next;
  for (const listener of listeners) listener();
}

function subscribe(listener: () => void): () => void {
  listeners.add(listener);
  return () => void listeners.delete(listener);
}

/** Whether something shows at the upper edge, so that what has time can wait with its own message. */
export const useHasNotices = (): boolean => useSyncExternalStore(subscribe, () => entries.length > 0);

/** Returns what takes it away again. */
function push(notification: Notification): () => void {
  const id = guid();
  const visibility = new Animated.Value(New);
  let isLeaving = false;
  const dismiss = () => {
    if (isLeaving) return;
    isLeaving = true;
    moveTo(visibility, Dismissed, MOVE).start(() => {
      update(entries.filter((entry) => entry.id !== id));
      notification.onDismiss?.();
    });
  };
  update([...entries, { id, notification, visibility, dismiss }]);
  return dismiss;
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
});

/** Shows short messages over the whole app, which it surrounds, below the buttons of a header. Anybody may push one. */
export function NotificationStack({ children }: { children?: ReactNode }) {
  const shown = useSyncExternalStore(subscribe, () => entries);
  const [frontHeight, setFrontHeight] = useState<number>();

  useEffect(() => {
    for (const [index, { visibility }] of shown.entries()) {
      moveTo(visibility, index === shown.length - 1 ? Active : Inactive, MOVE).start();
    }
  }, [shown]);

  return (
    <View style={styles.fill}>
      {children}
      <NoticePlace>
        {shown.slice(-MAX_DRAWN).map(({ id, notification, visibility, dismiss }, index, { length }) => (
          <NotificationStackItem
            {...notification}
            key={id}
            id={id}
            {...(index === length - 1
              ? { onLayout: ({ nativeEvent }) => setFrontHeight(nativeEvent.layout.height) }
              : { maxHeight: frontHeight })}
            onDismiss={dismiss}
            visibility={visibility}
          />
        ))}
      </NoticePlace>
    </View>
  );
}

NotificationStack.push = push;
/** For the end of a session: what one user was told is not for the next. */
NotificationStack.clear = () => {
  for (const { dismiss } of entries) dismiss();
};

const stack = { push };

export function useNotificationStack(): { push: typeof push } {
  return stack;
}
