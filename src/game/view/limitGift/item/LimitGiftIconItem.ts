/** The city's icon of the limited gifts: counts down to the end of the first one. */
import { Second } from '../../../../core/defs/Constants';
import { NotifyName } from '../../../../core/defs/NotifyName';
import { TimerUtils } from '../../../../core/util/TimerUtils';
import { timer } from '../../../../engine';
import type { Notification } from '../../../../framework/Notification';
import { LimitGiftIconItemUI } from '../../../../gen/ui/ui/limitGift/item/LimitGiftIconItemUI';
import { DialogViewManager } from '../../../../mg/view/common/DialogViewManager';
import { opens } from '../../../../mg/view/common/opens';
import { SMediator } from '../../../../mg/view/common/SMediator';
import { ViewTipsHelper } from '../../../../mg/view/tips/ViewTipsHelper';
import { LimitGiftProxy } from '../../../../model/limitGift/LimitGiftProxy';
import { LimitGiftRefMgr } from '../../../../model/limitGift/LimitGiftRefMgr';
import { CmdCode } from '../../../../runtime/net/CmdCode';
import { SdkUtils } from '../../../../sdk/SdkUtils';

const [DIALOG, SECOND_DIALOG] = ['LimitGiftDialog', 'LimitGiftDialog1'] as const;

export class LimitGiftIconItem extends LimitGiftIconItemUI {
  constructor() {
    super();
    ViewTipsHelper.regScriptFlush(this, LimitGiftIconScript);
  }
}

export class LimitGiftIconScript extends SMediator<LimitGiftIconItem> {
  static override readonly NAME = 'LimitGiftIconItem';

  override onRegister() {
    opens(this.view, DIALOG);
  }

  override flush() {
    const isShown = !!this.gift && !SdkUtils.hideRecharge;
    this.view.visible = isShown;
    timer.clear(this, this.tick);
    if (!isShown) return;
    this.tick();
    timer.loop(Second, this, this.tick);
  }

  private get gift() {
    return LimitGiftProxy.re.getGifts()[0];
  }

  private tick() {
    const left = (this.gift?.endTime ?? 0) - TimerUtils.serverTime;
    if (left <= 0) timer.clear(this, this.tick);
    this.view.txtShowName.text = TimerUtils.leftTime(Math.max(0, left));
  }

  override listNotificationInterests() {
    return [CmdCode.LimitGiftBc, CmdCode.LimitGiftBuy, NotifyName.LIMIT_GIFT_REMOVE, NotifyName.ITEM_NOT_ENOUGH];
  }

  override handleNotification(notification: Notification) {
    const name = notification.getName();
    if (name === NotifyName.ITEM_NOT_ENOUGH) return this.askFor(notification.getBody<number>());
    this.flush();
    if (name !== CmdCode.LimitGiftBc) return;
    // She may be in the middle of something, and hears of one thing at a time.
    if (this.view.visible) DialogViewManager.ins().pushOffer(DIALOG);
    // A chained one comes up by itself, wherever she is.
    const isChained = !!LimitGiftRefMgr.it.getLimitGiftRefById(notification.getBody<number>())?.nextRefId;
    if (!isChained && LimitGiftProxy.re.getGifts(1).length) DialogViewManager.ins().pushOffer(SECOND_DIALOG);
  }

  private askFor(itemRefId: number) {
    if (LimitGiftRefMgr.it.notEnoughItemRefId.includes(itemRefId))
      LimitGiftProxy.re.sendLimitGiftCheckItemEnoughGiftReq(itemRefId);
  }
}
