/** Server side of the ranks of players and guilds at the welcome feast (接风宴), and of the rewards for them. */
import { DynamicActivityState } from '../../../src/core/defs/DynamicActivityState';
import { CmdCode } from '../../../src/runtime/net/CmdCode';
import { CmdEnumActivityType } from '../../../src/runtime/net/protocol/enums';
import { receptionTables as tables } from '../../tables/support/receptionRound';
import { findRound, phaseOf, type Round } from '../activities';
import type { Handlers } from '../Call';
import { error } from '../GameError';
import type { GameServer } from '../GameServer';
import { allGuilds, guildOf } from '../guilds';
import { SERVERS } from '../Neighbours';
import type { Player } from '../Player';
import { bandOf, guildScore, open, ownIn, SHOWN, scoreOf } from '../receptions';
import { CLAIMED } from '../refusals';

/**
 * Thrown when a claim finds an empty reward, whether the rank brings none or the player hasn't
 * scored for the guild.
 */
const NO_PLACE = 2149;
const { reception } = CmdEnumActivityType;
const { rewarding } = DynamicActivityState;

/**
 * Lists players with a score above zero, best first. Equal scores keep the order of
 * `world.players`, because the sort is stable, so no two players share a rank.
 */
function placesOf(server: GameServer, round: Round) {
  // The result isn't used here. The calls come before `world.players` is read, so that the list
  // below includes whatever players they add.
  for (const serverId of SERVERS) server.neighbours.strangers(60, serverId);
  return server.world.players
    .map((player) => ({ player, score: scoreOf(server, round, player) }))
    .filter(({ score }) => score > 0)
    .sort((a, b) => b.score - a.score);
}

const guildPlacesOf = (server: GameServer, round: Round) =>
  allGuilds(server)
    .map((guild) => ({ guild, score: guildScore(server, round, guild) }))
    .filter(({ score }) => score > 0)
    .sort((a, b) => b.score - a.score);

/**
 * Ranks start at 1. A player without a place gives 0, because `findIndex` returns -1. Callers rely
 * on this: the rank list turns 0 into -1 for the client.
 */
const rankOf = (server: GameServer, round: Round, player: Player) =>
  placesOf(server, round).findIndex((place) => place.player === player) + 1;
/**
 * Also gives 0 for a player without a guild, since no entry in the list matches.
 */
const guildRankOf = (server: GameServer, round: Round, player: Player) =>
  guildPlacesOf(server, round).findIndex(({ guild }) => guild === guildOf(server, player)) + 1;

/**
 * Works the rank out afresh from the current scores on each call; nothing is stored when the feast
 * ends.
 */
export const placeReward = (server: GameServer, round: Round, player: Player) =>
  bandOf(tables.receptionFeastRankRef, rankOf(server, round, player));

/** Returns the reward for the rank of the player's guild. Players who haven't scored for this guild get none. */
export const guildPlaceReward = (server: GameServer, round: Round, player: Player) =>
  ownIn(server, player, round).gaveFor === guildOf(server, player)?.guildId
    ? bandOf(tables.receptionFeastGuildRankRef, guildRankOf(server, round, player))
    : '';

/** Returns true if no reward is left to claim: the player has claimed it, or has earned none by the feast's end. */
const isSettled = (server: GameServer, round: Round, hasFetched: boolean, reward: () => string) =>
  hasFetched || (phaseOf(server, round) === rewarding && !reward());

export const handlers: Handlers = {
  // The player's own rank comes from the full list, so it is right even for players below the
  // first `SHOWN` places, which are the only ones sent.
  [CmdCode.ReceptionFeastRank]({ activityId }, { server, player }) {
    const round = findRound(server, reception, activityId);
    if (!round) return { rank: -1 };
    const places = placesOf(server, round);
    const own = ownIn(server, player, round);
    // The reward is passed to `isSettled` as a function, so the ranks are sorted a second time
    // only in the rewarding phase and only if the player hasn't claimed yet.
    return {
      rank: places.findIndex((place) => place.player === player) + 1 || -1,
      score: own.score,
      reward: isSettled(server, round, own.hasRank, () => placeReward(server, round, player)),
      rankInfos: places.slice(0, SHOWN).map(({ player: one, score }, index) => ({
        rank: index + 1,
        score,
        playerName: one.nickname,
        serverId: one.serverId,
      })),
    };
  },

  // Unlike the players' list, this one is sent in full. `score` is that of the player's present
  // guild, even if the player scored for another one and so gets no guild reward.
  [CmdCode.ReceptionFeastGuildRank]({ activityId }, { server, player }) {
    const round = findRound(server, reception, activityId);
    const guild = guildOf(server, player);
    if (!round) return { rank: -1 };
    return {
      rank: guildRankOf(server, round, player) || -1,
      score: guild ? guildScore(server, round, guild) : 0,
      reward: isSettled(server, round, ownIn(server, player, round).hasGuildRank, () =>
        guildPlaceReward(server, round, player),
      ),
      rankInfos: guildPlacesOf(server, round).map(({ guild: one, score }, index) => ({
        rank: index + 1,
        score,
        guildName: one.name,
        serverId: one.serverId,
      })),
    };
  },

  // Claims are accepted only in the rewarding phase. Both refusals come before the flag is set, so
  // a refused claim changes nothing in the player's record.
  [CmdCode.ReceptionRankReward]({ activityId }, call) {
    const { round, own } = open(call, activityId, [rewarding]);
    if (own.hasRank) throw error(CLAIMED);
    const reward = placeReward(call.server, round, call.player);
    if (!reward) throw error(NO_PLACE);
    own.hasRank = true;
    return { rewards: call.give(reward) };
  },

  // Has its own flag, so the two rewards are claimed independently. Members claim one by one, and
  // the guild they are in when claiming decides: after a move to a guild they haven't scored for,
  // the reward is empty and the claim is refused.
  [CmdCode.ReceptionGuildRankReward]({ activityId }, call) {
    const { round, own } = open(call, activityId, [rewarding]);
    if (own.hasGuildRank) throw error(CLAIMED);
    const reward = guildPlaceReward(call.server, round, call.player);
    if (!reward) throw error(NO_PLACE);
    own.hasGuildRank = true;
    return { rewards: call.give(reward) };
  },
};
