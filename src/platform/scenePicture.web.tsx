import { useEffect, useImperativeHandle, useRef } from "react";
import { View } from "react-native";
import { ClipRecorder, captureOf, toBlob } from "./clipRecorder.web";
import { isHandheld } from "./handheld";
import { ScenePainter } from "./scenePainter.web";
import type { ScenePictureProps } from "./scenePicture";

export type * from "./scenePicture";

export const SCENE = { width: 320, height: 180 };

/** Pixels of the picture for each unit of the scene. */
const DENSITY = 3;
/** Cameras send no more pictures in a second than that, and a phone's battery is thankful. */
const PICTURES_A_SECOND = 25;

const PICTURE = { width: "100%", height: "100%", objectFit: "contain", display: "block" } as const;

/** Draws the scene as a film, which can be photographed and recorded. */
export function ScenePicture({ onTap, style, ref, ...props }: ScenePictureProps) {
  const latest = useRef(props);
  const canvas = useRef<HTMLCanvasElement>(null);
  const recorder = useRef<ClipRecorder>(undefined);

  useEffect(() => {
    latest.current = props;
  });
  useEffect(() => {
    const context = canvas.current?.getContext("2d", { alpha: true });
    if (!context) return;
    const painter = new ScenePainter(context, SCENE, DENSITY);
    let isShown = false;
    let drawnAt = 0;
    let frame = 0;

    const draw = (now: number) => {
      frame = requestAnimationFrame(draw);
      if (now - drawnAt < 1000 / PICTURES_A_SECOND - 2) return;
      drawnAt = now;
      const seen = latest.current.look();
      // An upright screen that the picture fills cuts the captions off, and has its buttons over the rest. So has a desk's.
      const { clientWidth, clientHeight } = context.canvas;
      const isCut = clientWidth > window.innerWidth || (clientHeight >= window.innerHeight && !isHandheld());
      const scene = seen && isCut ? { ...seen, captions: [] } : seen;
      const isThere = scene !== undefined && painter.paint(scene);
      if (isThere === isShown) return;
      isShown = isThere;
      if (isThere) latest.current.onShown();
      else {
        painter.clear();
        latest.current.onGone();
      }
    };
    frame = requestAnimationFrame(draw);
    return () => {
      cancelAnimationFrame(frame);
      recorder.current?.end();
      if (isShown) latest.current.onGone();
    };
  }, []);

  useImperativeHandle(ref, () => {
    const picture = () => {
      if (!canvas.current) throw new Error("There is no picture");
      return canvas.current;
    };
    return {
      takePhoto: async () => captureOf(await toBlob(picture())),
      startRecording: () => {
        recorder.current?.end();
        recorder.current = new ClipRecorder(picture(), PICTURES_A_SECOND);
      },
      stopRecording: async () => {
        const clip = await recorder.current?.stop();
        recorder.current = undefined;
        if (!clip) throw new Error("Nothing is recorded");
        return clip;
      },
    };
  });

  return (
    <View style={style}>
      <canvas
        ref={canvas}
        height={SCENE.height * DENSITY}
        onClick={onTap}
        style={PICTURE}
        width={SCENE.width * DENSITY}
      />
    </View>
  );
}
