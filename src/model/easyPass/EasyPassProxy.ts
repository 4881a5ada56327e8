/**
 * State and requests of the battle pass (通行证), where players do tasks to reach levels with rewards. Contains the
 * player's level and claimed rewards, the shop and the leaderboard. `TaskProxy` keeps the tasks.
 */
import { eItem } from '../../core/defs/eItem';
import { GameUtil } from '../../core/util/GameUtil';
import { longToNumber } from '../../core/util/longToNumber';
import type { Point } from '../../core/util/MathUtil';
import { TimerUtils } from '../../core/util/TimerUtils';
import { stage } from '../../engine';
import { registered } from '../../framework/registered';
import type {
  CmdDynamicEasyPassBuyBC,
  CmdDynamicEasyPassExchangeInfo,
  CmdDynamicEasyPassExpChangeBC,
  CmdDynamicEasyPassInfoRspMsg,
} from '../../gen/proto/easyPass_pb';
import type { CmdItemVO } from '../../gen/proto/item_pb';
import type { CmdRankInfoVO } from '../../gen/proto/rank_pb';
import { LayerMgr } from '../../mg/view/common/LayerMgr';
import { badgeControllers } from '../../redpoint/badgeControllers';
import type { RPBaseCtrl } from '../../redpoint/RPBaseCtrl';
import { CmdCode } from '../../runtime/net/CmdCode';
import { CmdEasyPassBuyType, CmdEnumActivityType, CmdTaskType, TaskState } from '../../runtime/net/protocol/enums';
import { SocketClient } from '../../runtime/net/SocketClient';
import { ActivityState } from '../activity/ActivityState';
import { ActivityStateProxy } from '../activity/ActivityStateProxy';
import { DynamicActivityProxy } from '../activity/DynamicActivityProxy';
import { ItemUtils } from '../item/ItemUtils';
import { showGains } from '../item/showGains';
import { UserLocalStore } from '../player/UserLocalStore';
import { TaskProxy } from '../task/TaskProxy';
import type { EasyPassLevelRewardRef } from './easyPassTables';

const { EasyPassActivity } = CmdEnumActivityType;
const { dynamicEasyPassDaily, dynamicEasyPassWeekly } = CmdTaskType;
const passTasks = [dynamicEasyPassDaily, dynamicEasyPassWeekly];

interface Claims {
  receivedBaseReward: number[];
  receivedAdvancedReward: number[];
}

const emptyBoard = () => ({
  own: null as { myRank: number; myScore: number } | null,
  rows: [] as CmdRankInfoVO[],
  total: 0,
  page: 1,
});

/** The player's progress in one battle pass. */
class Pass extends ActivityState {
  level = 1;
  exp = 0;
  isBought = false;
  baseRewardLevels: readonly number[] = [];
  plusRewardLevels: readonly number[] = [];
  exchangeInfo: readonly CmdDynamicEasyPassExchangeInfo[] = [];
  board = emptyBoard();
}

export class EasyPassProxy extends ActivityStateProxy<Pass> {
  static override readonly NAME = 'EasyPassProxy';
  protected override readonly types = [EasyPassActivity];

  static get re() {
    return registered(this);
  }

  /** Identifies the last request for the leaderboard. Replies to earlier requests are ignored. */
  private asked: object | null = null;

  // Position of the progress bar, in stage coordinates. The animation for a claimed task ends there.
  proPoint: Point | null = null;
  /** Position of the claimed task, from which its experience flies to the progress bar. Null for no animation. */
  tempPoint: Point | null = null;
  /** Experience that the player gets for the claimed task. This number flies from the task to the progress bar. */
  tempNum = 0;

  protected override get comesAtStart() {
    return true;
  }

  override onRegister() {
    super.onRegister();
    SocketClient.it.on(CmdCode.DynamicEasyPassExpChangeBc, this, this.onExperience);
    SocketClient.it.on(CmdCode.DynamicEasyPassBuyBc, this, this.onBought);
  }

  override getInitReqFns() {
    return { cmdCode: CmdCode.DynamicEasyPassInfo, fn: (reply: CmdDynamicEasyPassInfoRspMsg) => this.take(reply) };
  }

  override clear() {
    super.clear();
    this.asked = null;
    this.proPoint = this.tempPoint = null;
    this.tempNum = 0;
  }

  protected override make(activityId: string) {
    return new Pass(activityId);
  }

  protected override async request(activityId: string) {
    await Promise.all([this.sendDynamicEasyPassInfo(activityId), TaskProxy.re.sendDyTaskList(passTasks, activityId)]);
  }

  /** The player's progress in the current battle pass. There is never more than one battle pass at a time. */
  private get state() {
    return this.find() ?? new Pass('');
  }

  // ---- activity and data tables

  /** Current battle pass, or null if there is none. */
  get info() {
    return DynamicActivityProxy.re.getActivityVO(EasyPassActivity);
  }

  private get activityId() {
    return this.info?.activityId;
  }

  private rows<Table extends keyof ActivityTables>(table: Table) {
    return this.info?.rows(table) ?? [];
  }

  getTypeRef() {
    return this.rows('easyPassTypeRef').at(0);
  }

  getRewardRef(level: number) {
    return this.getRewardRefs().find((row) => row.level === level);
  }

  getRewardRefs() {
    return this.rows('easyPassLevelRewardRef');
  }

  getMaxLevel() {
    return this.getRewardRefs().length;
  }

  getDailyTaskRefById(refId: number) {
    return this.rows('easyPassDailyTaskRef').find((row) => row.refId === refId);
  }

  getWeeklyTaskRefById(refId: number) {
    return this.rows('easyPassWeeklyTaskRef').find((row) => row.refId === refId);
  }

  getExchangeRefs() {
    return this.rows('easyPassExchangeRef');
  }

  // ---- level, rewards and tasks

  getLevel() {
    return this.state.level;
  }

  getExp() {
    return this.state.exp;
  }

  isBuyPass() {
    return this.state.isBought;
  }

  isTakeBaseReward(level: number) {
    return this.state.baseRewardLevels.includes(level);
  }

  isTakePlusReward(level: number) {
    return this.state.plusRewardLevels.includes(level);
  }

  /**
   * Returns true if the level has a reward that isn't claimed yet. Doesn't check whether the player has reached this
   * level.
   */
  canTakeBaseReward(row: EasyPassLevelRewardRef | undefined) {
    return !!row?.baseReward && !this.isTakeBaseReward(row.level);
  }

  /**
   * Returns true if the level has an advanced reward that isn't claimed yet. Doesn't check whether the player has
   * bought the advanced pass.
   */
  canTakePlusReward(row: EasyPassLevelRewardRef | undefined) {
    return !!row?.advancedReward && !this.isTakePlusReward(row.level);
  }

  hasRewardToTake() {
    const { level, isBought } = this.state;
    const reached = this.getRewardRefs().filter((row) => row.level <= level);
    return reached.some((row) => this.canTakeBaseReward(row) || (isBought && this.canTakePlusReward(row)));
  }

  getActivityTaskInfoList(type: CmdTaskType) {
    return this.activityId ? TaskProxy.re.getActivityTask(this.activityId, type) : [];
  }

  hasTaskRewardToTake(type: CmdTaskType) {
    return this.getActivityTaskInfoList(type).some(({ state }) => state === TaskState.Achieved);
  }

  hasTaskRewardToTakeAll() {
    return passTasks.some((type) => this.hasTaskRewardToTake(type));
  }

  // ---- shop of the battle pass

  getExchangeInfo(sort: number) {
    return this.state.exchangeInfo.find(({ refId }) => refId === sort);
  }

  canExchange() {
    return this.getExchangeRefs().some(({ sort, count, cost }) => {
      return count > (this.getExchangeInfo(sort)?.exchangeCount ?? 0) && ItemUtils.isCostEnough(cost);
    });
  }

  /**
   * Returns true if the shop needs a badge. After the player has opened the shop, the badge is hidden until the pass
   * ends.
   */
  checkShowExchangeRP() {
    if (!this.info || !this.canExchange()) return false;
    return this.info.endTime <= TimerUtils.serverTime || !UserLocalStore.getIsCheckEasyPassExchange();
  }

  // ---- leaderboard

  getMyRank() {
    return this.state.board.own;
  }

  getRankInfo(): readonly CmdRankInfoVO[] {
    return this.state.board.rows;
  }

  /** Requests the first ranks of the leaderboard, or the next ones if there are more. */
  async sendDynamicEasyPassRankListInfo(first: boolean, _page = 1, pageSize = -1) {
    const { state } = this;
    const { total, rows, page } = state.board;
    if (!first && (this.asked || (total && rows.length >= total))) return;
    const asked = {};
    this.asked = asked;
    const index = first ? 1 : page + 1;
    try {
      const request = { activityId: this.activityId, index, pageSize };
      const { myRank, rankInfos, totalSize } = await SocketClient.it.send(CmdCode.DynamicEasyPassRankListInfo, request);
      if (this.asked !== asked) return;
      state.board = {
        own: myRank ? { myRank: myRank.myRank, myScore: longToNumber(myRank.myScore) } : null,
        rows: first ? rankInfos : [...rows, ...rankInfos],
        total: totalSize,
        page: index,
      };
    } finally {
      if (this.asked === asked) this.asked = null;
    }
    this.sendNotification(CmdCode.DynamicEasyPassRankListInfo);
  }

  // ---- tasks

  async sendDynamicTaskInfoList(types: CmdTaskType[] = passTasks) {
    if (this.activityId) await TaskProxy.re.sendDyTaskList(types, this.activityId);
  }

  /** Claims the reward of one task, or of all finished tasks if none is given. */
  async sendDynamicTaskReward(type?: CmdTaskType, taskRefId?: number) {
    try {
      if (this.activityId) await TaskProxy.re.sendDyTaskReward(this.activityId, type, taskRefId);
    } finally {
      // Turns the animation off again, because only experience from claimed tasks flies to the progress bar.
      this.tempPoint = null;
    }
  }

  // ---- other requests

  async sendDynamicEasyPassInfo(activityId = this.activityId) {
    this.take(await SocketClient.it.send(CmdCode.DynamicEasyPassInfo, { activityId }));
  }

  /** Claims the rewards of one level. Without `level`, claims the rewards of all levels that the player has reached. */
  async sendDynamicEasyPassTakeLevelReward(level?: number) {
    const { activityId } = this;
    if (!activityId) return;
    const reply = await SocketClient.it.send(CmdCode.DynamicEasyPassTakeLevelReward, { activityId, level });
    this.takeClaims(reply);
    showReward(reply.reward);
    this.sendNotification(CmdCode.DynamicEasyPassTakeLevelReward);
  }

  async sendDynamicEasyPassBuyLevel(addLevel: number) {
    const { activityId } = this;
    const reply = await SocketClient.it.send(CmdCode.DynamicEasyPassBuyLevel, { activityId, addLevel });
    this.state.level = reply.level;
    this.takeClaims(reply);
    this.sendNotification(CmdCode.DynamicEasyPassBuyLevel);
    showReward(reply.reward);
  }

  async sendDynamicEasyPassExchange(refId: number, count = 1) {
    const request = { activityId: this.activityId, refId, count };
    const { exchangeInfos, reward } = await SocketClient.it.send(CmdCode.DynamicEasyPassExchange, request);
    this.state.exchangeInfo = exchangeInfos;
    this.postInfoUpdate();
    this.sendNotification(CmdCode.DynamicEasyPassExchange);
    showReward(reward);
  }

  private take({ infos }: CmdDynamicEasyPassInfoRspMsg) {
    for (const info of infos) {
      const { level, exp, buyAdvancedReward: isBought, exchangeInfos: exchangeInfo } = info;
      const state = this.stateOf(info.activityId);
      Object.assign(state, { level, exp, isBought, exchangeInfo });
      this.takeClaims(info, state);
    }
    if (infos.length) this.sendNotification(CmdCode.DynamicEasyPassInfo);
  }

  private takeClaims({ receivedBaseReward, receivedAdvancedReward }: Claims, state = this.state) {
    state.baseRewardLevels = receivedBaseReward;
    state.plusRewardLevels = receivedAdvancedReward;
    this.postInfoUpdate();
  }

  /** Updates the badge of the battle pass. */
  postInfoUpdate() {
    (badgeControllers.get('easyPassCtrl') as (RPBaseCtrl & { check(): void }) | undefined)?.check();
  }

  // ---- pushes from the server

  private onExperience({ level, exp }: CmdDynamicEasyPassExpChangeBC) {
    Object.assign(this.state, { level, exp });
    const { proPoint, tempPoint, tempNum } = this;
    if (proPoint && tempPoint) {
      const [from, to] = [tempPoint, proPoint].map((point) => LayerMgr.it.topLayer.toLocal(point, stage));
      GameUtil.customItemCountFlyEffect(eItem.EASY_PASS_EXP, tempNum, from, to);
    }
    this.postInfoUpdate();
  }

  private onBought({ type, reward }: CmdDynamicEasyPassBuyBC) {
    if (type === CmdEasyPassBuyType.EasyPassAdvancedType) {
      this.state.isBought = true;
      this.sendNotification(CmdCode.DynamicEasyPassBuyBc);
      this.postInfoUpdate();
    }
    showReward(reward);
  }
}

function showReward(reward: readonly CmdItemVO[]) {
  if (reward.length) showGains(reward);
}
