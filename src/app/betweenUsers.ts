import { reaction } from "mobx";
import { NotificationStack } from "@/components";
import type { StartStores } from "@/core/rootStore";
import { dismissQuestions } from "@/platform/actionSheet";
import { endPassingAlerts } from "@/platform/passingAlert";

/**
 * What one user was told or asked goes with him. Not with what the phone still does to forget him later: somebody else may
 * be signing up by then.
 */
export function clearBetweenUsers({ authenticationStore }: Pick<StartStores, "authenticationStore">): void {
  reaction(
    () => authenticationStore.authenticated && !authenticationStore.attemptingLogout,
    (isSignedIn) => {
      if (isSignedIn) return;
      NotificationStack.clear();
      dismissQuestions();
      endPassingAlerts();
    },
  );
}
