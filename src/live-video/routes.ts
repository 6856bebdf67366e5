export interface LiveViewRoutes {
  /** The picture of a camera that has no control page. */
  liveView: { vornixDeviceId: string; talkEnabled?: boolean; startMuted?: boolean };
}

declare module "@/core/navigation/routes" {
  interface Routes extends LiveViewRoutes {}
}
