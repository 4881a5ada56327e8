/**
 * Tasks of timed activities, and the chests that players open with points from these tasks. Screens don't use this
 * class: they read the tasks from `TaskProxy`.
 */
import { AppFacade } from '../../framework/AppFacade';
import { BaseProxy } from '../../framework/BaseProxy';
import { EventCenter } from '../../framework/EventCenter';
import { registered } from '../../framework/registered';
import type { CmdDynamicTaskInfoVoBC, CmdTaskVO } from '../../gen/proto/task_pb';
import { CmdCode } from '../../runtime/net/CmdCode';
import { type CmdTaskType, TaskState } from '../../runtime/net/protocol/enums';
import { SocketClient } from '../../runtime/net/SocketClient';
import { showGains } from '../item/showGains';

type ByType<T> = Map<CmdTaskType, T[]>;

export class DynamicTaskProxy extends BaseProxy {
  static override readonly NAME = 'DynamicTaskProxy';

  static get re() {
    return registered(this);
  }

  // The keys are activity ids.
  private readonly tasks = new Map<string, ByType<CmdTaskVO>>();
  /**
   * Ids of the chests that the player has opened, by activity and then by task type.
   */
  private readonly chests = new Map<string, ByType<number>>();

  override onRegister() {
    SocketClient.it.on(CmdCode.DynamicTaskInfoVobc, this, this.onTasks);
  }

  /**
   * Lists that callers fetched earlier are cut off here: later tasks go into new lists.
   */
  override clear() {
    this.tasks.clear();
    this.chests.clear();
  }

  /**
   * Returns the stored list, not a copy, and creates it if needed. `onTasks` relies on this when
   * it adds tasks to the result.
   */
  getTaskInfoList(activityId: string, type: CmdTaskType): CmdTaskVO[] {
    const lists = listsOf(this.tasks, activityId);
    if (!lists.has(type)) lists.set(type, []);
    return lists.get(type) as CmdTaskVO[];
  }

  /**
   * Changes only the local state: it sends no request and raises no event. An unknown id changes
   * no task.
   */
  setTaskRewardFinish(activityId: string, type: CmdTaskType, taskRefId: number) {
    for (const task of this.getTaskInfoList(activityId, type)) {
      if (task.taskRefId === taskRefId) task.state = TaskState.Finished;
    }
  }

  getPhaseRewardInfoByActivityId(activityId: string) {
    return listsOf(this.chests, activityId);
  }

  /**
   * Reads the map directly instead of through `listsOf`, so a question about an unknown activity
   * stores nothing and gives false.
   */
  isTakePhaseReward(activityId: string, type: CmdTaskType, rewardId: number) {
    return this.chests.get(activityId)?.get(type)?.includes(rewardId) ?? false;
  }

  async requestTaskActiveReward(activityId: string, type: CmdTaskType, activeRewardRefId: number) {
    const request = { activityId, type, activeRewardRefId };
    const reply = await SocketClient.it.send(CmdCode.DynamicTaskActiveReward, request);
    showGains(reply.reward);
    const opened = reply.activeRewardInfo;
    // The ids in the reply replace the stored ones and aren't merged with them. If 1 is stored and
    // the reply lists 1 and 2, both count as opened; if it lists only 2, chest 1 no longer does.
    if (opened) listsOf(this.chests, reply.activityId).set(opened.type, [...opened.activeRewardRefId]);
    AppFacade.it.sendNotification(CmdCode.DynamicTaskActiveReward);
  }

  private onTasks(push: CmdDynamicTaskInfoVoBC) {
    for (const task of push.taskInfo) {
      const list = this.getTaskInfoList(push.activityId, task.type);
      // A known task is replaced at its old position, so the order of the list stays the same, and
      // a new one goes to the end. Task objects fetched before the push keep their old state.
      const index = list.findIndex(({ taskRefId }) => taskRefId === task.taskRefId);
      if (index < 0) list.push(task);
      else list[index] = task;
    }
    // Raised after the loop, so that listeners find all tasks of the push in the lists.
    EventCenter.eventAll(CmdCode.DynamicTaskInfoVobc, push);
  }
}

function listsOf<T>(all: Map<string, ByType<T>>, activityId: string): ByType<T> {
  const lists = all.get(activityId) ?? new Map();
  all.set(activityId, lists);
  return lists;
}
