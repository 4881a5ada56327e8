/**
 * Calculates the power and attributes of talents (staff members), and the income of shops. Each call calculates
 * everything again. To make many calls faster, run them inside `calculateTogether`, which caches results.
 */
import { eAttributeType } from '../../core/defs/eAttributeType';
import { ATTR_STR_MAP } from '../../core/defs/Labels';
import { MathUtil } from '../../core/util/MathUtil';
import { Dictionary } from '../../framework/Dictionary';
import { BuildingProfit } from '../building/BuildingProfit';
import { FightProxy } from '../fight/FightProxy';
import type { DesignationRef } from '../player/DesignationRefMgr';
import { attrLines } from '../player/titleBonuses';
import { type EffectRow, FightAttributionVO } from './FightAttributionVO';
import { FightAttrShowVO } from './FightAttrShowVO';
import { sourcesOf } from './sourcesOf';
import { calculateTogether, commonSources, strengthOf } from './strengthOf';
import { TalentProxy } from './TalentProxy';
import { talentRules } from './talentRules';
import { shownValue, totalOf, wholePart } from './talentSources';

interface EffectTable {
  get(key: string | number): { effect?: readonly EffectRow[] } | null;
}

const rates: readonly number[] = [
  eAttributeType.damageAdd,
  eAttributeType.damageDel,
  eAttributeType.atkPercent,
  eAttributeType.hpPercent,
];

export class FightUtil {
  // ---- power and attributes of talents

  /** Returns a talent's power, 0 if the player doesn't have the talent. `extra` is added to the talent's attributes. */
  static getTalentPower(talentRefId: number, extra?: FightAttributionVO): number {
    const talent = TalentProxy.re?.getTalentInfoVO(talentRefId);
    if (!talent) return 0;
    if (!extra) return strengthOf(talent).power;
    return talentRules().power(talent, totalOf({ ...sourcesOf(talent, commonSources()), extra }));
  }

  /** Returns the total power of all the player's talents. */
  static getTotalTalentPower(..._flags: boolean[]): number {
    const talents = TalentProxy.re?.talentInfoVOs ?? [];
    return calculateTogether(() => talents.reduce((sum, talent) => sum + strengthOf(talent).power, 0));
  }

  /** Returns the talent's power from the server's latest message. */
  static getServerTalentPower(talentRefId: number): number {
    return TalentProxy.re?.getTalentPower(talentRefId) ?? 0;
  }

  static getTalentFightValue(talentRefId: number, attrType: number): number {
    const talent = TalentProxy.re?.getTalentInfoVO(talentRefId);
    if (!talent) return 0;
    const { power, values } = strengthOf(talent);
    return shownValue(attrType, power, values);
  }

  static getTalentFightValueWithBrief(talentRefId: number, attrType: number): string {
    return MathUtil.brief(FightUtil.getTalentFightValue(talentRefId, attrType));
  }

  /** Returns an attribute of a talent. Percentages, such as the damage bonus, are in ten-thousandths. */
  static getTalentFightShowValue(talentRefId: number, attrType: number): number {
    return FightUtil.getTalentFightValue(talentRefId, attrType);
  }

  /** Returns the total power of a group of opponents. It is calculated like the power of talents. */
  static getEnemyPower(groupId: number): number {
    const enemies = FightProxy.re.getEnemyList(groupId) ?? [];
    const values = FightAttributionVO.sum(enemies.map(({ effect }) => FightAttributionVO.parseByArr(effect)));
    return wholePart(talentRules().weigh(values));
  }

  // ---- names and values of attributes

  /**
   * Returns an attribute's value as text. For percentages, such as the damage bonus, `value` is a fraction: 0.15
   * becomes "15%".
   */
  static getAttrShowValue(attrType: number, value: number): string {
    return rates.includes(attrType) ? `${MathUtil.toFixed(value * 100, 2)}%` : MathUtil.brief(value);
  }

  static type2ChineseName(attrType: number): string {
    return ATTR_STR_MAP[attrType] ?? '';
  }

  /** Returns the attributes in the `effect` column of a data row, by type. Some tables have a row for each `level`. */
  static getRefAttr(table: EffectTable, refId: number | string, level?: number) {
    const row = table.get(level === undefined ? refId : `${refId}_${level}`);
    const values = Dictionary.create<FightAttrShowVO>();
    for (const [type, value] of row?.effect ?? []) values.set(type, new FightAttrShowVO(type, value));
    return values;
  }

  /** Returns the attributes that a player's title (称号) raises, as pairs of name and value. */
  static parseAttr(row: DesignationRef): [name: string, value: string][] {
    return attrLines(row)
      .filter((line) => line.value)
      .map(({ name, value, percent }) => [name, percent ? `+${MathUtil.toFixed(value / 100, 2)}%` : `+${value}`]);
  }

  /** Returns the same number, because training uses the numbers of `eAttributeType`, too. */
  static transferToAttributeType(attr: number): eAttributeType {
    return attr;
  }

  static getAttributeAdd(rows: readonly EffectRow[]) {
    return FightAttributionVO.parseByArr(rows);
  }

  // ---- shop income, in coins per minute

  /** Returns the income of all shops together; 0 until the shops have loaded. */
  static getBuildingTotalDollarProfit() {
    return BuildingProfit.total();
  }

  static getBuildingDollarProfit(buildingRefId: number) {
    return BuildingProfit.ofBuilding(buildingRefId);
  }

  /** Returns how much the talent adds to the shop's income, or would add if they worked there. */
  static getTalentDollarProfit(buildingRefId: number, talentRefId: number) {
    return BuildingProfit.ofTalent(buildingRefId, talentRefId);
  }

  /** Returns true if a talent who works in no shop would earn more in this shop than the talent who works there now. */
  static getHigherProfitTalent(buildingRefId: number, talentRefId: number) {
    const profit = (id: number) => FightUtil.getTalentDollarProfit(buildingRefId, id);
    const present = profit(talentRefId);
    const idle = TalentProxy.re?.getTalentVOsByBuildRefId(0) ?? [];
    return idle.some((talent) => profit(talent.talentRefId) > present);
  }

  // ---- startup and logout call these methods by name, but they have nothing to do

  static initAttrType() {}
  static initAttrNameType() {}
  static initAttrNameRateType() {}
  static initAttrParaType() {}
  static dispose() {}
}
