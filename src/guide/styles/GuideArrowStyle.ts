/** Arrow with which the new-player guide points at a control. It moves back and forth beside the control. */
import { EGuideTipLayout } from '../../core/defs/EGuideTipLayout';
import { Image, Tween } from '../../engine';
import { GuideStyle } from './GuideStyle';

interface Side {
  skin: string;
  /** Position relative to the control: -1 is its left or top edge, 0 its centre, and 1 its right or bottom edge. */
  x: number;
  y: number;
}

const above: Side = { skin: 'ui/common/arrow_down.png', x: 0, y: -1 };
const sides: Partial<Record<EGuideTipLayout, Side>> = {
  [EGuideTipLayout.Right]: { skin: 'ui/common/arrow_left.png', x: 1, y: 0 },
  [EGuideTipLayout.Bottom]: { skin: 'ui/common/arrow_up.png', x: 0, y: 1 },
  [EGuideTipLayout.Left]: { skin: 'ui/common/arrow.png', x: -1, y: 0 },
};
const [SCALE, GAP, NOD, MS] = [1.6, 40, 18, 420];

export class GuideArrowStyle extends GuideStyle {
  private readonly arrow = new Image();

  protected build() {
    const { arrow } = this;
    arrow.anchorX = arrow.anchorY = 0.5;
    arrow.scale.set(SCALE);
    this.view.addChild(arrow);
  }

  protected place() {
    const { arrow, area } = this;
    const { skin, x, y } = sides[this.step.getTipLayout() as EGuideTipLayout] ?? above;
    arrow.skin = skin;
    arrow.pos(area.x + (area.width / 2) * (1 + x) + GAP * x, area.y + (area.height / 2) * (1 + y) + GAP * y);
    Tween.clearAll(arrow);
    const away = { x: arrow.x + NOD * x, y: arrow.y + NOD * y };
    Tween.to(arrow, away, MS, { ease: 'sineInOut', repeat: true, yoyo: true });
  }

  override onDestroy() {
    super.onDestroy();
    this.arrow.destroy();
  }
}
