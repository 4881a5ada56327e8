/** A dark sheet over a whole layer that takes every touch while it is shown. */
import { Shape } from '../../../engine';

export class ViewMask extends Shape {
  private fillAlpha = -1;

  constructor(alpha: number) {
    super();
    this.left = this.right = this.top = this.bottom = 0;
    this.mouseEnabled = true;
    this.visible = false;
    this.setAlpha(alpha);
  }

  /** How dark the sheet is; `alpha` dims the whole of it besides. */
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
    // Covers what lies beside the page too, on the widest screens.
    if (this.hasWidth)
      this.clear().drawRect(-this.width * 4, -this.height, this.width * 9, this.height * 3, {
        fill: 0x0e0906,
        alpha: this.fillAlpha,
      });
  }
}
