import { useOnChange } from "@/common/useOnChange";
import { VornixLogger } from "@/core/logger";
import { useAppNavigation } from "@/core/navigation/useAppNavigation";
import { useStores } from "../useStores";

const logger = new VornixLogger({ name: "ForcedUpdateCheckAndNavigation" });

/** Sends the user to the update screen when the cloud no longer serves this version of the app. Asks once. */
export function useForcedUpdate(): void {
  const { configStore } = useStores();
  const navigation = useAppNavigation();

  useOnChange(configStore, async () => {
    try {
      await configStore.fetchAppMetadata();
      if (configStore.app_upgrade?.force_upgrade) {
        logger.info("Forcing app update");
        navigation.navigate("forceUpdate");
      } else logger.info("No force update required");
    } catch (error) {
      logger.error("Failed to check for forced update", error);
    }
  });
}
