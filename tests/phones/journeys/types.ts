import type { User } from "../user";

/** What a user does after he has started the app for the first time. It rejects where he is stuck. */
export type Journey = (user: User) => Promise<void>;
