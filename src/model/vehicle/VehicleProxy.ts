/**
 * State and requests of vehicles (座驾): players make, upgrade and sell vehicles, and give them to talents (staff
 * members).
 */
import { eITEM_TYPE } from '../../core/defs/eITEM_TYPE';
import { eItem } from '../../core/defs/eItem';
import { NotifyName } from '../../core/defs/NotifyName';
import { VehicleOrder } from '../../core/defs/VehicleOrder';
import { Lang } from '../../core/text/Lang';
import { GameUtil } from '../../core/util/GameUtil';
import type { PointerEvent } from '../../engine';
import { BaseProxy } from '../../framework/BaseProxy';
import { EventCenter } from '../../framework/EventCenter';
import { registered } from '../../framework/registered';
import type { CmdItemVO } from '../../gen/proto/item_pb';
import type {
  CmdVehicleCreateBC,
  CmdVehicleInfoListRspMsg,
  CmdVehicleInfoVO,
  CmdVehicleLevelUpRspMsg,
  CmdVehiclePutOnOrTakeOffRspMsg,
  CmdVehicleRefinementRandomRspMsg,
  CmdVehicleResetRspMsg,
} from '../../gen/proto/vehicle_pb';
import { ViewMgr } from '../../mg/view/common/ViewMgr';
import { UIHelper } from '../../mg/view/tips/UIHelper';
import { NetLog } from '../../runtime/log/loggers';
import { CmdCode } from '../../runtime/net/CmdCode';
import { SocketClient } from '../../runtime/net/SocketClient';
import { ItemProxy } from '../item/ItemProxy';
import { ItemUtils } from '../item/ItemUtils';
import { ItemVO } from '../item/ItemVO';
import { showGains } from '../item/showGains';
import { incomePerMinute } from '../player/incomePerMinute';
import { UserLocalStore } from '../player/UserLocalStore';
import { TalentProxy } from '../talent/TalentProxy';
import { VehicleComposeRefMgr } from './config/VehicleComposeRefMgr';
import { VehicleInscriptionLevelRefMgr } from './config/VehicleInscriptionLevelRefMgr';
import { VehicleInscriptionRefMgr } from './config/VehicleInscriptionRefMgr';
import { VehicleRefinementConsumeRefMgr } from './config/VehicleRefinementConsumeRefMgr';
import { VehicleRefMgr } from './config/VehicleRefMgr';
import { canRefit, getMaxEnhanceLevel, getVehiclePower, isAluminiumEnough, sortResult } from './vehicleGrowth';
import { vehicleRules } from './vehicleRules';

declare global {
  interface NewsBodies {
    [CmdCode.VehicleLevelUp]: CmdVehicleLevelUpRspMsg;
    [CmdCode.VehicleReset]: CmdVehicleResetRspMsg;
    [CmdCode.VehiclePutOnOrTakeOff]: CmdVehiclePutOnOrTakeOffRspMsg;
    [CmdCode.VehicleRefinementRandom]: CmdVehicleRefinementRandomRspMsg;
    /**
     * The body is not the server's reply but the income per minute measured just before the new
     * refit values took effect, so that a receiver can compare it with the current income.
     */
    [CmdCode.VehicleRefinementConfirm]: number;
  }
}

type Vehicle = CmdVehicleInfoVO;

const SALE = 'ItemRecoveryDialog';
/**
 * Inscription grade of a vehicle without inscriptions. No echo (bonus for good inscriptions) has this grade, so the
 * vehicle gets none.
 */
const NO_ORDER = 999999;

/**
 * A vehicle whose data row is missing counts as order 0.
 */
const orderOf = ({ itemRefId }: Vehicle) => VehicleRefMgr.it.getVehicleRefById(itemRefId)?.order ?? 0;

/**
 * Request methods wait for the server's reply, apply the ids and values of the reply (not those of
 * the arguments) to `vehicleList`, and then send a notification. Other classes hold links to the
 * same vehicles, so changes of driver or level are also passed on to `TalentProxy`.
 */
export class VehicleProxy extends BaseProxy {
  static override readonly NAME = 'VehicleProxy';

  static get re() {
    return registered(this);
  }

  /**
   * Sorted with `sortResult` on loading and whenever new vehicles arrive. Replies change the
   * vehicle objects in place, and the getters hand out these same objects, so a caller that edits
   * one edits the shared state.
   */
  private vehicleList: Vehicle[] = [];
  /**
   * Ids of the vehicles that the latest bulk production used up. If the server still reports one of them as new, the
   * client ignores it.
   */
  private quickComposeDeleteIds: number[] = [];
  /**
   * Ids of vehicles still marked as new. `putOn` adds an id when a talent gets the vehicle,
   * `deleteFirstGet` removes it and stores the list, and `onList` reads the stored list back.
   */
  private firstGetList: number[] = [];
  /**
   * Cache for `getAllVehicleOrder`, null until its first call.
   */
  private vehicleOrderList: number[] | null = null;

  /**
   * New vehicles enter the list through this broadcast. The replies to production requests are
   * only used to remove the consumed vehicles and to show the gains.
   */
  override onRegister() {
    SocketClient.it.on(CmdCode.VehicleCreateBc, this, this.onCreated);
  }

  override getInitReqFns() {
    return [{ cmdCode: CmdCode.VehicleInfoList, fn: (reply: CmdVehicleInfoListRspMsg) => this.onList(reply) }];
  }

  /**
   * Emptying `vehicleList` also matters for the next login: `onList` only accepts the server's
   * vehicles while the list is empty.
   */
  override clear() {
    this.vehicleList = [];
    this.quickComposeDeleteIds = [];
    this.firstGetList = [];
    this.vehicleOrderList = null;
  }

  // ---- vehicles of the player

  getVehicleInfoByUniqueId(uniqueId: number) {
    return this.vehicleList.find((vehicle) => vehicle.uniqueId === uniqueId);
  }

  /**
   * Don't pass 0 here. Unused vehicles have `talentRefId` 0, so the search would return the first
   * unused vehicle instead of nothing.
   */
  getVehicleInfoByTalentId(talentRefId: number) {
    return this.vehicleList.find((vehicle) => vehicle.talentRefId === talentRefId);
  }

  /**
   * Returns null if the vehicle is unknown, if nobody uses it (`talentRefId` is 0), or if the
   * talent can't be found.
   */
  getVehicleOwner(uniqueId: number) {
    const talentRefId = this.getVehicleInfoByUniqueId(uniqueId)?.talentRefId;
    return (talentRefId && TalentProxy.re.getTalentInfoVO(talentRefId)) || null;
  }

  /**
   * The array is a copy, so callers can sort or filter it without disturbing the order kept here.
   * The vehicles in it are shared.
   */
  getAllVehicle() {
    return [...this.vehicleList];
  }

  /**
   * Is passed to `filter` and `some` as a bare function, so it must not use `this`.
   */
  isIdleVehicle({ talentRefId }: Vehicle) {
    return talentRefId === 0;
  }

  getAllIdleVehicle() {
    return this.vehicleList.filter(this.isIdleVehicle);
  }

  getUnclaimedVehicleList() {
    return this.getAllIdleVehicle();
  }

  hasUnclaimedVehicle() {
    return this.vehicleList.some(this.isIdleVehicle);
  }

  getIdleVehicleNum(itemRefId: number) {
    return this.getAllIdleVehicle().filter((vehicle) => vehicle.itemRefId === itemRefId).length;
  }

  /**
   * Returns all vehicles except the one that this talent (staff member) uses. If `talentRefId` is 0, returns only
   * vehicles that are in use.
   */
  getVehicleList(talentRefId = 0) {
    return this.vehicleList.filter((vehicle) => vehicle.talentRefId !== talentRefId);
  }

  getVehicleByIsEquip(isDriven: boolean) {
    // `>` binds more tightly than `===`, so this compares "has a driver" with `isDriven`: false
    // selects the unused vehicles.
    return this.vehicleList.filter(({ talentRefId }) => talentRefId > 0 === isDriven);
  }

  /**
   * Uses the same lower limit of quality as `VehicleStrength.inscriptions`, which gives no bonuses
   * below orange.
   */
  getRaceVehicle() {
    return this.vehicleList.filter((vehicle) => orderOf(vehicle) >= VehicleOrder.ORANGE);
  }

  /**
   * A vehicle needs both orange or better quality and the minimum level from the constants table.
   */
  getCanInscriptionVehicleList() {
    const from = GameUtil.getConstantRefNumber('VEHICLE_INSCRIPTION_LEVEL_LIMIT');
    return this.getRaceVehicle().filter(({ level }) => level >= from);
  }

  /**
   * Unlike inscriptions, refits have no fixed limit of quality here: `canRefit` decides by the
   * kind of vehicle, and the level limit is a separate constant.
   */
  getCanRefitVehicleList() {
    const from = GameUtil.getConstantRefNumber('VEHICLE_TURNING_LEVEL_LIMIT');
    return this.vehicleList.filter(({ itemRefId, level }) => canRefit(itemRefId) && level >= from);
  }

  /**
   * Walks only through the vehicles in use, or only through the unused ones if `isDriven` is
   * false. With `step` 0 it returns the list's current object for the same `uniqueId`, which helps
   * a caller that holds an object replaced by a reset.
   */
  getNearbyVehicle(vehicle: Vehicle, step = 0, isDriven = true) {
    return neighbour(this.getVehicleByIsEquip(isDriven), vehicle, step);
  }

  getNearbyInscriptionVehicle(vehicle: Vehicle, step = 0) {
    return neighbour(this.getCanInscriptionVehicleList(), vehicle, step);
  }

  getNearbyRefitVehicle(vehicle: Vehicle, step = 0) {
    return neighbour(this.getCanRefitVehicleList(), vehicle, step);
  }

  /**
   * Compares with unused vehicles only, since those are free to be given away. An unknown id
   * counts as power 0, so any unused vehicle with some power is then stronger.
   */
  isHaveStrongerVehicle(uniqueId: number) {
    const own = this.getVehicleInfoByUniqueId(uniqueId);
    const power = own ? getVehiclePower(own.itemRefId, own) : 0;
    return this.getAllIdleVehicle().some(
      (other) => other.uniqueId !== uniqueId && getVehiclePower(other.itemRefId, other) > power,
    );
  }

  /** Returns true if the player can now upgrade at least one vehicle that is in use. */
  checkHasVehicleCanEnhance() {
    return this.getVehicleByIsEquip(true).some(
      ({ itemRefId, level }) => level < getMaxEnhanceLevel(itemRefId) && isAluminiumEnough(itemRefId, level),
    );
  }

  // ---- vehicles marked as new after the player has given them to a talent (staff member)

  isFirstGet(uniqueId: number) {
    return this.firstGetList.includes(uniqueId);
  }

  /**
   * Also runs when a vehicle is taken off, so a vehicle without a driver loses its mark.
   */
  deleteFirstGet(uniqueId: number) {
    GameUtil.removeValueFromArray(this.firstGetList, uniqueId);
    UserLocalStore.setVehicleFirstGet(this.firstGetList);
  }

  // ---- making new vehicles

  getRefByOrderAndQuality(order: number, quality: number) {
    return VehicleRefMgr.it.getAllRefs().find((row) => row.order === order && row.quality === quality);
  }

  /**
   * The orders appear without duplicates, in the sequence of the data table. The returned array is
   * the cache itself, so callers must copy it before they sort or change it.
   */
  getAllVehicleOrder() {
    this.vehicleOrderList ??= [...new Set(VehicleRefMgr.it.getAllRefs().map(({ order }) => order))];
    return this.vehicleOrderList;
  }

  /** Returns what one new vehicle costs: `num` unused vehicles of the kind `id`, and `money` coins. */
  getProduceNeedVehicle(composeRefId: number) {
    // The zeros remain for whatever the recipe doesn't ask for. If a recipe listed two kinds of
    // vehicles, the later one would overwrite the earlier.
    const need = { id: 0, num: 0, money: 0 };
    const goods = VehicleComposeRefMgr.it.getVehicleComposeRefById(composeRefId)?.consumeGoods;
    for (const { itemRefId, type, count } of ItemUtils.design2itemList(goods)) {
      if (type === eITEM_TYPE.vehicle) Object.assign(need, { id: itemRefId, num: count });
      else if (itemRefId === eItem.DOLLAR) need.money = count;
    }
    return need;
  }

  getMaxProduceNum(composeRefId: number) {
    const goods = VehicleComposeRefMgr.it.getVehicleComposeRefById(composeRefId)?.consumeGoods;
    // Each ingredient allows `num / cost` productions, rounded down, and the scarcest one decides.
    // With 7 vehicles at 3 each and 900 coins at 200 each, this gives 2 and 4, so the result is 2.
    // Without a recipe, the result is 0.
    const times = goods ? ItemUtils.getCostAndNum(goods).map(({ num, cost }) => Math.floor(num / cost)) : [0];
    return Math.max(0, Math.min(...times));
  }

  checkOrderVehicleCanProduce(order: number) {
    // The id of a vehicle's data row serves as the id of its recipe too, so the two tables must
    // keep matching ids.
    return VehicleRefMgr.it.getAllRefs().some((row) => row.order === order && this.getMaxProduceNum(row.id) > 0);
  }

  // ---- refits and inscriptions (vehicle upgrades)

  /**
   * Returns the price of a refit, which gives new random values to the vehicle's bonuses. Each bonus that the player
   * has locked keeps its value, and raises the price.
   */
  getRefinementCostItem({ itemRefId, refinementVO }: Vehicle) {
    const row = VehicleRefinementConsumeRefMgr.it.getVehicleRefById(itemRefId);
    const locked = refinementVO.filter(({ lock }) => lock).length;
    // The number of locked bonuses selects the price: `cost` for none, `cost1` for one and `cost2`
    // for two. The limit of 2 keeps the index inside the array, so three locks cost as much as
    // two.
    return ItemUtils.design2itemList(row && [row.cost, row.cost1, row.cost2][Math.min(2, locked)]);
  }

  /**
   * Returns 0 if this part of the vehicle has no inscription.
   */
  getVehicleTypeInscription({ inscriptions }: Vehicle, part: number) {
    return inscriptions.find(({ partId }) => partId === part)?.refId ?? 0;
  }

  isInscriptionCanLvUp(vehicle: Vehicle, part: number) {
    const refId = this.getVehicleTypeInscription(vehicle, part);
    const row = VehicleInscriptionLevelRefMgr.it.getVehicleInscriptionLevelRefById(refId);
    const [cost] = ItemUtils.design2itemList(row?.cost);
    // The price stands in the row of the current step, not in that of the next one. A row without
    // `nextId` is the last step. Only the first item of the price is checked, just as
    // `getInscriptionMaterials` counts only the first.
    return !!row?.nextId && !!cost && ItemProxy.re.getCount(cost.itemRefId) >= cost.count;
  }

  /** Returns the items that the player has spent on the vehicle's inscriptions. */
  getInscriptionMaterials({ inscriptions }: Vehicle): ItemVO[] {
    const spent: ItemVO[] = [];
    for (const { refId } of inscriptions) {
      for (const { cost } of VehicleInscriptionLevelRefMgr.it.findPreVehicleInscriptionLevelRefList(refId, false))
        ItemUtils.addItem(spent, ItemUtils.design2itemList(cost).slice(0, 1));
    }
    return spent;
  }

  getVehicleInsTotalAttr(vehicle?: Vehicle) {
    return vehicleRules().inscriptions(vehicle);
  }

  getVehicleInsGmAttr(vehicle?: Vehicle) {
    return vehicleRules().echoes(vehicle);
  }

  getInscriptionTotalAddEffect(vehicle?: Vehicle) {
    return vehicleRules().inscribed(vehicle);
  }

  /** Returns the echo, an extra bonus that depends on the lowest grade among the vehicle's inscriptions. */
  getCurrentGmRef({ itemRefId, inscriptions }: Vehicle) {
    const { it } = VehicleInscriptionLevelRefMgr;
    // A missing data row counts as grade 0 and so pulls the minimum down to 0. Grades 3, 5 and 4
    // give 3, because the weakest inscription decides.
    const orders = inscriptions.map(({ refId }) => it.getVehicleInscriptionLevelRefById(refId)?.order ?? 0);
    return VehicleInscriptionRefMgr.it.getRefByOrder(itemRefId, Math.min(NO_ORDER, ...orders));
  }

  getMaxGmRef(itemRefId: number) {
    return VehicleInscriptionRefMgr.it.getRefByOrder(itemRefId, VehicleInscriptionRefMgr.it.maxOrder);
  }

  // ---- requests

  async requestVehicleInfoList() {
    this.onList(await SocketClient.it.send(CmdCode.VehicleInfoList));
  }

  async requestVehicleLevelUp(uniqueId: number, targetLevel: number) {
    const reply = await SocketClient.it.send(CmdCode.VehicleLevelUp, { uniqueId, targetLevel });
    NetLog.info('VehicleLevelUp', reply);
    // Must be read after the reply but before the level changes. `tellIncome` then reports the
    // difference that this upgrade made, without other changes that happened during the wait.
    const before = incomePerMinute();
    const vehicle = this.getVehicleInfoByUniqueId(reply.uniqueId);
    if (vehicle) {
      vehicle.level = reply.level;
      // Passes the new level on to the driver before `tellIncome` calculates the income again.
      TalentProxy.re.updateTalentVehicle(vehicle.talentRefId, vehicle.uniqueId);
    }
    tellIncome(before);
    this.sendNotification(CmdCode.VehicleLevelUp, reply);
  }

  async requestVehiclePutOnOrTakeOff(talentRefId: number, uniqueId: number, operatorType: boolean) {
    // `uniqueId` may be 0, but a talent is required even for taking a vehicle off. A rejected call
    // sends nothing and gives no notification.
    if (talentRefId <= 0 || uniqueId < 0) return;
    const reply = await SocketClient.it.send(CmdCode.VehiclePutOnOrTakeOff, { talentRefId, uniqueId, operatorType });
    const before = incomePerMinute();
    // Frees the talent's previous vehicle first, so that no two vehicles name the same driver.
    // Example: talent 7 drives vehicle 11 and gets vehicle 12 from talent 9. This line frees 11,
    // `putOn` unlinks talent 9 and gives 12 to talent 7, and `updateTalentVehicle` then links
    // talent 7 to 12.
    this.clearVehicleTalentId(reply.talentRefId);
    if (reply.operatorType) this.putOn(reply.talentRefId, reply.uniqueId);
    else this.deleteFirstGet(reply.uniqueId);
    // The id 0 stands for "no vehicle".
    TalentProxy.re.updateTalentVehicle(reply.talentRefId, reply.operatorType ? reply.uniqueId : 0);
    EventCenter.eventAll(NotifyName.FIGHT_ATTR_CHANGE);
    tellIncome(before);
    this.sendNotification(CmdCode.VehiclePutOnOrTakeOff, reply);
  }

  private putOn(talentRefId: number, uniqueId: number) {
    const vehicle = this.getVehicleInfoByUniqueId(uniqueId);
    if (vehicle) {
      // Has to come before the next line, while `talentRefId` still names the previous driver.
      // Otherwise, that talent would keep its link to the vehicle.
      TalentProxy.re.updateTalentVehicle(vehicle.talentRefId, 0);
      vehicle.talentRefId = talentRefId;
    }
    this.firstGetList.push(uniqueId);
  }

  /**
   * Marks the vehicle of a talent (staff member) as unused, for example after the player has reset the talent's
   * upgrades.
   */
  clearVehicleTalentId(talentRefId: number) {
    // The check for 0 is necessary because a search for talent 0 would find an unused vehicle.
    const vehicle = talentRefId ? this.getVehicleInfoByTalentId(talentRefId) : undefined;
    if (vehicle) vehicle.talentRefId = 0;
  }

  async requestVehicleSale(uniqueIds: readonly number[]) {
    const reply = await SocketClient.it.send(CmdCode.VehicleSale, { uniqueId: [...uniqueIds] });
    showGains(reply.reward);
    this.removeVehicle(reply.uniqueId);
    this.sendNotification(CmdCode.VehicleSale);
  }

  async requestVehicleCompose(composeRefId: number, count: number) {
    const reply = await SocketClient.it.send(CmdCode.VehicleCompose, { composeRefId, count });
    // Only the consumed vehicles are handled here. The new ones join the list in `onCreated`, so
    // adding them here as well would produce duplicates.
    this.removeVehicle(reply.costUniqueIds);
    this.showVehicleReward(reply.vehicleInfo, reply.rewards);
    this.sendNotification(CmdCode.VehicleCompose);
  }

  /** Makes as many vehicles of each kind as possible. */
  async requestVehicleQuickCompose(composeRefIds: readonly number[]) {
    const answer = SocketClient.it.send(CmdCode.VehicleQuickCompose, { composeRefId: [...composeRefIds] });
    // Runs right after sending, before the reply can arrive, so ids from an earlier bulk
    // production no longer filter the vehicles of this one.
    this.quickComposeDeleteIds = [];
    const { costUniqueIds, vehicleInfo, rewards } = await answer;
    // Bulk production can use up vehicles that it has just made. If such a vehicle was announced
    // before this reply, this line takes it out of the list again. If it is announced later,
    // `onCreated` skips it thanks to the ids stored below.
    this.removeVehicle(costUniqueIds);
    this.showVehicleReward(vehicleInfo, rewards);
    this.quickComposeDeleteIds.push(...costUniqueIds);
    this.sendNotification(CmdCode.VehicleQuickCompose);
  }

  async requestVehicleReset(uniqueId: number) {
    const reply = await SocketClient.it.send(CmdCode.VehicleReset, { uniqueId });
    const { vehicleInfo } = reply;
    // The reply brings a complete vehicle, which replaces the old object at the same position
    // without sorting the list again. References to the old object are outdated from then on.
    if (vehicleInfo)
      this.vehicleList = this.vehicleList.map((own) => (own.uniqueId === vehicleInfo.uniqueId ? vehicleInfo : own));
    showGains(reply.reward);
    this.sendNotification(CmdCode.VehicleReset, reply);
  }

  async requestVehicleRefinementRandom(uniqueId: number, count: number) {
    const request = { vehicleEquipmentUniqueId: uniqueId, count };
    const reply = await SocketClient.it.send(CmdCode.VehicleRefinementRandom, request);
    const vehicle = this.getVehicleInfoByUniqueId(reply.vehicleEquipmentUniqueId);
    if (!vehicle) return;
    // The random values are only a proposal. `VehicleStrength` reads `refinementVO`, so the
    // bonuses stay the same until the player confirms.
    vehicle.refinementTemporaryVO = reply.refinementVO;
    this.sendNotification(CmdCode.VehicleRefinementRandom, reply);
  }

  async requestVehicleRefinementConfirm(uniqueId: number) {
    const request = { vehicleEquipmentUniqueId: uniqueId };
    const reply = await SocketClient.it.send(CmdCode.VehicleRefinementConfirm, request);
    const vehicle = this.getVehicleInfoByUniqueId(reply.vehicleEquipmentUniqueId);
    if (!vehicle) return;
    // Is read before the new values are applied and travels as the body of the notification. This
    // method doesn't call `tellIncome`, so showing the change is up to the receiver.
    const before = incomePerMinute();
    const { refinementVO, skillRefIds } = reply;
    // Takes over the confirmed values and drops the proposal in one step, so no listener sees
    // both.
    Object.assign(vehicle, { refinementTemporaryVO: [], refinementVO, skillRefIds });
    EventCenter.eventAll(NotifyName.FIGHT_ATTR_CHANGE);
    this.sendNotification(CmdCode.VehicleRefinementConfirm, before);
  }

  async requestVehicleRefinementLock(uniqueId: number, type: number, lock: boolean) {
    const request = { vehicleEquipmentUniqueId: uniqueId, type, lock };
    const reply = await SocketClient.it.send(CmdCode.VehicleRefinementLock, request);
    const vehicle = this.getVehicleInfoByUniqueId(reply.vehicleEquipmentUniqueId);
    if (!vehicle) return;
    // The reply holds the whole list of bonuses, not just the changed one. Its locks determine the
    // next price in `getRefinementCostItem`.
    vehicle.refinementVO = reply.refinementVO;
    this.sendNotification(CmdCode.VehicleRefinementLock);
  }

  /** Raises an inscription by one step. `refId` is the data row of the new step. */
  async requestVehicleInscriptionLevelUp(uniqueId: number, partId: number, refId: number) {
    const reply = await SocketClient.it.send(CmdCode.VehicleInscriptionLevelUp, { uniqueId, vo: { partId, refId } });
    const inscriptions = this.getVehicleInfoByUniqueId(reply.uniqueId)?.inscriptions ?? [];
    const inscription = inscriptions.find((own) => own.partId === reply.vo?.partId);
    // Changes only a part that already has an entry. For an unknown vehicle or part, nothing is
    // stored, but the notification is still sent.
    if (inscription && reply.vo) inscription.refId = reply.vo.refId;
    this.sendNotification(CmdCode.VehicleInscriptionLevelUp);
  }

  async requestVehicleInscriptionEffectLevelUp(uniqueId: number) {
    const reply = await SocketClient.it.send(CmdCode.VehicleInscriptionEffectLevelUp, { uniqueId });
    UIHelper.showTips(Lang.c65);
    const vehicle = this.getVehicleInfoByUniqueId(reply.uniqueId);
    // `VehicleStrength.echoes` counts the echoes whose order is at most this level plus 1, so
    // level 2 activates those up to order 3.
    if (vehicle) vehicle.inscriptionEffectLevel = reply.inscriptionEffectLevel;
    this.sendNotification(CmdCode.VehicleInscriptionEffectLevelUp);
  }

  // ---- selling vehicles

  handleSellVehicle(vehicles: readonly Vehicle[], { target }: PointerEvent) {
    if (!vehicles.length) return;
    const { Sell } = Lang.BtnText;
    // Nothing is sold until the dialog calls this function. It covers exactly the vehicles passed
    // in, even if the player has gained others since.
    const sell = () => this.requestVehicleSale(vehicles.map(({ uniqueId }) => uniqueId));
    // The dialog gets one item of count 1 per vehicle, so two vehicles of the same kind are passed
    // as two entries.
    ViewMgr.it.pushFrom(target, SALE, [
      vehicles.map(({ itemRefId }) => new ItemVO(itemRefId, 1)),
      sell,
      Sell,
      Lang.languageVehicle.vehicleSellMsg,
      Sell + Lang.p825 + Lang.p548,
    ]);
  }

  /**
   * Only unused vehicles are offered, so a vehicle that a talent drives can't be sold this way.
   */
  handleSellVehicleByOrder(orders: readonly number[], click: PointerEvent) {
    this.handleSellVehicle(
      this.getAllIdleVehicle().filter((vehicle) => orders.includes(orderOf(vehicle))),
      click,
    );
  }

  // ---- changes to the list of vehicles

  private onList({ vehicleInfo }: CmdVehicleInfoListRspMsg) {
    // Keeps a list that is already filled, because replies and broadcasts have kept it up to date.
    // A repeated request therefore only reloads the marks for new vehicles and notifies the
    // screens.
    if (!this.vehicleList.length) this.vehicleList = [...vehicleInfo].sort(sortResult);
    this.firstGetList = UserLocalStore.getVehicleFirstGet();
    this.sendNotification(CmdCode.VehicleInfoList);
  }

  private onCreated({ vehicleInfo }: CmdVehicleCreateBC) {
    // Drops vehicles that the latest bulk production has already consumed. If it used up 5, 6 and
    // 9 and the server now reports 9 and 12, only 12 is added.
    const lasting = vehicleInfo.filter(({ uniqueId }) => !this.quickComposeDeleteIds.includes(uniqueId));
    this.vehicleList = [...this.vehicleList, ...lasting].sort(sortResult);
    this.sendNotification(CmdCode.VehicleCreateBc);
  }

  /**
   * Removes these vehicles, and reverses the order of the others. Lists on the screen are sorted again, but the arrows
   * on the detail screen follow the reversed order.
   */
  removeVehicle(uniqueIds: readonly number[]) {
    const gone = new Set(uniqueIds);
    // `filter` creates a new array, so `reverse`, which works in place, doesn't affect an array
    // that someone read earlier.
    this.vehicleList = this.vehicleList.filter(({ uniqueId }) => !gone.has(uniqueId)).reverse();
  }

  showVehicleReward(vehicles: readonly Vehicle[], rewards?: readonly CmdItemVO[]) {
    const counts = new Map<number, number>();
    // Groups the vehicles by kind: kinds 30, 20 and 30 become one item of kind 20 and two of kind
    // 30. The kinds are then shown by ascending id, followed by the other rewards.
    for (const { itemRefId } of vehicles) counts.set(itemRefId, (counts.get(itemRefId) ?? 0) + 1);
    const made = [...counts].sort(([a], [b]) => a - b).map(([itemRefId, count]) => new ItemVO(itemRefId, count));
    showGains([...made, ...(rewards ?? [])]);
  }
}

/**
 * Returns the vehicle that is `step` positions further in the list. After the last vehicle, the first one follows. If
 * the list doesn't contain `vehicle`, returns `vehicle` itself.
 */
function neighbour(vehicles: readonly Vehicle[], vehicle: Vehicle, step: number): Vehicle {
  const index = vehicles.findIndex(({ uniqueId }) => uniqueId === vehicle.uniqueId);
  // The remainder wraps around the end: in a list of 5, index 4 and step 1 give 0. For index 0 and
  // step -1, it stays -1, which `at` reads as the last vehicle. Plain square brackets would find
  // nothing there.
  return index < 0 ? vehicle : (vehicles.at((index + step) % vehicles.length) ?? vehicle);
}

/**
 * `before` has to be measured before the change, since the second value is calculated only now.
 * Listeners get both as old and new income.
 */
function tellIncome(before: number) {
  EventCenter.eventAll(NotifyName.FIGHT_ATTR_CHANGE_TIP, [before, incomePerMinute()]);
}
