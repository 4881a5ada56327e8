/** The base of the ring lottery's screens, that of the rewards and that of the tree. */
import { eFnId } from '../../../core/defs/eFnId';
import type { Node } from '../../../engine';
import { BaseActivityMediator } from '../../../mg/view/common/BaseActivityMediator';
import { LimitLotteryProxy } from '../../../model/limitLottery/LimitLotteryProxy';
import { CmdEnumActivityType } from '../../../runtime/net/protocol/enums';

export abstract class LimitLotteryScreen<View extends Node> extends BaseActivityMediator<View> {
  static override readonly fnId = eFnId.LimitLottery;

  protected get state() {
    return LimitLotteryProxy.re.getLimitLotteryVO();
  }

  override getActivityType() {
    return CmdEnumActivityType.LimitLottery;
  }

  override getActivityId() {
    return this.state.getDynamicVO()?.activityId ?? '';
  }
}
