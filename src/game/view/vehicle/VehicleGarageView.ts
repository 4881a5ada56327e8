/**
 * Screen with the player's vehicles (座驾): one tab for vehicles that talents (staff members) drive, one for unused
 * vehicles.
 */
import { eBackgroundMusic } from '../../../core/defs/eBackgroundMusic';
import { eFnId } from '../../../core/defs/eFnId';
import { NotifyName } from '../../../core/defs/NotifyName';
import { VehicleDetailViewType } from '../../../core/defs/VehicleDetailViewType';
import { Lang } from '../../../core/text/Lang';
import { hearTaps } from '../../../core/util/listBinding';
import { MathUtil } from '../../../core/util/MathUtil';
import { NodeEvent, type PointerEvent, timer } from '../../../engine';
import { onAny, type Reactions } from '../../../framework/Mediator';
import { RPMgr } from '../../../framework/RPMgr';
import type { CmdVehicleInfoVO } from '../../../gen/proto/vehicle_pb';
import { VehicleGarageViewUI } from '../../../gen/ui/ui/vehicle/VehicleGarageViewUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { opens } from '../../../mg/view/common/opens';
import { ViewMgr } from '../../../mg/view/common/ViewMgr';
import { UIHelper } from '../../../mg/view/tips/UIHelper';
import { VehicleRefMgr } from '../../../model/vehicle/config/VehicleRefMgr';
import { VehicleProxy } from '../../../model/vehicle/VehicleProxy';
import { VehicleUtil } from '../../../model/vehicle/VehicleUtil';
import { VipProxy } from '../../../model/vip/VipProxy';
import { RPPathMgr } from '../../../redpoint/RPPathMgr';
import { BeMgr } from '../../../runtime/be/BeMgr';
import { BeTransVO } from '../../../runtime/be/BeTransVO';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { VehicleGarageItem } from './item/VehicleGarageItem';

declare global {
  interface ScreenArgs {
    VehicleGarageView: readonly [from?: unknown];
  }
}

/** The player can sell all unused vehicles of these qualities at once. The best qualities are left out. */
const SOLD_ORDERS = [1, 2, 3, 4];
/** Texts for an empty tab page: the first if all vehicles are in use, the second if all are unused. */
const EMPTY = ['座驾都已配给门客', '座驾都还闲着，去门客那里给他们配上吧'];
/**
 * Used both to open the screen and to ask in the reactions whether it is open, so the two can't
 * drift apart.
 */
const PRODUCTION = 'VehicleProduceView';

/**
 * Builds the path of a badge below the vehicle function. For a cell in the list, the vehicle's
 * unique ID is added to the path of Item.
 */
const path = (part: string) => RPPathMgr.p2(RPPathMgr.prePath(eFnId.vehicle), part);

/**
 * The flag showsDriven decides which of two lists is filled and visible. Tabs change it through
 * choose, while notifications run refresh, which draws the same tab again with new data. Tapping a
 * vehicle opens VehicleDetailView, where it can be upgraded.
 */
export class VehicleGarageView extends BaseMediator<VehicleGarageViewUI> {
  static override readonly NAME = 'VehicleGarageView';
  static override readonly fnId = eFnId.vehicle;
  override readonly layout = VehicleGarageViewUI;

  private showsDriven = true;

  /** Keeps the open screen when new arguments arrive, because they only say from which screen the player comes. */
  override shows() {
    return true;
  }

  override onInitUI() {
    const { view } = this;
    view.btnBattle.setTitle(Lang.p929);
    view.btnUnBattle.setTitle(Lang.p930);
    view.btnBattle.on(NodeEvent.Tap, this, () => this.choose(true));
    view.btnUnBattle.on(NodeEvent.Tap, this, () => this.choose(false));
    view.btnAddCapacity.on(NodeEvent.Tap, this, this.addCapacity);
    view.btnSellPet.on(NodeEvent.Tap, this, this.sell);
    opens(view.btnProduce, PRODUCTION, () => VehicleGarageView.NAME);
    RPMgr.setNode(view.btnProduce, path('Produce'));
    RPMgr.setNode(view.btnShop, path('Shop'));
    const { re } = VehicleProxy;
    // Starts on the unused tab only if there are unused vehicles and no driven ones: 3 unused and
    // 0 driven give false. With no vehicles at all, the first condition is true and the driven tab
    // opens.
    this.choose(!re.getVehicleByIsEquip(false).length || re.getVehicleByIsEquip(true).length > 0);
    // choose draws only the tab, so the capacity has to be written separately here.
    this.showCapacity();
    this.setMusic(eBackgroundMusic.vehicle);
  }

  // ---- notifications

  protected override readonly reactions: Reactions = {
    ...onAny(
      [
        CmdCode.VehicleInfoList,
        CmdCode.VehicleLevelUp,
        CmdCode.VehicleSale,
        CmdCode.VehicleCompose,
        CmdCode.VehiclePutOnOrTakeOff,
        CmdCode.VehicleReset,
        CmdCode.VehicleQuickCompose,
        CmdCode.VehicleRefinementConfirm,
        CmdCode.VehicleInscriptionLevelUp,
        CmdCode.VehicleInscriptionEffectLevelUp,
        NotifyName.postCloseVehicleProduceView,
      ],
      () => timer.callLater(this, this.refresh),
    ),
    // While the screen for making vehicles is open, the garage isn't updated. That screen sends a notification when it
    // closes.
    ...onAny([CmdCode.ItemBc, CmdCode.VehicleCreateBc], () => {
      if (!this.facade.hasMediator(PRODUCTION)) timer.callLater(this, this.refresh);
    }),
  };

  /**
   * Leaves showsDriven alone, so the player stays on the chosen tab when a notification comes in.
   */
  private refresh() {
    this.showCapacity();
    this.draw();
  }

  // ---- capacity and list of vehicles

  private showCapacity() {
    // The limit comes from the player's VIP row. Without a row it is shown as 0, as in 12/0.
    const most = VipProxy.re.getVipRef()?.vehicleCapacity ?? 0;
    this.view.txtCapacity.text = `${VehicleProxy.re.getAllVehicle().length}/${most}`;
  }

  /**
   * Sets both buttons, so that exactly one tab is marked, and draws after the flag has changed.
   */
  private choose(showsDriven: boolean) {
    this.showsDriven = showsDriven;
    this.view.btnBattle.selected = showsDriven;
    this.view.btnUnBattle.selected = !showsDriven;
    this.draw();
  }

  private draw() {
    const { onBattleList, list, imgTotal, lblTotal, imgEmpty, lbEmptyTips } = this.view;
    const vehicles = VehicleProxy.re.getVehicleByIsEquip(this.showsDriven).sort(VehicleUtil.sortResult);
    // Each tab has its own list, and the one that isn't in use is hidden, not emptied.
    onBattleList.visible = imgTotal.visible = this.showsDriven;
    list.visible = !this.showsDriven;
    imgEmpty.visible = !vehicles.length;
    // Number turns the flag into an index. An empty driven tab gives 1, the text for vehicles that
    // are all unused; an empty unused tab gives 0. A player without any vehicle gets a third text.
    lbEmptyTips.text = VehicleProxy.re.getAllVehicle().length ? EMPTY[Number(this.showsDriven)] : Lang.p983;
    if (this.showsDriven) {
      const powers = vehicles.map((vehicle) => VehicleUtil.getVehiclePower(vehicle.itemRefId, vehicle));
      // Only the driven vehicles are added up. The sum starts at 0, so an empty tab gets a total
      // of 0.
      lblTotal.text = MathUtil.brief(powers.reduce((sum, power) => sum + power, 0));
    }
    this.fill(vehicles);
  }

  private fill(vehicles: CmdVehicleInfoVO[]) {
    const list = this.showsDriven ? this.view.onBattleList : this.view.list;
    list.itemRender = VehicleGarageItem;
    // This handler and the one for taps look up the index in the array passed to this call. Both
    // are therefore replaced each time the list is filled; older ones would find the vehicles of
    // an earlier drawing.
    list.renderHandler = (cell: VehicleGarageItem, index: number) => {
      const vehicle = vehicles[index];
      const row = VehicleRefMgr.it.getVehicleRefById(vehicle.itemRefId);
      // A vehicle whose kind has no config row leaves its cell as it was.
      if (!row) return;
      cell.setData(row, vehicle);
      cell.showEnhanceInfo();
      cell.setGray(false);
      RPMgr.rebind(cell, RPPathMgr.p2(path('Item'), vehicle.uniqueId));
    };
    hearTaps(list, (index) => {
      // An index without a vehicle or a vehicle without a row opens nothing.
      const row = VehicleRefMgr.it.getVehicleRefById(vehicles[index]?.itemRefId);
      if (row) ViewMgr.it.pushByName('VehicleDetailView', [VehicleDetailViewType.ENHANCE, row, vehicles[index]]);
    });
    // Assigned last, when both handlers already know the new vehicles.
    list.array = vehicles;
  }

  // ---- adding capacity and selling vehicles

  private addCapacity({ target }: PointerEvent) {
    // The capacity depends on the VIP level, so at the highest level there is nothing left to gain
    // and only a tip appears. Otherwise confirming leads to the VIP screen.
    if (VipProxy.re.isMaxVipLevel()) return UIHelper.showTips(Lang.p741);
    BeMgr.it.bindView('CommonAlertDialog', BeTransVO.create(target));
    UIHelper.showConfirmView(`${Lang.p812}？`, () => VipProxy.re.openVipDetailView());
  }

  private sell(click: PointerEvent) {
    const idle = VehicleProxy.re.getAllIdleVehicle();
    const orders = idle.map(({ itemRefId }) => VehicleRefMgr.it.getVehicleRefById(itemRefId)?.order);
    // Counts the unused vehicles for each quality on sale, in the order of SOLD_ORDERS. Qualities
    // 1, 1, 3 and 5 give the counts 2, 0, 1 and 0; the 5 isn't offered. A vehicle without a config
    // row has no quality and isn't counted either.
    const counts = SOLD_ORDERS.map((order) => orders.filter((own) => own === order).length);
    ViewMgr.it.pushFrom(click.target, 'ItemSelectOrderDialog', [
      counts,
      (chosen: number[]) => VehicleProxy.re.handleSellVehicleByOrder(chosen, click),
    ]);
  }
}
