import { fixedId } from "../ids";
import type { DeviceRecord } from "../state";

interface Scene {
  sky: string;
  ground: string;
  /** Outlines of what stands there, dark against the light. */
  shapes: string;
}

const scenes: Scene[] = [
  {
    sky: "#F3D9B8,#C98F62",
    ground: "#8A5A3C",
    shapes: "M30 120h110v-34q0-12 12-12h-134q12 0 12 12zM220 120V50h50v70zM238 50l7-26 7 26z",
  },
  {
    sky: "#BFD9EA,#8FB4CC",
    ground: "#6E8F5C",
    shapes:
      "M40 120V78l45-30 45 30v42zM210 120V96h-14l30-56 30 56h-14v24zM262 120v-18h-10l22-40 22 40h-10v18z",
  },
  {
    sky: "#2E3F5C,#6E7FA0",
    ground: "#26324A",
    shapes: "M30 120V60h90v60zM170 120v-20q10-24 34-24h30q24 0 34 24h14v20z",
  },
];

/** A small drawing of what a camera would see, the same for the same camera. */
export function thumbnail({ vornixDeviceId }: DeviceRecord): string {
  const { sky, ground, shapes } =
    scenes[Number.parseInt(fixedId(vornixDeviceId).slice(2, 6), 16) % scenes.length] ?? scenes[0];
  const [top, bottom] = sky.split(",");
  const svg =
    '<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 320 180" preserveAspectRatio="xMidYMid slice">' +
    `<linearGradient id="s" x2="0" y2="1"><stop stop-color="${top}"/><stop offset="1" stop-color="${bottom}"/></linearGradient>` +
    `<path fill="url(#s)" d="M0 0h320v180H0z"/><path fill="${ground}" d="M0 118h320v62H0z"/>` +
    `<path fill="#1B2430" fill-opacity=".55" d="${shapes}"/></svg>`;
  return `data:image/svg+xml;utf8,${encodeURIComponent(svg)}`;
}
