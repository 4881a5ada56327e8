/**
 * Composes the game's music and sounds, with strings, a flute, bells and drums. The same name always sounds the same.
 */
import { createMp3Encoder } from 'wasm-media-encoders';
import { type Chance, chanceOf } from './brush/random';
import { rate, Tape } from './Tape';

/** Notes of the scale, in semitones above its first note. */
const tones = [0, 2, 4, 7, 9];

/** Returns the frequency of a note. Step 0 is the D below middle C. */
const pitch = (step: number, key = 0) =>
  146.83 * 2 ** ((key + tones[((step % 5) + 5) % 5] + 12 * Math.floor(step / 5)) / 12);

// ---- music

interface Mood {
  /**
   * Length of one beat, in the time unit of `Tape`. A bar has four beats, so 0.3 gives bars of
   * 1.2.
   */
  beat: number;
  /**
   * Semitones added to the notes of the piece: -3 moves them all down and keeps the intervals
   * between them.
   */
  key: number;
  drums: boolean;
  flute: boolean;
}

/**
 * The first matching row wins, so a name with both "fight" and "main" gets the fight mood. Keep
 * the expressions free of the `g` flag: `test` would then remember its position, and the result
 * would depend on earlier calls.
 */
const moods: readonly [words: RegExp, mood: Mood][] = [
  [/fight|arena|zhandou|boss/i, { beat: 0.3, key: -3, drums: true, flute: false }],
  [/dress|soulmate|wish|huanzhuang/i, { beat: 0.5, key: 5, drums: false, flute: true }],
  [/denglu|login|home|jiayuan/i, { beat: 0.56, key: 0, drums: false, flute: true }],
  [/build|main|guild|vehicle|jianzhu/i, { beat: 0.42, key: 2, drums: true, flute: true }],
];

/** Composes eight bars of music. Then the strings fade out, before the music repeats. */
function music(name: string, chance: Chance): Tape {
  // For names without a row, the mood comes from the same `chance` that shapes the melody below,
  // so another draw here would also change the melody of these names.
  const mood = moods.find(([words]) => words.test(name))?.[1] ?? {
    beat: chance.between(0.4, 0.54),
    key: chance.below(6),
    drums: chance() < 0.5,
    flute: true,
  };
  const { beat, key } = mood;
  const bars = 8;
  // The two extra beats are room for the last notes to fade. With a beat of 0.3, the bars take 9.6
  // of 10.2.
  const tape = new Tape((bars * 4 + 2) * beat);
  // Scale step on which the accompaniment of each bar is built. There must be one entry for each
  // bar, because a missing one would make `pitch` return NaN.
  const roots = [0, 3, 2, 4, 0, 3, 4, 0];
  let step = 7;
  const phrase: number[] = [];
  for (let note = 0; note < 16; note++) {
    // The melody wanders by one or two steps and is held between steps 4 and 13. At a limit a note
    // can repeat: 13 + 2 is cut to 13.
    step = Math.max(4, Math.min(13, step + chance.pick([-2, -1, -1, 1, 1, 2])));
    phrase.push(step);
  }
  for (let bar = 0; bar < bars; bar++) {
    const start = bar * 4 * beat;
    const root = roots[bar];
    // One accompanying note on each beat, starting an octave (five steps) below the root. In the
    // second bar the root is 3, which gives steps -2, 1, 3 and 6. `pitch` accepts negative steps.
    for (const [index, up] of [0, 3, 5, 8].entries()) {
      tape.pluck(start + index * beat, pitch(root - 5 + up, key), 0.16, 2.6);
    }
    for (let half = 0; half < 8; half++) {
      // The melody repeats every four bars, but the music ends on the first note of the scale.
      const note = bar === bars - 1 && half > 3 ? 5 : phrase[((bar % 4) * 4 + (half >> 1)) % 16];
      // Notes on the beat are played each time. Between beats, a note one step higher follows with
      // a chance of 0.36. For example, `half` 3 in the second bar takes `phrase[5]` and may play
      // the step above it at 1.5 beats.
      if (half % 2 === 0 || chance() < 0.36) tape.pluck(start + half * beat * 0.5, pitch(note + (half % 2), key), 0.3);
    }
    // In every second bar the flute holds the first and third melody notes of that bar. The second
    // one ends at beat 3.9, just before the next bar.
    if (mood.flute && bar % 2 === 1) {
      tape.flute(start, pitch(phrase[(bar % 4) * 4], key), beat * 2.4, 0.07);
      tape.flute(start + beat * 2.5, pitch(phrase[(bar % 4) * 4 + 2], key), beat * 1.4, 0.06);
    }
    if (mood.drums) {
      tape.drum(start, 0.3);
      tape.drum(start + beat * 2.5, 0.16, 110);
      for (const at of [1, 3]) tape.tap(start + at * beat, 0.07);
    }
  }
  return tape;
}

// ---- short sounds

type Effect = (chance: Chance) => Tape;

/** Sounds with which soulmates greet the player, each with a different instrument. */
const greetings: readonly [words: RegExp, effect: Effect][] = [
  [
    /soulmate\/qin/,
    (chance) => {
      const tape = new Tape(2.6);
      let step = 3;
      for (let note = 0; note < 4; note++) {
        step += chance.pick([-1, 1, 2]);
        tape.pluck(note * 0.34, pitch(step), 0.4, 2.2);
      }
      return tape;
    },
  ],
  [
    /soulmate\/xiao/,
    (chance) => {
      const tape = new Tape(2.4);
      const step = 6 + chance.below(3);
      tape.flute(0, pitch(step), 0.8, 0.16);
      tape.flute(0.85, pitch(step - 1), 1.3, 0.13);
      return tape;
    },
  ],
  [
    /soulmate\/luo/,
    (chance) => {
      const tape = new Tape(2);
      for (const at of [0, 0.12, 0.24, 0.3, 0.36]) tape.tap(at, 0.4);
      tape.bell(0.5, pitch(4 + chance.below(3)), 0.4, 1.4);
      tape.pluck(0.5, pitch(11), 0.3, 1.2);
      return tape;
    },
  ],
  [
    /soulmate\/gu/,
    (chance) => {
      const tape = new Tape(1.6);
      for (const at of [0, 0.16, 0.32, 0.56]) tape.drum(at, 0.5, 90 + chance() * 30);
      tape.pluck(0.56, pitch(8), 0.4, 1);
      return tape;
    },
  ],
];

/**
 * The first matching row wins, so the order matters. "shengli" also contains "sheng", and
 * "jiangli" also contains "jian", so the rows for winning and for rewards must stay above the rows
 * with those shorter words.
 */
const effects: readonly [words: RegExp, effect: Effect][] = [
  ...greetings,
  [
    /dianji|click|anniu|button/i,
    () => {
      const tape = new Tape(0.22);
      tape.tap(0, 0.5);
      tape.pluck(0, pitch(12), 0.1, 0.2);
      return tape;
    },
  ],
  [
    /shengli|win|success|chenggong|qingdian|yanhua/i,
    () => {
      const tape = new Tape(2.8);
      [5, 7, 8, 10, 12, 15].forEach((step, index) => {
        tape.pluck(index * 0.11, pitch(step), 0.4);
        // Only the last two notes get a bell, five steps and thus one octave higher.
        if (index > 3) tape.bell(index * 0.11, pitch(step + 5), 0.16, 1.8);
      });
      for (const at of [0, 0.22, 0.44, 0.66]) tape.drum(at, at === 0.66 ? 0.6 : 0.32);
      return tape;
    },
  ],
  [
    /shibai|lose|fail|defeat/i,
    () => {
      const tape = new Tape(2.2);
      for (const [index, step] of [8, 6, 5, 3, 0].entries()) tape.pluck(index * 0.24, pitch(step), 0.4);
      // Falls together with the last and lowest note, at 4 * 0.24.
      tape.drum(0.96, 0.4, 60);
      return tape;
    },
  ],
  [
    /qian|jinbi|tongbi|money|coin|shouyi/i,
    (chance) => {
      const tape = new Tape(1);
      for (let coin = 0; coin < 6; coin++) tape.bell(coin * 0.07, 2100 + chance() * 900, 0.2, 0.4);
      return tape;
    },
  ],
  [
    /sheng|up|tupo|jiesuo|unlock|open/i,
    () => {
      const tape = new Tape(1.9);
      // Runs from step 3 up to step 14. The bell below continues the run with step 15 at 0.54,
      // which is 12 * 0.045.
      for (let step = 0; step < 12; step++) tape.pluck(step * 0.045, pitch(step + 3), 0.24 + step * 0.012, 1.4);
      tape.bell(0.54, pitch(15), 0.24);
      return tape;
    },
  ],
  [
    /huode|jiangli|get|reward|fuzhuang/i,
    () => {
      const tape = new Tape(1.7);
      [8, 10, 12, 15].forEach((step, index) => {
        tape.pluck(index * 0.09, pitch(step), 0.34, 1.5);
        tape.bell(index * 0.09, pitch(step + 5), 0.1, 1.2);
      });
      return tape;
    },
  ],
  [
    /zhandou|gongji|attack|hit|fight|dao|jian/i,
    () => {
      const tape = new Tape(0.6);
      tape.drum(0, 0.7, 120);
      tape.bell(0.02, 1700, 0.14, 0.4);
      return tape;
    },
  ],
];

function effect(name: string, chance: Chance): Tape {
  const known = effects.find(([words]) => words.test(name));
  if (known) return known[1](chance);
  const tape = new Tape(1.1);
  // Names without a row get two plucked notes chosen by `chance`, so different names can still
  // sound different.
  const step = 7 + chance.below(5);
  tape.pluck(0, pitch(step), 0.36, 1);
  tape.pluck(0.1, pitch(step + chance.pick([2, 3, -2])), 0.36, 1);
  return tape;
}

/** Returns the sound file for a path. Paths with "music" or "bgm", and the login's theme, are music. */
export async function soundFile(path: string): Promise<Buffer> {
  // Only the file name without its extension chooses and seeds the sound: "a/main.mp3" becomes
  // "main". Files with the same name in two folders therefore sound the same, if both are music or
  // both are effects.
  const name = path.replace(/^.*\//, '').replace(/\.\w+$/, '');
  const isMusic = /music|bgm|^denglu$/i.test(path) || name === 'denglu';
  const tape = isMusic ? music(name, chanceOf(name)) : effect(name, chanceOf(name));
  return encode(tape.finish(), isMusic ? 48 : 64);
}

async function encode(samples: Float32Array, bitrate: 48 | 64): Promise<Buffer> {
  // Each call uses its own encoder, which must be configured before `encode`. `finalize` returns
  // the last frames, so without it the end of the sound would be missing.
  const encoder = await createMp3Encoder();
  encoder.configure({ sampleRate: rate, channels: 1, bitrate });
  // The encoder overwrites its buffer in the next call, so each part is copied first.
  return Buffer.concat([Buffer.from(encoder.encode([samples])), Buffer.from(encoder.finalize())]);
}
