import type { ImageSourcePropType } from "react-native";
import { pictureAddress } from "./pictureAddress";
import type { Scene } from "./scenePicture";

/** Where a drawing that comes with the app can be loaded from in the light of some hour. Phones have it by day only. */
export const shadedPicture = async (
  picture: ImageSourcePropType,
  _shade: Scene["shade"],
): Promise<string | undefined> => pictureAddress(picture);
