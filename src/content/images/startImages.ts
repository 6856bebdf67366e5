import { animations } from "./animations";
import type { Images } from "./index";
import { startStills } from "./startStills";

/** The pictures on the way to the sign-in. The others come with the screens behind it. */
export const startImages: Images = Object.assign(Object.create(null), startStills, animations);
