/** Dark mask that covers everything behind it and blocks taps there. */
import { type Node, Shape, Tween } from '../../../engine';

/**
 * Returns the x, y, width and height of a mask that also covers the space around the screens on displays of any shape.
 */
export const wholeScreen = ({ width, height }: Node) => [-width * 4, -height, width * 9, height * 3] as const;

/** Milliseconds in which the mask fades in or out. */
const FADE = 150;

export class ViewMask extends Shape {
  private fillAlpha = -1;

  constructor(alpha: number) {
    super();
    this.left = this.right = this.top = this.bottom = 0;
    this.mouseEnabled = true;
    this.visible = false;
    this.setAlpha(alpha);
  }

  /** Sets how dark the mask is. To fade the mask in or out, change `alpha` instead. */
  setAlpha(alpha: number) {
    if (this.fillAlpha === alpha) return;
    this.fillAlpha = alpha;
    this.repaint();
  }

  /** Shows or hides the mask at once. */
  show(shown: boolean) {
    Tween.clearAll(this);
    this.visible = this.mouseEnabled = shown;
    this.alpha = 1;
  }

  /**
   * Fades the mask in or out. Starts from its current opacity, so that the page doesn't flash if another dialog opens
   * when one has closed. Taps go through the mask while it fades out.
   */
  fade(shown: boolean) {
    if (!this.visible) this.alpha = 0;
    if (!shown && !this.alpha) return this.show(false);
    Tween.clearAll(this);
    this.visible = true;
    this.mouseEnabled = shown;
    Tween.to<ViewMask>(this, { alpha: shown ? 1 : 0 }, FADE, { complete: () => this.show(shown) });
  }

  protected override onResize() {
    this.repaint();
  }

  private repaint() {
    if (this.hasWidth) this.clear().drawRect(...wholeScreen(this), { fill: 0x0e0906, alpha: this.fillAlpha });
  }
}
