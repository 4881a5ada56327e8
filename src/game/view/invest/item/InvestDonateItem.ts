/**
 * List entry for an item that a guild building needs in the guild war (商会争锋).
 * Its button opens the donation dialog, or the city that produces the item if the player has none.
 */
import { NotifyName } from '../../../../core/defs/NotifyName';
import { Lang } from '../../../../core/text/Lang';
import { NodeEvent, type PointerEvent } from '../../../../engine';
import { AppFacade } from '../../../../framework/AppFacade';
import { InvestDonateItemUI } from '../../../../gen/ui/ui/invest/item/InvestDonateItemUI';
import { ViewMgr } from '../../../../mg/view/common/ViewMgr';
import { InvestProxy } from '../../../../model/invest/InvestProxy';
import { InvestRefMgr } from '../../../../model/invest/InvestRefMgr';
import type { InvestGuildPointRef } from '../../../../model/invest/InvestTables';
import type { ItemVO } from '../../../../model/item/ItemVO';
import { dressButton } from '../../common/dressButton';

/**
 * Merges the notification's payload type into the shared interface; `go` sends a number under this
 * key.
 */
declare global {
  interface NewsBodies {
    /** ID of the city whose details open on the map. */
    [NotifyName.InvestCityLocationOpen]: number;
  }
}

/**
 * Compares what the guild has given so far with the amount needed, and picks the button's look by
 * whether the player's bag holds the item. `setData` stores the building and the item, which `go`
 * needs when the button is tapped, so it must run before the first tap.
 */
export class InvestDonateItem extends InvestDonateItemUI {
  override $varName = 'InvestDonateItem';
  private building!: InvestGuildPointRef;
  private item!: ItemVO;

  constructor() {
    super();
    this.cell.setCustomCountStr('');
    this.btn.on(NodeEvent.Tap, this, this.go);
  }

  setData(building: InvestGuildPointRef, item: ItemVO) {
    this.building = building;
    this.item = item;
    // Counts as 0 as long as there is no data for the building or for this item.
    const given = InvestProxy.re.getGuildPointVO(building.pointId)?.getItemCount(item.itemRefId) ?? 0;
    const isOwned = item.getBagCount() > 0;
    this.lblName.text = item.itemName;
    this.cell.setData(item);
    // With 30 of 120 given the bar stands at 0.25, and with 150 of 120 it stops at 1, although the
    // label still reads 150/120. A needed amount of 0 counts as full, which also avoids a division
    // by zero.
    this.progress.value = item.count ? Math.min(1, given / item.count) : 1;
    this.lblProgress.text = `${given}/${item.count}`;
    if (isOwned) dressButton(this.btn, 'main', Lang.c82);
    else dressButton(this.btn, 'way', Lang.m201);
    this.imgRed.visible = isOwned;
  }

  /**
   * Reads the bag again on each tap, so the choice follows the current count even if the button
   * was drawn earlier.
   */
  private go(event: PointerEvent) {
    const { building: ref, item: itemVO } = this;
    if (itemVO.getBagCount() > 0) return ViewMgr.it.pushFrom(event.target, 'InvestBuildingDonateView', { ref, itemVO });
    // Becomes 0 if no table row links the item to a city; the notification is sent in that case,
    // too.
    const cityId = InvestRefMgr.it.getItemDonateRef(itemVO.itemRefId)?.cityId ?? 0;
    // Both building views are closed before the notification asks for the city's details, so they
    // don't stay open over the map.
    ViewMgr.it.popByName('InvestBuildingMsgView');
    ViewMgr.it.popByName('InvestBuildingView');
    AppFacade.it.sendNotification(NotifyName.InvestCityLocationOpen, cityId);
  }
}
