/** Round picture of an item, in the colour of its quality. A tap opens the dialog about the item. */
import { NodeEvent, type PointerEvent } from '../../../../engine';
import { RoundItemUI } from '../../../../gen/ui/ui/item/item/RoundItemUI';
import { ItemUtils } from '../../../../model/item/ItemUtils';
import type { ItemVO } from '../../../../model/item/ItemVO';
import { showStack } from '../../common/component/showStack';

export class RoundItem extends RoundItemUI {
  override $varName = 'RoundItem';
  private item: ItemVO | undefined;

  constructor() {
    super();
    this.on(NodeEvent.Tap, this, (event: PointerEvent) => {
      if (this.item) ItemUtils.showCustomItemDetailWithLog(this.item, event);
    });
  }

  /** Hides the picture if there is no item. */
  setData(item: ItemVO | undefined) {
    this.item = item;
    this.visible = !!item;
    if (!item) return;
    this.imgQuality.skin = item.qualitySkin;
    showStack(this.imgIcon, this.lbCount, item);
  }
}
