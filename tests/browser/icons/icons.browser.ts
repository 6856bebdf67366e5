/*
 * Draws each icon in a real browser and judges it by its pixels. `enlarge` prepares the markup
 * with room around the grid, `look` rasterises a whole batch in the page and returns one `Sight`
 * per picture, and the tests compare those with what they expect. Results are matched to icons
 * purely by position, so the order of pictures and points must survive from input to output.
 */
import { expect, type Page, test } from "@playwright/test";
import { type IconParameters, icons } from "@/content/icons";
import { appliances } from "./appliances";
import { controls } from "./controls";
import { general } from "./general";
import { marks } from "./marks";
import { power } from "./power";
import { readProbes } from "./probes";
import { sensors } from "./sensors";

/**
 * A name that occurs in several modules takes its entry from the last one spread here.
 */
const probes = { ...marks, ...general, ...appliances, ...sensors, ...power, ...controls };

type Point = readonly [x: number, y: number];

/** A picture with a margin of a tenth around its grid, as large as a telephone's screen. */
function enlarge(draw: (parameters: IconParameters) => string, colors: IconParameters) {
  const viewBox = /viewBox="0 0 (\S+) (\S+)"/;
  const [width, height] = (viewBox.exec(draw({})) ?? []).slice(1).map(Number);
  // A grid 24 wide gets 384 / 24 = 16 pixels per unit; one 650 wide would get less than 1 and is
  // raised to 2, so that narrow parts still cover whole pixels.
  const scale = Math.max(2, 384 / width);
  const margin = width / 10;
  const [wide, high] = [width + 2 * margin, height + 2 * margin];
  const markup = draw({ width: wide * scale, height: high * scale, ...colors });
  return {
    markup: markup.replace(viewBox, `viewBox="${-margin} ${-margin} ${wide} ${high}"`),
    scale,
    margin,
  };
}

interface Sight {
  /** Red, green, blue and opacity at the points that were asked for, all up to 255. */
  colors: number[][];
  strongest: number;
  spills: boolean;
}

/**
 * The callback runs inside the page and cannot see this module's variables, so everything it needs
 * travels in `pictures`.
 */
const look = (
  page: Page,
  pictures: readonly (ReturnType<typeof enlarge> & { points?: Point[] })[],
): Promise<Sight[]> =>
  page.evaluate(
    (samples) =>
      Promise.all(
        samples.map(async ({ markup, scale, margin, points = [] }) => {
          const image = new Image();
          image.src = `data:image/svg+xml,${encodeURIComponent(markup)}`;
          // Size and pixels are only dependable once decoding has finished.
          await image.decode();
          const { width, height } = image;
          const context = new OffscreenCanvas(width, height).getContext("2d");
          if (!context) throw new Error("No canvas to draw on");
          context.drawImage(image, 0, 0);
          const { data } = context.getImageData(0, 0, width, height);
          const at = (x: number, y: number) => (y * width + x) * 4;
          // With a margin of 2.4 units at 16 pixels each, this is floor(38.4) - 1 = 37. The outer
          // 37 pixels must be empty, and the next one may hold the soft rim of a shape that
          // touches the grid's edge.
          const edge = Math.floor(margin * scale) - 1;
          let strongest = 0;
          let spills = false;
          for (let y = 0; y < height; y++) {
            for (let x = 0; x < width; x++) {
              const opacity = data[at(x, y) + 3];
              strongest = Math.max(strongest, opacity);
              if (opacity > 0 && (x < edge || y < edge || x >= width - edge || y >= height - edge))
                spills = true;
            }
          }
          const colors = points.map(([x, y]) => {
            const pixel = at(Math.floor((x + margin) * scale), Math.floor((y + margin) * scale));
            return [...data.slice(pixel, pixel + 4)];
          });
          return { colors, strongest, spills };
        }),
      ),
    pictures,
  );

const STRENGTHS = { clear: 0, quarter: 64, half: 128, full: 255 };

/**
 * Emptiness is settled first, because a transparent pixel has no meaningful colour. An opacity of
 * 122 counts as half, being 6 away from 128, while 140 matches no strength and is returned as a
 * number, which then shows up in the failure message. Other colours come back as six lower-case
 * hex digits, so expected ones must be written that way.
 */
const toneOf = ([red, green, blue, opacity]: number[]) => {
  const [strength] = Object.entries(STRENGTHS).find(([, value]) => Math.abs(opacity - value) < 12) ?? [
    opacity,
  ];
  const color = `#${[red, green, blue].map((part) => part.toString(16).padStart(2, "0")).join("")}`;
  // The icons are drawn in pure colours, so that a pixel tells where it comes from.
  if (strength === "clear" || color === "#0000ff") return strength;
  if (color === "#ff0000") return strength === "half" ? "halfAccent" : "accent";
  return color;
};

test("every part of an icon is in its place and its tone", async ({ page }) => {
  const cases = Object.entries(icons).map(([name, draw]) => {
    const expected = readProbes(probes[name] ?? "");
    const points = expected.map(({ point }) => point);
    return { name, expected, points, ...enlarge(draw, { color: "#0000ff", accent: "#ff0000" }) };
  });
  const sights = await look(page, cases);
  const differences = cases.flatMap(({ name, expected }, index) =>
    expected
      .map(({ tone, point }, place) => ({ tone, point, shown: toneOf(sights[index].colors[place]) }))
      .filter(({ tone, shown }) => shown !== tone)
      .map(({ tone, point, shown }) => `${name} (${point.join(", ")}): ${shown} instead of ${tone}`),
  );
  expect(differences).toEqual([]);
});

test("no icon is cut off at its edge, and none shows where its parts overlap", async ({ page }) => {
  // The main colour is given as a word so that a `#` in a fill can only come from the accent or a
  // fixed colour; such icons are left out.
  const inOneColor = Object.entries(icons).filter(
    ([, draw]) => !/fill="(#|white|url)/.test(draw({ color: "blue", accent: "#ff0000" })),
  );
  // A switched-off control draws its icon in a translucent colour.
  const sights = await look(
    page,
    inOneColor.map(([, draw]) => enlarge(draw, { color: "#0000ff66" })),
  );
  const names = (isFaulty: (sight: Sight) => boolean) =>
    inOneColor.filter((_, index) => isFaulty(sights[index])).map(([name]) => name);
  // One layer at 0x66 has opacity 102. Two stacked layers reach about 163, well above the limit of
  // 106.
  expect({
    spilling: names(({ spills }) => spills),
    overlapping: names(({ strongest }) => strongest > 0x66 + 4),
  }).toEqual({
    spilling: [],
    overlapping: [],
  });
});
