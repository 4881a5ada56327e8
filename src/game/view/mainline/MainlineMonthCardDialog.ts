/** Dialog with the two monthly cards, which players buy for bonuses in the story. */
import { eMonthCardType } from '../../../core/defs/eMonthCardType';
import { drawsAt } from '../../../framework/Mediator';
import { MainlineMonthCardDialogUI } from '../../../gen/ui/ui/mainline/MainlineMonthCardDialogUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { ActivityProxy } from '../../../model/activity/ActivityProxy';
import { RechargeProxy } from '../../../model/recharge/RechargeProxy';
import { CmdCode } from '../../../runtime/net/CmdCode';

/**
 * Draws the silver and gold cards at once, then requests card information and recharge products.
 * Each of the listed monthly card commands draws both cards again, so `show` has to be repeatable.
 */
export class MainlineMonthCardDialog extends BaseMediator<MainlineMonthCardDialogUI> {
  static override readonly NAME = 'MainlineMonthCardDialog';
  override readonly layout = MainlineMonthCardDialogUI;

  override onInitUI() {
    this.show();
    ActivityProxy.re.sendMonthlyCardInfo();
    RechargeProxy.re.requestRechargeProducts();
  }

  /**
   * The arrow function touches the view only when a command arrives, not while this field is being
   * set.
   */
  protected override readonly reactions = drawsAt(
    [
      CmdCode.MonthlyCardInfo,
      CmdCode.MonthlyCardBc,
      CmdCode.MonthlyCardDailyReward,
      CmdCode.MonthlyCardMainlineCulReward,
    ],
    () => this.show(),
  );

  /**
   * Takes no argument saying which card changed, so both are refreshed.
   */
  private show() {
    this.view.comSilver.setData(eMonthCardType.silver);
    this.view.comGold.setData(eMonthCardType.gold);
  }
}
