/*
 * Turns the demo cloud's operations into a module of async functions that take the app's arguments
 * and answer with text. A call first meets the conditions set for its name, then waits out its
 * travel time, and only then runs its operation on the cloud's state. Operations needed at the
 * start are built at once, while the others are loaded on the first call to one of them. Waiting
 * calls share one set, so that all can be let through early when the app is left.
 */
import { fetchCode } from "@/common/fetchCode";
import type { CloudModule, CloudOperation } from "@/core/sdk/operations";
import { addLeaveListener, isAway } from "@/platform/leaving";
import type { DemoCloud } from "./cloud";
import type { Conditions } from "./conditions";
import { deviceOperations } from "./operations/devices";
import { groupOperations } from "./operations/groups";
import { linkOperations } from "./operations/links";
import { locationOperations } from "./operations/locations";
import { ruleOperations } from "./operations/rules";
import { sceneOperations } from "./operations/scenes";
import { sessionOperations } from "./operations/session";
import { signInOperations } from "./operations/signIn";
import type { Answers } from "./operations/types";
import { RequestError, refuse } from "./refusal";
import { readArguments } from "./wire";

/** What the module only notes on the phone, without a request. */
const NOTED: ReadonlySet<string> = new Set<CloudOperation>([
  "setEnvironment",
  "setBearerToken",
  "setCredentials",
]);

/** What nobody needs in the first seconds is fetched when it is asked for. */
const LATE = [
  "subscribeForNotifications",
  "unsubscribeFromNotifications",
  "getPresignedS3Url",
  "listActivityV2",
  "getActivity",
  "deleteActivity",
  "respondToEvent",
  "getPlansByBrand",
  "listSubscriptionsByAccount",
  "resumeSubscription",
  "getPaymentHistory",
  "enableSendHelpOnAccount",
  "getSendHelpStatus",
  "createAlarmRequest",
  "updateAlarmStatusRequest",
  "registerUser",
  "verifyEmailByOTP",
  "resendVerifyEmail",
  "forgotPassword",
  "updatePassword",
  "updatePersonalDetails",
  "updatePhoneNumber",
  "verifyPhoneNumber",
  "removePhoneNumber",
  "getMFASettingsByUser",
  "mfaUpdatePhoneNumber",
  "mfaTriggerEmailOTP",
  "mfaResendConfigureOTP",
  "enableMFA",
  "disableMFA",
  "snoozeNotifications",
  "createAccountDeletionRequest",
  "cancelAccountDeletionRequest",
] as const satisfies CloudOperation[];

type Late = (typeof LATE)[number];
/**
 * Whatever isn't listed in LATE falls to this type, and so to the operations that `createModule`
 * builds itself.
 */
type Built = Exclude<CloudOperation, Late>;

async function fetchLateAnswers(cloud: DemoCloud): Promise<Answers<Late>> {
  const late = await fetchCode(() => import("./operations/late"));
  return {
    ...late.activityOperations(cloud),
    ...late.emergencyOperations(cloud),
    ...late.pictureOperations(cloud),
    ...late.planOperations(cloud),
    ...late.profileOperations(cloud),
    ...late.pushOperations(cloud),
    ...late.registrationOperations(cloud),
  };
}

/** The requests on their way. What was sent arrives, though the app that has sent it may be gone by then. */
const travelling = new Set<() => void>();
// Each `arrive` takes itself out of the set during this loop, which a Set allows: the rest are
// still visited.
addLeaveListener(() => {
  for (const arrive of travelling) arrive();
});

const travel = (ms: number) =>
  new Promise<void>((resolve) => {
    // Called by the timer or by the leave listener, whichever is first. Clearing the timer and
    // leaving the set keep the other from calling it again.
    const arrive = () => {
      clearTimeout(timer);
      travelling.delete(arrive);
      resolve();
    };
    const timer = setTimeout(arrive, ms);
    travelling.add(arrive);
  });

/**
 * An operation without a result gives "{}", so that the caller can still parse the text. A string
 * goes out as it is, without quotes around it.
 */
const toText = (answer: unknown) =>
  typeof answer === "string" ? answer : JSON.stringify(answer === undefined ? {} : answer);

const connectionLost = () => new RequestError({ description: "The network connection was lost" });

/** The demo cloud in the form of the native module: JSON texts in and out, failures with `userInfo`. */
export function createModule(cloud: DemoCloud, conditions: Conditions): CloudModule {
  const answers: Answers<Built> = {
    ...sessionOperations(cloud),
    ...signInOperations(cloud),
    ...locationOperations(cloud),
    ...deviceOperations(cloud),
    ...groupOperations(cloud),
    ...sceneOperations(cloud),
    ...ruleOperations(cloud),
    ...linkOperations(),
  };

  let lateAnswers: Promise<Answers<Late>> | undefined;
  const findAnswer = async (name: string): Promise<unknown> => {
    if (!LATE.some((late) => late === name)) return Reflect.get(answers, name);
    // The promise is kept rather than its result, so calls that come in during the loading share
    // one fetch.
    lateAnswers ??= fetchLateAnswers(cloud);
    return Reflect.get(await lateAnswers, name);
  };

  async function call(name: string, args: unknown[]): Promise<string> {
    const { delayMs = 0, isHeardAtOnce, refusal, lost, unanswered } = await conditions.meet(name);
    await cloud.ready();
    // Read before the journey: if somebody else signs in while the request travels, it still
    // counts as sent by this account.
    const sender = cloud.state.signedIn;
    const latency = NOTED.has(name) ? 0 : conditions.latencyMs;
    // With a latency of 200 and a delay of 1000, a call normally runs after 1200 ms. One heard at
    // once runs after 200, and its caller waits the other 1000 afterwards, in `finally`.
    const duration = isHeardAtOnce ? latency : latency + delayMs;
    if (duration > 0 && !isAway()) await travel(duration);
    try {
      // A lost request fails before its operation runs and changes nothing. An unanswered one
      // fails with the same error after the operation has run, so its changes stay.
      if (lost) throw connectionLost();
      // Spread last, so that the refusal's own status and description replace these defaults.
      if (refusal) throw new RequestError({ status: 400, description: "The cloud refused", ...refusal });
      const answer = await findAnswer(name);
      if (typeof answer !== "function")
        return refuse(`The demo cloud can't do "${name}" yet`, undefined, 501);
      const text = toText(await cloud.answerFor(sender, () => answer(...readArguments(name, args))));
      if (unanswered) throw connectionLost();
      return text;
    } finally {
      // What the cloud turns down is an answer, too.
      if (isHeardAtOnce && delayMs > 0 && !isAway()) await travel(delayMs);
    }
  }

  return Object.fromEntries(
    [...Object.keys(answers), ...LATE].map((name) => [name, (...args: unknown[]) => call(name, args)]),
  );
}
