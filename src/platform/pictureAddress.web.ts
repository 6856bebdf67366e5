import type { ImageSourcePropType, ImageURISource } from "react-native";

/** The bundler gives browsers a file's address, with or without its size. */
export const pictureAddress = (picture: ImageSourcePropType): string | undefined =>
  typeof picture === "string" ? picture : (picture as ImageURISource).uri;
