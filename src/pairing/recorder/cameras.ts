import type { ImageKey } from "@/content/images";
import { translate } from "@/core/i18n";

type CameraStatus = "available" | "connecting" | "not-connected";

/** A camera of a recorder, as the set-up shows it. */
export interface Channel {
  /** The name, or else the channel's number. */
  title: string | number;
  status: CameraStatus;
  /** Null for a camera that hasn't sent any yet. */
  picture?: ImageKey | null;
}

export const nameOf = ({ title }: Pick<Channel, "title">): string =>
  typeof title === "string" ? title : translate("deviceLanding.channelNumber", { channelNumber: title });

/** Until recorders tell the app of their cameras, the set-up shows these. */
export const FOUND_CHANNELS: readonly Channel[] = [
  { title: 1, status: "available", picture: "views/back_yard" },
  { title: 2, status: "available", picture: "views/front_door" },
  { title: 3, status: "available", picture: "views/living_room" },
  { title: 4, status: "available" },
  { title: 5, status: "connecting" },
  { title: 6, status: "not-connected" },
];
export const FOUND = { foundCount: 6, totalCount: 20 };

export const CHECKED_CHANNELS: readonly Channel[] = [
  { title: "Backyard", status: "available", picture: "views/back_yard" },
  { title: "Front Door", status: "available", picture: "views/front_door" },
  { title: "Living Room", status: "available", picture: "views/living_room" },
  { title: 4, status: "available", picture: null },
  { title: 5, status: "available" },
  { title: 6, status: "available" },
  { title: 7, status: "available" },
];

export const CHECKED_VIEW: ImageKey = "views/driveway";
export const RECORDER_NAME = "New Recorder";

/** How many cameras the first run has, and how many with those that the recorder finds meanwhile. */
export const FIRST_RUN = 5;
export const WHOLE_RUN = 9;

const BEGIN = 33;
const END = 75;

/** How far the header's bar is, between the page before the cameras and the one after them. */
export const progressOf = (index: number, total: number): number =>
  total > 1 ? BEGIN + ((END - BEGIN) * (index - 1)) / (total - 1) : END;
