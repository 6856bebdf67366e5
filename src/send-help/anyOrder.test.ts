/*
 * In whatever order a household calls for help and cancels it, and however late or badly the cloud answers: what each user
 * was told last is so in the end. `RUNS=5000` plays that many stories in place of some hundred, and `FIRST_RUN=123` begins
 * with the one that a failure names.
 */
import AsyncStorage from "@react-native-async-storage/async-storage";
import { newHousehold, settle, startWithHelp } from "@tests/support/callForHelp";
import { dice } from "@tests/support/dice";
import { takeComplaints } from "@tests/support/jestSetup";
import { autorun, observable, runInAction } from "mobx";
import { isCancelledError } from "@/common/deferred";
import { eventListeners } from "@/common/eventListeners";
import { startSession } from "@/common/session";
import { navigationRef } from "@/core/navigation/rootNavigation";
import { demoInternals } from "@/demo-cloud";
import type { Standing } from "./call";
import { describeStatus } from "./statuses";
import { CallStatus } from "./types";

const RUNS = Number(process.env.RUNS ?? 300);
/**
 * A run's number is the seed of its draws, so `FIRST_RUN=123 RUNS=1` plays story 123 alone.
 */
const FIRST_RUN = Number(process.env.FIRST_RUN ?? 1);
const STEPS = 24;
/** Longer than the cloud may take to list an alarm, and than the app may take until it asks again. */
const CALM = 180_000;

/**
 * Repeated entries weigh the draw: with an even pick, police comes up three times in four. The
 * lists below do the same, so that four calls in seven meet no mishap.
 */
const SERVICES = ["police", "police", "police", "fire"] as const;
const OPERATIONS = [
  ...(["createAlarmRequest", "createAlarmRequest"] as const),
  ...(["updateAlarmStatusRequest", "getSendHelpStatus"] as const),
];
const MISHAPS = [{}, {}, {}, {}, { lost: true }, { unanswered: true }, { refusal: { status: 503 } }];
const DELAYS = [0, 0, 500, 6_000, 14_000];
const PAUSES = [0, 0, 200, 1_000, 1_000, 4_000, 9_000];

type Page = "home" | "sendHelpConfirmDetailsDispatchPage" | "sendHelpDispatchStatus" | "sendHelpCancelAlarm";
type App = Awaited<ReturnType<typeof startWithHelp>>;

beforeEach(() => jest.useFakeTimers());
afterEach(() => {
  startSession();
  eventListeners.clear();
  jest.clearAllTimers();
  jest.useRealTimers();
});

/**
 * A missing standing, or a status that `describeStatus` doesn't know, counts as not open.
 */
const isOpen = (standing: Standing | undefined) => describeStatus(standing?.status)?.isOpen === true;

/** Plays one story, and gives it when something in it wasn't true. */
async function play(run: number, app: App): Promise<string | undefined> {
  const pick = dice(run);
  const { authenticationStore, cloud, prepare, sendHelpStore, signIn } = app;
  const begin = Date.now();
  const story = [`Run ${run}`];
  const note = (text: string) => story.push(`${((Date.now() - begin) / 1000).toFixed(1)} s: ${text}`);
  let isTrue = true;
  // Doesn't end the story: the fault is noted among the other events, and the whole account is
  // returned once the run is over.
  const complain = (fault: string) => {
    note(`WRONG: ${fault}`);
    isTrue = false;
  };

  /** Who has made each alarm. Other phones give another name. */
  const callers = new Map<string, string>();
  // Also notes who made the alarm, because the cloud's `alarm` holds just the latest one. `isHis`
  // knows an alarm by what was noted here.
  const latest = () => {
    const { alarm } = cloud.customer;
    if (alarm) callers.set(alarm.alarmId, alarm.request.name ?? "");
    return alarm;
  };
  // An alarm is open until one of its steps is "canceled". Without an alarm the comparison with
  // true gives false.
  const isLatestOpen = () => latest()?.steps.every(({ status }) => status !== "canceled") === true;
  const isHis = (alarmId = "") => callers.get(alarmId) === authenticationStore.profile?.fullName;

  // Observable, so that `look` runs again when the page changes and not just when the store does.
  const page = observable.box<Page>("home");
  const open = (name: Page) => runInAction(() => page.set(name));
  /** The app has opened the page to tell him something. */
  let isTelling = false;
  /** What he was told last of help that he counts on, or no longer does. He may do either with what stands in its way. */
  let told: { isComing: boolean; alarmId?: string } | undefined;
  /** Since he has called last. */
  let shown: { alarmId: string; isOver: boolean } | undefined;
  /** What he is asked about. */
  let asked: Standing | undefined;
  let isSaving = false;

  jest.spyOn(navigationRef, "isReady").mockReturnValue(true);
  jest.spyOn(navigationRef, "getRootState").mockImplementation(() => ({
    ...{ key: "", index: 1, routeNames: [], type: "stack", stale: false },
    routes: [...new Set<Page>(["home", page.get()])].map((name) => ({ key: name, name })),
  }));
  // Whatever navigation the app dispatches is taken as opening the status page; the action itself
  // isn't examined.
  jest.spyOn(navigationRef, "dispatch").mockImplementation(() => {
    note("the app opens the status page");
    isTelling = true;
    open("sendHelpDispatchStatus");
  });

  /** What the pages do and show. */
  const look = () => {
    // Everything is read before the page is considered, so that the autorun follows these values
    // whichever branch is taken.
    const { call, isOwnCallOpen, isRequesting, standing } = sendHelpStore;
    const { alarmId } = standing ?? {};
    const isOver = !isOpen(standing);
    const newest = latest();
    // The two checks apply while the cloud has no newer alarm. Once another has replaced the one
    // shown, the app may rightly drop it.
    if (shown && shown.alarmId === newest?.alarmId) {
      if (!shown.isOver && shown.alarmId !== alarmId) complain("an open alarm can no longer be cancelled");
      if (shown.isOver && !isOver) complain("an alarm that was over shows as open");
    }
    if (alarmId) shown = { alarmId, isOver };

    switch (page.get()) {
      case "sendHelpConfirmDetailsDispatchPage":
        // No id is known while the request is under way, so he counts on help without naming an
        // alarm. The final check then accepts whichever alarm is the latest.
        if (isRequesting) told = { isComing: true };
        else if (isOwnCallOpen) open("sendHelpDispatchStatus");
        break;
      case "sendHelpCancelAlarm":
        if (alarmId !== asked?.alarmId && standing?.isOwn === false) {
          note("he hears that others have called since");
          if (isHis(alarmId)) complain("nobody has");
        }
        // The question closes by itself when its alarm is over or another has taken its place.
        if (alarmId !== asked?.alarmId || isOver) open("sendHelpDispatchStatus");
        break;
      case "sendHelpDispatchStatus": {
        if (!standing) break;
        // An open alarm beside a failed call of his own leaves it to him what to believe, so
        // nothing is expected of him afterwards.
        const isInTheWay = !isOver && call?.status === CallStatus.Failed;
        // Somebody else's open alarm that he merely looks at doesn't make him count on help. It
        // does if he was already counting on some, or if the app opened the page to tell him. An
        // alarm that is over is taken in regardless.
        const isNews = told?.isComing || isTelling || isHis(alarmId);
        if (isInTheWay) told = undefined;
        else if (isOver || isNews) told = { isComing: !isOver, alarmId };
        if (isOver || isInTheWay) isTelling = false;
      }
    }
  };

  const user = {
    goToCall() {
      if (!sendHelpStore.allowDispatch) return;
      note("he is about to call");
      open("sendHelpConfirmDetailsDispatchPage");
    },
    call() {
      if (page.get() !== "sendHelpConfirmDetailsDispatchPage") user.goToCall();
      // Checked again because `goToCall` stays where it is when the store doesn't allow a
      // dispatch.
      if (page.get() !== "sendHelpConfirmDetailsDispatchPage" || sendHelpStore.isRequesting) return;
      const service = pick(SERVICES);
      note(`he calls for ${service}`);
      shown = undefined;
      // Not awaited, so that later deeds can fall between the call and its answer. A cancelled
      // request tells him nothing and leaves `told` as it was.
      sendHelpStore.createAlarm(prepare(service)).catch((error: unknown) => {
        if (isCancelledError(error)) return;
        note("he is told that his call has failed");
        const { call, userHasActiveAlarm } = sendHelpStore;
        const isInTheWay = userHasActiveAlarm && call?.status === CallStatus.Failed;
        told = isInTheWay ? undefined : { isComing: false };
        if (page.get() === "sendHelpConfirmDetailsDispatchPage" && sendHelpStore.userHasActiveAlarm)
          open("sendHelpDispatchStatus");
      });
    },
    goToCancel() {
      const { standing } = sendHelpStore;
      if (!standing?.alarmId || !isOpen(standing)) return;
      note("he is asked whether to cancel");
      // Opening the status page runs `look` at once, so he is first told what that page says.
      // `asked` must be set before the next page opens, or `look` would compare with the former
      // question and close it.
      open("sendHelpDispatchStatus");
      asked = standing;
      isSaving = false;
      open("sendHelpCancelAlarm");
    },
    cancel() {
      const { alarmId } = asked ?? {};
      if (page.get() !== "sendHelpCancelAlarm" || isSaving || !alarmId) return;
      note("he cancels");
      isSaving = true;
      // He believes in the cancellation before the cloud answers. The answer changes that only if
      // he hasn't been told of another alarm meanwhile, and a refusal makes him count on help
      // again.
      told = { isComing: false, alarmId };
      const hear = (isComing: boolean) => {
        isSaving = false;
        if (isComing) note("he is told that he couldn't cancel");
        if (told?.alarmId === alarmId) told = { isComing, alarmId };
      };
      sendHelpStore.cancelAlarm(alarmId).then(
        () => hear(false),
        (error: unknown) => hear(!isCancelledError(error)),
      );
    },
    keep() {
      const { alarmId } = asked ?? {};
      if (page.get() !== "sendHelpCancelAlarm" || isSaving || !alarmId) return;
      note("he keeps it");
      sendHelpStore.believe(alarmId);
      told = { isComing: true, alarmId };
      user.leave();
    },
    leave() {
      if (page.get() !== "home") note("he leaves the page");
      isTelling = false;
      open("home");
    },
    async signOutAndIn() {
      user.leave();
      note("he signs out and in");
      shown = undefined;
      // Arranged mishaps are dropped first, so that they don't strike the sign-out or the sign-in,
      // which the story needs to succeed.
      demoInternals.conditions.reset();
      // The logout and `settle` run side by side: under fake timers, work that waits for a delay
      // can't end until the clock is moved.
      await Promise.all([authenticationStore.logout(), settle(pick(PAUSES))]);
      await signIn();
    },
  };
  const others = {
    async call() {
      if (isLatestOpen()) return;
      const service = pick(SERVICES);
      note(`others call for ${service}`);
      await Promise.all([cloud.callForHelp("Hall", service), settle()]);
    },
    async cancel() {
      if (!isLatestOpen()) return;
      note("others cancel");
      const { alarmId = "" } = latest() ?? {};
      const cancelling = cloud.otherPhone("updateAlarmStatusRequest", { status: "CANCELED" }, alarmId);
      await Promise.all([cancelling, settle()]);
    },
  };
  // Seven of the 21 deeds lead to a cancellation and five to a call, because many draws do
  // nothing: `cancel` returns at once unless he is on the cancel page.
  const deeds = [
    ...[user.goToCall, user.call, user.call, user.call, user.call],
    ...[
      user.goToCancel,
      user.goToCancel,
      user.goToCancel,
      user.cancel,
      user.cancel,
      user.cancel,
      user.cancel,
    ],
    ...[user.keep, user.leave, user.signOutAndIn],
    ...[others.call, others.call, others.cancel, others.cancel],
    ...[() => cloud.dropLiveChannel(), () => cloud.restoreLiveChannel()],
  ];

  newHousehold();
  await signIn();
  const endLooking = autorun(look);
  for (let step = 0; step < STEPS; step += 1) {
    const operation = pick(OPERATIONS);
    const mishap = { ...pick(MISHAPS), delayMs: pick(DELAYS), isHeardAtOnce: pick([true, false]) };
    note(`the next ${operation} meets ${JSON.stringify(mishap)}`);
    // Arranged before the deed, so that a request which the deed sends can already meet it.
    demoInternals.conditions.arrange(operation, mishap);
    await pick(deeds)();
    await settle(pick(PAUSES));
  }
  demoInternals.conditions.reset();
  cloud.restoreLiveChannel();
  // With the mishaps gone and the live channel back, the app gets 180 s to catch up. What follows
  // judges the state it has reached by then.
  await settle(CALM);

  const isComing = isLatestOpen();
  const { alarmId = "" } = latest() ?? {};
  note(`he remembers ${JSON.stringify(told)}, and the cloud has ${isComing ? "open" : "over"} ${alarmId}`);
  // Told that alarm A is coming, he waits in vain if A is over, and also if the cloud has B open
  // instead.
  if (told?.isComing && !(isComing && (told.alarmId ?? alarmId) === alarmId)) complain("he waits in vain");
  // Limited to his own alarm, since others may have called without his having been told.
  if (told?.isComing === false && isComing && isHis(alarmId)) complain("he doesn't know that help is coming");
  // Holds whatever he was told: the store and the cloud must agree on the alarm and on its being
  // open. No alarm on either side compares as equal.
  if ((sendHelpStore.alarm?.alarmId ?? "") !== alarmId || sendHelpStore.userHasActiveAlarm !== isComing)
    complain("the app shows something else");

  // Stopped before the logout, so that emptying the stores isn't judged as part of the story.
  endLooking();
  await Promise.all([authenticationStore.logout(), settle()]);
  cloud.dropLiveChannel();
  await AsyncStorage.clear();
  jest.restoreAllMocks();
  takeComplaints();
  return isTrue ? undefined : story.join("\n");
}

test(
  "whoever calls for help knows in the end how it stands",
  async () => {
    const app = await startWithHelp();
    const untrue: string[] = [];
    // One app serves all runs, which is why `play` cleans up after itself. Untrue stories are
    // gathered instead of ending the test at the first; the error gives their number and the first
    // three in full.
    for (let run = FIRST_RUN; run < FIRST_RUN + RUNS; run += 1) {
      const story = await play(run, app);
      if (story) untrue.push(story);
    }
    if (untrue.length > 0)
      throw new Error([`${untrue.length} of ${RUNS}`, ...untrue.slice(0, 3)].join("\n\n"));
  },
  60_000 + RUNS * 500,
);
