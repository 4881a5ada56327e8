/**
 * State and requests of leaderboards (排行): the ranks on the player's server and across servers, and the daily rewards.
 */
import { eRankType } from '../../core/defs/eRankType';
import { BaseProxy } from '../../framework/BaseProxy';
import { EventCenter } from '../../framework/EventCenter';
import type { PlainNews } from '../../framework/news';
import { registered } from '../../framework/registered';
import type { CmdRankDailyRewardRspMsg, CmdRankListInfoRspMsg, CmdRankListReqInfo } from '../../gen/proto/rank_pb';
import { ViewMgr } from '../../mg/view/common/ViewMgr';
import { CmdCode } from '../../runtime/net/CmdCode';
import { CmdRemoteSystemRankType as Remote } from '../../runtime/net/protocol/enums';
import type { Init } from '../../runtime/net/protocol/protocol';
import { SocketClient } from '../../runtime/net/SocketClient';
import { CommonMyRankVO, type MyRank } from '../common/CommonMyRankVO';
import { CommonRankVO, type RankEntry } from '../common/CommonRankVO';
import { showGainTips } from '../item/showGains';
import { RankRefMgr } from './RankRefMgr';

declare global {
  interface NewsBodies {
    [CmdCode.RankInfo]: number;
  }
}

type Flags = Set<number>;

const ALL = -1;
/** How many ranks one page has. */
const PAGE = 100;

export class RankProxy extends BaseProxy {
  static override readonly NAME = 'RankProxy';

  static get re() {
    return registered(this);
  }

  // The keys are ids of leaderboards. `kf` means cross-server.
  private readonly _ranks = new Map<number, CommonRankVO[]>();
  private readonly _kfRanks = new Map<number, CommonRankVO[]>();
  private readonly _myRankVO = new Map<number, CommonMyRankVO>();
  private readonly _myKfRankVO = new Map<number, CommonMyRankVO>();
  /** Leaderboards whose daily reward the player can still claim. */
  private readonly _canRewards: Flags = new Set();
  private readonly _kfCanRewards: Flags = new Set();
  /** Cross-server leaderboards. Each has the same id as the corresponding leaderboard of the player's own server. */
  private readonly _kfType: readonly number[] = [
    Remote.remote_makeMoney,
    Remote.remote_power,
    Remote.remote_vehicleScore,
    Remote.remote_clothingCount,
    Remote.remote_soulmateIntimacy,
    Remote.remote_petPower,
    Remote.remote_charm,
  ];

  override getInitReqFns() {
    return [
      { cmdCode: CmdCode.RankListInfo, fn: (reply: CmdRankListInfoRspMsg) => this.takeBoards(reply) },
      {
        cmdCode: CmdCode.RemoteSystemRankDailyRewardInfo,
        fn: ({ type }: { type: number[] }) =>
          this.takeFlags(this._kfCanRewards, type, CmdCode.RemoteSystemRankDailyRewardInfo),
      },
      {
        cmdCode: CmdCode.RankDailyRewardInfo,
        fn: ({ type }: { type: number[] }) => this.takeFlags(this._canRewards, type, CmdCode.RankDailyRewardInfo),
      },
    ];
  }

  /** Loads the daily rewards again at midnight. */
  override async dealOClock() {
    await Promise.all([this.send2201(), this.send2240()]);
  }

  override clear() {
    for (const kept of [this._ranks, this._kfRanks, this._myRankVO, this._myKfRankVO]) kept.clear();
    this._canRewards.clear();
    this._kfCanRewards.clear();
  }

  // ---- leaderboards

  /** Loads a leaderboard, or one of its pages if `index` is given. */
  async send2203(type: number, index = ALL) {
    const reply = await SocketClient.it.send(CmdCode.RankInfo, index === ALL ? { type } : { type, index });
    this.setRankDataInfo(reply.rankInfos, reply.type);
    this.updateMyRankVo(reply.type, reply.myRank);
    this.sendNotification(CmdCode.RankInfo, reply.type);
  }

  /** Loads several leaderboards with one request. */
  async send2202(reqInfo: Init<CmdRankListReqInfo>[]) {
    this.takeBoards(await SocketClient.it.send(CmdCode.RankListInfo, { reqInfo }), reqInfo);
  }

  private takeBoards({ rspInfo }: CmdRankListInfoRspMsg, asked: readonly Init<CmdRankListReqInfo>[] = []) {
    for (const { type, rankInfos, myRank } of rspInfo) {
      const isPart = rankInfos.length > 0 && rankInfos.length === asked.find((one) => one.type === type)?.pageSize;
      this.setRankDataInfo(isPart ? [...rankInfos, ...this.besides(rankInfos, type)] : rankInfos, type);
      this.updateMyRankVo(type, myRank);
    }
    EventCenter.eventAll(CmdCode.RankListInfo);
  }

  /** Loads a page of a cross-server leaderboard. */
  async send2242(type: number, index = 1, pageSize = PAGE) {
    const reply = await SocketClient.it.send(CmdCode.RemoteSystemRankInfo, { type, index, pageSize });
    this._myKfRankVO.set(type, ownRank(type, reply.myRank));
    this._kfRanks.set(type, toRanks(reply.rankInfos, type));
    this.sendNotification(CmdCode.RemoteSystemRankInfo);
  }

  /**
   * Returns the saved ranks that a new reply doesn't contain. They are kept so that a request for only the best player
   * doesn't shorten the leaderboard on the screen.
   */
  private besides(entries: readonly RankEntry[], type: number) {
    const known = this.getRanks(type) ?? [];
    return known.flatMap(({ data }) => (entries.some(({ playerId }) => playerId === data.playerId) ? [] : data));
  }

  /**
   * Saves the ranks of a leaderboard. The fashion competition also calls this, because it has its own requests for
   * ranks.
   */
  setRankDataInfo(entries: readonly RankEntry[], type: number) {
    this._ranks.set(type, toRanks(entries, type));
  }

  updateMyRankVo(type: number, myRank?: MyRank) {
    this._myRankVO.set(type, ownRank(type, myRank));
  }

  getRanks(type: number) {
    return this._ranks.get(type);
  }

  getKfRanks(type: number) {
    return this._kfRanks.get(type);
  }

  myRankVO(type: number) {
    return this._myRankVO.get(type);
  }

  myKfRankVO(type: number) {
    return this._myKfRankVO.get(type);
  }

  // ---- daily rewards for greeting top players

  /** Loads the types of the leaderboards whose daily reward the player can still claim. */
  async send2201() {
    const { type } = await SocketClient.it.send(CmdCode.RankDailyRewardInfo, {
      type: RankRefMgr.it.getRankIdsByType(eRankType.None),
    });
    this.takeFlags(this._canRewards, type, CmdCode.RankDailyRewardInfo);
  }

  /** Loads the types of the cross-server leaderboards whose daily reward the player can still claim. */
  async send2240() {
    const { type } = await SocketClient.it.send(CmdCode.RemoteSystemRankDailyRewardInfo, { type: [...this._kfType] });
    this.takeFlags(this._kfCanRewards, type, CmdCode.RemoteSystemRankDailyRewardInfo);
  }

  private takeFlags(flags: Flags, types: readonly number[], news: PlainNews) {
    for (const type of types) flags.add(type);
    this.sendNotification(news);
  }

  /** Greets the best player of a leaderboard, and claims the daily reward for this greeting. */
  async send2204(type: number) {
    const reply = await SocketClient.it.send(CmdCode.RankDailyReward, { type });
    this._canRewards.delete(reply.type);
    this._myRankVO.get(type)?.setDailyReward(false);
    showWorship(reply);
    this.sendNotification(CmdCode.RankDailyReward);
  }

  /** Greets the best player of a cross-server leaderboard, and claims the daily reward for this greeting. */
  async send2243(type: number) {
    const reply = await SocketClient.it.send(CmdCode.RemoteSystemRankDailyReward, { type });
    this._kfCanRewards.delete(reply.type);
    this._myKfRankVO.get(type)?.setDailyReward(false);
    showWorship(reply);
    this.sendNotification(CmdCode.RemoteSystemRankDailyReward);
  }

  getCanReward(type: number) {
    return this._canRewards.has(type);
  }

  getKfCanReward(type: number) {
    return this._kfCanRewards.has(type);
  }

  getKfType() {
    return this._kfType;
  }
}

const toRanks = (entries: readonly RankEntry[], type: number) =>
  entries.map((entry, index) => new CommonRankVO(entry, type, index));

const ownRank = (type: number, myRank: MyRank = {}) => new CommonMyRankVO().setCommonMyRankVO(myRank, type);

function showWorship({ type, show, reward }: Pick<CmdRankDailyRewardRspMsg, 'type' | 'show' | 'reward'>) {
  if (show) ViewMgr.it.pushByName('RankWorshipDialog', [type, show]);
  showGainTips(reward);
}
