/** Dialog that adds up the rewards of all battle pass levels: those for everybody, and those of the advanced pass. */
import { eFnId } from '../../../core/defs/eFnId';
import { EasyPassRewardPreviewViewUI } from '../../../gen/ui/ui/easyPass/EasyPassRewardPreviewViewUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { EasyPassProxy } from '../../../model/easyPass/EasyPassProxy';
import { listGoods } from '../item/item/listGoods';
import { levelRewards } from './levelRewards';

export class EasyPassRewardPreviewView extends BaseMediator<EasyPassRewardPreviewViewUI> {
  static override readonly NAME = 'EasyPassRewardPreviewView';
  static override readonly fnId = eFnId.easyPass;
  override readonly layout = EasyPassRewardPreviewViewUI;

  override onInitUI() {
    const { listBase, listPlus, lbHint } = this.view;
    const rows = EasyPassProxy.re.getRewardRefs();
    listGoods(listBase, levelRewards(rows, ['baseReward']));
    listGoods(listPlus, levelRewards(rows, ['advancedReward']));
    lbHint.text = `升满${rows.length}级可得以上全部奖励`;
  }
}
