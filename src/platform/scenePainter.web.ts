/*
 * Paints a scene in layers: background and actors under the scene's zoom and turn, then light,
 * captions and voice bars in plain scene units. Pictures come from a cache of canvases drawn at
 * the pixel size needed. `paint` never waits: a picture it doesn't find starts loading, and the
 * caller paints again later or awaits `prepare` beforehand.
 */
import { pictureAddress } from "./pictureAddress.web";
import type { Scene } from "./scenePicture";

const CAPTION_SIZE = 7;
const LAMP_GLOW = "rgba(255, 244, 214, 0.26)";

type Actor = Scene["actors"][number];

interface Size {
  width: number;
  height: number;
}

/** Draws a picture once in the size in which it is needed; the browser would work it out anew for every frame. */
class Stamps {
  /**
   * A key with `undefined` is loading or has failed, which keeps `find` from starting the same
   * load for every frame. Stamps that were drawn stay as long as the painter.
   */
  private readonly stamps = new Map<string, HTMLCanvasElement | undefined>();
  private readonly loading = new Set<Promise<void>>();

  /** Nothing until the picture has loaded. */
  find(picture: Scene["background"], { width, height }: Size): HTMLCanvasElement | undefined {
    const address = pictureAddress(picture);
    if (!address) return undefined;
    // Only the width tells sizes apart, so a picture needs the same proportions wherever it is
    // used.
    const key = `${address} ${width}`;
    if (!this.stamps.has(key)) {
      this.stamps.set(key, undefined);
      const load = this.load(address, key, { width, height }).finally(() => this.loading.delete(load));
      this.loading.add(load);
    }
    return this.stamps.get(key);
  }

  /**
   * Failed loads count as done, since `load` resolves for them too; a missing picture can't block
   * `prepare` for ever.
   */
  async loaded(): Promise<void> {
    await Promise.all(this.loading);
  }

  private load(address: string, key: string, { width, height }: Size): Promise<void> {
    return new Promise((resolve) => {
      const image = new Image(width, height);
      image.onload = () => {
        const stamp = makeCanvas({ width, height });
        stamp.getContext("2d")?.drawImage(image, 0, 0, width, height);
        this.stamps.set(key, stamp);
        resolve();
      };
      image.onerror = () => {
        // Without a connection the next frame asks again.
        setTimeout(() => this.stamps.delete(key), 2000);
        resolve();
      };
      image.src = address;
    });
  }
}

export function makeCanvas({ width, height }: Size): HTMLCanvasElement {
  const canvas = document.createElement("canvas");
  canvas.width = width;
  canvas.height = height;
  return canvas;
}

export class ScenePainter {
  private readonly stamps = new Stamps();
  private readonly shade: CanvasRenderingContext2D | null;

  constructor(
    private readonly context: CanvasRenderingContext2D,
    private readonly size: Size,
    private readonly density: number,
  ) {
    // One pixel for each unit of the scene, whatever the density; `paintLight` has it enlarged as
    // it draws it.
    this.shade = makeCanvas(size).getContext("2d");
  }

  clear(): void {
    const { width, height } = this.context.canvas;
    this.context.clearRect(0, 0, width, height);
  }

  /** For whoever paints a scene once: resolves when all pictures in it are there. */
  async prepare(scene: Scene): Promise<void> {
    // Must be the scale that `paint` works out, or the stamps would lie under other keys. The
    // results of the lookups are dropped, as only the loads they start matter here.
    const scale = this.density * scene.spread;
    this.findBackground(scene, scale);
    for (const actor of scene.actors) this.findActor(actor, scale);
    await this.stamps.loaded();
  }

  private findBackground({ background }: Scene, scale: number): HTMLCanvasElement | undefined {
    const { width, height } = this.size;
    return this.stamps.find(background, { width: width * scale, height: height * scale });
  }

  private findActor({ picture, width, height }: Actor, scale: number): HTMLCanvasElement | undefined {
    // Rounded up because a canvas has whole pixels only: a width of 15 at scale 1.5 asks for 23.
    return this.stamps.find(picture, { width: Math.ceil(width * scale), height: Math.ceil(height * scale) });
  }

  /** False while the pictures are still on their way. */
  paint(scene: Scene): boolean {
    const { context, size, density } = this;
    const { width, height } = size;
    const scale = density * scene.spread;
    const background = this.findBackground(scene, scale);
    // Nothing has been drawn yet at this point, so the canvas keeps its last frame.
    if (!background) return false;

    // Replaces whatever transform an earlier frame left; from here one unit is `density` pixels.
    context.setTransform(density, 0, 0, density, 0, 0);
    context.save();
    // Half a turn about the centre: a point at x, y lands at width - x, height - y.
    if (scene.isUpsideDown) context.transform(-1, 0, 0, -1, width, height);
    // Chooses the part of the enlarged scene that shows. With spread 2 and a width of 300, an
    // `aim.x` of -1, 0 or 1 shifts it by 0, -150 or -300: left edge, middle, right edge.
    // Vertically the sign is reversed, so 1 shows the top.
    context.translate(
      (-(scene.spread - 1) * width * (1 + scene.aim.x)) / 2,
      (-(scene.spread - 1) * height * (1 - scene.aim.y)) / 2,
    );
    context.scale(scene.spread, scene.spread);
    context.drawImage(background, 0, 0, width, height);
    for (const actor of scene.actors) this.paintActor(actor, scale);
    // Ends zoom and turn, so that light and captions keep their place and stay upright.
    context.restore();

    this.paintLight(scene);
    this.paintCaptions(scene.captions);
    if (scene.voice !== undefined) this.paintVoice(scene.voice);
    return true;
  }

  private paintActor(actor: Actor, scale: number) {
    const { context } = this;
    const { x, y, width, height, isMirrored } = actor;
    const stamp = this.findActor(actor, scale);
    // Leaves the actor out of this frame only; the lookup has started its load.
    if (!stamp) return;
    context.save();
    // With x 10 and width 20, a mirrored actor has its origin at 30 and is drawn leftwards to 10.
    context.translate(isMirrored ? x + width : x, y);
    context.scale(isMirrored ? -1 : 1, 1);
    context.drawImage(stamp, 0, 0, width, height);
    context.restore();
  }

  /** The lamp takes the dark away where it shines. */
  private paintLight({ shade: { color, opacity }, isLit }: Scene): void {
    const { context, shade } = this;
    const { width, height } = this.size;
    const beam = (inner: string, outer: string) => {
      const gradient = context.createRadialGradient(
        width / 2,
        height * 0.7,
        10,
        width / 2,
        height * 0.7,
        170,
      );
      gradient.addColorStop(0, inner);
      gradient.addColorStop(1, outer);
      return gradient;
    };
    if (shade && opacity > 0) {
      // Replaces the last frame's shade entirely; otherwise a translucent colour would build up.
      shade.globalCompositeOperation = "copy";
      shade.fillStyle = color;
      shade.fillRect(0, 0, width, height);
      if (isLit) {
        // Cuts the beam out of the shade by its alpha: 0.9 goes within 10 units of the centre, 0.1
        // from 170 outwards. On the scene's own canvas this would erase the picture as well.
        shade.globalCompositeOperation = "destination-out";
        shade.fillStyle = beam("rgba(0, 0, 0, 0.9)", "rgba(0, 0, 0, 0.1)");
        shade.fillRect(0, 0, width, height);
      }
      context.globalCompositeOperation = "multiply";
      context.globalAlpha = opacity;
      context.drawImage(shade.canvas, 0, 0);
      context.globalAlpha = 1;
      context.globalCompositeOperation = "source-over";
    }
    if (!isLit) return;
    context.globalCompositeOperation = "soft-light";
    context.fillStyle = beam(LAMP_GLOW, "rgba(255, 244, 214, 0)");
    context.fillRect(0, 0, width, height);
    context.globalCompositeOperation = "source-over";
  }

  /** In the middle of the lower edge, where neither a narrow nor a round view cuts them off and no control lies. */
  private paintCaptions(captions: readonly string[]): void {
    const { context } = this;
    context.font = `600 ${CAPTION_SIZE}px ui-monospace, monospace`;
    context.lineWidth = 1.6;
    context.lineJoin = "round";
    context.strokeStyle = "rgba(0, 0, 0, 0.65)";
    context.fillStyle = "white";
    context.textAlign = "center";
    const text = captions.join("  ");
    const { width, height } = this.size;
    // The outline goes first, so that the filling covers its inner half and the letters keep their
    // full weight.
    context.strokeText(text, width / 2, height - 6);
    context.fillText(text, width / 2, height - 6);
  }

  private paintVoice(level: number): void {
    const { context } = this;
    const { width, height } = this.size;
    context.fillStyle = "white";
    for (const [bar, weight] of [0.5, 0.8, 1, 0.8, 0.5].entries()) {
      const length = 3 + 16 * weight * level;
      context.fillRect(width * 0.84 + bar * 5, height - 16 - length / 2, 3, length);
    }
  }
}
