import { NativeModules, Platform } from "react-native";
import { buildSettings, isDevBuild } from "@/common/buildInfo";
import { demoCloud } from "@/demo-cloud";
import type { CloudModule } from "./operations";

const linked: CloudModule | undefined = NativeModules.VornixSdk ?? undefined;

if (!linked && !isDevBuild() && buildSettings.demoCloud !== "true")
  throw new Error(
    "This build lacks the native module VornixSdk, so the app can't reach the cloud. " +
      'Link the module, or build with EXPO_PUBLIC_DEMO_CLOUD="true" to run on the built-in demo cloud.',
  );

/** The cloud's native module; the demo cloud where there is none, in development or by a setting of the build. */
export const cloudModule: CloudModule = linked ?? demoCloud;

/** The iOS module puts the cloud's answer to a refused request one record deeper than the others. */
export const wrapsRefusals = linked !== undefined && Platform.OS === "ios";
