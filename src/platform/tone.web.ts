const PITCH = 1_320;
const DURATION = 0.25;

/** A short, friendly beep. A page that nobody has touched yet stays silent. */
export function playTone(): void {
  const context = new AudioContext();
  const tone = new OscillatorNode(context, { frequency: PITCH });
  const volume = new GainNode(context, { gain: 0.2 });
  tone.connect(volume).connect(context.destination);
  tone.onended = () => void context.close();
  tone.start();
  tone.stop(context.currentTime + DURATION);
}
