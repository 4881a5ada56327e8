/**
 * Lets the player choose a number: by typing it, or with buttons for one more, one less and the maximum.
 * The layout is `ui/common/CountField`.
 */
import { type Node, NodeEvent, type TextInput } from '../../../../engine';

export interface CountControls {
  input: TextInput;
  btnAdd: Node;
  btnReduce: Node;
  btnMax?: Node;
}

interface Range {
  least: number;
  most: number;
}

export class CountField {
  private chosen = 0;

  /** `range` returns the current limits, and is called at each change. `changed` is called with the new number. */
  constructor(
    private readonly controls: CountControls,
    private readonly range: () => Range,
    private readonly changed: (count: number) => void,
  ) {
    const { input, btnAdd, btnReduce, btnMax } = controls;
    input.on(NodeEvent.Input, this, this.onTyped);
    input.on(NodeEvent.Blur, this, () => this.show(this.chosen));
    btnAdd.on(NodeEvent.Tap, this, () => this.show(this.chosen + 1));
    btnReduce.on(NodeEvent.Tap, this, () => this.show(this.chosen - 1));
    btnMax?.on(NodeEvent.Tap, this, () => this.show(this.range().most));
  }

  get count() {
    return this.chosen;
  }

  /** Shows a number, or the nearest one that is allowed. */
  show(count: number) {
    this.choose(count);
    this.controls.input.text = String(this.chosen);
  }

  private choose(count: number) {
    const { least, most } = this.range();
    const { btnAdd, btnReduce, btnMax } = this.controls;
    // If nothing can be chosen, `most` is less than `least`. Then the result is `most`.
    this.chosen = Math.min(most, Math.max(least, Number.isSafeInteger(count) ? count : least));
    btnReduce.gray = this.chosen <= least;
    btnAdd.gray = this.chosen >= most;
    if (btnMax) btnMax.gray = this.chosen >= most;
    this.changed(this.chosen);
  }

  /** Leaves an empty field empty, so that the player can type another number. */
  private onTyped() {
    const { text } = this.controls.input;
    if (text) this.show(Number(text));
    else this.choose(Number.NaN);
  }
}
