export { Activity } from "./Activity";
export { ActivityRedirect } from "./ActivityRedirect";
export { ActivityVideoView } from "./recording/ActivityVideoView";
export { PhotoView } from "./recording/PhotoView";
export { SdActivity } from "./SdActivity";
