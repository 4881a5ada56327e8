/** Bar with the player's saved outfits on the dress-up screen. The player can buy slots for more outfits here. */
import { ActivityCopyPriceRefMgr } from '../../../core/config/ActivityCopyPriceRefMgr';
import { eActivityCopyPrice } from '../../../core/defs/eActivityCopyPrice';
import { Lang } from '../../../core/text/Lang';
import { GameUtil } from '../../../core/util/GameUtil';
import { InputMgr } from '../../../core/util/InputMgr';
import { type Callback, NodeEvent, runCallback } from '../../../engine';
import { EventCenter } from '../../../framework/EventCenter';
import { DressCollocationPlanViewUI } from '../../../gen/ui/ui/dress/DressCollocationPlanViewUI';
import { ViewMgr } from '../../../mg/view/common/ViewMgr';
import { UIHelper } from '../../../mg/view/tips/UIHelper';
import { DressProxy } from '../../../model/dress/DressProxy';
import { ItemUtils } from '../../../model/item/ItemUtils';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { DressPlanSlotItem } from './item/DressPlanSlotItem';

/**
 * Draws one list entry for every outfit slot, locked ones included, and a name field for the
 * selected outfit. A tap goes through `choose`, which either selects an open slot and hands its
 * outfit to the handler, or passes a locked one to `buy`. The outfits themselves stay in
 * `DressProxy`; this view keeps only the number of the selected one. After a change of the
 * selection or news from the server, `draw` rebuilds everything from these two sources.
 */
const NONE = -1;

export class DressCollocationPlanView extends DressCollocationPlanViewUI {
  override $varName = 'DressCollocationPlanView';
  private chooseIndex = NONE;
  private selected: Callback | null = null;

  constructor() {
    super();
    this.inputName.on(NodeEvent.Blur, this, this.rename);
    for (const news of [CmdCode.ClothingUnlockIndex, CmdCode.ClothingChangeCustomizeName])
      EventCenter.ED.on(news, this, this.draw);
  }

  /** `selected` is called with the saved outfit that the player selects. */
  setSelectHandler(selected: Callback) {
    this.selected = selected;
  }

  /** Returns the number of the selected outfit, counted from 1, or -1 if none is selected. */
  getChooseIndex() {
    return this.chooseIndex;
  }

  updateChooseIndex() {
    // An index of 0 from the proxy means no outfit here, because outfits are counted from 1.
    this.chooseIndex = DressProxy.re.getCollocationPlanIndex() || NONE;
    this.draw();
  }

  resetChooseIndex() {
    this.chooseIndex = NONE;
    this.draw();
  }

  /**
   * Looked up afresh on each use, so it follows the proxy's current list. It is undefined while
   * nothing is selected, since no outfit has the number -1.
   */
  private get plan() {
    return DressProxy.re.getCollocationPlan().find(({ index }) => index === this.chooseIndex);
  }

  private draw() {
    const places = Array.from({ length: GameUtil.getConstantRefNumber('CLOTHING_INDEX_COUNT_LIMIT') }, (_, i) => i + 1);
    // `place` is a position in the list, counted from 0, while `chooseIndex` counts from 1: the
    // entry at position 2 is outfit 3.
    const isChosen = (place: number) => place + 1 === this.chooseIndex;
    GameUtil.setSelectableList(this.list, places, DressPlanSlotItem, (place: number) => this.choose(place), isChosen);
    this.inputName.text = this.plan?.name ?? '';
    this.inputName.mouseEnabled = !!this.plan;
  }

  private choose(place: number) {
    // Clears the list's own selection, so that another tap on the same entry counts as a change
    // again. The highlight comes from `isChosen` instead.
    this.list.selectedIndex = NONE;
    if (!DressProxy.re.isCollocationPlanOpen(place)) return this.buy(place);
    this.chooseIndex = place + 1;
    this.draw();
    runCallback(this.selected, this.plan);
  }

  /** Asks whether to buy a slot for one more outfit. Only the first locked slot can be bought. */
  private buy(place: number) {
    const owned = DressProxy.re.getCollocationPlan().length;
    const prices = ActivityCopyPriceRefMgr.it.getActivityCopyPriceRefList();
    // Takes the last price row whose `time` has been reached. With rows for 0, 3 and 5 and 4
    // outfits owned, the row for 3 applies. This relies on rows in ascending order.
    const price = prices.findLast(({ type, time }) => type === eActivityCopyPrice.outfitPlan && time <= owned);
    // With 3 outfits, positions 0 to 2 are open and position 3 can be bought. Position 4 is
    // greater than 3, so it only gets the tip.
    if (place > owned || !price) {
      UIHelper.showTips(Lang.languageDress.dressCollocationPlanNotOpen);
      return;
    }
    const [cost] = ItemUtils.design2itemList(price.cost);
    ViewMgr.it.pushFrom(this.list, 'DressConfirmBuyPlanView', [
      `${cost.count}${cost.itemName}`,
      () => {
        // Checked when the player confirms, not when the dialog opens. The new slot appears once
        // the server's news triggers `draw`.
        if (ItemUtils.checkAndShowConsumeEnough([cost])) DressProxy.re.requestClothingUnlockIndex();
      },
    ]);
  }

  private async rename() {
    // Remembers the outfit before the first wait, so the name still goes to the edited outfit if
    // the player selects another one meanwhile.
    const { plan, chooseIndex } = this;
    const typed = this.inputName.text.trim();
    if (!plan || typed === plan.name) return;
    // An empty name counts as refused without being checked, and the player gets no tip.
    const { result, msg } = typed ? await InputMgr.msgSecCheck(typed) : { result: false, msg: '' };
    try {
      if (result) await DressProxy.re.requestClothingChangeCustomizeName(chooseIndex, msg);
      else if (typed) UIHelper.showTips(Lang.p536);
    } finally {
      // Shows the old name again if the new one was refused.
      if (!this.destroyed) this.draw();
    }
  }

  dispose() {
    this.selected = null;
  }

  protected override onDestroy() {
    // The event centre is shared and outlives this view, so without this step later news would
    // call `draw` on a destroyed view.
    EventCenter.ED.offAllCaller(this);
    this.dispose();
    super.onDestroy();
  }
}
