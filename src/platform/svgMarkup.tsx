import { type ReactElement, useMemo } from "react";
import { type JsxAST, parse, SvgAst } from "react-native-svg";

export interface SvgMarkupProps {
  xml: string;
  width?: number | string;
  testID?: string;
}

const MAX_KEPT = 500;
const parsed = new Map<string, JsxAST | null>();

function parseOnce(xml: string): JsxAST | null {
  const known = parsed.get(xml);
  if (known !== undefined) return known;
  // Colours come from wheels too: without a bound, every shade ever shown would stay.
  if (parsed.size >= MAX_KEPT) parsed.clear();
  const ast = parse(xml);
  parsed.set(xml, ast);
  return ast;
}

/** Draws vector markup. The same text is read only once, however often it shows. */
export function SvgMarkup({ xml, width, testID }: SvgMarkupProps): ReactElement {
  const override = useMemo(() => ({ ...(width === undefined ? {} : { width }), testID }), [width, testID]);
  return <SvgAst ast={parseOnce(xml)} override={override} />;
}
