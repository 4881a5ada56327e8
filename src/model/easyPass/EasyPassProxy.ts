/** The battle pass: how far she has come, what she took of it, and its board. Its tasks are kept by `TaskProxy`. */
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

/** What she has of one pass. */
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

  /** The newest page of a board that was asked for: only its answer counts. */
  private asked: object | null = null;

  // Where the experience of a claimed task flies to, from where, and how much it is.
  proPoint: Point | null = null;
  tempPoint: Point | null = null;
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

  /** One runs at a time. */
  private get state() {
    return this.find() ?? new Pass('');
  }

  // ---- the activity and its tables

  /** The pass that runs, or null. */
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

  // ---- what she has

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

  /** Whether she has reached the level is another question. */
  canTakeBaseReward(row: EasyPassLevelRewardRef | undefined) {
    return !!row?.baseReward && !this.isTakeBaseReward(row.level);
  }

  /** Whether she has bought the advanced pass is another question. */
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

  // ---- the shop

  getExchangeInfo(sort: number) {
    return this.state.exchangeInfo.find(({ refId }) => refId === sort);
  }

  canExchange() {
    return this.getExchangeRefs().some(({ sort, count, cost }) => {
      return count > (this.getExchangeInfo(sort)?.exchangeCount ?? 0) && ItemUtils.isCostEnough(cost);
    });
  }

  /** One look at the shop puts the badge out until the pass is over. */
  checkShowExchangeRP() {
    if (!this.info || !this.canExchange()) return false;
    return this.info.endTime <= TimerUtils.serverTime || !UserLocalStore.getIsCheckEasyPassExchange();
  }

  // ---- the board

  getMyRank() {
    return this.state.board.own;
  }

  getRankInfo(): readonly CmdRankInfoVO[] {
    return this.state.board.rows;
  }

  /** The first page, or the next one as long as there is one. */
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

  /** Without a type and a task it claims all that can be claimed. */
  async sendDynamicTaskReward(type?: CmdTaskType, taskRefId?: number) {
    try {
      if (this.activityId) await TaskProxy.re.sendDyTaskReward(this.activityId, type, taskRefId);
    } finally {
      // The experience has come with the reply; after a refusal nothing flies.
      this.tempPoint = null;
    }
  }

  // ---- requests

  async sendDynamicEasyPassInfo(activityId = this.activityId) {
    this.take(await SocketClient.it.send(CmdCode.DynamicEasyPassInfo, { activityId }));
  }

  /** Without a level it takes all that wait. */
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

  /** The pass's badge follows at once. */
  postInfoUpdate() {
    (badgeControllers.get('easyPassCtrl') as (RPBaseCtrl & { check(): void }) | undefined)?.check();
  }

  // ---- what comes by itself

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
