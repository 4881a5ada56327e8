/** Reckons power, fight attributes and income for all features. Figures are plain numbers; nothing is kept between two calls, unless `calculateTogether` runs. */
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
  // ---- talents

  /** Of one of her talents, 0 for others; `extra` counts on top of all that raises it. */
  static getTalentPower(talentRefId: number, extra?: FightAttributionVO): number {
    const talent = TalentProxy.re?.getTalentInfoVO(talentRefId);
    if (!talent) return 0;
    if (!extra) return strengthOf(talent).power;
    return talentRules().power(talent, totalOf({ ...sourcesOf(talent, commonSources()), extra }));
  }

  /** The power of all her talents. */
  static getTotalTalentPower(..._flags: boolean[]): number {
    const talents = TalentProxy.re?.talentInfoVOs ?? [];
    return calculateTogether(() => talents.reduce((sum, talent) => sum + strengthOf(talent).power, 0));
  }

  /** By the server's last word. */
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

  /** Damage comes in ten-thousandths. */
  static getTalentFightShowValue(talentRefId: number, attrType: number): number {
    return FightUtil.getTalentFightValue(talentRefId, attrType);
  }

  /** Of an enemy group, measured like talents. */
  static getEnemyPower(groupId: number): number {
    const enemies = FightProxy.re.getEnemyList(groupId) ?? [];
    const values = FightAttributionVO.sum(enemies.map(({ effect }) => FightAttributionVO.parseByArr(effect)));
    return wholePart(talentRules().weigh(values));
  }

  // ---- attributes

  /** A damage bonus or another rate is a fraction. */
  static getAttrShowValue(attrType: number, value: number): string {
    return rates.includes(attrType) ? `${MathUtil.toFixed(value * 100, 2)}%` : MathUtil.brief(value);
  }

  static type2ChineseName(attrType: number): string {
    return ATTR_STR_MAP[attrType] ?? '';
  }

  /** The values of a table's row by their type. */
  static getRefAttr(table: EffectTable, refId: number | string, level?: number) {
    const row = table.get(level === undefined ? refId : `${refId}_${level}`);
    const values = Dictionary.create<FightAttrShowVO>();
    for (const [type, value] of row?.effect ?? []) values.set(type, new FightAttrShowVO(type, value));
    return values;
  }

  /** What a title gives, as pairs of name and value. */
  static parseAttr(row: DesignationRef): [name: string, value: string][] {
    return attrLines(row)
      .filter((line) => line.value)
      .map(({ name, value, percent }) => [name, percent ? `+${MathUtil.toFixed(value / 100, 2)}%` : `+${value}`]);
  }

  /** Training names attributes as all others do. */
  static transferToAttributeType(attr: number): eAttributeType {
    return attr;
  }

  /** The set that a list of effect rows comes to. */
  static getAttributeAdd(rows: readonly EffectRow[]) {
    return FightAttributionVO.parseByArr(rows);
  }

  // ---- income, in coins a minute

  /** Nothing before the shops are known. */
  static getBuildingTotalDollarProfit() {
    return BuildingProfit.total();
  }

  static getBuildingDollarProfit(buildingRefId: number) {
    return BuildingProfit.ofBuilding(buildingRefId);
  }

  /** What a talent adds when it works in that shop. */
  static getTalentDollarProfit(buildingRefId: number, talentRefId: number) {
    return BuildingProfit.ofTalent(buildingRefId, talentRefId);
  }

  /** Whether a talent without a shop would earn more there than the one who works in it. */
  static getHigherProfitTalent(buildingRefId: number, talentRefId: number) {
    const profit = (id: number) => FightUtil.getTalentDollarProfit(buildingRefId, id);
    const present = profit(talentRefId);
    const idle = TalentProxy.re?.getTalentVOsByBuildRefId(0) ?? [];
    return idle.some((talent) => profit(talent.talentRefId) > present);
  }

  // ---- what the start and the logout call: names are read from the texts, and no figure is kept

  static initAttrType() {}
  static initAttrNameType() {}
  static initAttrNameRateType() {}
  static initAttrParaType() {}
  static dispose() {}
}
