/*
 * Decides whether a dispatch and its caller suffice for a call for help, and turns the two into
 * the request for the cloud. Both read the dispatch's temporary address, so what was checked is
 * what is sent.
 */
import type { UserProfile } from "@/auth/stores/types";
import { toDialable } from "@/core/phoneNumber";
import type { AlarmRequest } from "@/core/sdk/operations";
import { findAddressProblem } from "./addressRules";
import { type Dispatch, EmergencyServiceType } from "./types";

type Caller = Pick<UserProfile, "fullName" | "phoneNumber">;

/** An agent calls back, and somebody drives to the address: without either there is no help. */
export const canCallForHelp = (dispatch: Dispatch, caller: Caller | null): boolean =>
  Boolean(caller?.phoneNumber) && !findAddressProblem(dispatch.temporaryAddress);

/** What the agent gets to know. */
export function toAlarmRequest(dispatch: Dispatch, caller: Caller | null): AlarmRequest {
  const { deviceId, selectedEmergencyServiceType: service, temporaryAddress: address } = dispatch;
  // At most one service is true: Fire gives fire true, police and medical false. A number that
  // `toDialable` gives nothing for is sent as the profile has it.
  return {
    deviceId,
    location: {
      address: {
        line1: address.address_line_1,
        city: address.city,
        state: address.state,
        zip: address.postal_code,
      },
    },
    name: caller?.fullName,
    phone: toDialable(caller?.phoneNumber) ?? caller?.phoneNumber,
    services: {
      fire: service === EmergencyServiceType.Fire,
      police: service === EmergencyServiceType.Police,
      medical: service === EmergencyServiceType.Medical,
    },
    testAlarm: false,
  };
}
