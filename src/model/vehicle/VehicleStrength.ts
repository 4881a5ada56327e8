/**
 * Calculates the bonuses that vehicles (座驾) give to talents (staff members). The client and the game server both use
 * this class.
 */
import { eAttributeType } from '../../core/defs/eAttributeType';
import { VehicleOrder } from '../../core/defs/VehicleOrder';
import { CmdVehicleRefinementAttrType } from '../../runtime/net/protocol/enums';
import type { AttrSrcParamRef } from '../talent/config/AttrSrcParamRefMgr';
import { FightAttributionVO } from '../talent/FightAttributionVO';
import type { VehicleInscriptionLevelRef } from './config/VehicleInscriptionLevelRefMgr';
import type { VehicleInscriptionRef } from './config/VehicleInscriptionRefMgr';
import type { VehicleLevelRef } from './config/VehicleLevelRefMgr';
import type { VehicleRef } from './config/VehicleRefMgr';

export interface Refinement {
  attr: number;
  /** Bonus in percent. */
  value: number;
  lock: boolean;
}

/** The part of a vehicle's state that its strength depends on. */
export interface VehicleState {
  itemRefId: number;
  level: number;
  refinementVO: readonly Refinement[];
  inscriptions: readonly { partId: number; refId: number }[];
  inscriptionEffectLevel: number;
}

type Missing = null | undefined;

/** Gives access to the data tables. Returns null or undefined for a missing row. */
export interface VehicleRows {
  kind(itemRefId: number): VehicleRef | Missing;
  level(itemRefId: number, level: number): VehicleLevelRef | Missing;
  inscription(refId: number): VehicleInscriptionLevelRef | Missing;
  /** Echoes (共鸣) are bonuses that the player can activate when all inscriptions of a vehicle have a certain grade. */
  echoes(itemRefId: number): readonly VehicleInscriptionRef[];
  /** How much each attribute counts for the power. */
  weights(): readonly AttrSrcParamRef[];
}

const { OPE, ATK, HP } = CmdVehicleRefinementAttrType;
const { operate, minAtk, maxAtk, minHp, maxHp, crit, def } = eAttributeType;
/** Is added before the power is rounded down. Otherwise, a result such as 69.9999999 would be 69 instead of 70. */
const ROUNDING = 1e-6;

export interface Range {
  min: number;
  max: number;
}

export class VehicleStrength {
  constructor(private readonly rows: VehicleRows) {}

  // ---- income, attack and health at a certain level

  /** Returns by how much the vehicle raises shop income. */
  operate(itemRefId: number, level: number, vehicle?: VehicleState) {
    return this.ofLevel(itemRefId, level, operate) * raised(vehicle, OPE);
  }

  /** Returns the minimum and maximum attack that the vehicle adds at this level. */
  force(itemRefId: number, level: number, vehicle?: VehicleState): Range {
    return this.range(itemRefId, level, vehicle, ATK, [minAtk, maxAtk]);
  }

  /** Returns the minimum and maximum health that the vehicle adds at this level. */
  stamina(itemRefId: number, level: number, vehicle?: VehicleState): Range {
    return this.range(itemRefId, level, vehicle, HP, [minHp, maxHp]);
  }

  private range(
    itemRefId: number,
    level: number,
    vehicle: VehicleState | undefined,
    line: CmdVehicleRefinementAttrType,
    types: readonly [eAttributeType, eAttributeType],
  ): Range {
    const added = vehicle && this.inscribed(vehicle);
    const [min, max] = types.map(
      (type) => this.ofLevel(itemRefId, level, type) * raised(vehicle, line) + (added?.getFightAttrValue(type) ?? 0),
    );
    return { min, max };
  }

  private ofLevel(itemRefId: number, level: number, type: eAttributeType) {
    return this.rows.level(itemRefId, level)?.effect.find(([own]) => own === type)?.[1] ?? 0;
  }

  // ---- inscriptions, and echoes (extra bonuses for good inscriptions)

  /** Returns the bonuses from inscriptions, which only vehicles of orange or better quality can have. */
  inscriptions(vehicle: VehicleState | Missing) {
    if (!vehicle || (this.rows.kind(vehicle.itemRefId)?.order ?? 0) < VehicleOrder.ORANGE)
      return new FightAttributionVO();
    return sumOfEffects(vehicle.inscriptions.map(({ refId }) => this.rows.inscription(refId)));
  }

  /** Returns the bonuses from active echoes, which are extra bonuses for good inscriptions. */
  echoes(vehicle: VehicleState | Missing) {
    if (!vehicle) return new FightAttributionVO();
    const reached = vehicle.inscriptionEffectLevel + 1;
    return sumOfEffects(this.rows.echoes(vehicle.itemRefId).filter(({ order }) => order <= reached));
  }

  /** Returns the bonuses from inscriptions and from echoes, which are extra bonuses for good inscriptions. */
  inscribed(vehicle: VehicleState | Missing) {
    return FightAttributionVO.sum([this.inscriptions(vehicle), this.echoes(vehicle)]);
  }

  /** Returns true if the player can activate another echo, which is a bonus for good inscriptions. */
  canWake({ itemRefId, inscriptions, inscriptionEffectLevel }: VehicleState) {
    const grades = inscriptions.map(({ refId }) => this.rows.inscription(refId)?.order ?? 0);
    return this.rows
      .echoes(itemRefId)
      .some(({ order }) => order > inscriptionEffectLevel + 1 && grades.every((grade) => grade >= order));
  }

  // ---- total bonuses and power

  /**
   * Returns all bonuses of the vehicle. Refits increase the bonuses from the vehicle's level and from `echoes`. The
   * bonuses from `inscriptions` are added afterwards, so refits don't change them.
   */
  total(itemRefId: number, level: number, vehicle?: VehicleState) {
    const set = FightAttributionVO.parseByArr(this.rows.level(itemRefId, level)?.effect);
    set.addTo(this.echoes(vehicle));
    set.calculateSelfRatio();
    for (const { attrRefId, attrNum, tenThousand, vehicleRefAttrType } of set.attrs) {
      const factor = vehicleRefAttrType ? raised(vehicle, vehicleRefAttrType) : 1;
      if (factor !== 1) set.setValueAndRatio(attrRefId, attrNum * factor, tenThousand);
    }
    const inscriptions = this.inscriptions(vehicle);
    inscriptions.calculateSelfRatio();
    set.addTo(inscriptions);
    return set;
  }

  /** Returns the bonuses that the vehicle gives to the talent (staff member) who drives it. */
  lent(vehicle: VehicleState) {
    const { itemRefId, level } = vehicle;
    const force = this.force(itemRefId, level, vehicle);
    const stamina = this.stamina(itemRefId, level, vehicle);
    const added = this.inscribed(vehicle);
    const set = new FightAttributionVO();
    set.setValue(operate, this.operate(itemRefId, level, vehicle));
    set.setValue(minAtk, force.min);
    set.setValue(maxAtk, force.max);
    set.setValue(minHp, stamina.min);
    set.setValue(maxHp, stamina.max);
    set.setValue(crit, added.getFightAttrValue(crit));
    set.setValue(def, added.getFightAttrValue(def));
    return set;
  }

  /** Returns the power of a vehicle. Without `vehicle`, returns the power of a new vehicle of this kind. */
  power(itemRefId: number, vehicle?: VehicleState) {
    const set = vehicle ? this.total(itemRefId, vehicle.level, vehicle) : this.total(itemRefId, 0);
    return this.weigh(set);
  }

  /** Returns the power that these attributes give. Multiplies each attribute by the result of `factorOf`. */
  weigh(values: FightAttributionVO, factorOf: (type: eAttributeType) => number = () => 1) {
    const sum = this.rows
      .weights()
      .reduce((sum, { refId, param }) => sum + (values.getFightAttrValue(refId) * factorOf(refId) * param) / 10000, 0);
    return Math.floor(sum + ROUNDING);
  }
}

/** Returns the factor by which refits multiply an attribute. */
const raised = (vehicle: VehicleState | undefined, line: CmdVehicleRefinementAttrType) =>
  1 + (vehicle?.refinementVO ?? []).reduce((sum, { attr, value }) => sum + (attr === line ? value : 0), 0) / 100;

const sumOfEffects = (rows: readonly ({ effect: VehicleLevelRef['effect'] } | Missing)[]) =>
  FightAttributionVO.sum(rows.map((row) => FightAttributionVO.parseByArr(row?.effect)));
