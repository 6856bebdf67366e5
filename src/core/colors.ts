import { clamp } from "@/common/clamp";
import { LocalStorage } from "@/common/localStorage";
import { LightColorTemperatureDefaultValue } from "./enums";

interface Rgb {
  r: number;
  g: number;
  b: number;
}

interface Rgba extends Rgb {
  a: number;
}

export interface ColorRecord {
  /** "#rrggbb" */
  hex: string;
}

/** One slot of the colour-temperature ring. */
export interface TemperatureSegment {
  /** Kelvin. */
  degrees: number;
  segmentColor: string;
}

type Triple = [number, number, number];

const round2 = (value: number) => Math.round(value * 100) / 100;
const hexByte = (value: number) => value.toString(16).padStart(2, "0");
const toHex = (channels: readonly number[]) => `#${channels.map(hexByte).join("")}`;

const SIX_DIGITS = /^#?([0-9a-f]{2})([0-9a-f]{2})([0-9a-f]{2})$/i;

function parseHex(hex: string): Triple | null {
  const match = SIX_DIGITS.exec(hex);
  if (!match) return null;
  return [Number.parseInt(match[1], 16), Number.parseInt(match[2], 16), Number.parseInt(match[3], 16)];
}

/** Nothing but the hexadecimal digits. */
export function normalizeHex(text?: string): string {
  return (text ?? "").replace(/^0x/i, "").replace(/[^0-9a-f]/gi, "");
}

export function isValidHex(text: string): boolean {
  return /^#[0-9a-f]{6}$/i.test(text);
}

/** Black for anything but six digits with or without their "#". */
export function hexToRgb(hex: string): Rgb {
  const [r, g, b] = parseHex(hex) ?? [0, 0, 0];
  return { r, g, b };
}

export function rgbToString(rgb?: Rgb): string {
  return rgb ? `${rgb.r}, ${rgb.g}, ${rgb.b}` : "";
}

export function rgbaToString(rgba?: Rgba): string {
  return rgba ? `${rgbToString(rgba)}, ${rgba.a}` : "";
}

export function addAlpha(color: string, opacity = 1): string {
  return color + hexByte(Math.round(clamp(opacity, 0, 1) * 255)).toUpperCase();
}

/** The position on the colour circle, from 0 to 6, with red at 0, green at 2 and blue at 4. */
function sextant([r, g, b]: Triple): number {
  const max = Math.max(r, g, b);
  const difference = max - Math.min(r, g, b);
  if (difference === 0) return 0;
  if (max === r) return (6 + (g - b) / difference) % 6;
  if (max === g) return 2 + (b - r) / difference;
  return 4 + (r - g) / difference;
}

/** [hue 0..360, saturation 0..100, value 0..1]: the HSV model, whatever the name says. */
export function rgbToHsl(rgb: Triple): Triple {
  const max = Math.max(...rgb);
  const saturation = max === 0 ? 0 : ((max - Math.min(...rgb)) / max) * 100;
  return [round2(60 * sextant(rgb)), round2(saturation), max / 255];
}

/** As `rgbToHsl`. */
export function hexToHsl(hex: string): Triple {
  return rgbToHsl(parseHex(hex) ?? [0, 0, 0]);
}

/** [hue 0..360, saturation 0..100, lightness 0..100] in whole numbers; null for anything but six digits. */
export function hexToRoundedHSL(hex: string): Triple | null {
  const rgb = parseHex(hex);
  if (!rgb) return null;
  const max = Math.max(...rgb) / 255;
  const min = Math.min(...rgb) / 255;
  const lightness = (max + min) / 2;
  const difference = max - min;
  const saturation = difference === 0 ? 0 : difference / (lightness > 0.5 ? 2 - max - min : max + min);
  return [Math.round(60 * sextant(rgb)), Math.round(saturation * 100), Math.round(lightness * 100)];
}

const hslaText = ([hue, saturation, lightness]: Triple) => `hsla(${hue}, ${saturation}%, ${lightness}%, 1)`;

/** "hsla(220, 60%, 50%, 1)". An alpha in the colour is dropped; the empty text when it is no colour. */
export function hexToHSLA(hex: string): string {
  return adjustColorLightness(hex, 0);
}

export function hslToHex(hue: number, saturation: number, lightness: number): string {
  const l = lightness / 100;
  const a = (saturation * Math.min(l, 1 - l)) / 100;
  const channel = (n: number) => {
    const k = (n + hue / 30) % 12;
    return Math.round(255 * (l - a * Math.max(Math.min(k - 3, 9 - k, 1), -1)));
  };
  return toHex([channel(0), channel(8), channel(4)]);
}

export function hsv2FullColorSchema(hue: number, saturation = 100, value = 100): ColorRecord {
  const h = clamp(hue, 0, 360) / 60;
  const s = clamp(saturation, 0, 100) / 100;
  const v = clamp(value, 0, 100) / 100;
  const f = h - Math.floor(h);
  const p = v * (1 - s);
  const q = v * (1 - s * f);
  const t = v * (1 - s * (1 - f));
  const sextants = [
    [v, t, p],
    [q, v, p],
    [p, v, t],
    [p, q, v],
    [t, p, v],
    [v, p, q],
  ];
  const channels = sextants[Math.floor(h) % 6];
  return { hex: toHex(channels.map((channel) => Math.round(255 * channel))) };
}

/** Of a colour in short or long form, with an alpha or without; nothing for fewer than three digits. */
function channelsOf(color: string): Triple | null {
  const digits = normalizeHex(color);
  if (digits.length >= 6) return parseHex(digits.slice(0, 6));
  return parseHex([...digits.slice(0, 3)].map((digit) => digit + digit).join(""));
}

/** How bright a screen shows the colour, 0 to 255. */
function brightness(color: string): number | undefined {
  const channels = channelsOf(color);
  if (!channels) return undefined;
  const [r, g, b] = channels;
  return (299 * r + 587 * g + 114 * b) / 1000;
}

/** The text colour that can be read on the background. */
export function getColorContrast(background: string, lightColor?: string, darkColor?: string): string {
  return (brightness(background) ?? 0) >= 128 ? darkColor || "#000000" : lightColor || "#ffffff";
}

export function isColorDark(hex: string): boolean {
  return (brightness(hex) ?? 0) < 128;
}

export function isColorBright(hex: string, threshold = 90): boolean {
  const hsl = hexToRoundedHSL(hex);
  return hsl !== null && hsl[2] > threshold;
}

/** The relative luminance of the web's accessibility guidelines, 0 to 1. */
function luminance(color: string): number {
  const [r, g, b] = (channelsOf(color) ?? [0, 0, 0]).map((channel) => {
    const c = channel / 255;
    return c <= 0.03928 ? c / 12.92 : ((c + 0.055) / 1.055) ** 2.4;
  });
  return 0.2126 * r + 0.7152 * g + 0.0722 * b;
}

/** As `getColorContrast`, by the contrast rule of the web's accessibility guidelines. */
export function pickTextColorBasedOnBgColorAdvanced(
  background: string,
  lightText: string,
  darkText: string,
): string {
  return luminance(background) > 0.179 ? darkText : lightText;
}

/** The colour for what lies on the border between two backgrounds. */
export function getColorContrastOnBoth(
  [one, other]: readonly [string, string],
  lightColor: string,
  darkColor: string,
): string {
  // The worse contrasts of black and of white are the same where the product is 0.0525.
  return (luminance(one) + 0.05) * (luminance(other) + 0.05) > 0.0525 ? darkColor : lightColor;
}

/** Multiplies the channels by (100 + percent) %: a negative percentage darkens. An alpha is dropped. */
export function darkenColor(hex: string | undefined, percent: number): string {
  if (!hex) return "";
  const channels = [1, 3, 5].map((start) => Number.parseInt(hex.slice(start, start + 2), 16));
  return toHex(channels.map((channel) => Math.min(Math.trunc((channel * (100 + percent)) / 100), 255)));
}

export function adjustColorLightness(hex: string, delta: number): string {
  // Seven characters, so that the alpha of a design token does not count.
  const hsl = hexToRoundedHSL(hex.slice(0, 7));
  if (!hsl) return "";
  const [hue, saturation, lightness] = hsl;
  return hslaText([hue, saturation, clamp(lightness + delta, 0, 100)]);
}

/** The pressed state of a button. */
export function darkenPressedColor(hex: string): string {
  return adjustColorLightness(hex, -8);
}

/** `count` shades of the colour, dark to light, ten points of lightness apart as long as there are any. */
export function getColorHue(hex: string, count: number): string[] {
  const hsl = hexToRoundedHSL(hex);
  if (!hsl) return [];
  const [hue, saturation, lightness] = hsl;
  const base = Math.round(lightness / 10) * 10;
  const levels = [10, 20, 30, 40, 50, 60, 70, 80, 90];
  const darker = levels.filter((level) => level < base).reverse();
  const lighter = levels.filter((level) => level > base);
  const taken = [base];
  for (let turn = 0; turn < count - 1; turn += 1) {
    const [first, second] = turn % 2 === 0 ? [darker, lighter] : [lighter, darker];
    taken.push(first.shift() ?? second.shift() ?? taken[taken.length - 1]);
  }
  return taken.sort((a, b) => a - b).map((level) => hslToHex(hue, saturation, level));
}

/** Warm to cool. */
const RING_COLORS = [
  "#FFEEB8",
  "#FFF2CE",
  "#FFF5D9",
  "#FFF9E8",
  "#FFFDF6",
  "#FFFFFF",
  "#F7FCFE",
  "#F2FAFE",
  "#E9F7FE",
];
const WARMEST_SLOT = 12;
const COOLEST_SLOT = 4;
const SLOTS = 16;

/** The ring of a light's colour temperatures: the warmest at one point, the coolest opposite, the same on both sides. */
export function getTemperaturesRange(
  min: number = LightColorTemperatureDefaultValue.MIN_TEMPERATURE,
  max: number = LightColorTemperatureDefaultValue.MAX_TEMPERATURE,
  colors: readonly string[] = RING_COLORS,
): TemperatureSegment[] {
  return Array.from({ length: SLOTS }, (_, slot) => {
    const turned = Math.abs(slot - WARMEST_SLOT);
    const step = Math.min(turned, SLOTS - turned);
    const segmentColor = colors[step];
    if (slot === WARMEST_SLOT) return { degrees: min, segmentColor };
    if (slot === COOLEST_SLOT) {
      return { degrees: Math.min(max, LightColorTemperatureDefaultValue.MAX_TEMPERATURE), segmentColor };
    }
    return { degrees: 3175 + 475 * (step - 1), segmentColor };
  });
}

/** The first slot whose band holds the temperature, or -1. */
export function getTemperatureIndex(kelvin: number, ring?: readonly TemperatureSegment[]): number {
  if (!ring) return -1;
  const step = ring[1].degrees - ring[0].degrees;
  return ring.findIndex(({ degrees }) => degrees <= kelvin && kelvin < degrees + step);
}

const temperatureIndexKey = (deviceId: string) => `${deviceId}_temp_index`;

/** The slot that the user chose last for the device. */
export function getTempIndexFromLocalStorage(deviceId: string): Promise<unknown> {
  return LocalStorage.get(temperatureIndexKey(deviceId));
}

export function saveTempIndexToLocalStorage(deviceId: string, index: number): Promise<void> {
  return LocalStorage.set(temperatureIndexKey(deviceId), index);
}
