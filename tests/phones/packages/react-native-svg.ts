import type { NativePackage } from "./types";

const LOADING_MS = 50;

/** Draws nothing, but says when a picture would be there, and gives files that only have the name of one. */
export const svg: NativePackage = (_phone, app) => ({
  modules: {
    RNSVGRenderableModule: {},
    RNSVGSvgViewModule: {
      toDataURL: (_tag: number, _options: object | undefined, done: (png: string) => void) =>
        app.later(LOADING_MS, () => done(btoa("PNG"))),
    },
  },
  views: {
    RNSVGImage: { appear: (view) => app.later(LOADING_MS, () => app.tell(view, "topLoad", { source: {} })) },
  },
});
