/**
 * Lets a test player play the clothing activities, where players win seasonal suits, to check which items they can earn
 * there.
 */
import { eGetWay } from '../../src/core/defs/eGetWay';
import { CmdCode } from '../../src/runtime/net/CmdCode';
import { CmdEnumActivityType } from '../../src/runtime/net/protocol/enums';
import type { Earnings } from './Earnings';

export const earnings: Earnings = {
  /** Buys, uses and exchanges each item once, in all clothing activities that take place now. */
  async [eGetWay.NormalClothing](her) {
    for (const { activityId, activity } of her.rounds(CmdEnumActivityType.normalClothing)) {
      const { normalClothingUseRef = [], normalClothingShopRef = [], normalClothingExchangeRef = [] } = activity.tables;
      for (const { idRef: refId } of normalClothingShopRef)
        await her.ask(CmdCode.NormalClothingBuy, { activityId, refId, count: 1 });
      for (const { idRef: refId } of normalClothingUseRef)
        await her.ask(CmdCode.NormalClothingUse, { activityId, refId, count: 1 });
      for (const { refId } of normalClothingExchangeRef)
        await her.ask(CmdCode.NormalClothingExchange, { activityId, refId, count: 1 });
    }
  },
};
