import { usePictureFrame } from "@/common/pictureRoom";

/** Header, buttons and tabs of a camera's control page, one below the other. */
export const REST_OF_CAMERA_PAGE = 240;

/** What the control page of a camera lies in. */
export const useCameraFrame = () => usePictureFrame(REST_OF_CAMERA_PAGE);
