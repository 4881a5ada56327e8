/** The player's progress in a seven-day festival (七日庆典): tasks, bought packs, and rewards for points. */
import { eItem } from '../../core/defs/eItem';
import type { CmdItemVO } from '../../gen/proto/item_pb';
import type {
  CmdSevenDayActivityActiveRewardRspMsg,
  CmdSevenDayActivityInfo,
  CmdSevenDayActivityPurchaseGiftRspMsg,
  CmdSevenDayActivityTaskBC,
  CmdSevenDayActivityTaskRewardRspMsg,
  CmdSevenDayActivityVipTipsRspMsg,
} from '../../gen/proto/sevenDayActivity_pb';
import type { CmdTaskVO } from '../../gen/proto/task_pb';
import { TaskState } from '../../runtime/net/protocol/enums';
import { ActivityState } from '../activity/ActivityState';
import { ItemProxy } from '../item/ItemProxy';
import { ItemUtils } from '../item/ItemUtils';
import type { SevenDayActiveRewardRef, SevenDayGoalTypeRef } from './sevenDayTables';

type Without<Reply extends { reward: CmdItemVO[] }> = Omit<Reply, 'reward'>;

export class SevenDayVO extends ActivityState {
  private readonly tasks = new Map<number, CmdTaskVO>();
  /** How many times the player has bought each pack. */
  private readonly bought = new Map<number, number>();
  /** Ids of the rewards that the player has claimed for collecting enough points. */
  private readonly taken = new Set<number>();
  ignoreTips = false;

  // ---- data from the server

  setCmdSevenDayActivityInfoRspMsg(info: CmdSevenDayActivityInfo) {
    for (const kept of [this.tasks, this.bought, this.taken]) kept.clear();
    this.take(info.taskInfo);
    for (const { refId, buyCount } of info.giftInfo) this.bought.set(refId, buyCount);
    for (const refId of info.activeRewardRefId) this.taken.add(refId);
    this.ignoreTips = info.ignoreTips;
  }

  setCmdSevenDayActivityPurchaseGiftRspMsg({ giftInfo }: Without<CmdSevenDayActivityPurchaseGiftRspMsg>) {
    if (giftInfo) this.bought.set(giftInfo.refId, giftInfo.buyCount);
  }

  setCmdSevenDayActivityTaskRewardRspMsg({ taskInfo }: Without<CmdSevenDayActivityTaskRewardRspMsg>) {
    if (taskInfo) this.take([taskInfo]);
  }

  setCmdSevenDayActivityActiveRewardReqMsg({ refId }: Without<CmdSevenDayActivityActiveRewardRspMsg>) {
    this.taken.add(refId);
  }

  setCmdSevenDayActivityVipTipsRspMsg({ ignoreTips }: CmdSevenDayActivityVipTipsRspMsg) {
    this.ignoreTips = ignoreTips;
  }

  setCmdSevenDayActivityTaskBC({ taskInfo }: CmdSevenDayActivityTaskBC) {
    this.take(taskInfo);
  }

  private take(tasks: readonly CmdTaskVO[]) {
    for (const task of tasks) this.tasks.set(task.taskRefId, task);
  }

  // ---- days and deadlines of the festival

  getActivityId() {
    return this.activityId;
  }

  /** Returns true from the festival's first day until its rewards can't be claimed any more. */
  activityOpen() {
    return !!this.info?.isOpen && this.info.isAction;
  }

  getActivityTaskEndTime() {
    return this.info?.getSurplusTime ?? 0;
  }

  getActivityRewardEndTime() {
    return this.info ? this.info.getSurplusTime + this.info.awardEndTime - this.info.endTime : 0;
  }

  getTotalDay() {
    return Math.max(0, ...this.rows('sevenDayGoalTypeRef').map(({ days }) => days));
  }

  /** Returns how many days of the festival have begun. */
  getDayNum() {
    return Math.min(Math.max(this.info?.day ?? 0, 0), this.getTotalDay());
  }

  // ---- tabs for each day's tasks

  getTaskDayRefs(day: number): SevenDayGoalTypeRef[] {
    return this.rows('sevenDayGoalTypeRef')
      .filter(({ days }) => days === day)
      .sort((a, b) => a.type - b.type);
  }

  checkDayTabCanReward(day: number) {
    return this.getTaskDayRefs(day).some(({ type }) => this.checkTaskTabCanReward(day, type));
  }

  /** Returns true if the player has claimed the rewards of all tasks of a day. Tabs that sell packs don't count. */
  checkDayTabFinish(day: number) {
    const tabs = this.getTaskDayRefs(day).filter(({ canPayCount }) => !canPayCount);
    return tabs.length > 0 && tabs.every(({ type }) => this.checkTaskTabFinish(day, type));
  }

  /** Returns true if the player can claim any reward: for a task of a day that has begun, or for points. */
  checkDayTabAllFinish() {
    const days = Array.from({ length: this.getDayNum() }, (_, index) => index + 1);
    return this.activityOpen() && (this.checkHasPhaseReward() || days.some((day) => this.checkDayTabCanReward(day)));
  }

  checkTaskTabCanReward(day: number, type: number) {
    if (day > this.getDayNum()) return false;
    return this.getTabTasks(day, type).some(({ state }) => state === TaskState.Achieved);
  }

  checkTaskTabFinish(day: number, type: number) {
    const packs = this.getPackageRefs(day, type);
    if (packs.length)
      return packs.every((row) => row.canPayCount <= this.getPackageBuyCount(row.sevenDayGoalShopRefId));
    const tasks = this.getTabTasks(day, type);
    return tasks.length > 0 && tasks.every(({ state }) => state === TaskState.Finished);
  }

  // ---- tasks and packs

  getTasks(): CmdTaskVO[] {
    return [...this.tasks.values()];
  }

  /** Returns the tasks of a tab, in the order in which the server sent them. */
  getTabTasks(day: number, type: number) {
    return this.getTasks().filter(({ taskRefId }) => {
      const row = this.getSevenDayGoalTaskRef(taskRefId);
      return row?.days === day && row.type === type;
    });
  }

  getSevenDayGoalTaskRef(taskRefId: number) {
    return this.rows('sevenDayGoalTaskRef').find((row) => row.sevenDayGoalTaskRefId === taskRefId) ?? null;
  }

  getCmdCommonTaskInfo(taskRefId: number) {
    return this.tasks.get(taskRefId) ?? null;
  }

  getPackageRefs(day: number, type: number) {
    return this.rows('sevenDayGoalShopRef').filter((row) => row.days === day && row.type === type);
  }

  getPackageBuyCount(shopRefId: number) {
    return this.bought.get(shopRefId) ?? 0;
  }

  // ---- rewards for points

  get score() {
    return ItemProxy.re.getCount(eItem.SEVEN_DAY_ACTIVITY_SCORE);
  }

  getSevenDayActiveRewardRefs() {
    return [...this.rows('sevenDayActiveRewardRef')].sort((a, b) => this.getNeed(a) - this.getNeed(b));
  }

  /** Returns how many points a reward needs. */
  getNeed({ needActive }: SevenDayActiveRewardRef) {
    return ItemUtils.design2itemList(needActive)[0]?.count ?? 0;
  }

  isTakePhaseReward(refId: number) {
    return this.taken.has(refId);
  }

  checkHasPhaseReward() {
    return this.rows('sevenDayActiveRewardRef').some(
      (row) => this.getNeed(row) <= this.score && !this.isTakePhaseReward(row.refId),
    );
  }

  /** Splits a reward into items and points: "1_100002_50,1_203002_10" becomes "1_100002_50" and 10 points. */
  getRewardExceptScore(text: string) {
    const isScore = (entry: string) => Number(entry.split('_')[1]) === eItem.SEVEN_DAY_ACTIVITY_SCORE;
    const entries = text.split(',').filter(Boolean);
    return {
      reward: entries.filter((entry) => !isScore(entry)).join(','),
      score: entries.filter(isScore).reduce((sum, entry) => sum + Number(entry.split('_')[2]), 0),
    };
  }
}
