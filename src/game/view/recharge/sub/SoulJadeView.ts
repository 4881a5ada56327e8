/** Tab page of the top-up screen (充值) that sells soul jade (魂玉), which can pay for offers instead of real money. */
import { eFnId } from '../../../../core/defs/eFnId';
import { RechargeProxy } from '../../../../model/recharge/RechargeProxy';
import type { RechargeVO } from '../../../../model/recharge/RechargeVO';
import { CmdPayType } from '../../../../runtime/net/protocol/enums';
import { ProductPage } from './ProductPage';

export class SoulJadeView extends ProductPage {
  static override readonly NAME = 'SoulJadeView';
  static readonly fnId = eFnId.SoulJadeRecharge;
  protected override readonly bringsExp = false;
  protected override readonly pause = 5;

  protected override getProducts() {
    return RechargeProxy.re.getRechargeVOByPayType1(CmdPayType.soulJadePay);
  }

  protected override buy(product: RechargeVO) {
    RechargeProxy.re.requestGetGameOrderId(product, CmdPayType.soulJadePay, true);
  }
}
