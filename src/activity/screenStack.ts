/*
 * Registers the pages of the activity routes without loading them: each is fetched through `load`
 * when it is first needed.
 */
import { lazyScreen, type RootStack, registerScreens, type ScreensOf } from "@/core/navigation/screenStack";
import type { ActivityRoutes } from "./routes";

/**
 * A module is evaluated once however often it is imported, so the screens share one load.
 */
const load = () => import("./screens");

/** The activity tab. */
export const Activity = lazyScreen(async () => (await load()).Activity);

const screens: ScreensOf<ActivityRoutes> = {
  activity: Activity,
  sdActivity: lazyScreen(async () => (await load()).SdActivity),
  videoView: lazyScreen(async () => (await load()).ActivityVideoView),
  photoView: lazyScreen(async () => (await load()).PhotoView),
  activityRedirect: lazyScreen(async () => (await load()).ActivityRedirect),
};

export const getActivityScreenStack = (stack: RootStack) => registerScreens(stack, screens);
