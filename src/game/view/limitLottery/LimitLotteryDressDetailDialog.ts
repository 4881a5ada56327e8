/**
 * Dialog with the prizes that the player has won by throwing rings into the magpie tree (鹊桥许愿). Buttons draw more
 * prizes or open the wardrobe.
 */
import { NotifyName } from '../../../core/defs/NotifyName';
import { Lang } from '../../../core/text/Lang';
import { NodeEvent, type PointerEvent } from '../../../engine';
import { EventCenter } from '../../../framework/EventCenter';
import type { WishTreeBtnItemUI } from '../../../gen/ui/ui/wishtree/item/WishTreeBtnItemUI';
import type { Reward } from '../../../mg/view/tips/rewards';
import { DressUtil } from '../../../model/dress/DressUtil';
import { DynamicLotteryTimes } from '../../../runtime/net/protocol/enums';
import { DrawAgainDialog } from '../common/dialog/DrawAgainDialog';
import { drawRings, getCost, isFree } from './drawRings';

/**
 * Turns the result of a draw into an offer to draw again. The fourth screen argument, `isOne`,
 * tells whether one ring or ten were thrown, and `times` derives the label, the price and the next
 * request from it. `drawAgain()` closes this dialog first and then hands over to `drawRings()`,
 * which checks the activity and the price again.
 */
declare global {
  interface ScreenArgs {
    LimitLotteryDressDetailDialog: [items: Reward[], close: null, origin: null, isOne: boolean];
  }
}

export class LimitLotteryDressDetailDialog extends DrawAgainDialog {
  static override readonly NAME = 'LimitLotteryDressDetailDialog';

  private get times() {
    const [, , , isOne] = this.getArgs<'LimitLotteryDressDetailDialog'>();
    return isOne ? DynamicLotteryTimes.ONE_TIMES : DynamicLotteryTimes.TEN_TIMES;
  }

  protected override fillStrip(strip: WishTreeBtnItemUI) {
    const { times } = this;
    strip.boxOther.visible = true;
    strip.btnDress.on(NodeEvent.Tap, this, () => DressUtil.openDressMainView(LimitLotteryDressDetailDialog.NAME));
    strip.lbAgain.text = times === DynamicLotteryTimes.ONE_TIMES ? Lang.p846 : Lang.p847;
    // A free draw gets an empty list, so no price is shown. Ten draws always get a price, because
    // `isFree()` is false for them.
    const costs = isFree(times) ? [] : getCost(times);
    this.showCosts(
      strip,
      costs.map(({ itemRefId: id, count }) => ({ id, count })),
    );
  }

  protected override drawAgain(event: PointerEvent) {
    // Reads `times` while the dialog still exists, since it comes from the dialog's arguments.
    // `drawRings()` gets no animation here, so the request follows directly once the price is
    // accepted.
    const { times } = this;
    this.destroy();
    drawRings(times, event);
  }

  override finalClose() {
    EventCenter.eventAll(NotifyName.DIALOG_CLOSE, LimitLotteryDressDetailDialog.NAME);
  }
}
