/** Lets the player choose a count: typed, changed by one, or set to the most there is. The layout is `ui/common/CountField`. */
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

  /** The range is asked at every change; `changed` hears each count that is shown. */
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

  /** Shows a count, or the nearest that is allowed. */
  show(count: number) {
    this.choose(count);
    this.controls.input.text = String(this.chosen);
  }

  private choose(count: number) {
    const { least, most } = this.range();
    const { btnAdd, btnReduce, btnMax } = this.controls;
    // With nothing to choose from, the most is less than the least.
    this.chosen = Math.min(most, Math.max(least, Number.isSafeInteger(count) ? count : least));
    btnReduce.gray = this.chosen <= least;
    btnAdd.gray = this.chosen >= most;
    if (btnMax) btnMax.gray = this.chosen >= most;
    this.changed(this.chosen);
  }

  /** An emptied field waits for the next digit. */
  private onTyped() {
    const { text } = this.controls.input;
    if (text) this.show(Number(text));
    else this.choose(Number.NaN);
  }
}
