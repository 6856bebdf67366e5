import { buildSettings, isDevBuild } from "@/common/buildInfo";
import { fetchCode } from "@/common/fetchCode";
import type { CloudModule } from "@/core/sdk/operations";
import { DemoCloud } from "./cloud";
import { Conditions } from "./conditions";
import { demoCustomers } from "./household/customers";
import { createModule } from "./module";

export { DEMO_ACCOUNT, EMPTY_ACCOUNT, TWO_STEP_ACCOUNT } from "./household/customers";
export { favourites } from "./household/homes";
export { lendPictures } from "./household/pictures";

const cloud = new DemoCloud(() => ({ customers: demoCustomers(), due: [], codes: [] }));
const conditions = new Conditions();

/** A cloud with a household in it, for wherever the real one can't be reached. Same calls, same forms. */
export const demoCloud: CloudModule = createModule(cloud, conditions);

/** For tests: the cloud itself, and how it behaves. */
export const demoInternals = { cloud, conditions };

/** In development, and where the build's settings say so, the browser's console has `demoCloud`. */
export async function offerControls(): Promise<void> {
  if (!isDevBuild() && buildSettings.testControls !== "true") return;
  const { DemoControls } = await fetchCode(() => import("./controls"));
  Reflect.set(globalThis, "demoCloud", new DemoControls(cloud, conditions));
}
