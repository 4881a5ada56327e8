/** List entry with a player's prize (充值扭蛋): a ball that multiplies the diamonds of their next payment. */
import type { CmdDyRechargeEggLog } from '../../../../gen/proto/rechargeEgg_pb';
import { WelfareRechargeEggLogItemUI } from '../../../../gen/ui/ui/rechargeEgg/item/WelfareRechargeEggLogItemUI';
import { DyRechargeEggProxy } from '../../../../model/rechargeEgg/DyRechargeEggProxy';
import { timesOf } from './WelfareRechargeEggBallItem';

export class WelfareRechargeEggLogItem extends WelfareRechargeEggLogItemUI {
  setData({ playerName, ballId }: CmdDyRechargeEggLog) {
    this.lbName.text = playerName;
    this.lbRate.text = timesOf(DyRechargeEggProxy.re.refDict.get(ballId)?.rate ?? 0);
  }
}
