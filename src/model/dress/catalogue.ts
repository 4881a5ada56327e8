/** All clothes and suits of the game, grouped as the wardrobe shows them. */
import { ClothingParentTypeRefMgr } from '../../core/config/ClothingParentTypeRefMgr';
import { type ClothingRef, ClothingRefMgr } from '../../core/config/ClothingRefMgr';
import { type ClothingSuitRef, ClothingSuitRefMgr } from '../../core/config/ClothingSuitRefMgr';
import { type ClothingTypeRef, ClothingTypeRefMgr } from '../../core/config/ClothingTypeRefMgr';
import { groupBy } from '../../core/util/groupBy';
import { single } from '../../framework/single';

export class Catalogue {
  static get it() {
    return single(this);
  }

  readonly tabs = ClothingParentTypeRefMgr.it.getAllRefs();
  /** Garment types by tab. */
  readonly types: ReadonlyMap<number, ClothingTypeRef[]> = groupBy(
    ClothingTypeRefMgr.it.getAllRefs(),
    ({ parentTypeRefId }) => parentTypeRefId,
  );
  /** Garments by type, without underwear. */
  readonly clothes: ReadonlyMap<number, ClothingRef[]> = groupBy(
    ClothingRefMgr.it.getAllRefs().filter(({ baseClothes }) => !baseClothes),
    ({ typeRefId }) => typeRefId,
  );
  /** Suits by type. */
  readonly suits: ReadonlyMap<number, ClothingSuitRef[]> = groupBy(
    ClothingSuitRefMgr.it.getAllRefs(),
    ({ suitTypeRefId }) => suitTypeRefId,
  );
}
