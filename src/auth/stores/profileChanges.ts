/*
 * Sends the user's changes of his name, password, contact phone, snooze and account to the cloud
 * and brings self.profile in line. A name shows before it is sent: savedName is the base,
 * nameChanges are the edits still open, and shownName replays them, so that fresh profiles can
 * arrive in between without undoing an edit. Phone and snooze change in the profile only after the
 * cloud has answered. Name, phone and snooze changes are reported to profiles, through which
 * readProfile also asks. Names and snoozes each have their own queue, and a request that fails
 * after a newer choice ends as cancelled.
 */
import { flow, toGenerator } from "mobx-state-tree";
import { CancelledError } from "@/common/deferred";
import { layOver } from "@/common/layOver";
import { createCloudQueue } from "@/common/queue";
import { isSessionEnded } from "@/common/session";
import { Analytics } from "@/core/analytics";
import { Fetches } from "@/core/fetches";
import { hasHost, postHostMessage } from "@/core/hostBridge";
import { isSamePhoneNumber } from "@/core/samePhoneNumber";
import type { ProfileRecord } from "@/core/sdk/operations";
import { newestOr, refusalOf } from "@/core/sdk/refusal";
import { VornixSdk } from "@/core/sdk/vornixSdk";
import { sibling } from "@/core/siblingStores";
import type { AuthenticationState } from "./authenticationState";
import { logger } from "./logger";
import { removeOwnRefreshToken, storeRefreshToken } from "./refreshToken";
import type { UserProfile } from "./types";

type Name = Pick<UserProfile, "firstName" | "lastName" | "fullName">;

const nameOf = ({ firstName, lastName, fullName }: Name): Name => ({ firstName, lastName, fullName });

const getAuthenticationStore = sibling("authenticationStore");
const getConfigStore = sibling("configStore");

/** What the signed-in user changes about himself and his account. */
export const profileChanges = (self: AuthenticationState) => {
  const profiles = new Fetches(logger);
  const namesInTurn = createCloudQueue();
  /** The name as the cloud has it, and what the user has changed of it since, the oldest first. */
  let savedName: Name = {};
  let nameChanges: ((name: Name) => Name)[] = [];
  // The latest request, compared by reference: two requests with the same minutes are still two
  // choices.
  let chosenSnooze: object | undefined;
  const snoozesInTurn = createCloudQueue();

  // With Alex Morgan saved and the edits "Sam" and "Morgane" open, this gives Sam Morgane; without
  // edits it gives the saved name.
  const shownName = () => nameChanges.reduce((name, change) => change(name), savedName);

  function showName(): void {
    if (self.profile) Object.assign(self.profile, shownName());
  }

  function setContactPhone(phoneNumber: string | undefined): void {
    profiles.noteChange();
    if (!self.profile) return;
    const isNew = !isSamePhoneNumber(self.profile.phoneNumber, phoneNumber);
    self.profile.phoneNumber = phoneNumber;
    // The same number keeps its verified flag, another one starts at false, and without a number
    // the flag is undefined.
    if (isNew) self.profile.phoneNumberVerified = phoneNumber === undefined ? undefined : false;
  }

  /** The only way to read a profile is to sign in with the refresh token once more. */
  function* readProfile() {
    const refreshToken = self.profile?.lrToken ?? "";
    const { brand } = getConfigStore(self);
    const answer = yield* toGenerator(profiles.ask(() => VornixSdk.authenticateByToken(brand, refreshToken)));
    // An answer without a token, or with an empty one, keeps the token it was asked with;
    // otherwise the next read would have none.
    const record = { ...answer, lrToken: answer.lrToken || refreshToken };
    self.takeNews(record);
    // The fresh name becomes the base and the open edits go on top again. If the cloud now says
    // Alex Reyes while Eve is waiting, the profile shows Eve Reyes.
    savedName = nameOf(record);
    showName();
    return record;
  }

  // Held before the setProfile below wraps it; looked up on self at the time of the call, the name
  // could lead back to the wrapper.
  const { setProfile } = self;

  return {
    setProfile(answer: ProfileRecord): UserProfile {
      // Read before the profile is replaced, because open edits may be shown again only on the
      // profile of the same user.
      const userId = self.profile?.vornixUser.user_id;
      const profile = setProfile(answer);
      // A session that is renewed brings the name as it was.
      if (nameChanges.length > 0 && profile.vornixUser.user_id === userId) showName();
      return profile;
    },

    readProfile: flow(readProfile),

    /** Shows the new name at once and takes it back when the cloud refuses. */
    updatePersonalDetails: flow(function* (wanted: { firstName: string; lastName: string }) {
      if (!self.profile) throw new Error("Fetch profile before attempting to update it");
      // Only without open edits is the shown name the cloud's. With some, it contains them already
      // and must not become the base.
      if (nameChanges.length === 0) savedName = nameOf(self.profile);
      const found = shownName();
      const change = (name: Name) => {
        // An edit is the difference between what was shown and what is wanted, not a whole name.
        // That lets it be replayed on a base that has changed since.
        const { firstName, lastName } = layOver(name, found, { ...found, ...wanted });
        return { firstName, lastName, fullName: `${firstName} ${lastName}` };
      };
      nameChanges.push(change);
      showName();
      /** The next name has this one in it. */
      const giveWay = () => {
        if (nameChanges.at(-1) !== change) throw new CancelledError("Another name was chosen since");
      };
      try {
        yield namesInTurn(async () => {
          giveWay();
          await newestOr<unknown>(getAuthenticationStore(self).readProfile, found).catch((error: unknown) => {
            // Who signs people in may be too busy to tell, and yet the cloud takes the name.
            if (refusalOf(error).status !== 503) throw error;
          });
          // Another name may have been chosen during the read. This edit stays in the list then,
          // and the turn of the newer one sends both at once.
          giveWay();
          const name = shownName();
          const { firstName: firstname = "", lastName: lastname = "" } = name;
          await VornixSdk.updatePersonalDetails({ firstname, lastname });
          profiles.noteChange();
          // The name as it was sent, since further edits may have joined the list while the
          // request was under way.
          savedName = name;
          // Drops this edit and the older ones sent with it, and keeps those made since: when
          // "Sam" is done, "Sam, Morgane" leaves "Morgane".
          nameChanges = nameChanges.slice(nameChanges.indexOf(change) + 1);
        });
        showName();
      } catch (error) {
        logger.log("updatePersonalDetails FAILED :(");
        // An overtaken edit throws here and so stays in the list for the next request. Only a
        // failure of the newest one goes on to give up all open edits.
        giveWay();
        nameChanges = [];
        // After the session has ended, the profile may be gone or be another user's, so no name is
        // put back on it.
        if (!isSessionEnded(error)) showName();
        throw error;
      }
      logger.log("updatePersonalDetails SUCCESS!");
      if (Analytics.initialized) {
        // Analytics gets the name the cloud has taken, not edits that are still open.
        const { firstName, lastName, fullName } = savedName;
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
      // The cloud goes first: if it refuses, the flow ends here and the profile keeps its old
      // number.
      yield VornixSdk.updatePhoneNumber({ brand, phoneNumber, withVerification });
      setContactPhone(phoneNumber);
    }),

    removeContactPhoneNumber: flow(function* () {
      yield VornixSdk.removePhoneNumber();
      setContactPhone(undefined);
    }),

    verifyContactPhoneNumber: flow(function* (brand: string, phoneNumber: string, otp: string) {
      const answer = yield* toGenerator(VornixSdk.verifyPhoneNumber({ brand, phoneNumber, otp }));
      profiles.noteChange();
      return self.setProfile({ ...answer, lrToken: answer.lrToken || self.profile?.lrToken });
    }),

    snoozeNotificationsForUser: flow(function* (request: { minutes: number; snooze: boolean }) {
      const userId = self.profile?.vornixUser.user_id;
      if (!userId) {
        logger.error("snoozeNotificationsForUser FAILED :(");
        throw new Error("No user id found");
      }
      chosenSnooze = request;
      try {
        const { successful, data } = yield* toGenerator(
          snoozesInTurn(() => VornixSdk.snoozeNotifications(request, userId)),
        );
        if (!successful || !data) throw new Error("The cloud changed nothing");
        profiles.noteChange();
        // The user may have signed out while the request was waiting; the flow then ends without
        // an error.
        if (!self.profile) return;
        self.profile.vornixUser.snooze_notifications = data.snooze;
        self.profile.vornixUser.snooze_notifications_expiration = data.expiration;
        logger.log("snoozeNotificationsForUser SUCCESS!");
      } catch (error) {
        if (chosenSnooze !== request) throw new CancelledError("Another snooze was chosen since");
        throw error;
      }
    }),

    deleteAccount: flow(function* () {
      try {
        yield VornixSdk.createAccountDeletionRequest();
        // Set once the cloud has taken the request. The sign-out handler in reactions.ts reads it
        // to choose between revoking Google access and a plain Google sign-out.
        self.isDeletingAccount = true;
        // He is being signed out. Should the app end before that, it asks him first when he comes back.
        if (self.profile) yield removeOwnRefreshToken(self.profile).catch(() => undefined);
        logger.log("deleteAccount SUCCESS!");
        return true;
      } catch (error) {
        logger.error("Failed to delete account", error);
        throw error;
      }
    }),

    cancelAccountDeletionRequest: flow(function* () {
      try {
        yield VornixSdk.cancelAccountDeletionRequest();
        self.isDeletingAccount = false;
        // Stores the token again that deleteAccount or a sign-in with a pending deletion kept out
        // of the storage, so that the next start can sign him in.
        if (self.profile) yield storeRefreshToken(self.profile, self.userPreferences.isSocialSignInUser);
        logger.log("cancelAccountDeletionRequest SUCCESS!");
        return true;
      } catch (error) {
        logger.error("cancelAccountDeletionRequest FAILED", error);
        throw error;
      }
    }),
  };
};
