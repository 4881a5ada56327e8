/**
 * Server side of messages about ranking contests: tells players when others have overtaken them and their reward gets
 * smaller, or when they are close to a better reward.
 */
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

/** Types of contests about which the client can show messages. */
const announced = [CmdEnumActivityType.RankActivity, CmdEnumActivityType.kfRankActivity];
/** Shortest time between two checks of a player's rank in a contest. */
const PACE = 10 * Minute;
/** Players get a message when they can reach the next better reward by increasing their score by at most this share. */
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
    // Ranking all players takes time, so players without a score are skipped.
    if (!scoreIn(server, player, round)) continue;
    const places = placesIn(server, round, player.serverId);
    const place = placeAmong(places, player);
    const before = last?.place ?? 0;
    told[round.activityId] = { time: now, place };
    // The first check only saves the rank, so that the next one can compare it.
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

/**
 * Returns the index of the reward tier to which a rank belongs; 0 is the best tier. Ranks without a reward get the
 * highest index.
 */
const tierOf = (tiers: readonly number[], place: number) => tiers.filter((last) => last < place).length;
