import { type Ref, useEffect, useImperativeHandle, useRef, useState } from "react";
import {
  Image,
  type ImageSourcePropType,
  Pressable,
  type StyleProp,
  StyleSheet,
  Text,
  View,
  type ViewStyle,
} from "react-native";
import { keepPicture } from "./files";
import { SceneStill } from "./sceneStill";

/** The size of a scene in its own units. */
export const SCENE = { width: 320, height: 180 };

interface Actor {
  picture: ImageSourcePropType;
  x: number;
  y: number;
  width: number;
  height: number;
  /** On the way to the left. */
  isMirrored: boolean;
}

/** A moment in front of a camera. */
export interface Scene {
  background: ImageSourcePropType;
  actors: readonly Actor[];
  /** How much larger the place is than what the camera sees of it, and where it looks: from -1 to 1 each way. */
  spread: number;
  aim: { x: number; y: number };
  shade: { color: string; opacity: number };
  /** The camera's own lamp. */
  isLit: boolean;
  isUpsideDown: boolean;
  captions: readonly string[];
  /** How loud the voice is that the camera plays, from 0 to 1. */
  voice?: number;
}

/** A finished photo or clip. */
export interface Capture {
  /** Where it can be loaded from until `release`. */
  address: string;
  extension: string;
  release(): void;
}

export interface SceneRecorder {
  takePhoto(): Promise<Capture>;
  startRecording(): void;
  stopRecording(): Promise<Capture>;
}

export interface ScenePictureProps {
  /** What there is to see now; nothing while no picture comes. */
  look: () => Scene | undefined;
  onShown: () => void;
  onGone: () => void;
  onTap?: () => void;
  style?: StyleProp<ViewStyle>;
  ref?: Ref<SceneRecorder>;
}

const REDRAW_MS = 200;
const HALF = 0.5;
const percent = (part: number, whole: number) => `${(part / whole) * 100}%` as const;

const styles = StyleSheet.create({
  frame: { justifyContent: "center", overflow: "hidden" },
  picture: { width: "100%", aspectRatio: SCENE.width / SCENE.height, overflow: "hidden" },
  fill: { position: "absolute", width: "100%", height: "100%" },
  actor: { position: "absolute" },
  captions: {
    position: "absolute",
    left: 0,
    right: 0,
    bottom: 4,
    flexDirection: "row",
    justifyContent: "center",
    gap: 8,
  },
  caption: { color: "white", fontSize: 11, textShadowColor: "black", textShadowRadius: 3 },
});

const cannotFilm = (): never => {
  throw new Error("The demo cameras take clips in a browser only");
};

/** A photo that is being taken. */
interface Exposure {
  scene: Scene;
  onDrawn: (png: string) => void;
}

/** A plain drawing, a few times a second. */
export function ScenePicture({ onTap, style, ref, ...props }: ScenePictureProps) {
  const latest = useRef(props);
  const [scene, setScene] = useState<Scene>();
  const [exposure, setExposure] = useState<Exposure>();
  const isThere = scene !== undefined;

  useEffect(() => {
    latest.current = props;
  });
  useEffect(() => {
    const timer = setInterval(() => setScene(latest.current.look()), REDRAW_MS);
    return () => clearInterval(timer);
  }, []);
  useEffect(() => {
    if (!isThere) return;
    latest.current.onShown();
    return () => latest.current.onGone();
  }, [isThere]);
  useImperativeHandle(ref, () => ({
    takePhoto: async () => {
      const seen = latest.current.look();
      if (!seen) throw new Error("There is no picture");
      const png = await new Promise<string>((onDrawn) => setExposure({ scene: seen, onDrawn }));
      setExposure(undefined);
      return keepPicture(png);
    },
    startRecording: cannotFilm,
    stopRecording: async () => cannotFilm(),
  }));

  return (
    <Pressable accessible={false} onPress={onTap} style={[styles.frame, style]}>
      {scene && (
        <View style={styles.picture}>
          <View
            style={[
              styles.fill,
              {
                transform: [
                  { rotate: scene.isUpsideDown ? "180deg" : "0deg" },
                  { scale: scene.spread },
                  { translateX: percent(-scene.aim.x * (scene.spread - 1) * HALF, scene.spread) },
                  { translateY: percent(scene.aim.y * (scene.spread - 1) * HALF, scene.spread) },
                ],
              },
            ]}
          >
            <Image source={scene.background} style={styles.fill} />
            {scene.actors.map(({ picture, x, y, width, height, isMirrored }, index) => (
              <Image
                // biome-ignore lint/suspicious/noArrayIndexKey: they have no other name
                key={index}
                source={picture}
                style={[
                  styles.actor,
                  {
                    left: percent(x, SCENE.width),
                    top: percent(y, SCENE.height),
                    width: percent(width, SCENE.width),
                    height: percent(height, SCENE.height),
                    transform: [{ scaleX: isMirrored ? -1 : 1 }],
                  },
                ]}
              />
            ))}
          </View>
          <View
            style={[
              styles.fill,
              {
                backgroundColor: scene.shade.color,
                opacity: scene.shade.opacity * (scene.isLit ? HALF * HALF : HALF),
              },
            ]}
          />
          <View style={styles.captions}>
            {scene.captions.map((caption) => (
              <Text key={caption} style={styles.caption}>
                {caption}
              </Text>
            ))}
          </View>
          {exposure && <SceneStill {...exposure} size={SCENE} />}
        </View>
      )}
    </Pressable>
  );
}
