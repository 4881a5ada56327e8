/**
 * State and requests of tasks (任务), such as main tasks, daily tasks, achievements and the tasks of timed activities.
 * Players also open chests with points from tasks.
 */
import { eItem } from '../../core/defs/eItem';
import { NotifyName } from '../../core/defs/NotifyName';
import { longToNumber } from '../../core/util/longToNumber';
import { BaseProxy } from '../../framework/BaseProxy';
import { Dictionary } from '../../framework/Dictionary';
import { EventCenter } from '../../framework/EventCenter';
import type { PlainNews } from '../../framework/news';
import { registered } from '../../framework/registered';
import type { CmdItemVO } from '../../gen/proto/item_pb';
import type {
  CmdDynamicTaskInfoListRspMsg,
  CmdDynamicTaskInfoVoBC,
  CmdTaskInfoListRspMsg,
  CmdTaskInfoVoBC,
} from '../../gen/proto/task_pb';
import { ViewMgr } from '../../mg/view/common/ViewMgr';
import { badgeControllers } from '../../redpoint/badgeControllers';
import type { RPBaseCtrl } from '../../redpoint/RPBaseCtrl';
import { CmdCode } from '../../runtime/net/CmdCode';
import { CmdTaskType, TaskState } from '../../runtime/net/protocol/enums';
import { SocketClient } from '../../runtime/net/SocketClient';
import { ItemProxy } from '../item/ItemProxy';
import { ItemUtils } from '../item/ItemUtils';
import type { ItemVO } from '../item/ItemVO';
import { showGains, showGainTips } from '../item/showGains';
import { GlobalData } from '../player/GlobalData';
import { TalentRecruitProxy } from '../talent/TalentRecruitProxy';
import { AchievementTaskRefMgr } from './AchievementTaskRefMgr';
import { ActiveRewardRefMgr } from './ActiveRewardRefMgr';
import { DailyTaskRefMgr } from './DailyTaskRefMgr';
import { TargetTaskRefMgr } from './TargetTaskRefMgr';
import { TaskRecords } from './TaskRecords';

declare global {
  interface NewsBodies {
    [CmdCode.TaskInfoVobc]: CmdTaskInfoVoBC;
  }
}

const { dailyType, achievementType, mainType, identityTask, interactTarget, clothesTarget, targetTask } = CmdTaskType;

/** Points that tasks give. Reward messages leave them out, because the task screens show the player's points. */
const points: readonly number[] = [eItem.DAILY_POINT, eItem.ACHIEVEMENT_POINT];
/** When the player claims a task of these types, a short message shows the reward. For other types, a dialog opens. */
const quietKinds: readonly CmdTaskType[] = [dailyType, achievementType, mainType, identityTask];
/**
 * Types of tasks whose rewards `TalentRecruitProxy` shows. They can contain task points, which its dialog shows as text
 * below the items.
 */
const recruitKinds: readonly CmdTaskType[] = [CmdTaskType.talentType, CmdTaskType.guildType];
const passKinds: readonly CmdTaskType[] = [CmdTaskType.dynamicEasyPassDaily, CmdTaskType.dynamicEasyPassWeekly];
const targetTypes = [1, 2, 3, 4, 5];

/**
 * Income goal that the player has to reach next. `refId` is 0 if there is none, and `progress` is the present income.
 */
interface MoneyTarget {
  refId: number;
  progress: bigint;
}

const noTarget: MoneyTarget = { refId: 0, progress: 0n };

export class TaskProxy extends BaseProxy {
  static override readonly NAME = 'TaskProxy';

  static get re() {
    return registered(this);
  }

  private readonly own = new TaskRecords();
  private readonly activities = Dictionary.create<TaskRecords>();
  private moneyTarget = noTarget;

  override onRegister() {
    SocketClient.it.on(CmdCode.TaskInfoVobc, this, this.onTasks);
    SocketClient.it.on(CmdCode.DollarRewardInfoBc, this, (target) =>
      this.onMoneyTarget(target, CmdCode.DollarRewardInfoBc),
    );
    SocketClient.it.on(CmdCode.DynamicTaskInfoVobc, this, this.onActivityTasks);
    EventCenter.ED.on(CmdCode.HourRefreshBc, this, this.onHour);
  }

  override getInitReqFns() {
    return [
      { cmdCode: CmdCode.TaskInfoList, fn: (reply: CmdTaskInfoListRspMsg) => this.onFirstTasks(reply) },
      {
        cmdCode: CmdCode.DollarRewardInfo,
        fn: (target: MoneyTarget) => this.onMoneyTarget(target, CmdCode.DollarRewardInfo),
      },
    ];
  }

  override clear() {
    this.own.clear();
    this.activities.clear();
    this.moneyTarget = noTarget;
  }

  // ---- tasks and reward chests

  /** Returns the list itself, which changes when the tasks do. `getTaskInfos` returns a copy. */
  getTaskInfoList(type: CmdTaskType) {
    return this.own.list(type);
  }

  getTaskInfos(type: CmdTaskType) {
    return [...this.own.list(type)];
  }

  getTaskInfo(type: CmdTaskType, refId: number) {
    return this.own.find(type, refId);
  }

  /** Returns the current main task. Players do the main tasks one after another. */
  getFirstMainTask() {
    return this.own.list(mainType).find(({ state }) => state !== TaskState.Finished);
  }

  getDailyTaskRefs() {
    return DailyTaskRefMgr.it.getAllRefs();
  }

  getAchieveTaskRefs() {
    return AchievementTaskRefMgr.it.getAllRefs();
  }

  getPhaseRewardRefs(type: CmdTaskType) {
    return ActiveRewardRefMgr.it.getAllRefs().filter((chest) => chest.type === type);
  }

  isTakePhaseReward(type: CmdTaskType, chestId: number) {
    return this.own.isTaken(type, chestId);
  }

  getDailyPoint() {
    return ItemProxy.re.getCount(eItem.DAILY_POINT);
  }

  getAchievementPoint() {
    return ItemProxy.re.getCount(eItem.ACHIEVEMENT_POINT);
  }

  /** Returns true if the player can claim the reward of a daily task or an achievement. */
  hasTaskReward(type: CmdTaskType) {
    const rows = type === dailyType ? this.getDailyTaskRefs() : this.getAchieveTaskRefs();
    const done = this.own.list(type).filter(({ state }) => state === TaskState.Achieved);
    return done.some(({ taskRefId }) => rows.some(({ id }) => id === taskRefId));
  }

  /** Returns true if the player can open a chest, or claim the reward of a daily task or an achievement. */
  hasReward(type: CmdTaskType) {
    return this.hasTaskReward(type) || this.hasChest(type);
  }

  private hasChest(type: CmdTaskType) {
    return this.getPhaseRewardRefs(type).some(({ activeRewardRefId, needActive }) => {
      return !this.isTakePhaseReward(type, activeRewardRefId) && ItemUtils.isCostEnough(needActive);
    });
  }

  /**
   * Opens the dialog for the main task if its reward can be claimed. Does nothing while another screen covers the city.
   */
  autoOpenMainTask() {
    if (GlobalData.player.playerId <= 0 || ViewMgr.it.getTop()?.getMediatorName() !== 'MainCityView') return;
    if (this.getFirstMainTask()?.state === TaskState.Achieved) ViewMgr.it.pushByName('MainTaskDialogView');
  }

  // ---- requests

  requestTaskInfo() {
    return this.requestTaskInfoByType([dailyType, achievementType]);
  }

  requestIdentityTaskInfo() {
    return this.requestTaskInfoByType([identityTask]);
  }

  /** Removes all tasks of these types, and requests them again. If the request fails, puts them back. */
  async requestTaskInfoByType(type: CmdTaskType[]) {
    const before = type.flatMap((kind) => this.own.empty(kind));
    try {
      this.onTaskList(await SocketClient.it.send(CmdCode.TaskInfoList, { type }));
    } catch (refusal) {
      // Tasks that have arrived during the request are newer than the same tasks in `before`, so they replace those.
      const since = type.flatMap((kind) => this.own.empty(kind));
      this.own.put([...before, ...since]);
      EventCenter.eventAll(CmdCode.TaskInfoList);
      throw refusal;
    }
  }

  async requestLoginTaskInfo() {
    const kinds = [mainType, dailyType, achievementType, identityTask, interactTarget, clothesTarget];
    await this.requestTaskInfoByType(kinds);
    this.startGuide();
  }

  async taskReward(type: CmdTaskType, taskRefId: number) {
    const reply = await SocketClient.it.send(CmdCode.TaskReward, { type, taskRefId });
    if (recruitKinds.includes(reply.type)) TalentRecruitProxy.re.showRewardView(reply.reward);
    else showReward(reply.reward, quietKinds.includes(reply.type));
    this.own.finish(reply.type, reply.taskRefId);
    EventCenter.eventAll(CmdCode.TaskReward, reply);
  }

  /** Claims the rewards of all completed tasks of a type. */
  async taskOnceReward(type: CmdTaskType) {
    const reply = await SocketClient.it.send(CmdCode.TaskOnceReward, { type });
    showReward(reply.reward, reply.type !== mainType);
    this.own.finish(reply.type, reply.taskRefId);
    this.own.setTaken([reply.activeRewardInfo]);
    EventCenter.eventAll(CmdCode.TaskOnceReward, reply);
  }

  /** Opens a chest. The player needs a certain number of points for it. */
  async taskActiveReward(type: CmdTaskType, activeRewardRefId: number) {
    const reply = await SocketClient.it.send(CmdCode.TaskActiveReward, { type, activeRewardRefId });
    showReward(reply.reward, reply.activeRewardInfo?.type !== achievementType);
    this.own.setTaken([reply.activeRewardInfo]);
    EventCenter.eventAll(CmdCode.TaskActiveReward, reply);
  }

  /**
   * A game update can insert main tasks ahead of the player's current one. Tells the server whether the player wants to
   * do the inserted tasks (true) or skip them (false).
   */
  async taskMainSweep(wanted: boolean) {
    const { sweep, newTask } = await SocketClient.it.send(CmdCode.TaskMainSweep, { sweep: wanted });
    GlobalData.player.sweepTaskFlag = sweep;
    if (sweep) {
      this.own.empty(mainType);
      if (newTask) this.own.put([newTask]);
    }
    EventCenter.eventAll(CmdCode.TaskMainSweep);
  }

  // ---- messages from the server

  private onFirstTasks(reply: CmdTaskInfoListRspMsg) {
    this.onTaskList(reply);
    this.startGuide();
  }

  private startGuide() {
    EventCenter.event(NotifyName.GUIDE_TASK_INIT, [this.getTaskInfos(mainType)]);
  }

  private onTaskList(reply: CmdTaskInfoListRspMsg) {
    this.own.put(reply.taskInfo);
    this.own.setTaken(reply.activeRewardInfo);
    EventCenter.eventAll(CmdCode.TaskInfoList, reply);
  }

  private onTasks(message: CmdTaskInfoVoBC) {
    this.own.put(message.taskInfo);
    this.own.put(this.own.empty(mainType).filter(({ state }) => state !== TaskState.Finished));
    EventCenter.eventAll(CmdCode.TaskInfoVobc, message);
  }

  /** Resets the daily tasks and their reward chests at midnight. */
  private onHour(hour: number) {
    if (hour !== 0) return;
    this.own.empty(dailyType);
    this.own.setTaken([{ type: dailyType, activeRewardRefId: [] }]);
    this.requestTaskInfo();
  }

  // ---- income goals and long-term goals

  getMoneyTask() {
    return this.moneyTarget.refId;
  }

  getMoneyProgress() {
    return longToNumber(this.moneyTarget.progress);
  }

  isMakeMoneyTargetTypeRed(targetType: number) {
    return this.statesOfTargets(targetType).includes(TaskState.Achieved);
  }

  /**
   * Returns true if the player has reached all long-term goals (总目标), such as recruiting ten talents (staff members),
   * and has claimed the rewards. Ignores goals that the server hasn't sent.
   */
  isAllMakeMoneyTargetTypeRed() {
    return targetTypes.every((type) => this.statesOfTargets(type).every((state) => state === TaskState.Finished));
  }

  private statesOfTargets(targetType: number): TaskState[] {
    return TargetTaskRefMgr.it.getTargetTypeTaskRefs(targetType).flatMap(({ refId }) => {
      return this.getTaskInfo(targetTask, refId)?.state ?? [];
    });
  }

  async sendDollarRewardInfo() {
    this.onMoneyTarget(await SocketClient.it.send(CmdCode.DollarRewardInfo, {}), CmdCode.DollarRewardInfo);
  }

  async sendDollarRewardTake() {
    const reply = await SocketClient.it.send(CmdCode.DollarRewardTake, {});
    showGains(reply.reward);
    this.onMoneyTarget(reply, CmdCode.DollarRewardTake);
  }

  private onMoneyTarget({ refId, progress }: MoneyTarget, news: PlainNews) {
    this.moneyTarget = { refId, progress };
    EventCenter.eventAll(news);
  }

  // ---- tasks of timed activities

  getActivityTask(activityId: string, type: CmdTaskType) {
    return this.tasksOf(activityId).list(type);
  }

  isActivityTakePhaseReward(activityId: string, type: CmdTaskType, chestId: number) {
    return this.tasksOf(activityId).isTaken(type, chestId);
  }

  private tasksOf(activityId: string): TaskRecords {
    const known = this.activities.get(activityId);
    if (known) return known;
    const tasks = new TaskRecords();
    this.activities.set(activityId, tasks);
    return tasks;
  }

  async sendDyTaskList(type: CmdTaskType[], activityId: string) {
    const reply = await SocketClient.it.send(CmdCode.DynamicTaskInfoList, { type, activityId });
    this.onActivityTaskList(activityId, reply);
  }

  /** Claims the reward of a task. Without `type` and `taskRefId`, claims all rewards for tasks in this activity. */
  async sendDyTaskReward(activityId: string, type?: CmdTaskType, taskRefId?: number) {
    const reply = await SocketClient.it.send(CmdCode.DynamicTaskReward, { activityId, type, taskRefId });
    for (const done of reply.infos) this.tasksOf(activityId).finish(done.type, done.taskRefId);
    const reward = reply.infos.flatMap((done) => done.reward);
    if (reward.length) showGains(reward);
    this.sendNotification(CmdCode.DynamicTaskReward, reply);
    checkPassBadge();
  }

  async sendDyTaskActive(activityId: string, type: CmdTaskType, activeRewardRefId: number) {
    const request = { activityId, type, activeRewardRefId };
    const { activeRewardInfo, reward } = await SocketClient.it.send(CmdCode.DynamicTaskActiveReward, request);
    this.tasksOf(activityId).setTaken([activeRewardInfo]);
    showGains(reward);
    this.sendNotification(CmdCode.DynamicTaskActiveReward);
  }

  private onActivityTaskList(activityId: string, { taskInfo, activeRewardInfo }: CmdDynamicTaskInfoListRspMsg) {
    const tasks = this.tasksOf(activityId);
    // Empties these lists instead of replacing them, because screens hold references to them.
    for (const kind of passKinds) tasks.list(kind).length = 0;
    tasks.put(taskInfo.filter(({ type }) => passKinds.includes(type)));
    tasks.setTaken(activeRewardInfo);
    this.sendNotification(CmdCode.DynamicTaskInfoList);
    checkPassBadge();
  }

  private onActivityTasks({ activityId, taskInfo }: CmdDynamicTaskInfoVoBC) {
    this.tasksOf(activityId).put(taskInfo);
    this.sendNotification(CmdCode.DynamicTaskInfoVobc);
    checkPassBadge();
  }
}

/** Shows the items of a reward, except for points. Several stacks of an item are added up. */
function showReward(reward: readonly CmdItemVO[], isQuiet: boolean) {
  const items: ItemVO[] = [];
  ItemUtils.addItem(
    items,
    ItemUtils.server2itemList(reward).filter(({ itemRefId }) => !points.includes(itemRefId)),
  );
  if (isQuiet) showGainTips(items);
  else showGains(items);
}

/** Updates the battle pass badge after activity tasks have changed, because some of them belong to the battle pass. */
function checkPassBadge() {
  const controller = badgeControllers.get('easyPassCtrl') as (RPBaseCtrl & { checkRedPoint(): void }) | undefined;
  controller?.checkRedPoint();
}
