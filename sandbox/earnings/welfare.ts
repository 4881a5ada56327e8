/** Lets a test player sign in on each day of a weekend, to check which items players can get on the rewards screen. */
import { Day } from '../../src/core/defs/Constants';
import { eGetWay } from '../../src/core/defs/eGetWay';
import { eMonthSignlnSendState } from '../../src/core/defs/eMonthSignlnSendState';
import { CmdCode } from '../../src/runtime/net/CmdCode';
import type { Earnings } from './Earnings';

/** Ids of the rewards for Saturday, Sunday and Monday, which the game counts as one weekend. */
const WEEKEND = [1, 2, 3];

export const earnings: Earnings = {
  async [eGetWay.Welfare](her) {
    for (const sort of WEEKEND) {
      await her.ask(CmdCode.MonthSignIn, { type: eMonthSignlnSendState.FREE_CHECK_IN });
      await her.exhaust(() => her.ask(CmdCode.MonthSignIn, { type: eMonthSignlnSendState.SUPPLEMENTARY_SIGNATURE }));
      await her.ask(CmdCode.WeekendRewardTake, { sort });
      her.server.ahead(Day);
    }
  },
};
