/** Short message about a changed income: the number rolls from the old to the new value, then the message fades out. */
import { ColorConsts } from '../../../core/defs/Colors';
import { MathUtil } from '../../../core/util/MathUtil';
import { type Label, Tween, timer } from '../../../engine';
import { BuildingMakeSpeedItemUI } from '../../../gen/ui/ui/building/BuildingMakeSpeedItemUI';
import { LayerMgr } from '../../../mg/view/common/LayerMgr';

/** Vertical distance between the numbers of the rolling counter, in layout pixels. */
const LINE = 26;
/** Milliseconds until the message begins to fade out. */
const REST = 1500;

export class BuildingMakeSpeedItem extends BuildingMakeSpeedItemUI {
  private get numbers(): Label[] {
    return [this.labNum0, this.labNum1, this.labNum2, this.labNum3, this.labNum4];
  }

  setData(before: number, after: number, title: string) {
    const { numbers } = this;
    const step = (before - after) / 4;
    numbers.forEach((label, index) => {
      label.text = MathUtil.brief(index === 4 ? after : before - step * index);
    });
    this.labTitle.text = `${title}:`;
    const isLess = before > after;
    this.labDiff.text = (isLess ? '-' : '+') + MathUtil.brief(Math.abs(before - after));
    this.labDiff.color = isLess ? ColorConsts.RED : ColorConsts.QUALITY_GREEN;
    this.panelNum.width = Math.max(...numbers.map(({ textWidth }) => textWidth)) + 4;
    this.show();
  }

  private show() {
    const { topLayer, container } = LayerMgr.it;
    topLayer.addChild(this).pos(container.width / 2, container.height / 2);
    Tween.to(this as BuildingMakeSpeedItemUI, { y: 200 }, 500, { ease: 'bounceOut', complete: () => this.roll() });
    timer.once(REST, this, () =>
      Tween.to(this as BuildingMakeSpeedItemUI, { alpha: 0 }, 1000, {
        ease: 'quadOut',
        complete: () => this.dispose(),
      }),
    );
  }

  private roll() {
    this.numbers.forEach((label, index) => {
      Tween.to(label, { y: LINE * (index - 4) }, 500);
    });
  }

  dispose() {
    if (this.destroyed || !this.parent) return;
    timer.clearAll(this);
    for (const node of [this, ...this.numbers]) Tween.clearAll(node);
    this.destroy();
  }
}
