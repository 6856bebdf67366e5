import { flow, getSnapshot, toGenerator } from "mobx-state-tree";
import { CancelledError } from "@/common/deferred";
import { isSessionEnded } from "@/common/session";
import { Analytics } from "@/core/analytics";
import { hasHost, postHostMessage } from "@/core/hostBridge";
import { isSamePhoneNumber } from "@/core/samePhoneNumber";
import { VornixSdk } from "@/core/sdk/vornixSdk";
import type { AuthenticationState } from "./authenticationState";
import { logger } from "./logger";

interface Names {
  firstName?: string;
  lastName?: string;
  fullName?: string;
}

/** What the signed-in user changes about himself and his account. */
export const profileChanges = (self: AuthenticationState) => {
  /** The names on their way to the cloud, and the one that it has meanwhile. */
  const sentNames: Names[] = [];
  let acceptedName: Names = {};
  let chosenName: Names = {};

  function setNames({ firstName, lastName, fullName }: Names): void {
    if (self.profile) Object.assign(self.profile, { firstName, lastName, fullName });
  }

  function setContactPhone(phoneNumber: string | undefined): void {
    if (!self.profile) return;
    const isNew = !isSamePhoneNumber(self.profile.phoneNumber, phoneNumber);
    self.profile.phoneNumber = phoneNumber;
    if (isNew) self.profile.phoneNumberVerified = phoneNumber === undefined ? undefined : false;
  }

  return {
    /** Shows the new name at once and takes it back when the cloud refuses. */
    updatePersonalDetails: flow(function* ({ firstName, lastName }: { firstName: string; lastName: string }) {
      if (!self.profile) throw new Error("Fetch profile before attempting to update it");
      if (sentNames.length === 0) acceptedName = { ...getSnapshot(self.profile) };
      const fullName = `${firstName} ${lastName}`;
      const names = { firstName, lastName, fullName };
      const isNewest = () => sentNames.at(-1) === names;
      sentNames.push(names);
      chosenName = names;
      setNames(names);
      try {
        yield VornixSdk.updatePersonalDetails({ firstname: firstName, lastname: lastName });
        acceptedName = names;
        // A session that was renewed meanwhile has brought the old one back.
        if (isNewest()) setNames(names);
      } catch (error) {
        logger.log("updatePersonalDetails FAILED :(");
        if (isNewest() && !isSessionEnded(error)) setNames(acceptedName);
        if (chosenName !== names) throw new CancelledError("Another name was chosen since");
        throw error;
      } finally {
        sentNames.splice(sentNames.indexOf(names), 1);
      }
      logger.log("updatePersonalDetails SUCCESS!");
      if (Analytics.initialized) {
        Analytics.updateProfile({ Name: fullName, FirstName: firstName, LastName: lastName });
        logger.log("CleverTap profile updated with new name");
      }
      if (hasHost()) postHostMessage({ type: "state_update", data: { type: "profile" } });
    }),

    async updatePassword(passwords: { password: string; oldPassword: string }): Promise<void> {
      try {
        await VornixSdk.updatePassword(passwords);
        logger.log("updatePassword SUCCESS!");
      } catch (error) {
        logger.log("updatePassword FAILED :(");
        throw error;
      }
    },

    updateContactPhoneNumber: flow(function* (brand: string, phoneNumber: string, withVerification = true) {
      yield VornixSdk.updatePhoneNumber({ brand, phoneNumber, withVerification });
      setContactPhone(phoneNumber);
    }),

    removeContactPhoneNumber: flow(function* () {
      yield VornixSdk.removePhoneNumber();
      setContactPhone(undefined);
    }),

    verifyContactPhoneNumber: flow(function* (brand: string, phoneNumber: string, otp: string) {
      return self.setProfile(yield* toGenerator(VornixSdk.verifyPhoneNumber({ brand, phoneNumber, otp })));
    }),

    snoozeNotificationsForUser: flow(function* (request: { minutes: number; snooze: boolean }) {
      const userId = self.profile?.vornixUser.user_id;
      if (!userId) {
        logger.error("snoozeNotificationsForUser FAILED :(");
        throw new Error("No user id found");
      }
      const { successful, data } = yield* toGenerator(VornixSdk.snoozeNotifications(request, userId));
      if (!successful || !data || !self.profile) return;
      self.profile.vornixUser.snooze_notifications = data.snooze;
      self.profile.vornixUser.snooze_notifications_expiration = data.expiration;
      logger.log("snoozeNotificationsForUser SUCCESS!");
    }),

    async deleteAccount(): Promise<boolean> {
      try {
        await VornixSdk.createAccountDeletionRequest();
        logger.log("deleteAccount SUCCESS!");
        return true;
      } catch (error) {
        logger.error("Failed to delete account", error);
        throw error;
      }
    },

    async cancelAccountDeletionRequest(): Promise<boolean> {
      try {
        await VornixSdk.cancelAccountDeletionRequest();
        logger.log("cancelAccountDeletionRequest SUCCESS!");
        return true;
      } catch (error) {
        logger.error("cancelAccountDeletionRequest FAILED", error);
        throw error;
      }
    },
  };
};
