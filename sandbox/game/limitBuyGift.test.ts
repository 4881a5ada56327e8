/** What was paid for outlives the activity that sold it. */
import { expect, it } from 'vitest';
import { Day } from '../../src/core/defs/Constants';
import { CmdCode } from '../../src/runtime/net/CmdCode';
import { CmdEnumActivityType } from '../../src/runtime/net/protocol/enums';
import { roundsOf } from './activities';
import { GameServer } from './GameServer';

it('sends the daily rewards that are left by letter when the activity closes', async () => {
  const server = new GameServer();
  const ning = await server.join('ning', { level: 8 });
  const [{ activityId }] = roundsOf(server, CmdEnumActivityType.LimitBuyGiftActivity);
  await ning.ask(CmdCode.LimitBuyGiftActivityBuy, { activityId, refId: 1, buyCount: 1 });
  // Claims one daily reward before the close, so the letter expected below stands for what is left
  // after a claim, not for the whole purchase.
  await ning.ask(CmdCode.LimitBuyGiftActivityDayReward, { activityId, refId: 1 });
  server.ahead(28 * Day);
  await ning.ask(CmdCode.HeartBeat);
  const letters = ning.heard(CmdCode.EmailAddBc).map(({ email }) => email?.attachment);
  // Other letters may arrive as well, but one attachment must equal this whole string, so a
  // different amount fails the test.
  expect(letters).toContain('1_100005_600');
});
