/** Contests of guilds: what all members bring together ranks the guild, and her own part ranks her among them. */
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
  /** The best first; nobody asks for those of guests from elsewhere. */
  members: { playerId: number; score: number }[];
}

/** Of a town's member whom nobody has met yet. */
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

/** As they were when a round's time was over, by its id: whoever leaves or comes later changes nothing. */
const lastStandings = (server: GameServer) =>
  server.world.state<Record<string, Standing[]>>('guildContests', () => ({}));

function allStandings(server: GameServer, round: ContestRound): readonly Standing[] {
  if (server.now() < round.endTime) return standingsNow(server, round);
  const last = lastStandings(server);
  last[round.activityId] ??= standingsNow(server, round);
  return last[round.activityId];
}

/** Those that she sees: of all servers, or of her own. */
export function standingsIn(server: GameServer, { serverId }: Player, round: ContestRound) {
  const all = allStandings(server, round);
  return round.activity.contest.isOfOne ? all.filter((standing) => standing.serverId === serverId) : all;
}

/** Keeps those of the rounds whose time is over, until they close. */
export function keepLastStandings(server: GameServer) {
  const listed = contestRounds(server).filter(({ activity }) => activity.contest.ofGuilds);
  for (const round of listed) if (round.endTime <= server.now()) allStandings(server, round);
  const last = lastStandings(server);
  for (const id of Object.keys(last)) if (!listed.some(({ activityId }) => activityId === id)) delete last[id];
}

/** Those with a place. */
export const placedIn = (standings: readonly Standing[]) => standings.filter(({ score }) => score > 0);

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

/** The guild for which she counts. */
export const hersAmong = (standings: readonly Standing[], { playerId }: Player) =>
  standings.find(({ members }) => members.some((member) => member.playerId === playerId));

/** Without a look at the others, as every client asks for it. */
export function hersIn(server: GameServer, player: Player, round: ContestRound) {
  if (server.now() >= round.endTime) return hersAmong(allStandings(server, round), player);
  const guild = guildOf(server, player);
  // Those whom she reads of have a level of their own.
  if (guild) peopleOf(server, guild);
  return guild && standingNow(server, guild, round);
}

/** The members of her guild, her own place among them, and the most that she ever had of what is ranked. */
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

/** None for who brought nothing. */
const placeIn = (members: Standing['members'], { playerId }: Player) =>
  members.findIndex((member) => member.playerId === playerId && member.score > 0) + 1;

/** What decides about her rewards; none for who counts for no guild. */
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
