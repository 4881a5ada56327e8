/** Base class of two screens of the magpie tree (鹊桥许愿): one to throw rings into the tree, one to see the prizes. */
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
