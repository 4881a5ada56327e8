/** Dialog that shows the rewards of a draw at the wish tree (许愿树). Its buttons draw again or open the wardrobe. */
import { ItemRefMgr } from '../../../core/config/ItemRefMgr';
import { NotifyName } from '../../../core/defs/NotifyName';
import { WishType } from '../../../core/defs/WishType';
import { Lang } from '../../../core/text/Lang';
import { Compare } from '../../../core/util/Compare';
import { NodeEvent, type PointerEvent } from '../../../engine';
import { EventCenter } from '../../../framework/EventCenter';
import type { WishTreeBtnItemUI } from '../../../gen/ui/ui/wishtree/item/WishTreeBtnItemUI';
import type { Reward } from '../../../mg/view/tips/rewards';
import { DressUtil } from '../../../model/dress/DressUtil';
import type { ItemVO } from '../../../model/item/ItemVO';
import { PoolInfoRefMgr } from '../../../model/lottery/PoolInfoRefMgr';
import { WishTreeLogic } from '../../../model/wishTree/WishTreeLogic';
import { WishTreeProxy } from '../../../model/wishTree/WishTreeProxy';
import { WishTreeCostType } from '../../../runtime/net/protocol/enums';
import { DrawAgainDialog } from '../common/dialog/DrawAgainDialog';

/**
 * Adapts the shared draw-again dialog to the wish tree by overriding its sorting, its button strip
 * and its repeat draw. The arguments tell which pool the rewards came from and whether it was a
 * draw of ten. fillStrip passes that pool to the dialog's own WishTreeLogic, which then supplies
 * the costs and later performs the draw.
 */
declare global {
  interface ScreenArgs {
    WishTreeDressDetailDialog: [items: Reward[], close: null, poolRefId: number, isTen: boolean];
  }
}

const { OnceSummon, TenSummon } = WishTreeCostType;
/**
 * The order is negated to put the highest first, and equal items follow by id. Items 20, 31 and 30
 * with orders 3, 5 and 5 become 30, 31, 20. An item without a configuration row counts as order 0.
 */
const finestFirst = Compare.start(({ itemRefId }: ItemVO) => -(ItemRefMgr.it.getItemRef(itemRefId)?.order ?? 0))
  .then(({ itemRefId }) => itemRefId)
  .end();

export class WishTreeDressDetailDialog extends DrawAgainDialog {
  static override readonly NAME = 'WishTreeDressDetailDialog';

  private readonly logic = new WishTreeLogic();

  /**
   * The tuple is read by position, so a change to ScreenArgs has to be matched in fillStrip and
   * drawAgain.
   */
  private get asked() {
    return this.getArgs<'WishTreeDressDetailDialog'>();
  }

  protected override get origin() {
    return {};
  }

  override sortItem() {
    const [first, ...others] = this.items;
    // The first item keeps its place whatever its order, and only the rest are sorted. An empty
    // list is left alone.
    if (first) this.items = [first, ...others.sort(finestFirst)];
  }

  protected override fillStrip(strip: WishTreeBtnItemUI) {
    const [, , poolRefId, isTen] = this.asked;
    strip.boxOther.visible = true;
    strip.btnDress.on(NodeEvent.Tap, this, () => DressUtil.openDressMainView(WishTreeDressDetailDialog.NAME));
    strip.boxAgain.visible = poolRefId !== WishType.CARD;
    // Has to come before isFree and costOf are read, as both work on the pool set here.
    this.logic.setData(PoolInfoRefMgr.it.getPoolInfoRefById(poolRefId), WishTreeProxy.re.getFreeTime(poolRefId));
    strip.lbAgain.text = isTen ? Lang.p847 : Lang.p846;
    // Only a single draw can be free. It then shows an empty cost list, while a draw of ten shows
    // its price even when a free draw is due.
    const isFree = !isTen && this.logic.isFree;
    this.showCosts(strip, isFree ? [] : this.logic.costOf(isTen ? TenSummon : OnceSummon));
  }

  /**
   * Relies on the pool that fillStrip gave to logic, and repeats the same kind of draw, ten or
   * one.
   */
  protected override drawAgain(event: PointerEvent) {
    const [, , , isTen] = this.asked;
    if (isTen) this.logic.wishTen(event);
    else this.logic.wishOne(event);
    this.destroy();
  }

  override finalClose() {
    EventCenter.eventAll(NotifyName.DIALOG_CLOSE, WishTreeDressDetailDialog.NAME);
  }
}
