/** Sort order of the garments and suits that the dress-up screen offers. */
import { ClothingStageRefMgr } from '../../../core/config/ClothingStageRefMgr';
import { ItemRefMgr } from '../../../core/config/ItemRefMgr';
import { DressProxy } from '../../../model/dress/DressProxy';
import { DressUtil } from '../../../model/dress/DressUtil';
import { type DressRow, isSuitRow } from './item/DressClothesSelectItem';

/** Sort keys of a garment or suit. The first key that differs decides, and the larger one comes first. */
type Keys = readonly number[];

const orderOf = (row: DressRow) => ('order' in row ? row.order : (ItemRefMgr.it.getItemRef(row.refId)?.order ?? 0));

/**
 * Returns a function that calculates the sort keys. For an outfit contest, the best garments come first. Otherwise, the
 * garments that the player wears come first.
 */
function keysFor(stageId: number): (row: DressRow) => Keys {
  const isNew = ({ refId }: DressRow) => Number(DressProxy.re.checkIsNewClothes(refId));
  const stage = ClothingStageRefMgr.it.getClothingStageRefById(stageId);
  if (!stage) return (row) => [Number(DressProxy.re.isDressClothes(row.refId)), isNew(row), orderOf(row), -row.refId];
  const best = new Set(DressProxy.re.getBestList().map(({ refId }) => refId));
  return (row) => {
    const score = isSuitRow(row) ? 0 : DressUtil.getScore(row, stage);
    return [Number(best.has(row.refId)), isNew(row), score, orderOf(row), -row.refId];
  };
}

export function inOrder(rows: readonly DressRow[], stageId: number): DressRow[] {
  const isSuits = !!rows[0] && isSuitRow(rows[0]);
  const keysOf = isSuits ? (row: DressRow): Keys => [orderOf(row), -row.refId] : keysFor(stageId);
  const keyed = rows.map((row) => ({ row, keys: keysOf(row) }));
  return keyed.sort((a, b) => compare(a.keys, b.keys)).map(({ row }) => row);
}

function compare(a: Keys, b: Keys) {
  const place = a.findIndex((key, index) => key !== b[index]);
  return place < 0 ? 0 : b[place] - a[place];
}
