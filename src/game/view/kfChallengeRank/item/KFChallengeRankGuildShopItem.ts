/** List entry for a pack in a cross-server contest (跨服冲榜) between guilds. Players can only buy one at a time. */
import { KFChallengeGuildRankProxy } from '../../../../model/kfRankActivity/KFChallengeGuildRankProxy';
import { KFChallengeRankShopItem } from './KFChallengeRankShopItem';

export class KFChallengeRankGuildShopItem extends KFChallengeRankShopItem {
  override $varName = 'KFChallengeRankGuildShopItem';

  override getCount() {
    return KFChallengeGuildRankProxy.re.getPackBuyCount(this.activityId, this.gift.refId);
  }

  override sendData() {
    return KFChallengeGuildRankProxy.re.sendCmdKfGuildGiftBuyReq(this.activityId, this.gift.refId);
  }

  protected override mostAtOnce(left: number) {
    return Math.min(1, left);
  }
}
