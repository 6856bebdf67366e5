declare module "@/core/navigation/routes" {
  interface Routes {
    /** The picture of a camera that has no control page. */
    liveView: { vornixDeviceId: string; talkEnabled?: boolean; startMuted?: boolean };
  }
}

export {};
