import { images } from "@/content/images";
import { lendPictures } from "@/demo-cloud";
import { pictureAddress } from "@/platform/pictureAddress";

/** Gives the demo home's products the pictures that the app has of them. */
export const lendPicturesToDemoHome = () =>
  lendPictures((productName) => {
    const picture = images[`devices/placeholder_${productName.toLowerCase().replace(" ", "_")}`];
    return picture === undefined ? undefined : pictureAddress(picture);
  });
