import { reaction } from "mobx";
import { VornixLogger } from "@/core/logger";
import type { StartStores } from "@/core/rootStore";

const logger = new VornixLogger({ name: "AppManager" });

const MAX_CONFIGURATION_AGE = 86_400_000;

export type GetConfigToken = (brand: string, environment: string) => string | undefined;

/** Keeps the brand's configuration: the right token for the cloud, then what the cloud says, once a day anew. */
export function keepConfiguration(
  { configStore }: Pick<StartStores, "configStore">,
  getConfigToken: GetConfigToken,
) {
  let lastFetch = 0;

  async function fetchConfiguration(): Promise<void> {
    logger.debug("Fetching app config...");
    try {
      await configStore.fetchAppConfig();
      lastFetch = Date.now();
    } catch {
      // The store has logged it; the next return to the app tries again.
    }
  }

  const endTokens = reaction(
    () => ({
      brand: configStore.brand,
      environment: configStore.environment,
      isSettled: !configStore.isChangingEnvironment,
    }),
    ({ brand, environment, isSettled }) => {
      // A token for an environment that is being left would reach the next one.
      if (!isSettled) return;
      logger.debug(`Environment/brand changed. Env = ${environment}, brand = ${brand}`);
      const token = getConfigToken(brand, environment);
      if (token) configStore.setConfigToken(token).catch(() => undefined);
      else logger.error(`No config token found for brand = ${brand}, environment = ${environment}`);
    },
    { fireImmediately: true },
  );

  const endFetches = reaction(
    () => configStore.configToken,
    (token) => {
      lastFetch = 0;
      if (token) void fetchConfiguration();
    },
    { fireImmediately: true },
  );

  return {
    refreshWhenStale(): void {
      if (Date.now() - lastFetch > MAX_CONFIGURATION_AGE) void fetchConfiguration();
    },
    dispose(): void {
      endTokens();
      endFetches();
    },
  };
}
