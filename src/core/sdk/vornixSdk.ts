import { inSession, isSessionEnded } from "@/common/session";
import { errorReporter } from "../errorReporter";
import { VornixLogger } from "../logger";
import { performanceMonitor } from "../performance";
import { cloudModule, wrapsRefusals } from "./native";
import type { CloudError, CloudModule, CloudOperation, CloudOperations, CloudRefusal } from "./operations";
import { tellTruth } from "./truth";

const logger = new VornixLogger({ name: "VornixSdk" });

/** Their answers are addresses, also when one looks like JSON. */
const RAW_TEXT_OPERATIONS: ReadonlySet<string> = new Set<CloudOperation>([
  "getPresignedS3Url",
  "getWebsocketUrl",
]);

/**
 * Calls that serve nobody in particular, or somebody who is about to sign in or out: their answers count whoever is
 * signed in by then. All others are dropped when the session ends in which they were asked.
 */
const OPERATIONS_OF_NO_SESSION: ReadonlySet<string> = new Set<CloudOperation>([
  "setEnvironment",
  "setBearerToken",
  "setCredentials",
  "getAppConfig",
  "getAppMetadata",
  "getWebsocketUrl",
  "registerUser",
  "verifyEmailByOTP",
  "resendVerifyEmail",
  "forgotPassword",
  "initiateTokenRequest",
  "validateToken",
  "mfaResendOTP",
  "logout",
]);

/** The error of a refused request as the module throws it. */
interface ModuleError extends CloudError {
  userInfo?: (CloudRefusal & { ResponseObject?: CloudRefusal }) | null;
}

type ModuleMethod = (...args: unknown[]) => unknown;

const toWire = (value: unknown) => (typeof value === "object" ? JSON.stringify(value) : value);

const isPromise = (value: unknown): value is PromiseLike<unknown> =>
  typeof value === "object" && value !== null && "then" in value && typeof value.then === "function";

const textLength = (value: unknown) => (typeof value === "string" ? value.length : 0);

function wrap(name: string, method: ModuleMethod, wrapped: boolean): ModuleMethod {
  return (...args) => {
    const session = performanceMonitor.startSession(`VornixSdk.${name}`);
    const answer = method(...args.map(toWire));
    if (!isPromise(answer)) {
      performanceMonitor.endSession(session, { sync: true });
      return answer;
    }
    const wanted = OPERATIONS_OF_NO_SESSION.has(name) ? answer : inSession(answer);
    return wanted.then(
      (value) => readAnswer(name, value, session),
      (error: unknown) => {
        throw explainFailure(name, error, session, wrapped);
      },
    );
  };
}

function readAnswer(name: string, value: unknown, session: string): unknown {
  const responseSize = textLength(value);
  if (RAW_TEXT_OPERATIONS.has(name) || typeof value !== "string") {
    performanceMonitor.endSession(session, { responseSize, success: true });
    return value;
  }
  try {
    const parsed: unknown = JSON.parse(value);
    performanceMonitor.endSession(session, { responseSize, success: true });
    return parsed;
  } catch (error) {
    const reason = error instanceof Error ? error.message : String(error);
    performanceMonitor.endSession(session, { error: `Parse warning${reason}`, success: false });
    return value;
  }
}

/** Attaches what the cloud said, so that callers find it as `data` on every platform. */
function explainFailure(name: string, error: unknown, session: string, wrapped: boolean): unknown {
  if (isSessionEnded(error)) {
    performanceMonitor.endSession(session, { dropped: true });
    return error;
  }
  logger.error("VornixSDK", `VornixSDK method '${name}' failed:`, error);
  const failure: Partial<ModuleError> = typeof error === "object" && error !== null ? error : {};
  const { message, userInfo } = failure;
  performanceMonitor.endSession(session, { error: message, success: false });
  errorReporter.captureException(error, {
    method: name,
    errorMessage: message,
    statusCode: userInfo?.ResponseObject?.status ?? failure.data?.status ?? null,
  });
  if (userInfo !== undefined) failure.data = (wrapped ? userInfo?.ResponseObject : userInfo) ?? {};
  return error;
}

/**
 * One wrapper for each method that the module has by now. `wrapped` tells where its failures carry the cloud's answer:
 * in `userInfo`, or one record deeper.
 */
export function wrapModule(module: CloudModule, wrapped: boolean): CloudOperations {
  const wrappers: Record<string, ModuleMethod> = {};
  // Not only own members: the framework may keep a module's methods on its prototype.
  for (const name in module) {
    const method = module[name];
    if (typeof method === "function")
      wrappers[name] = wrap(name, (...args) => method.apply(module, args), wrapped);
  }
  // A module's answers can't be checked here; `CloudOperations` says what they are.
  return wrappers as Record<CloudOperation, ModuleMethod> as CloudOperations;
}

/**
 * Every request to the cloud goes through here: records in, records out, failures with the cloud's answer. What a
 * session doesn't live to hear rejects with `SessionEndedError`. A change settles with the truth, also when its answer gets
 * lost.
 */
export const VornixSdk = tellTruth(wrapModule(cloudModule, wrapsRefusals));
