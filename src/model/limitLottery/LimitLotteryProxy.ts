/**
 * State and requests of the magpie tree (鹊桥许愿). Players throw rings into it to win clothes, and get rings from tasks
 * and packs.
 */
import { ItemRefMgr } from '../../core/config/ItemRefMgr';
import { eITEM_TYPE } from '../../core/defs/eITEM_TYPE';
import { BaseProxy } from '../../framework/BaseProxy';
import type { PlainNews } from '../../framework/news';
import { registered } from '../../framework/registered';
import type { CmdItemVO } from '../../gen/proto/item_pb';
import type {
  CmdLimitLotteryBuyBC,
  CmdLimitLotteryTaskBC,
  CmdLimitLotteryVipExpChangeBC,
} from '../../gen/proto/limitLottery_pb';
import { DialogViewManager } from '../../mg/view/common/DialogViewManager';
import { CmdCode } from '../../runtime/net/CmdCode';
import { DynamicLotteryTimes } from '../../runtime/net/protocol/enums';
import { SocketClient } from '../../runtime/net/SocketClient';
import { DressViewType } from '../dress/DressViewType';
import { presentDrawn } from '../dress/presentDrawn';
import { ItemUtils } from '../item/ItemUtils';
import type { ItemVO } from '../item/ItemVO';
import { showGains } from '../item/showGains';
import { limitLotteryVO } from './limitLotteryVO';

const RESULT_PRIORITY = 1;

/**
 * Replies and pushes take the same path: the handler first writes the new values into `state` and
 * then sends a notification with the command code. Listeners read the values back through the
 * getters, so a notification sent before the write would make them show old numbers. If a request
 * rejects, the lines after its `await` don't run, and the state stays as it was.
 */
export class LimitLotteryProxy extends BaseProxy {
  static override readonly NAME = 'LimitLotteryProxy';

  static get re() {
    return registered(this);
  }

  /**
   * Created once and only emptied by `clear()`, so an object returned by `getLimitLotteryVO()`
   * stays current.
   */
  private readonly state = new limitLotteryVO();
  private things: ItemVO[] = [];
  private garments: ItemVO[] = [];
  private times: DynamicLotteryTimes | undefined;

  override onRegister() {
    SocketClient.it.on(CmdCode.LimitLotteryTaskBc, this, this.onTasks);
    SocketClient.it.on(CmdCode.LimitLotteryBuyBc, this, this.onBought);
    SocketClient.it.on(CmdCode.LimitLotteryVipExpChangeBc, this, this.onPaid);
  }

  /** Reloads the player's state at midnight, when the free draw and the daily packs become available again. */
  override async dealOClock() {
    const activity = this.state.getDynamicVO();
    // Skips the request if there is no activity or if the player's state was never loaded, since
    // then nothing is out of date.
    if (activity && this.state.isKnown) await this.sendLimitLotteryInfo(activity.activityId);
  }

  /**
   * Also forgets the last draw. Sends no notification, so open views don't learn of it from here.
   */
  override clear() {
    this.state.clear();
    this.things = [];
    this.garments = [];
    this.times = undefined;
  }

  getLimitLotteryVO() {
    return this.state;
  }

  /** Prizes of the last draw that aren't clothes. */
  get reward1() {
    return this.things;
  }

  /** Clothes that the player won in the last draw. */
  get reward2() {
    return this.garments;
  }

  /** How many prizes the player drew at once in the last draw. */
  get lastCostType() {
    return this.times;
  }

  // ---- requests

  async sendLimitLotteryInfo(activityId: string) {
    // `setData()` clears the old state first, so entries that the reply leaves out fall back to
    // their defaults.
    this.state.setData(await SocketClient.it.send(CmdCode.LimitLotteryInfo, { activityId }));
    this.sendNotification(CmdCode.LimitLotteryInfo);
  }

  /** Draws prizes. First shows clothes from the draw one by one (see `presentDrawn()`), then a list of all prizes. */
  async sendLimitLottery(activityId: string, times: DynamicLotteryTimes) {
    const { playerInfo, reward } = await SocketClient.it.send(CmdCode.LimitLottery, { activityId, times });
    this.times = times;
    // Updates the number of used free draws before the notification, so that listeners don't take
    // a used free draw for an available one.
    if (playerInfo) this.state.setCmdLimitLotteryPlayerInfo(playerInfo);
    const items = ItemUtils.server2itemList(reward);
    // An item without a row in the item table doesn't count as clothes and so ends up in `things`.
    const isGarment = ({ itemRefId }: ItemVO) => ItemRefMgr.it.getItemRef(itemRefId)?.type === eITEM_TYPE.clothes;
    this.things = items.filter((item) => !isGarment(item));
    this.garments = items.filter(isGarment);
    const isOne = times === DynamicLotteryTimes.ONE_TIMES;
    presentDrawn(this.garments, DressViewType.LimitLottery, !isOne);
    // The cast keeps the four positions as a tuple, which would otherwise widen to an array of
    // mixed values. `items` holds clothes and other prizes together.
    const result = [items, null, null, isOne] as [ItemVO[], null, null, boolean];
    DialogViewManager.ins().pushWithPriority(RESULT_PRIORITY, 'LimitLotteryDressDetailDialog', result);
    this.sendNotification(CmdCode.LimitLottery);
  }

  async sendLimitLotteryExchange(activityId: string, refId: number, count: number) {
    const request = { activityId, refId, count };
    const { exchangeInfo, reward } = await SocketClient.it.send(CmdCode.LimitLotteryExchange, request);
    // The count from the server replaces the stored one: with 2 stored, a reply of 5 leaves 5, not
    // 7.
    if (exchangeInfo) this.state.setExchangeInfo(exchangeInfo);
    this.tell(CmdCode.LimitLotteryExchange, reward);
  }

  async sendLimitLotteryTaskReward(activityId: string, refId: number) {
    const { task, reward } = await SocketClient.it.send(CmdCode.LimitLotteryTaskReward, { activityId, refId });
    if (task) this.state.setLimitLotteryTask(task);
    this.tell(CmdCode.LimitLotteryTaskReward, reward);
  }

  async sendLimitLotteryBuy(activityId: string, refId: number, count: number) {
    const { gift, reward } = await SocketClient.it.send(CmdCode.LimitLotteryBuy, { activityId, refId, count });
    if (gift) this.state.setLimitLotteryBuy(gift);
    this.tell(CmdCode.LimitLotteryBuy, reward);
  }

  /**
   * Last step of claims, exchanges and purchases. Callers update `state` before it. An empty
   * reward shows no gains, but the notification still goes out.
   */
  private tell(code: PlainNews, reward: CmdItemVO[]) {
    if (reward.length) showGains(reward);
    this.sendNotification(code);
  }

  // ---- pushes from the server

  private onTasks({ tasks }: CmdLimitLotteryTaskBC) {
    // Replaces only the tasks in the push. Others keep their stored state and progress.
    this.state.setLimitLotteryTasks(tasks);
    this.sendNotification(CmdCode.LimitLotteryTaskBc);
  }

  private onBought({ gift, reward }: CmdLimitLotteryBuyBC) {
    if (gift) this.state.setLimitLotteryBuy(gift);
    this.tell(CmdCode.LimitLotteryBuyBc, reward);
  }

  private onPaid({ vipExp }: CmdLimitLotteryVipExpChangeBC) {
    // The pushed value is the new total, not an amount to add.
    this.state.setVipExp(vipExp);
    this.sendNotification(CmdCode.LimitLotteryVipExpChangeBc);
  }
}
