/** Tab page with rewards for payments during the lantern fair (走马灯会). */
import { GameUtil } from '../../../../core/util/GameUtil';
import { onAny } from '../../../../framework/Mediator';
import { CyclicityChargeViewUI } from '../../../../gen/ui/ui/cyclicity/CyclicityChargeViewUI';
import { CyclicityActivityProxy } from '../../../../model/cyclicity/CyclicityActivityProxy';
import { CmdCode } from '../../../../runtime/net/CmdCode';
import { CyclicityActivityChargeItem } from '../item/CyclicityActivityChargeItem';
import { CyclicityPage } from './CyclicityPage';

/**
 * Lists the payment rewards and tells the base class which one to scroll to when the tab opens.
 * The notifications call the same `draw` but drop the index, so a claim doesn't scroll to another
 * entry by it.
 */
export class CyclicityChargeView extends CyclicityPage<CyclicityChargeViewUI> {
  static override readonly NAME = 'CyclicityChargeView';
  override readonly layout = CyclicityChargeViewUI;
  protected readonly place = 6;

  protected draw() {
    const { re } = CyclicityActivityProxy;
    const rows = re.getRef('cyclicityActivityChargeRef');
    GameUtil.setList(this.view.list, rows, CyclicityActivityChargeItem);
    // With `vipExp` steps of 60, 300 and 980, a `chargeVipExp` of 300 and only the first reward
    // taken, this returns 1. If nothing can be claimed it returns -1, which `byTabChanged` turns
    // into 0.
    return rows.findIndex(({ refId, vipExp }) => vipExp <= re.chargeVipExp && !re.chargeReward.includes(refId));
  }

  protected override readonly reactions = onAny(
    [CmdCode.CyclicityActivityTakeChargeReward, CmdCode.CyclicityActivityChargeUpdateBc],
    () => this.draw(),
  );
}
