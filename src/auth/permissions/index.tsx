import { type ComponentProps, useState } from "react";
import { lazyScreen, WaitingContext } from "@/core/navigation/lazyScreen";
import type { AppPermissionOverlay as Overlay } from "./AppPermissionOverlay";

export { isPermissionOverlayDue } from "./isPermissionOverlayDue";

const LazyOverlay = lazyScreen(async () => (await import("./AppPermissionOverlay")).AppPermissionOverlay);

/** Shown once in the life of an installation, so its code comes when it is due. It stays on to ask after it closed. */
export function AppPermissionOverlay(props: ComponentProps<typeof Overlay>) {
  const [wasVisible, setWasVisible] = useState(false);
  if (props.visible && !wasVisible) setWasVisible(true);
  return (
    wasVisible && (
      <WaitingContext value={null}>
        <LazyOverlay {...props} />
      </WaitingContext>
    )
  );
}
