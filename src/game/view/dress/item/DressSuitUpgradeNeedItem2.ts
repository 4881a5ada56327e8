/**
 * List entry for a material that the player gets by taking clothes apart. A tap shows where else this material is
 * found.
 */
import { eITEM_SHOW_DIALOG_TYPE } from '../../../../core/defs/eITEM_SHOW_DIALOG_TYPE';
import { NodeEvent, type PointerEvent } from '../../../../engine';
import { DressSuitUpgradeNeedItem2UI } from '../../../../gen/ui/ui/dress/item/DressSuitUpgradeNeedItem2UI';
import type { ItemVO } from '../../../../model/item/ItemVO';
import { showCustomItemDetail } from '../../../../model/item/itemDetails';

export class DressSuitUpgradeNeedItem2 extends DressSuitUpgradeNeedItem2UI {
  override $varName = 'DressSuitUpgradeNeedItem2';
  private item: ItemVO | null = null;

  constructor() {
    super();
    this.on(NodeEvent.Tap, this, (event: PointerEvent) => {
      showCustomItemDetail(this.item, eITEM_SHOW_DIALOG_TYPE.curr, true, true, 'DressSuitUpgradeView', event);
    });
  }

  setData(item: ItemVO) {
    this.item = item;
    this.imgIcon.skin = item.getItemIcon();
    this.lbName.text = item.itemName;
  }
}
