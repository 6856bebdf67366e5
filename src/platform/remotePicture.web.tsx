/*
 * Draws vector and pixel pictures alike with `Image`, fitted whole into a square.
 */
import { Image } from "react-native";
import type { RemotePictureProps } from "./remotePicture";

export type { RemotePictureProps };

export const RemotePicture = ({ uri, size, testID }: RemotePictureProps) => (
  <Image resizeMode="contain" source={{ uri }} style={{ width: size, height: size }} testID={testID} />
);
