/** Tab page with rewards for payments during the token contest. */
import { eGetWay } from '../../../../core/defs/eGetWay';
import { onAny } from '../../../../framework/Mediator';
import { ActivityRankProxy } from '../../../../model/forwardRank/ActivityRankProxy';
import { CmdCode } from '../../../../runtime/net/CmdCode';
import { ForwardTierSub } from './ForwardTierSub';

export class SubRecharge extends ForwardTierSub {
  static override readonly NAME = 'SubRecharge';
  protected override readonly banner = '活动期间，累计充值达到指定金额，即可领取豪礼';
  protected readonly jump = eGetWay.RECHARGE_DIAMOND;

  protected get tiers() {
    // Builds new objects in a new array, which the base class can sort without changing the order
    // of the table.
    return ActivityRankProxy.re.getAccPayProcessRef().map(({ refId, needVipExp: need, reward, desc }) => {
      // The text has a `#` where the number belongs: `Pay # in total` with a need of 50 becomes
      // `Pay 50 in total`. Without a `#`, the number is added at the end. Text after a second `#`
      // is dropped.
      const [before = '', after = ''] = desc.split('#');
      return { refId, need, reward, desc: before + need + after };
    });
  }

  protected get process() {
    return ActivityRankProxy.re.getpayInfo();
  }

  protected send(refId: number) {
    return ActivityRankProxy.re.sendForwardRankAccPayReward(refId);
  }

  protected override readonly reactions = onAny([CmdCode.ForwardRankAccPayReward, CmdCode.ForwardRankPayBc], () =>
    this.redraw(),
  );
}
