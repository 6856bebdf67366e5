/*
 * Maps a status to its picture, its texts and whether help is still open, with the phone's own
 * call statuses and the cloud's alarm statuses in one table. The lookup takes a plain string, so
 * an unlisted status gives undefined instead of throwing. The store's hasEnded relies on this: it
 * compares isOpen with false, so an alarm with an unlisted status doesn't count as ended.
 */
import type { TranslationKey } from "@/content/i18n";
import type { ImageKey } from "@/content/images";
import { AlarmStatus, CallStatus } from "./types";

interface StatusDescription {
  picture: ImageKey;
  /**
   * The store's statusTranslationString hands this out only while isOpen is true.
   */
  titleTx: TranslationKey;
  textTx: TranslationKey;
  /** Somebody is seeing to it, or is being asked to. */
  isOpen: boolean;
}

/**
 * CallStatus.Accepted has no entry of its own because it equals AlarmStatus.AlarmRequested,
 * "alarm_requested"; a second entry under that key would silently replace the first.
 */
const descriptions = new Map<string, StatusDescription>([
  [
    CallStatus.Sending,
    {
      picture: "send_help_dispatch_pending",
      titleTx: "sendHelp.requestingTitle",
      textTx: "sendHelp.requestingSubtitle",
      isOpen: true,
    },
  ],
  [
    CallStatus.Unknown,
    {
      picture: "send_help_alarm_cancel_confirm",
      titleTx: "sendHelp.unconfirmedTitle",
      textTx: "sendHelp.unconfirmedSubtitle",
      isOpen: false,
    },
  ],
  [
    CallStatus.Failed,
    {
      picture: "send_help_alarm_cancel_confirm",
      titleTx: "sendHelp.unableToContactError",
      textTx: "sendHelp.unableToContactErrorDescription",
      isOpen: false,
    },
  ],
  [
    AlarmStatus.AlarmRequested,
    {
      picture: "send_help_dispatch_pending",
      titleTx: "sendHelp.alarmRequestedTitle",
      textTx: "sendHelp.alarmRequestedSubtitle",
      isOpen: true,
    },
  ],
  [
    AlarmStatus.PsapContacted,
    {
      picture: "send_help_dispatch_pending",
      titleTx: "sendHelp.psapContactedTitle",
      textTx: "sendHelp.psapContactedSubtitle",
      isOpen: true,
    },
  ],
  [
    AlarmStatus.Closed,
    {
      picture: "send_help_alarm_resolved",
      titleTx: "sendHelp.alarmClosedTitle",
      textTx: "sendHelp.alarmClosedSubtitle",
      isOpen: false,
    },
  ],
  [
    AlarmStatus.Canceled,
    {
      picture: "send_help_alarm_is_canceled",
      titleTx: "sendHelp.alarmCanceledTitle",
      textTx: "sendHelp.alarmCanceledSubtitle",
      isOpen: false,
    },
  ],
]);

/** What there is to say of a call for help; nothing of a status that the app doesn't know. */
export const describeStatus = (status = ""): StatusDescription | undefined => descriptions.get(status);
