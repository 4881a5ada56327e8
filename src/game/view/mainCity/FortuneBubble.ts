/** Speech bubble of the fortune teller on the main street. It appears every few seconds with a random text. */
import { ConstantRefMgr } from '../../../core/config/ConstantRefMgr';
import { Second } from '../../../core/defs/Constants';
import { eFnId } from '../../../core/defs/eFnId';
import { MathUtil } from '../../../core/util/MathUtil';
import { type Label, type Node, Tween, timer } from '../../../engine';
import { OpenMgr } from '../../../model/funcOpen/OpenMgr';

const MARGIN = { width: 40, height: 47 };

export class FortuneBubble {
  constructor(
    private readonly bubble: Node,
    private readonly label: Label,
  ) {}

  /** Hides the bubble, and shows it again some seconds later with another text. */
  start() {
    const { bubble, label } = this;
    this.stop();
    bubble.visible = false;
    const texts = ConstantRefMgr.it.getConstantRefById('BLESSLOTTERY_TALK')?.value.split('#') ?? [];
    if (!texts.length || !OpenMgr.checkOpenId(eFnId.blessLottery)) return;
    label.text = texts[MathUtil.randomInt(0, texts.length - 1)];
    bubble.size(label.width + MARGIN.width, label.height + MARGIN.height);
    timer.once(MathUtil.randomInt(5, 10) * Second, this, this.show);
  }

  private show() {
    const { bubble } = this;
    Object.assign(bubble, { alpha: 1, visible: true });
    bubble.scale.set(0);
    Tween.to(bubble, { scaleX: 1, scaleY: 1 }, 250);
    timer.once(2 * Second, this, () => Tween.to(bubble, { alpha: 0 }, Second, { complete: () => this.start() }));
  }

  stop() {
    timer.clearAll(this);
    Tween.clearAll(this.bubble);
  }
}
