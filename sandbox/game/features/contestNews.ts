/** Tells who takes part in a contest when others pass her, or how little she lacks for a better reward. */
import { Minute } from '../../../src/core/defs/Constants';
import { DynamicActivityState } from '../../../src/core/defs/DynamicActivityState';
import { CmdCode } from '../../../src/runtime/net/CmdCode';
import { CmdEnumActivityType } from '../../../src/runtime/net/protocol/enums';
import { phaseOf, roundsOf } from '../activities';
import type { Feature } from '../Feature';
import type { GameServer } from '../GameServer';
import type { Player } from '../Player';
import { placesOf } from './rank';
import { boardOf, boards, rewards } from './rankActivity';

const { RankActivity } = CmdEnumActivityType;
/** So often she hears of her place. */
const PACE = 10 * Minute;

const toldOf = (server: GameServer, player: Player) =>
  server.stateOf<Record<string, { time: number; place: number }>>(player, 'contestNews', () => ({}));

export const follow: Feature['follow'] = (server, player) => {
  const now = server.now();
  for (const round of roundsOf(server, RankActivity)) {
    if (phaseOf(server, round) !== DynamicActivityState.ongoing) continue;
    const told = toldOf(server, player);
    const last = told[round.activityId];
    if (last && now < last.time + PACE) continue;
    // Nobody ranks the town for who hasn't begun.
    if (!boards?.[boardOf(round)]?.(server, player)) continue;
    const places = placesOf(server, player, boardOf(round));
    const place = places.findIndex((one) => one.player === player) + 1;
    const before = last?.place ?? 0;
    told[round.activityId] = { time: now, place };
    // The first look only remembers where she stands.
    if (!place || !last) continue;
    const { activityId } = round;
    if (before && place > before) {
      server.tell(player, CmdCode.ActivityRankScoreChangeBc, {
        reduces: [{ activityId, oldRank: before, nowRank: place }],
      });
      continue;
    }
    const better = rewards.filter(({ rank2 }) => rank2 < place).at(-1);
    if (!better) continue;
    const needScore = BigInt(places[better.rank2 - 1].score - places[place - 1].score + 1);
    server.tell(player, CmdCode.ActivityRankScoreChangeBc, {
      nextRewards: [{ activityId, needScore, targetRank: better.rank2 }],
    });
  }
};
