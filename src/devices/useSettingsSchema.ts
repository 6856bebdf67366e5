import { useEffect } from "react";
import type { TranslationKey } from "@/content/i18n";
import { translate } from "@/core/i18n";
import { askUntilAnswered } from "@/core/keepAsking";
import { VornixLogger } from "@/core/logger";
import { useStores } from "@/core/rootStore";
import { Alert } from "@/platform/alert";
import type { Device } from "./Device";
import type { DeviceSettingsSchema } from "./models/settingsSchema";
import { type ComponentLoadStats, countSuccess, countTimeout, getLoadStats } from "./schemaLoadStats";

const log = new VornixLogger({ name: "useSettingsSchema" });

export const SETTINGS_SCHEMA_TIMEOUT_MS = 10_000;

/** The part of a page's navigation object that the wait for a schema needs. */
interface SettingsPageNavigation {
  addListener(event: "focus" | "blur" | "beforeRemove", listener: () => void): () => void;
  isFocused(): boolean;
  goBack(): void;
}

interface SettingsSchema {
  settingsSchema: DeviceSettingsSchema | null;
  loading: boolean;
  loadStats: ComponentLoadStats;
}

/**
 * The settings schema of a device's product, for an observing page. A page that waits in vain tells the user and goes
 * back, unless `alerts` is false.
 */
export function useSettingsSchema(
  navigation: SettingsPageNavigation,
  device: Device | undefined,
  settingNotFoundTx: TranslationKey,
  callerContext = "unknown",
  alerts = true,
): SettingsSchema {
  const { devicesStore } = useStores();
  const model = device?.model;
  const settingsSchema = (model && devicesStore.deviceSettingsSchemaMap.get(model)) || null;
  const missing = settingsSchema === null;

  useEffect(() => {
    if (!missing) countSuccess(callerContext);
  }, [missing, callerContext]);

  useEffect(() => {
    if (!missing) return;
    let timeOut: ReturnType<typeof setTimeout> | undefined;
    let stopAsking = () => {};

    const askFor = async (product: string) => {
      const isAnswered = await devicesStore.fetchDeviceSettingsSchemaForModel(product);
      if (!isAnswered) throw new Error("The settings are missing");
    };
    const giveUp = () => {
      stopAsking();
      const { successful, timeouts } = countTimeout(callerContext);
      log.error("⚠️ SETTINGS SCHEMA FETCH TIMEOUT ⚠️", {
        deviceModel: model ?? "unknown",
        brand: devicesStore.fetchBrand(),
        attemptingModels: devicesStore.attemptingSettingsModels,
        cacheSize: devicesStore.deviceSettingsSchemaMap.size,
        callerContext,
      });
      if (!alerts) return;
      const rate = `${successful}/${successful + timeouts}`;
      Alert.alert("", `${translate(settingNotFoundTx)}\n\nPage: ${callerContext}\nSuccess Rate: ${rate}`, [
        { text: translate("deviceSettings.okay"), onPress: () => navigation.goBack() },
      ]);
    };
    const stopWaiting = () => {
      clearTimeout(timeOut);
      timeOut = undefined;
      stopAsking();
    };
    const wait = () => {
      // A page that opens in front is told so as well.
      if (timeOut !== undefined) return;
      // Asked for here and not while drawing: a schema that the cloud doesn't have would be asked for without end.
      if (model) stopAsking = askUntilAnswered(() => askFor(model));
      timeOut = setTimeout(giveUp, SETTINGS_SCHEMA_TIMEOUT_MS);
    };

    const removers = [
      navigation.addListener("focus", wait),
      navigation.addListener("blur", stopWaiting),
      navigation.addListener("beforeRemove", stopWaiting),
    ];
    if (navigation.isFocused()) wait();
    return () => {
      stopWaiting();
      for (const remove of removers) remove();
    };
  }, [missing, model, devicesStore, navigation, settingNotFoundTx, callerContext, alerts]);

  return { settingsSchema, loading: missing, loadStats: getLoadStats(callerContext) };
}
