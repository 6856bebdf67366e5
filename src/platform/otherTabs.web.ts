/*
 * Lets tabs of one browser have different users. The shared storage lists the signed-in ids, the
 * last of which owns what else is stored there; each tab keeps its own user, with an encrypted
 * token, in its session storage. A sign-out changes both and is then told to the other tabs.
 */
import type { TabUser } from "./otherTabs";
import { decryptText, encryptText } from "./secureStore.web";

export type { TabUser } from "./otherTabs";

/** What a tab keeps of its user over a reload; it goes with the tab. */
interface KeptUser {
  userId: string;
  secret?: string;
  isSocialSignInUser?: boolean;
}

interface SignOut {
  userId: string;
  wasLast: boolean;
}

const TAB_KEY = "user";
/** The ids of those who have signed in in this browser and not out. What the shared storage holds is the last one's. */
const USERS_KEY = "users";
const NOBODY = "";

const channel = typeof BroadcastChannel === "undefined" ? undefined : new BroadcastChannel("halvo");

const readUsers = (): string[] => JSON.parse(localStorage.getItem(USERS_KEY) ?? "[]");
const writeUsers = (users: string[]) => localStorage.setItem(USERS_KEY, JSON.stringify(users));

const readTab = (): KeptUser | undefined =>
  JSON.parse(sessionStorage.getItem(TAB_KEY) ?? "null") ?? undefined;
const writeTab = (user: KeptUser) => sessionStorage.setItem(TAB_KEY, JSON.stringify(user));

/**
 * Undefined means that the shared storage holds for this tab. An empty object means that the tab
 * is apart from it but has no user to restore: the secret is missing or the user has signed out
 * elsewhere.
 */
export async function readTabUser(): Promise<Partial<TabUser> | undefined> {
  const own = readTab();
  const users = readUsers();
  if (!own || own.userId === users.at(-1)) return undefined;
  if (!own.secret || !users.includes(own.userId)) return {};
  const refreshToken = await decryptText(own.secret).catch(() => undefined);
  return { ...own, refreshToken };
}

export async function keepTabUser({ refreshToken, ...user }: TabUser, isLast: boolean): Promise<void> {
  const { userId } = user;
  const users = readUsers();
  // The last user goes to the end, any other new one to the front, where he doesn't take over the
  // shared storage.
  if (isLast) writeUsers([...users.filter((id) => id !== userId && id !== NOBODY), userId]);
  else if (!users.includes(userId)) writeUsers([userId, ...users]);
  // Encrypting takes a while. Until it is done the tab has its new user, without the former one's
  // secret.
  writeTab(user);
  if (refreshToken) writeTab({ ...user, secret: await encryptText(refreshToken) });
}

export const freeTab = (): void => writeTab({ userId: NOBODY });

export function leaveTab(): boolean {
  const users = readUsers();
  const last = users.at(-1);
  const { userId = last ?? NOBODY } = readTab() ?? {};
  const wasLast = last === undefined || userId === last;
  const others = users.filter((id) => id !== userId);
  // NOBODY keeps the end of the list taken. When b leaves [a, b], a alone would become the last
  // and be given b's storage; when a leaves, [b] is enough.
  writeUsers(wasLast ? [...others, NOBODY] : others);
  writeTab({ userId });
  if (userId) channel?.postMessage({ userId, wasLast } satisfies SignOut);
  return wasLast;
}

export function listenToOtherTabs(onSignOut: () => void): void {
  channel?.addEventListener("message", ({ data }: MessageEvent<SignOut>) => {
    const own = readTab();
    // A tab without an entry of its own lives on the last user's storage, so it goes only with
    // him.
    if (own ? own.userId === data.userId : data.wasLast) onSignOut();
  });
}
