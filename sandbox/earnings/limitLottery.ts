/** Lets a test player play the magpie tree (鹊桥许愿), a prize draw, to check which items players can earn there. */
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

  /** Draws ten prizes, and then exchanges the pearls among them for clothes. */
  async [eGetWay.LimitLottery](her) {
    for (const { activityId, activity } of her.rounds(LimitLottery)) {
      await her.ask(CmdCode.LimitLottery, { activityId, times: 10 });
      for (const { refId } of activity.tables.limitLotteryExchangeRef ?? [])
        await her.ask(CmdCode.LimitLotteryExchange, { activityId, refId, count: 1 });
    }
  },
};
