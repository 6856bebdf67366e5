import { clamp } from "@/common/clamp";

/** The page on which a scroll comes to rest. Phones stop up to a point beside a page's start. */
export function pageOfOffset(offset: number, pageWidth: number, pageCount: number): number {
  return clamp(Math.ceil((offset - 1) / pageWidth), 0, Math.max(pageCount - 1, 0));
}
