/** Dialog that shows which pets have hatched, with a button to hatch more. */
import { eItem } from '../../../core/defs/eItem';
import { Lang } from '../../../core/text/Lang';
import type { PointerEvent } from '../../../engine';
import type { WishTreeBtnItemUI } from '../../../gen/ui/ui/wishtree/item/WishTreeBtnItemUI';
import { ItemUtils } from '../../../model/item/ItemUtils';
import { PetProxy } from '../../../model/pet/PetProxy';
import { PetUtil } from '../../../model/pet/PetUtil';
import { BeMgr } from '../../../runtime/be/BeMgr';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { WishTreeCostType } from '../../../runtime/net/protocol/enums';
import { DrawAgainDialog } from '../common/dialog/DrawAgainDialog';
import type { RewardArgs } from '../common/dialog/ItemRewardDialog';
import { tellShortage } from './tellShortage';

declare global {
  interface ScreenArgs {
    PetLotteryDetailDialog: RewardArgs;
  }
}

const { FreeSummon, OnceSummon, TenSummon } = WishTreeCostType;
const DRAWS_AT_ONCE = 10;

/**
 * A tap on the button doesn't send the request at once. drawAgain checks the price, notes the kind
 * of draw and destroys the dialog, and finalClose then sends the request.
 */
export class PetLotteryDetailDialog extends DrawAgainDialog {
  static override readonly NAME = 'PetLotteryDetailDialog';

  /**
   * Stays null unless drawAgain has accepted a tap, which is how finalClose tells a repeat draw
   * from a plain close.
   */
  private again: WishTreeCostType | null = null;

  /**
   * The fourth argument marks a single draw. If it is missing, the dialog offers ten draws.
   */
  private get isSingle() {
    return !!this.getArgs<'PetLotteryDetailDialog'>()[3];
  }

  protected override fillStrip(strip: WishTreeBtnItemUI) {
    const isFree = this.isSingle && PetProxy.re.hasPetFreeLottery();
    const { ticket, item } = PetUtil.getLotteryCost(PetUtil.lotteryId, this.isSingle ? OnceSummon : TenSummon);
    // The ticket count is capped at the number of draws: a count of 14 would show as 10 for ten
    // draws and as 1 for a single one.
    const tickets = { ...ticket, count: Math.min(ticket.count, this.isSingle ? 1 : DRAWS_AT_ONCE) };
    strip.lbAgain.text = this.isSingle ? Lang.p846 : Lang.p847;
    // A free draw shows no price. Otherwise one price is shown: tickets if their count isn't 0,
    // else the other item.
    this.showCosts(strip, isFree ? [] : [ticket.count ? tickets : item]);
  }

  protected override drawAgain(event: PointerEvent) {
    const costType = this.isSingle ? (PetProxy.re.hasPetFreeLottery() ? FreeSummon : OnceSummon) : TenSummon;
    const { item } = PetUtil.getLotteryCost(PetUtil.lotteryId, costType);
    // An item count of 0 skips the diamond check. On a shortage the method returns before again is
    // set, so the dialog stays open and nothing is requested.
    if (item.count && ItemUtils.getResItemNum(eItem.DIAMONDS) < item.count) return tellShortage(item, event);
    BeMgr.it.bindCode(event.target, CmdCode.WishTree);
    this.again = costType;
    this.destroy();
  }

  override finalClose() {
    super.finalClose();
    // The comparison with null, rather than a test for truth, keeps a cost type with the value 0
    // from being mistaken for no draw.
    if (this.again !== null) PetProxy.re.requestPetLottery(this.again);
  }
}
