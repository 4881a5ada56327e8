/** List entry for a pack in a ranking contest (有奖冲榜) on the player's own server. */
import { DyRankActivityProxy } from '../../../../model/rankActivity/DyRankActivityProxy';
import type { DyRankGiftVO } from '../../../../model/rankActivity/DyRankGiftVO';
import { CmdPayType } from '../../../../runtime/net/protocol/enums';
import { ContestGiftItem } from './ContestGiftItem';

/**
 * Turns a gift into the pack that the base class shows, and keeps the gift so that a later
 * purchase can name it. Packs with a `productId` never reach `sendData`: the base class orders
 * them with `payType`.
 */
export class DyRankActivityGiftItem extends ContestGiftItem {
  override $varName = 'DyRankActivityGiftItem';
  protected readonly payType = CmdPayType.DynamicRankActivityType;
  private gift!: DyRankGiftVO;

  setData(gift: DyRankGiftVO, position: number, isEnabled = true) {
    this.gift = gift;
    const { activityId, ref, buyCount } = gift;
    const { name, reward, cost, productId, count } = ref;
    // With `buyCount` 2 and `count` 5, the base class shows (3/5) behind the name.
    this.show({ activityId, name, reward, cost, productId, limit: count, bought: buyCount }, position, isEnabled);
  }

  protected sendData(count: number) {
    return DyRankActivityProxy.re.sendRankActivityBuy(this.gift.activityId, this.gift.ref.refId, count);
  }
}
