/** Check box: a picture that the player ticks, with a label beside it. */
import type { Bounds } from 'pixi.js';
import type { Node } from '../Node';
import { Button } from './Button';

/** Layout pixels between the picture and the label. */
const gap = 10;

export class CheckBox extends Button {
  override toggle = true;

  private get faceWidth() {
    return this.texture?.width ?? 0;
  }

  /** Area of the picture. It is smaller than the node, which also contains the label. */
  override get visualBounds(): Bounds {
    const bounds = super.visualBounds;
    if (!this.caption) return bounds;
    const { orig, trim } = this.texture!;
    const x = trim?.x ?? 0;
    const y = (this.height - orig.height) / 2 + (trim?.y ?? 0);
    bounds.set(x, y, x + (trim ?? orig).width, y + (trim ?? orig).height);
    return bounds;
  }

  protected override contentWidth() {
    return this.caption ? this.faceWidth + gap + this.caption.width : super.contentWidth();
  }

  protected override contentHeight() {
    return Math.max(this.texture?.height ?? 0, this.caption?.height ?? 0);
  }

  override childResized(child: Node) {
    super.childResized(child);
    if (child === this.caption) this.onResize();
  }

  protected override onResize() {
    this.caption?.pos(this.faceWidth + gap, (this.height - this.caption.height) / 2);
  }
}
