/**
 * Lets a test player play three kinds of timed activities (item contests, the token contest and the word collection),
 * to check which items players can earn there.
 */
import { eGetWay } from '../../src/core/defs/eGetWay';
import { CmdCode } from '../../src/runtime/net/CmdCode';
import { CmdEnumActivityType, CmdPayType } from '../../src/runtime/net/protocol/enums';
import { words } from '../tables/support/words';
import type { Earnings } from './Earnings';

const { ForwardRank, LimitRankActivity, kfLimitRankActivity } = CmdEnumActivityType;

export const earnings: Earnings = {
  async [eGetWay.LIMIT_TIME_CONSUME_1](her) {
    for (const { activityId, activity } of her.rounds(LimitRankActivity)) {
      for (const { refId: shopRefId } of activity.tables.limitRankActivityShopRef ?? []) {
        await her.ask(CmdCode.LimitRankActivityBuy, { activityId, shopRefId, count: 2 });
        await her.ask(CmdCode.LimitRankActivityUse, { activityId, shopRefId, count: 1 });
      }
    }
  },

  async [eGetWay.CollectWord](her) {
    // In the word collection (集字纳福), players get a word for each finished task.
    for (const _ of words) her.server.count(her.player, 'task');
  },

  async [eGetWay.ForwardRank](her) {
    for (const { refId } of her.rounds(ForwardRank)[0]?.activity.tables.forwardRankSpecialBuyRef ?? [])
      await her.ask(CmdCode.ForwardRankSpecialBuy, { refId });
  },

  async [eGetWay.KfLimitRank2](her) {
    for (const { activityId, activity } of her.rounds(kfLimitRankActivity))
      for (const { refId, vipExp } of activity.tables.kfLimitRankShopRef ?? []) {
        if (vipExp) await her.pay(CmdPayType.DoubleDiamond);
        await her.ask(CmdCode.KfLimitRankBuy, { activityId, shopRefId: refId, count: 1 });
      }
  },
};
