/*
 * Keeps the customer's list of push tokens. Both requests must name the current user, then build a
 * new list from the tokens other than the given one and store it. Subscribing a known token again
 * therefore moves it to the end instead of doubling it, and unsubscribing an unknown one changes
 * nothing.
 */
import type { DemoCloud } from "../cloud";
import { refuse } from "../refusal";
import type { Answers } from "./types";

/** The cloud knows the phones, though the demo reaches only the one that it runs on. */
export const pushOperations = (
  cloud: DemoCloud,
): Answers<"subscribeForNotifications" | "unsubscribeFromNotifications"> => {
  // A customer without a list yet counts as having an empty one.
  const others = (token: string) => (cloud.customer.pushTokens ?? []).filter((known) => known !== token);

  function keep(pushTokens: string[]) {
    cloud.customer.pushTokens = pushTokens;
    cloud.save();
    return {};
  }

  return {
    subscribeForNotifications({ appToken, vornixUserId }) {
      if (vornixUserId !== cloud.customer.userId) refuse("This is somebody else's account", undefined, 403);
      if (!appToken) refuse("A phone needs an address");
      return keep([...others(appToken), appToken]);
    },

    unsubscribeFromNotifications({ appToken }, userId) {
      if (userId !== cloud.customer.userId) refuse("This is somebody else's account", undefined, 403);
      return keep(others(appToken));
    },
  };
};
