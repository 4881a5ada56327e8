/** The player's progress in an activity (周天进宝) with tasks, each of which gives a reward. */
import type { CmdZhouTianActivityTaskInfo, CmdZhouTianTaskInfo } from '../../gen/proto/zhouTianJinBao_pb';
import { TaskState } from '../../runtime/net/protocol/enums';
import { ActivityState } from '../activity/ActivityState';
import { ZhouTianVO } from './ZhouTianVO';

/**
 * Stores the server's task data by task id and joins it with the activity's table rows, whose
 * `refId` serves as the task id. `setData` merges its list through `setTask`, so tasks that the
 * list omits keep their earlier data. A task without data counts as progress 0 and `UnAccepted`,
 * which keeps the activity from being done.
 */
const SETTINGS = 1;

export class ZhouTianActivityVO extends ActivityState {
  private readonly tasks = new Map<number, ZhouTianVO>();

  setData({ zhouTianTaskInfos }: CmdZhouTianActivityTaskInfo) {
    for (const task of zhouTianTaskInfos) this.setTask(task);
  }

  setTask(task: CmdZhouTianTaskInfo) {
    this.tasks.set(task.taskId, ZhouTianVO.create(task));
  }

  get activityVO() {
    return this.info;
  }

  getChaseRefs() {
    return this.rows('zhouTianJinBaoRef');
  }

  getZhouTianJinBaoConfigRef() {
    return this.rows('zhouTianJinBaoConfigRef').find(({ refId }) => refId === SETTINGS);
  }

  getZhouTianVO(taskId: number) {
    return this.tasks.get(taskId);
  }

  getZhouTianProgress(taskId: number) {
    return this.getZhouTianVO(taskId)?.progress ?? 0;
  }

  getZhouTianState(taskId: number) {
    return this.getZhouTianVO(taskId)?.state ?? TaskState.UnAccepted;
  }

  isAllReward() {
    // Goes through the table rows, not the stored tasks, so a task that the server hasn't sent
    // still counts as open. Without rows the result is true.
    return this.getChaseRefs().every(({ refId }) => this.getZhouTianState(refId) === TaskState.Finished);
  }

  // ---- data for the city screen's button

  override get fnId() {
    return Number(this.getZhouTianJinBaoConfigRef()?.fnRefId ?? 0);
  }

  override get isDone() {
    return this.isAllReward();
  }
}
