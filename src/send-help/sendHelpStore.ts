import { cast, flow, toGenerator, types } from "mobx-state-tree";
import { LocationAddressModel } from "@/auth";
import { inTime, isCancelledError } from "@/common/deferred";
import { observeMinutes } from "@/common/minuteClock";
import { copyAddress } from "@/components/address/addressValues";
import type { TranslationKey } from "@/content/i18n";
import { VornixLogger } from "@/core/logger";
import { returnOrOpen } from "@/core/navigation/rootNavigation";
import type { NextRoute, ParamsOf, RouteName } from "@/core/navigation/routes";
import type { AddressRecord, AlarmRequest } from "@/core/sdk/operations";
import { isRefusal } from "@/core/sdk/refusal";
import { VornixSdk } from "@/core/sdk/vornixSdk";
import { sibling } from "@/core/siblingStores";
import { describeStatus } from "./alarmStatuses";
import { type Alarm, AlarmModel, AlarmStatus, EmergencyServiceType } from "./types";

const getAuthenticationStore = sibling("authenticationStore");
const getLocationStore = sibling("locationStore");

const log = new VornixLogger({ name: "SendHelpStore" });

const MINUTE = 60_000;
/** Without news for so long, an alarm no longer needs anybody's attention. */
const ALARM_LIFE_MINUTES = 180;
/** How long somebody who has done something waits to see what became of it. */
const PATIENCE = 5_000;

const leadTo = <Name extends RouteName>(name: Name, ...[params]: ParamsOf<Name>): NextRoute =>
  returnOrOpen(name, params);

export const DispatchModel = types
  .model("Dispatch", {
    selectedEmergencyServiceType: types.optional(
      types.enumeration(Object.values(EmergencyServiceType)),
      EmergencyServiceType.Police,
    ),
    temporaryAddress: LocationAddressModel,
    deviceId: types.string,
  })
  .volatile(() => ({ isElsewhere: false }))
  .actions((self) => ({
    updateDispatchOption(type: EmergencyServiceType): void {
      self.selectedEmergencyServiceType = type;
    },
    updateTemporaryAddress(address: AddressRecord): void {
      self.temporaryAddress = cast(address);
      self.isElsewhere = true;
    },
    /** The camera's home, as far as it is known. Its newest address counts, unless the user sends help elsewhere. */
    followHome(address: AddressRecord | undefined): void {
      if (!self.isElsewhere) self.temporaryAddress = cast(copyAddress(address));
    },
  }));

const SendHelpState = types
  .model("SendHelpStore", {
    dispatch: types.maybe(DispatchModel),
    alarm: types.maybe(types.frozen<Alarm>()),
  })
  .volatile(() => ({
    /** The cloud has taken a call for help and not said yet what became of it. */
    isAccepted: false,
    /** A call for help may have reached the cloud, though nobody knows. */
    isUncertain: false,
    isRequesting: false,
    isOutdated: false,
    questions: 0,
  }))
  .views((self) => ({
    get isAsking(): boolean {
      return self.questions > 0;
    },
    get userHasActiveAlarm(): boolean {
      if (self.isAccepted) return true;
      if (!self.alarm || describeStatus(self.alarm.status)?.isOpen === false) return false;
      // Whether or not the cloud is still asked: nobody may be kept from calling for help by an alarm of long ago.
      observeMinutes();
      const minutes = Math.trunc((Date.now() - Date.parse(self.alarm.lastUpdated)) / MINUTE);
      return !(minutes >= ALARM_LIFE_MINUTES);
    },
    get statusTranslationString(): TranslationKey | undefined {
      const status = describeStatus(self.alarm?.status);
      return status?.isOpen ? status.titleTx : undefined;
    },
  }))
  .views((self) => ({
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

    const forgetQuestions = () => {
      firstValid = asked + 1;
    };

    return {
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
          self.isAccepted = false;
          self.isUncertain = false;
          self.isOutdated = false;
          return answer;
        } finally {
          self.questions -= 1;
        }
      }),

      /** What the store knows is out of date, and so is the answer to any earlier question. */
      setOutdated(): void {
        forgetQuestions();
        self.isOutdated = true;
      },

      initializeDispatch(deviceId: string): void {
        const { getHomeOfDevice, locations } = getLocationStore(self);
        // An earlier call's camera and address are no substitute.
        self.dispatch = undefined;
        if (locations.length === 0) {
          log.warn("Location store is not initialized, cannot initialize dispatch");
          return;
        }
        // Where the camera's home has no address the user is asked for one: another home's would send help to the wrong door.
        self.dispatch = cast({ deviceId, temporaryAddress: copyAddress(getHomeOfDevice(deviceId)?.address) });
        log.info("Initialized dispatch successfully");
      },
    };
  });

interface Change {
  send: () => Promise<unknown>;
  /** Whether the cloud's news says that it was made, by whomever. */
  isDone: () => boolean;
  accept: () => void;
  /** The cloud has said nothing. */
  doubt?: () => void;
}

export const SendHelpModel = SendHelpState.actions((self) => {
  let calls = 0;
  /** The latest call for help. */
  let call: Promise<void> | undefined;

  /** Others may ask again, too, when this question fails. */
  function askAnew() {
    self.setOutdated();
    return self.getSendHelpStatus();
  }

  /** Changes something once: when the answer got lost, the cloud says whether it has heard. */
  function* bringAbout({ send, isDone, accept, doubt }: Change) {
    try {
      yield send();
    } catch (error) {
      if (isCancelledError(error)) throw error;
      if (!isRefusal(error)) doubt?.();
      // Who refuses may know that somebody else has done it already. If not, the user shouldn't wait long to hear.
      const news = isRefusal(error) ? inTime(askAnew(), PATIENCE) : askAnew();
      yield news.catch((reason: unknown) => {
        throw isCancelledError(reason) ? reason : error;
      });
      if (!isDone()) throw error;
      return;
    }
    accept();
    // What the cloud has accepted is done; from then on only the news of it can fail, and is asked for again.
    yield inTime(askAnew(), PATIENCE).catch((error: unknown) => {
      if (isCancelledError(error)) throw error;
      log.warn("The status of send help is still to come:", error);
    });
  }

  const callForHelp = flow(function* (alarm: AlarmRequest) {
    calls += 1;
    const number = calls;
    self.isRequesting = true;
    try {
      if (self.isUncertain) yield self.getSendHelpStatus();
      if (self.userHasActiveAlarm) return;
      yield* bringAbout({
        send: () => VornixSdk.createAlarmRequest(alarm),
        isDone: () => self.userHasActiveAlarm,
        accept() {
          self.alarm = undefined;
          self.isAccepted = true;
        },
        doubt() {
          self.isUncertain = true;
        },
      });
    } finally {
      if (number === calls) self.isRequesting = false;
    }
  });

  return {
    enableSendHelpOnAccount: flow(function* (enabled: boolean) {
      const profile = () => getAuthenticationStore(self).profile;
      const dateEnabled = enabled ? new Date().toISOString() : undefined;
      yield* bringAbout({
        send: () => VornixSdk.enableSendHelpOnAccount({ enabled }),
        isDone: () => profile()?.userHasSendHelpEnabled === enabled,
        accept: () => profile()?.setProfileSendHelpInfo({ enabled, dateEnabled }),
      });
    }),

    createAlarm(alarm: AlarmRequest): Promise<void> {
      if (!call || !self.isRequesting) call = callForHelp(alarm);
      return call;
    },

    cancelAlarm: flow(function* (alarmId: string) {
      yield* bringAbout({
        send: () => VornixSdk.updateAlarmStatusRequest({ status: "CANCELED" }, alarmId),
        isDone: () => self.alarm?.alarmId === alarmId && self.alarm.status === AlarmStatus.Canceled,
        accept() {
          if (self.alarm?.alarmId !== alarmId) return;
          const lastUpdated = new Date().toISOString();
          self.alarm = { ...self.alarm, status: AlarmStatus.Canceled, lastUpdated };
        },
      });
    }),

    /** One account's emergencies and address are nobody else's. */
    clearStore(): void {
      self.setOutdated();
      calls += 1;
      self.dispatch = undefined;
      self.alarm = undefined;
      self.isAccepted = false;
      self.isUncertain = false;
      self.isRequesting = false;
      self.isOutdated = false;
    },
  };
});
