import { useEffect, useState } from "react";
import { Image } from "react-native";
import { VIDEO_ASPECT_RATIO } from "@/common/pictureRoom";

/** The pictures of both lenses lie above each other. */
const DUAL_LENS = { usual: 8 / 9, from: 0.5, to: 1.2 };
const ONE_LENS = { usual: VIDEO_ASPECT_RATIO, from: 1.3, to: 2.5 };

/** How wide a clip is for its height, judging by its picture, which may be a cut-out. */
export function ratioOfClip(ratioOfPicture: number | undefined, isDualLens: boolean): number {
  const { usual, from, to } = isDualLens ? DUAL_LENS : ONE_LENS;
  return ratioOfPicture && ratioOfPicture >= from && ratioOfPicture <= to ? ratioOfPicture : usual;
}

/** How wide a picture is for its height: undefined until it is known. */
export function usePictureRatio(address: string | undefined): number | undefined {
  const [ratio, setRatio] = useState<number>();
  useEffect(() => {
    if (!address) return;
    let isWanted = true;
    Image.getSize(
      address,
      (width, height) => isWanted && setRatio(width && height ? width / height : VIDEO_ASPECT_RATIO),
      () => isWanted && setRatio(VIDEO_ASPECT_RATIO),
    );
    return () => {
      isWanted = false;
    };
  }, [address]);
  return ratio;
}
