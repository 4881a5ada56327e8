/** The shop of a contest of guilds. */
import type { Notification } from '../../../framework/Notification';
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

  protected override get listCode() {
    return CmdCode.KfGuildRankActivityGiftList;
  }

  override listNotificationInterests() {
    return [this.listCode, CmdCode.KfGuildRankActivityGiftBuy, CmdCode.KfRankActivityGiftChargeBc];
  }

  override handleNotification(notification: Notification) {
    // What was paid for counts on the server only.
    if (notification.getName() === CmdCode.KfRankActivityGiftChargeBc) this.sendData();
    else super.handleNotification(notification);
  }

  protected override get gifts() {
    return KFChallengeGuildRankProxy.re.getGiftRef(this.vo);
  }

  protected override sendData() {
    void KFChallengeGuildRankProxy.re.sendCmdKfGuildGiftListReq(this.vo.activityId);
  }
}
