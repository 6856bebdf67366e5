import { reaction, when } from "mobx";
import { isRecord } from "@/common/isRecord";
import { LocalStorage } from "@/common/localStorage";
import { pause } from "@/common/pause";
import { inSession } from "@/common/session";
import { isTranslationKey, translate } from "@/core/i18n";
import { isCloudFailing } from "@/core/keepAsking";
import { VornixLogger } from "@/core/logger";
import { navigate, openPages } from "@/core/navigation/rootNavigation";
import { arriveHome } from "@/core/navigation/wayHome";
import type { RootStore } from "@/core/rootStore";
import { addFocusListener } from "@/platform/appFocus";
import { isAway } from "@/platform/leaving";
import { endPassingAlerts, showPassingAlert } from "@/platform/passingAlert";
import { CALL_LIFE, type Call } from "./call";
import type { SendHelpRoutes } from "./routes";
import { fetchCallPages } from "./screenStack";
import { CallStatus } from "./types";

const log = new VornixLogger({ name: "SendHelpStore" });

const KEY = "callForHelp";
const CHECK_INTERVAL = 250;

/** They show how a call stands, or lead there by themselves. */
const CALL_PAGES: ReadonlySet<string> = new Set<keyof SendHelpRoutes>([
  "sendHelpDispatchOptionsPage",
  "sendHelpConfirmDetailsDispatchPage",
  "sendHelpDispatchStatus",
  "sendHelpCancelAlarm",
]);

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

async function readKept(): Promise<KeptCall | undefined> {
  const kept = await LocalStorage.get(KEY).catch(() => undefined);
  return isKept(kept) && Date.now() - kept.call.since < CALL_LIFE ? kept : undefined;
}

/**
 * Has the user hear what became of this phone's call for help, also when the app was closed meanwhile, for as long as it
 * runs.
 */
export function followOwnCall({ sendHelpStore }: RootStore, userId: () => string | undefined): void {
  void when(
    () => sendHelpStore.allowDispatch,
    () => void fetchCallPages(),
  );

  reaction(
    userId,
    (user) => {
      if (user === undefined) return;
      inSession(readKept()).then(
        (kept) => kept?.userId === user && sendHelpStore.takeUp(kept.call),
        () => undefined,
      );
    },
    { fireImmediately: true },
  );

  /** A phone that comes back without a connection can't sign its user in, and he waits for help. */
  const tellOfDoubt = async () => {
    const kept = await readKept();
    if (!kept || kept.call.alarmId) return;
    // The texts are still on their way when the app has just started.
    while (!isTranslationKey("sendHelp.unconfirmedTitle")) await pause(CHECK_INTERVAL);
    if (userId() !== undefined) return;
    showPassingAlert(translate("sendHelp.unconfirmedTitle"), translate("sendHelp.unconfirmedSubtitle"));
  };
  void when(
    () => userId() === undefined && isCloudFailing(),
    () => void tellOfDoubt(),
  );

  /** Of what is heard while nobody looks, the next start has to tell unless the user comes back before. */
  const remember = () => {
    if (!isAway()) keepCall(userId() ?? "", sendHelpStore.call);
  };
  reaction(
    () => sendHelpStore.call,
    (_call, last) => {
      // The end of a session ends no doubt: its user hears more when he signs in again.
      if (userId() !== undefined || last?.alarmId) remember();
    },
  );
  addFocusListener(() => {
    if (userId() !== undefined) remember();
  });

  /** Opens over the home, which isn't there yet when the app has just started. */
  const showStatus = async () => {
    await arriveHome();
    if (!CALL_PAGES.has(openPages().at(-1)?.name ?? "")) navigate("sendHelpDispatchStatus");
  };
  reaction(
    () => sendHelpStore.surprises,
    (surprises) => {
      if (surprises === 0) return;
      // What the user was told, be it that no help is coming, is no longer true.
      endPassingAlerts();
      // On his way home the user may be signed out again.
      showStatus().catch(() => undefined);
    },
  );
}
