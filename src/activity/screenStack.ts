import { lazyScreen, type RootStack, registerScreens } from "@/core/navigation/screenStack";

const load = () => import("./screens");

/** The activity tab. */
export const Activity = lazyScreen(async () => (await load()).Activity);

export const getActivityScreenStack = (stack: RootStack) =>
  registerScreens(stack, {
    activity: Activity,
    sdActivity: lazyScreen(async () => (await load()).SdActivity),
    videoView: lazyScreen(async () => (await load()).ActivityVideoView),
    photoView: lazyScreen(async () => (await load()).PhotoView),
    activityRedirect: lazyScreen(async () => (await load()).ActivityRedirect),
  });
