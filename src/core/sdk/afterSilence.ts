import { isRecord } from "@/common/isRecord";
import { layOver } from "@/common/layOver";
import { pause } from "@/common/pause";
import { isSamePhoneNumber } from "../samePhoneNumber";
import { hasTaken, heldSetting, isSameSetting } from "../settingPath";
import { parseTargetState } from "../targetState";
import type {
  ActivityRecord,
  CloudOperation,
  CloudOperations,
  GroupRecord,
  LocationRecord,
  LooseRecord,
  ProfileRecord,
} from "./operations";
import { isGone, isRefusal, refusalOf } from "./refusal";

/** They change nothing in the cloud, or nothing that could be done twice. */
type Harmless =
  | "setEnvironment"
  | "setBearerToken"
  | "setCredentials"
  | "getAppConfig"
  | "getAppMetadata"
  | "getWebsocketUrl"
  | "logout"
  | "authenticateByEmail"
  | "authenticateByToken"
  | "authenticateViaSocial"
  | "initiateTokenRequest"
  | "validateToken"
  | "getMFASettingsByUser"
  | "listLocationsByAccount"
  | "listDevices"
  | "getDeviceModelsByBrand"
  | "getDeviceSettingsForBrandModelVersion"
  | "getPresignedS3Url"
  | "listDeviceGroups"
  | "getDeviceGroupModelsByBrandAndVersion"
  | "listRules"
  | "listScenes"
  | "listActivityV2"
  | "getActivity"
  | "getSendHelpStatus"
  | "getPlansByBrand"
  | "listSubscriptionsByAccount"
  | "getPaymentHistory"
  | "getShopifyUrl"
  | "shortenUrl";

export type Change = Exclude<CloudOperation, Harmless>;

type Answer<Name extends CloudOperation> = Awaited<ReturnType<CloudOperations[Name]>>;

/** Who is signed in. */
export interface Customer {
  readonly accountId: string;
  readonly email: string;
  readonly brand: string;
  /** Asks the cloud, and lets the app know what it says. */
  readProfile(): Promise<ProfileRecord>;
}

/** What there is to find out with. */
export interface Inquiry {
  readonly ask: CloudOperations;
  readonly customer: Customer;
  /** When the change was sent, in epoch milliseconds. */
  readonly sentAt: number;
  /** When this phone sent changes that left the same trace as this one, the newest first. */
  readonly alike: readonly number[];
  /** Whether the app hears of something with this id for the first time. */
  isNew(id: string | undefined): boolean;
  /** What the cloud had told when the change was sent, of the thing with this id or in answer to this operation. */
  before(idOrOperation: string): unknown;
}

/** Asks the cloud how things stand. Gives the answer that got lost, or nothing when the change wasn't made. */
type Look<Name extends Change> = (
  args: Parameters<CloudOperations[Name]>,
  inquiry: Inquiry,
) => Promise<Answer<Name> | undefined>;

interface AfterSilence<Name extends Change> {
  look?: Look<Name>;
  /** It makes something that there would be twice if it were sent twice. */
  makes?: true;
  /** It is sent again, which does no harm: nothing else tells whether it was done. */
  again?: true;
  /** What it leaves in the history, which may hold the same from shortly before. */
  trace?: (args: Parameters<CloudOperations[Name]>) => Trace | undefined;
}

/** Activities of a device, of any of these types. */
export interface Trace {
  readonly deviceId: string;
  readonly types: string;
  /** Which of its garage doors. */
  readonly door?: string;
}

const look = <Name extends Change>(find: Look<Name>): AfterSilence<Name> => ({ look: find });
const make = <Name extends Change>(find: Look<Name>): AfterSilence<Name> => ({ look: find, makes: true });
const again = { again: true } as const;

/** Who asks for it has an eye on what becomes of it, and hears of the silence. */
const leftToCaller = {};

const isBlank = (value: unknown) => value === undefined || value === null || value === "";

/** Whether a record of the cloud has what it was sent. It may have more, and leave out what is empty. */
export function holds(record: unknown, sent: unknown): boolean {
  if (isBlank(sent)) return isBlank(record);
  if (Array.isArray(sent))
    return (
      Array.isArray(record) &&
      record.length === sent.length &&
      sent.every((part) => record.some((row) => holds(row, part)))
    );
  if (isRecord(sent))
    return isRecord(record) && Object.entries(sent).every(([name, part]) => holds(record[name], part));
  return isSameSetting(record, sent);
}

/**
 * Whether a record that was read just before has taken a change. Where somebody has made a newer one since, that holds
 * and proves nothing.
 */
function hasTakenChange(id: string, record: object | undefined, sent: object, { before }: Inquiry): boolean {
  const known = before(id);
  return holds(record, record && isRecord(known) ? layOver({ ...known, ...sent }, known, record) : sent);
}

const done = (isDone: boolean) => (isDone ? {} : undefined);

const homesOf = async ({ ask, customer }: Inquiry): Promise<LocationRecord[]> =>
  (await ask.listLocationsByAccount(customer.accountId)).locations;

const findDevice = async (deviceId: string, { ask }: Inquiry): Promise<LooseRecord | undefined> =>
  (await ask.listDevices()).find(({ vornixDeviceId }) => vornixDeviceId === deviceId);

const findGroup = async (groupId: string, { ask }: Inquiry): Promise<GroupRecord | undefined> =>
  (await ask.listDeviceGroups()).find(({ _id }) => _id === groupId);

interface TimerLike {
  id?: unknown;
  createdAt?: string;
  duration?: unknown;
}

const timersOf = (record: LooseRecord | undefined): TimerLike[] =>
  Array.isArray(record?.timers) ? record.timers.filter(isRecord) : [];

const isSameTime = (one = "", other = "") => Date.parse(one) === Date.parse(other);

/**
 * The cloud writes its history a moment after things happen, and by its own clock. Phones let theirs be out by two seconds
 * before they correct it; what happened earlier was somebody else's doing.
 */
const HISTORY = { looks: 4, pause: 1_500, clockDifference: 2_000 };

const toHistoryTime = (time: number) => new Date(time).toISOString().replace(/[-:]|\.\d+/g, "");

const DOORS = ["custom.garage.door1", "custom.garage.door2"];

/** Tells the moves of a garage door from the other's. Where there is one door, the history needn't say which. */
async function moveOf(door: string, deviceId: string, inquiry: Inquiry) {
  const record = await findDevice(deviceId, inquiry);
  const isOneOfTwo = DOORS.every((one) => {
    const named = record && heldSetting(record, one);
    return isRecord(named) && Object.keys(named).length > 0;
  });
  return ({ settings }: ActivityRecord) => !isOneOfTwo || (settings !== undefined && door in settings);
}

/** What went before, and can be found there too, proves nothing: there has to be one more. */
async function hasHappened({ deviceId, types, door }: Trace, inquiry: Inquiry): Promise<boolean> {
  const { ask, sentAt, alike } = inquiry;
  const isMeant = door ? await moveOf(door, deviceId, inquiry) : () => true;
  let start = sentAt - HISTORY.clockDifference;
  let known = 0;
  for (const time of alike) {
    if (time < start - HISTORY.clockDifference) break;
    start = time - HISTORY.clockDifference;
    known += 1;
  }
  for (let left = HISTORY.looks; left > 0; left -= 1) {
    const to = toHistoryTime(Date.now() + MINUTE);
    const { docs } = await ask.listActivityV2(toHistoryTime(start), to, deviceId, types);
    if (docs.filter(isMeant).length > known) return true;
    if (left > 1) await pause(HISTORY.pause);
  }
  return false;
}

const DOOR_MOVES = "device_open,device_close";

/** What the history says of a command. The others can be sent again, or tell by the device's state. */
const TRACES: Partial<Record<string, Omit<Trace, "deviceId">>> = {
  PlaySiren: { types: "siren_on" },
  Restart: { types: "disconnect,reboot" },
  GarageDoor1: { types: DOOR_MOVES, door: DOORS[0] },
  GarageDoor2: { types: DOOR_MOVES, door: DOORS[1] },
};

const FEEDING = "petFeeder.quickFeeding";
const commandTrace = (command: string, deviceId: string): Trace | undefined => {
  const trace = TRACES[command];
  return trace && { deviceId, ...trace };
};
const mealTrace = (deviceId: string): Trace => ({ deviceId, types: "meal_plan" });

/** What scenes write like a setting, though not every device reports it. */
const SIREN = "siren.turnOn";

/** Whether a device has done what it was given a value for. Some values it gives up again once they are done. */
async function hasFollowed(record: LooseRecord, settingId: string, value: unknown, inquiry: Inquiry) {
  const deviceId = String(record.vornixDeviceId);
  // A feeder may be at somebody else's portion, and a siren may sound for somebody else.
  if (settingId === FEEDING) return hasHappened(mealTrace(deviceId), inquiry);
  if (settingId === SIREN && Number(value)) return hasHappened({ deviceId, types: "siren_on" }, inquiry);
  if (hasTaken(record, settingId, value)) return true;
  if (settingId === SIREN) return hasHappened({ deviceId, types: "siren_off" }, inquiry);
  const isDoorAtRest = !["opening", "closing"].includes(String(heldSetting(record, "garage.opener")));
  return (
    settingId === "garage.opener" &&
    isDoorAtRest &&
    heldSetting(record, "garage.state") === (value === "opening" ? "open" : "closed")
  );
}

const readAccount = async (customer: Customer) => (await customer.readProfile()).vornixUser?.account;

const YEAR = 365 * 86_400_000;
const MINUTE = 60_000;

/** Whether somebody could sign in with it. */
async function isPassword(password: string, brand: string, email: string, ask: CloudOperations) {
  try {
    await ask.authenticateByEmail(brand, email, password);
    return true;
  } catch (error) {
    // The address isn't verified yet, which is only said to whoever knows the password.
    if (refusalOf(error).statusCode === 970) return true;
    if (isRefusal(error)) return false;
    throw error;
  }
}

/**
 * How the app finds out whether the cloud has done what it was asked for, when no answer came: for each operation that
 * changes something.
 */
export const afterSilence: { readonly [Name in Change]: AfterSilence<Name> } = {
  registerUser: look(async ([{ emailid, password }, brand], { ask }) =>
    done(await isPassword(password, brand, emailid, ask)),
  ),
  // Signing in tells whether the address is verified, and whether the code has worked.
  verifyEmailByOTP: leftToCaller,
  mfaValidateLoginOTP: leftToCaller,
  // Whoever gets two messages enters the newer code.
  resendVerifyEmail: again,
  forgotPassword: again,
  mfaResendOTP: again,
  mfaResendConfigureOTP: again,
  mfaTriggerEmailOTP: again,
  mfaUpdatePhoneNumber: again,
  updatePhoneNumber: {
    ...again,
    // The app shows the number, so it has to know. Not before the cloud can be heard: each request sends a code.
    async look([request], { ask, customer }) {
      await customer.readProfile();
      return ask.updatePhoneNumber(request);
    },
  },

  updatePassword: look(async ([{ password }], { ask, customer: { brand, email } }) =>
    done(await isPassword(password, brand, email, ask)),
  ),
  updatePersonalDetails: look(async ([{ firstname, lastname }], { customer }) => {
    const { firstName, lastName } = await customer.readProfile();
    return done(holds(firstName, firstname) && holds(lastName, lastname));
  }),
  verifyPhoneNumber: look(async ([{ phoneNumber }], { customer }) => {
    const profile = await customer.readProfile();
    const isNumber = isSamePhoneNumber(profile.phoneNumber, phoneNumber);
    return isNumber && profile.phoneNumberVerified ? profile : undefined;
  }),
  removePhoneNumber: look(async (_args, { customer }) =>
    done(isBlank((await customer.readProfile()).phoneNumber)),
  ),
  enableMFA: look(async (_args, { ask, before }) => {
    const settings = await ask.getMFASettingsByUser();
    const { emailOTPStatus, phoneOTPStatus } = settings.userSettings ?? {};
    const isOn = isSameSetting(emailOTPStatus, 1) || isSameSetting(phoneOTPStatus, 1);
    return done(isOn && !holds(settings, before("getMFASettingsByUser")));
  }),
  disableMFA: look(async (_args, { ask }) => {
    const { emailOTPStatus, phoneOTPStatus } = (await ask.getMFASettingsByUser()).userSettings ?? {};
    return done(!isSameSetting(emailOTPStatus, 1) && !isSameSetting(phoneOTPStatus, 1));
  }),
  snoozeNotifications: look(async ([{ minutes, snooze }], { customer, sentAt }) => {
    const { snooze_notifications: isSnoozed = false, snooze_notifications_expiration: expiration } =
      (await customer.readProfile()).vornixUser ?? {};
    const left = Date.parse(expiration ?? "") - sentAt;
    const isAsLong = minutes < 0 ? !(left < YEAR) : Math.abs(left - minutes * MINUTE) < 2 * MINUTE;
    const isDone = isSnoozed === snooze && (!snooze || isAsLong);
    return isDone ? { successful: true, data: { snooze, expiration } } : undefined;
  }),
  createAccountDeletionRequest: look(async (_args, { customer }) =>
    done((await readAccount(customer))?.status === "pending_delete"),
  ),
  cancelAccountDeletionRequest: look(async (_args, { customer }) =>
    done((await readAccount(customer))?.status !== "pending_delete"),
  ),

  createLocation: make(async ([{ name, address }], inquiry) =>
    (await homesOf(inquiry)).find(
      (home) => inquiry.isNew(home.locationId) && holds(home, { name, ...(address && { address }) }),
    ),
  ),
  updateLocation: look(async ([locationId, changes], inquiry) => {
    const home = (await homesOf(inquiry)).find((known) => known.locationId === locationId);
    return done(hasTakenChange(locationId, home, changes, inquiry));
  }),
  deleteLocation: look(async ([locationId], inquiry) =>
    done((await homesOf(inquiry)).every((home) => home.locationId !== locationId)),
  ),
  updateDeviceLocation: look(async ([locationId, { deviceId }], inquiry) =>
    done(
      (await homesOf(inquiry)).some(
        (home) => home.locationId === locationId && home.devices.includes(deviceId),
      ),
    ),
  ),
  updateAccountPrimaryLocation: look(async ([, { locationId }], { customer }) =>
    done((await readAccount(customer))?.primary_location_id === locationId),
  ),

  removeDevice: look(async ([, deviceId], inquiry) => done(!(await findDevice(deviceId, inquiry)))),
  sendDeviceCommand: {
    trace: ([command, deviceId]) => commandTrace(command, deviceId),
    async look([command, deviceId], inquiry) {
      const trace = commandTrace(command, deviceId);
      if (trace) return done(await hasHappened(trace, inquiry));
      return inquiry.ask.sendDeviceCommand(command, deviceId);
    },
  },
  updateSettings: {
    trace: ([, settingId, deviceId]) => (settingId === FEEDING ? mealTrace(deviceId) : undefined),
    async look([{ valueJson }, settingId, deviceId], inquiry) {
      const value: unknown = JSON.parse(valueJson);
      const record = await findDevice(deviceId, inquiry);
      if (!record) return undefined;
      return done(await hasFollowed(record, settingId, value, inquiry));
    },
  },
  createDeviceTimer: look(async ([{ timers }, deviceId], inquiry) => {
    const running = timersOf(await findDevice(deviceId, inquiry));
    const isRunning = timers.every(({ timerId, createTime }) =>
      running.some(({ id, createdAt }) => id === timerId && isSameTime(createdAt, createTime)),
    );
    return isRunning ? { id: timers[0]?.timerId } : undefined;
  }),
  cancelDeviceTimer: look(async ([timerId, deviceId], inquiry) => {
    const isRunning = timersOf(await findDevice(deviceId, inquiry)).some(
      ({ id, duration, createdAt = "" }) =>
        id === timerId && Number(duration) > 0 && !(Date.parse(createdAt) > inquiry.sentAt),
    );
    return isRunning ? undefined : { id: timerId };
  }),

  createDeviceGroup: make(async ([request], { ask, isNew }) =>
    (await ask.listDeviceGroups()).find((group) => isNew(group._id) && holds(group, request)),
  ),
  removeDeviceGroup: look(async ([, groupId], inquiry) => done(!(await findGroup(groupId, inquiry)))),
  updateDeviceGroup: look(async ([change, , groupId], inquiry) =>
    done(hasTakenChange(groupId, await findGroup(groupId, inquiry), change, inquiry)),
  ),
  updateDeviceGroupSetting: look(async ([{ settingId, value }, , groupId], inquiry) => {
    const wanted: unknown = JSON.parse(value);
    const group = await findGroup(groupId, inquiry);
    const idOf = ({ vornixDevice_ObjectId }: LooseRecord) => String(vornixDevice_ObjectId);
    const reached = (await inquiry.ask.listDevices()).filter(
      (record) => record.status === "ATTACHED" && group?.devices.includes(idOf(record)),
    );
    const failedDeviceIds = reached.filter((record) => !hasTaken(record, settingId, wanted)).map(idOf);
    return failedDeviceIds.length < reached.length ? { failedDeviceIds } : undefined;
  }),
  createDeviceGroupTimer: look(async ([{ timers }, groupId], inquiry) => {
    const running = (await findGroup(groupId, inquiry))?.timers ?? [];
    const isRunning = timers.every(({ createTime }) =>
      running.some(({ createdAt }) => isSameTime(createdAt, createTime)),
    );
    return isRunning ? { id: timers[0]?.timerId } : undefined;
  }),
  cancelDeviceGroupTimer: look(async ([commandName, groupId], inquiry) => {
    const running = (await findGroup(groupId, inquiry))?.timers ?? [];
    const isRunning = running.some(({ command, duration }) => command?.name === commandName && duration > 0);
    return isRunning ? undefined : { id: "timer" };
  }),

  addRule: make(async ([rule], { ask, isNew }) => {
    const made = (await ask.listRules()).find(
      (known) => isNew(known.id) && holds(known, { ...rule, id: known.id }),
    );
    return made && { id: made.id };
  }),
  updateRule: look(async ([rule], inquiry) => {
    const stored = (await inquiry.ask.listRules()).find(({ id }) => id === rule.id);
    return done(hasTakenChange(rule.id, stored, rule, inquiry));
  }),
  deleteRule: look(async ([ruleId], { ask }) =>
    done((await ask.listRules()).every(({ id }) => id !== ruleId)),
  ),
  addScene: make(async ([{ name, actions }], { ask, isNew }) => {
    const made = (await ask.listScenes()).find(
      ({ scene_id, ...known }) => isNew(scene_id) && holds(known, { name, actions }),
    );
    return made && { id: made.scene_id };
  }),
  updateScene: look(async ([{ scene_id = "", name, actions }], inquiry) => {
    const stored = (await inquiry.ask.listScenes()).find((known) => known.scene_id === scene_id);
    return done(hasTakenChange(scene_id, stored, { name, actions }, inquiry));
  }),
  deleteScene: look(async ([sceneId], { ask }) =>
    done((await ask.listScenes()).every(({ scene_id }) => scene_id !== sceneId)),
  ),
  // Again could mean a second portion for the cat.
  triggerScene: look(async ([sceneId], inquiry) => {
    const { ask } = inquiry;
    const [scenes, records] = await Promise.all([ask.listScenes(), ask.listDevices()]);
    const actions = scenes.find(({ scene_id }) => scene_id === sceneId)?.actions ?? [];
    const followed = actions.flatMap(({ device_id, target_state }) => {
      const record = records.find(({ vornixDeviceId }) => vornixDeviceId === device_id);
      if (record?.status !== "ATTACHED") return [];
      const targets = Object.entries(parseTargetState(target_state));
      return targets.map(([id, value]) => hasFollowed(record, id, value, inquiry));
    });
    return done(followed.length > 0 && (await Promise.all(followed)).every(Boolean));
  }),

  deleteActivity: look(async ([{ activityIds }], { ask }) => {
    const left = await Promise.all(activityIds.map((id) => ask.getActivity(id).catch(forgiveGone)));
    return done(left.every((answer) => !answer?.activity));
  }),
  respondToEvent: again,
  // The phone's address is given again until the cloud has it.
  subscribeForNotifications: leftToCaller,
  unsubscribeFromNotifications: leftToCaller,

  enableSendHelpOnAccount: look(async ([{ enabled }], { ask }) =>
    done(((await ask.getSendHelpStatus()).enabled ?? false) === enabled),
  ),
  // Who calls for help can't wait for the truth; `sendHelpStore` finds it out.
  createAlarmRequest: leftToCaller,
  updateAlarmStatusRequest: leftToCaller,

  resumeSubscription: look(async ([subscriptionId], { ask, customer }) => {
    const { subscriptions } = await ask.listSubscriptionsByAccount(customer.accountId);
    return done(subscriptions.some(({ id, paused }) => id === subscriptionId && !paused));
  }),
};

function forgiveGone(error: unknown): undefined {
  if (!isGone(error)) throw error;
}
