/** How much the player owns of one thing, kept current as items come and go. */
import { MathUtil } from '../../../../core/util/MathUtil';
import { EventCenter } from '../../../../framework/EventCenter';
import { ResourceBarUI } from '../../../../gen/ui/ui/mainCity/ResourceBarUI';
import { ItemVO } from '../../../../model/item/ItemVO';
import { CmdCode } from '../../../../runtime/net/CmdCode';

/**
 * Setting `dataSource` to an item id loads the item and redraws its icon and count. Item
 * notifications go through the same setter, so there is only one path that draws.
 */
export class ResourceBar extends ResourceBarUI {
  private item = new ItemVO();

  constructor() {
    super();
    EventCenter.ED.on(CmdCode.ItemBc, this, this.onItems);
  }

  override set dataSource(itemRefId: number) {
    this.item = new ItemVO(itemRefId);
    this.imgItem.skin = this.item.getItemIcon();
    this.lbCount.text = MathUtil.brief(this.item.getBagCount());
  }

  private onItems(changed: readonly number[]) {
    // Assigning the same id again isn't redundant: the setter reads the new count from the bag.
    if (changed.includes(this.item.itemRefId)) this.dataSource = this.item.itemRefId;
  }

  protected override onDestroy() {
    // `EventCenter.ED` outlives the bar and would otherwise keep calling it.
    EventCenter.ED.offAllCaller(this);
  }
}
