/** A track of sound: instruments add their notes to it. The sandbox makes its music and sounds with this class. */

/** Samples per second. */
export const rate = 32000;

export class Tape {
  readonly samples: Float32Array;

  constructor(readonly seconds: number) {
    this.samples = new Float32Array(Math.round(seconds * rate));
  }

  private add(at: number, length: number, value: (index: number) => number) {
    const { samples } = this;
    const start = Math.round(at * rate);
    const end = Math.min(length, samples.length - start);
    for (let index = 0; index < end; index++) samples[start + index] += value(index);
  }

  /** Adds a plucked string: noise in a loop, which gets softer with each repetition. Its length sets the pitch. */
  pluck(at: number, frequency: number, volume = 0.3, seconds = 2.4) {
    // `string` repeats while the note sounds. Its length must be a whole number of samples, so a filter adds the
    // missing part of a sample for the exact pitch.
    const round = rate / frequency - 0.5;
    const string = new Float32Array(Math.floor(round));
    const part = round - string.length;
    const share = (1 - part) / (1 + part);
    let noise = (Math.round(frequency * 97) % 65521) + 1;
    let last = 0;
    for (let index = 0; index < string.length; index++) {
      noise = (noise * 16807) % 2147483647;
      last = last * 0.45 + (noise / 1073741823 - 1) * 0.55;
      string[index] = last;
    }
    const length = Math.round(seconds * rate);
    let [place, before, heard, sent] = [0, 0, 0, 0];
    this.add(at, length, (index) => {
      const value = string[place];
      const soft = (value + before) * 0.49875;
      sent = share * (soft - sent) + heard;
      heard = soft;
      before = value;
      string[place] = sent;
      place = (place + 1) % string.length;
      return value * volume * Math.min(1, (length - index) / 3000);
    });
  }

  flute(at: number, frequency: number, seconds: number, volume = 0.1) {
    const length = Math.round(seconds * rate);
    let phase = 0;
    this.add(at, length, (index) => {
      const time = index / rate;
      const shake = 1 + Math.sin(time * 34) * 0.006 * Math.min(1, time * 2);
      phase += (frequency * shake * Math.PI * 2) / rate;
      const swell = Math.min(1, time / 0.09) * Math.min(1, (seconds - time) / 0.16);
      return (Math.sin(phase) + Math.sin(phase * 2) * 0.24 + Math.sin(phase * 3) * 0.07) * volume * swell;
    });
  }

  bell(at: number, frequency: number, volume = 0.2, seconds = 1.4) {
    this.add(at, Math.round(seconds * rate), (index) => {
      const time = index / rate;
      const ring = (part: number, fall: number) =>
        Math.sin(time * frequency * part * Math.PI * 2) * Math.exp(-time * fall);
      return (ring(1, 3.4) + ring(2.76, 6) * 0.5 + ring(5.4, 11) * 0.3) * volume * Math.min(1, (seconds - time) * 20);
    });
  }

  drum(at: number, volume = 0.5, deep = 82) {
    this.add(at, Math.round(0.5 * rate), (index) => {
      const time = index / rate;
      return (
        Math.sin((deep * time + 22 * (1 - Math.exp(-time * 28))) * Math.PI * 2 * 0.8) * Math.exp(-time * 9) * volume
      );
    });
  }

  /** Adds the sound of two pieces of wood that hit each other. */
  tap(at: number, volume = 0.4, frequency = 1150) {
    this.add(at, Math.round(0.09 * rate), (index) => {
      const time = index / rate;
      return (
        (Math.sin(time * frequency * 6.283) + Math.sin(time * frequency * 9.9) * 0.5) * Math.exp(-time * 62) * volume
      );
    });
  }

  /** Adds an echo, sets the volume, and fades out the end, because the sound would end with a click otherwise. */
  finish(): Float32Array {
    const { samples } = this;
    const count = samples.length;
    const room = new Float32Array(count);
    for (const [delay, share] of [
      [0.057, 0.26],
      [0.091, 0.2],
      [0.143, 0.15],
      [0.227, 0.1],
    ]) {
      const back = Math.round(delay * rate);
      for (let index = back; index < count; index++) room[index] += samples[index - back] * share;
    }
    let most = 0;
    for (let index = 0; index < count; index++) {
      samples[index] += room[index];
      most = Math.max(most, Math.abs(samples[index]));
    }
    const fade = Math.min(0.4 * rate, count / 4);
    for (let index = 0; index < count; index++)
      samples[index] *= (0.82 / (most || 1)) * Math.min(1, (count - 1 - index) / fade);
    return samples;
  }
}
