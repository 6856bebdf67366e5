/*
 * Plays the live stream of a demo camera: instead of video it draws a scene worked out from the
 * clock and from what demoCameras holds for that device. ScenePicture asks for the scene through
 * `look`, while demoCameras gets a set of handlers through `watch` that take photos, record and
 * switch the talking on or off. Both ends meet in the voice object: the handlers start the
 * microphone, and its level goes into the next scene that is looked up. Finished captures pass
 * through `keep`, which saves and then frees them.
 */
import { useEffect, useRef, useState } from "react";
import { useLatest } from "@/common/useLatest";
import { VornixLogger } from "@/core/logger";
import { downloadPhoto, downloadVideo, unlinkDownloadedFile } from "@/core/media";
import { demoCameras } from "@/demo-cloud/video";
import { listenToMicrophone } from "@/platform/microphone";
import { type Capture, type Scene, ScenePicture, type SceneRecorder } from "@/platform/scenePicture";
import type { VideoSurfaceProps } from "@/platform/videoService";
import { loudnessOf } from "../music/levels";
import { sceneAt } from "./sceneAt";

const log = new VornixLogger({ name: "DemoCameras" });

/** A camera that turns sees a part of the place at a time. */
const TURNING_SPREAD = 1.5;
/** A mean deviation of this much fills the bars: people speak, they don't shout. */
const LOUD = 24;

/**
 * Put together anew on every call, so a change of aim or light shows at the next look. A device
 * without a sight gives undefined rather than an empty scene.
 */
function sceneOf(deviceId: string, voice: number | undefined): Scene | undefined {
  const sight = demoCameras.sightOf(deviceId);
  if (!sight) return undefined;
  const { view, aim, isLit, isUpsideDown, showsClock, name } = sight;
  const scene = sceneAt({ view, time: new Date(), name });
  return {
    ...scene,
    spread: demoCameras.canTurn(deviceId) ? TURNING_SPREAD : 1,
    aim,
    isLit,
    isUpsideDown,
    captions: showsClock ? scene.captions : [],
    voice,
  };
}

type Save = typeof downloadPhoto;

/**
 * The copy that `save` leaves behind is unlinked once it is no longer needed. The capture is
 * released in `finally`, so a failed save doesn't hold on to it, and the error still reaches the
 * caller.
 */
async function keep(capture: Capture, save: Save, kind: string, deviceId: string): Promise<void> {
  try {
    const { address, extension } = capture;
    unlinkDownloadedFile(await save(address, kind, demoCameras.nameOf(deviceId), extension));
  } finally {
    capture.release();
  }
}

/** The phone's microphone while the user speaks through the camera. */
function useVoice() {
  const [voice] = useState(() => {
    // Undefined means that nobody is speaking, 0 that the microphone is on but silent. It is a
    // plain variable, so new samples cause no render.
    let level: number | undefined;
    let end: (() => void) | undefined;
    let isWanted = false;
    const setOn = (on: boolean) => {
      isWanted = on;
      end?.();
      end = undefined;
      level = on ? 0 : undefined;
      if (!on) return;
      listenToMicrophone((samples) => {
        // A loudness of 12 gives 12 / 24 = 0.5; 24 and anything above it give 1.
        level = Math.min(loudnessOf(samples) / LOUD, 1);
      }).then(
        (stop) => {
          // The microphone opens some time after it was asked for. If speaking has ended by then,
          // or another start has already stored its `stop`, this one is closed at once, so no more
          // than one is kept.
          if (isWanted && !end) end = stop;
          else stop();
        },
        (error: unknown) => log.warn("The microphone can't be heard:", error),
      );
    };
    return { setOn, getLevel: () => level };
  });
  useEffect(() => () => voice.setOn(false), [voice]);
  return voice;
}

/** What a camera of the demo home sends, in the place of the maker's own view. */
export function DemoCameraSurface({
  deviceId,
  startTalkoverMuted = true,
  onTap,
  onVideoReady,
  onVideoRemoved,
  style,
}: VideoSurfaceProps) {
  const recorder = useRef<SceneRecorder>(null);
  const voice = useVoice();
  const ready = useLatest(() => {
    if (!startTalkoverMuted) voice.setOn(true);
    onVideoReady?.();
  });

  useEffect(() => {
    const picture = () => {
      if (!recorder.current) throw new Error("There is no picture");
      return recorder.current;
    };
    // The ref is emptied when the picture unmounts, so the recorder that started is remembered to
    // be the one that stops.
    let recorded: SceneRecorder | undefined;
    return demoCameras.watch(deviceId, {
      takePhoto: async () => keep(await picture().takePhoto(), downloadPhoto, "photo", deviceId),
      startRecording: () => {
        recorded = picture();
        recorded.startRecording();
      },
      // The picture may have gone since.
      stopRecording: async () =>
        keep(await (recorded ?? picture()).stopRecording(), downloadVideo, "video", deviceId),
      // These cameras hear nothing.
      setMute: () => undefined,
      setSendAudio: voice.setOn,
    });
  }, [deviceId, voice]);

  return (
    <ScenePicture
      ref={recorder}
      look={() => sceneOf(deviceId, voice.getLevel())}
      onGone={() => onVideoRemoved?.()}
      onShown={ready}
      onTap={onTap}
      style={style}
    />
  );
}
