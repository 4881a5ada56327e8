/** Base class of lists and panels, whose content scrolls inside a fixed area. */
import { Node } from '../Node';
import { NodeEvent } from '../NodeEvent';
import type { PointerEvent } from '../Pointer';
import { Shape } from '../Shape';
import type { ScrollBar, Scrolled } from './ScrollBar';

/**
 * Layout pixels by which badges and glows may extend beyond the visible area. Only applies to directions in which the
 * content doesn't scroll.
 */
const OVERHANG = 16;

export abstract class Scroller extends Node implements Scrolled {
  abstract readonly content: Node;
  protected abstract readonly bars: readonly ScrollBar[];
  private frame: Shape | undefined;

  abstract reach(bar: ScrollBar): number;

  /** Position at which the content ends, in layout pixels from its start. Includes rows that are hidden now. */
  abstract get contentEnd(): number;

  scrolled(bar: ScrollBar) {
    if (bar.isVertical) this.content.y = -bar.value;
    else this.content.x = -bar.value;
  }

  /** Makes the content draggable. Subclasses call this once they have created `content`. */
  protected listenForDrags() {
    this.on(NodeEvent.Down, this, this.onPress);
  }

  private onPress(event: PointerEvent) {
    for (const bar of this.bars) bar.press(event);
  }

  /**
   * Empty space reacts to the pointer only if the content can scroll, or if the whole control listens for taps.
   * Otherwise, nodes behind the control receive the press.
   */
  override containsPoint(point: { x: number; y: number }) {
    return (this.listensFor(NodeEvent.Tap) || this.bars.some((bar) => bar.scrolls)) && super.containsPoint(point);
  }

  /** Picture for the track of the scroll bars. The thumb has a file of its own, see `partOf`. */
  get scrollBarSkin(): string {
    return this.bars[0].skin;
  }

  set scrollBarSkin(skin: string) {
    for (const bar of this.bars) bar.skin = skin;
  }

  /** True if the content extends beyond the visible area and has to be cut off there. */
  protected get reachesOut() {
    return this.bars.some((bar) => bar.scrolls);
  }

  /**
   * Cuts off the content at the edges of the visible area. In a direction without scrolling, badges and glows may
   * extend a little beyond the edges.
   */
  protected clip() {
    if (this.destroyed) return;
    for (const bar of this.bars) {
      bar.follow();
      bar.showPlace();
    }
    if (!this.reachesOut) {
      // Removes the mask and its shape, which would otherwise become visible.
      if (this.frame) this.content.mask = null as never;
      this.frame?.destroy();
      this.frame = undefined;
      return;
    }
    if (!this.frame) {
      this.frame = new Shape();
      super.addChild(this.frame);
    }
    const scrolls = (isVertical: boolean) => this.bars.some((bar) => bar.scrolls && bar.isVertical === isVertical);
    const [x, y] = [scrolls(false) ? 0 : -OVERHANG, scrolls(true) ? 0 : -OVERHANG];
    const [width, height] = [this.width - 2 * x, this.height - 2 * y];
    if (this.frame.width !== width || this.frame.height !== height || !this.content.mask) {
      this.frame.pos(x, y).size(width, height).clear().drawRect(0, 0, width, height, { fill: 0xffffff });
      this.content.mask = this.frame;
    }
  }
}
