import { describeError } from "../../core/describeError";

const TONES = [
  { frequency: 880, start: 0, length: 0.12, volume: 0.18 },
  { frequency: 1109, start: 0.1, length: 0.12, volume: 0.15 },
  { frequency: 1319, start: 0.2, length: 0.2, volume: 0.12 },
];
const SILENCE = 0.001;
const LATEST_MS = 1000;

/** Browsers allow few of them, so one serves for ever. */
let shared: AudioContext | undefined;

async function getAudioContext(): Promise<AudioContext> {
  if (!shared || shared.state === "closed") shared = new AudioContext();
  else if (shared.state === "suspended") await shared.resume();
  return shared;
}

/** Three short rising tones. */
export async function playMessageChime(): Promise<void> {
  const asked = Date.now();
  try {
    const context = await getAudioContext();
    // Before the user's first press nothing may sound; what has waited for it is no news any more.
    if (Date.now() - asked > LATEST_MS) return;
    for (const { frequency, start, length, volume } of TONES) {
      const from = context.currentTime + start;
      const tone = context.createOscillator();
      const gain = context.createGain();
      tone.frequency.value = frequency;
      gain.gain.setValueAtTime(volume, from);
      gain.gain.exponentialRampToValueAtTime(SILENCE, from + length);
      tone.connect(gain).connect(context.destination);
      tone.start(from);
      tone.stop(from + length);
    }
  } catch (error) {
    shared = undefined;
    console.warn("Could not play notification sound:", describeError(error));
  }
}
