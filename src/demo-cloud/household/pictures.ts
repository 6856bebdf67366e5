import type { View } from "./views";

/** A real cloud keeps pictures on its servers. Those of the demo home come with the app, which lends them. */
interface PictureSource {
  ofProduct(productName: string): string | undefined;
  /** What a camera saw at that time. */
  ofView(view: View, taken: Date): string | undefined;
}

let source: PictureSource = { ofProduct: () => undefined, ofView: () => undefined };

export const lendPictures = (lent: PictureSource): void => {
  source = lent;
};

export const pictureOf = (productName: string): string => source.ofProduct(productName) ?? "";

export const pictureOfView = (view: View, taken: Date): string => source.ofView(view, taken) ?? "";
