/** State and requests of the card flip (妙手翻牌), where players turn cards over to get the rewards behind them. */
import { DynamicActivityNames } from '../../core/defs/DynamicActivityNames';
import { eItem } from '../../core/defs/eItem';
import { NotifyName } from '../../core/defs/NotifyName';
import { EventCenter } from '../../framework/EventCenter';
import { registered } from '../../framework/registered';
import type { CmdFlopChargeBC, CmdFlopInfoRspMsg, CmdFlopTaskUpdateBC } from '../../gen/proto/flop_pb';
import { CmdCode } from '../../runtime/net/CmdCode';
import { CmdEnumActivityType } from '../../runtime/net/protocol/enums';
import { SocketClient } from '../../runtime/net/SocketClient';
import { DayTasksProxy } from '../activity/DayTasksProxy';
import type { DynamicActivityVO } from '../activity/DynamicActivityVO';
import { ItemUtils } from '../item/ItemUtils';
import { FlopState } from './FlopState';

const { Flop } = CmdEnumActivityType;
/** Number of cards in each stage. */
export const CARDS = 20;

export class FlopProxy extends DayTasksProxy<FlopState> {
  static override readonly NAME = 'FlopProxy';
  protected override readonly types = [Flop];
  static readonly itemId = eItem.FlopCost;
  static readonly FlopStageRef = 'flopStageRef';
  static readonly FlopRewardRef = 'flopRewardRef';
  static readonly FlopTaskRef = 'flopTaskRef';
  static readonly FlopGiftRef = 'flopGiftRef';

  static get re() {
    return registered(this);
  }

  protected override get comesAtStart() {
    return true;
  }

  override onRegister() {
    super.onRegister();
    SocketClient.it.on(CmdCode.FlopTaskUpdateBc, this, this.onTasks);
    SocketClient.it.on(CmdCode.FlopChargeBc, this, this.onCharged);
    // An activity that is added under a known ID loses its old state, so turned cards and bought
    // packs don't carry over. If there was no state to delete, no notification is sent.
    EventCenter.ED.on(DynamicActivityNames.ACTIVITY_ADD, this, (activityId: string) => {
      if (this.activityMap.delete(activityId)) this.sendNotification(NotifyName.FlopAdd);
    });
  }

  override getInitReqFns() {
    // Uses the same `take` as `sendFlopInfo`, so data is stored the same way whichever request
    // brought it.
    return { cmdCode: CmdCode.FlopInfo, fn: (reply: CmdFlopInfoRspMsg) => this.take(reply) };
  }

  protected override make(activityId: string) {
    return new FlopState(activityId);
  }

  protected override request(activityId: string) {
    return this.sendFlopInfo(activityId);
  }

  protected override onRemoved({ activityType }: DynamicActivityVO) {
    if (activityType === Flop) this.sendNotification(NotifyName.FlopRemove);
  }

  // ---- cards, tasks and packs

  override isOpen() {
    return !!this.find('isUse');
  }

  get stageId() {
    return this.own?.stageId ?? 0;
  }

  /**
   * Maps the position of each turned card to its `refId`. Cards that are still closed have no
   * entry. Without a loaded state this is a new empty map on each call, so changes must go to
   * `own.cards` instead.
   */
  get flopInfos(): Map<number, number> {
    return this.own?.cards ?? new Map();
  }

  protected override get dayTasks() {
    return this.getRef(FlopProxy.FlopTaskRef);
  }

  get stage() {
    return this.getRef(FlopProxy.FlopStageRef).find(({ refId }) => refId === this.stageId) ?? null;
  }

  /**
   * With 19 cards turned this is true, with 20 it is false. It is also true when no state is
   * loaded, so `hasCardRed` checks `stage` as well.
   */
  get hasClosedCard() {
    return this.flopInfos.size < CARDS;
  }

  /** Returns true if the player can turn a card now. */
  hasCardRed() {
    return this.hasClosedCard && !!this.stage && ItemUtils.isCostEnough(this.stage.cost);
  }

  /** Returns true if the player can get a pack without paying for it. */
  hasGiftRed() {
    return this.getRef(FlopProxy.FlopGiftRef).some((gift) => {
      const { giftId, buyLimit } = gift;
      // A free pack without a record in `gifts` has not been taken yet and counts at once.
      // Otherwise the count must be below the limit: with a `buyLimit` of 2, a count of 1 passes
      // and a count of 2 doesn't.
      return this.isFree(gift) && (!this.own?.gifts.has(giftId) || this.getGiftBuyCount(giftId) < buyLimit);
    });
  }

  // ---- requests

  async sendFlopInfo(activityId: string) {
    this.take(await SocketClient.it.send(CmdCode.FlopInfo, { activityId }));
  }

  /** Turns a card over. `index` is the position of the card, or -1 to let the server choose one. */
  async sendFlopTakeReward(index: number) {
    // Both are read before the request, so the reply changes the state for which the card was
    // turned, even if another activity has become current in the meantime.
    const { own, activityId } = this;
    const { refId, indexMap, reward } = await SocketClient.it.send(CmdCode.FlopTakeReward, { activityId, index });
    if (own) {
      // When the player finds the main reward of a stage, the next stage begins with new cards.
      if (refId === own.stageId) for (const card of indexMap) own.cards.set(card.index, card.refId);
      else own.cards.clear();
      // Must follow the comparison above, which needs the old stage. For example, in stage 3 a
      // reply with `refId` 3 adds its cards to those already turned, while a reply with `refId` 4
      // empties the map, ignores `indexMap` and makes 4 the current stage.
      own.stageId = refId;
    }
    this.announce(CmdCode.FlopTakeReward, reward);
  }

  async sendFlopTakeGiftReward(giftRefId: number, count: number) {
    const { activityId } = this;
    const request = { activityId, giftRefId, count };
    const { giftInfo, reward } = await SocketClient.it.send(CmdCode.FlopTakeGiftReward, request);
    // A reply without `giftInfo` leaves the stored pack as it was, but its reward is still
    // announced.
    if (giftInfo) this.own?.gifts.set(giftInfo.refId, giftInfo);
    this.announce(CmdCode.FlopTakeGiftReward, reward);
  }

  async sendFlopTakeTaskReward(taskId: number) {
    const { activityId } = this;
    const { taskInfo, reward } = await SocketClient.it.send(CmdCode.FlopTakeTaskReward, { activityId, taskId });
    // Uses the same key as `onTasks`, so the claimed task replaces its earlier entry.
    if (taskInfo) this.own?.tasks.set(taskInfo.taskRefId, taskInfo);
    this.announce(CmdCode.FlopTakeTaskReward, reward);
  }

  // ---- messages from the server

  private take({ vos }: CmdFlopInfoRspMsg) {
    for (const info of vos) this.stateOf(info.activityId).take(info);
    if (vos.length) this.sendNotification(CmdCode.FlopInfo);
  }

  private onTasks({ taskInfos }: CmdFlopTaskUpdateBC) {
    // Only the tasks in the message are replaced, and the others keep their progress. They go to
    // the current activity's state, or are dropped if there is none.
    for (const task of taskInfos) this.own?.tasks.set(task.taskRefId, task);
    this.sendNotification(CmdCode.FlopTaskUpdateBc);
  }

  /**
   * Here the pack and its reward arrive in a message from the server, not as the reply to a
   * request from this class. The pack is stored before the announcement, so that listeners read
   * the new purchase count.
   */
  private onCharged({ giftInfo, reward }: CmdFlopChargeBC) {
    if (giftInfo) this.own?.gifts.set(giftInfo.refId, giftInfo);
    this.announce(CmdCode.FlopChargeBc, reward);
  }
}
