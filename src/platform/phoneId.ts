import * as Application from "expo-application";
import { Platform } from "react-native";

/** Tells this phone from the user's others. */
export async function getPhoneId(): Promise<string> {
  if (Platform.OS === "android") return Application.getAndroidId();
  return (await Application.getIosIdForVendorAsync()) ?? "";
}
