/** The base of what scrolls: a content that moves behind the node's box, and the press that starts a drag. */
import { Node } from '../Node';
import { NodeEvent } from '../NodeEvent';
import type { PointerEvent } from '../Pointer';
import { Shape } from '../Shape';
import type { ScrollBar, Scrolled } from './ScrollBar';

/** How far a row may stand out to the sides. */
const OVERHANG = 16;

export abstract class Scroller extends Node implements Scrolled {
  abstract readonly content: Node;
  protected abstract readonly bars: readonly ScrollBar[];
  private frame: Shape | undefined;

  abstract reach(bar: ScrollBar): number;

  /** Where the last row ends, in sight or not. */
  abstract get contentEnd(): number;

  scrolled(bar: ScrollBar) {
    if (bar.isVertical) this.content.y = -bar.value;
    else this.content.x = -bar.value;
  }

  /** To be called once the content stands. */
  protected listenForDrags() {
    this.on(NodeEvent.Down, this, this.onPress);
  }

  private onPress(event: PointerEvent) {
    for (const bar of this.bars) bar.press(event);
  }

  /** Room where nothing stands is taken only by what scrolls, or is tapped as a whole. */
  override containsPoint(point: { x: number; y: number }) {
    return (this.listensFor(NodeEvent.Tap) || this.bars.some((bar) => bar.scrolls)) && super.containsPoint(point);
  }

  /** Shows bars with this track, and a thumb from the file beside it. */
  get scrollBarSkin(): string {
    return this.bars[0].skin;
  }

  set scrollBarSkin(skin: string) {
    for (const bar of this.bars) bar.skin = skin;
  }

  /** Whether something is to be cut off. */
  protected get reachesOut() {
    return this.bars.some((bar) => bar.scrolls);
  }

  /** Cuts the content to the box where it scrolls; beside it, badges and glows may stand out. */
  protected clip() {
    if (this.destroyed) return;
    for (const bar of this.bars) {
      bar.follow();
      bar.showPlace();
    }
    if (!this.reachesOut) {
      // Once it masks nothing, it would be seen.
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
