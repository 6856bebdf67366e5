import type { AnimationItem } from "lottie-web";
import { useEffect, useImperativeHandle, useRef } from "react";
import { View } from "react-native";
import type { AnimationDocument, FrameAnimationProps } from "./frameAnimation";

/** A document that is fetched when it is first played, so that the page starts without it. */
interface DocumentOnDemand {
  load: () => Promise<{ default: AnimationDocument }>;
}

const isOnDemand = (source: object): source is DocumentOnDemand => "load" in source;

const channels = (hex: string) =>
  [1, 3, 5].map((start) => Number.parseInt(hex.slice(start, start + 2), 16) / 255).concat(1);

/** Gives a document in which every fill and stroke below `node` has one colour. */
function recolored(node: unknown, color: number[]): unknown {
  if (Array.isArray(node)) return node.map((child) => recolored(child, color));
  if (typeof node !== "object" || node === null) return node;
  const painted = "ty" in node && (node.ty === "fl" || node.ty === "st");
  return Object.fromEntries(
    Object.entries(node).map(([key, value]) => [
      key,
      painted && key === "c" ? { a: 0, k: color } : recolored(value, color),
    ]),
  );
}

function withColorFilters(source: AnimationDocument, filters: FrameAnimationProps["colorFilters"]) {
  if (!filters?.length) return source;
  const layers = source.layers.map((layer: { nm?: string }) => {
    const filter = filters.find(({ keypath }) => keypath === layer.nm);
    return filter ? recolored(layer, channels(filter.color)) : layer;
  });
  return { ...source, layers };
}

/** The player weighs more than many a screen; most indicators are gone before this time is up. */
const PATIENCE = 300;

export function FrameAnimation(props: FrameAnimationProps) {
  const { source, autoPlay = false, loop = true, progress, colorFilters, style, testID, ref } = props;
  const container = useRef<View>(null);
  const player = useRef<AnimationItem | undefined>(undefined);
  const filters = JSON.stringify(colorFilters ?? []);
  const held = useRef(progress);

  useImperativeHandle(ref, () => ({ play: () => player.current?.play() }), []);

  useEffect(() => {
    let gone = false;
    let sight: IntersectionObserver | undefined;
    const start = async () => {
      const [{ default: lottie }, content] = await Promise.all([
        import("lottie-web/build/player/lottie_light"),
        isOnDemand(source) ? source.load().then((file) => file.default) : source,
      ]);
      const element = container.current;
      if (gone || !(element instanceof Element)) return;
      const animation = lottie.loadAnimation({
        container: element,
        renderer: "svg",
        loop,
        autoplay: autoPlay && held.current === undefined,
        ...("uri" in content
          ? { path: content.uri }
          : // The player writes into the document that it is given.
            { animationData: structuredClone(withColorFilters(content, JSON.parse(filters))) }),
      });
      player.current = animation;
      if (held.current !== undefined) hold(animation, held.current);
      else if (autoPlay && loop) {
        // What turns below the end of a list, or behind another tab, would keep the processor busy for nobody.
        sight = new IntersectionObserver(([entry]) => {
          if (held.current !== undefined) return;
          if (entry?.isIntersecting) animation.play();
          else animation.pause();
        });
        sight.observe(element);
      }
    };
    const timer = setTimeout(() => {
      start().catch((error: unknown) => console.error("The animation can't be played:", error));
    }, PATIENCE);
    return () => {
      gone = true;
      clearTimeout(timer);
      sight?.disconnect();
      player.current?.destroy();
      player.current = undefined;
    };
  }, [source, autoPlay, loop, filters]);

  useEffect(() => {
    held.current = progress;
    if (progress !== undefined && player.current) hold(player.current, progress);
  }, [progress]);

  return <View ref={container} style={style} testID={testID} aria-hidden />;
}

function hold(animation: AnimationItem, progress: number): void {
  // The last frame's number lies one below the count.
  animation.goToAndStop(progress * Math.max(animation.getDuration(true) - 1, 0), true);
}
