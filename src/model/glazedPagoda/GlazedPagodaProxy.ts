/**
 * State and requests of the glazed pagoda (琉璃宝塔), a lottery with several floors. Players win all prizes of a floor to
 * reach the next one.
 */
import { eItem } from '../../core/defs/eItem';
import { registered } from '../../framework/registered';
import type {
  CmdGlazedPagodaGiftVO,
  CmdGlazedPagodaInfoRspMsg,
  CmdGlazedPagodaSummonRspMsg,
  CmdGlazedPagodaTaskUpdateBC,
  CmdGlazedPagodaTaskVO,
} from '../../gen/proto/glazedPagoda_pb';
import { CmdCode } from '../../runtime/net/CmdCode';
import { CmdEnumActivityType } from '../../runtime/net/protocol/enums';
import { SocketClient } from '../../runtime/net/SocketClient';
import { ActivityState } from '../activity/ActivityState';
import { DayTasksProxy } from '../activity/DayTasksProxy';
import type { DayGiftRef } from '../activity/dayTaskTables';
import { ItemUtils } from '../item/ItemUtils';
import { showGains } from '../item/showGains';

declare global {
  interface NewsBodies {
    /**
     * The draw notification carries the server's whole reply, so listeners can read the drawn
     * reward from it. The other notifications of this proxy are sent without a body.
     */
    [CmdCode.GlazedPagodaSummon]: CmdGlazedPagodaSummonRspMsg;
  }
}

const { GlazedPagoda } = CmdEnumActivityType;

/** The player's progress in one activity round of the glazed pagoda, a lottery with several floors. */
class Pagoda extends ActivityState {
  /** Floor that the player has reached. */
  layer = 0;
  /** Rewards that the player has drawn. */
  rewardRefId: number[] = [];
  /**
   * Keyed by `taskRefId`, so a newer record of a task replaces the older one.
   */
  readonly tasks = new Map<number, CmdGlazedPagodaTaskVO>();
  readonly gifts = new Map<number, CmdGlazedPagodaGiftVO>();

  take({ layer, rewardRefId, taskInfos, gifts }: CmdGlazedPagodaInfoRspMsg) {
    this.layer = layer;
    // Copied because `sendSummon` appends to this list later, and the array in the reply should
    // stay as it came.
    this.rewardRefId = [...rewardRefId];
    // The reply holds the full list of tasks, so the old ones go first. Otherwise a task that the
    // server no longer lists would remain.
    this.tasks.clear();
    for (const task of taskInfos) this.tasks.set(task.taskRefId, task);
    for (const gift of gifts) this.gifts.set(gift.giftId, gift);
  }
}

export class GlazedPagodaProxy extends DayTasksProxy<Pagoda> {
  static override readonly NAME = 'GlazedPagodaProxy';
  protected override readonly types = [GlazedPagoda];
  static readonly itemId = eItem.XiangNang;
  static readonly glazedPagodaRewardRef = 'glazedPagodaRewardRef';
  static readonly glazedPagodaCostRef = 'glazedPagodaCostRef';
  static readonly glazedPagodaTaskRef = 'glazedPagodaTaskRef';
  static readonly glazedPagodaGiftRef = 'glazedPagodaGiftRef';

  static get re() {
    return registered(this);
  }

  override onRegister() {
    super.onRegister();
    SocketClient.it.on(CmdCode.GlazedPagodaTaskUpdateBc, this, this.onTasks);
  }

  protected override make(activityId: string) {
    return new Pagoda(activityId);
  }

  protected override request(activityId: string) {
    return this.sendInfo(activityId);
  }

  // ---- current floor, price and packs

  get layer() {
    // Gives 0 while there is no state for the round. Floors start at 1, so 0 matches no floor.
    return this.own?.layer ?? 0;
  }

  get rewardRefId(): readonly number[] {
    return this.own?.rewardRefId ?? [];
  }

  protected override get dayTasks() {
    return this.getRef(GlazedPagodaProxy.glazedPagodaTaskRef);
  }

  getRewardRefsByLayer(layer: number) {
    return this.getRef(GlazedPagodaProxy.glazedPagodaRewardRef).filter((row) => row.layer === layer);
  }

  /** Price of the next draw. Null if the player has drawn all rewards. */
  get price() {
    // The row's `refId` is the floor number: on floor 3, the price comes from the row with `refId`
    // 3. If the floor has no row, the price is null, so callers must check for that before they
    // offer a draw.
    const row = this.getRef(GlazedPagodaProxy.glazedPagodaCostRef).find(({ refId }) => refId === this.layer);
    return row ? ItemUtils.design2itemList(row.cost)[0] : null;
  }

  /** Returns true if the player can get the pack today without paying for it. */
  canTakeGift(gift: DayGiftRef) {
    // With a `buyLimit` of 1, a free pack qualifies at 0 purchases and stops at 1, because 1 < 1
    // is false. A pack that isn't free fails the first test, whatever its count.
    return this.isFree(gift) && this.getGiftBuyCount(gift.giftId) < gift.buyLimit;
  }

  hasGiftRed() {
    return this.getRef(GlazedPagodaProxy.glazedPagodaGiftRef).some((gift) => this.canTakeGift(gift));
  }

  // ---- requests

  async sendInfo(activityId: string) {
    const reply = await SocketClient.it.send(CmdCode.GlazedPagodaInfo, { activityId });
    // A reply without an activity ID changes no state, but the notification below still goes out.
    if (reply.activityId) this.stateOf(reply.activityId).take(reply);
    this.sendNotification(CmdCode.GlazedPagodaInfo);
  }

  async sendSummon() {
    // Both are read before the wait, so the result is stored in the round for which the draw was
    // requested, even if another round has become current by the time the reply arrives.
    const { own, activityId } = this;
    const reply = await SocketClient.it.send(CmdCode.GlazedPagodaSummon, { activityId });
    if (own) {
      // The floor comes from the reply and isn't worked out here, so the server decides when the
      // player moves up. State changes before the notification, so listeners that read `layer` or
      // `price` already see the new floor.
      own.layer = reply.layer;
      own.rewardRefId.push(reply.summonRefId);
    }
    this.sendNotification(CmdCode.GlazedPagodaSummon, reply);
  }

  async sendBuyGift(giftId: number, count: number) {
    const { activityId } = this;
    const { gift, reward } = await SocketClient.it.send(CmdCode.GlazedPagodaBuyGift, { activityId, giftId, count });
    // Only the bought pack's record is replaced. Without one in the reply, the stored packs stay
    // as they are, but the gains are still shown.
    if (gift) this.own?.gifts.set(gift.giftId, gift);
    showGains(reward);
    this.sendNotification(CmdCode.GlazedPagodaBuyGift);
  }

  async sendTakeTask(taskRefId: number) {
    const { activityId } = this;
    const reply = await SocketClient.it.send(CmdCode.GlazedPagodaTakeTaskReward, { activityId, taskRefId });
    if (reply.taskInfo) this.own?.tasks.set(taskRefId, reply.taskInfo);
    showGains(reply.reward);
    this.sendNotification(CmdCode.GlazedPagodaTakeTaskReward);
  }

  /**
   * Merges the tasks from the message into the map and keeps the rest, unlike `take`, which starts
   * from an empty map.
   */
  private onTasks({ taskInfos }: CmdGlazedPagodaTaskUpdateBC) {
    for (const task of taskInfos) this.own?.tasks.set(task.taskRefId, task);
    this.sendNotification(CmdCode.GlazedPagodaTaskUpdateBc);
  }
}
