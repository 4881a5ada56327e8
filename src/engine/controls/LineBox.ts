/** The base of row and column boxes: children in sight stand one after another, in their order. */
import { Node } from '../Node';

export abstract class LineBox extends Node {
  private gap = 0;
  private side = '';

  /** Between two children; they overlap where it is negative. */
  get space() {
    return this.gap;
  }

  set space(value: number) {
    this.gap = Number(value) || 0;
    this.sizeChanged();
  }

  /** Where children stand across the line; empty leaves that to them. */
  get align() {
    return this.side;
  }

  set align(value: string) {
    this.side = value;
    this.arrange();
  }

  /** Puts the children in their places. */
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
