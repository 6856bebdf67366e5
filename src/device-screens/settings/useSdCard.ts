/*
 * Holds what a page needs to know of a camera's memory card: its last known contents, whether work
 * is under way, and a function to format it. Coming online or getting another device starts a
 * reading, and formatting ends with one too.
 */
import { useCallback, useEffect, useRef, useState } from "react";
import { isCancelledError } from "@/common/deferred";
import { useIsMounted } from "@/common/useIsMounted";
import { number, type Read, record, texts } from "@/core/cloudRecords";
import { VornixLogger } from "@/core/logger";
import { tellFailure } from "@/core/tellFailure";
import type { Device } from "@/devices";

const log = new VornixLogger({ name: "DeviceSdCard" });

const SdCardModel = record({ used: number, size: number, images: texts, videos: texts });
export type SdCard = Read<typeof SdCardModel>;

/** A camera without a card answers with nothing, or with a record of nothing. */
function readCard(answer: unknown): SdCard | undefined {
  const isCard = typeof answer === "object" && answer !== null && Object.keys(answer).length > 0;
  return isCard ? SdCardModel.parse(answer) : undefined;
}

/** The memory card of a camera, read whenever the phone has a connection to it. */
export function useSdCard(device: Device | undefined, isOffline: boolean) {
  const isMounted = useIsMounted();
  const [card, setCard] = useState<SdCard>();
  const [isBusy, setBusy] = useState(false);
  /** Only the newest answer counts. */
  const reading = useRef(0);

  const read = useCallback(async () => {
    if (!device) return;
    reading.current += 1;
    const turn = reading.current;
    // If a second reading starts during the first, the counter is 2 while the first one's turn is
    // 1, so the first neither sets the card nor ends the busy state.
    const isCurrent = () => isMounted() && turn === reading.current;
    setBusy(true);
    log.debug("Fetching sd card info");
    try {
      const answer = readCard(await device.getSdCardInfo());
      if (isCurrent()) setCard(answer);
    } catch (error) {
      // A failed reading leaves the card from the last successful one in place.
      log.error("Unable to get sd card info due to: ", error);
    }
    if (isCurrent()) setBusy(false);
  }, [device, isMounted]);

  useEffect(() => {
    if (!isOffline) void read();
  }, [isOffline, read]);

  const format = async () => {
    setBusy(true);
    try {
      if (!device) throw new Error("No device to format");
      await device.formatSdCard();
    } catch (error) {
      if (isCancelledError(error)) return;
      tellFailure(error, { titleTx: "deviceSdCard.error", logged: "Unable to format sd card due to: ", log });
    }
    // Reached after a reported failure as well, so the page shows what the camera says now and not
    // what was hoped for.
    if (isMounted()) await read();
  };

  return { card, isBusy, format };
}
