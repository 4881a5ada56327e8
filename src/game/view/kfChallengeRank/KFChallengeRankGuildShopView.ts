/** Screen where players buy packs of items during a cross-server contest (跨服冲榜) between guilds. */
import type { Reactions } from '../../../framework/Mediator';
import { KFChallengeGuildRankProxy } from '../../../model/kfRankActivity/KFChallengeGuildRankProxy';
import type { KfGuildRankActivityConfigRef } from '../../../model/kfRankActivity/kfRankActivityTables';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { CmdEnumActivityType } from '../../../runtime/net/protocol/enums';
import { KFChallengeRankGuildShopItem } from './item/KFChallengeRankGuildShopItem';
import { KFChallengeRankShopView } from './KFChallengeRankShopView';

declare global {
  interface ScreenArgs {
    KFChallengeRankGuildShopView: readonly [activityId: string, config?: KfGuildRankActivityConfigRef];
  }
}

export class KFChallengeRankGuildShopView extends KFChallengeRankShopView {
  static override readonly NAME = 'KFChallengeRankGuildShopView';
  protected override readonly cellClass = KFChallengeRankGuildShopItem;

  override getActivityType() {
    return CmdEnumActivityType.kfGuildRankActivity;
  }

  protected override readonly reactions: Reactions = {
    [CmdCode.KfGuildRankActivityGiftList]: () => this.updateListLabel(),
    [CmdCode.KfGuildRankActivityGiftBuy]: () => this.update(),
    // The client doesn't count packs that were bought with real money, so it asks the server for the numbers.
    [CmdCode.KfRankActivityGiftChargeBc]: () => this.sendData(),
  };

  protected override get gifts() {
    return KFChallengeGuildRankProxy.re.getGiftRef(this.vo);
  }

  protected override sendData() {
    void KFChallengeGuildRankProxy.re.sendCmdKfGuildGiftListReq(this.vo.activityId);
  }
}
