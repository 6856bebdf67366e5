import type { ProfileRecord } from "@/core/sdk/operations";
import { SecureStorage } from "@/core/secureStorage";
import { keepTabUser, readTabUser } from "@/platform/tabUser";
import { logger } from "./logger";

const KEY = "refreshToken";

/** What signs the last user in again. One that the phone can't read is as good as none; the storage has logged why. */
export async function readRefreshToken(): Promise<string | undefined> {
  const tabUser = await readTabUser();
  if (tabUser) return tabUser.refreshToken;
  const token = await SecureStorage.get(KEY).catch(() => undefined);
  return typeof token === "string" && token ? token : undefined;
}

export const removeRefreshToken = (): Promise<void> => SecureStorage.remove(KEY);

type Keys = Pick<ProfileRecord, "lrToken"> & { vornixUser?: { user_id?: string } };

/** After a reload, a tab of a browser goes on with its own user, whoever has signed in in another one since. */
export async function keepInTab(
  { lrToken: refreshToken, vornixUser }: Keys,
  isSocialSignInUser = false,
  isLast = false,
): Promise<void> {
  const userId = vornixUser?.user_id ?? "";
  await keepTabUser({ userId, refreshToken, isSocialSignInUser }, isLast).catch((error: unknown) =>
    logger.warn("Failed to keep whose tab this is:", error),
  );
}

/** No restart signs this user in again. What another one has stored since, in another tab of the browser, stays. */
export async function removeOwnRefreshToken({ vornixUser }: Keys): Promise<void> {
  const isStored = !(await readTabUser());
  await keepInTab({ vornixUser });
  if (isStored) await removeRefreshToken();
}

/**
 * Without one in the answer, an older user's token must not sign him in at the next start. A phone that can't keep it lets
 * its user in all the same: he signs in again at the next start.
 */
export async function storeRefreshToken(keys: Keys, isSocialSignInUser = false): Promise<void> {
  const stored = keys.lrToken ? SecureStorage.set(KEY, keys.lrToken) : removeRefreshToken();
  // The storage has logged what failed.
  await stored.catch(() => removeRefreshToken().catch(() => undefined));
  await keepInTab(keys, isSocialSignInUser, true);
}
