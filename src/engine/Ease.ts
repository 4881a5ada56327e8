/** Easing functions for tweens, by name. */
import { Easing } from '@tweenjs/tween.js';

/**
 * Maps the progress of a tween, from 0 to 1, to the share of the change that is applied. The back
 * and elastic curves go outside this range on the way.
 */
export type EaseFunction = (progress: number) => number;

const { Linear, Quadratic, Cubic, Quartic, Quintic, Circular, Back, Bounce, Exponential, Sinusoidal, Elastic } = Easing;

/**
 * For example, halfway through a tween `quadIn` gives 0.25 and `quadOut` gives 0.75. `satisfies`
 * checks the values but keeps the exact keys, which `EaseName` needs.
 */
export const Ease = {
  linear: Linear.None,
  quadIn: Quadratic.In,
  quadOut: Quadratic.Out,
  quadInOut: Quadratic.InOut,
  cubicIn: Cubic.In,
  cubicOut: Cubic.Out,
  cubicInOut: Cubic.InOut,
  quartIn: Quartic.In,
  quartOut: Quartic.Out,
  quartInOut: Quartic.InOut,
  strongIn: Quintic.In,
  strongOut: Quintic.Out,
  strongInOut: Quintic.InOut,
  sineIn: Sinusoidal.In,
  sineOut: Sinusoidal.Out,
  sineInOut: Sinusoidal.InOut,
  circIn: Circular.In,
  circOut: Circular.Out,
  circInOut: Circular.InOut,
  backIn: Back.In,
  backOut: Back.Out,
  backInOut: Back.InOut,
  bounceIn: Bounce.In,
  bounceOut: Bounce.Out,
  bounceInOut: Bounce.InOut,
  elasticIn: Elastic.In,
  elasticOut: Elastic.Out,
  elasticInOut: Elastic.InOut,
  expoIn: Exponential.In,
  expoOut: Exponential.Out,
  expoInOut: Exponential.InOut,
} satisfies Record<string, EaseFunction>;

export type EaseName = keyof typeof Ease;
