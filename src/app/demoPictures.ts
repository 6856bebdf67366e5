import { images } from "@/content/images";
import { setTimeTaken } from "@/core/pictureTimes";
import { lendPictures } from "@/demo-cloud";
import { filmMoment, isDark, photographMoment } from "@/live-video";
import { canFilm } from "@/platform/canFilm";
import { pictureAddress } from "@/platform/pictureAddress";

/** The browser keeps it in memory, where nobody says when it was taken. */
const photograph: typeof photographMoment = async (moment) => {
  const address = await photographMoment(moment);
  setTimeTaken(address, moment.time);
  return address;
};

/** Gives the demo home the pictures that the app has of its products and of what its cameras see. */
export const lendPicturesToDemoHome = () =>
  lendPictures({
    ofProduct(productName) {
      const picture = images[`devices/placeholder_${productName.toLowerCase().replace(" ", "_")}`];
      return picture === undefined ? undefined : pictureAddress(picture);
    },
    ofView(view, taken) {
      const picture = isDark(taken) ? (`views/${view}_at_night` as const) : (`views/${view}` as const);
      const file = pictureAddress(images[picture]);
      // Two cameras may look at one place. A browser loads the file whatever follows the "#".
      const address = file && canFilm ? `${file}#${taken.getTime()}` : file;
      if (address) setTimeTaken(address, taken);
      return address;
    },
    ...(canFilm && { photographMoment: photograph, filmMoment }),
  });
