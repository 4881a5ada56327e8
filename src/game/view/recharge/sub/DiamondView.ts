/** The recharge screen's page of diamonds. */
import { eFnId } from '../../../../core/defs/eFnId';
import { callByName } from '../../../../framework/callByName';
import { DynamicActivityProxy } from '../../../../model/activity/DynamicActivityProxy';
import { RechargeProxy } from '../../../../model/recharge/RechargeProxy';
import type { RechargeVO } from '../../../../model/recharge/RechargeVO';
import { CmdCode } from '../../../../runtime/net/CmdCode';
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
    if (egg && !callByName('DyRechargeEggProxy', 'curBallId'))
      callByName('DyRechargeEggProxy', 'requestRechargeEggInfo', egg.activityId);
  }

  override listNotificationInterests() {
    return [...super.listNotificationInterests(), CmdCode.DyRechargeEggInfo, CmdCode.DyRechargeEggRechargeBc];
  }

  protected override getProducts() {
    return RechargeProxy.re.getRechargeVOByPayType(CmdPayType.Diamond);
  }

  protected override buy(product: RechargeVO) {
    RechargeProxy.re.requestGetGameOrderId(product);
  }
}
