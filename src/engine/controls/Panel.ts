/** Area that shows a part of a larger content. The player drags the content to see the rest. */
import { Node } from '../Node';
import { timer } from '../Timer';
import { ScrollBar } from './ScrollBar';
import { Scroller } from './Scroller';

export type PanelDirection = 'vertical' | 'horizontal' | 'both';

/**
 * Holds the panel's children. It has the panel's size, so that `right` or `bottom` of a child refer to the visible
 * area.
 */
class PanelContent extends Node {
  onChange: () => void = () => {};

  get reachX() {
    return super.contentWidth();
  }

  get reachY() {
    return super.contentHeight();
  }

  override childResized(child: Node) {
    super.childResized(child);
    this.onChange();
  }
}

export class Panel extends Scroller {
  override readonly content = new PanelContent();
  readonly vScrollBar = new ScrollBar(this, true);
  readonly hScrollBar = new ScrollBar(this, false);
  protected override readonly bars = [this.vScrollBar, this.hScrollBar];
  private way: PanelDirection = 'vertical';
  /** Checksum of the children's positions and scales in the last frame. If it changes, the scroll range is updated. */
  private places = 0;

  constructor() {
    super();
    super.addChild(this.content);
    for (const bar of this.bars) super.addChild(bar);
    this.content.mouseThrough = true;
    this.content.onChange = () => this.contentChanged();
    this.listenForDrags();
  }

  private contentChanged() {
    if (!this.hasWidth || !this.hasHeight) this.sizeChanged();
    timer.callLater(this, this.refresh);
  }

  /** Directions in which the panel scrolls. */
  get direction(): PanelDirection {
    return this.way;
  }

  set direction(value: PanelDirection) {
    this.way = value;
    this.refresh();
  }

  scrollTo(x = 0, y = 0) {
    this.hScrollBar.value = x;
    this.vScrollBar.value = y;
  }

  /** Immediately stops dragging, momentum and animated scrolling. */
  stop() {
    for (const bar of this.bars) bar.stop();
  }

  /** Updates the scroll range to the content's size. The panel also does this by itself, at most one frame later. */
  refresh() {
    this.clip();
  }

  override get contentEnd() {
    return this.content.reachY;
  }

  override reach(bar: ScrollBar) {
    if (this.way !== 'both' && bar.isVertical !== (this.way === 'vertical')) return 0;
    const beyond = bar.isVertical ? this.content.reachY - this.height : this.content.reachX - this.width;
    return Math.max(0, beyond);
  }

  /**
   * True if the content scrolls, or if a child lies entirely above or to the left of the panel. Such a child can't be
   * scrolled into view, but has to be hidden.
   */
  protected override get reachesOut() {
    return (
      super.reachesOut || this.content.children.some(({ x, y, width, height }) => x + width <= 0 || y + height <= 0)
    );
  }

  protected override onResize() {
    this.content.size(this.width, this.height);
    this.refresh();
  }

  /**
   * While the panel is on the stage, checks in each frame whether children have moved or changed their scale, because
   * they don't report that.
   */
  protected override onStaged(staged: boolean) {
    if (staged) timer.frameLoop(1, this, this.watch);
    else timer.clear(this, this.watch);
  }

  private watch() {
    let places = 0;
    this.content.children.forEach(({ x, y, scale }, index) => {
      places += (index + 1) * (x + y * 3 + scale.x * 5 + scale.y * 7);
    });
    if (places === this.places) return;
    this.places = places;
    this.refresh();
  }

  protected override contentWidth() {
    return this.content.reachX;
  }

  protected override contentHeight() {
    return this.content.reachY;
  }

  // ---- children: they are added to `content`, not to the panel itself

  override addChild<U extends any[]>(...children: U): U[0] {
    return this.content.addChild(...children);
  }

  override addChildAt<U>(child: U, index: number): U {
    return this.content.addChildAt(child, index);
  }

  override removeChild<U extends any[]>(...children: U): U[0] {
    for (const child of children) {
      if (child?.parent === this) super.removeChild(child);
      else this.content.removeChild(child);
    }
    return children[0];
  }

  override removeChildren(from?: number, to?: number): Node[] {
    return this.content.removeChildren(from, to);
  }

  override destroyChildren() {
    this.content.destroyChildren();
  }

  override getChildAt<U>(index: number): U {
    return this.content.getChildAt(index) as U;
  }

  override getChildIndex(child: Node): number {
    return this.content.getChildIndex(child);
  }

  override setChildIndex(child: Node, index: number) {
    this.content.setChildIndex(child, index);
  }

  override getChildByName<T extends Node = Node>(name: string): T | null {
    return this.content.getChildByName<T>(name);
  }
}
