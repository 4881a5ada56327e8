/** What the player has in one lucky draw, beside its tables. */
import { longToNumber } from '../../core/util/longToNumber';
import type { CmdLuckyDrawInfo, CmdLuckyDrawTaskInfo } from '../../gen/proto/luckyDraw_pb';
import { TaskState } from '../../runtime/net/protocol/enums';
import { ActivityState } from '../activity/ActivityState';

export interface LuckyDrawConfigRef {
  refId: number;
  /** The function that it stands for. */
  fnRefid: number;
  oneItemCost: string;
  tenItemCost: string;
  /** The contest across servers in which draws count. */
  kfRefId: number;
  /** The picture that it praises, and its scale and place: "1_0_-40". */
  spine: string;
  pos: string;
}

export interface LuckyDrawLotteryRef {
  refId: number;
  reward: string;
  /** 1 for a great one. */
  show: number;
  weight: number;
}

export interface LuckyDrawTaskRef {
  refId: number;
  taskdesc: string;
  finshConditior: string;
  reward: string;
  targetLocation: number;
}

declare global {
  interface ActivityTables {
    luckyDrawConfigRef: LuckyDrawConfigRef;
    luckyDrawLotteryRef: LuckyDrawLotteryRef;
    luckyDrawTaskRef: LuckyDrawTaskRef;
  }
}

export class LuckyDrawActivityVO extends ActivityState {
  draw: CmdLuckyDrawInfo | undefined;
  private readonly tasks = new Map<number, CmdLuckyDrawTaskInfo>();

  override get fnId() {
    return Number(this.getLuckyDrawConfigRef()?.fnRefid ?? 0);
  }

  setTasks(tasks: readonly CmdLuckyDrawTaskInfo[]) {
    for (const task of tasks) this.tasks.set(task.taskId, task);
  }

  getLuckyDrawConfigRef() {
    return this.rows('luckyDrawConfigRef').find(({ refId }) => refId === 1);
  }

  getLuckyDrawLotteryRefs() {
    return this.rows('luckyDrawLotteryRef');
  }

  getLuckyDrawLotteryBigRewardRefs() {
    return this.getLuckyDrawLotteryRefs().filter(({ show }) => show === 1);
  }

  getLuckyDrawTaskRefs() {
    return this.rows('luckyDrawTaskRef');
  }

  getLuckyDrawProgress(taskId: number) {
    return longToNumber(this.tasks.get(taskId)?.progress);
  }

  getLuckyDrawState(taskId: number): TaskState {
    return this.tasks.get(taskId)?.state ?? TaskState.UnAccepted;
  }
}
