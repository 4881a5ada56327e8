/** Lets the number in its label run from the old count to the new one. */
import { type Long, longToNumber } from '../../../../core/util/longToNumber';
import { MathUtil } from '../../../../core/util/MathUtil';
import { Component, type Label, Tween } from '../../../../engine';

const MS = 600;

export class CommonLabelEffectScript extends Component {
  declare owner: Label;
  /** Where the last run began and ended; null before the first number. */
  private run: { from: number; to: number } | null = null;
  private textOf: (count: number) => string = String;
  private tween: Tween | null = null;

  /** The label has its new text already. The first number is there at once. */
  updateNumber(value: Long) {
    const to = longToNumber(value);
    this.textOf = patternOf(this.owner.text, to);
    if (this.run?.to === to) return;
    this.run = { from: this.run?.to ?? to, to };
    this.numberAdd();
  }

  /** Runs once more. */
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

  /** The label is about to count something else. */
  forget() {
    this.tween?.clear();
    this.run = null;
  }

  override onDestroy() {
    this.tween?.clear();
  }
}

/** The label's text with another number in the place of its own. */
function patternOf(text: string, count: number): (count: number) => string {
  const write = [String, (value: number) => MathUtil.brief(value)].find((form) => text.includes(form(count)));
  return write ? (value) => text.replace(write(count), write(value)) : () => text;
}
