import { lazyScreen } from "@/core/navigation/screenStack";

export { DeepTileGenericHeader } from "./screens/DeepTileGenericHeader";

export const DeepTileScreen = lazyScreen(
  async () => (await import("./screens/DeepTileScreen")).DeepTileScreen,
);
export const DeepTileTimerScreen = lazyScreen(
  async () => (await import("./screens/DeepTileTimerScreen")).DeepTileTimerScreen,
);
