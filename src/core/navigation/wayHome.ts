import { inSession } from "@/common/session";
import { navigationRef, openPages } from "./rootNavigation";

const isHome = () => openPages().some(({ name }) => name === "home");

/** Resolves when the way from the start or the sign-in has led home: what opened before would be swept away. */
export async function arriveHome(): Promise<void> {
  if (isHome()) return;
  let stop: (() => void) | undefined;
  try {
    await inSession(
      new Promise<void>((resolve) => {
        stop = navigationRef.addListener("state", () => isHome() && resolve());
      }),
    );
  } finally {
    stop?.();
  }
}
