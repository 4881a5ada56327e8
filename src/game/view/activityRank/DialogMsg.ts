/** The turntable's chances. */
import { GameUtil } from '../../../core/util/GameUtil';
import { DialogMyUI } from '../../../gen/ui/ui/activityRank/DialogMyUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { ActivityRankProxy } from '../../../model/forwardRank/ActivityRankProxy';
import { ItemUtils } from '../../../model/item/ItemUtils';
import { ForwardPrizeLine } from './item/ForwardPrizeLine';

export class DialogMsg extends BaseMediator<DialogMyUI> {
  static override readonly NAME = 'DialogMsg';
  override readonly layout = DialogMyUI;

  /** Weights by the slot, in the order of the slots. */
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
