import type { ImageSourcePropType } from "react-native";

/** The bundler gives browsers a picture's file as an address with a size. */
export const pictureAddress = (picture: ImageSourcePropType): string | undefined =>
  typeof picture === "object" && "uri" in picture ? picture.uri : undefined;
