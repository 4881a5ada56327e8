/** Tab page with the weekend rewards (周末有礼): one each for logging in on Saturday, Sunday and Monday. */
import { eFnId } from '../../../core/defs/eFnId';
import { GameUtil } from '../../../core/util/GameUtil';
import { drawsAt } from '../../../framework/Mediator';
import { WelfareWeekendViewUI } from '../../../gen/ui/ui/welfare/WelfareWeekendViewUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { WeekendRewardRefMgr } from '../../../model/welfare/WeekendRewardRefMgr';
import { WelfareProxy } from '../../../model/welfare/WelfareProxy';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { WelfareWeekendItem } from './item/WelfareWeekendItem';

/**
 * Fills a list with one entry for each configured reward, and leaves the state of a reward to its
 * entry. The page holds no data itself: it draws at once, asks the server for the claimed rewards,
 * and draws again after the answer and after each claim.
 */
export class WelfareWeekendView extends BaseMediator<WelfareWeekendViewUI> {
  static override readonly NAME = 'WelfareWeekendView';
  static override readonly fnId = eFnId.weekendReward;
  override readonly layout = WelfareWeekendViewUI;

  protected override _isEventSwitch = true;

  override onInitUI() {
    this.refresh();
    WelfareProxy.re.requestWeekendRewardInfo();
  }

  protected override readonly reactions = drawsAt([CmdCode.WeekendRewardInfo, CmdCode.WeekendRewardTake], () =>
    this.refresh(),
  );

  /**
   * Sets all rows again even if only one reward changed, since the rows are fixed configuration
   * and carry no sign of what was claimed.
   */
  private refresh() {
    GameUtil.setList(this.view.list, WeekendRewardRefMgr.it.getAllRefs(), WelfareWeekendItem);
  }
}
