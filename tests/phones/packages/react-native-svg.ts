import type { NativePackage } from "./types";

export const svg: NativePackage = () => ({
  modules: { RNSVGRenderableModule: {}, RNSVGSvgViewModule: {} },
});
