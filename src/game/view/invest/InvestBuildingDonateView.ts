/** Dialog where the player chooses how many pieces of an item to donate to a guild building in the guild war (商会争锋). */
import { eFnId } from '../../../core/defs/eFnId';
import { Lang } from '../../../core/text/Lang';
import { NodeEvent } from '../../../engine';
import { InvestBuildingDonateViewUI } from '../../../gen/ui/ui/invest/InvestBuildingDonateViewUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { InvestProxy } from '../../../model/invest/InvestProxy';
import { InvestRefMgr } from '../../../model/invest/InvestRefMgr';
import type { InvestGuildPointRef } from '../../../model/invest/InvestTables';
import type { ItemVO } from '../../../model/item/ItemVO';

/**
 * Lets the player set a count with the slider or the buttons, and sends the donation. Every change
 * goes through `set`, which keeps the count within what the player owns and updates the slider and
 * both labels together. `donate` then sends the stored count and closes the dialog without waiting
 * for the reply.
 */
declare global {
  interface ScreenArgs {
    InvestBuildingDonateView: { ref: InvestGuildPointRef; itemVO: ItemVO };
  }
}

export class InvestBuildingDonateView extends BaseMediator<InvestBuildingDonateViewUI> {
  static override readonly NAME = 'InvestBuildingDonateView';
  static override readonly fnId = eFnId.Invest;
  override readonly layout = InvestBuildingDonateViewUI;

  private count = 0;

  private get item() {
    return this.getArgs<'InvestBuildingDonateView'>().itemVO;
  }

  override onInitUI() {
    const { view, item } = this;
    const owned = item.getBagCount();
    view.cell.setCustomCountStr('');
    view.cell.setData(item);
    view.lblName.text = item.itemName;
    view.lblBagNum.text = `${Lang.c81}:${owned}`;
    view.slider.min = 0;
    view.slider.max = owned;
    // `set` writes the slider's value itself. The comparison stops a handler call with the count
    // already stored from starting another round.
    view.slider.changeHandler = (value: number) => value !== this.count && this.set(value);
    view.btnDel.on(NodeEvent.Tap, this, () => this.set(this.count - 1));
    view.btnAdd.on(NodeEvent.Tap, this, () => this.set(this.count + 1));
    view.btnMax.on(NodeEvent.Tap, this, () => this.set(this.item.getBagCount()));
    view.btn.on(NodeEvent.Tap, this, this.donate);
    // Starts at one piece, or at 0 if the player owns none.
    this.set(Math.min(1, owned));
  }

  private set(count: number) {
    const { view, item } = this;
    // Rounds first, then limits to the bag: with 5 owned, 2.6 becomes 3, 6 becomes 5 and -1
    // becomes 0. So the buttons needn't check the ends themselves.
    this.count = Math.max(0, Math.min(item.getBagCount(), Math.round(count)));
    view.slider.value = this.count;
    view.lblCount.text = `${Lang.c82}:${this.count}`;
    // An item without a donation entry counts as 0 score. At 20 score each, 3 pieces show +60.
    const score = InvestRefMgr.it.getItemDonateRef(item.itemRefId)?.personalScore ?? 0;
    view.lblAddValue.text = `${Lang.c76}+${score * this.count}`;
  }

  private donate() {
    // With a count of 0 nothing is sent and the dialog stays open.
    if (!this.count) return;
    const { ref, itemVO } = this.getArgs<'InvestBuildingDonateView'>();
    void InvestProxy.re.sendInvestDonate(ref.pointId, itemVO.itemRefId, this.count);
    this.destroy();
  }
}
