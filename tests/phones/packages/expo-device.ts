/*
 * Describes a single made-up phone by fixed values. What both systems tell comes first, and the
 * part for iOS or Android is spread over it, so a field named in both places takes the system's
 * value. The model's id is given on iOS, the API level and build fingerprint on Android.
 */
import { lacking, type NativePackage } from "./types";

const PHONE = 1;

export const device: NativePackage = ({ isIos }) => ({
  expoModules: {
    ExpoDevice: {
      brand: "phone",
      deviceName: "Phone",
      deviceType: PHONE,
      deviceYearClass: 2025,
      isDevice: true,
      manufacturer: "phone",
      modelName: "Phone",
      osBuildId: "1",
      osInternalBuildId: "1",
      supportedCpuArchitectures: ["arm64"],
      totalMemory: 8e9,
      ...(isIos
        ? {
            ...lacking("designName", "osBuildFingerprint", "platformApiLevel", "productName"),
            modelId: "Phone1,1",
            osName: "iOS",
            osVersion: "18.0",
          }
        : {
            ...lacking("modelId"),
            designName: "phone",
            osBuildFingerprint: "phone",
            osName: "Android",
            osVersion: "16",
            platformApiLevel: 36,
            productName: "phone",
          }),
    },
  },
});
