/** Tells who takes part in a contest when a better reward is lost to others, or how little she lacks for one. */
import { Minute } from '../../../src/core/defs/Constants';
import { DynamicActivityState } from '../../../src/core/defs/DynamicActivityState';
import { CmdCode } from '../../../src/runtime/net/CmdCode';
import { CmdEnumActivityType } from '../../../src/runtime/net/protocol/enums';
import { phaseOf } from '../activities';
import { contestRounds, placesIn, scoreIn } from '../contests';
import type { Feature } from '../Feature';
import type { GameServer } from '../GameServer';
import type { Player } from '../Player';
import { placeAmong } from '../ranking';

/** Those that the client finds among its contests. */
const announced = [CmdEnumActivityType.RankActivity, CmdEnumActivityType.kfRankActivity];
/** So often she hears of her place. */
const PACE = 10 * Minute;
/** This part of her score is still within reach. */
const LITTLE = 0.2;

const toldOf = (server: GameServer, player: Player) =>
  server.stateOf<Record<string, { time: number; place: number }>>(player, 'contestNews', () => ({}));

export const follow: Feature['follow'] = (server, player) => {
  const now = server.now();
  const rounds = contestRounds(server);
  const known = toldOf(server, player);
  for (const id of Object.keys(known)) if (!rounds.some(({ activityId }) => activityId === id)) delete known[id];
  for (const round of rounds) {
    const { type, contest } = round.activity;
    if (!announced.includes(type) || contest.ofGuilds) continue;
    if (phaseOf(server, round) !== DynamicActivityState.ongoing) continue;
    const told = toldOf(server, player);
    const last = told[round.activityId];
    if (last && now < last.time + PACE) continue;
    // Nobody ranks the town for who hasn't begun.
    if (!scoreIn(server, player, round)) continue;
    const places = placesIn(server, round, player.serverId);
    const place = placeAmong(places, player);
    const before = last?.place ?? 0;
    told[round.activityId] = { time: now, place };
    // The first look only remembers where she stands.
    if (!place || !last) continue;
    const { activityId } = round;
    const { tiers } = contest;
    if (before && tierOf(tiers, place) > tierOf(tiers, before)) {
      server.tell(player, CmdCode.ActivityRankScoreChangeBc, {
        reduces: [{ activityId, oldRank: before, nowRank: place }],
      });
      continue;
    }
    const better = tiers.filter((last) => last < place).at(-1);
    if (!better) continue;
    const own = places[place - 1].score;
    const needScore = places[better - 1].score - own + 1;
    if (needScore > own * LITTLE) continue;
    server.tell(player, CmdCode.ActivityRankScoreChangeBc, {
      nextRewards: [{ activityId, needScore: BigInt(needScore), targetRank: better }],
    });
  }
};

/** The best is 0; who has no place for a reward is behind them all. */
const tierOf = (tiers: readonly number[], place: number) => tiers.filter((last) => last < place).length;
