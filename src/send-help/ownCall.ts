import { reaction } from "mobx";
import { isRecord } from "@/common/isRecord";
import { LocalStorage } from "@/common/localStorage";
import { inSession } from "@/common/session";
import { VornixLogger } from "@/core/logger";
import { navigate, navigationRef } from "@/core/navigation/rootNavigation";
import type { RootStore } from "@/core/rootStore";
import { addFocusListener } from "@/platform/appFocus";
import { isAway } from "@/platform/leaving";
import type { Call } from "./call";
import { CallStatus } from "./types";

const log = new VornixLogger({ name: "SendHelpStore" });

const KEY = "callForHelp";
/** Nobody waits for longer. */
const LIFE = 180 * 60_000;
const HOME_CHECK_INTERVAL = 250;

interface KeptCall {
  userId: string;
  call: Call;
}

const isKept = (value: unknown): value is KeptCall =>
  isRecord(value) && typeof value.userId === "string" && isRecord(value.call);

function keepCall(userId: string, call: Call | undefined): void {
  const isDone = !call || call.status === CallStatus.Failed;
  const kept = isDone ? LocalStorage.remove(KEY) : LocalStorage.set(KEY, { userId, call });
  kept.catch((error: unknown) => log.warn("The phone doesn't remember the call for help:", error));
}

async function readKeptCall(userId: string): Promise<Call | undefined> {
  const kept = await LocalStorage.get(KEY).catch(() => undefined);
  const isMeant = isKept(kept) && kept.userId === userId && Date.now() - kept.call.since < LIFE;
  return isMeant ? kept.call : undefined;
}

/**
 * Has the user hear what became of this phone's call for help, also when the app was closed meanwhile, for as long as it
 * runs.
 */
export function followOwnCall({ sendHelpStore }: RootStore, userId: () => string | undefined): void {
  reaction(
    userId,
    (user) => {
      if (user === undefined) return;
      inSession(readKeptCall(user)).then(
        (call) => call && sendHelpStore.takeUp(call),
        () => undefined,
      );
    },
    { fireImmediately: true },
  );

  /**
   * Of what is heard while nobody looks, the next start has to tell unless the user comes back before. So has his next
   * sign-in, when his session has ended meanwhile.
   */
  const remember = () => {
    const user = userId();
    if (user !== undefined && !isAway()) keepCall(user, sendHelpStore.call);
  };
  reaction(() => sendHelpStore.call, remember);
  addFocusListener(remember);

  let check: ReturnType<typeof setTimeout> | undefined;
  /** Opens over the home, which isn't there yet when the app has just started. */
  const showStatus = () => {
    const state = navigationRef.isReady() ? navigationRef.getRootState() : undefined;
    const isHome = state?.routes.some(({ name }) => name === "home");
    if (!isHome || !state?.routeNames.includes("sendHelpDispatchStatus"))
      check = setTimeout(showStatus, HOME_CHECK_INTERVAL);
    // The pages of a call show it, or lead there by themselves.
    else if (!state.routes.at(-1)?.name.startsWith("sendHelp")) navigate("sendHelpDispatchStatus");
  };
  reaction(
    () => sendHelpStore.surprises,
    (surprises) => {
      clearTimeout(check);
      if (surprises > 0) showStatus();
    },
  );
}
