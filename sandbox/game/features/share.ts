/**
 * Server side of sharing and invitations: players get rewards for sharing the game, and for what invited friends
 * achieve.
 */
import { Second } from '../../../src/core/defs/Constants';
import { eFnId } from '../../../src/core/defs/eFnId';
import type { CmdShareTaskVO, CmdShareVO } from '../../../src/gen/proto/share_pb';
import type { ShareConfigRef, ShareTaskRef } from '../../../src/model/wxShare/shareTables';
import { CmdCode } from '../../../src/runtime/net/CmdCode';
import { CmdPlayerPersonalityType, CmdShareType, TaskState } from '../../../src/runtime/net/protocol/enums';
import type { Init } from '../../../src/runtime/net/protocol/protocol';
import { constant, constantText, table } from '../../tables';
import type { Handlers } from '../Call';
import type { Feature } from '../Feature';
import { error } from '../GameError';
import type { GameServer } from '../GameServer';
import type { Deed, Figure } from '../kinds';
import type { Player } from '../Player';
import { BAD_REQUEST, CLAIMED, CLOSED, NOT_DONE } from '../refusals';
import { isOpen } from './funcOpen';

const TOO_SOON = 2521;
const NO_SUCH_CODE = 2522;
const BOUND = 2523;
const TOO_FAR_ON = 2524;
const OWN_CODE = 2525;

const configs = table<ShareConfigRef>('ShareConfigRef');
const tasks = table<ShareTaskRef>('ShareTaskRef');

const { DailyShare, FriendShare } = CmdShareType;
const functions: Partial<Record<number, eFnId>> = {
  [DailyShare]: eFnId.WxDayShare,
  [FriendShare]: eFnId.WxFriendShare,
};
/** For each category of tasks, the value that invited friends have to reach, such as a VIP level. */
const figures: Record<number, Figure> = { 1: 'identity', 2: 'income', 3: 'vip' };
/** Values of invited friends that the inviter sees. The client gets a message when one of them changes. */
const shown: readonly (Deed | Figure)[] = ['level', 'identity', 'vip'];
/**
 * Players have to wait before they can share the game again. The server allows it this many milliseconds early, because
 * the client's countdown may end sooner.
 */
const LENIENCE = Second;

interface Bonds {
  /** Id of the player who invited this player, 0 if nobody did. */
  inviter: number;
  invitees: number[];
  /**
   * How many invited friends have reached the goal of each task, by task id. This number never falls, even if a
   * friend's income does.
   */
  reached: Record<number, number>;
  claimed: number[];
  /** When the player last shared the game, by type of sharing. */
  last: Record<number, number>;
}

const bondsOf = (server: GameServer, player: Player) =>
  server.stateOf<Bonds>(player, 'share', () => ({ inviter: 0, invitees: [], reached: {}, claimed: [], last: {} }));

const useOf = (type: number) => `share ${type}`;
const INVITED = 'invited';

/** Returns the player's invitation code. New players enter the code of the friend who has invited them. */
export const codeOf = ({ playerId }: Player) => (playerId * 7919 + 60_466_176).toString(36).toUpperCase();

export const handlers: Handlers = {
  [CmdCode.ShareInfo](_, { server, player }) {
    const { inviter, invitees } = bondsOf(server, player);
    const host = server.world.byId(inviter);
    return {
      infos: configs.map(({ refId }) => shareOf(server, player, refId)),
      tasks: tasks.map((task) => taskOf(server, player, task)),
      inviter: host
        ? {
            ...faceOf(host),
            makeMoneySpeed: BigInt(Math.floor(server.income(host))),
            selfServer: host.serverId === player.serverId,
          }
        : undefined,
      invitees: invitees.flatMap((id) => server.world.byId(id) ?? []).map(faceOf),
      dailyInviteCount: server.used(player, INVITED),
      InvitationCode: codeOf(player),
    };
  },

  [CmdCode.Share]({ type = 0 }, call) {
    const { server, player } = call;
    const row = configs.find(({ refId }) => refId === type);
    if (!row) throw error(BAD_REQUEST);
    const fnId = functions[type];
    if (fnId && !isOpen(server, player, fnId)) throw error(CLOSED);
    const { last } = bondsOf(server, player);
    if (call.now + LENIENCE < (last[type] ?? 0) + row.CDTime * Second) throw error(TOO_SOON);
    // Players can send any number of invitations, but `bind` limits how many new friends count for rewards each day.
    call.use(useOf(type), type === FriendShare ? Infinity : row.shareCount);
    last[type] = call.now;
    return { info: shareOf(server, player, type), reward: call.give(row.reward) };
  },

  [CmdCode.ShareTaskReward]({ taskRefId }, call) {
    const { server, player } = call;
    const task = tasks.find(({ refId }) => refId === taskRefId);
    if (!task) throw error(BAD_REQUEST);
    const { state } = taskOf(server, player, task);
    if (state === TaskState.Finished) throw error(CLAIMED);
    if (state !== TaskState.Achieved) throw error(NOT_DONE);
    bondsOf(server, player).claimed.push(task.refId);
    return { task: taskOf(server, player, task), reward: call.give(task.reward) };
  },

  [CmdCode.ShareInvitationCode]({ InvitationCode = '' }, { server }) {
    const code = InvitationCode.trim().toUpperCase();
    const owner = server.world.players.find((other) => other.openId && codeOf(other) === code);
    if (!owner) throw error(NO_SUCH_CODE);
    return { playerId: owner.playerId };
  },

  [CmdCode.ShareInvitationBinding]({ targetId = 0 }, call) {
    const { server, player } = call;
    if (!isOpen(server, player, eFnId.NativeFriendShare)) throw error(CLOSED);
    if (targetId === player.playerId) throw error(OWN_CODE);
    if (bondsOf(server, player).inviter) throw error(BOUND);
    if (player.level >= constant('nativeInviteLv')) throw error(TOO_FAR_ON);
    if (!bind(server, player, targetId)) throw error(NO_SUCH_CODE);
    return { reward: call.give(constantText('nativeInviteReward')) };
  },
};

/** Stores who has invited a new player. `shareInfo` comes from the client, so it may contain anything. */
export function acceptInvitation(server: GameServer, player: Player, shareInfo: string) {
  try {
    bind(server, player, Number(JSON.parse(shareInfo)?.playerId));
  } catch {
    console.warn(`the data of an invitation isn't valid JSON: ${shareInfo.slice(0, 100)}`);
  }
}

/**
 * Stores who has invited the player. If the inviter's daily limit is reached, the player doesn't count for the
 * inviter's tasks.
 */
function bind(server: GameServer, player: Player, inviterId: number) {
  const inviter = server.world.byId(inviterId);
  if (!inviter?.openId || inviter === player) return false;
  bondsOf(server, player).inviter = inviter.playerId;
  const limit = configs.find(({ refId }) => refId === FriendShare)?.shareCount ?? 0;
  if (server.used(inviter, INVITED) >= limit) return true;
  server.use(inviter, INVITED, limit);
  bondsOf(server, inviter).invitees.push(player.playerId);
  tell(server, inviter, player, tasks);
  return true;
}

/** Tells the inviter when an invited friend makes progress. */
export const onCount: Feature['onCount'] = (server, player, kind) => {
  const moved = tasks.filter(({ category }) => figures[category] === kind);
  const { share } = player.features as { share?: Bonds };
  if (!share?.inviter || (!moved.length && !shown.includes(kind))) return;
  const inviter = server.world.byId(share.inviter);
  if (!inviter || !bondsOf(server, inviter).invitees.includes(player.playerId)) return;
  const { reached } = bondsOf(server, inviter);
  const risen = moved.filter((task) => (reached[task.refId] ?? 0) < countOf(server, inviter, task));
  if (risen.length || shown.includes(kind)) tell(server, inviter, player, risen);
};

/**
 * Returns a player's data for the web server of the company that runs the game. Returns undefined for simulated
 * players.
 */
export function listed(server: GameServer, id: number) {
  const player = server.world.byId(id);
  if (!player?.openId) return undefined;
  const { nickname: playerName, openId, playerId, serverId, level, vipLevel } = player;
  const { avatar, avatarFrame, identityRefId } = faceOf(player);
  const ext = JSON.stringify({ avatar, avatarFrame, identityRefId });
  return { playerName, playerId, serverId, openId, level, vipLevel, ext };
}

function tell(server: GameServer, inviter: Player, invitee: Player, moved: readonly ShareTaskRef[]) {
  server.tell(inviter, CmdCode.ShareUpdateBc, {
    infos: [faceOf(invitee)],
    tasks: moved.map((task) => taskOf(server, inviter, task)),
    dailyInviteCount: server.used(inviter, INVITED),
  });
}

function shareOf(server: GameServer, player: Player, type: number): Init<CmdShareVO> {
  const lastShareTime = BigInt(bondsOf(server, player).last[type] ?? 0);
  return { type, count: server.used(player, useOf(type)), lastShareTime };
}

function taskOf(server: GameServer, player: Player, task: ShareTaskRef): Init<CmdShareTaskVO> {
  const { reached, claimed } = bondsOf(server, player);
  reached[task.refId] = Math.max(reached[task.refId] ?? 0, countOf(server, player, task));
  const count = Math.min(reached[task.refId], task.count);
  const state = count < task.count ? TaskState.Accepted : TaskState.Achieved;
  return { taskRefId: task.refId, count, state: claimed.includes(task.refId) ? TaskState.Finished : state };
}

/** Returns how many invited friends currently meet the goal of a task. */
function countOf(server: GameServer, player: Player, { category, need }: ShareTaskRef) {
  const hasReached = (id: number) => {
    const invitee = server.world.byId(id);
    return !!invitee && server.sum(invitee, figures[category]) >= need;
  };
  return bondsOf(server, player).invitees.filter(hasReached).length;
}

function faceOf({ personality, ...player }: Player) {
  const { playerId, serverId, nickname, identityRefId, level, vipLevel } = player;
  const worn = (kind: CmdPlayerPersonalityType) => personality.find(({ type }) => type === kind)?.refId ?? 0;
  const { avatar, avatarFrame } = CmdPlayerPersonalityType;
  return {
    playerId,
    serverId,
    nickname,
    identityRefId,
    level,
    vipLevel,
    avatar: worn(avatar),
    avatarFrame: worn(avatarFrame),
  };
}
