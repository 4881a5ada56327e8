/** This term's spokesman: who she is, what she can still do today, whom she has punished, and what she gave the player. */
import { Minute } from '../../core/defs/Constants';
import { longToNumber } from '../../core/util/longToNumber';
import { TimerUtils } from '../../core/util/TimerUtils';
import type {
  CmdSpokesmanInfoRspMsg,
  CmdSpokesmanPermission,
  CmdSpokesmanPlayer,
  CmdSpokesmanRedPacket,
} from '../../gen/proto/spokesman_pb';
import { serverName } from '../kfRankActivity/serverName';
import { GlobalData } from '../player/GlobalData';
import { SpokesmanRefMgr } from './SpokesmanRefMgr';

/** Not a word in the world's chat; no flowers, neither given nor received. */
export enum Ban {
  Chat = 1,
  Contact = 2,
}

export class SpokesmanInfoVO {
  curInfo: CmdSpokesmanPlayer | undefined;
  /** Of the last settlement. */
  lastInfo: CmdSpokesmanPlayer | undefined;
  nextSettlementTime = 0;
  /** Rewards for terms served that the player has. */
  countRefs: number[] = [];
  serveCount = 0;
  /** For the player. */
  rps: CmdSpokesmanRedPacket[] = [];
  dailyRPCount = 0;
  dailyGlobalCount = 0;
  dailyGuildCount = 0;
  dailyShutupCount = 0;
  dailyRestrictionCount = 0;
  /** The player has liked her today. */
  wish = false;
  /** What is in a red packet, and the thanks for it. */
  rpReward = '';
  desc = '';
  private bans: CmdSpokesmanPermission[] = [];
  private serverIds: number[] = [];

  setData(reply: CmdSpokesmanInfoRspMsg) {
    const { curInfo, lastInfo, nextSettlementTime, permissions, countRefs, serveCount, rps, serverIds, ...rest } =
      reply;
    const { dailyRPCount, dailyGlobalCount, dailyGuildCount, dailyShutupCount, dailyRestrictionCount } = rest;
    const { wish, rpReward, desc } = rest;
    this.curInfo = curInfo;
    this.lastInfo = lastInfo;
    this.countRefs = countRefs;
    this.serveCount = serveCount;
    this.rps = rps;
    this.serverIds = serverIds;
    this.wish = wish;
    this.rpReward = rpReward;
    this.desc = desc;
    this.dailyRPCount = dailyRPCount;
    this.dailyGlobalCount = dailyGlobalCount;
    this.dailyGuildCount = dailyGuildCount;
    this.dailyShutupCount = dailyShutupCount;
    this.dailyRestrictionCount = dailyRestrictionCount;
    this.bans = permissions;
    this.nextSettlementTime = longToNumber(nextSettlementTime);
  }

  clear() {
    Object.assign(this, new SpokesmanInfoVO());
  }

  /** What is left of the term; empty once it is over. */
  get nextTime() {
    const left = this.nextSettlementTime - TimerUtils.serverTime;
    return left > 0 ? TimerUtils.leftTime(left) : '';
  }

  getIsGetReward(refId: number) {
    return this.countRefs.includes(refId);
  }

  /** The spokesman can still make somebody happy today. */
  getIsHasRedBag() {
    return this.dailyRPCount > 0 || this.dailyGlobalCount > 0 || this.dailyGuildCount > 0;
  }

  getServerNames() {
    return this.serverIds.map(serverName);
  }

  // ---- red packets

  addRP(packet: CmdSpokesmanRedPacket) {
    const index = this.rps.findIndex(({ uuid }) => uuid === packet.uuid);
    if (index < 0) this.rps.push(packet);
    else this.rps[index] = packet;
  }

  // ---- punishments

  addPreVo(ban: CmdSpokesmanPermission) {
    this.bans.push(ban);
  }

  removeSpokesmanPermissionCancel(uuid: string) {
    this.bans = this.bans.filter((ban) => ban.uuid !== uuid);
  }

  /** Each as "time_name_type", the oldest first. */
  get banRecordStr() {
    return this.bans.map(({ time, targetName, type }) => [time, targetName, type].join('_'));
  }

  get bannedChatTime() {
    return this.getBannedChatTime(GlobalData.player.playerId);
  }

  get bannedRestrictionTime() {
    return this.getBannedRestrictionTime(GlobalData.player.playerId);
  }

  /** In milliseconds, 0 for who may speak. */
  getBannedChatTime(playerId: number) {
    return this.left(playerId, Ban.Chat);
  }

  getBannedRestrictionTime(playerId: number) {
    return this.left(playerId, Ban.Contact);
  }

  private left(playerId: number, kind: Ban) {
    const given = this.bans.filter(({ targetId, type }) => targetId === playerId && type === kind);
    const ends = given.map(({ time }) => longToNumber(time) + lengthOf(kind));
    return Math.max(0, ...ends.map((end) => end - TimerUtils.serverTime));
  }
}

/** In milliseconds. */
export function lengthOf(kind: Ban) {
  const [row] = SpokesmanRefMgr.it.getAllRefs();
  return ((kind === Ban.Chat ? row?.shutupT : row?.restrictionT) ?? 0) * Minute;
}
