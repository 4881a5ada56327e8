/** Data tables and progress of the payment puzzle (良辰拼图): players pay on several days to uncover pictures. */
import type { CmdPayPuzzleInfoRspMsg, CmdPayPuzzleTabTask } from '../../gen/proto/payPuzzle_pb';
import { ActivityState } from '../activity/ActivityState';

/** Tab of the payment puzzle's screen. Each tab shows one picture, which the player uncovers piece by piece. */
export interface PayPuzzleTabRef {
  refId: number;
  desc: string;
  /** How much the player must pay on one day to complete a task. `PayPuzzleConfigRef.type` sets the unit. */
  payAmount: number;
  /**
   * Name of the picture file, without `.jpg`. If `type` is 2, this is also the ID of the clothes that the player wins.
   */
  rewardBuyShowItemId: number;
  /** Reward for the whole picture, such as "1_100002_50" for 50 diamonds. */
  bigReward: string;
  /** Kind of `bigReward`, which decides how it is previewed: 2 for a soulmate's clothes, other numbers for an item. */
  type: number;
}

/** Task that uncovers one piece of a picture. */
export interface PayPuzzleTaskRef {
  /** Number of the piece in its picture, starting at 1. */
  refId: number;
  tabId: number;
  desc: string;
  /** Number of days on which the player must pay to complete the whole picture. */
  payDays: number;
  reward: string;
}

export interface PayPuzzleConfigRef {
  /** 1 if payments are counted as VIP experience, otherwise as money. */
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
  /** When the activity ends, in milliseconds. 0 until the server has sent the player's progress. */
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
