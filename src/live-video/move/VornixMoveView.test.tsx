/*
 * Replaces the camera surface with a stub that keeps its props, then plays the surface's part by
 * calling them to check the ready and removed reports.
 */
import { act, render } from "@testing-library/react-native";
import type { VideoSurfaceProps } from "@/platform/videoService";
import { VornixMoveView } from "./VornixMoveView";

/**
 * Jest lets a mock factory use an outer variable only if its name starts with "mock".
 */
let mockSurface: VideoSurfaceProps | undefined;

jest.mock("../demo-cameras/DemoCameraSurface", () => ({
  DemoCameraSurface: (props: VideoSurfaceProps) => {
    mockSurface = props;
    return null;
  },
}));

test("a picture that showed is reported as gone when its view goes, and only once", () => {
  const heard: string[] = [];
  const { unmount } = render(
    <VornixMoveView
      deviceId="camera"
      onVideoReady={() => heard.push("ready")}
      onVideoRemoved={() => heard.push("removed")}
    />,
  );
  act(() => mockSurface?.onVideoReady?.());
  act(() => mockSurface?.onVideoRemoved?.());
  act(() => mockSurface?.onVideoReady?.());
  unmount();
  // The unmount has already reported the removal, so this late call must add nothing.
  mockSurface?.onVideoRemoved?.();
  expect(heard).toEqual(["ready", "removed", "ready", "removed"]);
});
