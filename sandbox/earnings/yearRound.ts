/** What takes turns through the year. Whoever goes there waits for it, so these places come last. */
import { Day } from '../../src/core/defs/Constants';
import { eGetWay } from '../../src/core/defs/eGetWay';
import { CmdCode } from '../../src/runtime/net/CmdCode';
import { CmdEnumActivityType, CmdPayType } from '../../src/runtime/net/protocol/enums';
import { skies } from '../tables/support/skies';
import type { Earner } from './Earner';
import type { Earnings } from './Earnings';

const { observatory } = CmdEnumActivityType;
const TURN = 8 * Day;
const TURNS = 5;

const roundsUnder = (her: Earner, type: number) =>
  her.rounds(observatory).filter(({ activity }) => activity.tables.observatoryConfigRef?.[0].type === type);

async function climb(her: Earner, type: number) {
  for (let turn = 0; turn < TURNS && !roundsUnder(her, type).length; turn++) her.server.ahead(TURN);
  for (const { activityId, activity } of roundsUnder(her, type)) {
    await her.ask(CmdCode.ObservatorySign, { activityId });
    for (const { level } of activity.tables.observatoryEasyPassRef ?? [])
      await her.ask(CmdCode.ObservatoryEasyPassReward, { activityId, level });
  }
}

export const earnings: Earnings = {
  async [eGetWay.ObservatoryGift](her) {
    await her.pay(CmdPayType.observatoryType);
    for (const { activityId, activity } of her.rounds(observatory))
      for (const { refId } of activity.tables.observatoryShopRef ?? [])
        await her.ask(CmdCode.ObservatoryShopBuy, { activityId, refId, count: 1 });
  },

  ...Object.fromEntries(skies.map(({ way, type }) => [way, (her: Earner) => climb(her, type)])),
};
