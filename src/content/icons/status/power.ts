/*
 * Draws the wall fittings from shared slots, plates and plugs, mostly as outlines when off and as
 * filled plates with cut-outs when on. Round outlets open the lower right of their rim to make
 * room for a bolt or a digit. Functions such as stripOff and dimmerOff make the off picture, and
 * the disabled entries slash what they return.
 */
import { digit } from "../digits";
import { full, half, icon24, icon64, type Layer, type Picture, resize, slash } from "../kit/picture";
import { box, disc, frame, leftOf, path, ring, type Shape, stroke, without } from "../kit/shapes";
import { outletBolt, sunBeside } from "../motifs";

/** Outlets, power strips and switches on the wall. */

const rim = ring(12, 12, 10, 8.5);
/** The rim without its lower right, from the right side's `y` to the bottom's `x`. */
const openRim = (x: number, y: number): Shape[] => [leftOf(rim, [0, y], [1, y]), leftOf(rim, [x, 1], [x, 0])];
const leftSlot = box(8, 8, 9.5, 14, 0.5);
const groundHole = disc(12, 16, 1);
const face = half(leftSlot, box(14.5, 8, 16, 14, 0.5), groundHole);

/**
 * The right slot ends at y 11 instead of 14 and has square lower corners, because the tag starts
 * at y 12 right below it.
 */
const numbered =
  (...tag: Shape[]) =>
  () =>
    icon24(
      full(...openRim(14, 10), ...tag),
      half(leftSlot, box(14.5, 8, 16, 11, [0.5, 0.5, 0, 0]), groundHole),
    );
const powered = () => icon24(full(...openRim(16, 12)), half(outletBolt()), face);
/**
 * Scaling by 8 / 3 takes the 24 grid to 64 before the slash is added, so the slash is not scaled
 * along with the outlet.
 */
const outletOff = () => slash(resize(powered(), 8 / 3));

const plateSlots = [
  box(24.67, 24, 28.67, 34.67, 1.33),
  box(35.33, 24, 39.33, 34.67, 1.33),
  disc(32, 40, 2.67),
];

/**
 * The sockets are centred on the strip: x 16 to 24 lies around 20, halfway between 5.3 and 34.7,
 * and the rows from 16 to 48 lie around y 32. The gap in the middle is 8, the others 4.
 */
const sockets = [16, 24, 36, 44].map((y) => box(16, y, 24, y + 4));
const prongs = [box(42.7, 13.3, 46.7, 20, [2, 2, 0, 0]), box(54.7, 13.3, 58.7, 20, [2, 2, 0, 0])];
const plug = path("M42.7 18.7H58.7V26.7A8 8 0 0 1 52.7 34.4V36H48.7V34.4A8 8 0 0 1 42.7 26.7Z");
const cord = stroke("M50.7 35V40A8.7 8.7 0 0 1 42 48.7H34.7", 4, "flat");
/**
 * The plug is hollowed here and solid when the strip is on. The cord ends flat at x 34.7, exactly
 * on the strip's right edge.
 */
const stripOff = () =>
  icon64(
    full(frame(5.3, 5.3, 34.7, 58.7, 4, 2.7)),
    half(...prongs, without(plug, path("M46.7 22.7H54.7V26.7A4 4 0 0 1 46.7 26.7Z")), cord),
    half(...sockets),
  );

/**
 * Off, the knob is at the bottom with the slider and sun above it; the on picture swaps them, with
 * the knob from y 13.3 and the sun at 42 instead of 22.
 */
const dimmerOff = () =>
  icon64(
    full(frame(10.7, 5.3, 53.3, 58.7, 4, 5.3)),
    half(box(18.7, 37.3, 45.3, 50.7, 1.3), box(30, 13.3, 34, 34.7, [2, 2, 0, 0]), ...sunBeside(22)),
  );

/**
 * The marks are finished layers, not shapes, so the caller chooses their strength. Without any,
 * only the plate and the rocker are drawn.
 */
const rockerOff = (rocker: readonly Shape[], ...mark: Layer[]) =>
  icon64(full(frame(11, 6, 53, 58, 3.9, 5.25)), half(...rocker), ...mark);
/**
 * The raised half's sides run to y 30, one unit past this frame's top at 29, so the two join
 * without a seam.
 */
const pressedHalf = (bottom: number) => frame(19, 29, 45, bottom, 3.9, 1.3);
/** The half of the rocker that would switch on, with its mark: without it the plate looks like a safe. */
const raisedHalf = [stroke("M20.35 30V13.35H43.65V30", 2.7, "flat"), box(30.2, 17.5, 33.8, 26, 1.8)];

export const power = {
  devicesStatusPowerPoweroutletDisabled: () =>
    slash(icon64(half(frame(5.33, 5.33, 58.67, 58.67, 4, 5.33), ring(32, 32, 18.67, 14.67), ...plateSlots))),
  devicesStatusPowerPoweroutletOff: outletOff,
  // The plate's hole has radius 18.67 and the inner disc 14.67, which leaves a blank ring 4 wide.
  // The disabled picture draws that very ring instead.
  devicesStatusPowerPoweroutletOn: () =>
    icon64(
      full(without(box(5.33, 5.33, 58.67, 58.67, 5.33), disc(32, 32, 18.67))),
      half(without(disc(32, 32, 14.67), ...plateSlots)),
    ),
  devicesStatusPoweroutletDisabled: outletOff,
  devicesStatusPoweroutlet0: numbered(digit(0, 16, 12)),
  devicesStatusPoweroutlet1: numbered(digit(1, 15, 12)),
  devicesStatusPoweroutlet2: numbered(digit(2, 16, 12)),
  devicesStatusPoweroutlet3: numbered(digit(3, 16, 12)),
  devicesStatusPoweroutlet4: numbered(digit(4, 16, 12)),
  devicesStatusPoweroutlet5: numbered(digit(5, 16, 12)),
  devicesStatusPoweroutlet6: numbered(digit(6, 16, 12)),
  devicesStatusPoweroutlet7: numbered(digit(7, 16, 12)),
  devicesStatusPoweroutlet8: numbered(digit(8, 16, 12)),
  devicesStatusPoweroutletGeneral: () => icon24(full(rim), face),
  devicesStatusPoweroutletPowered: powered,

  devicesStatusPowerPowerstripOn: () =>
    icon64(half(...prongs, plug, cord), full(without(box(5.3, 5.3, 34.7, 58.7, 2.7), ...sockets))),
  devicesStatusPowerPowerstripOff: stripOff,
  devicesStatusPowerPowerstripDisabled: () => slash(stripOff(), { smallest: 0 }),
  // The cut-out is one path made of the knob's surroundings and the slider's groove. It leaves
  // about 2.7 units around the half-strength knob, so both have to move together.
  devicesStatusSwitchesDimmerOn: () =>
    icon64(
      half(box(18.7, 13.3, 45.3, 26.7, 1.3)),
      full(
        without(
          box(10.7, 5.3, 53.3, 58.7, 5.3),
          path(
            "M20 10.7H44A4 4 0 0 1 48 14.7V25.3A4 4 0 0 1 44 29.3H34V48.7A2 2 0 0 1 30 48.7V29.3H20A4 4 0 0 1 16 25.3V14.7A4 4 0 0 1 20 10.7Z",
          ),
          ...sunBeside(42),
        ),
      ),
    ),
  devicesStatusSwitchesDimmerOff: dimmerOff,
  devicesStatusSwitchesDimmerDisabled: () => slash(dimmerOff()),
  // Both halves carry their marks as holes, a dot below and a stroke above, whereas the off
  // picture draws the marks themselves.
  devicesStatusSwitchesOnOffOn: () =>
    icon64(
      full(
        without(box(11, 6, 53, 58, 4), box(16, 10.7, 48, 53.3, 4)),
        without(box(18.7, 37.3, 45.3, 50.6, 1.3), disc(32, 44, 2.7)),
      ),
      half(without(box(18.7, 13.3, 45.3, 34.7, 1.3), box(30, 18.7, 34, 29.3, 2))),
    ),
  devicesStatusSwitchesOnOffOff: () => rockerOff([pressedHalf(49), ...raisedHalf], half(disc(32, 39, 3))),
  devicesStatusSwitchesOnOffDisabled: () => slash(rockerOff([pressedHalf(51), ...raisedHalf])),
} satisfies Record<string, () => Picture>;
