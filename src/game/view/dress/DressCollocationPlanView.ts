/** Her outfit plans in a row: to put one on, to name it, and to buy one more. */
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

  /** Runs with the plan that she chooses. */
  setSelectHandler(selected: Callback) {
    this.selected = selected;
  }

  /** The chosen plan's number, -1 without one. */
  getChooseIndex() {
    return this.chooseIndex;
  }

  updateChooseIndex() {
    this.chooseIndex = DressProxy.re.getCollocationPlanIndex() || NONE;
    this.draw();
  }

  resetChooseIndex() {
    this.chooseIndex = NONE;
    this.draw();
  }

  private get plan() {
    return DressProxy.re.getCollocationPlan().find(({ index }) => index === this.chooseIndex);
  }

  private draw() {
    const places = Array.from({ length: GameUtil.getConstantRefNumber('CLOTHING_INDEX_COUNT_LIMIT') }, (_, i) => i + 1);
    const isChosen = (place: number) => place + 1 === this.chooseIndex;
    GameUtil.setSelectableList(this.list, places, DressPlanSlotItem, (place: number) => this.choose(place), isChosen);
    this.inputName.text = this.plan?.name ?? '';
    this.inputName.mouseEnabled = !!this.plan;
  }

  private choose(place: number) {
    this.list.selectedIndex = NONE;
    if (!DressProxy.re.isCollocationPlanOpen(place)) return this.buy(place);
    this.chooseIndex = place + 1;
    this.draw();
    runCallback(this.selected, this.plan);
  }

  /** One after the other. */
  private buy(place: number) {
    const owned = DressProxy.re.getCollocationPlan().length;
    const prices = ActivityCopyPriceRefMgr.it.getActivityCopyPriceRefList();
    const price = prices.findLast(({ type, time }) => type === eActivityCopyPrice.outfitPlan && time <= owned);
    if (place > owned || !price) {
      UIHelper.showTips(Lang.languageDress.dressCollocationPlanNotOpen);
      return;
    }
    const [cost] = ItemUtils.design2itemList(price.cost);
    ViewMgr.it.pushFrom(this.list, 'DressConfirmBuyPlanView', [
      `${cost.count}${cost.itemName}`,
      () => {
        if (ItemUtils.checkAndShowConsumeEnough([cost])) DressProxy.re.requestClothingUnlockIndex();
      },
    ]);
  }

  private async rename() {
    const { plan, chooseIndex } = this;
    const typed = this.inputName.text.trim();
    if (!plan || typed === plan.name) return;
    const { result, msg } = typed ? await InputMgr.msgSecCheck(typed) : { result: false, msg: '' };
    try {
      if (result) await DressProxy.re.requestClothingChangeCustomizeName(chooseIndex, msg);
      else if (typed) UIHelper.showTips(Lang.p536);
    } finally {
      // Whatever was refused, the plan keeps its name.
      if (!this.destroyed) this.draw();
    }
  }

  dispose() {
    this.selected = null;
  }

  protected override onDestroy() {
    EventCenter.ED.offAllCaller(this);
    this.dispose();
    super.onDestroy();
  }
}
