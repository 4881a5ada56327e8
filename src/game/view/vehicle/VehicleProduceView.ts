/** Screen where the player makes vehicles (座驾). Each one needs several vehicles of a simpler kind. */
import { eFnId } from '../../../core/defs/eFnId';
import { eItem } from '../../../core/defs/eItem';
import { NotifyName } from '../../../core/defs/NotifyName';
import { VehicleDetailViewType } from '../../../core/defs/VehicleDetailViewType';
import { Lang } from '../../../core/text/Lang';
import { hearTaps } from '../../../core/util/listBinding';
import { MathUtil } from '../../../core/util/MathUtil';
import { NodeEvent, timer } from '../../../engine';
import { EventCenter } from '../../../framework/EventCenter';
import type { Reactions } from '../../../framework/Mediator';
import { VehicleProduceViewUI } from '../../../gen/ui/ui/vehicle/VehicleProduceViewUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { opens } from '../../../mg/view/common/opens';
import { ViewMgr } from '../../../mg/view/common/ViewMgr';
import { UIHelper } from '../../../mg/view/tips/UIHelper';
import { ItemUtils } from '../../../model/item/ItemUtils';
import { ItemVO } from '../../../model/item/ItemVO';
import { VehicleComposeRefMgr } from '../../../model/vehicle/config/VehicleComposeRefMgr';
import { type VehicleRef, VehicleRefMgr } from '../../../model/vehicle/config/VehicleRefMgr';
import { VehicleProxy } from '../../../model/vehicle/VehicleProxy';
import { PathUtil } from '../../../runtime/assets/PathUtil';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { VehicleProduceListItem } from './item/VehicleProduceListItem';

declare global {
  interface ScreenArgs {
    VehicleProduceView: string;
  }
}

/**
 * Keeps the chosen kind, the amount and the total price as shared state, and redraws everything
 * from it. A tap on the list goes through `choose` and `setCount` to `draw`, where `showCost`
 * works out the price that `missing` then checks. `produce` only sends the request; the screen
 * changes when the reply arrives through `reactions`.
 */
export class VehicleProduceView extends BaseMediator<VehicleProduceViewUI> {
  static override readonly NAME = 'VehicleProduceView';
  static override readonly fnId = eFnId.vehicle;
  override readonly layout = VehicleProduceViewUI;

  /** All kinds of vehicles except the simplest, which the player can't make. */
  private rows: VehicleRef[] = [];
  /**
   * Item ID of the chosen kind, or 0 when nothing is chosen. The 0 also decides which of the two
   * boxes `draw` shows.
   */
  private selected = 0;
  private count = 1;
  /**
   * Price of the whole amount, not of one vehicle. It is written by `showCost`, so it is up to
   * date only after that has run for the present `selected` and `count`.
   */
  private coins = 0;

  override onInitUI() {
    const { view } = this;
    view.titleName.text = Lang.Lang.lb53;
    view.imgItem.skin = PathUtil.getItem(eItem.DOLLAR);
    view.btnDec.on(NodeEvent.Tap, this, () => this.setCount(this.count - 1));
    view.btnInc.on(NodeEvent.Tap, this, () => this.setCount(this.count + 1));
    view.btnMax.on(NodeEvent.Tap, this, () => this.setCount(this.most));
    view.btnProduce.on(NodeEvent.Tap, this, this.produce);
    // The quick dialog runs this callback after it has made vehicles, so the selection here moves
    // to something that can still be made.
    opens(view.btnQuick, 'VehicleQuickProduceView', () => [() => this.chooseFirst()]);
    const { ED } = EventCenter;
    ED.on(NotifyName.VEHICLE_SHOW_VEHICLE_DETAIL, this, this.showKind);
    ED.on(NotifyName.ITEM_FREQUENTLY_CHANGED, this, this.showCoins);
    // Dropping the first entry relies on the table starting with the simplest kind. `chooseFirst`
    // relies on the same order.
    this.rows = VehicleRefMgr.it.getAllRefs().slice(1);
    // The list needs `rows`, and `chooseFirst` ends in `draw`, which refreshes the list. The three
    // steps therefore have to stay in this order.
    this.fillList();
    this.chooseFirst();
  }

  override onClose() {
    // The event centre outlives this screen. Without this, the handlers added in `onInitUI` would
    // go on being called for a closed view.
    EventCenter.ED.offAllCaller(this);
    super.onClose();
    EventCenter.eventAll(NotifyName.postCloseVehicleProduceView);
  }

  // ---- notifications

  protected override readonly reactions: Reactions = {
    // Making vehicles starts over with the first kind that can be made, while a plain change of
    // items tries to keep the choice. Both wait for a later call instead of running inside the
    // notification.
    [CmdCode.VehicleCompose]: () => timer.callLater(this, this.chooseFirst),
    [CmdCode.ItemBc]: () => timer.callLater(this, this.onItems),
  };

  /**
   * Keeps the chosen vehicle, and how many to make, when the player's items change. If the player can't make this
   * vehicle any more, selects another one.
   */
  private onItems() {
    // Passing the same count again clamps it to the new limit: if 5 were chosen and the material
    // now allows 3, the amount becomes 3.
    if (VehicleProxy.re.getMaxProduceNum(this.selected)) this.setCount(this.count);
    else this.chooseFirst();
  }

  /**
   * Unselects the vehicle and resets the amount to make when the player comes back from another screen, such as the
   * details of a vehicle.
   */
  override setVisible(isVisible: boolean) {
    super.setVisible(isVisible);
    // `rows` stays empty until `onInitUI` fills it, so a call before that doesn't draw an
    // unprepared list.
    if (!isVisible || !this.rows.length) return;
    // `draw` skips `showCost` when nothing is selected. The price and its label would keep their
    // old values if they weren't reset here by hand.
    [this.selected, this.count, this.coins] = [0, 1, 0];
    this.view.txtMoneyCost.text = '0';
    this.draw();
  }

  private showKind(row: VehicleRef) {
    ViewMgr.it.pushByName('VehicleDetailView', [VehicleDetailViewType.INFO, row]);
  }

  private showCoins() {
    this.view.viewDollar.dataSource = eItem.DOLLAR;
  }

  // ---- chosen vehicle, and how many to make

  private get most() {
    // Never below 1, so that the range in `setCount` can't be empty. A kind that can't be made
    // therefore shows an amount of 1, and `missing` is what stops the request.
    return Math.max(1, VehicleProxy.re.getMaxProduceNum(this.selected));
  }

  /** Selects the simplest vehicle that the player can make now. */
  private chooseFirst() {
    // Takes the first match in list order. If nothing can be made, the earlier choice stays and
    // `draw` greys the button through `missing`.
    const row = this.rows.find(({ id }) => VehicleProxy.re.getMaxProduceNum(id) > 0);
    if (row) this.choose(row.id);
    else this.draw();
  }

  private choose(itemRefId: number) {
    this.selected = itemRefId;
    // A newly chosen kind starts at the largest amount possible, not at 1.
    this.setCount(this.most);
  }

  private setCount(count: number) {
    // The buttons may ask for any number, since the limits are applied here. With a limit of 4,
    // asking for 5 gives 4 and asking for 0 gives 1.
    this.count = Math.max(1, Math.min(count, this.most));
    this.draw();
  }

  // ---- list of vehicles, and costs

  private fillList() {
    const { list } = this.view;
    list.itemRender = VehicleProduceListItem;
    // Reads `selected` and the current stock each time a cell is drawn, so a `refresh` of the list
    // is enough to move the highlight and update what can be made.
    list.renderHandler = (cell: VehicleProduceListItem, index: number) => {
      const row = this.rows[index];
      cell.setData(row);
      cell.showProduceInfo(VehicleProxy.re.getMaxProduceNum(row.id) > 0);
      cell.select(row.id === this.selected);
    };
    hearTaps(list, (index) => {
      // Ignores a tap whose index has no row.
      if (this.rows[index]) this.choose(this.rows[index].id);
    });
    list.array = this.rows;
  }

  private draw() {
    const { emptyBox, produceBox, txtTargetCount, btnProduce, list } = this.view;
    this.showCoins();
    emptyBox.visible = !this.selected;
    produceBox.visible = !!this.selected;
    txtTargetCount.text = String(this.count);
    // Must come before `missing` is read below, because that compares `coins`, which `showCost`
    // sets.
    if (this.selected) this.showCost();
    btnProduce.gray = !!this.missing;
    list.refresh();
  }

  private showCost() {
    const { item, produceItem, txtMoneyCost } = this.view;
    const goods = VehicleComposeRefMgr.it.getVehicleComposeRefById(this.selected)?.consumeGoods;
    const costs = ItemUtils.design2itemList(goods);
    // The recipe mixes coins and material in one list. Coins are taken out for the price label,
    // and the first other item is shown as the material. With 200 coins each and a count of 3,
    // `coins` becomes 600, while the material keeps the number for one vehicle.
    const coins = costs.find(({ itemRefId }) => itemRefId === eItem.DOLLAR)?.count ?? 0;
    const [part] = costs.filter(({ itemRefId }) => itemRefId !== eItem.DOLLAR);
    this.coins = coins * this.count;
    txtMoneyCost.text = MathUtil.brief(this.coins);
    if (part) item.setData(part);
    item.isShowHc(false);
    produceItem.setData(new ItemVO(this.selected));
  }

  // ---- making vehicles

  /** Reason why the player can't make the chosen vehicle, or an empty text if they can. */
  private get missing(): string {
    const { vehicleUnSelectItem, vehicleNoEnoughProduceMaterial } = Lang.languageVehicle;
    // The order decides which reason the player sees: no choice comes first, then too few coins
    // for the whole amount, then too little material.
    if (!this.selected) return vehicleUnSelectItem;
    if (this.coins > ItemUtils.getResItemNum(eItem.DOLLAR)) return Lang.p160;
    return VehicleProxy.re.getMaxProduceNum(this.selected) ? '' : vehicleNoEnoughProduceMaterial;
  }

  private produce() {
    // The button is only greyed, not disabled, so a tap still arrives here and can tell the player
    // the reason.
    if (this.missing) return UIHelper.showTips(this.missing);
    VehicleProxy.re.requestVehicleCompose(this.selected, this.count);
  }
}
