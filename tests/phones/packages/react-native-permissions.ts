/*
 * Turns the phone's record of permissions into the module's answers. Lookups only read that
 * record, while requests first let the phone ask and then read what came of it. An iPhone's
 * notifications have methods of their own, since their id isn't in the known set and the general
 * ones would call it unavailable.
 */
import type { NativePackage } from "./types";

/** Those whose handlers this build of the iPhone's app has. */
const IOS_PERMISSIONS = new Set([
  "ios.permission.BLUETOOTH",
  "ios.permission.LOCATION_WHEN_IN_USE",
  "ios.permission.MICROPHONE",
  "ios.permission.PHOTO_LIBRARY_ADD_ONLY",
]);
const IOS_NOTIFICATIONS = "ios.permission.NOTIFICATIONS";

export const permissions: NativePackage = (phone) => {
  const { isIos } = phone;
  // On Android the beginning of the id decides: "android.permission.CAMERA" and "com.android.x"
  // are known, "ios.permission.CAMERA" isn't.
  const isKnown = (id: string) => (isIos ? IOS_PERMISSIONS.has(id) : /^(com\.)?android\./.test(id));

  /** Only an iPhone says of a permission that is merely looked up whether it was refused for good. */
  const lookUp = (id: string) => {
    if (phone.permissions.get(id) === "granted") return "granted";
    return isIos && !phone.mayAsk(id) ? "blocked" : "denied";
  };
  const check = (id: string) => (isKnown(id) ? lookUp(id) : "unavailable");
  // After a request Android tells a final refusal too: denied becomes blocked once the phone may
  // not ask again. On an iPhone lookUp has said so already.
  const outcomeOf = (id: string) => (check(id) === "denied" && !phone.mayAsk(id) ? "blocked" : check(id));

  const request = async (ids: string[]) => {
    // Unknown ids aren't asked for but stay in the result as unavailable, so it keeps the order
    // and number of the given ids.
    await phone.ask(ids.filter(isKnown));
    return ids.map((id) => [id, outcomeOf(id)] as const);
  };
  const shared = {
    check: async (id: string) => check(id),
    openSettings: async () => {
      phone.opened.push("settings");
      return true;
    },
    request: async (id: string) => (await request([id]))[0][1],
  };
  const android = {
    checkMultiple: async (ids: string[]) => Object.fromEntries(ids.map((id) => [id, check(id)])),
    requestMultiple: async (ids: string[]) => Object.fromEntries(await request(ids)),
    shouldShowRequestRationale: async (id: string) =>
      phone.permissions.get(id) === "refused" && phone.mayAsk(id),
  };
  const ios = {
    checkNotifications: async () => ({ status: lookUp(IOS_NOTIFICATIONS), settings: {} }),
    requestNotifications: async () => {
      await phone.ask([IOS_NOTIFICATIONS]);
      return { status: lookUp(IOS_NOTIFICATIONS), settings: {} };
    },
  };
  return { modules: { RNPermissions: { ...shared, ...(isIos ? ios : android) } } };
};
