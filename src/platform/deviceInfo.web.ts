/** The build writes the app's configuration here. */
const { version = "" }: { version?: string } = JSON.parse(process.env.APP_MANIFEST ?? "{}");

export const getAppVersion = (): string => version;

/** A browser always runs the newest one, whatever its number. */
export const getBuildNumber = (): string => "web";

export const operatingSystem: "android" | "ios" = "android";

export const operatingSystemVersion = "";

export const isTablet = false;

export async function isEmulator(): Promise<boolean> {
  return false;
}
