/**
 * Composes the ringtone of the calls: node tools/ringtone.mjs FILE.wav
 * The app packs it as app/assets/sounds/ringtone.mp3 (mono, 48 kbit/s), made of this file with any MP3 encoder.
 */
import fs from 'node:fs';

const RATE = 32000;
const BEAT = 0.19;
/** Beats, and half tones above A4: two calls of five tones, each with a breath after it. */
const TONES = [
  [0, 3],
  [1, 7],
  [2, 10],
  [3, 15],
  [5, 12],
  [8, 3],
  [9, 7],
  [10, 10],
  [11, 12],
  [13, 10],
];
const LENGTH = 20 * BEAT;

export function compose() {
  const samples = new Float32Array(Math.round(LENGTH * RATE));
  for (const [beat, step] of TONES) {
    const pitch = 440 * 2 ** (step / 12);
    const from = Math.round(beat * BEAT * RATE);
    for (let i = 0; from + i < samples.length; i++) {
      const t = i / RATE;
      // A struck bar: the fourth partial dies first.
      const wave =
        Math.sin(2 * Math.PI * pitch * t) * Math.exp(-5 * t) +
        0.35 * Math.sin(8 * Math.PI * pitch * t) * Math.exp(-16 * t);
      samples[from + i] += 0.34 * Math.min(1, t * 400) * wave;
    }
  }
  return Int16Array.from(samples, (one) => Math.max(-1, Math.min(1, one)) * 32767);
}

export { RATE };

if (process.argv[2]) {
  const data = Buffer.from(compose().buffer);
  const head = Buffer.alloc(44);
  head.write('RIFF', 0);
  head.writeUInt32LE(36 + data.length, 4);
  head.write('WAVEfmt ', 8);
  for (const [at, value] of [
    [16, 16],
    [24, RATE],
    [28, RATE * 2],
  ])
    head.writeUInt32LE(value, at);
  for (const [at, value] of [
    [20, 1],
    [22, 1],
    [32, 2],
    [34, 16],
  ])
    head.writeUInt16LE(value, at);
  head.write('data', 36);
  head.writeUInt32LE(data.length, 40);
  fs.writeFileSync(process.argv[2], Buffer.concat([head, data]));
}
