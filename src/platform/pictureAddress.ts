import { Image, type ImageSourcePropType } from "react-native";

/** Where a picture that comes with the app can be loaded from. */
export const pictureAddress = (picture: ImageSourcePropType): string | undefined =>
  Image.resolveAssetSource(picture)?.uri;
