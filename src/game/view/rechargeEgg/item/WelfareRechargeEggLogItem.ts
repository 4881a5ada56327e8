/** Line that tells which ball a player has drawn from the payment multiplier (充值扭蛋). */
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
