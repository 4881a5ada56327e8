/** A pack of a contest of guilds; they go one at a time. */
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
