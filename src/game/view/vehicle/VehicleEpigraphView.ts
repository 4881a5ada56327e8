/** Screen where the player upgrades the inscriptions (铭刻) on a vehicle's parts to raise the vehicle's attributes. */
import { eFnId } from '../../../core/defs/eFnId';
import { eItem } from '../../../core/defs/eItem';
import { NotifyName } from '../../../core/defs/NotifyName';
import type { VehicleDetailViewType } from '../../../core/defs/VehicleDetailViewType';
import { Lang } from '../../../core/text/Lang';
import { MathUtil } from '../../../core/util/MathUtil';
import { StringUtil } from '../../../core/util/StringUtil';
import { NodeEvent, type PointerEvent, timer } from '../../../engine';
import { onAny } from '../../../framework/Mediator';
import { RPMgr } from '../../../framework/RPMgr';
import type { CmdVehicleInfoVO } from '../../../gen/proto/vehicle_pb';
import { VehicleEpigraphViewUI } from '../../../gen/ui/ui/vehicle/VehicleEpigraphViewUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { opens } from '../../../mg/view/common/opens';
import { ItemUtils } from '../../../model/item/ItemUtils';
import { RPTalentPath } from '../../../model/talent/RPTalentPath';
import { VehicleInscriptionLevelRefMgr } from '../../../model/vehicle/config/VehicleInscriptionLevelRefMgr';
import { type VehicleRef, VehicleRefMgr } from '../../../model/vehicle/config/VehicleRefMgr';
import { VehicleProxy } from '../../../model/vehicle/VehicleProxy';
import { VehicleUtil } from '../../../model/vehicle/VehicleUtil';
import { RPPathMgr } from '../../../redpoint/RPPathMgr';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { VehicleEpigraphItem } from './item/VehicleEpigraphItem';
import { showVehiclePlate } from './vehiclePlate';

declare global {
  interface ScreenArgs {
    VehicleEpigraphView: readonly [type: VehicleDetailViewType, row: VehicleRef, vehicle: CmdVehicleInfoVO];
  }
}

/**
 * The arguments or the arrows set the row and the vehicle, and update draws the screen from them.
 * A tap on a part's button sends a request, and the redraw follows when a notification arrives. On
 * closing, the screen tells VehicleDetailView to redraw itself.
 */
export class VehicleEpigraphView extends BaseMediator<VehicleEpigraphViewUI> {
  static override readonly NAME = 'VehicleEpigraphView';
  static override readonly fnId = eFnId.vehicleEpigraph;
  override readonly layout = VehicleEpigraphViewUI;

  /**
   * Set together with vo in open and step, so that the plate and the power belong to the same
   * vehicle.
   */
  private ref!: VehicleRef;
  private vo!: CmdVehicleInfoVO;

  override onInitUI() {
    const { view } = this;
    view.viewRes.dataSource = eItem.EPIGRAPH;
    view.imgLeft.on(NodeEvent.Tap, this, () => this.step(-1));
    view.imgRight.on(NodeEvent.Tap, this, () => this.step(1));
    // Passed as a function, so that the echo screen gets the vehicle shown at the tap, also after
    // a change with the arrows.
    opens(view.btnEcho, 'VehicleEchoView', () => ({ vo: this.vo }));
    this.open();
  }

  override onReopen() {
    this.open();
  }

  private open() {
    const [, row, vehicle] = this.getArgs<'VehicleEpigraphView'>();
    [this.ref, this.vo] = [row, vehicle];
    this.update();
  }

  override onClose() {
    super.onClose();
    // VehicleDetailView doesn't react to upgrades of inscriptions. This notification makes it
    // redraw, so that its power and echo effect take in what was done here.
    this.sendNotification(NotifyName.CLOSE_VEHICLE_EPIGRAPH);
  }

  /**
   * The content of these notifications isn't read; update looks at the current vehicle again. It
   * is put off with callLater, so that an upgrade and the items it used up can be drawn together.
   */
  protected override readonly reactions = onAny(
    [CmdCode.VehicleInscriptionLevelUp, CmdCode.VehicleInscriptionEffectLevelUp, CmdCode.ItemBc],
    () => timer.callLater(this, this.update),
  );

  private step(direction: number) {
    const next = VehicleProxy.re.getNearbyInscriptionVehicle(this.vo, direction);
    const row = VehicleRefMgr.it.getVehicleRefById(next.itemRefId);
    // If the neighbour has no config row, the screen stays with the old pair instead of mixing two
    // vehicles.
    if (row) [this.ref, this.vo] = [row, next];
    this.update();
  }

  private update() {
    const { view, ref, vo } = this;
    showVehiclePlate(view, ref);
    const power = MathUtil.brief(VehicleUtil.getVehiclePower(ref.id, vo));
    view.txtPower.text = StringUtil.format(Lang.Lang.lb36, power);
    // The arrows go only through vehicles that can have inscriptions, so they need at least two of
    // those.
    view.imgLeft.visible = view.imgRight.visible = VehicleProxy.re.getCanInscriptionVehicleList().length > 1;
    RPMgr.setIcon(VehicleUtil.canActiveEcho(vo.uniqueId), view.btnEcho);
    view.list.itemRender = VehicleEpigraphItem;
    view.list.renderHandler = (cell: VehicleEpigraphItem, index: number) => {
      const inscription = vo.inscriptions[index];
      cell.setData(inscription);
      // The handler and the badge are set at each rendering, because a cell may have stood for
      // another part or another vehicle before.
      cell.btnUp.clickHandler = (event: PointerEvent) => this.levelUp(inscription, event);
      RPMgr.rebind(cell.btnUp, this.pathOf(inscription.partId));
    };
    view.list.array = vo.inscriptions;
  }

  /**
   * Returns the path of the badge for a vehicle part's inscription. In the tree of badges, this badge is below the
   * talent who drives the vehicle, or below the vehicle itself if nobody drives it.
   */
  private pathOf(partId: number) {
    const { talentRefId, uniqueId } = this.vo;
    // For talent 7 and part 2, the path ends in Epigraph and the plain number 2. The path without
    // a driver ends in Item_2 instead, so the two forms can't be swapped.
    if (talentRefId) return RPPathMgr.p3(RPTalentPath.talentOnBattleVehiclePath(talentRefId), 'Epigraph', partId);
    // The vehicle's own badge path, made of Item and its unique ID, is the one that the cells in
    // VehicleGarageView are bound to. This badge lies below it.
    return RPPathMgr.p5(RPPathMgr.prePath(eFnId.vehicle), 'Item', uniqueId, 'Epigraph', `Item_${partId}`);
  }

  private levelUp({ partId, refId }: { partId: number; refId: number }, event: PointerEvent) {
    const row = VehicleInscriptionLevelRefMgr.it.getVehicleInscriptionLevelRefById(refId);
    // A row without nextId has no further step, so the tap does nothing.
    if (!row?.nextId) return;
    if (!ItemUtils.checkAndShowConsumeEnoughWithLog(ItemUtils.design2itemList(row.cost).slice(0, 1), event)) return;
    // Sends the ID of the row to reach, not just a wish for one more step.
    VehicleProxy.re.requestVehicleInscriptionLevelUp(this.vo.uniqueId, partId, row.nextId);
  }
}
