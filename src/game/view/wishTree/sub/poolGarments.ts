/**
 * Lists the garments that players can draw from a prize pool of the wish tree. They are grouped by suit, and garments
 * without a suit by their stars.
 */
import { type ClothingRef, ClothingRefMgr } from '../../../../core/config/ClothingRefMgr';
import { ClothingSuitRefMgr } from '../../../../core/config/ClothingSuitRefMgr';
import { ItemRefMgr } from '../../../../core/config/ItemRefMgr';
import { eITEM_TYPE } from '../../../../core/defs/eITEM_TYPE';
import { Lang } from '../../../../core/text/Lang';
import { StringUtil } from '../../../../core/util/StringUtil';
import { ItemUtils } from '../../../../model/item/ItemUtils';
import { ItemVO } from '../../../../model/item/ItemVO';
import { PoolItemRefMgr } from '../../../../model/lottery/PoolItemRefMgr';
import { PoolRefMgr } from '../../../../model/lottery/PoolRefMgr';

/** Garments of a suit, or single garments with the same number of stars. */
export interface GarmentGroup {
  title: string;
  star: number;
  isNew: boolean;
  items: ItemVO[];
  /** 0 for single garments. */
  suitId: number;
}

export function garmentsOf(poolRefId: number): ClothingRef[] {
  const pool = [...PoolRefMgr.it.getAllRefs()].filter((row) => row.poolRefId === poolRefId);
  const classes = new Set(pool.map(({ classRefId }) => classRefId));
  const prizes = [...PoolItemRefMgr.it.getAllRefs()].filter(({ classRefId }) => classes.has(classRefId));
  return prizes.flatMap(({ itemRefId }) => {
    const [item] = ItemUtils.design2itemList(itemRefId);
    return (item?.type === eITEM_TYPE.clothes && ClothingRefMgr.it.getClothingRefById(item.itemRefId)) || [];
  });
}

export function suitsIn(garments: readonly ClothingRef[]): GarmentGroup[] {
  return group(garments, ({ suitRefId }) => suitRefId).flatMap(([suitId, pieces]) => {
    const suit = ClothingSuitRefMgr.it.getClothingSuitRefById(suitId);
    return suit ? { title: suit.name, star: suit.star, isNew: false, items: stacks(pieces), suitId } : [];
  });
}

export function singlesIn(garments: readonly ClothingRef[]): GarmentGroup[] {
  const singles = garments.filter(({ suitRefId }) => !suitRefId);
  return group(singles, ({ refId }) => ItemRefMgr.it.getItemRef(refId)?.order ?? 0).map(([star, pieces]) => {
    return { title: StringUtil.format(Lang.p849, star), star, isNew: false, items: stacks(pieces), suitId: 0 };
  });
}

/** Sorts groups of garments: those with more stars come first. */
export const inOrder = (a: GarmentGroup, b: GarmentGroup) => b.star - a.star || a.suitId - b.suitId;

/** Groups garments by a number, for example by the id of their suit. Leaves out garments for which this number is 0. */
function group(garments: readonly ClothingRef[], keyOf: (garment: ClothingRef) => number) {
  const groups = new Map<number, ClothingRef[]>();
  for (const garment of garments) {
    const key = keyOf(garment);
    if (key) groups.set(key, [...(groups.get(key) ?? []), garment]);
  }
  return [...groups];
}

const stacks = (pieces: readonly ClothingRef[]) =>
  [...pieces].sort((a, b) => a.typeRefId - b.typeRefId).map(({ refId }) => new ItemVO(refId, 1));
