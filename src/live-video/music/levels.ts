/** Of samples between 0 and 255. */
const SILENCE = 128;
const LOUDEST = 127;
const MAX_LEVEL = 244;

/** How far the samples are from silence on average; a window that is not full counts as if silence followed. */
export function loudnessOf(samples: Uint8Array, windowSize = samples.length): number {
  let sum = 0;
  for (const sample of samples) sum += Math.abs(sample - SILENCE);
  return windowSize === 0 ? 0 : sum / windowSize;
}

/** The means of one window after the other. */
export function loudnessByWindow(samples: Uint8Array, windowSize: number): number[] {
  const count = Math.ceil(samples.length / windowSize);
  return Array.from({ length: count }, (_, index) =>
    loudnessOf(samples.subarray(index * windowSize, (index + 1) * windowSize), windowSize),
  );
}

/** What a light makes of a loudness: from 0 to 244, in decibels, as ears hear it. */
export function levelOf(loudness: number): number {
  const level = Math.round(300 + 100 * Math.log10(loudness / LOUDEST));
  return Math.min(Math.max(level, 0), MAX_LEVEL);
}
