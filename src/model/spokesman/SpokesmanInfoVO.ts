/** Data about the spokesman (代言人), the wealthiest player, who can give out red packets and ban other players. */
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

/** Types of bans that the spokesman can give to other players. */
export enum Ban {
  /** The player can't write in the chat's world channel. */
  Chat = 1,
  /** The player can't send flowers, and can't get any. */
  Contact = 2,
}

export class SpokesmanInfoVO {
  /** The current spokesman. Undefined in the first hours of a term, when nobody holds the title. */
  curInfo: CmdSpokesmanPlayer | undefined;
  /** The player who most recently became spokesman, even if their term is over. */
  lastInfo: CmdSpokesmanPlayer | undefined;
  /** Server time at which the next spokesman is chosen, in milliseconds. */
  nextSettlementTime = 0;
  /** IDs of the claimed rewards, which players get for winning the title of spokesman once or several times. */
  countRefs: number[] = [];
  /** How many times the player has been spokesman. */
  serveCount = 0;
  /** Red packets that the player has got from the spokesman. */
  rps: CmdSpokesmanRedPacket[] = [];
  /** How many red packets the spokesman can still give to friends today. */
  dailyRPCount = 0;
  /** How many times the spokesman can still give red packets to all players today. */
  dailyGlobalCount = 0;
  /** How many times the spokesman, the wealthiest player, can still give red packets to their guild today. */
  dailyGuildCount = 0;
  /** How many players the spokesman can still ban from the chat today. */
  dailyShutupCount = 0;
  /** How many players the spokesman can still ban from sending flowers today. */
  dailyRestrictionCount = 0;
  /** True if the player has liked the spokesman today. */
  wish = false;
  /** Content of a red packet, such as "1_100002_50" for 50 diamonds. */
  rpReward = '';
  /** Message with which players thank the spokesman for a red packet. */
  desc = '';
  private bans: CmdSpokesmanPermission[] = [];
  private serverIds: number[] = [];

  setData(reply: CmdSpokesmanInfoRspMsg) {
    const { curInfo, lastInfo, nextSettlementTime, permissions, countRefs, serveCount, rps, serverIds } = reply;
    const { dailyRPCount, dailyGlobalCount, dailyGuildCount, dailyShutupCount, dailyRestrictionCount } = reply;
    const { wish, rpReward, desc } = reply;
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

  /** Time until the next spokesman is chosen, as a text. Empty if that time is over. */
  get nextTime() {
    const left = this.nextSettlementTime - TimerUtils.serverTime;
    return left > 0 ? TimerUtils.leftTime(left) : '';
  }

  /** Returns true if the player has claimed this reward. Players unlock it by becoming spokesman often enough. */
  getIsGetReward(refId: number) {
    return this.countRefs.includes(refId);
  }

  /** Returns true if the spokesman can still give red packets today. */
  getIsHasRedBag() {
    return this.dailyRPCount > 0 || this.dailyGlobalCount > 0 || this.dailyGuildCount > 0;
  }

  getServerNames() {
    return this.serverIds.map(serverName);
  }

  // ---- red packets from the spokesman

  addRP(packet: CmdSpokesmanRedPacket) {
    const index = this.rps.findIndex(({ uuid }) => uuid === packet.uuid);
    if (index < 0) this.rps.push(packet);
    else this.rps[index] = packet;
  }

  // ---- bans by the spokesman

  addPreVo(ban: CmdSpokesmanPermission) {
    this.bans.push(ban);
  }

  removeSpokesmanPermissionCancel(uuid: string) {
    this.bans = this.bans.filter((ban) => ban.uuid !== uuid);
  }

  /** Returns each ban as a text "time_name_type", the oldest first. */
  get banRecordStr() {
    return this.bans.map(({ time, targetName, type }) => [time, targetName, type].join('_'));
  }

  /** Milliseconds until the player can write in the world channel again; 0 without a ban. */
  get bannedChatTime() {
    return this.getBannedChatTime(GlobalData.player.playerId);
  }

  /** Milliseconds until the player can send flowers again; 0 without a ban. */
  get bannedRestrictionTime() {
    return this.getBannedRestrictionTime(GlobalData.player.playerId);
  }

  /** Returns how long a player is still banned from the world channel, in milliseconds; 0 without a ban. */
  getBannedChatTime(playerId: number) {
    return this.left(playerId, Ban.Chat);
  }

  /** Returns how long a player is still banned from sending flowers, in milliseconds; 0 without a ban. */
  getBannedRestrictionTime(playerId: number) {
    return this.left(playerId, Ban.Contact);
  }

  private left(playerId: number, kind: Ban) {
    const given = this.bans.filter(({ targetId, type }) => targetId === playerId && type === kind);
    const ends = given.map(({ time }) => longToNumber(time) + lengthOf(kind));
    return Math.max(0, ...ends.map((end) => end - TimerUtils.serverTime));
  }
}

/** Returns how long a ban of this type lasts, in milliseconds. */
export function lengthOf(kind: Ban) {
  const [row] = SpokesmanRefMgr.it.getAllRefs();
  return ((kind === Ban.Chat ? row?.shutupT : row?.restrictionT) ?? 0) * Minute;
}
