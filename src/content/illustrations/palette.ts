/** Colours by what they paint. Both sets share the accent and the highlight. */
const shared = { accent: "#37766F", highlight: "white" } as const;

export const palette = {
  ...shared,
  disc: "#EFF0F2",
  face: "#CED2D8",
  shadowSide: "#9DA4B0",
  darkGrey: "#7D8696",
  lightGrey: "#DEE1E5",
  midGrey: "#B7BDC7",
  lens: "#393F48",
  blue: "#008FC0",
  skyBlue: "#99E1F9",
  /** Lit parts of recorders, and the panes of a floodlight. */
  signal: "#84B6A7",
  glare: "#E6F7FE",
} as const;

/** The cooler set of the bulb and of the tour's last picture. */
export const coolPalette = {
  ...shared,
  disc: "#EFF2F2",
  glass: "#CED7D8",
  slate: "#475B5D",
  deepTeal: "#2C5E59",
  paleTeal: "#9EC0BC",
} as const;
