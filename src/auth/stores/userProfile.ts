/*
 * Models the signed-in user's profile as a mobx-state-tree tree that can be read even where the
 * cloud's answer has gaps. Nested sections are wrapped in part(), which puts an empty model in
 * place of a missing or malformed one. Views and callers can therefore follow a path such as
 * vornixUser.account.sendHelp without checking each step, though the value at its end may still be
 * undefined.
 */
import { cast, type IAnyModelType, types } from "mobx-state-tree";
import { flag, text } from "./lenient";
import { MfaDataModel } from "./mfa";
import type { UserSendHelp } from "./types";

/** A part of the cloud's answer that readers find even when the answer lacks it. */
const part = <Model extends IAnyModelType>(model: Model) =>
  types.snapshotProcessor(types.optional(model, {}), {
    // Whatever doesn't fit the model becomes undefined, and optional then builds the part from {}.
    // With account: null, account_id reads as undefined instead of throwing. This holds only while
    // every field of the model may be absent: a required one would make {} itself invalid.
    preProcessor: (value) => (model.is(value) ? value : undefined),
  });

export const CognitoProfileModel = types.model("CognitoProfileModel", { IdentityId: text, Token: text });

export const AwsUserCredentialsModel = types.model("AwsUserCredentialsModel", {
  AccessKeyId: text,
  Expiration: text,
  SecretAccessKey: text,
  SessionToken: text,
  region: text,
});

export const VornixUserSendHelpModel = types.model("VornixUserSendHelpModel", {
  enabled: flag,
  dateEnabled: text,
});

export const VornixUserMigrationModel = types.model("VornixUserMigrationModel", { status: text, date: text });

export const VornixUserAccountModel = types.model("VornixUserAccountModel", {
  account_id: text,
  owner_user_id: text,
  primary_location_id: text,
  sendHelp: part(VornixUserSendHelpModel),
  status: text,
  migrationInfo: part(VornixUserMigrationModel),
});

export const VornixUserModel = types.model("VornixUserModel", {
  account_id: text,
  user_id: text,
  awsUserCredentials: part(AwsUserCredentialsModel),
  account: part(VornixUserAccountModel),
  snooze_notifications: flag,
  snooze_notifications_expiration: text,
});

/** The signed-in user as the cloud describes him at each sign-in. Never stored: it holds the session's secrets. */
export const UserProfileModel = types
  .model("UserProfileModel", {
    brand: text,
    email: text,
    fullName: text,
    firstName: text,
    lastName: text,
    phoneNumber: text,
    phoneNumberVerified: flag,
    lrToken: text,
    token: text,
    cognitoProfile: part(CognitoProfileModel),
    vornixUser: part(VornixUserModel),
    mfaLoginInfo: part(MfaDataModel),
  })
  .views((self) => ({
    // An absent flag counts as switched off.
    get userHasSendHelpEnabled(): boolean {
      return self.vornixUser.account.sendHelp.enabled ?? false;
    },
    get accountId(): string | undefined {
      return self.vornixUser.account.account_id;
    },
  }))
  .actions((self) => ({
    // Replaces the whole part, so a field that sendHelp lacks doesn't keep its former value.
    setProfileSendHelpInfo(sendHelp: UserSendHelp): void {
      self.vornixUser.account.sendHelp = cast(sendHelp);
    },
  }));
