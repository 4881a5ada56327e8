/**
 * Screen about one vehicle (座驾). It shows either a kind of vehicle, or one that the player owns and can upgrade, refit
 * and give to a talent (staff member).
 */
import { PlayerLevelRefMgr } from '../../../core/config/PlayerLevelRefMgr';
import { CGuideUid } from '../../../core/defs/CGuideUid';
import { eAttributeType } from '../../../core/defs/eAttributeType';
import { eFnId } from '../../../core/defs/eFnId';
import { eItem } from '../../../core/defs/eItem';
import { NotifyName } from '../../../core/defs/NotifyName';
import { VehicleDetailViewType } from '../../../core/defs/VehicleDetailViewType';
import { VehicleOrder } from '../../../core/defs/VehicleOrder';
import { Lang } from '../../../core/text/Lang';
import { GameLogic } from '../../../core/util/GameLogic';
import { GameUtil } from '../../../core/util/GameUtil';
import { MathUtil } from '../../../core/util/MathUtil';
import { StringUtil } from '../../../core/util/StringUtil';
import { type Node, NodeEvent, type PointerEvent, timer } from '../../../engine';
import { EventCenter } from '../../../framework/EventCenter';
import { drawsAt, type Reactions } from '../../../framework/Mediator';
import { ERPIconType, eRpSkinType } from '../../../framework/RPFactory';
import { RPMgr } from '../../../framework/RPMgr';
import type { CmdVehicleInfoVO } from '../../../gen/proto/vehicle_pb';
import { VehicleDetailViewUI } from '../../../gen/ui/ui/vehicle/VehicleDetailViewUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { ClickEffect } from '../../../mg/view/common/ClickEffect';
import { LeftRightScrollHelper } from '../../../mg/view/common/LeftRightScrollHelper';
import { ViewMgr } from '../../../mg/view/common/ViewMgr';
import { UIHelper } from '../../../mg/view/tips/UIHelper';
import { OpenMgr } from '../../../model/funcOpen/OpenMgr';
import { ItemUtils } from '../../../model/item/ItemUtils';
import { GlobalData } from '../../../model/player/GlobalData';
import { UserLocalStore } from '../../../model/player/UserLocalStore';
import { FightUtil } from '../../../model/talent/FightUtil';
import { RPTalentPath } from '../../../model/talent/RPTalentPath';
import { VehicleInscriptionRefMgr } from '../../../model/vehicle/config/VehicleInscriptionRefMgr';
import { VehicleLevelRefMgr } from '../../../model/vehicle/config/VehicleLevelRefMgr';
import { type VehicleRef, VehicleRefMgr } from '../../../model/vehicle/config/VehicleRefMgr';
import { VehicleProxy } from '../../../model/vehicle/VehicleProxy';
import { VehicleUtil } from '../../../model/vehicle/VehicleUtil';
import { RPPathMgr } from '../../../redpoint/RPPathMgr';
import { PathUtil } from '../../../runtime/assets/PathUtil';
import { BeMgr } from '../../../runtime/be/BeMgr';
import { BeTransVO } from '../../../runtime/be/BeTransVO';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { attributeRows } from './item/VehicleAttrItem';
import { VehicleUpgradeAttrItem } from './item/VehicleUpgradeAttrItem';
import { VehicleEchoEffect } from './VehicleEchoEffect';
import { showVehiclePlate } from './vehiclePlate';

declare global {
  interface ScreenArgs {
    /**
     * The tuple is read by position in open. If the vehicle is left out, the driver counts as 0,
     * the arrows stay hidden, and the buttons for upgrade, reset and driver return without sending
     * a request.
     */
    VehicleDetailView: readonly [type: VehicleDetailViewType, row: VehicleRef, vehicle?: CmdVehicleInfoVO];
  }
}

const { operate, minAtk, minHp } = eAttributeType;
/**
 * Also the number that onTen saves, so open can restore the checkbox by comparing the saved choice
 * with it.
 */
const LEVELS_AT_ONCE = 10;
/**
 * Colours of the price in showStep: the first if the player's stock covers it, the second if not.
 */
const [AFFORDABLE, SHORT] = ['#bff0a8', '#ffb3a8'];

/**
 * Buttons don't change the vehicle here. They send requests, and the new level or driver appears
 * when the matching command arrives in the reactions, which fetch the vehicle again and call
 * update. That method draws the screen from type, ref and vo. The badges are separate: their paths
 * start at the driver, so bindBadges has to follow each change of talentRefId.
 */
export class VehicleDetailView extends BaseMediator<VehicleDetailViewUI> {
  static override readonly NAME = 'VehicleDetailView';
  static override readonly fnId = eFnId.vehicle;
  override readonly layout = VehicleDetailViewUI;

  private type = VehicleDetailViewType.INFO;
  /**
   * Config row of the shown kind of vehicle. It is replaced together with vo in open and show, so
   * that prices and limits taken from the row belong to the vehicle on screen.
   */
  private ref!: VehicleRef;
  private vo?: CmdVehicleInfoVO;
  /** ID of the talent (staff member) who drives the vehicle, or 0. Without a driver, this screen shows no badges. */
  private talentRefId = 0;
  /**
   * True if the arrow buttons switch between vehicles that talents drive, false if they switch between unused vehicles.
   */
  private isEquip = false;
  /**
   * ID of the kind whose plate was drawn last, or -1 before the first drawing. It lets update skip
   * the plate when only the level, price or driver has changed.
   */
  private lastRefId = -1;
  private swipes!: LeftRightScrollHelper;
  private effect!: VehicleEchoEffect;

  override onInitUI() {
    const { view } = this;
    // Hands over this together with the handler, so that methods such as levelUp can be passed
    // without binding them first.
    const on = (node: Node, tapped: (event: PointerEvent) => unknown) => ClickEffect.onTap(node, this, tapped);
    on(view.btnEnhance, this.levelUp);
    on(view.btnReset, this.reset);
    on(view.btnTakeOff, this.takeOff);
    on(view.btnChange, this.change);
    on(view.btnChoice, this.chooseDriver);
    on(view.btnRefit, this.openRefit);
    on(view.btnEpigraph, this.openEpigraph);
    on(view.imgLeft, () => this.step(-1));
    on(view.imgRight, () => this.step(1));
    view.checkTen.on(NodeEvent.Change, this, this.onTen);
    this.swipes = new LeftRightScrollHelper(
      view.boxVehicle,
      () => this.step(-1),
      () => this.step(1),
    );
    this.effect = new VehicleEchoEffect(view.panelEff);
    // Registered by hand, unlike the entries in reactions, so onClose has to remove it with the
    // same owner and method.
    EventCenter.ED.on(NotifyName.CloseVehicleDetailView, this, this.onGiven);
    // Has to come after the effect is created, because open calls update, and update already uses
    // the effect.
    this.open();
  }

  /** Shows another vehicle if this screen is opened again before it is closed. */
  override onReopen() {
    this.open();
  }

  /**
   * Sets each field that depends on the arguments anew, since onReopen runs it on a screen that
   * has already shown another vehicle. lastRefId is kept, so the plate stays as it is if the kind
   * is the same.
   */
  private open() {
    const [type, row, vehicle] = this.getArgs<'VehicleDetailView'>();
    this.type = type;
    this.ref = row;
    this.vo = vehicle;
    this.talentRefId = vehicle?.talentRefId ?? 0;
    // The opened vehicle decides which group the arrows go through: a talentRefId of 7 gives the
    // driven vehicles, 0 the unused ones.
    this.isEquip = this.talentRefId > 0;
    // Must be set before update, because reach reads the checkbox to find the target level for the
    // price and the attributes.
    this.view.checkTen.selected = UserLocalStore.getVehicleChoice() === LEVELS_AT_ONCE;
    this.update();
    this.bindBadges();
  }

  override onClose() {
    GameLogic.ins().postCloseTalentTrainingDialog();
    FightUtil.getTotalTalentPower(true, false);
    this.swipes.dispose();
    EventCenter.ED.off(NotifyName.CloseVehicleDetailView, this, this.onGiven);
    super.onClose();
  }

  // ---- vehicle's id, controls for the new-player guide

  getBtnRefit() {
    return this.view.btnRefit;
  }

  /**
   * Returns 0 if the screen shows a mere kind of vehicle that has no owned instance.
   */
  getVehicleId() {
    return this.vo?.uniqueId ?? 0;
  }

  override collectGuideNode() {
    this.setGuideUI(CGuideUid.uid85, this.view.btnEnhance);
  }

  // ---- notifications, previous and next vehicle

  protected override readonly reactions: Reactions = {
    // Put off with callLater, as after a level-up, so that the spent items and the new level of
    // one upgrade can be drawn together.
    [CmdCode.ItemBc]: () => timer.callLater(this, this.update),
    [CmdCode.VehicleLevelUp]: ({ uniqueId }) => {
      // Skips upgrades of other vehicles. It also covers a screen without a vehicle, where the
      // right side is undefined.
      if (uniqueId !== this.vo?.uniqueId) return;
      // The notification is used only for its ID; the new level comes from the vehicle that show
      // fetches from VehicleProxy.
      this.show(uniqueId);
      timer.callLater(this, this.update);
    },
    [CmdCode.VehicleReset]: ({ vehicleInfo }) => {
      if (!vehicleInfo || vehicleInfo.uniqueId !== this.vo?.uniqueId) return;
      this.show(vehicleInfo.uniqueId);
      this.update();
    },
    // Doesn't compare the ID with the current vehicle, because change sends the ID of a newly
    // picked one. The screen switches to the vehicle named here, then reads the driver from it and
    // moves the badges to that driver's paths.
    [CmdCode.VehiclePutOnOrTakeOff]: ({ uniqueId, operatorType }) => {
      this.show(uniqueId);
      this.talentRefId = this.vo?.talentRefId ?? 0;
      this.update();
      this.bindBadges();
      // A falsy operatorType closes the screen. Otherwise the vehicle from the notification stays
      // on view.
      if (!operatorType) ViewMgr.it.popMediator(this);
    },
    ...drawsAt([CmdCode.VehicleRefinementConfirm, NotifyName.CLOSE_VEHICLE_EPIGRAPH], () => this.update()),
  };

  /**
   * From now on the arrows go through the driven vehicles. The redraw is needed because the size
   * of that group decides whether the arrows are visible.
   */
  private onGiven() {
    this.isEquip = true;
    this.update();
  }

  /**
   * Replaces vehicle and row together, and only if both are found. Otherwise the screen keeps the
   * old pair, so the two can't come to describe different vehicles.
   */
  private show(uniqueId: number) {
    const vehicle = VehicleProxy.re.getVehicleInfoByUniqueId(uniqueId);
    const row = vehicle && VehicleRefMgr.it.getVehicleRefById(vehicle.itemRefId);
    if (row) [this.vo, this.ref] = [vehicle, row];
  }

  /**
   * Direction -1 or 1 picks a neighbour within the group that isEquip names. bindBadges comes
   * after the new talentRefId is stored, because it builds its paths from that ID.
   */
  private step(direction: number) {
    if (!this.vo) return;
    const next = VehicleProxy.re.getNearbyVehicle(this.vo, direction, this.isEquip);
    this.talentRefId = next.talentRefId;
    this.show(next.uniqueId);
    this.update();
    this.bindBadges();
  }

  // ---- vehicle's details and upgrade price

  update() {
    const { view, ref, vo } = this;
    view.item.dataSource = eItem.ALUMINIUM;
    if (ref.id !== this.lastRefId) showVehiclePlate(view, ref);
    this.lastRefId = ref.id;
    // A group of one leaves nothing to switch to, and a mere kind of vehicle has no neighbours, so
    // both conditions are needed.
    const hasOthers = !!vo && VehicleProxy.re.getVehicleByIsEquip(this.isEquip).length > 1;
    view.imgLeft.visible = view.imgRight.visible = hasOthers;
    const isOwned = this.type === VehicleDetailViewType.ENHANCE;
    view.boxCenter.visible = view.boxBottom.visible = isOwned;
    view.boxBottom1.visible = !isOwned;
    view.btnRefit.visible = isOwned && VehicleUtil.canRefit(ref.id);
    // Below the required level the button turns grey but isn't hidden. openRefit compares with the
    // same constant and names the level in a tip. Without a vehicle the level counts as 0.
    view.btnRefit.gray = (vo?.level ?? 0) < GameUtil.getConstantRefNumber('VEHICLE_TURNING_LEVEL_LIMIT');
    view.btnEpigraph.visible = this.isInscribable;
    if (isOwned) this.showOwned();
    else this.showInfo();
    // Without an owned vehicle or a matching row the name becomes empty, which makes the effect
    // remove the animation of the vehicle shown before.
    const echo = vo && VehicleInscriptionRefMgr.it.getRefByEffLv(ref.id, vo.inscriptionEffectLevel);
    this.effect.show(echo?.effName ?? '');
  }

  private get isInscribable() {
    const from = GameUtil.getConstantRefNumber('VEHICLE_INSCRIPTION_LEVEL_LIMIT');
    // A missing vehicle counts as level -1, so it fails the check even if the limit is 0. The
    // other checks of level use 0 for a missing vehicle.
    const isFine = this.ref.order >= VehicleOrder.ORANGE && (this.vo?.level ?? -1) >= from;
    return isFine && OpenMgr.checkOpenId(eFnId.vehicleEpigraph);
  }

  private showInfo() {
    const { view, ref, vo } = this;
    // Without an owned vehicle the attributes are those of level 1, which is also the level in the
    // label below.
    const value = (type: eAttributeType) => String(VehicleLevelRefMgr.it.getLvEff(ref.id, vo?.level ?? 1, type));
    view.titleName.text = Lang.Lang.lb56;
    view.lbDesc20.text = Lang.Lang.l28;
    view.lbDesc21.text = Lang.Lang.lb39;
    view.lbDesc22.text = Lang.Lang.lb40;
    view.txtManagement1.text = value(operate);
    view.txtEloquence1.text = value(minAtk);
    view.txtMorale1.text = value(minHp);
    view.lblLevel.text = `${Lang.p445}:1`;
    this.setPower(VehicleUtil.getVehiclePower(ref.id));
  }

  private showOwned() {
    const { view, ref, vo } = this;
    // The arguments allow the type ENHANCE without a vehicle. The texts and buttons below are then
    // left as they are.
    if (!vo) return;
    const isDriven = vo.talentRefId > 0;
    view.titleName.text = Lang.Lang.lb37;
    view.txtOwner.text = Lang.Lang.lb38 + (VehicleUtil.getOwnerName(vo.talentRefId) || Lang.p623);
    view.boxOwner.visible = isDriven;
    view.lblNoTips.visible = view.btnChoice.visible = !isDriven;
    // Grey in the two cases that reset turns down with a tip: a vehicle at level 0 and one that
    // has a driver.
    view.btnReset.gray = !vo.level || isDriven;
    view.txtLevel.text = `${Lang.p445}:${vo.level}/${VehicleUtil.getMaxEnhanceLevel(ref.id)}`;
    this.setPower(VehicleUtil.getVehiclePower(ref.id, vo));
    this.showStep(vo);
  }

  /**
   * Fills both power labels, so neither caller has to know which of them is visible for its type.
   */
  private setPower(power: number) {
    const text = StringUtil.format(Lang.Lang.lb36, MathUtil.brief(power));
    this.view.txtPower.text = this.view.txtPower1.text = text;
  }

  /** Level of the vehicle after the next tap on the upgrade button. It never exceeds the highest allowed level. */
  private get reach() {
    const level = this.vo?.level ?? 0;
    const steps = this.view.checkTen.selected ? LEVELS_AT_ONCE : 1;
    // With ten levels chosen, level 95 and a highest level of 100 give min(105, 100) = 100. If the
    // highest level is below the current one, say 80, the outer max keeps 95, so the target never
    // lies below the present level.
    return Math.max(level, Math.min(level + steps, VehicleUtil.getMaxEnhanceLevel(this.ref.id)));
  }

  private showStep(vehicle: CmdVehicleInfoVO) {
    const { view, ref, reach } = this;
    const { level } = vehicle;
    // The price covers the whole way from level to reach, for example from 12 to 22. Only its
    // first entry is shown, and without an entry the count is 0.
    const [price] = VehicleUtil.getEnhanceCost(ref.id, level, reach);
    const count = price?.count ?? 0;
    view.imgItem.skin = PathUtil.getItem(eItem.ALUMINIUM);
    view.checkTen.label = StringUtil.format(Lang.Lang.lb41, LEVELS_AT_ONCE);
    view.labCurNum.text = MathUtil.brief(count);
    view.labCurNum.color = ItemUtils.getResItemNum(eItem.ALUMINIUM) >= count ? AFFORDABLE : SHORT;
    // Compares the attributes now with those at the target level. At the highest level both are
    // the same, because reach then equals level.
    const [now, next] = [level, reach].map((at) => VehicleUtil.getTotalAttrVo(ref.id, at, vehicle));
    GameUtil.setList(view.listAttr, attributeRows(now, next), VehicleUpgradeAttrItem);
  }

  private onTen() {
    UserLocalStore.setVehicleChoice(this.view.checkTen.selected ? LEVELS_AT_ONCE : 1);
    // The checkbox changes reach, so the price and the attribute preview have to be drawn again.
    this.update();
  }

  // ---- upgrades, reset and change of driver

  private levelUp({ target }: PointerEvent) {
    const { vo, ref, reach } = this;
    if (!vo) return;
    // reach equals the current level once no further upgrade is allowed, so the player learns
    // which limit applies and nothing is sent.
    if (reach <= vo.level) return UIHelper.showTips(this.capTip);
    let affordable = vo.level;
    // Finds the highest level that the aluminium pays for. Each check covers the total from the
    // current level, not a single step. From level 12 with reach 22 and enough for three levels,
    // affordable stops at 15.
    while (affordable < reach && VehicleUtil.isAluminiumEnough(ref.id, vo.level, affordable + 1)) affordable++;
    if (affordable === vo.level) return this.tellMissing(target);
    // The second argument is the target level, not the number of levels to add: 15 in a rise from
    // 12 by three.
    VehicleProxy.re.requestVehicleLevelUp(vo.uniqueId, affordable);
  }

  /**
   * Picks the text for the limit that is in force. If the player's level allows 50 and this kind
   * of vehicle 100, the tip is about the player; if the two are equal, it is about the vehicle. A
   * missing row for the player's level counts as 0.
   */
  private get capTip() {
    const ofPlayer = PlayerLevelRefMgr.it.getPlayerLevelRefById(GlobalData.player.level)?.maxVehicleLevel ?? 0;
    const { vehicleIsMaxIdentityLimit, vehicleIsMaxEnhancedLimit } = Lang.languageVehicle;
    return ofPlayer < this.ref.maxEnhanceLevel ? vehicleIsMaxIdentityLimit : vehicleIsMaxEnhancedLimit;
  }

  private tellMissing(target: Node) {
    const [price] = VehicleUtil.getEnhanceCost(this.ref.id, this.vo?.level ?? 0);
    UIHelper.showTips(Lang.languageVehicle.vehicleNoEnoughEnhanceMaterial);
    BeMgr.it.bindView('ItemInfoDialog', BeTransVO.create(target));
    // Without a price entry there is no item to point to, so the way to get it and the
    // notification are left out.
    if (!price) return;
    UIHelper.showItemGetWay(price);
    this.sendNotification(NotifyName.ITEM_NOT_ENOUGH, price.itemRefId);
  }

  private reset({ target }: PointerEvent) {
    const { vo, ref } = this;
    if (!vo) return;
    const { vehicleIsEquipped, vehicleNotEnhanced, vehicleResetTips } = Lang.languageVehicle;
    // Checked before the level, so a driven vehicle at level 0 gets the tip about its driver.
    if (vo.talentRefId > 0) return UIHelper.showTips(vehicleIsEquipped);
    if (!vo.level) return UIHelper.showTips(vehicleNotEnhanced);
    // Gathers what the vehicle has cost so far: the upgrades from level 0 to its current level,
    // then the materials of its inscriptions.
    const spent = [...VehicleUtil.getEnhanceCost(ref.id, 0, vo.level), ...VehicleProxy.re.getInscriptionMaterials(vo)];
    const send = () => VehicleProxy.re.requestVehicleReset(vo.uniqueId);
    // The request is handed to the dialog as a callback, so nothing is reset until the dialog
    // calls it.
    ViewMgr.it.pushFrom(target, 'VehicleResetConfirmView', [spent, vehicleResetTips, send]);
  }

  private takeOff() {
    const { vo } = this;
    // Covers both a missing vehicle and one without a driver, whose talentRefId is 0.
    if (!vo?.talentRefId) return;
    VehicleProxy.re.requestVehiclePutOnOrTakeOff(vo.talentRefId, vo.uniqueId, false);
  }

  private change({ target }: PointerEvent) {
    // Remembered before the list opens, so the picked vehicle goes to this driver even if the
    // screen shows another vehicle by then.
    const driver = this.vo?.talentRefId;
    if (!driver) return;
    BeMgr.it.bindView('VehicleListView', BeTransVO.create(target));
    VehicleUtil.showVehicleSelectView(driver, (uniqueId) => {
      // An ID of 0 or less counts as no choice, and no request is sent.
      if (uniqueId > 0) VehicleProxy.re.requestVehiclePutOnOrTakeOff(driver, uniqueId, true);
    });
  }

  private chooseDriver({ target }: PointerEvent) {
    if (!this.vo) return;
    BeMgr.it.bindView('VehicleChoiceView', BeTransVO.create(target));
    VehicleUtil.showVehicleChoiceView(this.vo);
  }

  private openRefit() {
    const from = GameUtil.getConstantRefNumber('VEHICLE_TURNING_LEVEL_LIMIT');
    // The limit itself is enough: with a limit of 30, level 30 opens the refit screen and level 29
    // gets the tip.
    if (this.vo && this.vo.level < from) return UIHelper.showTips(StringUtil.format(Lang.p805, from));
    if (this.vo) ViewMgr.it.pushByName('VehicleRefitView', [this.ref, this.vo]);
  }

  private openEpigraph(event: PointerEvent) {
    // Repeats at the tap what decides whether the button is visible, but with tips: first whether
    // the function is open, then the vehicle's level.
    if (!OpenMgr.checkTipsOpen(eFnId.vehicleEpigraph, event)) return;
    const from = GameUtil.getConstantRefNumber('VEHICLE_INSCRIPTION_LEVEL_LIMIT');
    if ((this.vo?.level ?? 0) < from) return UIHelper.showTips(StringUtil.format(Lang.p920, from));
    if (this.vo) ViewMgr.it.pushByName('VehicleEpigraphView', [this.type, this.ref, this.vo]);
  }

  // ---- badges on the buttons

  private get badges(): [node: Node, part: string][] {
    const { btnRefit, btnEpigraph, btnEnhance, btnChange } = this.view;
    return [
      [btnRefit, 'Refit'],
      [btnEpigraph, 'Epigraph'],
      [btnEnhance, 'Enhance'],
      [btnChange, RPPathMgr.None],
    ];
  }

  private bindBadges() {
    // Comes before the check for a driver. Otherwise the buttons would keep the badges of the
    // previous driver when the screen moves on to an unused vehicle.
    for (const [node] of this.badges) RPMgr.release(node);
    if (!this.talentRefId) return;
    // Only these two parts have a place of their own. For Refit and Epigraph the lookup below
    // gives undefined.
    const places: Record<string, object> = {
      Enhance: { skinType: eRpSkinType.upType, right: 30, top: 30 },
      [RPPathMgr.None]: { right: -8, top: -8 },
    };
    const base = RPTalentPath.talentOnBattleVehiclePath(this.talentRefId);
    for (const [node, part] of this.badges)
      RPMgr.setNode(node, RPPathMgr.p2(base, part), part === 'Enhance' ? ERPIconType.Default : null, places[part]);
  }
}
