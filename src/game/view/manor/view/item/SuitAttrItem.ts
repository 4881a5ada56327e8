/** List entry for a bonus of a furniture suit (matching set). Only the next bonus has a button, which activates it. */
import { Lang } from '../../../../../core/text/Lang';
import { NodeEvent } from '../../../../../engine';
import { RPMgr } from '../../../../../framework/RPMgr';
import { SuitAttrItemUI } from '../../../../../gen/ui/ui/manor/item/SuitAttrItemUI';
import { UIHelper } from '../../../../../mg/view/tips/UIHelper';
import type { FurnitureSuitRef } from '../../../../../model/manor/config/ManorRefMgr';
import { ManorProxy } from '../../../../../model/manor/ManorProxy';
import { suitState } from '../../../../../model/manor/suitState';

/**
 * A bonus is addressed by its position in the steps that suitState returns for the suit, not by
 * its piece count.
 */
interface Step {
  suit: FurnitureSuitRef;
  index: number;
}

const [BESIDE_BUTTON, WIDE] = [340, 476];
const [DONE, WAITING] = ['#3c8a4a', '#8a6a4a'];

export class SuitAttrItem extends SuitAttrItemUI {
  private step: Step | null = null;

  constructor() {
    super();
    this.btnActive.on(NodeEvent.Tap, this, this.onActive);
  }

  setData(step: Step) {
    this.step = step;
    // Progress is derived from the suit on each call and not stored, so calling setData again is
    // enough to bring the entry up to date.
    const { steps, active, next, isReachable } = suitState(step.suit);
    const { desc, count } = steps[step.index];
    // The active list holds piece counts, not positions. If the second step needs 4 pieces, it is
    // done when active contains 4, although its index is 1.
    const isDone = active.includes(count);
    const isNext = step.index === next;
    const can = isNext && isReachable(step.index);
    this.txtDesc.text = desc;
    this.txtDesc.color = isDone ? DONE : WAITING;
    // The text gives up width only where the button is visible, 340 instead of 476.
    this.txtDesc.width = isNext ? BESIDE_BUTTON : WIDE;
    this.imgPoint.skin = `ui/noCompress/common/com_point_0${isDone ? 3 : 2}.png`;
    this.imgMark.skin = `ui/common/row${isNext ? '_on' : ''}.png`;
    this.btnActive.visible = isNext;
    this.btnActive.gray = !can;
    this.btnActive.label = can ? Lang.p625 : Lang.p905;
    RPMgr.setIcon(can, this.btnActive);
  }

  private onActive() {
    if (!this.step) return;
    const { suit, index } = this.step;
    // The state is read again because it may have changed since setData drew the button.
    const { steps, isReachable } = suitState(suit);
    if (!isReachable(index)) {
      UIHelper.showTips(Lang.w234);
      return;
    }
    // The request names the step by its piece count, the same key that the active list uses.
    void ManorProxy.re.sendHomeSuitActive(suit.refId, steps[index].count);
  }
}
