/** Rolls a number on the screen to another one, like the wheels of a mechanical counter. */
import { type Label, Tween } from '../../engine';

interface Roll {
  tween: Tween;
  /** Shows the last number in its final position. */
  end: () => void;
}

/** Maximum number of steps from the old to the new number. Larger changes skip some values. */
const MOST_STEPS = 12;

const rolls = new WeakMap<Label, Roll>();

export class LabelScrollEffect {
  /** `label` shows the number. `next` shows the value after it, and is only visible during the animation. */
  static startVerticalScroll(label: Label, next: Label, from: number, to: number, seconds: number) {
    LabelScrollEffect.clearAll(label, next);
    const { y } = label;
    const steps = Math.min(Math.abs(to - from), MOST_STEPS);
    const way = Math.sign(to - from);
    const wheel = { turned: 0 };
    const valueAt = (step: number) => String(Math.round(from + ((to - from) * Math.min(step, steps)) / (steps || 1)));
    const end = () => {
      show(label, String(to), y, 1);
      show(next, '', y, 0);
    };
    const update = () => {
      if (label.destroyed || next.destroyed) return tween.clear();
      const step = Math.floor(wheel.turned);
      const part = wheel.turned - step;
      show(label, valueAt(step), y - way * part * label.height, 1 - part);
      show(next, valueAt(step + 1), y + way * (1 - part) * label.height, part);
    };
    const tween = Tween.to(wheel, { turned: steps }, seconds * 1000, { ease: 'quadOut', update, complete: end });
    rolls.set(label, { tween, end });
    update();
  }

  /** Stops the animation of these labels, and shows the final number at once. */
  static clearAll(...labels: Label[]) {
    for (const label of labels) {
      const roll = rolls.get(label);
      roll?.tween.clear();
      if (!label.destroyed) roll?.end();
      rolls.delete(label);
    }
  }
}

function show(label: Label, text: string, y: number, alpha: number) {
  label.text = text;
  // Sets the position last, because a new text can change it.
  Object.assign(label, { y, alpha });
}
