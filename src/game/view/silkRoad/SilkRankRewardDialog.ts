/** What the week's best traders are given when it ends. */
import { Second } from '../../../core/defs/Constants';
import { GameUtil } from '../../../core/util/GameUtil';
import { TimerUtils } from '../../../core/util/TimerUtils';
import { timer } from '../../../engine';
import { SilkRewardDialogUI } from '../../../gen/ui/ui/silkRoad/SilkRewardDialogUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { SilkRoadRefMgr } from '../../../model/silkRoad/SilkRoadRefMgr';
import { SilkRewardItem } from './item/SilkRewardItem';
import { weekLeft } from './weekLeft';

export class SilkRankRewardDialog extends BaseMediator<SilkRewardDialogUI> {
  static override readonly NAME = 'SilkRankRewardDialog';
  override readonly layout = SilkRewardDialogUI;

  override onInitUI() {
    GameUtil.setList(this.view.list, SilkRoadRefMgr.it.getRankRewardRefs(), SilkRewardItem);
    this.tick();
    timer.loop(Second, this, this.tick);
  }

  private tick() {
    this.view.lblTime.text = TimerUtils.leftTime1(weekLeft());
  }
}
