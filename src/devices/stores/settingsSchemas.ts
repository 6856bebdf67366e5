/*
 * Fetches the settings schema of a product model when a reader first asks for it and keeps it by
 * model name. `getDeviceSettingsSchemaForModel` returns the cached schema or null, and in the
 * latter case requests the fetch that fills the map. Since the map is observable, a reader that
 * got null is told once the schema arrives. `schemaFetches` tracks the running fetches, with the
 * model name as key.
 */
import { flow, toGenerator, types } from "mobx-state-tree";
import { Fetches } from "@/core/fetches";
import { VornixLogger } from "@/core/logger";
import { VornixSdk } from "@/core/sdk/vornixSdk";
import { sibling } from "@/core/siblingStores";
import { type DeviceSettingsSchema, DeviceSettingsSchemaModel } from "../models/settingsSchema";

const getConfigStore = sibling("configStore");

const log = new VornixLogger({ name: "DevicesStoreModel" });

const SETTINGS_SCHEMA_VERSION = "2";

/** What can be set on the devices of each product, fetched when somebody first asks. */
export const SettingsSchemasModel = types
  .model("SettingsSchemas", {
    deviceSettingsSchemaMap: types.map(types.frozen<DeviceSettingsSchema>()),
  })
  .volatile(() => ({ schemaFetches: new Fetches(log) }))
  .views((self) => ({
    get attemptingSettingsModels(): readonly string[] {
      return self.schemaFetches.running;
    },
  }))
  .actions((self) => ({
    /** Tells whether the cloud has answered, be it that it has none. */
    fetchDeviceSettingsSchemaForModel: flow(function* fetchDeviceSettingsSchemaForModel(model: string) {
      // A second call for the same model doesn't wait for the first: it returns false at once,
      // which here means "no answer yet", not a failure.
      if (self.schemaFetches.isRunning(model)) {
        log.debug("Already fetching device settings for model: ", model);
        return false;
      }
      const end = self.schemaFetches.begin(model);
      const { brand } = getConfigStore(self);
      // Serves the log messages only; the request below gets its arguments separately, so changing
      // `apiEndpoint` doesn't change what is asked.
      const context = {
        brand,
        version: SETTINGS_SCHEMA_VERSION,
        apiEndpoint: `/config/settings/models/${model}/brands/${brand}/versions/${SETTINGS_SCHEMA_VERSION}`,
      };
      log.debug("Starting device settings fetch for model: ", model, context);
      try {
        const answer = yield* toGenerator(
          VornixSdk.getDeviceSettingsForBrandModelVersion(SETTINGS_SCHEMA_VERSION, model, brand),
        );
        if (answer.found > 0) {
          // Only the first document is used. If it doesn't parse, the error lands in the `catch`
          // below, nothing is cached and the result is false.
          self.deviceSettingsSchemaMap.set(model, DeviceSettingsSchemaModel.parse(answer.docs[0]));
          log.debug("Successfully cached device setting schema for model: ", model);
        } else {
          log.error("No device setting schema found for model: ", model, context);
        }
        // Also reached when nothing was found. The map stays without an entry then, so the next
        // reader of this model requests it again.
        return true;
      } catch (error) {
        // Errors end here: callers see false and never a rejected promise.
        log.error("Failed to fetch device settings schema for model: ", model, error, context);
        return false;
      } finally {
        end();
      }
    }),

    clearSettingsSchemas(): void {
      self.deviceSettingsSchemaMap.clear();
      self.schemaFetches.clear();
    },
  }))
  .views((self) => ({
    getDeviceSettingsSchemaForModel(model: string): DeviceSettingsSchema | null {
      const schema = self.deviceSettingsSchemaMap.get(model);
      if (schema) return schema;
      self.schemaFetches.request(model, () => self.fetchDeviceSettingsSchemaForModel(model));
      return null;
    },
  }));
