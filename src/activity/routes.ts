import type { Activity, SdActivity } from "./data/records";

/** What a camera recorded: an activity, with its picture if that is there already, or a file on a memory card. */
export type RecordingParams = { activity: Activity; poster?: string } | { file: SdActivity };

export interface ActivityRoutes {
  /** The activity tab as a page of its own. */
  activity: { showHeader?: boolean } | undefined;
  /** Finds an activity, or what its user has just recorded with a camera, and gives way to its clip or photo. */
  activityRedirect: { activityId: string } | { recordedWith: string };
  /** The recordings on a camera's memory card. */
  sdActivity: { vornixDeviceId: string; deviceName: string };
  videoView: RecordingParams;
  photoView: RecordingParams;
}

declare module "@/core/navigation/routes" {
  interface HomeTabs {
    /** While the list is edited, its own bar stands at the lower edge. */
    activityRoot: { isEditing?: boolean } | undefined;
  }

  interface Routes extends ActivityRoutes {}
}
