/** Tab page of the top-up screen (充值) that sells diamonds. */
import { eFnId } from '../../../../core/defs/eFnId';
import { ViewMgr } from '../../../../mg/view/common/ViewMgr';
import { DynamicActivityProxy } from '../../../../model/activity/DynamicActivityProxy';
import { RechargeProxy } from '../../../../model/recharge/RechargeProxy';
import type { RechargeVO } from '../../../../model/recharge/RechargeVO';
import { DyRechargeEggProxy } from '../../../../model/rechargeEgg/DyRechargeEggProxy';
import { CmdEnumActivityType, CmdPayType } from '../../../../runtime/net/protocol/enums';
import { ProductPage } from './ProductPage';

export class DiamondView extends ProductPage {
  static override readonly NAME = 'DiamondView';
  static readonly fnId = eFnId.diamondsRecharge;
  protected override readonly bringsExp = true;
  protected override readonly pause = 3;

  override onInitUI() {
    super.onInitUI();
    const egg = DynamicActivityProxy.re.getActivityVO(CmdEnumActivityType.rechargeEgg);
    if (egg && !DyRechargeEggProxy.re.curBallId) this.askForBall(egg.activityId);
  }

  /**
   * Loads the prize that the player has drawn (充值扭蛋): a ball that multiplies the diamonds of the next payment.
   * The server then also sends other players' prizes. Stops that unless the screen that shows them is open.
   */
  private async askForBall(activityId: string) {
    await DyRechargeEggProxy.re.requestRechargeEggInfo(activityId);
    if (!ViewMgr.it.getMediator('WelfareRechargeEggView')) await DyRechargeEggProxy.re.requestRechargeEggExit();
  }

  protected override getProducts() {
    return RechargeProxy.re.getRechargeVOByPayType(CmdPayType.Diamond);
  }

  protected override buy(product: RechargeVO) {
    RechargeProxy.re.requestGetGameOrderId(product);
  }
}
