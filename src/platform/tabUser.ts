/** Who is signed in in one tab of a browser. */
export interface TabUser {
  userId: string;
  refreshToken?: string;
  isSocialSignInUser: boolean;
}

// On a phone the app runs once, and all that the phone keeps is of its one user.

/**
 * The tabs of a browser share its storage, and may have different users. What it holds of a user is the last one's: other
 * tabs get their own here, with nothing in it for a user who has signed out.
 */
export const readTabUser = async (): Promise<Partial<TabUser> | undefined> => undefined;

/** `isLast` says that the shared storage has been given his keys. */
export async function keepTabUser(_user: TabUser, _isLast: boolean): Promise<void> {}

/** Somebody signs in anew in this tab: what its last user does elsewhere is no matter of his. */
export function freeTab(): void {}

/** Signs the tab's user out of the other tabs too. Tells whether what the shared storage holds of a user is his. */
export const leaveTab = (): boolean => true;

/** Calls back when this tab's user has signed out in another one. */
export function listenToOtherTabs(_onSignOut: () => void): void {}
