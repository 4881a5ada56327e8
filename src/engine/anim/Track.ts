/**
 * Values that change during an animation, such as a position. They are set at certain times (keys) and calculated in
 * between.
 */

/**
 * Easing between two keys. Takes how much of the time between them has passed, and returns how far the values have
 * moved towards the next key, both from 0 to 1. If null, the values stay the same until the next key.
 */
export type Curve = ((progress: number) => number) | null;

export interface Key {
  /** Milliseconds from the start of the animation. */
  at: number;
  values: readonly number[];
  curve: Curve;
}

export class Track {
  constructor(private readonly keys: readonly Key[]) {}

  /**
   * Writes the values at a certain time into `out`, and returns them. After the last key, they don't change any more.
   */
  sample(time: number, out: number[]): readonly number[] {
    const keys = this.keys;
    let index = keys.length - 1;
    while (index > 0 && keys[index].at > time) index--;
    const { at, values, curve } = keys[index];
    const next = keys[index + 1];
    const progress = next && curve ? curve((time - at) / (next.at - at)) : 0;
    for (let i = 0; i < values.length; i++) {
      out[i] = progress ? values[i] + (next.values[i] - values[i]) * progress : values[i];
    }
    return out;
  }
}

export const linear: Curve = (progress) => progress;

/**
 * Returns the curve for a `tweenEasing` number in a skeleton file. From -1 to 0, the change starts slowly; from 0 to 1,
 * it ends slowly; from 1 to 2, it does both.
 */
export function eased(easing: number): Curve {
  if (easing === 0) return linear;
  if (easing < 0) return mix((x) => x * x, -easing);
  if (easing <= 1) return mix((x) => 1 - (1 - x) ** 2, easing);
  return mix((x) => (1 - Math.cos(x * Math.PI)) / 2, easing - 1);
}

function mix(curve: (x: number) => number, share: number): Curve {
  return (x) => x + (curve(x) - x) * share;
}

/**
 * Returns a curve from (0, 0) to (1, 1), made of Bézier curves. `points` lists x and y of each Bézier curve's two
 * control points and of its end point. The last end point, (1, 1), is left out.
 */
export function bezier(points: readonly number[]): Curve {
  const all = [0, 0, ...points, 1, 1];
  return (x) => {
    let start = 0;
    while (start + 12 < all.length && all[start + 6] < x) start += 6;
    const [x0, y0, x1, y1, x2, y2, x3, y3] = all.slice(start, start + 8);
    let low = 0;
    let high = 1;
    for (let step = 0; step < 16; step++) {
      const middle = (low + high) / 2;
      if (cubic(x0, x1, x2, x3, middle) < x) low = middle;
      else high = middle;
    }
    return cubic(y0, y1, y2, y3, (low + high) / 2);
  };
}

function cubic(a: number, b: number, c: number, d: number, t: number) {
  const rest = 1 - t;
  return rest * rest * rest * a + 3 * rest * rest * t * b + 3 * rest * t * t * c + t * t * t * d;
}
