/** Slot of a prize wheel, with the prize in it. */
import { StringUtil } from '../../../../core/util/StringUtil';
import { NodeEvent, type PointerEvent } from '../../../../engine';
import { LuckyTurnItemUI } from '../../../../gen/ui/ui/luckyTurn/item/LuckyTurnItemUI';
import { ItemUtils } from '../../../../model/item/ItemUtils';
import type { ItemVO } from '../../../../model/item/ItemVO';
import type { WheelPrize } from '../../../../model/luckyTurn/LuckyTurnRefMgr';
import { PathUtil } from '../../../../runtime/assets/PathUtil';

export class LuckyTurnItem extends LuckyTurnItemUI {
  override $varName = 'LuckyTurnItem';
  /**
   * Kept for the tap handler, which shows the details of the prize that is in the slot at that
   * moment. Null or undefined means that the slot is empty.
   */
  private prize: ItemVO | null = null;

  constructor() {
    super();
    this.on(NodeEvent.Tap, this, (event: PointerEvent) => {
      if (this.prize) ItemUtils.showCustomItemDetailWithLog(this.prize, event);
    });
  }

  /** Shows a prize, or hides the slot if it has none. */
  setData(row: WheelPrize | undefined) {
    // Only the first item of the reward is shown. A reward without items gives undefined, which
    // hides the slot just like a missing row.
    [this.prize] = row ? ItemUtils.design2itemList(row.reward) : [null];
    this.visible = !!this.prize;
    // An empty slot keeps its old pictures and text, which nobody sees while it is hidden.
    if (!this.prize || !row) return;
    this.imgQuality.skin = PathUtil.getItemQualityBg(this.prize.order);
    this.imgItem.skin = this.prize.getItemIcon();
    this.lblName.text = StringUtil.brief(this.prize.count);
    this.imgBig.visible = row.bigReward > 0;
  }
}
