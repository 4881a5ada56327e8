/**
 * Badges (red dots) for vehicles (座驾). Shown if the player can improve or replace a vehicle that a talent (staff
 * member) in the battle team drives, or make a better vehicle.
 */
import { eFnId } from '../../../core/defs/eFnId';
import { eItem } from '../../../core/defs/eItem';
import { VehicleEpigraphType } from '../../../core/defs/VehicleEpigraphType';
import { VehicleOrder } from '../../../core/defs/VehicleOrder';
import { GameUtil } from '../../../core/util/GameUtil';
import { eRpSkinType } from '../../../framework/RPFactory';
import type { CmdVehicleInfoVO } from '../../../gen/proto/vehicle_pb';
import { ItemUtils } from '../../../model/item/ItemUtils';
import { RPTalentPath } from '../../../model/talent/RPTalentPath';
import { TalentProxy } from '../../../model/talent/TalentProxy';
import { VehicleRefMgr } from '../../../model/vehicle/config/VehicleRefMgr';
import { canImprove } from '../../../model/vehicle/refits';
import { VehicleProxy } from '../../../model/vehicle/VehicleProxy';
import { VehicleUtil } from '../../../model/vehicle/VehicleUtil';
import { type Follows, itemCount, itemKind } from '../../../redpoint/follows';
import { RPBaseCtrl } from '../../../redpoint/RPBaseCtrl';
import { RPBaseFn } from '../../../redpoint/RPBaseFn';
import { RPCtrlCollectVO } from '../../../redpoint/RPCtrlCollectVO';
import { RPPathMgr } from '../../../redpoint/RPPathMgr';
import { CmdItemType } from '../../../runtime/net/protocol/enums';

/**
 * Decides which vehicle badges are lit, with one small check class for each kind of badge.
 * RPVehicle owns one instance of each and maps game events to the checks they can affect. Most of
 * the checks walk through the talents and toggle a path under each talent; those for refits and
 * inscriptions then light the matching cells in the vehicle list as well. A check toggles its
 * paths on or off on every run, so old badges go out without a separate reset.
 */
const UP = { skinType: eRpSkinType.upType };
const { cl, cx, cj, cz } = VehicleEpigraphType;
const PARTS = [cl, cx, cj, cz];

/**
 * Base class for badges about the vehicles that talents (staff members) in the battle team drive. Vehicles of other
 * talents get no badge.
 */
abstract class DrivenFn extends RPBaseFn<RPVehicle> {
  constructor(owner: RPVehicle) {
    super(owner, eFnId.vehicle);
  }

  /**
   * Calls check for every talent, not just those in the battle team. A talent who is resting or
   * has no vehicle gets undefined, which makes the caller switch that talent's badge off. Skipping
   * such talents would leave a badge lit after they lose the vehicle or leave the team.
   */
  protected eachDriver(check: (path: string, vehicle: CmdVehicleInfoVO | undefined) => void) {
    for (const { talentRefId, onBattle, carUniqueId } of TalentProxy.re.talentInfoVOs) {
      const vehicle = onBattle && carUniqueId ? VehicleProxy.re.getVehicleInfoByUniqueId(carUniqueId) : undefined;
      check(RPTalentPath.talentOnBattleVehiclePath(talentRefId), vehicle);
    }
  }

  /**
   * Builds the path of a vehicle's cell in the list. For vehicle 12 and the part Refit, it joins
   * the function's prefix, Item, 12 and Refit with the separator.
   */
  protected cellPath(uniqueId: number, ...parts: string[]) {
    return [RPPathMgr.prePath(eFnId.vehicle), 'Item', uniqueId, ...parts].join(RPPathMgr.SPLIT);
  }
}

/**
 * Lights a badge when a driven vehicle has reached the minimum level, its type allows refits, its
 * refit can still improve and the player can pay for it. All four are needed.
 */
class RefitFn extends DrivenFn {
  protected override onCheck() {
    const from = GameUtil.getConstantRefNumber('VEHICLE_TURNING_LEVEL_LIMIT');
    // Collects the vehicles that pass, for the second loop. Membership goes by object identity, so
    // both proxy lookups must return the same object for a vehicle.
    const ready = new Set<CmdVehicleInfoVO>();
    this.eachDriver((path, vehicle) => {
      const isReady =
        !!vehicle &&
        vehicle.level >= from &&
        VehicleUtil.canRefit(vehicle.itemRefId) &&
        canImprove(vehicle.refinementVO) &&
        ItemUtils.isCostEnough(VehicleProxy.re.getRefinementCostItem(vehicle));
      if (isReady) ready.add(vehicle);
      this.toggle(isReady, RPPathMgr.p3(path, 'Refit', RPPathMgr.ComBtn), UP);
    });
    // Goes through all vehicles, including those without a driver, so that a cell loses its badge
    // when its vehicle is taken away from a talent.
    for (const vehicle of VehicleProxy.re.getAllVehicle())
      this.toggle(ready.has(vehicle), this.cellPath(vehicle.uniqueId, 'Refit'), UP);
    return true;
  }
}

/**
 * Checks each inscription part of a driven vehicle separately. The vehicle must be at least ORANGE
 * and at the minimum level, and the inscriptions function must be in use.
 */
class EpigraphFn extends DrivenFn {
  protected override onCheck() {
    const from = GameUtil.getConstantRefNumber('VEHICLE_INSCRIPTION_LEVEL_LIMIT');
    const hasRoom = this.owner.isUse(eFnId.vehicleEpigraph);
    // Holds one key for each vehicle and part, made of the unique id, an underscore and the part,
    // so that one part can be lit without the others.
    const ready = new Set<string>();
    this.eachDriver((path, vehicle) => {
      // A vehicle whose config is not found counts as order 0.
      const order = vehicle ? (VehicleRefMgr.it.getVehicleRefById(vehicle.itemRefId)?.order ?? 0) : 0;
      const isOpen = hasRoom && !!vehicle && order >= VehicleOrder.ORANGE && vehicle.level >= from;
      for (const part of PARTS) {
        // isOpen comes first, so the proxy is never asked about a missing vehicle.
        const isReady = isOpen && VehicleProxy.re.isInscriptionCanLvUp(vehicle, part);
        if (isReady) ready.add(`${vehicle.uniqueId}_${part}`);
        this.toggle(isReady, RPPathMgr.p3(path, 'Epigraph', part), UP);
      }
    });
    for (const { uniqueId } of VehicleProxy.re.getAllVehicle()) {
      for (const part of PARTS)
        this.toggle(ready.has(`${uniqueId}_${part}`), this.cellPath(uniqueId, 'Epigraph', `Item_${part}`), UP);
    }
    return true;
  }
}

/** Shows a badge if the player can activate another echo (共鸣), a bonus for good inscriptions on a vehicle. */
class EchoFn extends DrivenFn {
  protected override onCheck() {
    const hasRoom = this.owner.isUse(eFnId.vehicleEpigraph);
    this.eachDriver((path, vehicle) => {
      const isReady = hasRoom && !!vehicle && VehicleUtil.canActiveEcho(vehicle.uniqueId);
      this.toggle(isReady, RPPathMgr.p3(path, 'Epigraph', 'Echo'));
    });
    return true;
  }
}

/**
 * Lights a badge when a driven vehicle is below its top level and there is enough aluminium for
 * its present level. With a top level of 50, a vehicle at 49 can qualify, but one at 50 cannot,
 * however much aluminium there is.
 */
class EnhanceFn extends DrivenFn {
  protected override onCheck() {
    this.eachDriver((path, vehicle) => {
      const isReady =
        !!vehicle &&
        vehicle.level < VehicleUtil.getMaxEnhanceLevel(vehicle.itemRefId) &&
        VehicleUtil.isAluminiumEnough(vehicle.itemRefId, vehicle.level);
      this.toggle(isReady, RPPathMgr.p2(path, 'Enhance'), UP);
    });
    return true;
  }
}

/** Shows a badge for each talent in the battle team who could get a better vehicle from the unused ones. */
class BattleFn extends DrivenFn {
  protected override onCheck() {
    const idle = VehicleProxy.re.getAllIdleVehicle();
    // The -1 stands for no vehicle. It keeps the result finite when nothing is idle, as Math.max
    // without arguments returns -Infinity.
    const best = Math.max(-1, ...idle.map((vehicle) => VehicleUtil.getVehiclePower(vehicle.itemRefId, vehicle)));
    // Does not use eachDriver, which passes undefined both for a resting talent and for one
    // without a vehicle. Here the second must still be able to get a badge.
    for (const { talentRefId, onBattle, carUniqueId } of TalentProxy.re.talentInfoVOs) {
      const own = carUniqueId ? VehicleProxy.re.getVehicleInfoByUniqueId(carUniqueId) : undefined;
      const power = own ? VehicleUtil.getVehiclePower(own.itemRefId, own) : -1;
      const path = RPTalentPath.talentOnBattleVehiclePath(talentRefId);
      // The comparison is strict. If the best idle vehicle has power 500, a talent with 400 gets a
      // badge and one with 500 does not. Without a vehicle, power is -1, so any idle vehicle of
      // power 0 or more is enough; with none idle, -1 > -1 is false.
      this.toggle(onBattle && best > power, RPPathMgr.p2(path, RPPathMgr.None));
    }
    return true;
  }
}

/**
 * One badge for the whole function, not for a talent: it is lit as soon as a single vehicle order
 * can be produced.
 */
class ProduceFn extends RPBaseFn<RPVehicle> {
  protected override onCheck() {
    const { re } = VehicleProxy;
    const isOn = re.getAllVehicleOrder().some((order) => re.checkOrderVehicleCanProduce(order));
    this.toggle(isOn, RPPathMgr.p2(this.prePath(), 'Produce'));
    return true;
  }
}

class RPVehicle extends RPBaseCtrl {
  /**
   * Each key names a method below, which runs on the events in its list. An event can stand under
   * several keys: VehicleRefinementConfirm leads to both the refit and the battle check. If a
   * check starts to depend on something new, its event must be added here, or the badge goes
   * stale.
   */
  override readonly follows: Follows<RPVehicle> = {
    throttle: [
      'TalentOnBattle',
      'PetPutOnOrTakeOff',
      'VehiclePutOnOrTakeOff',
      'VehicleReset',
      'VehicleInfoList',
      'VehicleLevelUp',
    ],
    throttleRefit: [
      'VehicleRefinementRandom',
      'VehicleRefinementConfirm',
      'VehicleRefinementLock',
      itemCount(eItem.RefitItem),
    ],
    throttleEpigraph: ['VehicleInscriptionLevelUp', itemCount(eItem.EPIGRAPH)],
    throttleEcho: ['VehicleInscriptionEffectLevelUp', itemCount(eItem.EPIGRAPH)],
    throttleProduce: [
      'VehicleCompose',
      'VehicleQuickCompose',
      'VehicleSale',
      'VehicleCreateBc',
      itemCount(eItem.DOLLAR),
    ],
    throttleBattle: [
      'VehicleRefinementConfirm',
      'VehicleInscriptionLevelUp',
      'VehicleInscriptionEffectLevelUp',
      'VehicleCompose',
      'VehicleQuickCompose',
      'VehicleSale',
      'VehicleCreateBc',
      itemKind(CmdItemType.vehicle),
    ],
    throttleEnhance: [itemCount(eItem.ALUMINIUM)],
  };
  private readonly refit = new RefitFn(this);
  private readonly epigraph = new EpigraphFn(this);
  private readonly echo = new EchoFn(this);
  private readonly enhance = new EnhanceFn(this);
  private readonly battle = new BattleFn(this);
  private readonly produce = new ProduceFn(this, eFnId.vehicle);

  /**
   * Asks for a full check when either function opens. The inscription and echo checks depend on
   * isUse, and none of the events in follows reports that change.
   */
  override collect() {
    const wishes = new RPCtrlCollectVO(true);
    for (const fnId of [eFnId.vehicle, eFnId.vehicleEpigraph]) wishes.uiFnOpen?.set(fnId, () => this.throttle());
    return wishes;
  }

  override init() {
    this.throttle();
  }

  /**
   * Runs all six checks, for events such as a change of the battle team, which can affect several
   * kinds of badge at once.
   */
  throttle() {
    for (const fn of [this.refit, this.epigraph, this.echo, this.enhance, this.battle, this.produce]) fn.throttle();
  }

  throttleRefit() {
    this.refit.throttle();
  }

  /**
   * Includes the echo check, because VehicleInscriptionLevelUp is listed for this method and not
   * for throttleEcho.
   */
  throttleEpigraph() {
    this.epigraph.throttle();
    this.echo.throttle();
  }

  throttleEcho() {
    this.echo.throttle();
  }

  throttleEnhance() {
    this.enhance.throttle();
  }

  throttleBattle() {
    this.battle.throttle();
  }

  throttleProduce() {
    this.produce.throttle();
  }
}

export const RPVehicleCtrl = new RPVehicle();
