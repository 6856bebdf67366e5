import { type ReactElement, useId, useMemo } from "react";
import type { SvgMarkupProps } from "./svgMarkup";

const OUTER_STYLE = { display: "block", flexShrink: 0 };

/** The attributes of the outermost element, and what it holds. */
function open(xml: string) {
  const end = xml.indexOf(">");
  const attributes = xml.slice(0, end).matchAll(/(\w+)="([^"]*)"/g);
  return {
    attributes: Object.fromEntries(Array.from(attributes, ([, name, value]) => [name, value])),
    content: xml.slice(end + 1, xml.lastIndexOf("</svg>")),
  };
}

/**
 * Draws vector markup. It must come from the app's own drawings, which escape what they are given: the browser reads it
 * as it stands.
 */
export function SvgMarkup({ xml, width, testID }: SvgMarkupProps): ReactElement {
  const instance = useId();
  const { attributes, content } = useMemo(() => open(xml), [xml]);
  const html = useMemo(
    // Two drawings in one page must not share the names of their gradients and masks.
    () => ({
      __html: content.includes(' id="') ? content.replace(/( id="|url\(#)/g, `$1${instance}`) : content,
    }),
    [content, instance],
  );
  return (
    <svg
      {...attributes}
      width={width ?? attributes.width}
      data-testid={testID}
      aria-hidden
      focusable={false}
      style={OUTER_STYLE}
      // biome-ignore lint/security/noDangerouslySetInnerHtml: see above
      dangerouslySetInnerHTML={html}
    />
  );
}
