/**
 * Base of the dialog where players exchange points for rewards. They earn these points by using items in an item
 * contest.
 */
import { Lang } from '../../../core/text/Lang';
import { GameUtil } from '../../../core/util/GameUtil';
import { onAny } from '../../../framework/Mediator';
import { LimitTimeConsumeExchangeDialogUI } from '../../../gen/ui/ui/limitTimeConsume/LimitTimeConsumeExchangeDialogUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { countDown } from '../common/countDown';
import { type ConsumeRank, shortLeftText } from './ConsumeRank';
import { ConsumeGoodsItem } from './item/ConsumeGoodsItem';

/**
 * Shows the player's points, the goods they can be exchanged for and a countdown to the end of the
 * exchange period. The subclass supplies `rank`, and drawing reads points and goods from it anew,
 * so the dialog keeps no copy that could go stale.
 */
export abstract class ConsumeExchangeDialog extends BaseMediator<LimitTimeConsumeExchangeDialogUI> {
  override readonly layout = LimitTimeConsumeExchangeDialogUI;
  override readonly opensAnew = true;
  protected abstract get rank(): ConsumeRank;

  override onInitUI() {
    // A function rather than a value, so the end time is looked up when the countdown asks for it.
    const end = () => this.rank.exchangeEnd;
    countDown(this.view.lbTime, end, Lang.p181, (left) => `剩余 ${shortLeftText(left)}`);
    this.draw();
  }

  private draw() {
    this.view.lbPoints.text = `${Lang.p19}: ${this.rank.points}`;
    GameUtil.setList(this.view.list, this.rank.exchanges, ConsumeGoodsItem);
  }

  /**
   * An exchange changes the remaining counts, and a bag change can alter the points, so both
   * redraw everything.
   */
  protected override readonly reactions = onAny(
    [CmdCode.LimitRankActivityExchange, CmdCode.KfLimitRankExchange, CmdCode.ItemBc],
    () => this.draw(),
  );
}
