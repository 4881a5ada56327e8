/** What the magpies' tree brings. */
import { eGetWay } from '../../src/core/defs/eGetWay';
import { CmdCode } from '../../src/runtime/net/CmdCode';
import { CmdEnumActivityType } from '../../src/runtime/net/protocol/enums';
import type { Earnings } from './Earnings';

const { LimitLottery } = CmdEnumActivityType;

export const earnings: Earnings = {
  async [eGetWay.LimitLotteryRing](her) {
    for (const { activityId } of her.rounds(LimitLottery))
      await her.ask(CmdCode.LimitLotteryBuy, { activityId, refId: 1, count: 1 });
  },

  /** What doesn't fall out of the tree is exchanged for. */
  async [eGetWay.LimitLottery](her) {
    for (const { activityId, activity } of her.rounds(LimitLottery)) {
      await her.ask(CmdCode.LimitLottery, { activityId, times: 10 });
      for (const { refId } of activity.tables.limitLotteryExchangeRef ?? [])
        await her.ask(CmdCode.LimitLotteryExchange, { activityId, refId, count: 1 });
    }
  },
};
