import { decryptText, encryptText } from "./secureStore.web";
import { openTabChannel } from "./tabs.web";
import type { TabUser } from "./tabUser";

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

let tellOthers: ((signOut: SignOut) => void) | undefined;

/** A browser may have no room left, or keep nothing for its pages. That stops nobody who signs in or out. */
function read<Value>(storage: "localStorage" | "sessionStorage", key: string): Value | undefined {
  try {
    return JSON.parse(window[storage].getItem(key) ?? "null") ?? undefined;
  } catch {
    return undefined;
  }
}

function write(storage: "localStorage" | "sessionStorage", key: string, value: object): void {
  try {
    window[storage].setItem(key, JSON.stringify(value));
  } catch {
    // After a reload its user signs in anew.
  }
}

const readUsers = () => read<string[]>("localStorage", USERS_KEY) ?? [];
const writeUsers = (users: string[]) => write("localStorage", USERS_KEY, users);

const readTab = () => read<KeptUser>("sessionStorage", TAB_KEY);
const writeTab = (user: KeptUser) => write("sessionStorage", TAB_KEY, user);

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
  if (isLast) writeUsers([...users.filter((id) => id !== userId && id !== NOBODY), userId]);
  else if (!users.includes(userId)) writeUsers([userId, ...users]);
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
  writeUsers(wasLast ? [...others, NOBODY] : others);
  writeTab({ userId });
  if (userId) tellOthers?.({ userId, wasLast });
  return wasLast;
}

export function listenToOtherTabs(onSignOut: () => void): void {
  tellOthers = openTabChannel("halvo", ({ userId, wasLast }) => {
    const own = readTab();
    if (own ? own.userId === userId : wasLast) onSignOut();
  });
}
