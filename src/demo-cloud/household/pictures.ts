import type { View } from "./views";

/** Something that a camera recorded. */
export interface Moment {
  view: View;
  time: Date;
  /** The camera's name. */
  name: string;
  /** Who or what is in the picture: "person", "vehicle" or "animal". */
  sees?: string;
}

/** A real cloud keeps pictures on its servers. Those of the demo home come with the app, which lends them. */
interface PictureSource {
  ofProduct(productName: string): string | undefined;
  /** What a camera saw at that time. */
  ofView(view: View, taken: Date): string | undefined;
  /** Both are made when somebody asks for them, where the platform can draw. */
  photographMoment?(moment: Moment): Promise<string>;
  filmMoment?(moment: Moment): Promise<string>;
}

let source: PictureSource = { ofProduct: () => undefined, ofView: () => undefined };

export const lendPictures = (lent: PictureSource): void => {
  source = lent;
};

export const pictureOf = (productName: string): string => source.ofProduct(productName) ?? "";

export const pictureOfView = (view: View, taken: Date): string => source.ofView(view, taken) ?? "";

export const canFilm = (): boolean => source.filmMoment !== undefined;

/** The address of a picture of what happened, or of a clip. */
export async function recordingOf(moment: Moment, kind: "jpg" | "mp4"): Promise<string> {
  if (kind === "mp4") return (await source.filmMoment?.(moment)) ?? "";
  return source.photographMoment?.(moment) ?? pictureOfView(moment.view, moment.time);
}
