/** The card-flip activity: the stage she is in, the cards that lie open, and its tasks and packs. */
import { DynamicActivityNames } from '../../core/defs/DynamicActivityNames';
import { eItem } from '../../core/defs/eItem';
import { NotifyName } from '../../core/defs/NotifyName';
import { longToNumber } from '../../core/util/longToNumber';
import { BaseProxy } from '../../framework/BaseProxy';
import { EventCenter } from '../../framework/EventCenter';
import { registered } from '../../framework/registered';
import type {
  CmdFlopChargeBC,
  CmdFlopGiftVO,
  CmdFlopInfoRspMsg,
  CmdFlopTaskUpdateBC,
  CmdFlopTaskVO,
} from '../../gen/proto/flop_pb';
import type { CmdItemVO } from '../../gen/proto/item_pb';
import { UIHelper } from '../../mg/view/tips/UIHelper';
import { CmdCode } from '../../runtime/net/CmdCode';
import { CmdEnumActivityType, TaskState } from '../../runtime/net/protocol/enums';
import { SocketClient } from '../../runtime/net/SocketClient';
import { DyActivityUtils } from '../activity/DyActivityUtils';
import { DynamicActivityProxy } from '../activity/DynamicActivityProxy';
import type { DynamicActivityVO } from '../activity/DynamicActivityVO';
import { ItemUtils } from '../item/ItemUtils';
import { GlobalData } from '../player/GlobalData';
import { FlopGiftType } from './flopTables';

const { Flop } = CmdEnumActivityType;

export class FlopProxy extends BaseProxy {
  static override readonly NAME = 'FlopProxy';
  static readonly itemId = eItem.FlopCost;
  static readonly FlopStageRef = 'flopStageRef';
  static readonly FlopRewardRef = 'flopRewardRef';
  static readonly FlopTaskRef = 'flopTaskRef';
  static readonly FlopGiftRef = 'flopGiftRef';

  static get re() {
    return registered(this);
  }

  private activityId = '';
  stageId = 0;
  /** The reward's row of each open card, by its place. */
  readonly flopInfos = new Map<number, number>();
  readonly taskInfos = new Map<number, CmdFlopTaskVO>();
  readonly giftInfos = new Map<number, CmdFlopGiftVO>();
  private days: number[] | null = null;

  override onRegister() {
    SocketClient.it.on(CmdCode.FlopTaskUpdateBc, this, this.onTasks);
    SocketClient.it.on(CmdCode.FlopChargeBc, this, this.onCharged);
    const { ED } = EventCenter;
    ED.on(DynamicActivityNames.ACTIVITY_ADD, this, this.onAdded);
    ED.on(DynamicActivityNames.ACTIVITY_REMOVE, this, this.onRemoved);
    ED.on(NotifyName.MAIN_CITY_UPDATE_ICON, this, (_id?: string, type?: CmdEnumActivityType) => {
      if (type === Flop) this.days = null;
    });
  }

  override getInitReqFns() {
    return { cmdCode: CmdCode.FlopInfo, fn: (reply: CmdFlopInfoRspMsg) => this.take(reply) };
  }

  /** The day's packs and tasks. */
  override async dealOClock() {
    if (this.isOpen()) await this.sendFlopInfo(this.activityId);
  }

  override clear() {
    this.activityId = '';
    this.stageId = 0;
    for (const infos of [this.flopInfos, this.taskInfos, this.giftInfos]) infos.clear();
    this.days = null;
  }

  // ---- what there is

  isOpen() {
    return DynamicActivityProxy.re.activityIsOpenAndGoing(this.activityId);
  }

  getRef<Table extends keyof ActivityTables>(table: Table): ActivityTables[Table][] {
    return [...(DynamicActivityProxy.re.getActivityVO(Flop)?.rows(table) ?? [])];
  }

  get stage() {
    return this.getRef(FlopProxy.FlopStageRef).find(({ refId }) => refId === this.stageId) ?? null;
  }

  getTaskGuage(taskRefId: number) {
    return longToNumber(this.taskInfos.get(taskRefId)?.progress);
  }

  getTaskState(taskRefId: number): TaskState {
    return this.taskInfos.get(taskRefId)?.state ?? TaskState.Accepted;
  }

  isTakeTaskReward(taskRefId: number) {
    return this.getTaskState(taskRefId) === TaskState.Finished;
  }

  getGiftBuyCount(giftId: number) {
    return this.giftInfos.get(giftId)?.buyCountDaily ?? 0;
  }

  /** The activity's days that have tasks. */
  getAllDays(): readonly number[] {
    this.days ??= DyActivityUtils.resetActivityDays(this.getRef(FlopProxy.FlopTaskRef));
    return this.days;
  }

  isDayOpen(day: number) {
    return DyActivityUtils.isDayOpen(day, Flop);
  }

  canTakeDayTaskGift(day: number) {
    const isDone = (taskRefId: number) => this.getTaskState(taskRefId) === TaskState.Achieved;
    return (
      this.isDayOpen(day) && this.getRef(FlopProxy.FlopTaskRef).some((row) => row.days === day && isDone(row.refId))
    );
  }

  hasTaskRed() {
    return this.getAllDays().some((day) => this.canTakeDayTaskGift(day));
  }

  /** A pack waits that costs nothing more. */
  hasGiftRed() {
    const paid = longToNumber(GlobalData.player.cumulativeChargeDaily);
    return this.getRef(FlopProxy.FlopGiftRef).some(({ giftId, type, buyLimit, chargeVipExp }) => {
      const isFree = type === FlopGiftType.Free || (type === FlopGiftType.Recharge && paid >= chargeVipExp);
      return isFree && (!this.giftInfos.has(giftId) || this.getGiftBuyCount(giftId) < buyLimit);
    });
  }

  // ---- requests

  async sendFlopInfo(activityId: string) {
    this.take(await SocketClient.it.send(CmdCode.FlopInfo, { activityId }));
  }

  /** Turns the card at a place of the board, or with -1 one of the server's choice. */
  async sendFlopTakeReward(index: number) {
    const { activityId } = this;
    const { refId, indexMap, reward } = await SocketClient.it.send(CmdCode.FlopTakeReward, { activityId, index });
    // The last card of a stage deals the next one.
    if (refId === this.stageId) for (const card of indexMap) this.flopInfos.set(card.index, card.refId);
    else this.flopInfos.clear();
    this.stageId = refId;
    this.tell(CmdCode.FlopTakeReward, reward);
  }

  async sendFlopTakeGiftReward(giftRefId: number, count: number) {
    const { activityId } = this;
    const request = { activityId, giftRefId, count };
    const { giftInfo, reward } = await SocketClient.it.send(CmdCode.FlopTakeGiftReward, request);
    if (giftInfo) this.giftInfos.set(giftInfo.refId, giftInfo);
    this.tell(CmdCode.FlopTakeGiftReward, reward);
  }

  async sendFlopTakeTaskReward(taskId: number) {
    const { activityId } = this;
    const { taskInfo, reward } = await SocketClient.it.send(CmdCode.FlopTakeTaskReward, { activityId, taskId });
    if (taskInfo) this.taskInfos.set(taskInfo.taskRefId, taskInfo);
    this.tell(CmdCode.FlopTakeTaskReward, reward);
  }

  private tell(code: string, reward: CmdItemVO[]) {
    if (reward.length) UIHelper.showRewardView(ItemUtils.server2itemList(reward));
    this.sendNotification(code);
  }

  // ---- what comes by itself

  private take({ vos: [info] }: CmdFlopInfoRspMsg) {
    if (!info) return;
    this.clear();
    this.activityId = info.activityId;
    this.stageId = info.refId;
    for (const { index, refId } of info.indexMap) this.flopInfos.set(index, refId);
    for (const task of info.taskInfo) this.taskInfos.set(task.taskRefId, task);
    for (const gift of info.giftInfo) this.giftInfos.set(gift.refId, gift);
    this.sendNotification(CmdCode.FlopInfo);
  }

  private onTasks({ taskInfos }: CmdFlopTaskUpdateBC) {
    for (const task of taskInfos) this.taskInfos.set(task.taskRefId, task);
    this.sendNotification(CmdCode.FlopTaskUpdateBc);
  }

  private onCharged({ giftInfo, reward }: CmdFlopChargeBC) {
    if (giftInfo) this.giftInfos.set(giftInfo.refId, giftInfo);
    this.tell(CmdCode.FlopChargeBc, reward);
  }

  /** A new round is asked for at once, so that its badge shows without a new login. */
  private onAdded(activityId: string) {
    if (activityId === this.activityId) {
      this.activityId = '';
      this.sendNotification(NotifyName.FlopAdd);
    }
    if (DynamicActivityProxy.re.getActivityVOById(activityId)?.activityType === Flop) this.sendFlopInfo(activityId);
  }

  private onRemoved({ activityId }: DynamicActivityVO) {
    if (activityId !== this.activityId) return;
    this.activityId = '';
    this.sendNotification(NotifyName.FlopRemove);
  }
}
