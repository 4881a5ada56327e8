/** What vehicles are worth, from their records and tables: the client and the game's server reckon by it. */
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
  /** In hundredths. */
  value: number;
  lock: boolean;
}

/** As much of a vehicle's record as its strength depends on. */
export interface VehicleState {
  itemRefId: number;
  level: number;
  refinementVO: readonly Refinement[];
  inscriptions: readonly { partId: number; refId: number }[];
  inscriptionEffectLevel: number;
}

type Missing = null | undefined;

/** Where the rows come from. */
export interface VehicleRows {
  kind(itemRefId: number): VehicleRef | Missing;
  level(itemRefId: number, level: number): VehicleLevelRef | Missing;
  inscription(refId: number): VehicleInscriptionLevelRef | Missing;
  echoes(itemRefId: number): readonly VehicleInscriptionRef[];
  weights(): readonly AttrSrcParamRef[];
}

const { OPE, ATK, HP } = CmdVehicleRefinementAttrType;
const { operate, minAtk, maxAtk, minHp, maxHp, crit, def } = eAttributeType;
/** So that 70 isn't 69 because of a fraction that binary numbers can't hold. */
const ROUNDING = 1e-6;

export interface Range {
  min: number;
  max: number;
}

export class VehicleStrength {
  constructor(private readonly rows: VehicleRows) {}

  // ---- what a level gives, with the refit

  operate(itemRefId: number, level: number, vehicle?: VehicleState) {
    return this.ofLevel(itemRefId, level, operate) * raised(vehicle, OPE);
  }

  force(itemRefId: number, level: number, vehicle?: VehicleState): Range {
    return this.range(itemRefId, level, vehicle, ATK, [minAtk, maxAtk]);
  }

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

  // ---- inscriptions and echoes

  inscriptions(vehicle: VehicleState | Missing) {
    if (!vehicle || (this.rows.kind(vehicle.itemRefId)?.order ?? 0) < VehicleOrder.ORANGE)
      return new FightAttributionVO();
    return sumOfEffects(vehicle.inscriptions.map(({ refId }) => this.rows.inscription(refId)));
  }

  echoes(vehicle: VehicleState | Missing) {
    if (!vehicle) return new FightAttributionVO();
    const reached = vehicle.inscriptionEffectLevel + 1;
    return sumOfEffects(this.rows.echoes(vehicle.itemRefId).filter(({ order }) => order <= reached));
  }

  inscribed(vehicle: VehicleState | Missing) {
    return FightAttributionVO.sum([this.inscriptions(vehicle), this.echoes(vehicle)]);
  }

  /** All parts have reached the grade of an echo that sleeps. */
  canWake({ itemRefId, inscriptions, inscriptionEffectLevel }: VehicleState) {
    const grades = inscriptions.map(({ refId }) => this.rows.inscription(refId)?.order ?? 0);
    return this.rows
      .echoes(itemRefId)
      .some(({ order }) => order > inscriptionEffectLevel + 1 && grades.every((grade) => grade >= order));
  }

  // ---- all together

  /** Refits raise what the level and the echoes give, but no inscription. */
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

  /** What it lends to its driver. */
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

  /** Of a vehicle, or of a new one of the kind. */
  power(itemRefId: number, vehicle?: VehicleState) {
    const set = vehicle ? this.total(itemRefId, vehicle.level, vehicle) : this.total(itemRefId, 0);
    return this.weigh(set);
  }

  /** In power, each kind of attribute by its own factor. */
  weigh(values: FightAttributionVO, factorOf: (type: eAttributeType) => number = () => 1) {
    const sum = this.rows
      .weights()
      .reduce((sum, { refId, param }) => sum + (values.getFightAttrValue(refId) * factorOf(refId) * param) / 10000, 0);
    return Math.floor(sum + ROUNDING);
  }
}

/** By what a refit multiplies a kind of attribute. */
const raised = (vehicle: VehicleState | undefined, line: CmdVehicleRefinementAttrType) =>
  1 + (vehicle?.refinementVO ?? []).reduce((sum, { attr, value }) => sum + (attr === line ? value : 0), 0) / 100;

const sumOfEffects = (rows: readonly ({ effect: VehicleLevelRef['effect'] } | Missing)[]) =>
  FightAttributionVO.sum(rows.map((row) => FightAttributionVO.parseByArr(row?.effect)));
