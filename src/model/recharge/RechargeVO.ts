/** Product in the operator's price list (充值): its price, and what the player gets for it. */
import { priceDiscount } from '../../core/defs/Constants';
import { isIOSAndMiniGame } from '../../core/defs/HostConstants';
import { BaseMsgVO } from '../../framework/BaseMsgVO';
import type { CmdPayType } from '../../runtime/net/protocol/enums';

/** How players pay for a product. If the price list doesn't say it, they can choose. */
export enum TokenType {
  Choice = 1,
  Money = 2,
  SoulJade = 3,
}

export interface PayConfig {
  /** Id of the product. Other data tables call it `productId`. */
  rechargeId: number;
  /** Price as the player sees it, without the currency sign. */
  price: number;
  /** Diamonds that the player gets. */
  priceDiamond?: number;
  /** Free diamonds that the player gets on top of `priceDiamond`. */
  giftDiamond?: number;
  vipExp?: number;
  order?: number;
  tokenType?: TokenType;
  /** Id of the product in the platform's store. */
  appProductId?: string;
  channelRechargeId?: string;
  /** Items that the player gets besides diamonds or soul jade. "1_200118_2" means two pieces of item 200118. */
  extraReward?: string;
  /** Text that is shown instead of the price. */
  desc?: string;
  title?: string;
  icon?: string;
}

export class RechargeVO extends BaseMsgVO {
  declare id: number;
  declare payType: CmdPayType;
  declare name: string;
  declare remark: string;
  declare exchangeRate: number;
  declare payConfig: PayConfig;
  /** How often the player has bought the product. */
  payTimes = 0;

  override copy(record: { payConfig: string }) {
    super.copy(record);
    const payConfig: PayConfig = JSON.parse(record.payConfig);
    if (!isIOSAndMiniGame) payConfig.price /= priceDiscount;
    this.payConfig = payConfig;
  }

  /**
   * Price in soul jade. 100 soul jade cost one yuan, so this is also the price in hundredths of a yuan. `price` is in
   * soul jade on iOS and in mini-games, otherwise in yuan.
   */
  get listPrice() {
    const { price } = this.payConfig;
    return Math.round(isIOSAndMiniGame ? price : price * priceDiscount);
  }

  get payGift() {
    return this.payConfig.giftDiamond ?? 0;
  }

  get isPayGift() {
    return this.payGift > 0;
  }
}
