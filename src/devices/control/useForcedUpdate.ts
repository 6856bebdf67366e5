import { useEffect } from "react";
import { useLatest } from "@/common/useLatest";
import { askUntilAnswered } from "@/core/keepAsking";
import { VornixLogger } from "@/core/logger";
import { useAppNavigation } from "@/core/navigation/useAppNavigation";
import { useStores } from "@/core/rootStore";

const logger = new VornixLogger({ name: "ForcedUpdateCheckAndNavigation" });

/** Sends the user to the update screen when the cloud no longer serves this version of the app. Asks once. */
export function useForcedUpdate(): void {
  const { configStore } = useStores();
  const navigation = useAppNavigation();
  const openUpdate = useLatest(() => navigation.navigate("forceUpdate"));

  useEffect(
    () =>
      askUntilAnswered(async () => {
        await configStore.fetchAppMetadata();
        if (configStore.app_upgrade?.force_upgrade) {
          logger.info("Forcing app update");
          openUpdate();
        } else logger.info("No force update required");
      }),
    [configStore, openUpdate],
  );
}
