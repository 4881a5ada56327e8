/** State and requests of clothing activities (节气华裳): players do tasks to get tokens, and exchange them for a suit. */
import { DynamicActivityNames } from '../../core/defs/DynamicActivityNames';
import { EventCenter } from '../../framework/EventCenter';
import type { PlainNews } from '../../framework/news';
import { registered } from '../../framework/registered';
import type { CmdItemVO } from '../../gen/proto/item_pb';
import type { CmdNormalClothingDirectBuyBC, CmdNormalClothingTaskBC } from '../../gen/proto/normalClothing_pb';
import { badgeControllers } from '../../redpoint/badgeControllers';
import { CmdCode } from '../../runtime/net/CmdCode';
import { CmdEnumActivityType } from '../../runtime/net/protocol/enums';
import { SocketClient } from '../../runtime/net/SocketClient';
import { ActivityStateProxy } from '../activity/ActivityStateProxy';
import type { DynamicActivityVO } from '../activity/DynamicActivityVO';
import { showGains, showGainTips } from '../item/showGains';
import { NormalClothingActivityVO } from './NormalClothingActivityVO';

const { normalClothing } = CmdEnumActivityType;

/**
 * The part of the badge controller that this class calls. The controller is looked up by name and
 * cast to this interface, so the compiler can't notice if its method changes.
 */
interface Badges {
  checkActivityRp(activityId: string): void;
}

/**
 * Each request waits for the server's answer, puts the new data into the activity's state, and
 * then notifies listeners, so that they read fresh values. No request catches errors: if `send`
 * rejects, state and screens stay as they were, and the caller gets the rejection.
 */
export class NormalClothingProxy extends ActivityStateProxy<NormalClothingActivityVO> {
  static override readonly NAME = 'NormalClothingProxy';
  protected override readonly types = [normalClothing];

  static get re() {
    return registered(this);
  }

  override onRegister() {
    const { ACTIVITY_REMOVE, ACTIVITY_REWARDING } = DynamicActivityNames;
    // This listener must be added before that of the base class, which removes the activity's state.
    EventCenter.ED.on(ACTIVITY_REMOVE, this, ({ activityId }: DynamicActivityVO) =>
      this.getActivityVO(activityId)?.removeDyItemVO(),
    );
    super.onRegister();
    // The event passes activity types as separate arguments, so one event can cover several types.
    // It is ignored unless this type is among them.
    EventCenter.ED.on(ACTIVITY_REWARDING, this, (...types: CmdEnumActivityType[]) => {
      if (types.includes(normalClothing)) void this.dealOClock();
    });
    SocketClient.it.on(CmdCode.NormalClothingDirectBuyBc, this, this.onBought);
    SocketClient.it.on(CmdCode.NormalClothingTaskBc, this, this.onTasks);
  }

  protected override make(activityId: string) {
    return new NormalClothingActivityVO(activityId);
  }

  /**
   * The returned promise covers the tasks too, because `requestNormalClothingInfo` waits for them.
   */
  protected override request(activityId: string) {
    return this.requestNormalClothingInfo(activityId);
  }

  /**
   * Removed activities of other types can arrive here as well, hence the check. If the badge
   * controller isn't registered, nothing happens.
   */
  protected override onRemoved({ activityId, activityType }: DynamicActivityVO) {
    if (activityType !== normalClothing) return;
    (badgeControllers.get('normalClothingCtrl') as unknown as Badges | undefined)?.checkActivityRp(activityId);
  }

  // ---- finding an activity

  /**
   * Returns the activity of the current season, which the server lists first. The main screen shows this activity if no
   * other one is chosen.
   */
  findFirstOpenActivity(): NormalClothingActivityVO | null {
    // A `Map` keeps insertion order, so this is the activity whose state was added first. Without
    // activities, `value` is undefined and the result is null.
    return this.activityMap.values().next().value ?? null;
  }

  getActivityVO(activityId: string): NormalClothingActivityVO | null {
    return this.activityMap.get(activityId) ?? null;
  }

  /**
   * The map's keys are activity ids, so finding a feature id takes a search through the states. If
   * two activities share a feature id, the one added first wins.
   */
  override getAcviyityVo(fnId: number): NormalClothingActivityVO | null {
    return [...this.activityMap.values()].find((state) => state.fnId === fnId) ?? null;
  }

  /**
   * Checks only that a state with this feature id exists, not any start or end time.
   */
  activityIsOpen(fnId: number) {
    return !!this.getAcviyityVo(fnId);
  }

  hasTaskTypeRedPoint(activityId: string, type: number) {
    return !!this.getActivityVO(activityId)?.hasTaskTypeRedPoint(type);
  }

  // ---- requests

  async requestNormalClothingInfo(activityId: string) {
    const info = await SocketClient.it.send(CmdCode.NormalClothingInfo, { activityId });
    // The state is looked up after the answer, because the activity may have been removed in the
    // meantime. In that case, listeners aren't notified and the tasks aren't requested.
    const state = this.getActivityVO(activityId);
    if (!state) return;
    state.takeInfo(info);
    this.sendNotification(CmdCode.NormalClothingInfo);
    // Listeners to the notification above run before the tasks of this reload have arrived. A
    // second notification follows for the tasks.
    await this.requestNormalClothingTaskInfo(activityId);
  }

  async requestNormalClothingTaskInfo(activityId: string) {
    const { taskInfos } = await SocketClient.it.send(CmdCode.NormalClothingTaskInfo, { activityId });
    this.getActivityVO(activityId)?.updateTaskData(taskInfos);
    this.sendNotification(CmdCode.NormalClothingTaskInfo);
  }

  async requestNormalClothingBuy(activityId: string, refId: number, count = 1, free = false) {
    const request = { activityId, refId, count, free };
    const { shopItem, reward } = await SocketClient.it.send(CmdCode.NormalClothingBuy, request);
    if (shopItem) this.getActivityVO(activityId)?.updateShopItemData(shopItem);
    this.tell(CmdCode.NormalClothingBuy, reward);
  }

  async requestNormalClothingExchange(activityId: string, refId: number, count = 1) {
    const request = { activityId, refId, count };
    const { exchangeItem, reward } = await SocketClient.it.send(CmdCode.NormalClothingExchange, request);
    if (exchangeItem) this.getActivityVO(activityId)?.updateExchangeData(exchangeItem);
    this.tell(CmdCode.NormalClothingExchange, reward);
  }

  /**
   * Changes nothing in the activity's state: the answer is used only for the reward.
   */
  async requestNormalClothingUse(activityId: string, refId: number, count = 1, all = false) {
    const { reward } = await SocketClient.it.send(CmdCode.NormalClothingUse, { activityId, refId, count, all });
    this.tell(CmdCode.NormalClothingUse, reward);
  }

  async requestNormalClothingTakeRankReward(activityId: string) {
    const { reward } = await SocketClient.it.send(CmdCode.NormalClothingTakeRankReward, { activityId });
    const info = this.getActivityVO(activityId)?.baseInfo;
    // The flag is cleared here because only the reward is read from the answer. If the request
    // fails, this line isn't reached and the reward can still be taken.
    if (info) info.canTakeRankReward = false;
    this.tell(CmdCode.NormalClothingTakeRankReward, reward);
  }

  async requestNormalClothingDirectBuy(activityId: string, refId: number, count = 1) {
    const request = { activityId, refId, count };
    const { directBuyInfo, reward } = await SocketClient.it.send(CmdCode.NormalClothingDirectBuy, request);
    if (directBuyInfo) this.getActivityVO(activityId)?.updateDirectBuyData(directBuyInfo);
    this.tell(CmdCode.NormalClothingDirectBuy, reward);
  }

  async requestNormalClothingTakeTaskReward(activityId: string, refId: number) {
    const request = { activityId, refId };
    const { taskInfo, reward } = await SocketClient.it.send(CmdCode.NormalClothingTakeTaskReward, request);
    if (taskInfo) this.getActivityVO(activityId)?.updateOneTaskData(taskInfo);
    // Shows the reward through `showGainTips` rather than `tell`, even if the list is empty.
    showGainTips(reward);
    this.sendNotification(CmdCode.NormalClothingTakeTaskReward);
  }

  /**
   * Last step of most requests. An empty reward shows nothing, but listeners are still notified.
   */
  private tell(code: PlainNews, reward: CmdItemVO[]) {
    if (reward.length) showGains(reward);
    this.sendNotification(code);
  }

  // ---- pushes

  private onBought({ activityId, directBuyInfo, reward }: CmdNormalClothingDirectBuyBC) {
    if (directBuyInfo) this.getActivityVO(activityId)?.updateDirectBuyData(directBuyInfo);
    this.tell(CmdCode.NormalClothingDirectBuyBc, reward);
  }

  private onTasks({ activityId, taskInfo }: CmdNormalClothingTaskBC) {
    const state = this.getActivityVO(activityId);
    // Updates only the tasks in the push, while `requestNormalClothingTaskInfo` hands over the
    // whole list. Three changed tasks mean three updates but one notification.
    for (const task of taskInfo) state?.updateOneTaskData(task);
    this.sendNotification(CmdCode.NormalClothingTaskBc);
  }
}
