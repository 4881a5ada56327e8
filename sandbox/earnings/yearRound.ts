/**
 * Lets a test player play the observatory and the welcome feast, to check which items players can earn there. Both are
 * timed activities, which are open only for some days.
 */
import { Day } from '../../src/core/defs/Constants';
import { eGetWay } from '../../src/core/defs/eGetWay';
import { CmdCode } from '../../src/runtime/net/CmdCode';
import { CmdEnumActivityType, CmdPayType } from '../../src/runtime/net/protocol/enums';
import { GameServer } from '../game/GameServer';
import { skies } from '../tables/support/skies';
import { Earner } from './Earner';
import type { Earnings } from './Earnings';
import { asMember } from './guild';

const { observatory, reception } = CmdEnumActivityType;
const TURN = 8 * Day;
const TURNS = 5;

/**
 * Second test player, on another server. The clock of that server can be set ahead without changing the first player's
 * server.
 */
let sister: Promise<Earner> | undefined;

/** Returns the observatory's activity rounds that are open now and have this theme (`type`). */
const roundsUnder = (her: Earner, type: number) =>
  her.rounds(observatory).filter(({ activity }) => activity.tables.observatoryConfigRef?.[0].type === type);

/** Claims the observatory's rewards if an activity round with this theme (`type`) is open. */
async function climb(her: Earner, type: number) {
  for (const { activityId, activity } of roundsUnder(her, type))
    for (const { level } of activity.tables.observatoryEasyPassRef ?? [])
      await her.ask(CmdCode.ObservatoryEasyPassReward, { activityId, level });
  for (const { activityId } of roundsUnder(her, type)) await her.ask(CmdCode.ObservatorySign, { activityId });
}

/**
 * Claims the observatory's rewards for this theme (`type`). If the theme isn't open now, a second test player claims
 * them on another server, whose clock is set forward until the theme opens.
 */
async function waitFor(her: Earner, type: number) {
  if (roundsUnder(her, type).length) return climb(her, type);
  const now = her.server.now();
  sister ??= Earner.join(new GameServer({ now: () => now }), 'sister');
  const other = await sister;
  for (let turn = 0; turn < TURNS && !roundsUnder(other, type).length; turn++) await other.stayAway(TURN);
  for (const refId of await other.gainsOf(() => climb(other, type))) her.note(refId);
}

export const earnings: Earnings = {
  async [eGetWay.ObservatoryGift](her) {
    await her.pay(CmdPayType.observatoryType);
    for (const { activityId, activity } of her.rounds(observatory))
      for (const { refId } of activity.tables.observatoryShopRef ?? [])
        await her.ask(CmdCode.ObservatoryShopBuy, { activityId, refId, count: 1 });
  },

  [eGetWay.Feast]: asMember(async (her) => {
    const now = () => her.server.now();
    const isOpen = () => her.rounds(reception).some(({ startTime, endTime }) => startTime <= now() && now() < endTime);
    while (!isOpen()) her.until(now() + Day);
    await her.pay(CmdPayType.receptionType);
    for (const { activityId, activity } of her.rounds(reception))
      for (const { refId } of activity.tables.receptionShopRef ?? [])
        await her.ask(CmdCode.ReceptionShopBuy, { activityId, refId, count: 1 });
  }),

  ...Object.fromEntries(skies.map(({ way, type }) => [way, (her: Earner) => waitFor(her, type)])),
};
