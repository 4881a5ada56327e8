/** A puzzle of payments: its pictures, their pieces, and how far the player is with each. */
import type { CmdPayPuzzleInfoRspMsg, CmdPayPuzzleTabTask } from '../../gen/proto/payPuzzle_pb';
import { ActivityState } from '../activity/ActivityState';

/** A tab: one picture. */
export interface PayPuzzleTabRef {
  refId: number;
  desc: string;
  /** What a day must bring. */
  payAmount: number;
  /** Names the picture; with a companion's clothes as the prize, it is their id. */
  rewardBuyShowItemId: number;
  bigReward: string;
  /** How the big reward is looked at: 2 for a companion's clothes, others as an item. */
  type: number;
}

/** A task: one piece. */
export interface PayPuzzleTaskRef {
  /** Within its tab, from 1. */
  refId: number;
  tabId: number;
  desc: string;
  /** So many days in all. */
  payDays: number;
  reward: string;
}

export interface PayPuzzleConfigRef {
  /** 1 counts VIP experience, others what was paid. */
  type: number;
}

declare global {
  interface ActivityTables {
    payPuzzleTabRef: PayPuzzleTabRef;
    payPuzzleTaskRef: PayPuzzleTaskRef;
    payPuzzleConfigRef: PayPuzzleConfigRef;
  }
}

export class PayPuzzleState extends ActivityState {
  /** 0 before the server has told. */
  endTime = 0;
  private rewardTabIds: readonly number[] = [];
  private readonly tasks = new Map<string, CmdPayPuzzleTabTask>();

  setData({ endTime, tasks, rewardTabIds }: CmdPayPuzzleInfoRspMsg) {
    this.endTime = Number(endTime);
    this.rewardTabIds = rewardTabIds;
    this.tasks.clear();
    this.takeTasks(tasks);
  }

  takeTasks(tasks: readonly (CmdPayPuzzleTabTask | undefined)[]) {
    for (const task of tasks) if (task) this.tasks.set(`${task.tabId}_${task.taskId}`, task);
  }

  takeBigRewards(tabIds: readonly number[]) {
    this.rewardTabIds = tabIds;
  }

  getTabRefs() {
    return this.rows('payPuzzleTabRef');
  }

  getTaskRefs(tabId: number) {
    return this.rows('payPuzzleTaskRef').filter((row) => row.tabId === tabId);
  }

  getConfigRef() {
    return this.rows('payPuzzleConfigRef')[0];
  }

  getTabInfo(tabId: number, taskId: number) {
    return this.tasks.get(`${tabId}_${taskId}`);
  }

  getIsReward(tabId: number) {
    return this.rewardTabIds.includes(tabId);
  }
}
