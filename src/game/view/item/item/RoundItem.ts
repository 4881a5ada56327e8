/** A stack of an item on a round ground of its quality's colour; a tap opens the item's own screen. */
import { MathUtil } from '../../../../core/util/MathUtil';
import { NodeEvent, type PointerEvent } from '../../../../engine';
import { RoundItemUI } from '../../../../gen/ui/ui/item/item/RoundItemUI';
import { ItemUtils } from '../../../../model/item/ItemUtils';
import type { ItemVO } from '../../../../model/item/ItemVO';

export class RoundItem extends RoundItemUI {
  override $varName = 'RoundItem';
  private item: ItemVO | undefined;

  constructor() {
    super();
    this.on(NodeEvent.Tap, this, (event: PointerEvent) => {
      if (this.item) ItemUtils.showCustomItemDetailWithLog(this.item, event);
    });
  }

  /** Without one it is hidden. */
  setData(item: ItemVO | undefined) {
    this.item = item;
    this.visible = !!item;
    if (!item) return;
    this.imgQuality.skin = item.qualitySkin;
    this.imgIcon.skin = item.getItemIcon();
    this.lbCount.text = MathUtil.brief(item.count);
  }
}
