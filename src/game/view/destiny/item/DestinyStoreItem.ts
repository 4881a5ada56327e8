/** List entry for a whole suit that is sold on the destiny screen (天命). */
import { Lang } from '../../../../core/text/Lang';
import { NodeEvent } from '../../../../engine';
import { DestinyStoreItemUI } from '../../../../gen/ui/ui/destiny/item/DestinyStoreItemUI';
import { UIHelper } from '../../../../mg/view/tips/UIHelper';
import { DestinyProxy } from '../../../../model/destiny/DestinyProxy';
import type { DestinyStoreRef } from '../../../../model/destiny/DestinyRefMgr';
import { DressUtil } from '../../../../model/dress/DressUtil';
import { ItemUtils } from '../../../../model/item/ItemUtils';
import { DressSuitDetailPartItem } from '../../dress/item/DressSuitDetailPartItem';
import { priceOf, suitOf } from '../destinyGoods';

/**
 * Shows a suit with its pieces and price, and handles its purchase. `setData` stores the row that
 * the sold-out check, the detail view and the purchase all read, so it must run before any of
 * them. A purchase only sends a request. The button turns grey when the entry is next drawn with
 * the new count.
 */
export class DestinyStoreItem extends DestinyStoreItemUI {
  override $varName = 'DestinyStoreItem';
  private row!: DestinyStoreRef;

  constructor() {
    super();
    this.btnBuy.on(NodeEvent.Tap, this, this.buy);
    // The row is read at the moment of the tap, so a reused entry opens the suit that it currently
    // shows.
    this.btnView.on(NodeEvent.Tap, this, () =>
      DressUtil.openDressSuitDetailView(this.row.clothingSuitRefId, 'DestinyStoreItem'),
    );
  }

  private get isSoldOut() {
    const { refId, count } = this.row;
    // Missing data counts as no purchase. With a limit of 1, the check is 0 >= 1 before the
    // purchase and 1 >= 1 after it, which means sold out.
    return (DestinyProxy.re.getDestinyVO()?.storesDict.get(refId)?.count ?? 0) >= count;
  }

  setData(row: DestinyStoreRef) {
    this.row = row;
    const suit = suitOf(row.clothingSuitRefId);
    this.lbName.text = suit?.name ?? '';
    this.imgBg.skin = `single/destiny/${row.imgBg}`;
    const pieces = suit?.clothingRefIds ?? [];
    this.listClothes.itemRender = DressSuitDetailPartItem;
    // Set before the array, so that the handler is in place when the list draws the pieces.
    this.listClothes.renderHandler = (cell: DressSuitDetailPartItem, index: number) =>
      cell.setData(pieces[index], true);
    // The list receives a copy, so changes to its array cannot reach the suit's own data.
    this.listClothes.array = [...pieces];
    this.btnBuy.label = priceOf(row.cost);
    this.btnBuy.gray = this.isSoldOut;
  }

  private buy() {
    // A grey button still reacts to taps, so the limit is checked again here and explained with a
    // tip.
    if (this.isSoldOut) return UIHelper.showTips(Lang.x212);
    if (!ItemUtils.checkAndShowConsumeEnoughWithLog(this.row.cost)) return;
    DestinyProxy.re.sendDestinyStoreBuyReqMsg(this.row.refId);
  }
}
