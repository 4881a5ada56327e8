/**
 * Button on the city screen for triggered packs (机缘礼包), which are offered for a short time, for example after a lost
 * battle. Shows the time until the next pack expires.
 */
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
      // `pushOffer()` waits until the player is back on the city screen, so that the dialog doesn't interrupt them.
      if (this.view.visible) DialogViewManager.ins().pushOffer(DIALOG);
      // If the pack has a `nextRefId`, `LimitGiftProxy` opens the second dialog, so it isn't opened here.
      const isChained = !!LimitGiftRefMgr.it.getLimitGiftRefById(refId)?.nextRefId;
      if (!isChained && LimitGiftProxy.re.getGifts(1).length) DialogViewManager.ins().pushOffer(SECOND_DIALOG);
    },
    ...onAny([CmdCode.LimitGiftBuy, NotifyName.LIMIT_GIFT_REMOVE], () => this.flush()),
    [NotifyName.ITEM_NOT_ENOUGH]: (itemId) => this.askFor(itemId),
  };

  /** Tells the server that the player lacks an item. The server may then offer a pack. */
  private askFor(itemRefId: number) {
    if (LimitGiftRefMgr.it.notEnoughItemRefId.includes(itemRefId))
      LimitGiftProxy.re.sendLimitGiftCheckItemEnoughGiftReq(itemRefId);
  }
}
