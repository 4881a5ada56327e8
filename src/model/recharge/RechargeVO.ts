/** One product of the operator's price list: what it costs and, for money's own pages, what it brings. */
import { priceDiscount } from '../../core/defs/Constants';
import { isIOSAndMiniGame } from '../../core/defs/HostConstants';
import { BaseMsgVO } from '../../framework/BaseMsgVO';
import type { CmdPayType } from '../../runtime/net/protocol/enums';

/** Whether a product is paid with money or soul jade; without a word on it, the player may choose. */
export enum TokenType {
  Choice = 1,
  Money = 2,
  SoulJade = 3,
}

export interface PayConfig {
  /** The product's id, by which offers know it. */
  rechargeId: number;
  /** As the player reads it behind the money sign. */
  price: number;
  priceDiamond?: number;
  giftDiamond?: number;
  vipExp?: number;
  order?: number;
  tokenType?: TokenType;
  /** The product in the channel's store. */
  appProductId?: string;
  channelRechargeId?: string;
  /** An item string. */
  extraReward?: string;
  /** Stands in place of the price. */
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
  /** How often the player bought it. */
  payTimes = 0;

  override copy(record: { payConfig: string }) {
    super.copy(record);
    const payConfig: PayConfig = JSON.parse(record.payConfig);
    if (!isIOSAndMiniGame) payConfig.price /= priceDiscount;
    this.payConfig = payConfig;
  }

  /** As the operator lists it: the price in soul jade, and in the unit of most channels. */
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
