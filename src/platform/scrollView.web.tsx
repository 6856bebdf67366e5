import { type Ref, type RefObject, useCallback, useEffect, useRef, useState } from "react";
import {
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  ScrollView as PlainScrollView,
  type ScrollViewProps,
  type ViewStyle,
} from "react-native";
import { followScroll } from "./followScroll.web";

export type ScrollViewRef = RefObject<PlainScrollView | null>;

/** In a browser, the reference to a view is its element. */
function elementOf(view: unknown): HTMLElement | undefined {
  return view instanceof HTMLElement ? view : undefined;
}

export function setScrollEnabled(scrollRef: ScrollViewRef | undefined, isEnabled: boolean): void {
  const element = elementOf(scrollRef?.current);
  if (!element) return;
  element.style.overflow = isEnabled ? "" : "hidden";
  // Where a scrollbar takes room, it keeps it, so that nothing shifts.
  element.style.scrollbarGutter = isEnabled ? "" : "stable";
}

/** The browser leaves sideways moves to the app then, goes on scrolling up and down by itself, and marks no text. */
export const draggedSideways: ViewStyle & { touchAction: string; userSelect: string } = {
  touchAction: "pan-y",
  userSelect: "none",
};

interface Props extends ScrollViewProps {
  ref?: Ref<PlainScrollView>;
}

export function ScrollView({ ref, children, ...props }: Props) {
  const { horizontal = false, pagingEnabled = false, snapToInterval = 0 } = props;
  const scrollView = useRef<PlainScrollView>(null);
  /** It reads the offset from the element at the moment it is asked, so it serves later events as well. */
  const lastEvent = useRef<NativeSyntheticEvent<NativeScrollEvent>>(undefined);
  const latest = useRef(props);
  useEffect(() => {
    latest.current = props;
  });

  const attach = useCallback(
    (view: PlainScrollView | null) => {
      scrollView.current = view;
      if (typeof ref === "function") return ref(view);
      if (ref) ref.current = view;
    },
    [ref],
  );

  const canDrag = horizontal || pagingEnabled || snapToInterval > 0;
  useEffect(() => {
    const element = elementOf(scrollView.current);
    if (!element) return;
    const tell = (handler: "onScrollBeginDrag" | "onScrollEndDrag" | "onMomentumScrollEnd") => () =>
      lastEvent.current && latest.current[handler]?.(lastEvent.current);
    const getMouseDrag = () => {
      const {
        horizontal: isHorizontal = false,
        pagingEnabled: isPaged = false,
        snapToInterval: step,
      } = latest.current;
      const page = isHorizontal ? element.clientWidth : element.clientHeight;
      return { isHorizontal: isHorizontal === true, isPaged, interval: isPaged ? page : (step ?? 0) };
    };
    return followScroll(
      element,
      {
        beginDrag: tell("onScrollBeginDrag"),
        endDrag: tell("onScrollEndDrag"),
        rest: tell("onMomentumScrollEnd"),
      },
      canDrag ? getMouseDrag : undefined,
    );
  }, [canDrag]);

  return (
    <PlainScrollView
      ref={attach}
      // As on phones, one event for each frame.
      scrollEventThrottle={16}
      {...props}
      onScroll={(event) => {
        lastEvent.current = event;
        props.onScroll?.(event);
      }}
    >
      {children}
      {snapToInterval > 0 && (
        <Stops scrollView={scrollView} interval={snapToInterval} isHorizontal={horizontal === true} />
      )}
    </PlainScrollView>
  );
}

/** The browser lets a view come to rest only where an element asks for it, so there is an unseen one at each stop. */
function Stops(props: { scrollView: ScrollViewRef; interval: number; isHorizontal: boolean }) {
  const { scrollView, interval, isHorizontal } = props;
  const [range, setRange] = useState(0);

  useEffect(() => {
    const element = elementOf(scrollView.current);
    if (!element) return;
    // A wheel that is turned to its end doesn't go on to turn the page.
    element.style.overscrollBehavior = "contain";
    const measure = () =>
      setRange(
        isHorizontal
          ? element.scrollWidth - element.clientWidth
          : element.scrollHeight - element.clientHeight,
      );
    const observer = new ResizeObserver(measure);
    observer.observe(element);
    if (element.firstElementChild) observer.observe(element.firstElementChild);
    return () => observer.disconnect();
  }, [scrollView, isHorizontal]);

  // Before all stops are there, the view would go back to the first one.
  useEffect(() => {
    const element = elementOf(scrollView.current);
    if (element && range > 0) element.style.scrollSnapType = isHorizontal ? "x mandatory" : "y mandatory";
  }, [scrollView, isHorizontal, range]);

  const count = Math.round(range / interval) + 1;
  return Array.from({ length: count }, (_, stop) => (
    <div
      // biome-ignore lint/suspicious/noArrayIndexKey: a stop is its place.
      key={stop}
      aria-hidden
      style={{
        position: "absolute",
        [isHorizontal ? "left" : "top"]: stop * interval,
        width: 1,
        height: 1,
        pointerEvents: "none",
        scrollSnapAlign: "start",
      }}
    />
  ));
}
