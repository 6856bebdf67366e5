import { emblems } from "./emblems";
import { iconsOf } from "./kit/compile";
import { marks } from "./marks";

/** The few icons on the way to the sign-in. The others come with the screens behind it. */
export const startIcons = iconsOf(marks, emblems);
