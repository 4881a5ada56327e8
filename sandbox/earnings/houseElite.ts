/** Lets a test player claim the rewards of the club for paying players, to check which items it gives. */
import { eGetWay } from '../../src/core/defs/eGetWay';
import { CmdCode } from '../../src/runtime/net/CmdCode';
import { CmdEnumActivityType, CmdPayType } from '../../src/runtime/net/protocol/enums';
import { houseEliteTasks } from '../tables/support/houseEliteTasks';
import type { Earnings } from './Earnings';

export const earnings: Earnings = {
  async [eGetWay.HouseElite](her) {
    await her.pay(CmdPayType.DoubleDiamond);
    for (const { activityId } of her.rounds(CmdEnumActivityType.HouseElite))
      for (const { refId } of houseEliteTasks) await her.ask(CmdCode.HouseEliteReward, { activityId, refId });
  },
};
