import { images } from "@/content/images";
import type { Moment } from "@/demo-cloud/household/pictures";
import type { View } from "@/demo-cloud/household/views";
import type { Scene } from "@/platform/scenePicture";
import { shadeAt } from "./daylight";
import { isDark } from "./isDark";
import { passersAt } from "./passers";

const twoDigits = (value: number) => String(value).padStart(2, "0");

/** As cameras write it into their pictures, wherever they are. */
function clockText(time: Date): string {
  const date = [time.getFullYear(), time.getMonth() + 1, time.getDate()].map(twoDigits).join("-");
  return `${date}  ${[time.getHours(), time.getMinutes(), time.getSeconds()].map(twoDigits).join(":")}`;
}

/** Rooms whose windows show the sky. The shade alone would leave it blue. */
const evenings: Partial<Record<View, Scene["background"]>> = {
  living_room: images["views/living_room_evening"],
  pet_corner: images["views/pet_corner_evening"],
};

/** What a camera that stands still sees, with its name and the time. */
export const sceneAt = ({ view, time, name }: Omit<Moment, "sees">): Scene => ({
  background: (isDark(time) && evenings[view]) || images[`views/${view}`],
  actors: passersAt(view, time),
  spread: 1,
  aim: { x: 0, y: 0 },
  shade: shadeAt(view, time),
  isLit: false,
  isUpsideDown: false,
  captions: [name, clockText(time)],
});
