import { autorun } from "mobx";
import { FirebaseInitializer, setCrashAttribute } from "@/common/firebase";
import { VornixLogger } from "@/core/logger";
import type { StartStores } from "@/core/rootStore";

const logger = new VornixLogger({ name: "FirebaseServices" });
const complain = (error: unknown) => logger.error("Failed to initialize Firebase services:", error);

async function initialize({ configStore }: Pick<StartStores, "configStore">): Promise<void> {
  logger.debug("Initializing Firebase services...");
  // Crash reports tell the environment also when the configuration can't be had.
  await FirebaseInitializer.initialize().catch(complain);
  logger.debug("Firebase services initialized");
  autorun(() => void setCrashAttribute("environment", configStore.environment).catch(complain));
}

/** Nobody waits for crash reports and remote configuration; without them the defaults hold. */
export function startFirebaseServices(stores: Pick<StartStores, "configStore">): void {
  initialize(stores).catch(complain);
}
