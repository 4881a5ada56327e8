/**
 * Contests between guilds. A guild's score is the sum of its members' scores. The members are also ranked within their
 * guild.
 */
import type { CmdRankInfoVO } from '../../src/gen/proto/rank_pb';
import type { Init } from '../../src/runtime/net/protocol/protocol';
import { type ContestRound, contestRounds, scoreIn } from './contests';
import { entry } from './features/rank';
import type { GameServer } from './GameServer';
import { guestGuilds, guestsOf } from './guestGuilds';
import { allGuilds, type Guild, guildOf, peopleOf, person, presidentOf } from './guilds';
import type { Player } from './Player';
import { mostOf } from './records';

export interface Standing {
  guildId: number;
  serverId: number;
  name: string;
  badgeRefId: number;
  presidentId: number;
  score: number;
  /** The guild's members, the best first. Empty for guilds of other servers, because no screen shows their members. */
  members: { playerId: number; score: number }[];
}

/** Level that is assumed for simulated members who haven't been created yet. */
const TYPICAL = 9;

const sumOf = (scores: readonly { score: number }[]) => scores.reduce((sum, { score }) => sum + score, 0);

function standingNow(server: GameServer, guild: Guild, round: ContestRound): Standing {
  const { guildId, serverId, name, badgeRefId } = guild;
  const members = guild.members
    .map(({ playerId }) => {
      const member = server.world.byId(playerId) ?? { playerId, level: TYPICAL, openId: '' };
      return { playerId, score: scoreIn(server, member, round) };
    })
    .sort((a, b) => b.score - a.score);
  const presidentId = presidentOf(guild)?.playerId ?? guild.members[0].playerId;
  return { guildId, serverId, name, badgeRefId, presidentId, score: sumOf(members), members };
}

function standingsNow(server: GameServer, round: ContestRound): Standing[] {
  const others = guestGuilds.map(({ guildId, serverId, name, badgeRefId }, index) => {
    const people = guestsOf(server, guestGuilds[index]);
    const score = sumOf(people.map((one) => ({ score: scoreIn(server, one, round) })));
    return { guildId, serverId, name, badgeRefId, presidentId: people[people.length - 1].playerId, score, members: [] };
  });
  const own = allGuilds(server).map((guild) => standingNow(server, guild, round));
  return [...own, ...others].sort((a, b) => b.score - a.score);
}

/** Final results of contests, by the id of the activity round. They don't change when members join or leave later. */
const lastStandings = (server: GameServer) =>
  server.world.state<Record<string, Standing[]>>('guildContests', () => ({}));

function allStandings(server: GameServer, round: ContestRound): readonly Standing[] {
  if (server.now() < round.endTime) return standingsNow(server, round);
  const last = lastStandings(server);
  last[round.activityId] ??= standingsNow(server, round);
  return last[round.activityId];
}

/**
 * Returns the guilds that the player sees in this contest: those of all servers, or only of the player's own server.
 */
export function standingsIn(server: GameServer, { serverId }: Player, round: ContestRound) {
  const all = allStandings(server, round);
  return round.activity.contest.isOfOne ? all.filter((standing) => standing.serverId === serverId) : all;
}

/** Saves the results of contests that have just ended, and deletes those of contests that are no longer shown. */
export function keepLastStandings(server: GameServer) {
  const listed = contestRounds(server).filter(({ activity }) => activity.contest.ofGuilds);
  for (const round of listed) if (round.endTime <= server.now()) allStandings(server, round);
  const last = lastStandings(server);
  for (const id of Object.keys(last)) if (!listed.some(({ activityId }) => activityId === id)) delete last[id];
}

/** Returns the guilds that have a score. The others have no rank. */
export const placedIn = (standings: readonly Standing[]) => standings.filter(({ score }) => score > 0);

/** Makes the guild's entry for a leaderboard. */
export function rowOf(server: GameServer, standing: Standing): Init<CmdRankInfoVO> {
  const { serverId, name, badgeRefId, presidentId, score } = standing;
  const president = person(server, presidentId);
  return {
    ...entry(server, { player: president, score }),
    serverId,
    playerName: name,
    badgeRefId,
    presidentName: president.nickname,
    presidentId,
  };
}

/**
 * Finds the result of the guild for which the player competes. After a contest, finds it even if the player has left
 * the guild.
 */
export const hersAmong = (standings: readonly Standing[], { playerId }: Player) =>
  standings.find(({ members }) => members.some((member) => member.playerId === playerId));

/**
 * Returns the result of the player's guild. Until the contest ends, computes only this result, because clients request
 * it often.
 */
export function hersIn(server: GameServer, player: Player, round: ContestRound) {
  if (server.now() >= round.endTime) return hersAmong(allStandings(server, round), player);
  const guild = guildOf(server, player);
  // Creates simulated members who don't exist yet, because their score depends on their real level.
  if (guild) peopleOf(server, guild);
  return guild && standingNow(server, guild, round);
}

/**
 * Returns the scores of the guild's members, and the player's own rank among them. If the contest is about growth of
 * power or income, `historyMax` in the result is the player's highest power or income so far.
 */
export function membersIn(server: GameServer, player: Player, round: ContestRound) {
  const { members = [] } = hersIn(server, player, round) ?? {};
  const { by } = round.activity.contest;
  return {
    rankInfos: members.map(({ playerId, score }) => entry(server, { player: person(server, playerId), score })),
    place: placeIn(members, player),
    score: BigInt(scoreIn(server, player, round)),
    historyMax: BigInt('gains' in by ? Math.floor(mostOf(server, player, by.gains[0])) : 0),
  };
}

/** Returns the player's rank among the guild's members, or 0 if the player hasn't scored. */
const placeIn = (members: Standing['members'], { playerId }: Player) =>
  members.findIndex((member) => member.playerId === playerId && member.score > 0) + 1;

/**
 * Returns the two ranks that decide the player's rewards: the guild's rank, and the player's rank within the guild.
 * Undefined if the player competes for no guild.
 */
export function placesOfHers(server: GameServer, player: Player, round: ContestRound) {
  const standings = standingsIn(server, player, round);
  const guild = hersAmong(standings, player);
  return (
    guild && {
      ofGuild: placedIn(standings).indexOf(guild) + 1,
      ofMember: placeIn(guild.members, player),
      isPresident: guild.presidentId === player.playerId,
    }
  );
}
