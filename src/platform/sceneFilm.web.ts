/*
 * Draws scenes on canvases that aren't put on the page and turns them into addresses: a data
 * address for a photo, an object address for a clip. Both await `prepare` before `paint`, which
 * draws only pictures that have loaded. Photos share one canvas and painter, while each clip gets
 * its own.
 */
import { toBlob } from "./clipRecorder.web";
import { makeCanvas, ScenePainter } from "./scenePainter.web";
import { SCENE, type Scene } from "./scenePicture.web";

const PICTURES_A_SECOND = 15;
/** Pixels for each unit of the scene. */
const PHOTO_DENSITY = 2;
const CLIP_DENSITY = 2;
/** Clips are large; whoever watches one seldom needs more than those before it. */
const KEPT_CLIPS = 5;

const clips: string[] = [];

function keepClip(content: Blob): string {
  const address = URL.createObjectURL(content);
  clips.push(address);
  // The sixth clip revokes the address of the first, which can't be loaded from then on.
  if (clips.length > KEPT_CLIPS) URL.revokeObjectURL(clips.shift() ?? "");
  return address;
}

/** Unlike an object's address, it needs nobody who lets go of the picture. */
const toAddress = (picture: Blob): Promise<string> =>
  new Promise((resolve, reject) => {
    const reader = new FileReader();
    reader.onload = () => resolve(String(reader.result));
    reader.onerror = () => reject(reader.error);
    reader.readAsDataURL(picture);
  });

function makeStudio(density: number) {
  const canvas = makeCanvas({ width: SCENE.width * density, height: SCENE.height * density });
  const context = canvas.getContext("2d");
  if (!context) throw new Error("This browser can't draw");
  return { canvas, painter: new ScenePainter(context, SCENE, density) };
}

/** A picture takes longer than a frame: it waits until nothing moves on the screen, but not for ever. */
const PAINTING_MS = 30;
const PATIENCE_MS = 1000;

async function quietMoment(): Promise<void> {
  if (typeof requestIdleCallback !== "function") return;
  const end = performance.now() + PATIENCE_MS;
  const rest = () =>
    new Promise<number>((resolve) => requestIdleCallback((idle) => resolve(idle.timeRemaining())));
  // Ends at the first idle period with at least 30 ms left, or when a second is over. The clock is
  // read only between idle periods, so the wait can last somewhat longer.
  while ((await rest()) < PAINTING_MS && performance.now() < end);
}

let photoStudio: ReturnType<typeof makeStudio> | undefined;

export async function photographScene(scene: Scene): Promise<string> {
  // Kept between calls, so that later photos find the pictures their painter has already loaded.
  photoStudio ??= makeStudio(PHOTO_DENSITY);
  const { canvas, painter } = photoStudio;
  await painter.prepare(scene);
  await quietMoment();
  painter.paint(scene);
  return toAddress(await toBlob(canvas));
}

export async function filmScenes(sceneAt: (second: number) => Scene, seconds: number): Promise<string> {
  const { BufferTarget, CanvasSource, getFirstEncodableVideoCodec, Mp4OutputFormat, Output } = await import(
    "mediabunny"
  );
  const { canvas, painter } = makeStudio(CLIP_DENSITY);
  // Takes the first of the two that the browser can encode at the canvas's width and height.
  const codec = await getFirstEncodableVideoCodec(["avc", "vp9"], canvas);
  if (!codec) throw new Error("This browser can't record");
  const output = new Output({ format: new Mp4OutputFormat(), target: new BufferTarget() });
  const track = new CanvasSource(canvas, { codec, bitrate: 800_000 });
  output.addVideoTrack(track, { frameRate: PICTURES_A_SECOND });
  await output.start();
  // Two seconds give 30 frames, at 0, 1/15 and so on up to 29/15; the scene at second 2 itself
  // isn't asked for.
  for (let frame = 0; frame < seconds * PICTURES_A_SECOND; frame += 1) {
    const second = frame / PICTURES_A_SECOND;
    const scene = sceneAt(second);
    await painter.prepare(scene);
    painter.paint(scene);
    // Awaited so that the encoder can hold the loop back when it falls behind.
    await track.add(second, 1 / PICTURES_A_SECOND);
  }
  await output.finalize();
  return keepClip(new Blob([output.target.buffer ?? ""], { type: "video/mp4" }));
}
