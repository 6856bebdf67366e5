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
import { readTabUser } from "@/platform/tabUser";
import { type Belief, type Call, isOld } from "./call";
import type { SendHelpRoutes } from "./routes";
import { fetchCallPages } from "./screenStack";
import { CallStatus } from "./types";

const log = new VornixLogger({ name: "SendHelpStore" });

const CALL_KEY = "callForHelp";
const BELIEF_KEY = "believedAlarm";
/** Where the phone keeps who signed in last: before he is signed in again, his call is the one to tell of. */
const LAST_USER_KEY = "lastCaller";
const CHECK_INTERVAL = 250;

/** They show how the latest call stands, whoever has made it. */
const STATUS_PAGES: readonly (keyof SendHelpRoutes)[] = ["sendHelpDispatchStatus", "sendHelpCancelAlarm"];
/** The same, and those that lead there by themselves once this phone's call is open. */
const CALL_PAGES: readonly (keyof SendHelpRoutes)[] = [
  ...STATUS_PAGES,
  "sendHelpDispatchOptionsPage",
  "sendHelpConfirmDetailsDispatchPage",
];

const complain = (error: unknown) => log.warn("The phone doesn't remember the call for help:", error);

function keep(userId: string, key: string, value: object | undefined): void {
  const kept = value
    ? LocalStorage.setWithContext(userId, key, value)
    : LocalStorage.removeWithContext(userId, key);
  kept.catch(complain);
}

const isCall = (value: unknown): value is Call =>
  isRecord(value) && typeof value.status === "string" && typeof value.since === "number";

const isBelief = (value: unknown): value is Belief =>
  isRecord(value) &&
  typeof value.alarmId === "string" &&
  typeof value.help === "string" &&
  typeof value.since === "number";

const readKept = (userId: string, key: string): Promise<unknown> =>
  LocalStorage.getWithContext(userId, key).catch(() => undefined);

async function readCall(userId: string): Promise<Call | undefined> {
  const call = await readKept(userId, CALL_KEY);
  return isCall(call) && !isOld(call.since) ? call : undefined;
}

async function readBelief(userId: string): Promise<Belief | undefined> {
  const belief = await readKept(userId, BELIEF_KEY);
  return isBelief(belief) ? belief : undefined;
}

/** Other tabs of the browser may have other users. */
async function keepLastUser(userId: string): Promise<void> {
  if (!(await readTabUser())) await LocalStorage.set(LAST_USER_KEY, userId);
}

async function readLastUser(): Promise<unknown> {
  const tabUser = await readTabUser();
  return tabUser ? tabUser.userId : LocalStorage.get(LAST_USER_KEY);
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

  /** Whose calls the store has, also while it forgets them at the end of his session. */
  let caller = "";
  /** Something was heard while nobody looked: of that the next start has to tell, unless the user comes back before. */
  let isUnseen = false;

  reaction(
    userId,
    (user) => {
      isUnseen = false;
      if (user === undefined) return;
      caller = user;
      keepLastUser(user).catch(complain);
      inSession(Promise.all([readCall(user), readBelief(user)])).then(
        ([call, belief]) => sendHelpStore.takeUp(call, belief),
        () => undefined,
      );
    },
    { fireImmediately: true },
  );

  /** A phone that comes back without a connection can't sign its user in, and he waits for help. */
  const tellOfDoubt = async () => {
    const lastUser = await readLastUser();
    const call = typeof lastUser === "string" ? await readCall(lastUser) : undefined;
    if (!call || call.alarmId) return;
    // The texts are still on their way when the app has just started.
    while (!isTranslationKey("sendHelp.unconfirmedTitle")) await pause(CHECK_INTERVAL);
    if (userId() !== undefined) return;
    showPassingAlert(translate("sendHelp.unconfirmedTitle"), translate("sendHelp.unconfirmedSubtitle"));
  };
  void when(
    () => userId() === undefined && isCloudFailing(),
    () => void tellOfDoubt(),
  );

  const remember = () => {
    isUnseen = isAway();
    if (isUnseen) return;
    const { belief, call } = sendHelpStore;
    keep(caller, CALL_KEY, call?.status === CallStatus.Failed ? undefined : call);
    // What its user believes at the end of a session he still does at his next sign-in.
    if (userId() !== undefined) keep(caller, BELIEF_KEY, belief);
  };
  reaction(
    () => sendHelpStore.call,
    (_call, last) => {
      // The end of a session ends no doubt: its user hears more when he signs in again.
      if (userId() !== undefined || last?.alarmId) remember();
    },
  );
  reaction(
    () => sendHelpStore.belief,
    () => userId() !== undefined && remember(),
  );
  addFocusListener(() => {
    if (isUnseen) remember();
  });

  /** Opens over the home, which isn't there yet when the app has just started. */
  const showStatus = async (pagesThatDo: readonly string[]) => {
    await arriveHome();
    if (!pagesThatDo.includes(openPages().at(-1)?.name ?? "")) navigate("sendHelpDispatchStatus");
  };
  reaction(
    () => sendHelpStore.surprises,
    (surprises) => {
      if (surprises === 0) return;
      // What the user was told, be it that no help is coming, is no longer true.
      endPassingAlerts();
      // On his way home the user may be signed out again.
      showStatus(CALL_PAGES).catch(() => undefined);
    },
  );
  reaction(
    () => sendHelpStore.isMistaken && !sendHelpStore.isRequesting,
    (isDue) => {
      if (!isDue) return;
      endPassingAlerts();
      showStatus(STATUS_PAGES).then(sendHelpStore.learnTruth, () => undefined);
    },
  );
}
