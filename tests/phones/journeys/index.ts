import { allPages } from "./allPages";
import { download } from "./download";
import { longAbsence } from "./longAbsence";
import { oldLink } from "./oldLink";
import { pairByBluetooth, pairByCode } from "./pairing";
import { ring, ringAfterAbsence } from "./ring";
import { signIn } from "./signIn";
import type { Journey } from "./types";

export const journeys: Record<string, Journey> = {
  "sign-in": signIn,
  "all pages": allPages,
  "pairing by Bluetooth": pairByBluetooth,
  "pairing by a code": pairByCode,
  "a ring from a cold start": ring,
  "a ring after a long absence": ringAfterAbsence,
  "a link that once started the app": oldLink,
  "a download": download,
  "the return after a long absence": longAbsence,
};
