/** Lets a test player trade on the silk road, to check which items players can earn there and in its shop. */
import { eGetWay } from '../../src/core/defs/eGetWay';
import { eShopId } from '../../src/core/defs/eShopId';
import { CmdCode } from '../../src/runtime/net/CmdCode';
import type { Earnings } from './Earnings';
import { shopping } from './store';

const STEPS = 30;

export const earnings: Earnings = {
  async [eGetWay.SilkRoad](her) {
    for (let step = 0; step < STEPS; step++) {
      await her.ask(CmdCode.SilkRoadOneKeyDeal, { localDeal: !step });
      const { event = [] } = (await her.ask(CmdCode.SilkRoadInfo)) ?? {};
      for (const { eventUniqueId } of event) await her.ask(CmdCode.SilkRoadDealEvent, { eventUniqueId });
    }
  },
  [eGetWay.SilkRoadShop]: shopping(eShopId.SilkRoadShop),
};
