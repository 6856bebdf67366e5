/*
 * Draws the still pictures of the app in code and exports them by name, in one table for use
 * inside the app and one for its marks outside. Shapes from the kit get their colour through
 * `paint`, the painted layers are set in place with `at` or `tilted`, and `scene` gathers most of
 * them on a round ground. Other pictures bring a grid of their own or are finished SVG markup.
 * Both tables are filled while the module loads, so helpers held in a `const` have to stand above
 * the table that calls them.
 */
import { type IconName, icons } from "@/content/icons";
import {
  arc,
  bar,
  box,
  disc,
  frame,
  line,
  move,
  oval,
  path,
  poly,
  ring,
  stroke,
} from "@/content/icons/kit/shapes";
import { camera, dvrWireless, recorder } from "@/content/illustrations/cameras";
import {
  type Drawing,
  ground,
  type Layer,
  paint,
  placed,
  translucent,
  within,
} from "@/content/illustrations/drawing";
import { petFeeder } from "@/content/illustrations/homeCare";
import { softPoly } from "@/content/illustrations/parts";
import { outlet } from "@/content/illustrations/power";
import * as props from "./props";
import { colors, device, sign } from "./props";

/** A drawing, or markup that is ready as it stands. */
export type Still = (Drawing & { width?: number }) | string;

/** Pages place pictures right below their header, and some from edge to edge: the disc keeps clear of both. */
const AIR = 12;

/** Most pictures stand on the same light disc as the devices do. */
export const scene = (...layers: Layer[]): Still => ({
  width: 300,
  grid: [240 + 2 * AIR, 240 + 2 * AIR],
  layers: [placed({ x: AIR, y: AIR }, paint(colors.disc, ground), ...layers)],
  clip: disc(120 + AIR, 120 + AIR, 120),
});

/**
 * Parts are drawn around a point 0, 0 of their own, resized around it and then set down with that
 * point on x, y. So x and y are in units of the surrounding picture and do not change when the
 * scale does. Nested calls multiply: the shield in send_help_dispatch_options has 0.4 inside a
 * badge of 1.05, which makes 0.42 of its drawn size.
 */
const at = (x: number, y: number, scale: number, ...layers: Layer[]) => placed({ x, y, scale }, ...layers);
/**
 * The same as `at` with a turn in degrees. It lets a part be drawn upright and simple: the arrow
 * of release_instruction is drawn pointing straight down, with its tip at 0, 17, and gets its
 * slant from a turn of -45.
 */
const tilted = (x: number, y: number, scale: number, turn: number, ...layers: Layer[]) =>
  placed({ x, y, scale, turn }, ...layers);

/**
 * Gives back finished SVG markup, not a drawing, so the result can be an entry of the table but
 * cannot be a layer inside `scene` or `at`. The size is fixed at 24 by 24, the same as that of
 * `plate`, so both kinds can stand in one row.
 */
const icon = (name: IconName, color: string, accent?: string) =>
  icons[name]({ width: 24, height: 24, color, accent });

/** The marks of headers and rows stand among icons in the colour of text. */
const MARK = "#000000";

/** A round plate with a mark of the icon set. */
const plate = (name: IconName, color: string): string => {
  // The mark is an SVG of its own, and x and y on its opening tag place it inside the plate: 6 +
  // 12 + 6 fills the 24 units, so it sits in the middle. Its corners are about 8.5 from the
  // centre, well inside the circle's radius of 12. `replace` with a string changes just the first
  // match, and if an icon's markup lacked "<svg " followed by an attribute, the mark would stay in
  // the top left corner.
  const mark = icons[name]({ width: 12, height: 12, color: "white" }).replace("<svg ", '<svg x="6" y="6" ');
  // SVG paints in the order of the markup, so the circle has to come before the mark or it would
  // cover it. The namespace is needed for the markup to work as an image file by itself.
  return `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg"><circle cx="12" cy="12" r="12" fill="${color}"/>${mark}</svg>`;
};

/**
 * The oval is far wider than the picture, from -50 to 290, so what shows is a low hill: its top
 * lies at 236 - 52 = 184 and it sinks to about 199 at the left and right edges. The rest falls
 * outside the disc and is cut off by the clip of `scene`. Whatever stands on the grass has to come
 * later in the list.
 */
const grass = (color: string = colors.paleTeal) => paint(color, oval(120, 236, 170, 52));

// --- The brand ------------------------------------------------------------------------------------------------------

/** An "h" whose arch is a roof, on a plate of 64 by 64. */
const brandLetter = (): Layer =>
  paint(
    colors.white,
    bar(20.5, 14.5, 20.5, 49.5, 7),
    line(
      [
        [20.5, 36.5],
        [32, 26.5],
        [43.5, 36.5],
        [43.5, 49.5],
      ],
      7,
    ),
  );
/**
 * The plate comes first and the letter on top of it. Both use the same 64 by 64 units, so a grid
 * of that size needs no placing. A caller that passes 0 gets a full square with no see-through
 * corners, as the app icon does, while the logo and the splash picture keep the rounded 16.
 */
const brandMark = (corners = 16): Layer[] => [
  paint(colors.accent, box(0, 0, 64, 64, corners)),
  brandLetter(),
];

/**
 * The thickness of the strokes in the name. The two rings do not read it: they get the same 7 from
 * their radii, 15.5 - 8.5, so a change here needs new radii there as well.
 */
const LETTER = 7;
/**
 * The parts run from left to right in one colour. Stems are given by their middle line, so they
 * reach 3.5 to either side. The first ring ends at 44 + 15.5 = 59.5, exactly where the stem at 56
 * ends, and the two read as one letter. Rings reach down to 43.5, which is half a stroke below the
 * 40 where the stems stop, and up to 12.5, half a stroke above 16. In brand_logo, at 0.92 and
 * moved by 80, the last ring ends near 210 of the 214 units.
 */
const brandName = () =>
  paint(
    colors.accent,
    stroke("M0 0V40M0 28A10 10 0 0 1 20 28V40", LETTER),
    ring(44, 28, 15.5, 8.5),
    stroke("M56 16V40", LETTER),
    stroke("M70 0V40", LETTER),
    line(
      [
        [82, 16],
        [92.5, 40],
        [103, 16],
      ],
      LETTER,
    ),
    ring(126, 28, 15.5, 8.5),
  );

/**
 * One path in two pieces: the inner circle, then the stem with its tail and the big outer arc. The
 * sign is not drawn around 0, 0 but around a point near 0, -26, so it stands above the place it is
 * given. That explains the numbers in create_account: placed at y 148 with scale 0.42, its middle
 * comes to 148 - 26 * 0.42, about 137, which is the middle of the field from 124 to 150.
 */
const atSign = stroke("M9 -22A9 9 0 1 1 8 -28M9 -32V-22C9 -15 19 -16 19 -26A19 19 0 1 0 8 -9", 4);

/**
 * Takes the top left corner, unlike the parts that are drawn around their middle. A mark for a
 * tile therefore goes 15 further right and down: the tile at -32, -46 has its bulb at -17, -31. In
 * welcome_dashboard the tiles start 34 apart, which leaves gaps of 4.
 */
const phoneTile = (x: number, y: number, color: string) => paint(color, box(x, y, x + 30, y + 30, 6));

// --- Send help ------------------------------------------------------------------------------------------------------

const sosPhone = (...more: Layer[]): Layer[] =>
  props.phone(
    paint(colors.alarm, disc(0, 4, 27)),
    paint("#E57A57", ring(0, 4, 34, 31)),
    at(0, 4, 0.95, ...sos()),
    ...more,
  );

/**
 * Draws the three letters from shapes, so the picture needs no font. They are centred on 0, 0 and
 * stay within about 20 units to either side, which at 0.95 leaves a margin inside the disc of
 * radius 27 on the phone.
 */
function sos(): Layer[] {
  // x is roughly the left edge of the letter: the curve keeps between x - 0.5 and x + 7.5, and the
  // stroke adds 1.5 around it. The heights are fixed, about 8 above and below the middle line, to
  // match the ring between the two letters.
  const s = (x: number) =>
    stroke(
      `M${x + 7} -4.5C${x + 5} -8 ${x} -7.5 ${x} -4C${x} 0 ${x + 7.5} -0.5 ${x + 7.5} 4C${x + 7.5} 7.5 ${x + 1.5} 8 ${x - 0.5} 4.5`,
      3,
    );
  // The first letter covers -18.5 to -10.5 and the last 10 to 18, which leaves room for the ring
  // of radius 8.2. The ring is 8.2 - 5.2 = 3 thick, the same as the strokes. All three are one
  // layer, wrapped in a list so that callers can spread it.
  return [paint(colors.white, s(-18), ring(0, 0, 8.2, 5.2), s(10.5))];
}

/**
 * The white disc is 4 wider all round than the coloured one, and that difference is the rim. The
 * mark comes last and is drawn around 0, 0, so it has to fit in a radius of 30. At 1.05 a badge
 * reaches 35.7 from its centre; the two lower ones in send_help_dispatch_options are 88 apart and
 * so keep clear of each other.
 */
const serviceBadge = (color: string, mark: Layer): Layer[] => [
  paint(colors.white, disc(0, 0, 34)),
  paint(color, disc(0, 0, 30)),
  mark,
];

/**
 * A closed outline that starts at the tip, runs down the right side to the bottom and comes back
 * up the left, where the dip at -6, 6 splits off a smaller tongue. It reaches from -20 to 20 in
 * height, so it sits in the middle of a service badge without being moved. It is a bare shape and
 * has no colour until it is painted.
 */
const flame = path(
  "M2 -20C3 -12 9 -8 12 -2C17 8 12 20 0 20C-12 20 -17 9 -12 0C-11 4 -8 6 -6 6C-8 -4 -4 -14 2 -20Z",
);

// --- Plans ----------------------------------------------------------------------------------------------------------

/** How far below its middle a camera stands. */
const CAMERA_FEET = 76.5;

/** As many cameras as a plan watches. Of two plans for as many, the better one wears a star. */
const plan = (cameras: 1 | 2 | 3, ground: string, starred = false): Still => {
  // Cameras are drawn in the order of their row. Of three, the middle one comes last, larger and
  // with its feet lower, so it stands in front of the other two. The x values mirror around 120,
  // such as 47 and 193. The key type takes all numbers, so a new count of cameras needs its own
  // row here: without one the lookup gives undefined and `map` throws.
  const places: Record<number, [x: number, feet: number, size: number][]> = {
    1: [[120, 188, 0.96]],
    2: [
      [79, 188, 0.74],
      [161, 188, 0.74],
    ],
    3: [
      [47, 182, 0.52],
      [193, 182, 0.52],
      [120, 194, 0.78],
    ],
  };
  // `ground` is the colour passed in and hides the imported shape of that name. The floor starts
  // at 176 and the feet are between 182 and 194, so the cameras stand on it and not at its edge. A
  // camera is placed by its middle, hence the subtraction: one camera of size 0.96 with its feet
  // at 188 gets y = 188 - 76.5 * 0.96 = 114.56. Different sizes can share a floor this way.
  // Without a star an empty list is spread, which adds no layer.
  return scene(
    paint(ground, box(0, 176, 240, 240)),
    ...places[cameras].map(([x, feet, size]) =>
      device(camera(), { x, y: feet - CAMERA_FEET * size, scale: size }),
    ),
    ...(starred ? [at(186, 66, 0.95, ...props.badge("star", colors.warm))] : []),
  );
};

/** What a plan offers, item by item. */
const planCard = (): Layer[] => [
  paint(colors.shadowSide, box(-54, -70, 54, 86, 13)),
  paint(colors.white, box(-54, -78, 54, 78, 13)),
  paint(colors.accent, box(-54, -78, 54, -32, [13, 13, 0, 0])),
  paint(colors.warm, props.star(0, -54, 18)),
  ...[-12, 14, 40].flatMap((y) => [
    at(-34, y, 1, sign("tick", 18, colors.accent)),
    paint(colors.face, box(-18, y - 4, 38, y + 4, 4)),
  ]),
];

/**
 * The shared picture for the lengths of camera history: a calendar with a strip of film over its
 * lower right corner, so the film has to come second. `content` is what the calendar page shows.
 * It is handed to the calendar before the enlargement by 1.5, so it is measured in the calendar's
 * units and not in those of the scene.
 */
const history = (content: Layer): Still =>
  scene(at(106, 104, 1.5, ...props.calendar(content)), at(168, 176, 0.95, ...props.film(76, 56)));

/**
 * y is the top of a row 26 high, and x is fixed from -32 to 32 around the middle of the phone. The
 * coloured picture covers -29 to -7 and y + 3 to y + 23, so its middle is -18, y + 13. The mark is
 * set down there and has to be drawn around 0, 0. The two bars on the right, 28 and 16 long, stand
 * for lines of text.
 */
const listRow = (y: number, color: string, mark: Layer): Layer[] => [
  paint(colors.lightGrey, box(-32, y, 32, y + 26, 5)),
  paint(color, box(-29, y + 3, -7, y + 23, 3)),
  at(-18, y + 13, 1, mark),
  paint(colors.shadowSide, box(-2, y + 7, 26, y + 11, 2), box(-2, y + 15, 14, y + 19, 2)),
];

/**
 * The rows start 31 apart: 26 for the row and 5 for the gap, so the last one goes from 37 to 63. A
 * fifth row at the same distance would start at 68 and end at 94, below the 80 at which other
 * phone pictures end their screen colour.
 */
const activityList = () => [
  ...listRow(-56, colors.accent, props.playMark(0, 0, 9, colors.white)),
  ...listRow(-25, colors.blue, props.playMark(0, 0, 9, colors.white)),
  ...listRow(6, colors.accent, props.playMark(0, 0, 9, colors.white)),
  ...listRow(37, colors.slate, props.playMark(0, 0, 9, colors.white)),
];

/**
 * Both states share every shape, and the state changes just the colour of the inner disc, so
 * press_instruction and release_instruction show the same button. The white mark is a microphone:
 * a box whose corner radius of 6 is half its width, which makes its ends round, an arc as a cup,
 * and a stem. Angles run clockwise from the right, so 0 to 180 is the lower half. The cup reaches
 * down to -2 + 13 = 11 and the stem starts at 10, so no gap shows between them.
 */
const feederButton = (pressed: boolean): Layer[] => [
  paint(colors.shadowSide, disc(0, 4, 40)),
  paint(colors.face, disc(0, 0, 40)),
  paint(pressed ? colors.alarm : colors.shadowSide, disc(0, 0, 27)),
  paint(colors.white, box(-6, -15, 6, 5, 6), arc(0, -2, 13, 10, 0, 180), bar(0, 10, 0, 16, 3)),
];

/**
 * Inside `scene` the numbers count on a field of 240 by 240 with its middle at 120, 120; entries
 * with a `grid` count in that grid. Later layers cover earlier ones. Some numbers depend on each
 * other: in welcome_device_control the arc ends at 120 degrees, and the white dot at -13.5, 23.4
 * is that angle on radius 27, midway between 23 and 31, so moving the end means moving the dot.
 * `satisfies` checks the entries but keeps the exact names in the type, which a plain annotation
 * as a Record would lose.
 */
export const stills = {
  brand_logo: { grid: [214, 64], layers: [...brandMark(), at(80, 10, 0.92, brandName())] },
  brand_logo_small: { grid: [64, 64], layers: brandMark() },
  app_store: {
    grid: [120, 120],
    layers: [
      paint(colors.deepTeal, softPoly(12, [20, 36], [100, 36], [112, 116], [8, 116])),
      paint(colors.accent, softPoly(12, [20, 32], [100, 32], [111, 109], [9, 109])),
      paint(colors.lens, stroke("M42 46V24A18 18 0 0 1 78 24V46", 5.5), disc(42, 46, 5), disc(78, 46, 5)),
      at(60, 79, 1, sign("down", 34, colors.white)),
    ],
  },
  lock_phone: scene(
    at(
      106,
      122,
      1.12,
      ...props.phone(
        at(0, -22, 0.8, props.dots(colors.shadowSide)),
        paint(colors.accent, box(-26, -4, 26, 12, 8)),
        paint(colors.lightGrey, box(-26, -36, 26, -34, 1)),
      ),
    ),
    at(164, 158, 1, ...props.padlock()),
  ),
  add_email: scene(at(120, 130, 1.35, ...props.openEnvelope(paint(colors.accent, atSign)))),
  email_icon: scene(
    at(120, 128, 1.35, ...props.envelope()),
    at(188, 80, 0.9, ...props.badge("tick", colors.accent)),
  ),
  create_account: scene(
    paint(colors.shadowSide, box(54, 50, 186, 206, 16)),
    paint(colors.white, box(54, 42, 186, 198, 16)),
    paint(colors.paleTeal, disc(120, 84, 30)),
    within(disc(120, 84, 30), at(120, 90, 0.78, ...props.person())),
    ...[124, 158].map((y) => paint(colors.lightGrey, box(68, y, 172, y + 26, 7))),
    at(84, 148, 0.42, paint(colors.accent, atSign)),
    paint(colors.shadowSide, box(100, 134, 158, 140, 3)),
    paint(colors.accent, ...[82, 98, 114, 130].map((x) => disc(x, 171, 4.5))),
    at(178, 58, 1, ...props.badge("plus", colors.accent)),
  ),
  sign_in_or_create_account: {
    grid: [260, 400],
    layers: [
      paint(colors.disc, disc(130, 210, 130)),
      at(
        130,
        202,
        2.1,
        ...props.phone(
          paint(colors.glare, box(-40, -80, 40, 80)),
          paint(colors.paleTeal, oval(0, 76, 62, 26)),
          at(0, 14, 0.56, ...props.house(colors.white)),
          at(0, -30, 0.32, props.wifi(colors.accent)),
        ),
      ),
      ...[
        { x: 40, y: 130, mark: at(0, -1, 0.62, ...props.bulb()) },
        { x: 222, y: 190, mark: device(camera(), { scale: 0.3 }) },
        { x: 42, y: 290, mark: at(0, 1, 0.5, ...props.padlock()) },
      ].map(({ x, y, mark }) =>
        at(x, y, 1, paint(colors.shadowSide, disc(0, 4, 36)), paint(colors.white, disc(0, 0, 36)), mark),
      ),
    ],
  },
  onboarding_welcome_to_brand: scene(
    paint(colors.glare, ground),
    paint(colors.white, disc(60, 62, 14), disc(78, 54, 18), disc(98, 63, 13), box(50, 60, 108, 76, 8)),
    grass(),
    at(126, 138, 1.35, ...props.house(colors.white)),
    paint(colors.accent, disc(36, 180, 18), disc(50, 190, 15)),
    paint(colors.deepTeal, disc(216, 188, 17)),
    at(126, 46, 0.62, props.wifi(colors.accent)),
  ),
  welcome_home: scene(
    paint(colors.glare, ground),
    grass(),
    at(120, 132, 1.4, ...props.house(colors.white)),
    paint(
      colors.alarm,
      path("M120 46C112 36 98 40 98 52C98 64 112 70 120 78C128 70 142 64 142 52C142 40 128 36 120 46Z"),
    ),
  ),
  welcome_dashboard: scene(
    at(
      120,
      128,
      1.3,
      ...props.phone(
        paint(colors.shadowSide, box(-31, -60, 4, -54, 3)),
        phoneTile(-32, -46, colors.accent),
        phoneTile(2, -46, colors.paleTeal),
        phoneTile(-32, -12, colors.face),
        phoneTile(2, -12, colors.slate),
        phoneTile(-32, 22, colors.blue),
        phoneTile(2, 22, colors.face),
        at(-17, -31, 0.28, ...props.bulb(false)),
        device(camera(), { x: 17, y: -31, scale: 0.13 }),
        at(-17, 4, 0.24, ...props.padlock()),
        at(17, 3, 0.5, props.moon()),
        at(-17, 43, 0.27, props.wifi(colors.white)),
        at(17, 37, 0.21, ...props.bell()),
      ),
    ),
  ),
  welcome_device_control: scene(
    at(
      100,
      124,
      1.2,
      ...props.phone(
        paint(colors.lightGrey, ring(0, 0, 31, 23)),
        paint(colors.accent, arc(0, 0, 31, 23, -90, 120)),
        paint(colors.white, disc(-13.5, 23.4, 3)),
        at(0, 0, 0.36, ...props.bulb(false)),
        paint(colors.lightGrey, disc(-18, 52, 9), disc(18, 52, 9)),
      ),
    ),
    at(192, 122, 1.1, ...props.bulb(true, false)),
  ),
  welcome_activity: scene(
    at(106, 124, 1.25, ...props.phone(...activityList())),
    at(176, 166, 0.85, ...props.clock()),
  ),
  welcome_unlock_features: scene(
    at(120, 130, 1.5, ...props.padlock(colors.accent, true)),
    props.sparkle(52, 96, 15),
    props.sparkle(194, 84, 18),
    props.sparkle(180, 182, 11),
    props.sparkle(64, 172, 10),
  ),
  welcome_more_features: scene(
    paint(colors.deepTeal, box(62, 138, 178, 170, 5)),
    ...[
      { x: 54, y: 92, mark: at(0, -1, 0.6, ...props.clock()) },
      { x: 120, y: 62, mark: at(0, 3, 0.6, ...props.beacon()) },
      { x: 186, y: 92, mark: at(0, 0, 0.62, ...props.person()) },
    ].map(({ x, y, mark }) => at(x, y, 1, paint(colors.white, disc(0, 0, 36)), mark)),
    props.sparkle(120, 122, 13),
    props.sparkle(90, 134, 8),
    props.sparkle(150, 134, 8),
    paint(
      colors.accent,
      box(62, 154, 178, 212, 6),
      softPoly(4, [66, 154], [36, 140], [26, 160], [66, 176]),
      softPoly(4, [174, 154], [204, 140], [214, 160], [174, 176]),
    ),
  ),
  "instruct_devices_configure-device": scene(
    at(
      92,
      126,
      1.12,
      ...props.phone(
        ...[-40, -12, 16].flatMap((y, index) => [
          paint(colors.lightGrey, box(-28, y, 2, y + 6, 3)),
          paint(index === 1 ? colors.face : colors.accent, box(8, y - 4, 30, y + 10, 7)),
          paint(colors.white, disc(index === 1 ? 15 : 23, y + 3, 5)),
        ]),
      ),
    ),
    device(camera(), { x: 172, y: 116, scale: 0.66 }),
    at(186, 172, 0.9, ...props.badge("cog", colors.accent)),
  ),
  notifications: scene(
    at(
      104,
      126,
      1.2,
      ...props.phone(
        paint(colors.glare, box(-40, -80, 40, 80)),
        ...[-48, -22].flatMap((y) => [
          paint(colors.white, box(-32, y, 32, y + 21, 5)),
          paint(colors.accent, disc(-22, y + 10.5, 6)),
          paint(colors.face, box(-12, y + 5, 24, y + 9, 2), box(-12, y + 12, 10, y + 16, 2)),
        ]),
      ),
    ),
    tilted(166, 140, 1.15, 12, ...props.bell()),
    paint(colors.alarm, disc(190, 106, 13)),
  ),
  two_step_success: scene(
    at(120, 116, 1.45, ...props.shield(at(0, -2, 1, sign("tick", 42, colors.white)))),
    props.sparkle(42, 84, 12),
    props.sparkle(198, 70, 15),
    props.sparkle(196, 166, 10),
  ),
  two_step_protect_account: scene(
    at(
      94,
      126,
      1.15,
      ...props.phone(
        at(0, -34, 0.46, ...props.person()),
        ...[-27, -9, 9, 27].map((x) => paint(colors.lightGrey, box(x - 7, 2, x + 7, 22, 4))),
        paint(colors.accent, disc(-27, 12, 3), disc(-9, 12, 3), disc(9, 12, 3)),
      ),
    ),
    at(168, 140, 0.95, ...props.shield(at(0, -4, 0.6, ...props.padlock(colors.white)))),
  ),
  location_permissions: scene(
    within(
      box(44, 84, 196, 190, 14),
      paint("#D6E8D9", box(44, 84, 196, 190)),
      paint(colors.white, bar(30, 170, 210, 112, 12), bar(92, 70, 126, 210, 10), bar(160, 70, 176, 200, 8)),
      paint(colors.skyBlue, path("M44 84H92C90 100 72 112 44 112Z")),
    ),
    paint(colors.shadowSide, oval(120, 146, 15, 5)),
    at(120, 146, 1.35, ...props.pin(colors.alarm)),
  ),
  bluetooth_permissions: scene(
    at(100, 126, 1.2, ...props.phone(paint(colors.blue, disc(0, 0, 30)), props.radioKnot(colors.white, 0.8))),
    tilted(166, 120, 1.1, 90, paint(colors.blue, props.waves(3, 13, 6, 12))),
  ),
  wifi_permissions: scene(
    at(120, 156, 1.35, ...props.router()),
    at(120, 112, 1.15, props.wifi(colors.accent)),
  ),
  "instruct_permission_local-network": scene(
    paint(
      colors.shadowSide,
      bar(120, 120, 56, 72, 5),
      bar(120, 120, 186, 72, 5),
      bar(120, 120, 62, 182, 5),
      bar(120, 120, 180, 182, 5),
    ),
    ...(
      [
        [56, 72, at(0, 0, 0.46, ...props.bulb(false))],
        [186, 72, device(camera(), { scale: 0.24 })],
        [62, 182, device(outlet(), { scale: 0.28 })],
        [180, 182, at(0, 0, 0.26, ...props.phone())],
      ] as const
    ).map(([x, y, mark]) => at(x, y, 1, paint(colors.white, disc(0, 0, 28)), mark)),
    paint(colors.white, disc(120, 122, 48)),
    at(120, 126, 0.62, ...props.house()),
  ),
  "instruct_setup_ready-to-pair": scene(
    at(64, 130, 0.92, ...props.phone(at(0, 0, 1, sign("plus", 40, colors.accent)))),
    device(camera(), { x: 182, y: 132, scale: 0.6 }),
    tilted(108, 130, 0.86, 90, paint(colors.accent, props.waves(3, 12, 6, 6))),
  ),
  "instruct_setup_change-wifi": scene(
    at(
      104,
      126,
      1.25,
      ...props.phone(
        ...[-46, -16, 14].flatMap((y, index) => [
          paint(index === 1 ? colors.accent : colors.lightGrey, box(-33, y, 33, y + 24, 6)),
          at(-20, y + 18, 0.36, props.wifi(index === 1 ? colors.white : colors.shadowSide)),
          paint(index === 1 ? colors.white : colors.shadowSide, box(-6, y + 9, 24, y + 14, 2.5)),
        ]),
      ),
    ),
    at(132, 122, 0.95, ...props.hand()),
  ),
  instruct_badge_power_cycle: {
    grid: [56, 56],
    layers: [
      paint(colors.white, disc(28, 28, 28)),
      paint(colors.accent, disc(28, 28, 24)),
      at(28, 28, 1, paint(colors.white, props.roundArrows(16.5, 3.2)), sign("power", 15, colors.white)),
    ],
  },
  instruct_badge_success: { grid: [56, 56], layers: [at(28, 28, 1, ...props.badge("tick", colors.accent))] },
  instruct_badge_error: {
    grid: [56, 56],
    layers: [at(28, 28, 1, ...props.badge("exclamation", colors.alarm))],
  },
  instruct_badge_setup: { grid: [56, 56], layers: [at(28, 28, 1, ...props.badge("cog", colors.accent))] },
  instruct_devices_manual: scene(
    paint(colors.shadowSide, path("M40 74Q80 58 120 76Q160 58 200 74V184Q160 168 120 186Q80 168 40 184Z")),
    paint(
      colors.white,
      path("M40 66Q80 50 120 68V178Q80 160 40 176Z"),
      path("M200 66Q160 50 120 68V178Q160 160 200 176Z"),
    ),
    paint(colors.lightGrey, path("M120 68Q132 62 142 60V170Q132 172 120 178Z")),
    device(camera(), { x: 80, y: 110, scale: 0.42 }),
    paint(colors.accent, disc(152, 86, 6), disc(152, 110, 6), disc(152, 134, 6)),
    paint(colors.face, box(164, 83, 190, 89, 3), box(164, 107, 186, 113, 3), box(164, 131, 190, 137, 3)),
  ),
  instruct_devices_ethernet_connection: scene(
    paint(colors.blue, stroke("M176 96V124C176 152 204 146 204 166C204 182 190 184 170 184", 7, "flat")),
    device(recorder(), { x: 120, y: 72, scale: 0.86 }),
    paint(colors.blue, box(167, 104, 185, 118, 3)),
    paint(colors.slate, box(171, 96, 181, 106)),
    at(104, 172, 1.1, ...props.router()),
    paint(colors.blue, box(164, 177, 178, 191, 3)),
  ),
  device_found: scene(
    at(
      112,
      110,
      1.6,
      ...props.magnifier(paint(colors.white, disc(0, 0, 40)), device(camera(), { scale: 0.32 })),
    ),
    at(174, 66, 0.9, ...props.badge("tick", colors.accent)),
  ),
  no_device_found: scene(at(112, 110, 1.6, ...props.magnifier(sign("question", 36, colors.shadowSide)))),
  device_camera: scene(...camera()),
  device_dvr_wireless: scene(...dvrWireless()),
  outdoor_camera: scene(at(116, 120, 1.45, ...props.bulletCamera())),
  firmware_update: scene(
    device(camera(), { x: 120, y: 122, scale: 0.7 }),
    paint(colors.accent, placeArrows(84, 9)),
    at(160, 158, 0.8, ...props.badge("down", colors.blue)),
  ),
  home_empty_state: scene(
    grass(colors.lightGrey),
    at(120, 130, 1.3, ...props.house()),
    at(184, 178, 1, ...props.badge("plus", colors.accent)),
  ),
  devices_empty_state: scene(
    device(outlet(), { x: 54, y: 142, scale: 0.48 }),
    device(camera(), { x: 120, y: 112, scale: 0.74 }),
    at(186, 134, 0.95, ...props.bulb(false)),
    at(120, 196, 0.9, ...props.badge("plus", colors.accent)),
  ),
  groups_empty_state: scene(
    paint(colors.shadowSide, frame(42, 62, 198, 174, 4, 22)),
    ...[74, 120, 166].map((x) => at(x, 114, 0.74, ...props.bulb(true, false))),
    at(120, 176, 0.9, ...props.badge("plus", colors.accent)),
  ),
  empty_automations: scene(
    at(66, 118, 0.95, ...props.clock()),
    paint(
      colors.accent,
      line(
        [
          [112, 118],
          [134, 118],
        ],
        7,
      ),
      line(
        [
          [126, 108],
          [136, 118],
          [126, 128],
        ],
        7,
      ),
    ),
    at(187, 118, 0.95, ...props.bulb()),
  ),
  empty_scenes: scene(
    paint(colors.slate, ground),
    at(70, 66, 1.15, props.moon()),
    props.sparkle(118, 46, 7),
    props.sparkle(148, 72, 5),
    paint("#5F777A", oval(120, 232, 160, 48)),
    paint(colors.face, bar(186, 92, 186, 186, 5)),
    translucent(0.35, paint(colors.warm, path("M170 96H202L232 190H140Z"))),
    paint(colors.warm, path("M174 66H198L208 98H164Z")),
    at(104, 162, 1.05, ...props.sofa()),
  ),
  activity_empty_state__no_devices: scene(
    at(74, 122, 1, ...props.phone(props.rows(6, 56, -48, 18))),
    device(camera(), { x: 172, y: 118, scale: 0.68 }),
    at(198, 164, 0.85, ...props.badge("plus", colors.accent)),
  ),
  activity_empty_state__no_activity: scene(
    paint(colors.shadowSide, box(52, 58, 172, 196, 12)),
    paint(colors.white, box(52, 50, 172, 188, 12)),
    ...[66, 104, 142].flatMap((y) => [
      paint(colors.face, box(64, y, 98, y + 28, 5)),
      paint(colors.face, box(108, y + 5, 158, y + 11, 3), box(108, y + 17, 138, y + 23, 3)),
    ]),
    at(176, 176, 0.85, ...props.clock()),
  ),
  activity_empty_state__no_filtered_activity: scene(
    paint(colors.deepTeal, path("M60 64H180V74L138 124V178L102 194V124L60 74Z")),
    paint(colors.accent, path("M60 58H180Q186 58 182 64L138 116V170L102 186V116L58 64Q54 58 60 58Z")),
    at(174, 168, 0.95, ...props.badge("cross", colors.alarm)),
  ),
  press_instruction: scene(at(104, 98, 1.3, ...feederButton(true)), at(112, 108, 1.1, ...props.hand())),
  speak_instruction: scene(
    at(72, 124, 1.3, ...props.person()),
    tilted(106, 104, 0.95, 90, paint(colors.accent, props.waves(3, 12, 6, 10))),
    device(petFeeder(), { x: 186, y: 128, scale: 0.55 }),
  ),
  release_instruction: scene(
    at(100, 88, 1.3, ...feederButton(false)),
    at(146, 133, 0.8, ...props.hand()),
    tilted(
      104,
      156,
      1,
      -45,
      paint(
        colors.accent,
        bar(0, -16, 0, 16, 7),
        line(
          [
            [-11, 6],
            [0, 17],
            [11, 6],
          ],
          7,
        ),
      ),
    ),
  ),
  play_instruction: scene(
    at(
      96,
      98,
      1.3,
      paint(colors.shadowSide, disc(0, 4, 40)),
      paint(colors.face, disc(0, 0, 40)),
      paint(colors.accent, disc(0, 0, 27)),
      props.playMark(-1, 0, 24, colors.white),
    ),
    tilted(146, 98, 1, 90, paint(colors.accent, props.waves(3, 13, 7, 16))),
    at(106, 116, 1, ...props.hand()),
  ),
  location_settings: scene(
    grass(),
    at(106, 138, 1.2, ...props.house(colors.white)),
    at(182, 120, 1.15, ...props.pin(colors.alarm)),
  ),
  send_help_setup_confirmation: scene(
    at(104, 124, 1.2, ...sosPhone()),
    at(172, 166, 1.05, ...props.badge("tick", colors.accent)),
  ),
  setup_send_help: scene(
    paint(colors.shadowSide, box(58, 54, 174, 204, 12)),
    paint(colors.accent, box(58, 46, 174, 196, 12)),
    paint(colors.white, box(68, 60, 164, 186, 6)),
    paint(colors.slate, box(94, 36, 138, 58, 7)),
    ...[82, 112, 142].flatMap((y, index) => [
      index < 2
        ? at(86, y + 4, 1, sign("tick", 17, colors.accent))
        : paint(colors.shadowSide, frame(79, y - 3, 93, y + 11, 2.5, 3)),
      paint(colors.face, box(102, y, 152, y + 7, 3.5)),
    ]),
    at(176, 172, 0.72, ...props.beacon()),
  ),
  notify_emergency_service: scene(
    at(84, 126, 1.1, ...sosPhone()),
    paint(
      colors.alarm,
      line(
        [
          [140, 92],
          [156, 92],
        ],
        5,
      ),
      line(
        [
          [140, 106],
          [150, 106],
        ],
        5,
      ),
    ),
    at(176, 146, 0.78, ...props.ambulance()),
  ),
  send_help_keep_home_safe: scene(
    at(120, 118, 1.7, ...props.shield(at(0, 2, 0.5, ...props.house(colors.white, colors.warm)))),
  ),
  send_help_dispatch_options: scene(
    at(
      120,
      78,
      1.05,
      ...serviceBadge(
        colors.blue,
        at(0, 0, 0.4, paint(colors.white, props.shieldShape), paint(colors.blue, props.star(0, -2, 27))),
      ),
    ),
    at(76, 152, 1.05, ...serviceBadge(colors.alarm, paint(colors.white, flame))),
    at(
      164,
      152,
      1.05,
      ...serviceBadge(
        colors.accent,
        paint(colors.white, bar(0, -15, 0, 15, 10, "flat"), bar(-15, 0, 15, 0, 10, "flat")),
      ),
    ),
  ),
  send_help_connect_with_agent: scene(
    at(106, 166, 1.9, ...props.person(), ...props.headset()),
    at(184, 74, 0.8, ...props.speech(colors.accent, at(0, -3, 1, props.dots(colors.white)))),
  ),
  send_help_help_on_way: scene(
    paint(colors.shadowSide, box(0, 166, 240, 240)),
    paint(colors.white, bar(20, 200, 60, 200, 6), bar(96, 200, 136, 200, 6), bar(172, 200, 212, 200, 6)),
    paint(colors.darkGrey, bar(24, 104, 44, 104, 5), bar(14, 122, 44, 122, 5), bar(28, 140, 44, 140, 5)),
    at(128, 126, 1.15, ...props.ambulance()),
  ),
  send_help_dispatch_pending: scene(
    at(72, 176, 1.5, ...props.person(), ...props.headset()),
    at(148, 82, 1.5, ...props.speech(colors.accent)),
    at(148, 82, 0.86, ...props.ambulance()),
  ),
  send_help_alarm_resolved: scene(
    grass(),
    at(142, 104, 1.05, ...props.house(colors.white)),
    at(92, 150, 1.25, ...props.beacon(colors.shadowSide, false)),
    at(152, 182, 1.1, ...props.badge("tick", colors.accent)),
  ),
  send_help_alarm_is_canceled: scene(
    at(112, 110, 1.45, ...props.beacon(colors.shadowSide, false)),
    at(176, 166, 1.1, ...props.badge("cross", colors.alarm)),
  ),
  send_help_alarm_cancel_confirm: scene(
    at(96, 148, 1.2, ...props.beacon()),
    at(142, 192, 1, ...props.badge("cross", colors.alarm)),
    at(168, 68, 0.95, ...props.speech(colors.accent, at(0, -3, 1, sign("question", 36, colors.white)))),
  ),
  subscription_recommended_for_you: scene(
    ...[18, 156].flatMap((x) => [
      paint(colors.shadowSide, box(x, 86, x + 66, 180, 9)),
      paint(colors.lightGrey, box(x, 80, x + 66, 174, 9)),
      paint(colors.face, box(x, 80, x + 66, 102, [9, 9, 0, 0])),
    ]),
    at(120, 120, 1, ...planCard()),
    at(172, 180, 1.2, ...props.badge("thumb", colors.accent)),
  ),
  subscription_camera_history_14_days: history(paint(colors.slate, dayCount("14"))),
  subscription_camera_history_30_days: history(paint(colors.slate, dayCount("30"))),
  subscription_camera_history_generic: history(
    at(
      0,
      12,
      1,
      paint(
        colors.face,
        ...[-24, -8, 8, 24].flatMap((x) => [-14, 2, 18].map((y) => box(x - 5, y - 5, x + 5, y + 5, 2))),
      ),
    ),
  ),
  subscription_smart_detection: scene(
    at(120, 86, 1.02, ...props.person()),
    at(72, 172, 0.95, ...props.cat()),
    at(168, 172, 0.95, ...props.parcel()),
    at(120, 88, 1, props.viewfinder(96, 106, colors.blue, 5)),
    at(72, 169, 1, props.viewfinder(62, 58, colors.blue, 5)),
    at(168, 169, 1, props.viewfinder(70, 58, colors.blue, 5)),
  ),
  subscription_rich_notifications: scene(
    at(120, 128, 1.25, ...props.phone(paint(colors.glare, box(-40, -80, 40, 80)))),
    paint(colors.shadowSide, box(40, 74, 200, 152, 12)),
    paint(colors.white, box(40, 68, 200, 146, 12)),
    within(
      box(50, 78, 110, 136, 7),
      paint(colors.paleTeal, box(50, 78, 110, 136)),
      at(80, 112, 0.75, ...props.person()),
    ),
    paint(colors.slate, box(120, 84, 186, 92, 4)),
    paint(colors.face, box(120, 102, 188, 109, 3.5), box(120, 117, 164, 124, 3.5)),
    paint(colors.alarm, disc(198, 70, 12)),
  ),
  subscription_send_help: scene(
    at(104, 104, 1.45, ...props.shield(at(0, -8, 0.58, ...props.beacon(colors.warm)))),
    at(158, 176, 0.74, ...props.ambulance()),
  ),
  subscription_download_and_share_video: scene(
    at(120, 94, 1.45, ...props.film()),
    at(82, 174, 1, ...props.badge("down", colors.accent)),
    at(
      158,
      174,
      1,
      paint(colors.white, disc(0, 0, 28)),
      paint(colors.blue, disc(0, 0, 24)),
      paint(
        colors.white,
        bar(-8, 0, 8, -9, 3),
        bar(-8, 0, 8, 9, 3),
        disc(-8, 0, 5),
        disc(8, -9, 5),
        disc(8, 9, 5),
      ),
    ),
  ),
  subscription_plan_selection_header: {
    grid: [390, 160],
    layers: [
      paint(colors.disc, box(0, 0, 390, 160)),
      paint(colors.paleTeal, oval(195, 178, 300, 48)),
      device(camera(), { x: 84, y: 85, scale: 0.8 }),
      at(195, 78, 1.32, ...props.shield(at(0, -2, 1, sign("tick", 40, colors.white)))),
      at(314, 92, 1.12, ...props.film()),
      props.sparkle(131, 21, 8),
      props.sparkle(268, 27, 12),
    ],
    clip: box(0, 0, 390, 160, 20),
  },
  basic_plan: plan(1, colors.paleTeal),
  essential_plan: plan(1, colors.paleTeal, true),
  standard_plan: plan(2, colors.accent),
  plus_plan: plan(2, colors.accent, true),
  premium_plan: plan(3, colors.slate),
  premier_plan: plan(3, colors.slate, true),
  first_time_trial_usage: scene(
    at(98, 116, 1.05, ...planCard()),
    paint(colors.white, disc(164, 64, 36)),
    at(164, 64, 0.8, ...props.clock()),
    at(162, 164, 1, ...props.gift()),
  ),
  "icons/home_regular": icon("homeRegular", MARK),
  "icons/sd_card": icon("sdcard", MARK),
  "icons/filter": icon("filterStandard", MARK),
  "icons/plus": icon("add", MARK),
  "icons/close": icon("cancel", MARK),
  "icons/back": icon("back", MARK),
  "icons/close_circle": plate("cancel", "#8A93A0"),
  "icons/close_black": icon("cancel", MARK),
  "icons/photo": icon("devicesControlsCaptureimageGeneric", MARK),
  "icons/talk_on": icon("devicesControlsMicrophoneOn", MARK),
  "icons/talk_off": icon("devicesControlsMicrophoneOff", MARK),
  "icons/record_on": icon("devicesControlsRecordvideoOn", MARK),
  "icons/record_off": icon("devicesControlsRecordvideoOff", MARK),
  "icons/sound_on": icon("devicesControlsSoundOn", MARK),
  "icons/sound_off": icon("devicesControlsSoundOff", MARK),
  "icons/siren_on": icon("devicesControlsSirenOn", MARK),
  "icons/siren_off": icon("devicesControlsSirenOff", MARK),
  "icons/light_on": icon("devicesControlsFloodlightOn", MARK),
  "icons/light_off": icon("devicesControlsFloodlightOff", MARK),
  "icons/garage": icon("devicesTabBarGarageDoorOpener", MARK),
  "icons/email_verification_success": {
    grid: [360, 265],
    layers: [
      paint(colors.disc, disc(180, 132, 126)),
      at(
        180,
        148,
        1.5,
        ...props.openEnvelope(
          at(0, -18, 1, paint(colors.accent, disc(0, 0, 24)), sign("tick", 24, colors.white)),
        ),
      ),
      props.sparkle(86, 74, 12),
      props.sparkle(272, 62, 15),
      props.sparkle(286, 178, 9),
    ],
  },
  "icons/apple_logo": icon("appleLogo", "#000000"),
  "icons/google_logo": icon("googleLogo", "#000000"),
  "icons/wifi": icon("wifiStrongSignal", MARK),
  "icons/wifi_primary": icon("wifiStrongSignal", colors.accent),
  "icons/wifi_secure": {
    grid: [85, 85],
    layers: [
      at(40, 66, 1.25, props.wifi(colors.accent)),
      paint(colors.white, box(47, 38, 81, 82, 9)),
      at(64, 60, 0.42, ...props.padlock(colors.slate)),
    ],
  },
  "icons/wifi_error": icon("wifiError", MARK),
  "icons/wifi_error_red": icon("wifiError", colors.alarm),
  "icons/wrong_network": {
    grid: [85, 85],
    layers: [
      at(24, 36, 0.72, props.wifi(colors.shadowSide)),
      at(64, 22, 0.62, ...props.badge("cross", colors.alarm)),
      at(24, 80, 0.72, props.wifi(colors.accent)),
      at(64, 66, 0.62, ...props.badge("tick", colors.accent)),
    ],
  },
  "icons/location": icon("locationRegular", MARK),
  "icons/arrow_right": icon("chevronRight", MARK),
  "icons/edit_icon": icon("edit", MARK),
  "icons/swipe_trash": icon("deleteIcon", "white"),
  "icons/plug_outlet": icon("devicesStatusPoweroutletGeneral", MARK),
  // Struck out, since by itself the icon of a strip that is off looks like any strip.
  "icons/power_strip_off": icon("devicesStatusPowerPowerstripDisabled", MARK),
  "icons/schedule_white": icon("schedule", "white"),
  "icons/schedule_dark_brand": icon("schedule", colors.accent),
  "icons/icon_detection_person": plate("detectedPerson", colors.accent),
  "icons/icon_detection_vehicle": plate("detectedCar", colors.blue),
  "icons/icon_detection_animal": plate("detectedAnimal", "#A8622B"),
  "icons/icon_detection_package": {
    grid: [24, 24],
    layers: [
      paint(colors.slate, disc(12, 12, 12)),
      paint(colors.white, poly([12, 5], [18.5, 8.5], [18.5, 15.5], [12, 19], [5.5, 15.5], [5.5, 8.5])),
      paint(
        colors.slate,
        line(
          [
            [5.5, 8.5],
            [12, 12],
            [18.5, 8.5],
          ],
          1.2,
        ),
        bar(12, 12, 12, 19, 1.2, "flat"),
        bar(8.7, 6.8, 15.2, 10.3, 1.2, "flat"),
      ),
    ],
  },
  "icons/plan-basic": plan(1, colors.paleTeal),
  "icons/plan-standard": plan(2, colors.accent),
  "icons/plan-premium": plan(3, colors.slate),
} satisfies Record<string, Still>;

/** What stands for the app outside of it. Phones cut their icons to shape themselves. */
export const appMarks = {
  icon: { grid: [64, 64], width: 1024, layers: brandMark(0) },
  // Android may show as little as the middle two thirds.
  "adaptive-icon": { grid: [64, 64], width: 1024, layers: [at(11, 11, 0.66, brandLetter())] },
  splash: { grid: [64, 64], width: 512, layers: brandMark() },
  // Android shows no more of it than its shape.
  "notification-icon": { grid: [64, 64], width: 96, layers: [at(-9.6, -9.6, 1.3, brandLetter())] },
} satisfies Record<string, Still>;

/**
 * Has to remain a function declaration as long as it stands down here. The table above calls it
 * while the module loads, which works because declarations are hoisted; a `const` in this place
 * would not be set yet and the import would fail.
 */
function placeArrows(radius: number, width: number) {
  // 120, 122 is the middle of the camera in firmware_update, so the arrows run around the camera
  // and not around the centre of the disc, which is 2 higher. If that camera moves, these numbers
  // have to move with it. `move` shifts a bare shape, which the caller paints afterwards, whereas
  // `at` places layers that already have their colour.
  return move(props.roundArrows(radius, width), 120, 122);
}

/**
 * Takes the number as text, because it is drawn as digits and not calculated with. The result is a
 * shape without colour: the two history pictures paint it slate before they hand it to the
 * calendar. Like the function above, it relies on hoisting.
 */
function dayCount(days: string) {
  // The shift of 13 down moves the digits below the calendar's own 0, 0. The generic picture
  // lowers its field of small boxes by nearly as much, 12, so the three calendars look alike. The
  // shift comes after the digits are made at 1.35, so it is not enlarged by that factor.
  return move(props.digits(days, 1.35), 0, 13);
}
