import type { Moment } from "@/demo-cloud/household/pictures";
import { filmScenes, photographScene } from "@/platform/sceneFilm";
import { someoneComesBy } from "./passers";
import { sceneAt } from "./sceneAt";

const CLIP_SECONDS = 5;

/** Somebody was there: that is what set the camera off. */
const middleOf = ({ view, time, sees }: Moment): Date => someoneComesBy(view, time, sees);

/** Photos show in small, where the camera's name and clock would be cut off. */
export const photographMoment = (moment: Moment): Promise<string> =>
  photographScene({ ...sceneAt({ ...moment, time: middleOf(moment) }), captions: [] });

export function filmMoment(moment: Moment): Promise<string> {
  const start = middleOf(moment).getTime() - (CLIP_SECONDS / 2) * 1000;
  return filmScenes((second) => sceneAt({ ...moment, time: new Date(start + second * 1000) }), CLIP_SECONDS);
}
