/** List entry for an item on the main screen of the item shop. Other features use it for their shops, too. */
import { NodeEvent, type PointerEvent } from '../../../../engine';
import type { CmdShopItemVO } from '../../../../gen/proto/shop_pb';
import { ShopExchangeFixedItemUI } from '../../../../gen/ui/ui/shopExchange/item/ShopExchangeFixedItemUI';
import { ShopExchangeLogic } from '../../../../model/shop/ShopExchangeLogic';
import { type ShopItemRef, ShopItemRefMgr } from '../../../../model/shop/ShopItemRefMgr';
import { callsToBuy, drawRow } from '../../shop/item/ShopSingleItem';

/**
 * Draws one shop item as a list entry and hands taps on its button to `ShopExchangeLogic`.
 * `setData()` keeps the config row for the tap handler, and the sold-out result of `drawRow()`
 * helps to decide whether the red dot shows.
 */
export class ShopExchangeFixedItem extends ShopExchangeFixedItemUI {
  override $varName = 'ShopExchangeFixedItem';
  fromPage = '';
  private ref: ShopItemRef | null = null;

  constructor() {
    super();
    // Reads `ref` at the time of the tap, so a reused cell acts on the item it was given last.
    this.btnExchange.on(NodeEvent.Tap, this, (click: PointerEvent) =>
      ShopExchangeLogic.clickBtnExchange(this.ref, click),
    );
  }

  setData(record: CmdShopItemVO) {
    const row = ShopItemRefMgr.it.getShopItemRefById(record.shopItemRefId);
    // Stored even if no row was found, so the previous item doesn't stay behind the button.
    this.ref = row;
    if (!row) return;
    const soldOut = drawRow(this, this.btnExchange, row, record, this.fromPage);
    this.imgRed.visible = callsToBuy(row, soldOut);
  }
}
