/*
 * Reads the arguments of cloud calls that arrive with their records as JSON text. A table names
 * the position of the record for each operation that has one, and readArguments parses just that
 * argument and passes the others on unchanged. Text that can't be parsed, or that holds no record,
 * is refused.
 */
import type { CloudOperation, CloudOperations } from "@/core/sdk/operations";
import { refuse } from "./refusal";
import type { Json } from "./state";

export function parseJson(text: string): Json {
  try {
    return JSON.parse(text);
  } catch {
    return refuse("This is not JSON");
  }
}

/** The operations whose argument at this position is a record, which travels as JSON text. */
type WithRecordAt<Position extends number> = {
  /**
   * An operation without an argument at this position drops out, because undefined doesn't extend
   * object.
   */
  [Name in CloudOperation]: Parameters<CloudOperations[Name]>[Position] extends object ? Name : never;
}[CloudOperation];

/**
 * The type demands an entry for each operation with a record in first or second place, and the
 * right number with it, so a new operation doesn't compile until it is listed here.
 */
const recordPositions: Record<WithRecordAt<0>, 0> & Record<WithRecordAt<1>, 1> = {
  addRule: 0,
  addScene: 0,
  authenticateViaSocial: 1,
  createAlarmRequest: 0,
  createDeviceGroup: 0,
  createDeviceGroupTimer: 0,
  createDeviceTimer: 0,
  createLocation: 0,
  deleteActivity: 0,
  enableMFA: 0,
  enableSendHelpOnAccount: 0,
  forgotPassword: 0,
  mfaResendConfigureOTP: 0,
  mfaResendOTP: 0,
  mfaUpdatePhoneNumber: 0,
  mfaValidateLoginOTP: 0,
  registerUser: 0,
  resendVerifyEmail: 0,
  respondToEvent: 0,
  shortenUrl: 0,
  snoozeNotifications: 0,
  subscribeForNotifications: 0,
  unsubscribeFromNotifications: 0,
  updateAccountPrimaryLocation: 1,
  updateAlarmStatusRequest: 0,
  updateDeviceGroup: 0,
  updateDeviceGroupSetting: 0,
  updateDeviceLocation: 1,
  updateLocation: 1,
  updatePassword: 0,
  updatePersonalDetails: 0,
  updatePhoneNumber: 0,
  updateRule: 0,
  updateScene: 0,
  updateSettings: 0,
  verifyEmailByOTP: 0,
  verifyPhoneNumber: 0,
};

/** Turns the arguments of a call back into what its caller wrote. */
export function readArguments(name: string, args: readonly unknown[]): unknown[] {
  // Looks at own keys only, so that a name such as "toString" finds nothing. Without a position no
  // index matches, and all arguments pass as they are.
  const position = Object.hasOwn(recordPositions, name) ? Reflect.get(recordPositions, name) : undefined;
  return args.map((argument, index) => {
    if (index !== position) return argument;
    // For updateLocation the argument at index 1 is parsed and the one at 0 stays text. The text
    // "null" or "5" parses but is refused below.
    const record = typeof argument === "string" ? parseJson(argument) : undefined;
    return typeof record === "object" && record !== null ? record : refuse(`${name} needs a record`);
  });
}
