/**
 * Badges of the magpie tree (鹊桥许愿), where players throw rings to win clothes. The server controls the badge on the city
 * screen. The activity's own screens call `checkTypeRed()` for the badges on their buttons.
 */
import { eFnId } from '../../../core/defs/eFnId';
import type { CmdRedPointVO } from '../../../gen/proto/redPoint_pb';
import { LimitLotteryProxy } from '../../../model/limitLottery/LimitLotteryProxy';
import type { LimitLotteryGiftRef } from '../../../model/limitLottery/limitLotteryTables';
import { type Follows, serverBadge } from '../../../redpoint/follows';
import { RPBaseFn } from '../../../redpoint/RPBaseFn';
import { RPFnCtrl } from '../../../redpoint/RPFnCtrl';
import { CmdRedPointType, TaskState } from '../../../runtime/net/protocol/enums';

/** Checks nothing, because the server controls the badge on the city screen. */
class LotteryFn extends RPBaseFn {
  protected override onCheck() {
    return true;
  }
}

class LimitLotteryCtrl extends RPFnCtrl {
  override readonly follows: Follows<LimitLotteryCtrl> = {
    checkFromServer: [serverBadge(CmdRedPointType.LimitLotteryRed)],
  };
  protected readonly fn = new LotteryFn(this, eFnId.LimitLottery);

  checkFromServer({ show }: Pick<CmdRedPointVO, 'show'>) {
    this.toggle(show, this.fn.prePath());
  }

  /** Returns true if the player can claim the reward of a task (kind 0) or take a free pack (kind 1). */
  checkTypeRed(kind: number) {
    const state = LimitLotteryProxy.re.getLimitLotteryVO();
    if (!kind)
      return state.getLimitLotteryTaskRefs().some(({ refId }) => state.getTaskState(refId) === TaskState.Achieved);
    const isFree = ({ giftId, productId, cost, vipExp, buyLimit }: LimitLotteryGiftRef) =>
      productId <= 0 && !cost && vipExp <= state.getVipExp() && state.getBuyCountDaily(giftId) < buyLimit;
    // Until the server has sent the player's state, it isn't known whether the player has taken today's free packs.
    // On the activity's last day, free packs get no badge, because players can't use the rings in them any more.
    return state.isKnown && !!state.getDynamicVO()?.isUse && state.getLimitLotteryGiftRefs().some(isFree);
  }

  checkRed() {
    return this.checkTypeRed(0) || this.checkTypeRed(1);
  }
}

export const limitLotteryCtrl = new LimitLotteryCtrl();
