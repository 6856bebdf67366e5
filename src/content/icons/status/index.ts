import { appliances } from "./appliances";
import { battery } from "./battery";
import { doors } from "./doors";
import { energy } from "./energy";
import { lights } from "./lights";
import { media } from "./media";
import { petAppliances } from "./petAppliances";
import { petFood } from "./petFood";

/** Pictures of devices in their states. */
export const status = {
  ...appliances,
  ...battery,
  ...energy,
  ...doors,
  ...petFood,
  ...lights,
  ...media,
  ...petAppliances,
};
