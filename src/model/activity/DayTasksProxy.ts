/** Base class of proxies for timed activities that have tasks and packs of items for each day. */
import { type Long, longToNumber } from '../../core/util/longToNumber';
import { TaskState } from '../../runtime/net/protocol/enums';
import { GlobalData } from '../player/GlobalData';
import type { ActivityState } from './ActivityState';
import { ActivityStateProxy } from './ActivityStateProxy';
import { DyActivityUtils } from './DyActivityUtils';
import { DynamicActivityProxy } from './DynamicActivityProxy';
import { type DayGiftRef, DayGiftType } from './dayTaskTables';

interface WithTasks extends ActivityState {
  readonly tasks: ReadonlyMap<number, { state: TaskState; progress: Long }>;
  readonly gifts: ReadonlyMap<number, { buyCountDaily: number }>;
}

export abstract class DayTasksProxy<State extends WithTasks> extends ActivityStateProxy<State> {
  /** Tasks of the activity. `days` is the day on which a task is unlocked. */
  protected abstract get dayTasks(): readonly { refId: number; days: number }[];

  /** The player's state in the activity. Only one activity of this type runs at a time. */
  protected get own() {
    return this.find();
  }

  protected get activityId() {
    return this.own?.activityId ?? '';
  }

  getRef<Table extends keyof ActivityTables>(table: Table): ActivityTables[Table][] {
    return [...(DynamicActivityProxy.re.getActivityVO(this.types[0])?.rows(table) ?? [])];
  }

  // ---- packs of items

  getGiftBuyCount(giftId: number) {
    return this.own?.gifts.get(giftId)?.buyCountDaily ?? 0;
  }

  /** Returns true if the pack is free for everybody, or if the player has already paid enough today to get it. */
  protected isFree({ type, chargeVipExp }: DayGiftRef) {
    const paid = longToNumber(GlobalData.player.cumulativeChargeDaily);
    return type === DayGiftType.Free || (type === DayGiftType.Recharge && paid >= chargeVipExp);
  }

  // ---- daily tasks

  getTaskGuage(taskRefId: number) {
    return longToNumber(this.own?.tasks.get(taskRefId)?.progress);
  }

  getTaskState(taskRefId: number): TaskState {
    return this.own?.tasks.get(taskRefId)?.state ?? TaskState.Accepted;
  }

  isTakeTaskReward(taskRefId: number) {
    return this.getTaskState(taskRefId) === TaskState.Finished;
  }

  /** Returns the days of the activity that have tasks. */
  getAllDays(): readonly number[] {
    return DyActivityUtils.resetActivityDays(this.dayTasks);
  }

  isDayOpen(day: number) {
    return DyActivityUtils.isDayOpen(day, this.types[0]);
  }

  canTakeDayTaskGift(day: number) {
    const isDone = (taskRefId: number) => this.getTaskState(taskRefId) === TaskState.Achieved;
    return this.isDayOpen(day) && this.dayTasks.some(({ refId, days }) => days === day && isDone(refId));
  }

  hasTaskRed() {
    return this.getAllDays().some((day) => this.canTakeDayTaskGift(day));
  }
}
