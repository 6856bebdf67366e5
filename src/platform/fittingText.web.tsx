import { type Ref, useImperativeHandle, useLayoutEffect, useRef } from "react";
import { StyleSheet, Text, type TextProps } from "react-native";

interface FittingTextProps extends TextProps {
  ref?: Ref<Text>;
}

/** The widths that elements tell are whole points, but a line is cut off for less. */
function isWiderByAFraction(line: HTMLElement): boolean {
  const letters = document.createRange();
  letters.selectNodeContents(line);
  return letters.getBoundingClientRect().width > line.getBoundingClientRect().width + 0.03;
}

/** A browser cuts a line off where phones make its letters smaller. */
export function FittingText({ ref, minimumFontScale = 0.5, ...props }: FittingTextProps) {
  const text = useRef<Text>(null);
  useImperativeHandle<Text | null, Text | null>(ref, () => text.current);
  const { fontSize = 14 } = StyleSheet.flatten(props.style) ?? {};

  // What is in the line may have changed at any draw.
  useLayoutEffect(() => {
    const element: unknown = text.current;
    if (!(element instanceof HTMLElement) || !element.parentElement) return;
    const shrink = () => {
      element.style.fontSize = `${fontSize}px`;
      if (element.scrollWidth <= element.clientWidth && !isWiderByAFraction(element)) return;
      // Letters are as wide as whole points allow, so a point is kept free.
      const scale = (element.clientWidth - 1) / element.scrollWidth;
      element.style.fontSize = `${fontSize * Math.max(scale, minimumFontScale)}px`;
    };
    // It calls at once, but after the browser has laid out the page, which it would do here for each text anew.
    const observer = new ResizeObserver(shrink);
    observer.observe(element.parentElement);
    // The line's own face may arrive after it, with other widths.
    document.fonts.addEventListener("loadingdone", shrink);
    return () => {
      observer.disconnect();
      document.fonts.removeEventListener("loadingdone", shrink);
    };
  });

  return <Text {...props} ref={text} />;
}
