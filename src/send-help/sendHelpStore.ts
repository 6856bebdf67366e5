import { cast, flow, toGenerator, types } from "mobx-state-tree";
import { LocationAddressModel } from "@/auth";
import type { HomeLocation, LocationAddress } from "@/auth/stores/types";
import { inTime, isCancelledError } from "@/common/deferred";
import { observeMinutes } from "@/common/minuteClock";
import type { TranslationKey } from "@/content/i18n";
import { VornixLogger } from "@/core/logger";
import { returnOrOpen } from "@/core/navigation/rootNavigation";
import type { NextRoute, ParamsOf, RouteName } from "@/core/navigation/routes";
import type { AddressRecord, AlarmRequest } from "@/core/sdk/operations";
import { isRefusal, refusalOf } from "@/core/sdk/refusal";
import { VornixSdk } from "@/core/sdk/vornixSdk";
import { sibling } from "@/core/siblingStores";
import { asMeant } from "./asMeant";
import {
  type Belief,
  type Call,
  followCall,
  isActive,
  isMistaken,
  isSameWish,
  type Standing,
  serviceOf,
  standingOf,
  type Wish,
} from "./call";
import { describeStatus } from "./statuses";
import { type Alarm, AlarmModel, AlarmStatus, CallStatus, EmergencyServiceType } from "./types";

const getAuthenticationStore = sibling("authenticationStore");
const getLocationStore = sibling("locationStore");

const log = new VornixLogger({ name: "SendHelpStore" });

/** How long somebody who has done something waits to see what became of it. */
const PATIENCE = 5_000;
/** With this the cloud turns down a call while help is on its way already. */
const CONFLICT = 409;

const leadTo = <Name extends RouteName>(name: Name, ...[params]: ParamsOf<Name>): NextRoute =>
  returnOrOpen(name, params);

export const DispatchModel = types
  .model("Dispatch", {
    selectedEmergencyServiceType: types.optional(
      types.enumeration(Object.values(EmergencyServiceType)),
      EmergencyServiceType.Police,
    ),
    /** Where the user sends help this time, and not to a home. */
    otherAddress: types.maybe(LocationAddressModel),
    deviceId: types.string,
  })
  .views((self) => ({
    get home(): HomeLocation | undefined {
      return getLocationStore(self).getHomeOfDevice(self.deviceId);
    },
  }))
  .views((self) => ({
    get borrowedFrom(): HomeLocation | undefined {
      if (self.otherAddress || self.home?.displayAddress) return undefined;
      const { primaryLocation } = getLocationStore(self);
      return primaryLocation?.displayAddress ? primaryLocation : undefined;
    },
  }))
  .views((self) => ({
    get temporaryAddress(): LocationAddress {
      const { borrowedFrom, home, otherAddress } = self;
      return otherAddress ?? LocationAddressModel.create(asMeant((borrowedFrom ?? home)?.address));
    },
  }))
  .actions((self) => ({
    updateDispatchOption(type: EmergencyServiceType): void {
      self.selectedEmergencyServiceType = type;
    },
    updateTemporaryAddress(address: AddressRecord): void {
      self.otherAddress = cast(asMeant(address));
    },
  }));

const SendHelpState = types
  .model("SendHelpStore", {
    dispatch: types.maybe(DispatchModel),
    alarm: types.maybe(types.frozen<Alarm>()),
    call: types.maybe(types.frozen<Call>()),
    belief: types.maybe(types.frozen<Belief>()),
  })
  .volatile(() => ({
    /** When the cloud last had this phone's user know of an open alarm: its clock and the phone's may differ. */
    toldAt: 0,
    surprises: 0,
    hasAnswered: false,
    isOutdated: false,
    questions: 0,
  }))
  .views((self) => ({
    get isAsking(): boolean {
      return self.questions > 0;
    },
    get isRequesting(): boolean {
      return self.call?.status === CallStatus.Sending;
    },
    get standing(): Standing | undefined {
      return standingOf(self.call, self.alarm);
    },
  }))
  .views((self) => ({
    get userHasActiveAlarm(): boolean {
      const { standing } = self;
      if (!standing || !isActive(standing.status, Math.max(standing.since, self.toldAt))) return false;
      // Whether or not the cloud is still asked, it ages.
      observeMinutes();
      return true;
    },
    get isMistaken(): boolean {
      return self.belief !== undefined && isMistaken(self.belief, self.alarm);
    },
    hasEnded: (alarmId: string): boolean =>
      self.alarm?.alarmId !== alarmId || describeStatus(self.alarm.status)?.isOpen === false,
    get statusTranslationString(): TranslationKey | undefined {
      const status = describeStatus(self.standing?.status);
      return status?.isOpen ? status.titleTx : undefined;
    },
  }))
  .views((self) => ({
    get isOwnCallOpen(): boolean {
      return self.call?.status === CallStatus.Accepted ? self.userHasActiveAlarm : self.isRequesting;
    },
    get allowDispatch(): boolean {
      const { profile } = getAuthenticationStore(self);
      return Boolean(profile?.userHasSendHelpEnabled) && !self.userHasActiveAlarm;
    },
    get sendHelpSetupAction(): NextRoute {
      const isVerified = getAuthenticationStore(self).profile?.phoneNumberVerified === true;
      const last = leadTo("sendHelpSetupConfirmationPage");
      const nextRoute = isVerified
        ? last
        : leadTo("contactPhoneNumberUpdate", {
            verifyPhoneNumber: true,
            nextRoute: last,
            headerTx: "sendHelp.setupSendHelp",
          });
      return leadTo("sendHelpEnterAddress", { nextRoute });
    },
  }))
  .actions((self) => {
    let asked = 0;
    /** Answers to earlier questions are older than what the store knows. */
    let firstValid = 0;

    function setCall(change: Partial<Call>): void {
      if (self.call) self.call = { ...self.call, since: Date.now(), ...change };
    }

    /** Finds out from the cloud's news what became of this phone's call. */
    function hearOfCall(): void {
      const { alarm, call, toldAt } = self;
      if (!call) return;
      const isAlarmActive =
        alarm !== undefined && isActive(alarm.status, Math.max(Date.parse(alarm.lastUpdated), toldAt));
      const next = followCall(call, alarm, isAlarmActive);
      const isHeard = next?.status === CallStatus.Accepted;
      const wasHeard = call.status === CallStatus.Accepted;
      if (isHeard && next !== call) self.toldAt = Date.now();
      if (isHeard && next.alarmId && next.alarmId !== call.alarmId) believe(next.alarmId);
      // He may take somebody else's call, which shows from now on, for his own.
      const isOthers =
        call.status === CallStatus.Unknown &&
        next?.status === CallStatus.Failed &&
        next.alarmId !== undefined;
      // What he has followed until now, and may have cancelled, was theirs.
      const wasOthers = call.alarmId !== undefined && call.alarmId !== next?.alarmId;
      // Its user was told otherwise. While it is being sent, he is told nothing yet.
      if (next && (isHeard !== wasHeard || isOthers || wasOthers) && call.status !== CallStatus.Sending)
        self.surprises += 1;
      // The cloud has taken it and doesn't list it yet.
      if (wasHeard && next && !next.alarmId) self.isOutdated = true;
      self.call = next;
    }

    function believe(alarmId: string, help: Belief["help"] = "coming"): void {
      self.belief = { alarmId, help, since: Date.now() };
    }

    /** An end that its user expects needs no telling. */
    function forgetExpectedEnd(): void {
      const { alarm, belief, isMistaken } = self;
      if (alarm && belief && !isMistaken && self.hasEnded(belief.alarmId)) self.belief = undefined;
    }

    return {
      setCall,
      hearOfCall,
      believe,
      forgetExpectedEnd,

      learnTruth(): void {
        const { alarm } = self;
        self.belief = undefined;
        if (alarm && !self.hasEnded(alarm.alarmId)) believe(alarm.alarmId);
      },

      noteOpenAlarm(): void {
        self.toldAt = Date.now();
      },

      getSendHelpStatus: flow(function* () {
        asked += 1;
        const question = asked;
        self.questions += 1;
        try {
          const answer = yield* toGenerator(VornixSdk.getSendHelpStatus());
          const { alarm, device_id: deviceId } = answer.alarmInfo ?? {};
          const known = alarm && { ...AlarmModel.parse(alarm), deviceId };
          if (question < firstValid) return answer;
          firstValid = question;
          const { enabled = false, dateEnabled } = answer;
          getAuthenticationStore(self).profile?.setProfileSendHelpInfo({ enabled, dateEnabled });
          self.alarm = known;
          self.hasAnswered = true;
          self.isOutdated = false;
          hearOfCall();
          forgetExpectedEnd();
          return answer;
        } finally {
          self.questions -= 1;
        }
      }),

      /** What the store knows is out of date, and so is the answer to any earlier question. */
      setOutdated(): void {
        firstValid = asked + 1;
        self.isOutdated = true;
      },

      initializeDispatch(deviceId: string): void {
        // An earlier call's camera and address are no substitute.
        self.dispatch = cast({ deviceId });
        log.info("Initialized dispatch successfully");
      },
    };
  });

interface Change {
  send: () => Promise<unknown>;
  /** Whether the cloud's news says that it was made, by whomever. */
  isDone: () => boolean;
  accept: () => void;
}

export const SendHelpModel = SendHelpState.actions((self) => {
  let calls = 0;
  /** The latest call for help. */
  let sending: Promise<void> | undefined;

  /** At once; when this question fails, others follow. */
  function askAnew() {
    self.setOutdated();
    return self.getSendHelpStatus();
  }

  /** For a while; then others go on asking. */
  function* hearNews() {
    yield inTime(askAnew(), PATIENCE).catch((error: unknown) => {
      if (isCancelledError(error)) throw error;
      log.warn("The status of send help is still to come:", error);
    });
  }

  /** Changes something once: when it fails or its answer gets lost, the cloud says whether it was done all the same. */
  function* bringAbout({ send, isDone, accept }: Change) {
    try {
      yield send();
    } catch (error) {
      if (isCancelledError(error)) throw error;
      yield* hearNews();
      if (!isDone()) throw error;
      return;
    }
    accept();
    yield* hearNews();
  }

  function findAlarmBefore(wish: Wish): string | undefined {
    const { alarm, call, hasAnswered } = self;
    if (call?.status !== CallStatus.Unknown) return hasAnswered ? (alarm?.alarmId ?? "") : undefined;
    // A newer one may have come of that call.
    return isSameWish(call, wish) ? call.alarmBefore : undefined;
  }

  const callForHelp = flow(function* (request: AlarmRequest) {
    calls += 1;
    const number = calls;
    const isLatest = () => number === calls;
    const { deviceId, location, services } = request;
    const { userHasActiveAlarm: isOpen } = self;
    const isLastInDoubt = self.call?.status === CallStatus.Unknown;
    const alarmBefore = findAlarmBefore(request);
    const call = { deviceId, location, services, status: CallStatus.Sending, since: Date.now(), alarmBefore };
    self.call = call;
    // There is no later call unless this one has been heard.
    const isMade = () => !isLatest() || self.call?.alarmId !== undefined;
    try {
      // The first may have been heard, or another phone has asked for the same. While nobody can tell, two calls are better
      // than none.
      if (isLastInDoubt || isOpen) yield* hearNews();
      if (isMade()) return;
      yield* bringAbout({
        send: () =>
          VornixSdk.createAlarmRequest(request).catch((error: unknown) => {
            // What keeps the cloud from taking this call counts, however old it is by this phone's clock.
            if (refusalOf(error).status === CONFLICT) self.noteOpenAlarm();
            // What is open has come of another one, unless the last call is in doubt. It is the same help only if it says so.
            if (isRefusal(error) && !isLastInDoubt && isLatest())
              self.setCall({
                alarmBefore: undefined,
                ...(!serviceOf(self.alarm ?? {}) && { status: CallStatus.Sending, alarmId: undefined }),
              });
            throw error;
          }),
        isDone: isMade,
        accept: () => isLatest() && self.setCall({ status: CallStatus.Accepted, awaitsNews: true }),
      });
    } catch (error) {
      if (isLatest()) {
        // What its user has followed meanwhile may have given way to another alarm, which this may be.
        self.call ??= call;
        const isListed = self.alarm !== undefined && !self.hasEnded(self.alarm.alarmId);
        // Whatever is open already may be the same help.
        const isOtherUnheard = refusalOf(error).status === CONFLICT && !isListed;
        const isUnknown = self.isOutdated && (isOtherUnheard || !isRefusal(error));
        self.setCall({ status: isUnknown ? CallStatus.Unknown : CallStatus.Failed });
        if (!isUnknown) self.hearOfCall();
        if (self.isOwnCallOpen) return;
      }
      throw error;
    }
  });

  return {
    askAnew,

    enableSendHelpOnAccount: flow(function* (enabled: boolean) {
      const profile = () => getAuthenticationStore(self).profile;
      const dateEnabled = enabled ? new Date().toISOString() : undefined;
      yield* bringAbout({
        send: () => VornixSdk.enableSendHelpOnAccount({ enabled }),
        isDone: () => profile()?.userHasSendHelpEnabled === enabled,
        accept: () => profile()?.setProfileSendHelpInfo({ enabled, dateEnabled }),
      });
    }),

    createAlarm(request: AlarmRequest): Promise<void> {
      if (!sending || !self.isRequesting) sending = callForHelp(request);
      return sending;
    },

    cancelAlarm: flow(function* (alarmId: string) {
      self.believe(alarmId, "cancelling");
      const isOver = () => self.hasEnded(alarmId);
      try {
        yield* bringAbout({
          send: () => VornixSdk.updateAlarmStatusRequest({ status: "CANCELED" }, alarmId),
          isDone: isOver,
          accept() {
            if (isOver() || !self.alarm) return;
            const lastUpdated = new Date().toISOString();
            self.alarm = { ...self.alarm, status: AlarmStatus.Canceled, lastUpdated };
            self.forgetExpectedEnd();
          },
        });
      } catch (error) {
        // Whoever has left meanwhile still takes it for cancelled.
        if (!isCancelledError(error) && self.belief?.alarmId === alarmId) self.believe(alarmId);
        throw error;
      }
    }),

    takeUp(call: Call | undefined, belief: Belief | undefined): void {
      self.belief ??= belief?.help === "cancelling" ? { ...belief, help: "canceled" } : belief;
      self.forgetExpectedEnd();
      if (self.call || !call) return;
      self.call = call.status === CallStatus.Sending ? { ...call, status: CallStatus.Unknown } : call;
      if (self.hasAnswered) self.hearOfCall();
      if (call.alarmId) return;
      self.surprises += 1;
      self.setOutdated();
    },

    /** One account's emergencies and address are nobody else's. */
    clearStore(): void {
      self.setOutdated();
      calls += 1;
      self.dispatch = undefined;
      self.alarm = undefined;
      self.call = undefined;
      self.toldAt = 0;
      self.belief = undefined;
      self.surprises = 0;
      self.hasAnswered = false;
      self.isOutdated = false;
    },
  };
});
