/** Server side of the guild prefix event (商会同名): members get rewards for adding the guild's prefix to their names. */
import { Day } from '../../../src/core/defs/Constants';
import type { CmdDyGuildNameGuildInfo } from '../../../src/gen/proto/guildName_pb';
import type { CmdTaskVO } from '../../../src/gen/proto/task_pb';
import { carriesPrefix } from '../../../src/model/guild/carriesPrefix';
import { eGuildNameTask, type GuildSameNameTaskRef } from '../../../src/model/guild/GuildNameTaskVO';
import { CmdCode } from '../../../src/runtime/net/CmdCode';
import { CmdEnumActivityType, CmdMemberType, TaskState } from '../../../src/runtime/net/protocol/enums';
import type { Init } from '../../../src/runtime/net/protocol/protocol';
import { guildSameNameTaskRef as tasks } from '../../tables/support/guildNameRound';
import { checkRound, isPlayed, type Round, roundsOf, stateIn } from '../activities';
import type { Handlers } from '../Call';
import type { Feature } from '../Feature';
import { error } from '../GameError';
import type { GameServer } from '../GameServer';
import {
  allGuilds,
  type Guild,
  guildOf,
  ledGuild,
  memberOf,
  NO_RIGHT,
  ownGuild,
  peopleOf,
  person,
  playersOf,
  presidentOf,
  tellGuild,
} from '../guilds';
import type { Player } from '../Player';
import { CLAIMED, NO_TASK, NOT_DONE, USED_UP } from '../refusals';
import { checkName, rename } from './player';

const FIXED = 2981;
const BAD_AFFIX = 2982;
const NO_AFFIX = 2983;

const { DyGuildName } = CmdEnumActivityType;
/** Greatest length of a prefix, and of a name with a prefix. The client's input fields have the same limits. */
const [AFFIX, NAME] = [2, 6];
/** Hour of the day from which simulated presidents choose a prefix for their guild. */
const MORNING = 9;

/** A guild's prefix and claimed rewards in one activity round. */
interface Fame {
  activityId: string;
  affix: string;
  /** How many members have claimed the reward of each task, by task. */
  takers: Record<number, number>;
  /** Earlier names of the simulated players who have added the guild's prefix to their names, by player id. */
  former: Record<number, string>;
}

export const activities: Feature['activities'] = {
  guildName: {
    type: DyGuildName,
    shown: { activityName: '商会同名' },
    played: 7 * Day,
    pause: 7 * Day,
    unclaimed: (server, player, round) =>
      tasks
        .filter((task) => isDue(server, player, round, task))
        .map(({ reward }) => reward)
        .join(','),
    tables: { guildSameNameTaskRef: tasks },
  },
};

const famesOf = (server: GameServer) => server.world.state<Record<number, Fame>>('guildNames', () => ({}));

function fameOf(server: GameServer, { guildId }: Guild, { activityId }: Round): Fame {
  const fames = famesOf(server);
  if (fames[guildId]?.activityId !== activityId) fames[guildId] = { activityId, affix: '', takers: {}, former: {} };
  return fames[guildId];
}

const claimedIn = (server: GameServer, player: Player, round: Round) =>
  stateIn<number[]>(server, player, round, () => []);

const namesakes = (server: GameServer, guild: Guild, affix: string) =>
  peopleOf(server, guild).filter(({ nickname }) => carriesPrefix(nickname, affix));

// ---- data for the client

function taskRecord(server: GameServer, player: Player, round: Round, task: GuildSameNameTaskRef): Init<CmdTaskVO> {
  const guild = guildOf(server, player);
  const members = task.type === eGuildNameTask.Gather ? guild?.members : guild && sharers(server, guild, round);
  const progress = Math.min(members?.length ?? 0, task.count);
  const isClaimed = claimedIn(server, player, round).includes(task.refId);
  const state = isClaimed ? TaskState.Finished : progress < task.count ? TaskState.Accepted : TaskState.Achieved;
  return { taskRefId: task.refId, state, progress: BigInt(progress) };
}

const sharers = (server: GameServer, guild: Guild, round: Round) =>
  namesakes(server, guild, fameOf(server, guild, round).affix);

const taskRecords = (server: GameServer, player: Player, round: Round) =>
  tasks.map((task) => taskRecord(server, player, round, task));

const guildRecord = ({ affix, takers }: Fame): Init<CmdDyGuildNameGuildInfo> => ({
  affix,
  change: !!affix,
  memberCount: Object.entries(takers).map(([refId, count]) => ({ taskRefId: Number(refId), count })),
});

/** Returns true if the player can claim the task's reward. Only a limited number of members can claim each reward. */
function isDue(server: GameServer, player: Player, round: Round, task: GuildSameNameTaskRef) {
  const guild = guildOf(server, player);
  if (!guild) return false;
  const { affix, takers } = fameOf(server, guild, round);
  const isNamed = task.type === eGuildNameTask.Gather || carriesPrefix(player.nickname, affix);
  const isLeft = (takers[task.refId] ?? 0) < task.rewardCount;
  return isNamed && isLeft && taskRecord(server, player, round, task).state === TaskState.Achieved;
}

// ---- requests

function checkAffix(server: GameServer, guild: Guild, round: Round, affix: string) {
  if (fameOf(server, guild, round).affix) throw error(FIXED);
  if (!affix || [...affix].length > AFFIX || /[^\p{L}\p{N}]/u.test(affix)) throw error(BAD_AFFIX);
}

function checkFullName(server: GameServer, guild: Guild, round: Round, name: string) {
  if (!carriesPrefix(name, fameOf(server, guild, round).affix)) throw error(NO_AFFIX);
  checkName(server, name);
}

export const handlers: Handlers = {
  [CmdCode.DyGuildNameInfo](_, { server, player }) {
    const guild = guildOf(server, player);
    return {
      infos: roundsOf(server, DyGuildName).map((round) => ({
        activityId: round.activityId,
        taskInfos: taskRecords(server, player, round),
        guildInfo: guild ? guildRecord(fameOf(server, guild, round)) : {},
      })),
    };
  },

  [CmdCode.DyGuildNameReward]({ activityId, refId }, call) {
    const { server, player } = call;
    const round = checkRound(server, DyGuildName, activityId);
    const guild = ownGuild(call);
    const task = tasks.find((row) => row.refId === refId);
    if (!task) throw error(NO_TASK);
    const { takers } = fameOf(server, guild, round);
    const claimed = claimedIn(server, player, round);
    if (claimed.includes(task.refId)) throw error(CLAIMED);
    if ((takers[task.refId] ?? 0) >= task.rewardCount) throw error(USED_UP);
    if (!isDue(server, player, round, task)) throw error(NOT_DONE);
    claimed.push(task.refId);
    takers[task.refId] = (takers[task.refId] ?? 0) + 1;
    tellFame(server, guild, round);
    return { taskInfo: taskRecord(server, player, round, task), rewards: call.give(task.reward) };
  },

  [CmdCode.DyGuildCheckAffix]({ activityId, affix = '' }, call) {
    const round = checkRound(call.server, DyGuildName, activityId);
    checkAffix(call.server, presidentsGuild(call), round, affix);
    return {};
  },

  [CmdCode.DyGuildNameChangeAffix]({ activityId, affix = '' }, call) {
    const { server, player } = call;
    const round = checkRound(server, DyGuildName, activityId);
    const guild = presidentsGuild(call);
    checkAffix(server, guild, round, affix);
    fameOf(server, guild, round).affix = affix;
    tellFame(server, guild, round, player);
    return { guildInfo: guildRecord(fameOf(server, guild, round)) };
  },

  [CmdCode.DyGuildCheckPlayerName]({ activityId, playerName = '' }, call) {
    const round = checkRound(call.server, DyGuildName, activityId);
    checkFullName(call.server, ownGuild(call), round, playerName);
    return {};
  },

  [CmdCode.DyGuildNameChangePlayerName]({ activityId, playerName = '' }, call) {
    const { server, player } = call;
    const round = checkRound(server, DyGuildName, activityId);
    checkFullName(server, ownGuild(call), round, playerName);
    rename(server, player, playerName);
    return { newPlayerName: playerName };
  },
};

function presidentsGuild(call: Parameters<typeof ledGuild>[0]) {
  const guild = ledGuild(call);
  if (memberOf(guild, call.player.playerId)?.type !== CmdMemberType.PRESIDENT) throw error(NO_RIGHT);
  return guild;
}

function tellFame(server: GameServer, guild: Guild, round: Round, except?: Player) {
  const info = guildRecord(fameOf(server, guild, round));
  tellGuild(server, guild, CmdCode.DyGuildNameRewardBc, { info }, except);
}

/** Task progress that was last sent to each player, as text. The progress is only sent again when it has changed. */
const told = new WeakMap<Player, string>();

export const follow: Feature['follow'] = (server, player) => {
  const guild = guildOf(server, player);
  const [round] = guild ? roundsOf(server, DyGuildName) : [];
  if (!guild || !round) return;
  const taskInfos = taskRecords(server, player, round);
  const text = taskInfos.map(({ state, progress }) => `${state} ${progress}`).join();
  if (told.has(player) && told.get(player) !== text) server.tell(player, CmdCode.DyGuildNameBc, { taskInfos });
  told.set(player, text);
};

// ---- simulated players

/**
 * Lets simulated members take part each hour: in each guild, one of them adds the guild's prefix to their name, and one
 * claims the reward of each completed task.
 */
export const hourly: Feature['hourly'] = (server, hour) => {
  const round = roundsOf(server, DyGuildName).find((round) => isPlayed(server, round));
  giveNamesBack(server, round?.activityId);
  if (!round) return;
  for (const guild of allGuilds(server)) {
    const players = playersOf(server, guild).length;
    if (!players) continue;
    const fame = fameOf(server, guild, round);
    const president = presidentOf(guild);
    const isOfTown = !!president && !person(server, president.playerId).openId;
    if (!fame.affix && isOfTown && hour >= MORNING) {
      fame.affix = [...guild.name].slice(0, AFFIX).join('');
      tellFame(server, guild, round);
    }
    joinIn(server, guild, fame);
    for (const { type, count, refId, rewardCount } of tasks) {
      const reached = type === eGuildNameTask.Gather ? guild.members : namesakes(server, guild, fame.affix);
      const taken = fame.takers[refId] ?? 0;
      // Leaves enough rewards for the real players in the guild.
      if (reached.length >= count && taken < Math.min(rewardCount, guild.members.length) - players)
        fame.takers[refId] = taken + 1;
    }
  }
};

function joinIn(server: GameServer, guild: Guild, { affix, former }: Fame) {
  if (!affix) return;
  const fits = (member: Player) => {
    const name = affix + member.nickname;
    return !member.openId && [...name].length <= NAME && !server.world.byName(name);
  };
  const next = peopleOf(server, guild).find((member) => !carriesPrefix(member.nickname, affix) && fits(member));
  if (!next) return;
  former[next.playerId] = next.nickname;
  next.nickname = affix + next.nickname;
}

function giveNamesBack(server: GameServer, activityId: string | undefined) {
  const fames = famesOf(server);
  for (const [guildId, fame] of Object.entries(fames)) {
    if (fame.activityId === activityId) continue;
    for (const [playerId, name] of Object.entries(fame.former)) person(server, Number(playerId)).nickname = name;
    delete fames[Number(guildId)];
  }
}
