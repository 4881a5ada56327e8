/**
 * The player's progress in a sky gift (天赐福礼), a timed activity where players choose a prize and draw until they win it.
 * Also contains the player's tasks, packs and exchanges, and the number of days on which they have made payments.
 */
import type { eSkyGiftType } from '../../core/defs/eSkyGiftType';
import { longToNumber } from '../../core/util/longToNumber';
import type {
  CmdSkyGiftActive,
  CmdSkyGiftDrawInfo,
  CmdSkyGiftExchangeInfo,
  CmdSkyGiftInfo,
  CmdSkyGiftInitInfo,
  CmdSkyGiftRechargeCountTaskInfo,
  CmdSkyGiftTaskInfo,
} from '../../gen/proto/skyGift_pb';
import { LwLog } from '../../runtime/log/loggers';
import { TaskState } from '../../runtime/net/protocol/enums';
import { ActivityState } from '../activity/ActivityState';

type Liveness = Pick<CmdSkyGiftActive, 'totalValue' | 'takeRefIds'>;

export class SkyGiftActivityVO extends ActivityState {
  readonly tasks = new Map<number, CmdSkyGiftTaskInfo>();
  readonly activeTasks = new Map<number, CmdSkyGiftTaskInfo>();
  readonly exchanges = new Map<number, CmdSkyGiftExchangeInfo>();
  readonly packs = new Map<number, CmdSkyGiftInfo>();
  /**
   * Counts the consecutive days on which the player has made the payment that a group of rewards requires. The keys are
   * the groups' ids in `skyGiftRechargeRef`.
   */
  readonly streaks = new Map<number, CmdSkyGiftRechargeCountTaskInfo>();
  draw: CmdSkyGiftDrawInfo | undefined;
  /** The player's points for daily tasks, which unlock chests, and the ids of the chests that are already open. */
  active: Liveness = { totalValue: 0, takeRefIds: [] };

  override get fnId() {
    return Number(this.getSkyGiftConfigRef()?.fnRefId ?? 0);
  }

  setData(info: CmdSkyGiftInitInfo) {
    for (const kept of [this.tasks, this.activeTasks, this.exchanges, this.packs, this.streaks]) kept.clear();
    this.takeTasks(info.skyGiftTaskInfos);
    this.draw = info.skyGiftDrawInfos;
    for (const exchange of info.skyGiftExchangeInfos) this.exchanges.set(exchange.refId, exchange);
    for (const pack of info.skyGiftInfos) this.packs.set(pack.refId, pack);
    this.takeStreaks(info.skyGiftRechargeCountTaskInfos);
    this.active = info.skyGiftActive ?? { totalValue: 0, takeRefIds: [] };
    this.takeActiveTasks(info.skyGiftActive?.skyGiftActiveTaskInfos ?? []);
  }

  takeTasks(tasks: readonly CmdSkyGiftTaskInfo[]) {
    for (const task of tasks) this.tasks.set(task.taskId, task);
  }

  takeActiveTasks(tasks: readonly CmdSkyGiftTaskInfo[]) {
    for (const task of tasks) this.activeTasks.set(task.taskId, task);
  }

  takeStreaks(streaks: readonly CmdSkyGiftRechargeCountTaskInfo[]) {
    for (const streak of streaks) this.streaks.set(streak.refId, streak);
  }

  // ---- tabs and tasks

  getSkyGiftConfigRef() {
    return this.rows('skyGiftConfigRef').find(({ refId }) => refId === 1);
  }

  getSkyGiftTypeRefs() {
    return this.rows('skyGiftTypeRef').filter(({ open }) => open === 0);
  }

  getSkyGiftTypeRef(type: eSkyGiftType) {
    return this.rows('skyGiftTypeRef').find(({ refId }) => refId === type);
  }

  getSkyGiftTaskRef() {
    return this.rows('skyGiftTaskRef');
  }

  getSkyGiftTaskInfoProgress(taskId: number) {
    return longToNumber(this.tasks.get(taskId)?.progress);
  }

  getSkyGiftTaskInfoState(taskId: number): TaskState {
    return this.tasks.get(taskId)?.state ?? TaskState.UnAccepted;
  }

  // ---- packs and exchange offers

  getSkyGiftRef() {
    return this.rows('skyGiftRef');
  }

  getSkyGiftBuyPurchaseCount(refId: number) {
    return this.packs.get(refId)?.purchaseCount ?? 0;
  }

  /** Returns true if the player can still claim a free pack. */
  get hasFreePack() {
    const isFree = ({ productId, diamond }: { productId: number; diamond: string }) => !productId && !diamond;
    return this.getSkyGiftRef().some((row) => isFree(row) && this.getSkyGiftBuyPurchaseCount(row.refId) < row.num);
  }

  getSkyGiftExchangeRefs() {
    return this.rows('skyGiftExchangeRef');
  }

  getSkyGiftExchangeBigRewardRef() {
    return this.getSkyGiftExchangeRefs().find(({ bigReward }) => bigReward === 1);
  }

  getSkyGiftEchangeInfoeEchangeCount(refId: number) {
    return this.exchanges.get(refId)?.exchangeCount ?? 0;
  }

  // ---- rewards for days with payments

  getSkyGiftRechargeRefs() {
    return this.rows('skyGiftRechargeRef');
  }

  getSkyGiftRechargeCountRefTypes(type: number) {
    return this.rows('skyGiftRechargeCountRef').filter((row) => row.type === type);
  }

  /** Returns the group to which a reward belongs. All rewards of a group require the same daily payment. */
  getSkyGiftRechargeTypeRef(refId: number) {
    const milestone = this.rows('skyGiftRechargeCountRef').find((row) => row.refId === refId);
    if (!milestone) {
      LwLog.error(`配置表错误: 未找到SkyGiftRechargeCountRef，refId=${refId}`);
      return null;
    }
    const type = this.getSkyGiftRechargeRefs().find((row) => row.refId === milestone.type);
    if (!type) LwLog.error(`配置表错误: 未找到SkyGiftRechargeRef，type=${milestone.type}`);
    return type ?? null;
  }

  getRechargeCountTaskInfoVO(type: number) {
    return this.streaks.get(type);
  }

  getRechargeCountTaskInfoProgress(type: number) {
    return this.streaks.get(type)?.continuityDays ?? 0;
  }

  // ---- daily tasks and chests

  getSkyGiftActiveTypeRef() {
    return this.rows('skyGiftActiveTypeRef');
  }

  getSkyGiftActiveTaskTypeRefs(type: number) {
    return this.rows('skyGiftActiveTaskRef').filter((row) => row.type === type);
  }

  getSkyGiftActiveConfigRefs() {
    return this.rows('skyGiftActiveConfigRef');
  }

  getSkyGiftActiveInfoVO() {
    return this.active;
  }

  getSkyGiftActiveTaskInfoProgress(taskId: number) {
    return longToNumber(this.activeTasks.get(taskId)?.progress);
  }

  getSkyGiftActiveTaskInfoState(taskId: number): TaskState {
    return this.activeTasks.get(taskId)?.state ?? 0;
  }

  // ---- prize draws and wishes

  getSkyGiftDrawConfigRef() {
    return this.rows('skyGiftDrawConfigRef').find(({ refId }) => refId === 1);
  }

  getSkyGiftLotteryRefs() {
    return this.rows('skyGiftDrawLotteryRef');
  }

  getSkyGiftWishRefs() {
    return this.rows('skyGiftWishRef');
  }

  getSkyGiftWishRewardRef(refId: number) {
    return this.getSkyGiftWishRefs().find((row) => row.refId === refId);
  }

  getSkyGiftDrawInfoVo() {
    return this.draw;
  }
}
