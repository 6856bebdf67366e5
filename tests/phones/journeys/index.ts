import { allPages } from "./allPages";
import { download } from "./download";
import { longAbsence } from "./longAbsence";
import { pairByBluetooth, pairByCode } from "./pairing";
import { ring } from "./ring";
import { signIn } from "./signIn";
import type { Journey } from "./types";

export const journeys: Record<string, Journey> = {
  "sign-in": signIn,
  "all pages": allPages,
  "pairing by Bluetooth": pairByBluetooth,
  "pairing by a code": pairByCode,
  "a ring from a cold start": ring,
  "a download": download,
  "the return after a long absence": longAbsence,
};
