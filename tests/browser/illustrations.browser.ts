/*
 * Renders the illustrations in a real browser and checks single pixels against the colour expected
 * there. On the Node side each probe text is read into points with a tone, and the tone is turned
 * into a hex colour through `colors`. The finished list goes to the page, which paints one picture
 * after another on a canvas and reads back the pixels. Mismatches are gathered as sentences
 * instead of stopping at the first one, so a single run reports them all.
 */
import { expect, test } from "@playwright/test";
import { type IllustrationName, illustrations } from "@/content/illustrations";
import { coolPalette, palette } from "@/content/illustrations/palette";
import { readProbes } from "./icons/probes";

/**
 * Translates the tone names used in the probes. It is typed by plain strings, so a misspelt tone
 * compiles, but it finds no colour here and throws while the cases are built, before a picture is
 * drawn. The tone "clear" is handled before the lookup.
 */
const colors: Readonly<Record<string, string>> = {
  ...palette,
  highlight: "#FFFFFF",
  coolDisc: coolPalette.disc,
  glass: coolPalette.glass,
  slate: coolPalette.slate,
  deepTeal: coolPalette.deepTeal,
  paleTeal: coolPalette.paleTeal,
};

/** Where each device's parts lie, by the name of their colour. */
const probes: Record<IllustrationName, string> = {
  outlet: "accent 105,112 136,112 121,140 66.5,115; disc 75.5,120 66.5,125; face 66,80; shadowSide 121,187",
  lighting: "coolDisc 30,100; glass 110,140; accent 121,102; deepTeal 121,75 127,92; paleTeal 115,92",
  switchWithoutDimmer:
    "disc 112.5,61; accent 123.5,61; darkGrey 118,120; face 118,150; shadowSide 160,120 118,188",
  switchWithDimmer: "disc 112,66 118,115; accent 124,66 118,160; face 100,150; shadowSide 161,120 118,198",
  ledStrip:
    "accent 89,40 117.6,82 89.6,125; disc 116.6,40 90,82 62,125; highlight 110,26.4; face 75,41 104,126",
  camera:
    "disc 98.6,91; lens 103,91 120,91; accent 108,91 120,134; highlight 120,144.3; shadowSide 120,177; face 120,190",
  humidifier:
    "highlight 119,70 114,180; accent 112,132 125,142; skyBlue 125.4,180.4; face 90,150; disc 120,102; shadowSide 150,185",
  diffuser: "accent 120,175 104,172 136,172; face 120,130; shadowSide 88,194",
  airPurifier: "accent 120,94 125.3,122; highlight 114.1,122; shadowSide 120,201; face 85,150",
  generalSensor: "accent 119.4,74.8; disc 119.4,86.3; face 90,100; shadowSide 119.7,153 119,178",
  motionSensor:
    "shadowSide 160,125 88,186; lightGrey 95,100; accent 88.2,154.7; disc 88.2,164.8; face 88,130",
  openCloseSensor:
    "accent 104.5,57.8 128.2,143; highlight 104.5,68.2; face 80,120 160,140; shadowSide 90,193 160,193",
  emergencySensor:
    "blue 120,92.65; shadowSide 120,88 120,179; face 120,105 80,118; accent 124.6,73.2; disc 115.4,73.2",
  doorbell:
    "highlight 114,123.8; accent 125.3,123.8 109,150; face 95,130; lens 108,74.8; blue 119.7,170; shadowSide 120,191",
  smartHealth: "accent 100,82 151.4,68; highlight 151.4,79; disc 120.4,140; face 80,140; shadowSide 100,192",
  bluetoothGateway:
    "accent 119.5,113 119.5,103 119.5,93 125,160.6; face 119.5,107.5; highlight 114.8,160.6; shadowSide 120,187",
  petCamera:
    "lightGrey 80,55; shadowSide 80,79; darkGrey 110,100; accent 85,180 120,106; blue 162,195; disc 120,188 120,116; face 80,120",
  petFeeder:
    "shadowSide 150,80; accent 85,180 119.6,117; blue 162,195; disc 120,188; highlight 119.6,127; face 80,120",
  petFountain:
    "accent 75,135.5 119.7,193 119.7,151.7; highlight 120,110 90,131 119.7,161; face 75,160; shadowSide 175,190",
  floodlight:
    "midGrey 108,105; accent 120,109 108,143; disc 120,118; highlight 85,114 155,114; face 97.5,85; darkGrey 120,161",
  thermostat:
    "lightGrey 66,140; highlight 93.5,90 171.2,96 171.2,118; accent 93.5,138.4; face 190,120; shadowSide 120,180",
  garageDoorOpener:
    "accent 120.5,100 120.5,120; disc 95,110 110,148.8; highlight 114.7,69.5; face 82,100; shadowSide 120,191",
  powerStrip:
    "accent 68,108 94.7,107.5 109.3,107.5 102,120; disc 68,118; face 68,95; shadowSide 120,145; darkGrey 100,172.4",
  solarLight:
    "midGrey 120,185; highlight 99,130 141,130; face 84,130 120,204; accent 120,56; blue 90,92; shadowSide 120,175",
  endOfTour:
    "accent 40,115; slate 170,65; glass 75.5,191.5; paleTeal 115,125; deepTeal 208,129; coolDisc 120,150",
  dvrWired:
    "darkGrey 67.3,134; signal 48,135 198,121.4; shadowSide 187.8,121.4 120,158 180,178.5; face 120,115",
  dvrWireless:
    "darkGrey 67.3,134; signal 48,135 198,121.4 120.3,84.2; shadowSide 120,158; face 120,115; disc 180,178.5",
};

test("every part of a device is in its place and its colour, and nothing shows beside the disc", async ({
  page,
}) => {
  // Colours are resolved here because the function given to the page can't reach `colors` or
  // `readProbes`; it gets plain data only. Four corner probes are added to each picture's own.
  const cases = Object.entries(probes).map(([name, text]) => ({
    name,
    markup: illustrations[name as IllustrationName]({ width: 960, height: 960 }),
    expected: [...readProbes(text), ...readProbes("clear 20,20 220,20 20,220 220,220")].map(
      ({ tone, point }) => ({ point, color: tone === "clear" ? "clear" : colors[tone].toLowerCase() }),
    ),
  }));
  const differences = await page.evaluate(async (pictures) => {
    const found: string[] = [];
    for (const { name, markup, expected } of pictures) {
      const image = new Image();
      // The markup must be encoded: a bare # of a hex colour would end the data address and cut
      // the picture off.
      image.src = `data:image/svg+xml,${encodeURIComponent(markup)}`;
      // Drawing before the picture is decoded would paint nothing. Markup that can't be read as a
      // picture makes this reject, which fails the test.
      await image.decode();
      // A fresh canvas starts transparent, so nothing of the previous picture can pass for a part
      // of this one.
      const context = new OffscreenCanvas(image.width, image.height).getContext("2d");
      context?.drawImage(image, 0, 0);
      for (const { point, color } of expected) {
        // Probes count on a grid of 240, and 960 pixels give four to a unit: 66.5,115 reads pixel
        // 266,460, and 119.7 becomes 478.8, then 479.
        const [x, y] = point.map((place) => Math.round(place * 4));
        const [red, green, blue, opacity] = context?.getImageData(x, y, 1, 1).data ?? [];
        // Only full transparency counts as clear. Other pixels are compared by exact hex, with 5
        // padded to "05", so a probe has to lie well inside its part: a smoothed edge has a mixed
        // colour and would fail.
        const shown =
          opacity === 0
            ? "clear"
            : `#${[red, green, blue].map((part) => part.toString(16).padStart(2, "0")).join("")}`;
        if (shown !== color) found.push(`${name} (${point.join(", ")}): ${shown} instead of ${color}`);
      }
    }
    return found;
  }, cases);
  expect(differences).toEqual([]);
});
