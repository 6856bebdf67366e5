import { demoCloud } from "@/demo-cloud";
import type { CloudModule } from "./operations";

/** Browsers have no native modules. */
export const cloudModule: CloudModule = demoCloud;

export const wrapsRefusals = false;
