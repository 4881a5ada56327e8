/** Base class of boxes that place their visible children in a row or in a column. */
import { Node } from '../Node';

export abstract class LineBox extends Node {
  private gap = 0;
  private side = '';

  /** Layout pixels between neighbouring children. If the number is negative, they overlap. */
  get space() {
    return this.gap;
  }

  set space(value: number) {
    this.gap = Number(value) || 0;
    this.sizeChanged();
  }

  /**
   * Alignment of the children: "top", "middle" or "bottom" in a row; "left", "center" or "right" in a column. If empty,
   * the children keep their own position in that direction.
   */
  get align() {
    return this.side;
  }

  set align(value: string) {
    this.side = value;
    this.arrange();
  }

  protected abstract arrange(): void;

  protected get line() {
    return this.children.filter((child) => child.visible);
  }

  protected lengthOf(side: 'displayWidth' | 'displayHeight') {
    const { line } = this;
    return line.reduce((length, child) => length + child[side], Math.max(0, line.length - 1) * this.gap);
  }

  protected breadthOf(side: 'displayWidth' | 'displayHeight') {
    return this.line.reduce((breadth, child) => Math.max(breadth, child[side]), 0);
  }

  override childResized(child: Node) {
    this.arrange();
    super.childResized(child);
  }

  protected override onResize() {
    this.arrange();
  }
}
