/*
 * Pairs a button with the tutorial and holds whether it is open; the carousel stays mounted while
 * closed, which lets it finish hiding and return to its first slide.
 */
import { useState } from "react";
import { Button } from "@/components";
import type { TranslationKey } from "@/content/i18n";
import { SendHelpTutorialCarousel } from "./SendHelpTutorialCarousel";

/** Opens the tutorial over the page. */
export function TutorialButton({ tx }: { tx: TranslationKey }) {
  const [isOpen, setOpen] = useState(false);
  const close = () => setOpen(false);
  return (
    <>
      <Button preset="secondary" tx={tx} onPress={() => setOpen(true)} />
      <SendHelpTutorialCarousel visible={isOpen} onDismiss={close} onRequestClose={close} />
    </>
  );
}
