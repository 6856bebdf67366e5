/*
 * Gathers the journeys under names that tell what the user goes through. Each value is the
 * function itself and not a call of it, so building the table runs none of them; a journey begins
 * when it is handed a user. Steps that several journeys share, such as openCamera and beAway, stay
 * in their own modules and have no entry here.
 */
import { allPages } from "./allPages";
import { callForHelp } from "./callForHelp";
import { allowMicrophone, leaveCamera, takePhoto } from "./camera";
import { deletionQuestion } from "./deletionQuestion";
import { download, downloadFromCloud, refusedDownload } from "./download";
import { handOver } from "./handOver";
import { hastyTaps, pressWithoutFinger } from "./hastyTaps";
import { lastDeletion } from "./lastDeletion";
import { longAbsence } from "./longAbsence";
import { oldLink } from "./oldLink";
import { pairByBluetooth, pairByCode, pairWithOwnRadio } from "./pairing";
import { pausePlan } from "./plan";
import { lateRing, missedRing, ring, ringAfterAbsence } from "./ring";
import { signIn } from "./signIn";
import type { Journey } from "./types";

/**
 * Some entries return at once on one kind of phone: "a download that the phone refuses" does
 * nothing unless it is an iPhone, "a press without a finger" nothing if it is one. Their success
 * there says nothing.
 */
export const journeys: Record<string, Journey> = {
  "sign-in": signIn,
  "all pages": allPages,
  "pairing by Bluetooth": pairByBluetooth,
  "pairing by a code": pairByCode,
  "pairing with the makers' modules": pairWithOwnRadio,
  "a plan that is paused": pausePlan,
  "a ring from a cold start": ring,
  "a ring after a long absence": ringAfterAbsence,
  "a ring that was missed": missedRing,
  "a ring that arrives late": lateRing,
  "a link that once started the app": oldLink,
  "a call for help from a phone that dies": callForHelp,
  "a photo": takePhoto,
  "a camera that is left while it records": leaveCamera,
  "a camera whose user wants to be heard after all": allowMicrophone,
  "a download": download,
  "a download from a cloud": downloadFromCloud,
  "a download that the phone refuses": refusedDownload,
  "the return after a long absence": longAbsence,
  "a session that the cloud has ended": handOver,
  "the question whether to keep the account": deletionQuestion,
  "taps that go on while the pages change": hastyTaps,
  "a press without a finger": pressWithoutFinger,
  "a deletion before the phone is put away": lastDeletion,
};
