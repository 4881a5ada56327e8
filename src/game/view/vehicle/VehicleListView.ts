/** Dialog where the player chooses a vehicle for a talent (staff member). Unused vehicles are listed first. */
import { CGuideUid } from '../../../core/defs/CGuideUid';
import { eFnId } from '../../../core/defs/eFnId';
import { eGetWay } from '../../../core/defs/eGetWay';
import { Lang } from '../../../core/text/Lang';
import { GameUtil } from '../../../core/util/GameUtil';
import { StringUtil } from '../../../core/util/StringUtil';
import { type Callback, NodeEvent, type PointerEvent, runCallback } from '../../../engine';
import type { CmdVehicleInfoVO } from '../../../gen/proto/vehicle_pb';
import { VehicleListViewUI } from '../../../gen/ui/ui/vehicle/VehicleListViewUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { UIHelper } from '../../../mg/view/tips/UIHelper';
import { UserLocalStore } from '../../../model/player/UserLocalStore';
import { VehicleProxy } from '../../../model/vehicle/VehicleProxy';
import { VehicleUtil } from '../../../model/vehicle/VehicleUtil';
import { BeMgr } from '../../../runtime/be/BeMgr';
import { BeTransVO } from '../../../runtime/be/BeTransVO';
import { ItemFucitem1 } from '../item/item/ItemFucitem1';
import { VehicleListItem } from './item/VehicleListItem';
import { VehicleRowsTitle } from './item/VehicleRowsTitle';
import { showVehicleHead } from './item/vehicleHead';

declare global {
  interface ScreenArgs {
    /**
     * `chosen` receives the `uniqueId` of the picked vehicle and may be null. Any truthy
     * `equipMode` only switches the button text of the rows.
     */
    VehicleListView: readonly [talentRefId: number, chosen: Callback | null, equipMode?: unknown];
  }
}

/**
 * One measure serves both the sorting of the rows and the number that unused vehicles are compared
 * with.
 */
const powerOf = (vehicle: CmdVehicleInfoVO) => VehicleUtil.getVehiclePower(vehicle.itemRefId, vehicle);

/**
 * Rebuilds the whole list from `VehicleProxy` on each `draw`, and hands the picked vehicle back
 * through the `chosen` callback. The dialog sends no request itself, so what happens to the
 * vehicle is up to the screen that opened it.
 */
export class VehicleListView extends BaseMediator<VehicleListViewUI> {
  static override readonly NAME = 'VehicleListView';
  static override readonly fnId = eFnId.vehicle;
  override readonly layout = VehicleListViewUI;

  override onInitUI() {
    GameUtil.setList(this.view.listChannel, [eGetWay.Bargain], ItemFucitem1);
    this.view.boxAll.on(NodeEvent.Tap, this, this.switchAll);
    this.draw();
  }

  override onReopen() {
    this.draw();
  }

  /**
   * Read from the arguments on each use rather than stored, so `onReopen` only has to call `draw`.
   */
  private get talentRefId() {
    return this.getArgs<'VehicleListView'>()[0];
  }

  private switchAll() {
    // The stored setting is the single source: `draw` reads it back for both the check mark and
    // the list, which keeps the two in step.
    UserLocalStore.setVehicleSelect(!UserLocalStore.getVehicleSelect());
    this.draw();
  }

  // ---- list of vehicles

  private draw() {
    const { boxInfo, lblTip, imgCheck, panel, imgEmpty, boxRows } = this.view;
    const own = VehicleProxy.re.getVehicleInfoByTalentId(this.talentRefId);
    boxInfo.visible = !!own;
    lblTip.visible = !own;
    if (own) {
      showVehicleHead(this.view, own);
      this.view.txtOwner.text = Lang.Lang.lb38 + VehicleUtil.getOwnerName(own.talentRefId);
    }
    const showsAll = UserLocalStore.getVehicleSelect();
    imgCheck.selected = showsAll;
    const vehicles = this.candidates(showsAll);
    panel.visible = vehicles.length > 0;
    imgEmpty.visible = !vehicles.length;
    // Old rows must go first, because `addRows` only appends and a second `draw` would otherwise
    // list the vehicles twice.
    boxRows.destroyChildren();
    // Only unused vehicles get the power of the talent's present vehicle. It is undefined when the
    // talent has none.
    this.addRows(
      vehicles.filter(({ talentRefId }) => !talentRefId),
      own && powerOf(own),
    );
    // Filtering keeps the order of `candidates`, so each of the two groups still runs from strong
    // to weak. The title appears only if its group has rows.
    const driven = vehicles.filter(({ talentRefId }) => talentRefId);
    if (driven.length) boxRows.addChild(new VehicleRowsTitle('其他门客的座驾'));
    this.addRows(driven);
    panel.scrollTo(0, 0);
  }

  /** Returns the vehicles that the player can choose, the strongest first. */
  private candidates(showsAll: boolean) {
    const { re } = VehicleProxy;
    const vehicles = showsAll ? re.getVehicleList(this.talentRefId) : re.getUnclaimedVehicleList();
    // Works out each power once before sorting, since the comparison runs many times. With powers
    // 300 for `a` and 500 for `b` the result is 200, which puts `b` first.
    const powers = new Map(vehicles.map((vehicle) => [vehicle, powerOf(vehicle)]));
    return vehicles.sort((a, b) => (powers.get(b) ?? 0) - (powers.get(a) ?? 0));
  }

  private addRows(vehicles: readonly CmdVehicleInfoVO[], power?: number) {
    const [, , equipMode] = this.getArgs<'VehicleListView'>();
    for (const vehicle of vehicles) {
      const row = this.view.boxRows.addChild(new VehicleListItem());
      row.setData(vehicle, power);
      row.lbBtnName.text = equipMode ? Lang.p803 : Lang.p802;
      row.on(NodeEvent.Tap, this, (event: PointerEvent) => this.choose(vehicle, event));
    }
  }

  // ---- choosing a vehicle

  private choose({ uniqueId }: CmdVehicleInfoVO, { target }: PointerEvent) {
    // The callback is read before the dialog is destroyed and run after it, so a screen that it
    // opens or redraws no longer has this dialog on top.
    const choose = () => {
      const [, chosen] = this.getArgs<'VehicleListView'>();
      this.destroy();
      runCallback(chosen, uniqueId);
    };
    // A vehicle without an owner is chosen at once. For one that somebody drives, `choose` is
    // passed on to a confirmation that names the owner.
    const owner = VehicleProxy.re.getVehicleOwner(uniqueId);
    if (!owner) return choose();
    BeMgr.it.bindView('CommonAlertDialog', BeTransVO.create(target));
    UIHelper.showConfirmView(`${StringUtil.format(Lang.p813, owner.ref.name)}？`, choose);
  }

  override collectGuideNode() {
    // Passed as a function because `draw` destroys and recreates the rows, so a node stored here
    // would soon be stale.
    this.setGuideUI(CGuideUid.uid84, () => this.view.boxRows.children[0]);
  }
}
