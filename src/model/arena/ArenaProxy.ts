/**
 * State and requests of the arena (竞技场): the player's rank and hourly reward, the opponents, and the battle reports.
 * Players who beat an opponent with a better rank take that rank.
 */
import { Minute } from '../../core/defs/Constants';
import { EnumRp } from '../../core/defs/EnumRp';
import { FightType } from '../../core/defs/FightType';
import { NotifyName } from '../../core/defs/NotifyName';
import { TimerUtils } from '../../core/util/TimerUtils';
import { BaseProxy } from '../../framework/BaseProxy';
import { ExpireTimerProxy } from '../../framework/ExpireTimerProxy';
import { registered } from '../../framework/registered';
import type {
  CmdArenaChallengeRspMsg,
  CmdArenaFastChallengeRspMsg,
  CmdArenaInfoRspMsg,
  CmdArenaRankBC,
  CmdArenaRankVO,
  CmdArenaTopVO,
} from '../../gen/proto/arena_pb';
import { RpRefMgr } from '../../redpoint/RpRefMgr';
import { CmdCode } from '../../runtime/net/CmdCode';
import { SocketClient } from '../../runtime/net/SocketClient';
import { FightProxy } from '../fight/FightProxy';
import { showGainTips } from '../item/showGains';
import { ArenaChallengeHistoryVO } from './ArenaChallengeHistoryVO';
import { ArenaPlayerVO } from './ArenaPlayerVO';
import { ArenaRankRefMgr } from './ArenaRankRefMgr';

declare global {
  interface NewsBodies {
    [CmdCode.ArenaFastChallenge]: CmdArenaFastChallengeRspMsg;
  }
}

export class ArenaProxy extends BaseProxy {
  static override readonly NAME = 'ArenaProxy';

  static get re() {
    return registered(this);
  }

  /** The logged-in player's arena data. Undefined until the player has unlocked the arena. */
  vo: ArenaPlayerVO | undefined;
  topInfo: CmdArenaTopVO | undefined;
  arenaPlayerVOs: ArenaPlayerVO[] = [];
  arenaChallengeHistoryVOs: ArenaChallengeHistoryVO[] = [];
  /** Time of the latest battle report. */
  lastHistory = 0;
  /** The player's ranks before and after the last battle. */
  rank: CmdArenaRankVO | undefined;
  /** Rank group of the player after the last battle. */
  curRefId = 0;
  /** The server's reply to the last battle. */
  rsp: CmdArenaChallengeRspMsg | undefined;

  override onRegister() {
    SocketClient.it.on(CmdCode.ArenaRankBc, this, this.onBC2102);
  }

  override getInitReqFns() {
    return { cmdCode: CmdCode.ArenaInfo, fn: (reply: CmdArenaInfoRspMsg) => this.post2101(reply) };
  }

  override clear() {
    this.vo = undefined;
    this.topInfo = undefined;
    this.arenaPlayerVOs = [];
    this.arenaChallengeHistoryVOs = [];
    this.lastHistory = 0;
    this.rank = undefined;
    this.curRefId = 0;
    this.rsp = undefined;
  }

  // ---- the player's rank and reward

  async send2101() {
    this.post2101(await SocketClient.it.send(CmdCode.ArenaInfo, {}));
  }

  private post2101({ open, info }: CmdArenaInfoRspMsg) {
    if (!open || !info?.vo) return;
    this.vo = new ArenaPlayerVO().setArenaPlayerVO(info.vo);
    this.topInfo = info.topInfo;
    this.lastHistory = Number(info.lastHistory);
    this.sendNotification(CmdCode.ArenaInfo);
    this.rewardTick();
  }

  /** Runs when the player has attacked somebody, or was attacked. */
  private onBC2102({ currRank, playerVO, topInfo }: CmdArenaRankBC) {
    if (this.vo) {
      this.vo.currRank = currRank;
      this.vo.autoRewardTime = Number(playerVO?.autoRewardTime ?? 0);
      this.vo.autoRewards = playerVO?.autoRewards ?? [];
      this.topInfo = topInfo;
      this.lastHistory = TimerUtils.serverTime;
    }
    this.sendNotification(CmdCode.ArenaRankBc);
  }

  /** Claims the hourly reward. */
  async send2104() {
    const { playerVO, reward } = await SocketClient.it.send(CmdCode.ArenaTakeReward, {});
    if (this.vo && playerVO) {
      this.vo.lastRewardTime = Number(playerVO.lastRewardTime);
      this.vo.autoRewardTime = Number(playerVO.autoRewardTime);
      this.vo.autoRewards = playerVO.autoRewards;
    }
    showGainTips(reward);
    this.sendNotification(CmdCode.ArenaTakeReward);
    this.rewardTick();
  }

  /** Sends `ArenaRewardTime` when the hourly reward is large enough to show a badge. */
  private rewardTick() {
    if (!this.vo) return;
    const name = NotifyName.ArenaRewardTime;
    const time = (this.vo.lastRewardTime ?? 0) + RpRefMgr.it.getRefCount(EnumRp.ArenaReward) * Minute;
    if (time > TimerUtils.serverTime) ExpireTimerProxy.re.add(time, { name });
    else this.sendNotification(name);
  }

  // ---- opponents

  /** Loads the opponents in a rank group. If `refresh` is true, the server chooses new ones. */
  async send2105(refId: number, refresh = false) {
    try {
      const { items } = await SocketClient.it.send(CmdCode.ArenaMatch, { refId, refresh });
      this.arenaPlayerVOs = items.map((item) => new ArenaPlayerVO().setArenaPlayerVO(item));
    } finally {
      // If the request fails, the arena screen shows the old opponents again.
      this.sendNotification(CmdCode.ArenaMatch);
    }
  }

  /** Attacks a player. The battle screen shows the result. */
  async send2106(playerId: number) {
    const fight = FightProxy.re;
    fight.isRequestFight = true;
    try {
      const reply = await SocketClient.it.send(CmdCode.ArenaChallenge, { playerId });
      this.rank = reply.rank;
      this.curRefId = reply.refId;
      this.rsp = reply;
      if (this.vo) this.vo.historyRank = reply.historyRank;
      this.sendNotification(CmdCode.ArenaChallenge);
      fight.fightType = FightType.land;
      fight.fightReward = reply.rank?.reward;
      fight.bindFightView(reply);
      fight.postFightReport(reply.result);
    } catch (error) {
      // Normally the battle screen resets this value, but it doesn't open after an error.
      fight.isRequestFight = false;
      this.lookAgain();
      throw error;
    }
  }

  /** Claims the rewards for `count` victories over a player with a worse rank, without fighting the battles (扫荡). */
  async send2108(playerId: number, count: number) {
    try {
      const reply = await SocketClient.it.send(CmdCode.ArenaFastChallenge, { playerId, count });
      this.sendNotification(CmdCode.ArenaFastChallenge, reply);
    } catch (error) {
      this.lookAgain();
      throw error;
    }
  }

  /** Loads the same opponents again, because other players' battles may have changed their ranks. */
  lookAgain() {
    const partition = ArenaRankRefMgr.it.layerNumber(this.vo?.currRank ?? 0);
    if (partition) void this.send2105(partition.ref.refId);
  }

  // ---- battle reports

  async send2107() {
    const { items } = await SocketClient.it.send(CmdCode.ArenaChallengeList, {});
    this.arenaChallengeHistoryVOs = items.map((item) => new ArenaChallengeHistoryVO().setArenaChallengeHistoryVO(item));
    this.sendNotification(CmdCode.ArenaChallengeList);
  }
}
