import { lazyScreen, type RootStack, registerScreens } from "@/core/navigation/screenStack";

export function getLiveViewScreenStack(stack: RootStack) {
  return registerScreens(stack, {
    liveView: lazyScreen(async () => (await import("./live-view/LiveView")).LiveView),
  });
}
