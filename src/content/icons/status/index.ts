import { alarms } from "./alarms";
import { appliances } from "./appliances";
import { battery } from "./battery";
import { cameras } from "./cameras";
import { detections } from "./detections";
import { doors } from "./doors";
import { energy } from "./energy";
import { levels } from "./levels";
import { lights } from "./lights";
import { media } from "./media";
import { openings } from "./openings";
import { petAppliances } from "./petAppliances";
import { petFood } from "./petFood";
import { planning } from "./planning";
import { power } from "./power";

/** Pictures of devices in their states. */
export const status = {
  ...alarms,
  ...appliances,
  ...battery,
  ...cameras,
  ...detections,
  ...doors,
  ...energy,
  ...levels,
  ...lights,
  ...media,
  ...openings,
  ...petAppliances,
  ...petFood,
  ...planning,
  ...power,
};
