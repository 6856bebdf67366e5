import { InteractionManager } from "react-native";

/**
 * In browsers, long lists draw no further rows while the framework counts a touch or an animation as under way, and it
 * goes on counting those whose page closed under the finger: the lists then stay empty for good. So nothing is counted.
 */
export function drawListsAtOnce(): void {
  Object.assign(InteractionManager, {
    createInteractionHandle: () => 1,
    clearInteractionHandle: () => undefined,
  });
}
