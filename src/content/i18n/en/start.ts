import { common } from "./common";
import { signIn } from "./signIn";

/** The texts on the way to the sign-in. The others come with the screens behind it. */
export const start = { ...common, ...signIn };
