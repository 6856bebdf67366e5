/*
 * Draws a scene as one SVG and waits until its pictures have loaded. The last one to load has the
 * drawing exported as PNG text, which goes to `onDrawn`. Turning and zooming apply to the
 * background and actors only; shade and captions lie outside those groups and stay upright.
 */
import { useEffect, useRef } from "react";
import { StyleSheet } from "react-native";
import Svg, { G, Image, Rect, Text } from "react-native-svg";
import type { Scene } from "./scenePicture";

const HALF = 0.5;
const CAPTION = { size: 7, bottom: 6 };

interface SceneStillProps {
  scene: Scene;
  size: { width: number; height: number };
  /** Gets the whole picture, a PNG file in base 64. */
  onDrawn: (png: string) => void;
}

/** A moment as one drawing, of which the phone can make a picture once all parts of it have been loaded. */
export function SceneStill({ scene, size, onDrawn }: SceneStillProps) {
  const drawing = useRef<Svg>(null);
  const latest = useRef(onDrawn);
  // The background is the extra one: with two actors, three loads are awaited. The number is set
  // at mount and doesn't follow a later `scene`.
  const missing = useRef(scene.actors.length + 1);
  useEffect(() => {
    latest.current = onDrawn;
  });
  const count = () => {
    missing.current -= 1;
    if (missing.current === 0) drawing.current?.toDataURL((png) => latest.current(png));
  };

  const { spread, aim, shade, isLit } = scene;
  const [x, y] = [size.width * HALF, size.height * HALF];
  // With a spread of 2 and an aim of 1 both ways on 320 by 180, these are 160 and 90: the right
  // and upper half fills the view.
  const [aside, up] = [aim.x * (spread - 1) * x, aim.y * (spread - 1) * y];
  return (
    <Svg ref={drawing} style={StyleSheet.absoluteFill} viewBox={`0 0 ${size.width} ${size.height}`}>
      <G transform={`rotate(${scene.isUpsideDown ? 180 : 0} ${x} ${y})`}>
        <G transform={`translate(${x - aside} ${y + up}) scale(${spread}) translate(${-x} ${-y})`}>
          <Image {...size} href={scene.background} onLoad={count} />
          {scene.actors.map(({ picture, isMirrored, ...place }, index) => (
            <G
              // biome-ignore lint/suspicious/noArrayIndexKey: they have no other name
              key={index}
              transform={isMirrored ? `translate(${2 * place.x + place.width} 0) scale(-1 1)` : ""}
            >
              <Image {...place} href={picture} onLoad={count} />
            </G>
          ))}
        </G>
      </G>
      <Rect {...size} fill={shade.color} opacity={shade.opacity * (isLit ? HALF * HALF : HALF)} />
      <Text fill="white" fontSize={CAPTION.size} textAnchor="middle" x={x} y={size.height - CAPTION.bottom}>
        {scene.captions.join("  ")}
      </Text>
    </Svg>
  );
}
