/** A stack of an item on a round ground of its quality's colour; a tap opens the item's own screen. */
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

  /** Without one it is hidden. */
  setData(item: ItemVO | undefined) {
    this.item = item;
    this.visible = !!item;
    if (!item) return;
    this.imgQuality.skin = item.qualitySkin;
    showStack(this.imgIcon, this.lbCount, item);
  }
}
