/**
 * State and requests of triggered packs (机缘礼包), which are offered for a short time, for example after a lost battle.
 */
import { ELimitCustom } from '../../core/defs/ELimitCustom';
import { NotifyName } from '../../core/defs/NotifyName';
import { TimerUtils } from '../../core/util/TimerUtils';
import { BaseProxy } from '../../framework/BaseProxy';
import { EventCenter } from '../../framework/EventCenter';
import { ExpireTimerProxy } from '../../framework/ExpireTimerProxy';
import { registered } from '../../framework/registered';
import type { CmdLimitGiftBC, CmdLimitGiftInfoRspMsg, CmdLimitGiftVO } from '../../gen/proto/limitGift_pb';
import { DialogViewManager } from '../../mg/view/common/DialogViewManager';
import { ViewMgr } from '../../mg/view/common/ViewMgr';
import { CmdCode } from '../../runtime/net/CmdCode';
import { SocketClient } from '../../runtime/net/SocketClient';
import { ItemUtils } from '../item/ItemUtils';
import { showGains } from '../item/showGains';
import { LimitGiftRefMgr } from './LimitGiftRefMgr';
import { LimitGiftVO } from './LimitGiftVO';

declare global {
  interface NewsBodies {
    [CmdCode.LimitGiftBc]: number;
  }
}

/** Dialog for packs that are offered in a series, one after another. */
const CHAIN = 'LimitGiftDialog1';

export class LimitGiftProxy extends BaseProxy {
  static override readonly NAME = 'LimitGiftProxy';

  static get re() {
    return registered(this);
  }

  private readonly gifts = new Map<number, LimitGiftVO>();

  override onRegister() {
    SocketClient.it.on(CmdCode.LimitGiftBc, this, this.onGift);
    EventCenter.ED.on(NotifyName.LIMIT_GIFT_END, this, this.onEnd);
    EventCenter.ED.on(NotifyName.MAIN_TASK_CLICK, this, this.onMainTask);
  }

  override getInitReqFns() {
    return { cmdCode: CmdCode.LimitGiftInfo, fn: (reply: CmdLimitGiftInfoRspMsg) => this.onInfo(reply) };
  }

  override clear() {
    this.gifts.clear();
  }

  /**
   * Returns the packs that a dialog offers, sorted by when they expire. `showView` is 0 for `LimitGiftDialog` and 1 for
   * `LimitGiftDialog1`.
   */
  getGifts(showView = 0) {
    return [...this.gifts.values()]
      .filter(({ limitGiftRef }) => limitGiftRef?.showView === showView)
      .sort((a, b) => a.endTime - b.endTime);
  }

  // ---- asking the server to offer packs

  /** Asks the server to offer the pack that belongs to a trigger. `code` is a value of `ELimitCustom`. */
  activationGift(code: number) {
    const row = LimitGiftRefMgr.it.getLimitGiftRefs().find(({ custom }) => custom[0] === code);
    if (row) this.sendLimitGiftCheck([row.refId]);
  }

  private onMainTask(taskRefId: number) {
    for (const { refId, custom } of LimitGiftRefMgr.it.getLimitGiftRefs())
      if (custom[0] === ELimitCustom.Custom8 && custom[1] === taskRefId) this.sendLimitGiftCheck([refId]);
  }

  async sendLimitGiftCheck(refId: number[]) {
    await SocketClient.it.send(CmdCode.LimitGiftCheck, { refId });
  }

  async sendLimitGiftCheckItemEnoughGiftReq(itemRefId: number) {
    await SocketClient.it.send(CmdCode.LimitGiftCheckItemEnoughGift, { itemRefId });
  }

  // ---- packs on offer

  async sendLimitGiftBuy(refId: number) {
    const { rewards } = await SocketClient.it.send(CmdCode.LimitGiftBuy, { refId });
    this.gifts.delete(refId);
    showGains(rewards);
    this.sendNotification(CmdCode.LimitGiftBuy);
    EventCenter.eventAll(NotifyName.MAIN_CITY_UPDATE_ICON);
  }

  private onInfo({ gifts }: CmdLimitGiftInfoRspMsg) {
    this.gifts.clear();
    for (const gift of gifts) this.store(gift);
  }

  private store(gift: CmdLimitGiftVO) {
    const record = new LimitGiftVO(gift);
    this.gifts.set(gift.refId, record);
    ExpireTimerProxy.re.add(record.endTime, { name: NotifyName.LIMIT_GIFT_END, body: gift.refId });
    return record;
  }

  private onGift({ gift }: CmdLimitGiftBC) {
    if (!gift) return;
    if (gift.status) return this.onBought(gift.refId);
    const { limitGiftRef: row } = this.store(gift);
    this.sendNotification(CmdCode.LimitGiftBc, gift.refId);
    EventCenter.eventAll(NotifyName.MAIN_CITY_UPDATE_ICON);
    // If the dialog is already open, the notification above has added the pack to it. Otherwise, opens the dialog.
    const dialogs = DialogViewManager.ins();
    const isThere = dialogs.isDialogInWaiting([CHAIN]) || !!ViewMgr.it.getMediator(CHAIN);
    if (row?.nextRefId && !isThere) dialogs.pushWithPriority(1, CHAIN);
  }

  private onBought(refId: number) {
    const gift = this.gifts.get(refId);
    if (!gift) return;
    showGains(ItemUtils.design2itemList(gift.limitGiftRef?.reward));
    this.remove(refId);
  }

  /** Removes a pack when its time is over, unless the server has offered it again in the meantime. */
  private onEnd(refId: number) {
    const gift = this.gifts.get(refId);
    if (gift && gift.endTime <= TimerUtils.serverTime) this.remove(refId);
  }

  private remove(refId: number) {
    this.gifts.delete(refId);
    this.sendNotification(NotifyName.LIMIT_GIFT_REMOVE, refId);
    EventCenter.eventAll(NotifyName.MAIN_CITY_UPDATE_ICON);
  }
}
