import { cast, types } from "mobx-state-tree";
import { LocationAddressModel } from "@/auth";
import { inTime, isCancelledError } from "@/common/deferred";
import { copyAddress } from "@/components/address/addressValues";
import { VornixLogger } from "@/core/logger";
import { returnOrOpen } from "@/core/navigation/rootNavigation";
import type { NextRoute, ParamsOf, RouteName } from "@/core/navigation/routes";
import type { AddressRecord, AlarmRequest, SendHelpStatusAnswer } from "@/core/sdk/operations";
import { isRefusal } from "@/core/sdk/refusal";
import { VornixSdk } from "@/core/sdk/vornixSdk";
import { getAuthenticationStore, getLocationStore } from "@/core/siblingStores";
import { type Alarm, AlarmModel, AlarmStatus, EmergencyServiceType } from "./types";

const log = new VornixLogger({ name: "SendHelpStore" });

const MINUTE = 60_000;
/** Without news for so long, an alarm no longer needs anybody's attention. */
const ALARM_LIFE_MINUTES = 180;
/** How long somebody who has done something waits to see what became of it. */
const PATIENCE = 5_000;

const ENDS: readonly string[] = [AlarmStatus.Canceled, AlarmStatus.Closed];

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
    /** When `alarm` was heard of, in epoch milliseconds: it ages from one answer of the cloud to the next. */
    heardAt: 0,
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
      if (!self.alarm) return false;
      const minutes = Math.trunc((self.heardAt - Date.parse(self.alarm.lastUpdated)) / MINUTE);
      return !(minutes >= ALARM_LIFE_MINUTES) && !ENDS.includes(self.alarm.status);
    },
    get statusTranslationString() {
      switch (self.alarm?.status) {
        case AlarmStatus.AlarmRequested:
          return "sendHelp.alarmRequestedTitle";
        case AlarmStatus.PsapContacted:
          return "sendHelp.psapContactedTitle";
        default:
          return undefined;
      }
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
  .actions((self) => ({
    countQuestion(change: 1 | -1): void {
      self.questions += change;
    },
    setRequesting(isRequesting: boolean): void {
      self.isRequesting = isRequesting;
    },
    setOutdated(): void {
      self.isOutdated = true;
    },
    setUncertain(): void {
      self.isUncertain = true;
    },
    /** The cloud has said how things stand. */
    setStatus({ enabled = false, dateEnabled }: SendHelpStatusAnswer, alarm: Alarm | undefined): void {
      getAuthenticationStore(self).profile?.setProfileSendHelpInfo({ enabled, dateEnabled });
      self.alarm = alarm;
      self.heardAt = Date.now();
      self.isAccepted = false;
      self.isUncertain = false;
      self.isOutdated = false;
    },
    setAccepted(): void {
      self.alarm = undefined;
      self.isAccepted = true;
    },
    setCanceled(alarmId: string): void {
      if (self.alarm?.alarmId !== alarmId) return;
      const lastUpdated = new Date().toISOString();
      self.alarm = { ...self.alarm, status: AlarmStatus.Canceled, lastUpdated };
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
  }));

export const SendHelpModel = SendHelpState.actions((self) => {
  let asked = 0;
  /** Answers to earlier questions are older than what the store knows. */
  let firstValid = 0;
  let request: Promise<void> | undefined;

  const forgetQuestions = () => {
    firstValid = asked + 1;
  };

  async function getSendHelpStatus(): Promise<SendHelpStatusAnswer> {
    asked += 1;
    const question = asked;
    self.countQuestion(1);
    try {
      const answer = await VornixSdk.getSendHelpStatus();
      const { alarm, device_id: deviceId } = answer.alarmInfo ?? {};
      const known = alarm && { ...AlarmModel.parse(alarm), deviceId };
      if (question >= firstValid) {
        firstValid = question;
        self.setStatus(answer, known);
      }
      return answer;
    } finally {
      self.countQuestion(-1);
    }
  }

  /** What the store knows is out of date, and so is the answer to any earlier question. */
  function askAnew(): Promise<SendHelpStatusAnswer> {
    forgetQuestions();
    const answer = getSendHelpStatus();
    // From here on others may ask again, when this question fails.
    self.setOutdated();
    return answer;
  }

  /** What the cloud has accepted is done; from then on only the news of it can fail, and is asked for again. */
  async function refresh(): Promise<void> {
    await inTime(askAnew(), PATIENCE).catch((error: unknown) => {
      if (isCancelledError(error)) throw error;
      log.warn("The status of send help is still to come:", error);
    });
  }

  /** Changes something once: when the answer got lost, the cloud says whether it has heard. */
  async function bringAbout(
    change: () => Promise<unknown>,
    { isDone, accept }: { isDone: () => boolean; accept: () => void },
  ): Promise<void> {
    try {
      await change();
    } catch (error) {
      if (isCancelledError(error)) throw error;
      // Who refuses may know that somebody else has done it already. If not, the user shouldn't wait long to hear.
      const news = isRefusal(error) ? inTime(askAnew(), PATIENCE) : askAnew();
      await news.catch((reason: unknown) => {
        throw isCancelledError(reason) ? reason : error;
      });
      if (!isDone()) throw error;
      return;
    }
    accept();
    await refresh();
  }

  async function callForHelp(alarm: AlarmRequest): Promise<void> {
    if (self.isUncertain) await getSendHelpStatus();
    if (self.userHasActiveAlarm) return;
    await bringAbout(
      () =>
        VornixSdk.createAlarmRequest(alarm).catch((error: unknown) => {
          if (!isCancelledError(error) && !isRefusal(error)) self.setUncertain();
          throw error;
        }),
      { isDone: () => self.userHasActiveAlarm, accept: self.setAccepted },
    );
  }

  return {
    getSendHelpStatus,

    async enableSendHelpOnAccount(enabled: boolean): Promise<void> {
      const profile = () => getAuthenticationStore(self).profile;
      await bringAbout(() => VornixSdk.enableSendHelpOnAccount({ enabled }), {
        isDone: () => profile()?.userHasSendHelpEnabled === enabled,
        accept: () =>
          profile()?.setProfileSendHelpInfo({
            enabled,
            dateEnabled: enabled ? new Date().toISOString() : undefined,
          }),
      });
    },

    createAlarm(alarm: AlarmRequest): Promise<void> {
      if (request) return request;
      self.setRequesting(true);
      const running = callForHelp(alarm).finally(() => {
        if (request !== running) return;
        request = undefined;
        self.setRequesting(false);
      });
      request = running;
      return running;
    },

    cancelAlarm: (alarmId: string): Promise<void> =>
      bringAbout(() => VornixSdk.updateAlarmStatusRequest({ status: "CANCELED" }, alarmId), {
        isDone: () => self.alarm?.alarmId === alarmId && self.alarm.status === AlarmStatus.Canceled,
        accept: () => self.setCanceled(alarmId),
      }),

    /** One account's emergencies and address are nobody else's. */
    clearStore(): void {
      forgetQuestions();
      request = undefined;
      self.dispatch = undefined;
      self.alarm = undefined;
      self.isAccepted = false;
      self.isUncertain = false;
      self.isRequesting = false;
      self.isOutdated = false;
    },
  };
});
