/** State and data tables of one lucky draw (鸿运大抽奖), where players do tasks for tickets, and draw rewards with them. */
import { longToNumber } from '../../core/util/longToNumber';
import type { CmdLuckyDrawInfo, CmdLuckyDrawTaskInfo } from '../../gen/proto/luckyDraw_pb';
import { TaskState } from '../../runtime/net/protocol/enums';
import { ActivityState } from '../activity/ActivityState';

export interface LuckyDrawConfigRef {
  refId: number;
  /** Id of the feature whose button opens this lucky draw. */
  fnRefid: number;
  oneItemCost: string;
  tenItemCost: string;
  /** Id of the cross-server contest that ranks players by their draws. */
  kfRefId: number;
  /** Picture on the screen of the lucky draw. */
  spine: string;
  /** Scale and position of the picture in `spine`, such as "1_0_-40". */
  pos: string;
}

export interface LuckyDrawLotteryRef {
  refId: number;
  reward: string;
  /** 1 if the screen of the lucky draw shows this prize. Only the best prizes are shown. */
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
