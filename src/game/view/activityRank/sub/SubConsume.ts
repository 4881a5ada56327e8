/** Tab page with rewards for the diamonds or other items that the player spends during the token contest. */
import type { eGetWay } from '../../../../core/defs/eGetWay';
import { Lang } from '../../../../core/text/Lang';
import { onAny } from '../../../../framework/Mediator';
import { ActivityRankProxy } from '../../../../model/forwardRank/ActivityRankProxy';
import { ItemVO } from '../../../../model/item/ItemVO';
import { CmdCode } from '../../../../runtime/net/CmdCode';
import { ForwardTierSub } from './ForwardTierSub';

export class SubConsume extends ForwardTierSub {
  static override readonly NAME = 'SubConsume';
  protected override readonly banner = '活动期间，累计消耗达到指定数量，即可领取豪礼';

  /**
   * Falls back to 0 between two contests, when there is no configuration to read the target from.
   */
  protected get jump() {
    return (ActivityRankProxy.re.getCurConfigRef()?.costFnId ?? 0) as eGetWay;
  }

  protected get tiers() {
    const { re } = ActivityRankProxy;
    const name = new ItemVO(re.getCurConfigRef()?.costItem).itemName;
    // `map` builds a new array for each read. The base class sorts the result in place, so
    // returning the table's own array here would change its order for other readers.
    return re
      .getCostProcessRef()
      .map(({ refId, needCount: need, reward }) => ({ refId, need, reward, desc: Lang.w14 + need + Lang.w15 + name }));
  }

  protected get process() {
    return ActivityRankProxy.re.getcostInfo();
  }

  protected send(refId: number) {
    return ActivityRankProxy.re.sendForwardRankAccCostReward(refId);
  }

  /**
   * Redraws after a claim and also when the amount spent changes, since both affect the counts and
   * the order of the rows. `redraw` does nothing between two contests.
   */
  protected override readonly reactions = onAny([CmdCode.ForwardRankAccCostReward, CmdCode.ForwardRankCostItemBc], () =>
    this.redraw(),
  );
}
