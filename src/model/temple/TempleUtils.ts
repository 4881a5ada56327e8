/**
 * Bonuses that talents (staff members) and shops get from the gods of the temple (五路财神), as numbers and as texts for
 * lists.
 */
import { eAttributeType } from '../../core/defs/eAttributeType';
import { Lang } from '../../core/text/Lang';
import { CommonUtils } from '../../core/util/CommonUtils';
import { StringUtil } from '../../core/util/StringUtil';
import { FightAttributionVO } from '../talent/FightAttributionVO';
import type { FightAttrVO } from '../talent/FightAttrVO';
import { skillsOf, strengthOf } from './godGifts';
import { TempleProxy } from './TempleProxy';
import { TempleRefMgr } from './TempleRefMgr';

/** Texts for one bonus: its name, its present value, and how much the next level or grade adds. */
export type GiftRow = readonly [name: string, current: string, more: string];

const { minAtk, maxAtk, minHp, maxHp } = eAttributeType;

export class TempleUtils {
  /** Returns the bonuses of a grade: those that are fixed, and those that are multiplied by the god's level. */
  static stageProp(refId: number, stage: number): [own: FightAttributionVO, perLevel: FightAttributionVO] {
    const row = TempleRefMgr.it.getStageRef(refId, stage);
    return [FightAttributionVO.parseByArr(row?.stageEffect), FightAttributionVO.parseByArr(row?.levelEffect)];
  }

  static lvProp(refId: number, level: number) {
    return FightAttributionVO.parseByArr(TempleRefMgr.it.getLevelRef(refId, level)?.effect);
  }

  static allProp(refId: number, level: number, stage: number) {
    const { it: tables } = TempleRefMgr;
    return strengthOf(level, { level: tables.getLevelRef(refId, level), stage: tables.getStageRef(refId, stage) });
  }

  /** Returns the bonuses that each talent (staff member) gets from all gods together. */
  static allTempleProp() {
    const present = gods().filter(({ unlock }) => unlock);
    return FightAttributionVO.sum(present.map(({ refId, level, stage }) => TempleUtils.allProp(refId, level, stage)));
  }

  static allSkills() {
    return skillsOf(gods(), (refId) => TempleRefMgr.it.getSkillRefs(refId));
  }

  /**
   * Returns by how much all gods together raise the income of each shop: coins per minute, and a rate in
   * ten-thousandths.
   */
  static allTempleSkillProp(): [coins: number, rate: number] {
    const { coins, rate } = TempleUtils.allSkills();
    return [coins, rate];
  }

  // ---- texts for lists of bonuses

  static stagePropDesc(refId: number, stage: number, withNext = true): GiftRow[] {
    const now = TempleUtils.stageProp(refId, stage);
    const next = TempleUtils.stageProp(refId, stage + 1);
    const labels = [ofAll, (name: string) => StringUtil.format(Lang.w187, name)];
    return now.flatMap((set, index) => rowsOf(set, withNext ? next[index] : null, labels[index]));
  }

  static allPropDesc(refId: number, level: number, stage: number, withNext = true): GiftRow[] {
    const next = withNext ? TempleUtils.allProp(refId, level + 1, stage) : null;
    return rowsOf(TempleUtils.allProp(refId, level, stage), next, ofAll);
  }

  static allTemplePropDesc(): GiftRow[] {
    return rowsOf(TempleUtils.allTempleProp(), null, ofAll);
  }
}

/**
 * Returns all gods in the order of the data table, including those that the player doesn't own. Empty until the server
 * has sent them.
 */
const gods = () => TempleRefMgr.it.getRefs().flatMap(({ refId }) => TempleProxy.re.getInfo(refId) ?? []);

const ofAll = (name: string) => Lang.w200 + name;

/**
 * Returns true for maximum attack and maximum health. Lists show only the minimum, and call it "attack" or "health".
 */
const isUpperEnd = ({ attrRefId }: FightAttrVO) => attrRefId === maxAtk || attrRefId === maxHp;
const nameOf = ({ attrRefId, attrName }: FightAttrVO) =>
  attrRefId === minAtk || attrRefId === minHp ? attrName.slice(0, 2) : attrName;

function rowsOf(set: FightAttributionVO, next: FightAttributionVO | null, label: (name: string) => string): GiftRow[] {
  return set.attrs.flatMap((entry): GiftRow[] => {
    const after = next?.getAttrVOByType(entry.attrRefId);
    if (isUpperEnd(entry) || (after ?? entry).isEmpty()) return [];
    const { attrNum, tenThousand } = entry;
    const isNumber = !!(after ?? entry).attrNum;
    const current = isNumber ? String(attrNum) : `${tenThousand / 100}%`;
    if (!after) return [[label(nameOf(entry)), current, '']];
    const more = isNumber
      ? CommonUtils.overLengthChange(after.attrNum - attrNum)
      : `${(after.tenThousand - tenThousand) / 100}%`;
    return [[label(nameOf(entry)), current, String(more)]];
  });
}
