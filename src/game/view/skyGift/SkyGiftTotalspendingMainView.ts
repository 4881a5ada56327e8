/** Tab page of the sky gift, a timed activity: rewards for spending diamonds. */
import { eSkyGiftType } from '../../../core/defs/eSkyGiftType';
import { SkyGiftTotalspendingMainViewUI } from '../../../gen/ui/ui/skyGift/SkyGiftTotalspendingMainViewUI';
import { ItemUtils } from '../../../model/item/ItemUtils';
import type { SkyGiftActivityVO } from '../../../model/skyGift/SkyGiftActivityVO';
import { SkyGiftBaseTotalMainView } from './SkyGiftBaseTotalMainView';

/**
 * Adds a large main reward to the task list of the base class. `build` takes it from the table row
 * for this page's `type`, once per opening, since it doesn't depend on the player's progress.
 */
export class SkyGiftTotalspendingMainView extends SkyGiftBaseTotalMainView<SkyGiftTotalspendingMainViewUI> {
  static override readonly NAME: string = 'SkyGiftTotalspendingMainView';
  override readonly layout = SkyGiftTotalspendingMainViewUI;
  protected override readonly type = eSkyGiftType.SkyGiftType2;

  protected override build(state: SkyGiftActivityVO) {
    const { itemBig } = this.view;
    const [item] = ItemUtils.design2itemList(state.getSkyGiftTypeRef(this.type)?.showBigReward);
    // A missing row or an empty reward hides the control, and `setData` is skipped.
    itemBig.visible = !!item;
    if (item) itemBig.setData(item);
  }
}
