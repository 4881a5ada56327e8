/** Base class of the two screens of the magpie tree (鹊桥许愿): the tree itself, and the list of prizes. */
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
