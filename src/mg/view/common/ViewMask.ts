/** Dark mask that covers everything behind it and blocks taps there. */
import { type Node, Shape } from '../../../engine';

/**
 * Returns the x, y, width and height of a mask that also covers the space around the screens on displays of any shape.
 */
export const wholeScreen = ({ width, height }: Node) => [-width * 4, -height, width * 9, height * 3] as const;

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

  show(shown: boolean) {
    this.visible = shown;
  }

  protected override onResize() {
    this.repaint();
  }

  private repaint() {
    if (this.hasWidth) this.clear().drawRect(...wholeScreen(this), { fill: 0x0e0906, alpha: this.fillAlpha });
  }
}
