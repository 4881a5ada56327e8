/** Dialog that lists all rewards that players can win in the lucky draw. */
import { GameUtil } from '../../../core/util/GameUtil';
import { LuckyDrawRewardPreviewDialogUI } from '../../../gen/ui/ui/luckyDraw/LuckyDrawRewardPreviewDialogUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { LuckyDrawProxy } from '../../../model/luckyDraw/LuckyDrawProxy';
import { LuckyDrawPrizeItem } from './item/LuckyDrawPrizeItem';

/**
 * The argument is the id of the activity, which the screen of the lucky draw passes when it opens
 * this dialog.
 */
declare global {
  interface ScreenArgs {
    LuckyDrawRewardPreviewDialog: string;
  }
}

export class LuckyDrawRewardPreviewDialog extends BaseMediator<LuckyDrawRewardPreviewDialogUI> {
  static override readonly NAME = 'LuckyDrawRewardPreviewDialog';
  override readonly layout = LuckyDrawRewardPreviewDialogUI;

  override onInitUI() {
    const state = LuckyDrawProxy.re.getLuckyDrawActivityVO(this.getArgs<'LuckyDrawRewardPreviewDialog'>());
    // The spread gives the list an array of its own, so the one held by the config stays
    // untouched. If the activity isn't found, the list is empty.
    GameUtil.setList(this.view.list, [...(state?.getLuckyDrawLotteryRefs() ?? [])], LuckyDrawPrizeItem);
  }
}
