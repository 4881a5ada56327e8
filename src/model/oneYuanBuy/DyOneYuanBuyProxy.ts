/** State and requests of the small daily packs (一元特惠). Some are free, the others are sold singly or all at once. */
import { NotifyName } from '../../core/defs/NotifyName';
import { EventCenter } from '../../framework/EventCenter';
import { registered } from '../../framework/registered';
import type { CmdItemVO } from '../../gen/proto/item_pb';
import type { CmdDynamicOneYuanBuyRewardBC } from '../../gen/proto/welfare_pb';
import { ViewMgr } from '../../mg/view/common/ViewMgr';
import { CmdCode } from '../../runtime/net/CmdCode';
import { CmdEnumActivityType } from '../../runtime/net/protocol/enums';
import { SocketClient } from '../../runtime/net/SocketClient';
import type { DynamicActivityVO } from '../activity/DynamicActivityVO';
import { PackActivityProxy } from '../activity/PackActivityProxy';
import { showGains } from '../item/showGains';
import { DyOneYuanBuyVO } from './DyOneYuanBuyVO';

/**
 * Keeps a list of pack statuses for each activity and decides from it whether an offer is open.
 * The list is loaded by a request and replaced as a whole; after that, rewards and purchases only
 * mark the packs concerned as taken, in place, so no new list is needed. An offer can depend on
 * another one, which isOpen looks up by its feature ID.
 */
export class DyOneYuanBuyProxy extends PackActivityProxy<DyOneYuanBuyVO> {
  static override readonly NAME = 'DyOneYuanBuyProxy';
  protected override readonly types = [CmdEnumActivityType.OneYuanBuyActivity];

  static get re() {
    return registered(this);
  }

  override onRegister() {
    super.onRegister();
    SocketClient.it.on(CmdCode.DynamicOneYuanBuyRewardBc, this, this.onBought);
  }

  protected override make(activityId: string) {
    return new DyOneYuanBuyVO(activityId);
  }

  protected override request(activityId: string) {
    return this.requestOneYuanBuyInfoList(activityId);
  }

  protected override onRemoved({ activityId, activityType }: DynamicActivityVO) {
    // Without this check, the end of an activity of another type would close the top-up screen
    // too.
    if (!this.types.includes(activityType)) return;
    ViewMgr.it.popByName('RechargeDiamondView');
    this.sendNotification(NotifyName.DyOneYuanBuyRP, activityId);
  }

  // ---- offers of small daily packs

  getDyOneYuanBuyVO(activityId: string) {
    return this.activityMap.get(activityId) ?? null;
  }

  /**
   * Returns true if the player can still buy paid packs of this offer. Some offers become available only when nothing
   * is left to buy in another offer.
   */
  override isOpen(fnId: number): boolean {
    const state = this.getActivityDyOneYuanBuyVO(fnId);
    // Packs that aren't in infoList count as taken, so an offer whose list hasn't arrived is
    // closed. An offer without paid packs is closed as well, because every is true for an empty
    // list.
    if (!state || state.isBuyAll()) return false;
    // The table may hold a number or a string: "71" becomes 71. A missing value becomes NaN, which
    // counts as no condition, just like 0.
    const before = Number(state.config?.uPunlockFnRefid);
    // If the earlier offer can't be found, it doesn't block this one. Otherwise all its paid packs
    // must be taken; free packs don't matter.
    return !before || (this.getActivityDyOneYuanBuyVO(before)?.isBuyAll() ?? true);
  }

  getActivityDyOneYuanBuyVO(fnId: number) {
    return this.findFor(fnId, 'noClose');
  }

  // ---- requests

  async requestOneYuanBuyInfoList(activityId: string) {
    const { oneYuanBuyInfos } = await SocketClient.it.send(CmdCode.DynamicOneYuanBuyInfoList, { activityId });
    // Looked up after the reply, because the activity may have been removed in the meantime. The
    // notifications are sent even then.
    const state = this.activityMap.get(activityId);
    if (state) state.infoList = oneYuanBuyInfos;
    this.sendNotification(CmdCode.DynamicOneYuanBuyInfoList);
    this.sendNotification(NotifyName.DyOneYuanBuyRP, activityId);
  }

  async requestOneYuanBuyReward(activityId: string, refId: number) {
    const { reward } = await SocketClient.it.send(CmdCode.DynamicOneYuanBuyReward, { activityId, refId });
    this.take(activityId, [refId], reward);
    this.sendNotification(CmdCode.DynamicOneYuanBuyReward);
    this.sendNotification(NotifyName.DyOneYuanBuyRP, activityId);
    EventCenter.eventAll(NotifyName.MAIN_CITY_UPDATE_ICON);
  }

  private onBought({ activityId, refId, reward }: CmdDynamicOneYuanBuyRewardBC) {
    // Here refId is already a list, as one purchase can cover several packs.
    this.take(activityId, refId, reward);
    this.sendNotification(CmdCode.DynamicOneYuanBuyRewardBc);
  }

  private take(activityId: string, refIds: readonly number[], reward: CmdItemVO[]) {
    const state = this.activityMap.get(activityId);
    // Marks the packs before the callers send their notifications, so that listeners read the new
    // statuses. The items are shown even if the activity is gone, but then none is marked as a
    // gift.
    state?.setRewardTaken(refIds);
    showGains(reward, { from: { give: state?.give ?? [] } });
  }
}
