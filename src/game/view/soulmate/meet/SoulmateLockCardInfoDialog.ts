/** Dialog where the player can buy a soulmate card, to read its story scenes and get its bonuses. */
import { JudgeColor } from '../../../../core/defs/Colors';
import { eFnId } from '../../../../core/defs/eFnId';
import { Lang } from '../../../../core/text/Lang';
import { NodeEvent, type PointerEvent } from '../../../../engine';
import { onAny } from '../../../../framework/Mediator';
import { RPMgr } from '../../../../framework/RPMgr';
import { SoulmateLockCardInfoDialogUI } from '../../../../gen/ui/ui/soulmateMeet/SoulmateLockCardInfoDialogUI';
import { BaseMediator } from '../../../../mg/view/common/BaseMediator';
import { ItemUtils } from '../../../../model/item/ItemUtils';
import { ShopProxy } from '../../../../model/shop/ShopProxy';
import type { SoulmateCardVO } from '../../../../model/soulmate/SoulmateCardVO';
import { CmdCode } from '../../../../runtime/net/CmdCode';
import { rangeLines, showLines } from '../rangeLines';
import { cardPrice } from './cardPrice';

/**
 * Shows a card with its bonuses and price, and sends the purchase request. The card comes from the
 * screen arguments, and its price is looked up again for each redraw and each tap, so no copy can
 * go stale. Changes to the player's items redraw the price part alone.
 */
declare global {
  interface ScreenArgs {
    SoulmateLockCardInfoDialog: SoulmateCardVO;
  }
}

export class SoulmateLockCardInfoDialog extends BaseMediator<SoulmateLockCardInfoDialogUI> {
  static override readonly NAME = 'SoulmateLockCardInfoDialog';
  static override readonly fnId = eFnId.soulmateCard;
  override readonly layout = SoulmateLockCardInfoDialogUI;

  override onInitUI() {
    const { view } = this;
    const { cardRefId, soulmateName, cardRef, cardLevelRef } = this.getArgs<'SoulmateLockCardInfoDialog'>();
    view.card.setData(cardRefId, false);
    view.lbName.text = `${soulmateName}·${cardRef?.name ?? ''}`;
    view.lbDesc.text = cardRef?.desc ?? '';
    // A card without a level row gets an empty list, which also clears whatever the list held
    // before.
    showLines(view.listAttr, cardLevelRef ? rangeLines(cardLevelRef) : []);
    view.btnBuy.on(NodeEvent.Tap, this, this.onBuy);
    this.showPrice();
  }

  /**
   * Keeps the owned amount, its colour and the button up to date when items change while the
   * dialog is open.
   */
  protected override readonly reactions = onAny([CmdCode.ItemBc], () => this.showPrice());

  private showPrice() {
    const { view } = this;
    const price = cardPrice(this.getArgs<'SoulmateLockCardInfoDialog'>().cardRefId)?.price;
    // Without a price this is false, so the button shows no badge and the price labels stay empty.
    const canPay = !!price?.isEnough;
    view.imgPrice.skin = price?.getItemIcon() ?? '';
    view.lbOwned.text = price?.getBriefBagCount() ?? '';
    view.lbOwned.color = JudgeColor(canPay);
    // The slash joins two labels: someone who owns 5 and needs 10 sees 5 followed by /10.
    view.lbPrice.text = price ? `/${price.getBriefCount()}` : '';
    view.btnBuy.label = canPay ? Lang.p625 : Lang.m201;
    RPMgr.setIcon(canPay, view.btnBuy);
  }

  private onBuy(event: PointerEvent) {
    const offer = cardPrice(this.getArgs<'SoulmateLockCardInfoDialog'>().cardRefId);
    if (!offer) return;
    // Too little currency opens the details of the price item, and this dialog stays open behind
    // them.
    if (!offer.price.isEnough) {
      ItemUtils.showCustomItemDetail(offer.price, -1, false, true, null, event);
      return;
    }
    // The dialog closes as soon as the request is sent and does not wait for the result.
    ShopProxy.re.requestShopPurchaseItem(offer.goods.shopId, offer.goods.id);
    this.destroy();
  }
}
