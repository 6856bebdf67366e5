/*
 * Gathers the drawings of the topic modules into one table and turns it, together with the
 * ready-made generators, into a lookup from icon name to markup generator. The spreads share one
 * flat set of names, so a name that two modules define keeps the drawing of the later spread,
 * without an error.
 */
import { actions, loading } from "./actions";
import { badges } from "./badges";
import { applianceControls } from "./controls/appliances";
import { emblems } from "./emblems";
import { general } from "./general";
import { homeAndPeople } from "./homeAndPeople";
import { iconsOf } from "./kit/compile";
import { marks } from "./marks";
import { alarms } from "./status/alarms";
import { appliances } from "./status/appliances";
import { battery } from "./status/battery";
import { cameras } from "./status/cameras";
import { detections } from "./status/detections";
import { doors } from "./status/doors";
import { energy } from "./status/energy";
import { levels } from "./status/levels";
import { lights } from "./status/lights";
import { media } from "./status/media";
import { openings } from "./status/openings";
import { petAppliances } from "./status/petAppliances";
import { petFood } from "./status/petFood";
import { planning } from "./status/planning";
import { power } from "./status/power";
import { tabBar } from "./tabBar";
import { topNav } from "./topNav";

/** Devices and their states, and what the tabs and headers show. The buttons of the control pages come with those. */
const drawings = {
  ...marks,
  ...tabBar,
  ...topNav,
  ...actions,
  ...homeAndPeople,
  ...general,
  ...badges,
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
  ...applianceControls,
};

/** Icons whose markup follows rules of its own. */
const generators = { loading, ...emblems };

/**
 * Nothing is drawn here: `iconsOf` wraps each drawing, and its picture is made at the first call.
 * The generators are merged last, so one of them would replace a drawing of the same name.
 */
export const homeIcons = iconsOf(drawings, generators);
