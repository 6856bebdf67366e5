import { idleMoment } from "@/common/idleMoment";
import { lazyScreen } from "@/core/navigation/screenStack";

export { DeepTileGenericHeader } from "./screens/DeepTileGenericHeader";

export const DeepTileScreen = lazyScreen(
  async () => (await import("./screens/DeepTileScreen")).DeepTileScreen,
);
export const DeepTileTimerScreen = lazyScreen(
  async () => (await import("./screens/DeepTileTimerScreen")).DeepTileTimerScreen,
);

/** Fetches the control pages before anybody opens one, a piece at a time, so that a press on a tile needn't wait. */
export async function fetchControlPages(): Promise<void> {
  await DeepTileScreen.fetch();
  const { tabViews } = await import("./tabs/tabViews");
  for (const view of Object.values(tabViews)) {
    await idleMoment();
    await view.fetch();
  }
}
