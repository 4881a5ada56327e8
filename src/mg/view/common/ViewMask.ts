/** A dark sheet over a whole layer that takes every touch while it is shown. */
import { type Node, Shape } from '../../../engine';

/** What a shade over the page must cover: what lies beside it too, on the widest screens, and what lies above and below. */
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
    if (this.hasWidth) this.clear().drawRect(...wholeScreen(this), { fill: 0x0e0906, alpha: this.fillAlpha });
  }
}
