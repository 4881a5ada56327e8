/** Dialog that lists the prizes of the token contest's prize wheel, with the chance of each. */
import { GameUtil } from '../../../core/util/GameUtil';
import { DialogMyUI } from '../../../gen/ui/ui/activityRank/DialogMyUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { ActivityRankProxy } from '../../../model/forwardRank/ActivityRankProxy';
import { ItemUtils } from '../../../model/item/ItemUtils';
import { ForwardPrizeLine } from './item/ForwardPrizeLine';

export class DialogMsg extends BaseMediator<DialogMyUI> {
  static override readonly NAME = 'DialogMsg';
  override readonly layout = DialogMyUI;

  /**
   * Calculates the chance of each slot of the wheel: its number in `probability`, divided by the sum of all these
   * numbers.
   */
  override onInitUI() {
    const { re } = ActivityRankProxy;
    const weights = (re.getCurConfigRef()?.probability ?? '').split(',').map(Number);
    const all = weights.reduce((sum, weight) => sum + weight, 0);
    const slots = re.getLotteryRefs().map(({ reward }, index) => {
      const [prize] = ItemUtils.design2itemList(reward);
      return { prize, value: `${((weights[index] * 100) / all).toFixed(2)}%` };
    });
    this.view.lbTitle.text = '概率公示';
    GameUtil.setList(this.view.list, slots, ForwardPrizeLine);
  }
}
