/** The badge of the limited lottery: the server tells the city's, its screens look for themselves. */
import { eFnId } from '../../../core/defs/eFnId';
import type { CmdRedPointVO } from '../../../gen/proto/redPoint_pb';
import { LimitLotteryProxy } from '../../../model/limitLottery/LimitLotteryProxy';
import type { LimitLotteryGiftRef } from '../../../model/limitLottery/limitLotteryTables';
import { type Follows, serverBadge } from '../../../redpoint/follows';
import { RPBaseFn } from '../../../redpoint/RPBaseFn';
import { RPFnCtrl } from '../../../redpoint/RPFnCtrl';
import { CmdRedPointType, TaskState } from '../../../runtime/net/protocol/enums';

/** Its one badge comes from the server. */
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

  /** 0: a task's reward waits; 1: a pack that costs nothing. */
  checkTypeRed(kind: number) {
    const state = LimitLotteryProxy.re.getLimitLotteryVO();
    if (!kind)
      return state.getLimitLotteryTaskRefs().some(({ refId }) => state.getTaskState(refId) === TaskState.Achieved);
    const isFree = ({ giftId, productId, cost, vipExp, buyLimit }: LimitLotteryGiftRef) =>
      productId <= 0 && !cost && vipExp <= state.getVipExp() && state.getBuyCountDaily(giftId) < buyLimit;
    // Rings are worth nothing once nobody throws any more.
    return !!state.getDynamicVO()?.isUse && state.getLimitLotteryGiftRefs().some(isFree);
  }

  checkRed() {
    return this.checkTypeRed(0) || this.checkTypeRed(1);
  }
}

export const limitLotteryCtrl = new LimitLotteryCtrl();
