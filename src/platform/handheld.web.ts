/** A low window on a desk, or one that is enlarged, is no phone on its side. */
export const isHandheld = (): boolean => matchMedia("(pointer: coarse)").matches;
