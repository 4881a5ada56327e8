/** Animates a number in a label: it counts from the old value to the new one. */
import { type Long, longToNumber } from '../../../../core/util/longToNumber';
import { MathUtil } from '../../../../core/util/MathUtil';
import { Component, type Label, Tween } from '../../../../engine';

const MS = 600;

export class CommonLabelEffectScript extends Component {
  declare owner: Label;
  /** First and last value of the latest animation, or null before the label has shown a number. */
  private run: { from: number; to: number } | null = null;
  private textOf: (count: number) => string = String;
  private tween: Tween | null = null;

  /**
   * Counts from the previous number to `value`. Set the label's new text before you call this method.
   * The first number appears without an animation.
   */
  updateNumber(value: Long) {
    const to = longToNumber(value);
    this.textOf = patternOf(this.owner.text, to);
    if (this.run?.to === to) return;
    this.run = { from: this.run?.to ?? to, to };
    this.numberAdd();
  }

  /** Makes the label count from its previous number to its current one. Can be called repeatedly. */
  numberAdd() {
    if (!this.run || this.run.from === this.run.to) return;
    const { from, to } = this.run;
    const shown = { count: from };
    this.tween?.clear();
    const update = () => {
      this.owner.text = this.textOf(Math.round(shown.count));
    };
    this.tween = Tween.to(shown, { count: to }, MS, { ease: 'quadOut', update });
  }

  /** Call this before the label shows the number of something else, so that the number appears without an animation. */
  forget() {
    this.tween?.clear();
    this.run = null;
  }

  override onDestroy() {
    this.tween?.clear();
  }
}

/** Returns a function that replaces the number in the label's text. */
function patternOf(text: string, count: number): (count: number) => string {
  const write = [String, (value: number) => MathUtil.brief(value)].find((form) => text.includes(form(count)));
  return write ? (value) => text.replace(write(count), write(value)) : () => text;
}
