import { carryOut } from "@/core/attempt";
import type { Device } from "../../Device";
import { Lullabies } from "../../enums";
import type { MusicActionTranslator } from "../translators/petAndMusicTranslators";
import type { TranslatorRef } from "../useActionTranslator";

/** The lullabies of a baby monitor. Failures are passed on to the page, which tells of them. */
export function useMusicDeviceUIManager(_device: Device, translator: TranslatorRef<MusicActionTranslator>) {
  const { isMusicPlaying } = translator.current;

  return {
    isMusicPlaying,
    async toggleMusicToActionManager(): Promise<void> {
      const { current } = translator;
      const change = isMusicPlaying ? current.stopMusic() : current.playMusic(Lullabies.BRAHMS);
      await carryOut(change);
    },
  };
}
