/**
 * Picture that fills its whole node without distortion, like `object-fit: cover` in CSS. Parts that don't fit are cut
 * off.
 */
import type { Texture } from 'pixi.js';
import { cut } from './assets/cells';
import { Image } from './Image';

export class Cover extends Image {
  private whole: Texture | null = null;
  /** Picture from which the visible part was cut. */
  private cutFrom: Texture | null = null;

  constructor(skin = '') {
    super();
    if (skin) this.skin = skin;
  }

  protected override show(whole: Texture | null) {
    this.whole = whole;
    super.show(whole && this.partOf(whole));
  }

  protected override onResize() {
    super.onResize();
    this.show(this.whole);
  }

  /** Cuts out the middle of the picture, with the same proportions as the node. */
  private partOf(whole: Texture): Texture {
    if (!this.hasWidth || !this.hasHeight || !this.width || !this.height) return whole;
    const scale = Math.min(whole.width / this.width, whole.height / this.height);
    const [width, height] = [this.width * scale, this.height * scale];
    const shown = this.texture;
    if (this.cutFrom === whole && shown?.width === width && shown.height === height) return shown;
    this.cutFrom = whole;
    return cut(whole, (whole.width - width) / 2, (whole.height - height) / 2, width, height);
  }
}
