/** All garments and suits there are, as the wardrobe sorts them. */
import { ClothingParentTypeRefMgr } from '../../core/config/ClothingParentTypeRefMgr';
import { type ClothingRef, ClothingRefMgr } from '../../core/config/ClothingRefMgr';
import { type ClothingSuitRef, ClothingSuitRefMgr } from '../../core/config/ClothingSuitRefMgr';
import { type ClothingTypeRef, ClothingTypeRefMgr } from '../../core/config/ClothingTypeRefMgr';
import { single } from '../../framework/single';

export class Catalogue {
  static get it() {
    return single(this);
  }

  readonly tabs = ClothingParentTypeRefMgr.it.getAllRefs();
  /** The types of each tab. */
  readonly types: ReadonlyMap<number, ClothingTypeRef[]> = groupBy(
    ClothingTypeRefMgr.it.getAllRefs(),
    ({ parentTypeRefId }) => parentTypeRefId,
  );
  /** The garments of each type; what every body wears underneath is none. */
  readonly clothes: ReadonlyMap<number, ClothingRef[]> = groupBy(
    ClothingRefMgr.it.getAllRefs().filter(({ baseClothes }) => !baseClothes),
    ({ typeRefId }) => typeRefId,
  );
  /** The suits of each suit type. */
  readonly suits: ReadonlyMap<number, ClothingSuitRef[]> = groupBy(
    ClothingSuitRefMgr.it.getAllRefs(),
    ({ suitTypeRefId }) => suitTypeRefId,
  );
}

function groupBy<Row>(rows: readonly Row[], keyOf: (row: Row) => number) {
  const groups = new Map<number, Row[]>();
  for (const row of rows) {
    const group = groups.get(keyOf(row));
    if (group) group.push(row);
    else groups.set(keyOf(row), [row]);
  }
  return groups;
}
