/** The city's icon of the limited gifts: counts down to the end of the first one. */
import { NotifyName } from '../../../../core/defs/NotifyName';
import { onAny, type Reactions } from '../../../../framework/Mediator';
import { LimitGiftIconItemUI } from '../../../../gen/ui/ui/limitGift/item/LimitGiftIconItemUI';
import { DialogViewManager } from '../../../../mg/view/common/DialogViewManager';
import { opens } from '../../../../mg/view/common/opens';
import { SMediator } from '../../../../mg/view/common/SMediator';
import { ViewTipsHelper } from '../../../../mg/view/tips/ViewTipsHelper';
import { LimitGiftProxy } from '../../../../model/limitGift/LimitGiftProxy';
import { LimitGiftRefMgr } from '../../../../model/limitGift/LimitGiftRefMgr';
import { CmdCode } from '../../../../runtime/net/CmdCode';
import { SdkUtils } from '../../../../sdk/SdkUtils';
import { countDown } from '../../common/countDown';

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
    const [gift] = LimitGiftProxy.re.getGifts();
    this.view.visible = !!gift && !SdkUtils.hideRecharge;
    countDown(this.view.txtShowName, gift?.endTime ?? 0, '');
  }

  protected override readonly reactions: Reactions = {
    [CmdCode.LimitGiftBc]: (refId) => {
      this.flush();
      // She may be in the middle of something, and hears of one thing at a time.
      if (this.view.visible) DialogViewManager.ins().pushOffer(DIALOG);
      // A chained one comes up by itself, wherever she is.
      const isChained = !!LimitGiftRefMgr.it.getLimitGiftRefById(refId)?.nextRefId;
      if (!isChained && LimitGiftProxy.re.getGifts(1).length) DialogViewManager.ins().pushOffer(SECOND_DIALOG);
    },
    ...onAny([CmdCode.LimitGiftBuy, NotifyName.LIMIT_GIFT_REMOVE], () => this.flush()),
    [NotifyName.ITEM_NOT_ENOUGH]: (itemId) => this.askFor(itemId),
  };

  private askFor(itemRefId: number) {
    if (LimitGiftRefMgr.it.notEnoughItemRefId.includes(itemRefId))
      LimitGiftProxy.re.sendLimitGiftCheckItemEnoughGiftReq(itemRefId);
  }
}
