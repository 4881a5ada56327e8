/** Dialog with the weekly rewards for the players who made the highest profits by trade on the silk road. */
import { GameUtil } from '../../../core/util/GameUtil';
import { TimerUtils } from '../../../core/util/TimerUtils';
import { SilkRewardDialogUI } from '../../../gen/ui/ui/silkRoad/SilkRewardDialogUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { SilkRoadRefMgr } from '../../../model/silkRoad/SilkRoadRefMgr';
import { countDown } from '../common/countDown';
import { SilkRewardItem } from './item/SilkRewardItem';

export class SilkRankRewardDialog extends BaseMediator<SilkRewardDialogUI> {
  static override readonly NAME = 'SilkRankRewardDialog';
  override readonly layout = SilkRewardDialogUI;

  override onInitUI() {
    GameUtil.setList(this.view.list, SilkRoadRefMgr.it.getRankRewardRefs(), SilkRewardItem);
    countDown(this.view.lblTime, TimerUtils.getNextMondayZeroTime, '', TimerUtils.leftTime1);
  }
}
