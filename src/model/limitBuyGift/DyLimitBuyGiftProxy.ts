/**
 * State and requests of limited packs (限购礼包), which each player can buy only a few times. Some packs give their reward
 * every day for some days.
 */
import { NotifyName } from '../../core/defs/NotifyName';
import type { PlainNews } from '../../framework/news';
import { registered } from '../../framework/registered';
import type {
  CmdLimitBuyGiftActivityBuyBC,
  CmdLimitBuyGiftActivityBuyRspMsg,
  CmdLimitBuyGiftActivityInfoRspMsg,
} from '../../gen/proto/limitBuyGift_pb';
import { CmdCode } from '../../runtime/net/CmdCode';
import { CmdEnumActivityType } from '../../runtime/net/protocol/enums';
import { SocketClient } from '../../runtime/net/SocketClient';
import type { DynamicActivityVO } from '../activity/DynamicActivityVO';
import { PackActivityProxy } from '../activity/PackActivityProxy';
import { showGains } from '../item/showGains';
import { DyLimitBuyGiftVO } from './DyLimitBuyGiftVO';

/**
 * The fields that `take` needs. Replies to purchases, replies to daily claims and pushed purchases
 * all provide them.
 */
type Bought = Pick<CmdLimitBuyGiftActivityBuyRspMsg, 'activityId' | 'giftInfo' | 'dayInfo' | 'reward'>;

/**
 * Keeps one `DyLimitBuyGiftVO` for each activity id, since several of these activities can exist
 * side by side. Full lists arrive through `store`, changes to a single pack through `take`.
 */
export class DyLimitBuyGiftProxy extends PackActivityProxy<DyLimitBuyGiftVO> {
  static override readonly NAME = 'DyLimitBuyGiftProxy';
  protected override readonly types = [CmdEnumActivityType.LimitBuyGiftActivity];

  static get re() {
    return registered(this);
  }

  protected override get comesAtStart() {
    return true;
  }

  override onRegister() {
    super.onRegister();
    SocketClient.it.on(CmdCode.LimitBuyGiftActivityBuyBc, this, this.onBought);
  }

  override getInitReqFns() {
    return {
      cmdCode: CmdCode.LimitBuyGiftActivityInfo,
      // Stores the same kind of reply as `sendLimitBuyGiftInfo`, but sends no notifications.
      fn: (reply: CmdLimitBuyGiftActivityInfoRspMsg) => this.store(reply),
    };
  }

  protected override make(activityId: string) {
    return new DyLimitBuyGiftVO(activityId);
  }

  protected override request(activityId: string) {
    return this.sendLimitBuyGiftInfo(activityId);
  }

  protected override onRemoved({ activityId, activityType }: DynamicActivityVO) {
    // The event also reports activities of other kinds, which must not trigger an update here.
    if (this.types.includes(activityType)) this.sendNotification(NotifyName.DyLimitBuyGiftRP, activityId);
  }

  // ---- activities with limited packs

  getDyLimitBuyGiftVO(activityId: string) {
    return this.activityMap.get(activityId) ?? null;
  }

  override isOpen(fnId: number) {
    return !!this.getActivityDyDyLimitBuyGiftVO(fnId);
  }

  getActivityDyDyLimitBuyGiftVO(fnId: number) {
    return this.findFor(fnId, 'noClose');
  }

  // ---- requests

  async sendLimitBuyGiftInfo(activityId: string) {
    // One reply can contain several activities, and `store` saves each of them. The notification
    // below names only the requested one.
    this.store(await SocketClient.it.send(CmdCode.LimitBuyGiftActivityInfo, { activityId }));
    this.tell(CmdCode.LimitBuyGiftActivityInfo, activityId);
  }

  async sendLimitBuyGiftBuy({ activityId }: DyLimitBuyGiftVO, refId: number, buyCount: number) {
    const reply = await SocketClient.it.send(CmdCode.LimitBuyGiftActivityBuy, { activityId, refId, buyCount });
    this.take(CmdCode.LimitBuyGiftActivityBuy, reply);
  }

  async sendLimitBuyGiftActivityDayReward(state: DyLimitBuyGiftVO, refId: number) {
    const { activityId } = state;
    const reply = await SocketClient.it.send(CmdCode.LimitBuyGiftActivityDayReward, { activityId, refId });
    this.take(CmdCode.LimitBuyGiftActivityDayReward, reply);
    // This check must come after `take`, which merges the new `buyTime` into the state. With three
    // reward days, the first two claims leave `buyTime` set and nothing more happens. After the
    // third it is 0, so the data of all activities is requested again. These requests aren't
    // awaited, so the method can finish before their replies arrive.
    if (state.getCanNewBuy(refId)) for (const id of this.activityIds) this.sendLimitBuyGiftInfo(id);
  }

  private onBought(push: CmdLimitBuyGiftActivityBuyBC) {
    this.take(CmdCode.LimitBuyGiftActivityBuyBc, push);
  }

  private take(code: PlainNews, { activityId, giftInfo, dayInfo, reward }: Bought) {
    // If the activity is unknown, only the merge is skipped: the reward is still shown and
    // listeners are still notified. If `giftInfo` or `dayInfo` is missing, that part of the state
    // keeps its old value.
    this.activityMap.get(activityId)?.merge(giftInfo, dayInfo);
    if (reward.length) showGains(reward);
    this.tell(code, activityId);
  }

  /**
   * Sends two notifications: the first tells which message arrived, the second tells which
   * activity changed. Call it after the state has been updated, because listeners may read it
   * immediately.
   */
  private tell(code: PlainNews, activityId: string) {
    this.sendNotification(code);
    this.sendNotification(NotifyName.DyLimitBuyGiftRP, activityId);
  }

  /**
   * Replaces both lists of each activity in the reply, unlike `merge`, which changes the entry of
   * one pack. Activities that aren't in the reply keep their data.
   */
  private store({ vos }: CmdLimitBuyGiftActivityInfoRspMsg) {
    for (const { activityId, giftInfo, dayInfo } of vos) {
      const state = this.stateOf(activityId);
      state.infoList = giftInfo;
      state.dayInfoList = dayInfo;
    }
  }
}
