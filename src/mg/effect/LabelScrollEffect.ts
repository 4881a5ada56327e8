/** Rolls a number to another one like a counter's wheel: each value leaves upwards as the next comes from below. */
import { type Label, Tween } from '../../engine';

interface Roll {
  tween: Tween;
  /** Ends the roll where the number stands still. */
  end: () => void;
}

/** Far numbers are reached in larger steps. */
const MOST_STEPS = 12;

const rolls = new WeakMap<Label, Roll>();

export class LabelScrollEffect {
  /** The first label shows the number; the other, of the same look, is seen only while it rolls. */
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

  /** Stops what rolls on these labels; the first shows its last number at once. */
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
  // Set last: a new text may lay the label out anew.
  Object.assign(label, { y, alpha });
}
