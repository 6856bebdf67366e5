import type { Capture } from "./scenePicture";

/** In the order of preference: whoever can play only one of them plays the first. */
const FORMATS = [
  { type: "video/mp4;codecs=avc1.42E01E", extension: "mp4" },
  { type: "video/mp4;codecs=vp9", extension: "mp4" },
  { type: "video/webm;codecs=vp9", extension: "webm" },
  { type: "video/webm", extension: "webm" },
];

export function captureOf(content: Blob, extension = "jpg"): Capture {
  const address = URL.createObjectURL(content);
  return { address, extension, release: () => URL.revokeObjectURL(address) };
}

export const toBlob = (canvas: HTMLCanvasElement): Promise<Blob> =>
  new Promise((resolve, reject) => {
    const take = (photo: Blob | null) => (photo ? resolve(photo) : reject(new Error("The picture is empty")));
    canvas.toBlob(take, "image/jpeg", 0.92);
  });

/** Records what a canvas shows, from now on. */
export class ClipRecorder {
  private readonly format = FORMATS.find(({ type }) => MediaRecorder.isTypeSupported(type));
  private readonly recorder: MediaRecorder;
  private readonly parts: Blob[] = [];
  private readonly ended: Promise<unknown>;

  constructor(canvas: HTMLCanvasElement, picturesASecond: number) {
    if (!this.format) throw new Error("This browser can't record");
    this.recorder = new MediaRecorder(canvas.captureStream(picturesASecond), { mimeType: this.format.type });
    this.recorder.ondataavailable = ({ data }) => this.parts.push(data);
    this.ended = new Promise((resolve) => {
      this.recorder.onstop = resolve;
    });
    this.recorder.start();
  }

  /** Takes no more pictures; the clip is there for whoever asks for it. */
  end(): void {
    if (this.recorder.state !== "inactive") this.recorder.stop();
    for (const track of this.recorder.stream.getTracks()) track.stop();
  }

  async stop(): Promise<Capture> {
    this.end();
    await this.ended;
    return captureOf(new Blob(this.parts, { type: this.recorder.mimeType }), this.format?.extension);
  }
}
