import { actions, loading } from "./actions";
import { badges } from "./badges";
import { bands } from "./bands";
import { applianceControls } from "./controls/appliances";
import { cameraControls } from "./controls/camera";
import { lightControls } from "./controls/lights";
import { outletControls } from "./controls/outlets";
import { emblems } from "./emblems";
import { general } from "./general";
import { homeAndPeople } from "./homeAndPeople";
import { compile, type IconGenerator, named } from "./kit/compile";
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

/** One drawing for each name, made when it is first needed. */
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
  ...cameraControls,
  ...outletControls,
  ...lightControls,
  ...applianceControls,
};

/** Icons whose markup follows rules of its own. */
const generators = { loading, ...emblems, ...bands };

export type IconName = keyof typeof drawings | keyof typeof generators;

export const icons: Readonly<Record<IconName, IconGenerator>> = Object.assign(
  // No prototype: a name from data such as "constructor" must find nothing.
  Object.create(null),
  Object.fromEntries([
    ...Object.entries(drawings).map(([name, draw]) => [name, named(name, compile(draw))]),
    ...Object.entries(generators).map(([name, generate]) => [name, named(name, generate)]),
  ]),
);
