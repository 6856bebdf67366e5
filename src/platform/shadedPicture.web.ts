import type { ImageSourcePropType } from "react-native";
import { pictureAddress } from "./pictureAddress.web";
import type { Scene } from "./scenePicture";

/** Quicker than painting: the start of the app waits for the pictures on the dashboard. */
export async function shadedPicture(
  picture: ImageSourcePropType,
  { color, opacity }: Scene["shade"],
): Promise<string | undefined> {
  const address = pictureAddress(picture);
  if (!address || opacity === 0) return address;
  const drawing = await (await fetch(address)).text();
  const shade = `<rect width="100%" height="100%" fill="${color}" opacity="${opacity}" style="mix-blend-mode:multiply"/>`;
  return `data:image/svg+xml,${encodeURIComponent(drawing.replace(/<\/svg>\s*$/, `${shade}</svg>`))}`;
}
