/**
 * The player's progress in a fortune festival (四海招福), a timed activity: tasks, exchanges, and the number of days on
 * which the player has made payments.
 */
import { eShzfType } from '../../core/defs/eShzfType';
import { TimerUtils } from '../../core/util/TimerUtils';
import type {
  CmdShzfExchangeInfo,
  CmdShzfInfo,
  CmdShzfRechargeCountTaskInfo,
  CmdShzfTaskInfo,
} from '../../gen/proto/shzf_pb';
import { LwLog } from '../../runtime/log/loggers';
import { TaskState } from '../../runtime/net/protocol/enums';
import { ActivityState } from '../activity/ActivityState';
import { ShzfExchangeInfoVO } from './ShzfExchangeInfoVO';
import { ShzfRechargeCountTaskInfoVO } from './ShzfRechargeCountTaskInfoVO';
import { ShzfTaskVO } from './ShzfTaskVO';
import { type ShzfExchangeRef, ShzfPrice } from './shzfTables';

export class ShzfActivityVO extends ActivityState {
  private readonly tasks = new Map<number, ShzfTaskVO>();
  private readonly rechargeDays = new Map<number, ShzfRechargeCountTaskInfoVO>();
  private readonly exchanges = new Map<number, ShzfExchangeInfoVO>();

  override get fnId() {
    return Number(this.getShzfConfigRef()?.fnRefId ?? 0);
  }

  // ---- data from the server

  setData(info: CmdShzfInfo) {
    for (const records of [this.tasks, this.rechargeDays, this.exchanges]) records.clear();
    this.setShzfTaskInfos(info.shzfTaskInfos);
    this.setRechargeCountTaskInfos(info.shzfRechargeCountTaskInfos);
    this.setShzfExchangeInfoVOs(info.shzfExchangeInfos);
  }

  setShzfTaskInfos(tasks: readonly CmdShzfTaskInfo[]) {
    for (const task of tasks) this.setShzfTaskInfo(task);
  }

  setShzfTaskInfo(task: CmdShzfTaskInfo | undefined) {
    if (task) this.tasks.set(task.taskId, ShzfTaskVO.create(task));
  }

  setRechargeCountTaskInfos(kinds: readonly CmdShzfRechargeCountTaskInfo[]) {
    for (const kind of kinds) this.setRechargeCountTaskInfo(kind);
  }

  setRechargeCountTaskInfo(kind: CmdShzfRechargeCountTaskInfo | undefined) {
    if (kind) this.rechargeDays.set(kind.refId, ShzfRechargeCountTaskInfoVO.create(kind));
  }

  setShzfExchangeInfoVOs(exchanges: readonly CmdShzfExchangeInfo[]) {
    for (const exchange of exchanges) this.setShzfExchangeInfoVO(exchange);
  }

  setShzfExchangeInfoVO(exchange: CmdShzfExchangeInfo | undefined) {
    if (exchange) this.exchanges.set(exchange.refId, ShzfExchangeInfoVO.create(exchange));
  }

  // ---- tabs and tasks

  getShzfConfigRef() {
    return this.rows('shzfConfigRef').find(({ refId }) => refId === 1);
  }

  getShzfTypeRefs() {
    return this.rows('shzfTypeRef').filter(({ open }) => open === 0);
  }

  /** Returns true if a tab has a reward or a free item that the player can claim. */
  isWaiting(type: eShzfType) {
    if (type === eShzfType.shzfType4) return this.getShzfRechargeRefs().some(({ refId }) => this.isKindWaiting(refId));
    if (type !== eShzfType.shzfType3)
      return this.getShzfTaskRefTypes(type).some(
        ({ refId }) => this.getShzfTaskInfoState(refId) === TaskState.Achieved,
      );
    const isLeft = ({ refId, num }: ShzfExchangeRef) => this.getExchangePurchaseCount(refId) < num;
    return this.getFilteredShzfExchangeRefs().some((row) => row.type === ShzfPrice.Free && isLeft(row));
  }

  getShzfTaskRefTypes(type: eShzfType) {
    return this.rows('shzfTaskRef').filter((row) => row.type === type);
  }

  getShzfTaskInfoProgress(taskId: number) {
    return this.tasks.get(taskId)?.progress ?? 0;
  }

  getShzfTaskInfoState(taskId: number): TaskState {
    return this.tasks.get(taskId)?.state ?? TaskState.UnAccepted;
  }

  // ---- exchange offers

  /** Returns the offers that are available today. */
  getFilteredShzfExchangeRefs() {
    return this.rows('shzfExchangeRef').filter(isOfferedToday);
  }

  getExchangePurchaseCount(refId: number) {
    return this.exchanges.get(refId)?.purchaseCount ?? 0;
  }

  // ---- rewards for days with payments

  getShzfRechargeRefs() {
    return this.rows('shzfRechargeRef');
  }

  getShzfRechargeCountRefTypes(type: number) {
    return this.rows('shzfRechargeCountRef').filter((row) => row.type === type);
  }

  /** Returns the group to which a reward belongs. All rewards of a group require the same daily payment. */
  getShzfRechargeTypeRef(refId: number) {
    const type = this.rows('shzfRechargeCountRef').find((row) => row.refId === refId)?.type;
    const kind = this.getShzfRechargeRefs().find((row) => row.refId === type);
    if (!kind) LwLog.error('配置表错误:', type ?? refId);
    return kind;
  }

  getRechargeCountTaskInfoVO(kind: number) {
    return this.rechargeDays.get(kind);
  }

  getRechargeCountTaskInfoProgress(kind: number) {
    return this.rechargeDays.get(kind)?.continuityDays ?? 0;
  }

  isKindWaiting(kind: number) {
    const milestones = this.getShzfRechargeCountRefTypes(kind);
    return milestones.some((milestone) => this.getRechargeCountState(milestone) === TaskState.Achieved);
  }

  /**
   * Returns whether the player has made payments on enough days for a reward, and whether they have claimed the reward.
   */
  getRechargeCountState({ refId, type, day }: { refId: number; type: number; day: number }): TaskState {
    const kind = this.rechargeDays.get(type);
    if (kind?.rewardedCountIds.includes(refId)) return TaskState.Finished;
    return kind && kind.continuityDays >= day ? TaskState.Achieved : TaskState.UnAccepted;
  }
}

function isOfferedToday({ option }: ShzfExchangeRef) {
  return !option?.length || option.includes(TimerUtils.getNowTimeWeek(TimerUtils.serverTime));
}
