import { lazyScreen } from "@/core/navigation/screenStack";

export { PlainControls } from "./tabs/PlainTabView";

export const DeepTileScreen = lazyScreen(
  async () => (await import("./screens/DeepTileScreen")).DeepTileScreen,
);
export const DeepTileTimerScreen = lazyScreen(
  async () => (await import("./screens/DeepTileTimerScreen")).DeepTileTimerScreen,
);
