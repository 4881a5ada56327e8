/** Texts about the attributes and skills of suits. */
import { ClothingSuitRefMgr } from '../../../../core/config/ClothingSuitRefMgr';
import { Lang } from '../../../../core/text/Lang';
import { GameUtil } from '../../../../core/util/GameUtil';
import { StringUtil } from '../../../../core/util/StringUtil';
import type { List } from '../../../../engine';
import { type AttributeResult, DressSuitUtil } from '../../../../model/dress/DressSuitUtil';
import { SuitPropItem } from '../item/SuitPropItem';

/** Returns lines such as "武力：+12". */
export const linesOf = (result: AttributeResult, between = '：') =>
  DressSuitUtil.getPropDesc(result).map(([name, value]) => name + between + value);

export const showLines = (list: List, lines: readonly string[]) => GameUtil.setList(list, lines, SuitPropItem);

/** Returns markup with a suit's skill at an upgrade step, and what the next step adds. Empty if there is no skill. */
export function skillText(suitId: number, stage: number): string {
  const rows = ClothingSuitRefMgr.it.getStageRefs(suitId).filter(({ desc }) => desc);
  const text = rows.findLast((row) => row.stage <= stage)?.desc ?? '';
  const next = rows.find((row) => row.stage > stage);
  if (!next) return text;
  if (!text) return next.desc + StringUtil.format(Lang.w208, next.stage);
  return text + StringUtil.format(Lang.w209, next.stage, Math.trunc(Number(next.skill.split('_')[1]) / 100));
}
