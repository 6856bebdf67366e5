import { applySnapshot, cast, getSnapshot, type Instance, types } from "mobx-state-tree";
import { startSession } from "@/common/session";
import type { ProfileRecord } from "@/core/sdk/operations";
import { withSendHelpBadge } from "@/core/sendHelpBadge";
import { AccountDeletionStatus } from "./constants";
import { lastUserMark } from "./lastUser";
import { logger } from "./logger";
import { MfaDataModel, UserPreferencesModel } from "./mfa";
import { OnboardingStoreModel } from "./onboarding";
import type { MovedDevice, UserProfile } from "./types";
import { UserProfileModel } from "./userProfile";

interface Volatile {
  email: string;
  /** The phone has failed to forget a user who is gone. */
  isStillRemembered: boolean;
  /** The user wants his account deleted, which the cloud does some time later. */
  isDeletingAccount: boolean;
  movedDevicesInfo: readonly MovedDevice[];
}

/** Who is signed in and what is known of him. The files beside this one sign him in and out, and change it for him. */
export const AuthenticationState = types
  .model("AuthenticationStore", {
    attemptingContactInfo: types.optional(types.boolean, false),
    attempting: types.optional(types.boolean, false),
    profile: types.maybeNull(UserProfileModel),
    userPreferences: types.optional(UserPreferencesModel, {}),
    mfaData: types.optional(MfaDataModel, {}),
    onboarding: types.optional(OnboardingStoreModel, {}),
    attemptingLogout: types.optional(types.boolean, false),
    initialUrl: types.maybe(types.string),
  })
  .volatile(
    (): Volatile => ({
      email: "",
      isStillRemembered: false,
      isDeletingAccount: false,
      movedDevicesInfo: [],
    }),
  )
  .extend(withSendHelpBadge)
  .views((self) => ({
    get authenticated(): boolean {
      return Boolean(self.profile?.token);
    },
    get username(): string {
      return self.profile?.email ?? "";
    },
    get fullName(): string {
      return self.profile?.fullName || self.profile?.email || "";
    },
    get token(): string | undefined {
      return self.profile?.token;
    },
  }))
  .actions((self) => ({
    /** A new object each time, because others follow the profile as a whole. */
    setProfile(answer: ProfileRecord): UserProfile {
      const isSameUser = self.profile?.vornixUser.user_id === answer.vornixUser?.user_id;
      if (!self.authenticated || !isSameUser) {
        startSession();
        lastUserMark.set().catch((error: unknown) => logger.warn("Failed to note who is signed in:", error));
      }
      const profile = UserProfileModel.create(answer);
      self.profile = profile;
      self.isDeletingAccount = profile.vornixUser.account.status === AccountDeletionStatus.PENDING_DELETION;
      return profile;
    },
    /**
     * What the cloud tells of the user anew. He hasn't signed in again: the keys of his session stay, and nobody who follows
     * that hears of it.
     */
    takeNews(answer: ProfileRecord): void {
      const { profile } = self;
      if (!profile) return;
      const { cognitoProfile, token, vornixUser } = profile;
      applySnapshot(profile, {
        ...answer,
        token,
        cognitoProfile: getSnapshot(cognitoProfile),
        vornixUser: {
          ...answer.vornixUser,
          awsUserCredentials: getSnapshot(vornixUser.awsUserCredentials),
        },
      });
    },
    dropProfile(): void {
      startSession();
      self.profile = null;
    },
    reset(): void {
      startSession();
      applySnapshot(self, { attemptingLogout: self.attemptingLogout });
    },
    setMfaData(data: object): void {
      self.mfaData = cast(data);
    },
    setInitialUrl(url: string): void {
      self.initialUrl = url;
    },
    setMovedDevicesInfo(devices: readonly MovedDevice[]): void {
      self.movedDevicesInfo = devices;
    },
    _setPrimaryLocation(locationId: string): void {
      if (!self.profile) {
        throw new Error("Invariant violation: account property on profile must be defined");
      }
      self.profile.vornixUser.account.primary_location_id = locationId;
    },
  }));

export interface AuthenticationState extends Instance<typeof AuthenticationState> {}
