/** Lets a test player play the furniture draw, a timed activity, to check which items players can earn there. */
import { eGetWay } from '../../src/core/defs/eGetWay';
import { CmdCode } from '../../src/runtime/net/CmdCode';
import { CmdEnumActivityType } from '../../src/runtime/net/protocol/enums';
import type { Earnings } from './Earnings';

/**
 * How often the test player draws ten pieces of furniture from each pool of prizes. This is enough to get every piece.
 */
const TENS = 60;

export const earnings: Earnings = {
  async [eGetWay.FurnitureLottery](her) {
    for (const { activityId, activity } of her.rounds(CmdEnumActivityType.FurnitureLottery)) {
      for (const { refId } of activity.tables.furnitureLotteryShopRef ?? [])
        await her.ask(CmdCode.FurnitureLotteryBuy, { activityId, refId, count: 1 });
      for (const { refId } of activity.tables.furnitureLotteryTimeRef ?? [])
        for (let ten = 0; ten < TENS; ten++)
          await her.ask(CmdCode.FurnitureLottery, { activityId, refId, isSingle: false });
    }
  },
};
