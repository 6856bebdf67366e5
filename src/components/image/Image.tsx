import {
  type ImageSourcePropType,
  type ImageURISource,
  Image as PlatformImage,
  type ImageProps as PlatformImageProps,
  StyleSheet,
  type ViewStyle,
} from "react-native";
import { type AnimationDocument, FrameAnimation, type FrameAnimationProps } from "@/platform/frameAnimation";

export type PictureSource = ImageSourcePropType | AnimationDocument;

export interface ImageProps
  extends Omit<PlatformImageProps, "source">,
    Pick<FrameAnimationProps, "progress" | "colorFilters"> {
  /** A picture of the app, `{ uri }`, or the document of a frame animation. */
  source: PictureSource | undefined;
  /** Whether a picture that was loaded before may show again without being fetched. */
  cacheable?: boolean;
}

/** Tells an animation of the theme's pictures from a still one. */
export function isAnimationDocument(source: unknown): source is AnimationDocument {
  return typeof source === "object" && source !== null && !Array.isArray(source) && !("uri" in source);
}

function isAddress(source: ImageSourcePropType): source is ImageURISource & { uri: string } {
  return typeof source === "object" && !Array.isArray(source) && typeof source.uri === "string";
}

export function Image({ source, cacheable = true, progress, colorFilters, ...rest }: ImageProps) {
  if (source === undefined) return null;
  if (isAnimationDocument(source) || (isAddress(source) && source.uri.includes("json"))) {
    const style: ViewStyle = StyleSheet.flatten(rest.style) as ViewStyle;
    return (
      <FrameAnimation
        source={source}
        autoPlay={progress === undefined}
        loop
        progress={progress}
        colorFilters={colorFilters}
        style={style}
        testID={rest.testID}
      />
    );
  }
  const fresh: ImageSourcePropType = isAddress(source) ? { ...source, cache: "reload" } : source;
  return <PlatformImage resizeMode="contain" {...rest} source={cacheable ? source : fresh} />;
}
