import { observable, reaction, runInAction } from "mobx";
import { ahead } from "@/common/ahead";
import { keepAsking } from "@/core/keepAsking";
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
  /** 0 while there is no configuration, or none that counts. */
  const lastFetch = observable.box(0);
  const setLastFetch = (time: number) => runInAction(() => lastFetch.set(time));

  /** None while the environment changes: one that is being left must not get the token of the next. */
  const wantedToken = () =>
    configStore.isChangingEnvironment
      ? undefined
      : getConfigToken(configStore.brand, configStore.environment);

  async function fetchConfiguration(): Promise<void> {
    logger.debug("Fetching app config...");
    const { configToken } = configStore;
    await configStore.fetchAppConfig();
    if (configStore.configToken === configToken) setLastFetch(Date.now());
  }

  const ends = [
    reaction(
      () => ({
        brand: configStore.brand,
        environment: configStore.environment,
        isSettled: !configStore.isChangingEnvironment,
      }),
      ({ brand, environment, isSettled }) => {
        if (!isSettled) return;
        logger.debug(`Environment/brand changed. Env = ${environment}, brand = ${brand}`);
        if (!wantedToken())
          logger.error(`No config token found for brand = ${brand}, environment = ${environment}`);
      },
      { fireImmediately: true },
    ),
    keepAsking({
      isMissing: () => {
        const token = wantedToken();
        return token !== undefined && token !== configStore.configToken;
      },
      ask: async () => {
        const token = wantedToken();
        if (token) await configStore.setConfigToken(token);
      },
    }),
    reaction(
      () => configStore.configToken,
      () => setLastFetch(0),
    ),
    keepAsking({
      isMissing: () => configStore.configToken !== undefined && lastFetch.get() === 0,
      ask: fetchConfiguration,
    }),
  ];

  return {
    refreshWhenStale(): void {
      if (Date.now() - lastFetch.get() > MAX_CONFIGURATION_AGE) setLastFetch(0);
    },
    dispose(): void {
      for (const end of ends) end();
    },
  };
}

/** Begins with the app, since the sign-in waits for the token and the dashboard for the rest; `AppManager` owns it. */
export const configuration = ahead(keepConfiguration);
