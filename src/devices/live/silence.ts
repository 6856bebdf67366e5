import { autorun } from "mobx";
import { setHomeOutdated } from "@/common/outdated";
import { getLiveChannel } from "@/common/websocketManager";
import type { DeviceLayerRoot } from "../stores/types";

/** While the live channel is closed the devices are asked for twice a minute. */
const PATIENCE_MS = 45_000;
/** A channel that opens again needs a moment. */
const OPENING_MS = 10_000;

/** Notices when neither the live channel nor an answer tells how the home is. Returns a function that ends it. */
export function watchForSilence({ authenticationStore, devicesStore }: DeviceLayerRoot): () => void {
  let timer: ReturnType<typeof setTimeout> | undefined;
  const endWatch = autorun(() => {
    clearTimeout(timer);
    const { deviceListAskedAt } = devicesStore;
    const channel = getLiveChannel();
    if (!authenticationStore.authenticated) {
      setHomeOutdated(false);
    } else if (channel) {
      const { isOpen, since } = channel;
      const silence = Date.now() - Math.max(since, deviceListAskedAt);
      // What happened while the channel was closed is in the first list after it.
      if (isOpen ? deviceListAskedAt >= since : silence < PATIENCE_MS) setHomeOutdated(false);
      if (!isOpen)
        timer = setTimeout(() => setHomeOutdated(true), Math.max(PATIENCE_MS - silence, OPENING_MS));
    }
  });
  return () => {
    endWatch();
    clearTimeout(timer);
  };
}
