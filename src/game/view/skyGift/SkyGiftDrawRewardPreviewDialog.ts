/**
 * Dialog of the sky gift where the player chooses a reward (wish). They are sure to get it after a certain number of
 * prize draws.
 */
import { hearTaps } from '../../../core/util/listBinding';
import { type Callback, runCallback } from '../../../engine';
import { SkyGiftDrawRewardPreviewDialogUI } from '../../../gen/ui/ui/skyGift/SkyGiftDrawRewardPreviewDialogUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { SkyGiftProxy } from '../../../model/skyGift/SkyGiftProxy';
import { SkyGiftWishItem } from './item/SkyGiftWishItem';

/**
 * Lists the rewards that can be wished for and hands the `refId` of the tapped one to the callback
 * from the screen's arguments. The dialog sends nothing itself: it closes first, then runs the
 * callback, and the opener decides what to do.
 */
declare global {
  interface ScreenArgs {
    SkyGiftDrawRewardPreviewDialog: readonly [activityId: string, chosen: Callback | null];
  }
}

export class SkyGiftDrawRewardPreviewDialog extends BaseMediator<SkyGiftDrawRewardPreviewDialogUI> {
  static override readonly NAME = 'SkyGiftDrawRewardPreviewDialog';
  override readonly layout = SkyGiftDrawRewardPreviewDialogUI;

  override onInitUI() {
    const { list } = this.view;
    const [activityId, chosen] = this.getArgs<'SkyGiftDrawRewardPreviewDialog'>();
    const rows = SkyGiftProxy.re.getSkyGiftActivityVO(activityId)?.getSkyGiftWishRefs();
    // Without data of the activity there is nothing to choose, so the dialog closes before the
    // list is set up.
    if (!rows) return this.autoClose(0);
    list.itemRender = SkyGiftWishItem;
    list.renderHandler = (cell: SkyGiftWishItem, index: number) => cell.setData(rows[index]);
    hearTaps(list, (index) => {
      if (!rows[index]) return;
      // `rows` and `chosen` are local constants, so they can still be used after the dialog is
      // destroyed.
      this.destroy();
      runCallback(chosen, rows[index].refId);
    });
    list.array = [...rows];
  }
}
