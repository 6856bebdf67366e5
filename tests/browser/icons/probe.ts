/**
 * What shows at a point of an icon's grid: full or half strength of its colour or of its second colour, nothing, or a
 * colour that stays the same.
 */
export type Tone = "full" | "half" | "accent" | "halfAccent" | "clear" | `#${string}`;

/** Points on an icon's grid at which the picture can be told from others: parts that must be there, gaps that must stay open. */
export type Probes = Readonly<
  Record<string, Partial<Record<Tone, readonly (readonly [x: number, y: number])[]>>>
>;
