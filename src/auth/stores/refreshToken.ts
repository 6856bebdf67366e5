import type { ProfileRecord } from "@/core/sdk/operations";
import { SecureStorage } from "@/core/secureStorage";

const KEY = "refreshToken";

/** What signs the last user in again. One that the phone can't read is as good as none; the storage has logged why. */
export async function readRefreshToken(): Promise<string | undefined> {
  const token = await SecureStorage.get(KEY).catch(() => undefined);
  return typeof token === "string" && token ? token : undefined;
}

export const removeRefreshToken = (): Promise<void> => SecureStorage.remove(KEY);

/**
 * Without one in the answer, an older user's token must not sign him in at the next start. A phone that can't keep it lets
 * its user in all the same: he signs in again at the next start.
 */
export async function storeRefreshToken({ lrToken }: ProfileRecord): Promise<void> {
  const stored = lrToken ? SecureStorage.set(KEY, lrToken) : removeRefreshToken();
  // The storage has logged what failed.
  await stored.catch(() => removeRefreshToken().catch(() => undefined));
}
