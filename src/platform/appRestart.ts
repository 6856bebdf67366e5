import AsyncStorage from "@react-native-async-storage/async-storage";
import { reloadAppAsync } from "expo";

const KEY = "restartedAt";
/** In milliseconds. The scripts are running again sooner. */
const LONGEST_RESTART = 10_000;

const startedAt = Date.now();

/** Starts the app's scripts anew. */
export async function restartApp(): Promise<void> {
  // A phone that can't keep it restarts the app all the same.
  await AsyncStorage.setItem(KEY, String(Date.now())).catch(() => undefined);
  await reloadAppAsync();
}

/** Whether the scripts have begun anew in a running app. The phone goes on telling them what had once opened that. */
export async function isRestarted(): Promise<boolean> {
  const restartedAt = await AsyncStorage.getItem(KEY).catch(() => null);
  return startedAt - Number(restartedAt) < LONGEST_RESTART;
}
