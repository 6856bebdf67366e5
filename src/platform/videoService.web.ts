import type { ComponentType } from "react";
import type { VideoService, VideoSurfaceProps } from "./videoService";

export type * from "./videoService";

// Browsers have no native modules.
export const linkedVideo: VideoService | undefined = undefined;
export const LinkedVideoSurface: ComponentType<VideoSurfaceProps> | undefined = undefined;
