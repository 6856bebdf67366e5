import type { View } from "@/demo-cloud/household/views";
import type { Scene } from "@/platform/scenePicture";

const NIGHT = "#27345F";
const DAWN = "#FFC08A";

/** Hours of the day with the light that they bring; in between it changes evenly. */
const hours: readonly (readonly [hour: number, night: number, dawn: number])[] = [
  [0, 1, 0],
  [5.5, 1, 0],
  [7, 0.25, 0.75],
  [8.5, 0, 0],
  [17, 0, 0],
  [19, 0.2, 0.8],
  [20.5, 0.85, 0.2],
  [21.5, 1, 0],
  [24, 1, 0],
];

const INDOORS: readonly View[] = ["living_room", "home_office", "nursery", "pet_corner"];

/** What the time of the day lays over a picture; indoors lamps make up for much of it. */
export function shadeAt(view: View, time: Date): Scene["shade"] {
  const hour = time.getHours() + time.getMinutes() / 60;
  const next = hours.findIndex(([at]) => at > hour);
  const [from, night1, dawn1] = hours[next - 1];
  const [to, night2, dawn2] = hours[next];
  const part = (hour - from) / (to - from);
  const night = night1 + (night2 - night1) * part;
  const dawn = dawn1 + (dawn2 - dawn1) * part;
  const strength = INDOORS.includes(view) ? 0.55 : 0.92;
  return night >= dawn
    ? { color: NIGHT, opacity: night * strength }
    : { color: DAWN, opacity: dawn * strength };
}
