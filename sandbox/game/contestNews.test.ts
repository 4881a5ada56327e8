/** Tests the messages that tell players how their rank in a contest has changed. */
import { expect, it } from 'vitest';
import { Hour } from '../../src/core/defs/Constants';
import { CmdCode } from '../../src/runtime/net/CmdCode';
import { contestRounds } from './contests';
import { GameServer } from './GameServer';
import type { Player } from './Player';

/**
 * `Date.UTC` counts months from 0, and 04:00 UTC is noon in UTC+8.
 */
const NOON = Date.UTC(2026, 2, 5, 4);

it('tells players about a worse rank only if their reward becomes worse, too', async () => {
  const server = new GameServer({ now: () => NOON });
  const ning = await server.join('ning', { level: 8 });
  const her = server.world.byOpenId('ning') as Player;
  // The test adds no deeds after these, while simulated players' scores grow with the clock, so
  // they can overtake her.
  for (const deed of ['hire', 'visitor', 'extend', 'recruit'] as const) server.count(her, deed, 60);
  const tiersOf = new Map(contestRounds(server).map((round) => [round.activityId, round.activity.contest.tiers]));
  for (let hour = 0; hour < 12; hour++) {
    server.ahead(Hour);
    await ning.ask(CmdCode.HeartBeat);
  }
  const lost = ning.heard(CmdCode.ActivityRankScoreChangeBc).flatMap(({ reduces }) => reduces);
  const inVain = lost.filter(({ activityId, oldRank, nowRank }) => {
    // With tiers [1, 3], falling from 3 to 4 crosses the limit 3, but 2 to 3 crosses none and
    // lands in `inVain`, as does an unknown contest.
    return !tiersOf.get(activityId)?.some((last) => oldRank <= last && last < nowRank);
  });
  // Without the length check, the test would also pass if no messages came.
  expect([lost.length > 1, inVain]).toEqual([true, []]);
});
