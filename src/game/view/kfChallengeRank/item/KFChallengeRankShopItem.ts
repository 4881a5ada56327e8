/** List entry for a pack in a cross-server contest (跨服冲榜). */
import { DynamicActivityProxy } from '../../../../model/activity/DynamicActivityProxy';
import { KFChallengeRankProxy } from '../../../../model/kfRankActivity/KFChallengeRankProxy';
import type { KfRankActivityGiftRef } from '../../../../model/kfRankActivity/kfRankActivityTables';
import { CmdPayType } from '../../../../runtime/net/protocol/enums';
import { ContestGiftItem } from '../../rankActivity/item/ContestGiftItem';

/**
 * Feeds packs of a contest into the general pack entry `ContestGiftItem`. `setData` must come
 * first, because it stores the three values with which `getCount` looks up earlier purchases and
 * `sendData` places an order.
 */
export class KFChallengeRankShopItem extends ContestGiftItem {
  override $varName = 'KFChallengeRankShopItem';
  protected readonly payType = CmdPayType.kfRankActivityType;
  protected activityId = '';
  protected gift!: KfRankActivityGiftRef;
  /** Id of the contest's leaderboard, needed to look up how often the player has bought the pack. */
  protected refId = 0;

  setData(activityId: string, gift: KfRankActivityGiftRef, index: number, refId: number) {
    this.activityId = activityId;
    this.gift = gift;
    this.refId = refId;
    const { name, reward, price: cost, productId, buyLimit: limit } = gift;
    const isGoing = DynamicActivityProxy.re.activityIsOpenAndGoing(activityId);
    // `getCount` reads `refId` and `gift` from the fields, so they have to be assigned before this
    // call.
    this.show({ activityId, name, reward, cost, productId, limit, bought: this.getCount() }, index, isGoing);
  }

  getCount() {
    return KFChallengeRankProxy.re.getPackBuyCount(this.refId, this.gift.refId);
  }

  sendData(count: number): unknown {
    // Two ids named `refId` are sent: first that of the pack, then that of the leaderboard.
    // Swapping them would still compile if both are numbers.
    return KFChallengeRankProxy.re.sendRankActivityGiftBuy(this.activityId, this.gift.refId, this.refId, count);
  }
}
