import { VornixLogger } from "@/core/logger";
import { cloudModule } from "@/core/sdk/native";
import { demoCloud } from "@/demo-cloud";
import { demoCameras } from "@/demo-cloud/video";
import { linkedVideo, type VideoService } from "@/platform/videoService";

/** Where the demo cloud stands for the real one, its cameras do as well. */
export const usesDemoCameras = !linkedVideo && cloudModule === demoCloud;

/** The video module of the cameras' maker, `RNVornixMove`. A build without it has the app, but no live video. */
export const nativeMove: VideoService | undefined = usesDemoCameras ? demoCameras : linkedVideo;

if (!nativeMove) new VornixLogger({ name: "VornixMove" }).warn("Failed to load RNVornixMove module.");
