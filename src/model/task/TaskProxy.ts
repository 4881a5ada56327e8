/** The player's tasks of every kind with their point chests, and every request that claims something for them. */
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

/** The task screens show these by themselves. */
const points: readonly number[] = [eItem.DAILY_POINT, eItem.ACHIEVEMENT_POINT];
/** Rewards of these float by, those of others have a dialog. */
const quietKinds: readonly CmdTaskType[] = [dailyType, achievementType, mainType, identityTask];
/** The staff's recruiting shows these in its own way. */
const recruitKinds: readonly CmdTaskType[] = [CmdTaskType.talentType, CmdTaskType.guildType];
const passKinds: readonly CmdTaskType[] = [CmdTaskType.dynamicEasyPassDaily, CmdTaskType.dynamicEasyPassWeekly];
const targetTypes = [1, 2, 3, 4, 5];

/** The current make-money target. */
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

  // ---- what there is

  /** The live list. */
  getTaskInfoList(type: CmdTaskType) {
    return this.own.list(type);
  }

  getTaskInfos(type: CmdTaskType) {
    return [...this.own.list(type)];
  }

  getTaskInfo(type: CmdTaskType, refId: number) {
    return this.own.find(type, refId);
  }

  /** The one that the player is at. */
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

  /** Whether a task can be claimed. */
  hasTaskReward(type: CmdTaskType) {
    const rows = type === dailyType ? this.getDailyTaskRefs() : this.getAchieveTaskRefs();
    const done = this.own.list(type).filter(({ state }) => state === TaskState.Achieved);
    return done.some(({ taskRefId }) => rows.some(({ id }) => id === taskRefId));
  }

  /** Whether a task or a chest can be claimed. */
  hasReward(type: CmdTaskType) {
    return this.hasTaskReward(type) || this.hasChest(type);
  }

  private hasChest(type: CmdTaskType) {
    return this.getPhaseRewardRefs(type).some(({ activeRewardRefId, needActive }) => {
      return !this.isTakePhaseReward(type, activeRewardRefId) && ItemUtils.isCostEnough(needActive);
    });
  }

  /** Opens the main task's dialog over the city once there is something to claim in it. */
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

  /** Until the answer is in, there are no tasks of these kinds. */
  async requestTaskInfoByType(type: CmdTaskType[]) {
    const before = type.flatMap((kind) => this.own.empty(kind));
    try {
      this.onTaskList(await SocketClient.it.send(CmdCode.TaskInfoList, { type }));
    } catch (refusal) {
      // What the server told meanwhile is newer.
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

  /** Claims all of a kind that can be claimed. */
  async taskOnceReward(type: CmdTaskType) {
    const reply = await SocketClient.it.send(CmdCode.TaskOnceReward, { type });
    showReward(reply.reward, reply.type !== mainType);
    this.own.finish(reply.type, reply.taskRefId);
    this.own.setTaken([reply.activeRewardInfo]);
    EventCenter.eventAll(CmdCode.TaskOnceReward, reply);
  }

  /** Opens a point chest. */
  async taskActiveReward(type: CmdTaskType, activeRewardRefId: number) {
    const reply = await SocketClient.it.send(CmdCode.TaskActiveReward, { type, activeRewardRefId });
    showReward(reply.reward, reply.activeRewardInfo?.type !== achievementType);
    this.own.setTaken([reply.activeRewardInfo]);
    EventCenter.eventAll(CmdCode.TaskActiveReward, reply);
  }

  /** The player's answer to main tasks that were put in before hers: whether she wants to do them. */
  async taskMainSweep(wanted: boolean) {
    const { sweep, newTask } = await SocketClient.it.send(CmdCode.TaskMainSweep, { sweep: wanted });
    GlobalData.player.sweepTaskFlag = sweep;
    if (sweep) {
      this.own.empty(mainType);
      if (newTask) this.own.put([newTask]);
    }
    EventCenter.eventAll(CmdCode.TaskMainSweep);
  }

  // ---- what the server sends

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

  /** Midnight brings new tasks and empties their chests. */
  private onHour(hour: number) {
    if (hour !== 0) return;
    this.own.empty(dailyType);
    this.own.setTaken([{ type: dailyType, activeRewardRefId: [] }]);
    this.requestTaskInfo();
  }

  // ---- make-money targets

  getMoneyTask() {
    return this.moneyTarget.refId;
  }

  getMoneyProgress() {
    return longToNumber(this.moneyTarget.progress);
  }

  isMakeMoneyTargetTypeRed(targetType: number) {
    return this.statesOfTargets(targetType).includes(TaskState.Achieved);
  }

  /** Whether no target of any kind is left; those without a record don't count. */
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

  // ---- tasks of activities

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

  /** The activity alone claims all that can be claimed in it. */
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
    // Screens hold these lists.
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

/** Without the points; what several tasks bring of a thing is shown as one. */
function showReward(reward: readonly CmdItemVO[], isQuiet: boolean) {
  const items: ItemVO[] = [];
  ItemUtils.addItem(
    items,
    ItemUtils.server2itemList(reward).filter(({ itemRefId }) => !points.includes(itemRefId)),
  );
  if (isQuiet) showGainTips(items);
  else showGains(items);
}

/** The pass's badge follows its tasks at once. */
function checkPassBadge() {
  const controller = badgeControllers.get('easyPassCtrl') as (RPBaseCtrl & { checkRedPoint(): void }) | undefined;
  controller?.checkRedPoint();
}
