/**
 * Calculates the bonuses that clothes and suits give to talents (staff members) and shops. Also finds the suits that
 * can be upgraded.
 */
import { ClothingRefMgr } from '../../core/config/ClothingRefMgr';
import { type ClothingSuitRef, ClothingSuitRefMgr } from '../../core/config/ClothingSuitRefMgr';
import { eAttributeType } from '../../core/defs/eAttributeType';
import { eItem } from '../../core/defs/eItem';
import { StringUtil } from '../../core/util/StringUtil';
import { ItemUtils } from '../item/ItemUtils';
import { type EffectRow, FightAttributionVO } from '../talent/FightAttributionVO';
import { ACTIVE_TYPES, PIECE_TYPES, skillsOf, valuesOfPieces, valuesOfSuits } from './attributes';
import { DressProxy } from './DressProxy';
import { expOf, SuitProxy } from './SuitProxy';

/**
 * Types of the attributes to show, and their values. `sets[0]` contains the current values. `sets[1]`, if there is one,
 * contains the values after the next upgrade.
 */
export type AttributeResult = readonly [types: number[], sets: FightAttributionVO[]];

const { operate, minAtk, maxAtk, minHp, maxHp, crit, def } = eAttributeType;
const SUIT_TYPES = [operate, minAtk, minHp, crit, def];

interface Row {
  effect: readonly EffectRow[];
}

const parse = (row?: Row | null) => FightAttributionVO.parseByArr(row?.effect);
const typesOf = (row?: Row | null): number[] => (row?.effect ?? []).map(([type]) => type);

export class DressSuitUtil {
  // ---- bonuses of one suit

  static getLvProp(suitId: number, level: number, withNext = false): AttributeResult {
    return step((at) => levelRow(suitId, at), level, withNext);
  }

  static getStageProp(suitId: number, stage: number, withNext = false): AttributeResult {
    return step((at) => ClothingSuitRefMgr.it.getStageRef(suitId, at), stage, withNext);
  }

  /** Returns the attributes that the suit adds at this `level` and `stage` (阶). */
  static getSuitProp(suitId: number, level: number, stage: number): AttributeResult {
    const [types, sets] = DressSuitUtil.getLvProp(suitId, level);
    if (!ClothingSuitRefMgr.it.canStage(suitId)) return [types, sets];
    const [others, added] = DressSuitUtil.getStageProp(suitId, stage);
    return [union(types, others), [FightAttributionVO.sum([...sets, ...added])]];
  }

  /** Returns the sum of the attributes that each garment of the suit adds by itself. */
  static getPartsProp(suitId: number): AttributeResult {
    const pieces = ClothingSuitRefMgr.it.getClothingSuitRefById(suitId)?.clothingRefIds ?? [];
    return [[...PIECE_TYPES], [sumOfPieces(pieces)]];
  }

  /** Returns the attributes that the suit adds if the player owns all of its garments. */
  static getActiveProp(suitId: number): AttributeResult {
    const row = DressProxy.re.isGetSuit(suitId) && ClothingSuitRefMgr.it.getAttrRef(suitId);
    return [[...ACTIVE_TYPES], [valuesOfSuits(row ? [row] : [])]];
  }

  // ---- bonuses of all clothes and suits

  static getAllSuitProp(): AttributeResult {
    const suits = DressProxy.re.getMySuit().filter(({ refId }) => ClothingSuitRefMgr.it.canStage(refId));
    const effects = suits.flatMap(({ refId }) => {
      const { level, stage } = SuitProxy.re.getInfo(refId);
      const rows = [levelRow(refId, level), ClothingSuitRefMgr.it.getStageRef(refId, stage)];
      return rows.flatMap((row) => row?.effect ?? []);
    });
    return [[...SUIT_TYPES], [FightAttributionVO.parseByArr(effects)]];
  }

  static getAllPartsProp(): AttributeResult {
    const pieces = DressProxy.re.getAllClothAttrInfo().map(({ clothingRefId }) => clothingRefId);
    return [[...PIECE_TYPES], [sumOfPieces(pieces)]];
  }

  static getAllActiveProp(): AttributeResult {
    const suits = DressProxy.re.getMySuit();
    const rows = suits.flatMap(({ refId }) => ClothingSuitRefMgr.it.getAttrRef(refId) ?? []);
    return [suits.length ? [...ACTIVE_TYPES] : [], [valuesOfSuits(rows)]];
  }

  /** Returns how much the player's clothes and suits add to each attribute of every talent (staff member). */
  static getAllProp(): FightAttributionVO {
    const parts = [DressSuitUtil.getAllPartsProp(), DressSuitUtil.getAllActiveProp(), DressSuitUtil.getAllSuitProp()];
    return FightAttributionVO.sum(parts.flatMap(([, sets]) => sets));
  }

  /**
   * Returns how much the player's suits increase each shop's income, in ten-thousandths (500 is 5 %). Keys are shop
   * IDs; key 0 applies to all shops.
   */
  static getSkillProp(): Record<number, number> {
    const suits = DressProxy.re.getMySuit().map(({ refId }) => ({
      stage: SuitProxy.re.getInfo(refId).stage,
      rows: ClothingSuitRefMgr.it.getStageRefs(refId),
    }));
    return skillsOf(suits);
  }

  /** Returns three texts for each attribute: its name, its value, and what the next upgrade adds. */
  static getPropDesc([types, [now, next]]: AttributeResult): [name: string, value: string, increase: string][] {
    return types
      .filter((type) => type !== maxAtk && type !== maxHp)
      .map((type) => {
        const current = now.getAttrVOByType(type);
        const higher = next?.getAttrVOByType(type);
        const name = type === minAtk || type === minHp ? current.attrName.slice(0, 2) : current.attrName;
        const unit = (higher ?? current).tenThousand ? '%' : '';
        return [
          name,
          `+${plain(current.attrNum || current.tenThousand / 100)}${unit}`,
          `+${increase(current, higher)}`,
        ];
      });
  }

  // ---- rewards and upgrades that are available now

  /** Returns true if the player can claim the suit's reward. */
  static hasRP({ refId }: ClothingSuitRef) {
    return !!DressProxy.re.getSuitInfo(refId)?.canReward;
  }

  /** Returns true if the player can now raise the suit's level, or its `stage` (阶), which allows higher levels. */
  static hasRP1({ refId }: ClothingSuitRef) {
    return DressProxy.re.isGetSuit(refId) && (DressSuitUtil.canLevelUp(refId) || DressSuitUtil.canStageUp(refId));
  }

  static canLevelUp(suitId: number) {
    const { level, stage, curExp } = SuitProxy.re.getInfo(suitId);
    const [row, next] = [levelRow(suitId, level), levelRow(suitId, level + 1)];
    if (!row || !next || next.expLevel === row.expLevel || level >= levelCap(suitId, stage)) return false;
    const worth = [eItem.NEEDLEWORK, eItem.CLOTH].map((item) => expOf(item) * ItemUtils.getResItemNum(item));
    return curExp + worth[0] + worth[1] >= row.exp;
  }

  static canStageUp(suitId: number) {
    const refs = ClothingSuitRefMgr.it;
    const { stage } = SuitProxy.re.getInfo(suitId);
    const row = refs.getStageRef(suitId, stage);
    if (!row || !refs.canStage(suitId) || refs.getStageRef(suitId, stage + 1)?.stage === row.stage) return false;
    return !!ItemUtils.design2itemList(row.cost)[0]?.isEnough;
  }
}

const curveOf = (suitId: number) => ClothingSuitRefMgr.it.getClothingSuitRefById(suitId)?.expLevelRefId ?? 0;
const levelRow = (suitId: number, level: number) => ClothingSuitRefMgr.it.getLvRef(curveOf(suitId), level);
const levelCap = (suitId: number, stage: number) => ClothingSuitRefMgr.it.getLvMax(curveOf(suitId), stage);

function step(rowAt: (at: number) => Row | undefined, at: number, withNext: boolean): AttributeResult {
  const row = rowAt(at);
  return [typesOf(row), withNext ? [parse(row), parse(rowAt(at + 1))] : [parse(row)]];
}

const union = (known: readonly number[], others: readonly number[]) => [...new Set([...known, ...others])];

function sumOfPieces(pieces: readonly number[]) {
  const rows = pieces.map((id) => {
    const level = DressProxy.re.getClothAttrInfo(id)?.level;
    const garment = level === undefined ? null : ClothingRefMgr.it.getClothingRefById(id);
    return garment && ClothingRefMgr.it.getClothingAttrRef(garment.clothingAttrRefId, level as number);
  });
  return valuesOfPieces(rows.filter((row) => !!row));
}

type Entry = ReturnType<FightAttributionVO['getAttrVOByType']>;

function increase(now: Entry, next?: Entry) {
  if (!next) return '';
  if (next.attrNum) return StringUtil.brief(next.attrNum - now.attrNum);
  return `${plain((next.tenThousand - now.tenThousand) / 100)}%`;
}

/** Formats a number without rounding errors such as 0.30000000000000004. */
const plain = (value: number) => String(Number(value.toFixed(4)));
