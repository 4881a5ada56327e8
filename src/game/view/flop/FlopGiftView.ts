/**
 * Dialog with packs for the card flip (妙手翻牌), where players turn over cards for rewards. Packs are free, for sale, or
 * rewards for today's payments.
 */
import { GameUtil } from '../../../core/util/GameUtil';
import { onAny } from '../../../framework/Mediator';
import { FlopGiftDialogUI } from '../../../gen/ui/ui/flop/FlopGiftDialogUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { DayGiftType } from '../../../model/activity/dayTaskTables';
import { FlopProxy } from '../../../model/flop/FlopProxy';
import { forSale } from '../../../model/recharge/forSale';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { FlopGiftItem } from './item/FlopGiftItem';

/**
 * Builds the list of packs once, when the dialog opens, and answers later server messages by
 * refreshing the list. The rows are therefore filtered and sorted at opening time, and buying a
 * pack updates its entry without moving it while the player is looking at the list.
 */
export class FlopGiftView extends BaseMediator<FlopGiftDialogUI> {
  static override readonly NAME = 'FlopGiftView';
  override readonly layout = FlopGiftDialogUI;

  override onInitUI() {
    const { re } = FlopProxy;
    const rows = forSale(re.getRef(FlopProxy.FlopGiftRef)).filter(({ type }) => type !== DayGiftType.Hidden);
    // Sorts by type first; the purchase count decides only between packs of the same type, so
    // counts of 2, 0 and 1 come out as 0, 1, 2. Sorting in place is fine here, as `filter` has
    // just made a new array.
    rows.sort((a, b) => a.type - b.type || re.getGiftBuyCount(a.giftId) - re.getGiftBuyCount(b.giftId));
    GameUtil.setList(this.view.list, rows, FlopGiftItem);
  }

  protected override readonly reactions = onAny(
    [CmdCode.FlopTakeGiftReward, CmdCode.FlopChargeBc, CmdCode.FlopInfo, CmdCode.PlayerBc, CmdCode.ProductInfo],
    () => this.view.list.refresh(),
  );
}
