/** Rules for outfits: required garment types, forbidden combinations, and whether two outfits are the same. */
import { ClothingRefMgr } from '../../core/config/ClothingRefMgr';
import { ClothingTypeRefMgr } from '../../core/config/ClothingTypeRefMgr';
import { Lang } from '../../core/text/Lang';
import { GameUtil } from '../../core/util/GameUtil';

type Ids = readonly number[];

const [TOP, SKIRT] = [4, 5];
const typeOf = (refId: number) => ClothingRefMgr.it.getClothingRefById(refId)?.typeRefId ?? 0;

/** Returns the message for an outfit that lacks a top or a skirt, or an empty text if nothing is missing. */
export function lackOf(look: Ids): string {
  const types = new Set(look.map(typeOf));
  const groups = GameUtil.getConstantRefValue('CLOTHING_BASE_TYPE_ID').split('#');
  const missing = groups.map((group) =>
    group
      .split('_')
      .map(Number)
      .filter((type) => !types.has(type)),
  );
  if (missing.some((group) => !group.length)) return '';
  const lacks = new Set(missing.flat());
  const { dressNoBaseUpClothes, dressNoBaseDownClothes, dressNoBaseClothes } = Lang.languageDress;
  if (lacks.has(TOP) === lacks.has(SKIRT)) return dressNoBaseClothes;
  return lacks.has(TOP) ? dressNoBaseUpClothes : dressNoBaseDownClothes;
}

export function isSameLook(a: Ids, b: Ids) {
  const sorted = [...b].sort((one, other) => one - other);
  return a.length === b.length && [...a].sort((one, other) => one - other).every((id, index) => id === sorted[index]);
}

/** Puts on more garments, one after another. Each replaces the garments that can't be worn with it. */
export function withClothes(look: Ids, clothes: Ids): number[] {
  return clothes.reduce<number[]>(
    (worn, refId) => {
      const type = typeOf(refId);
      const off = [type, ...(ClothingTypeRefMgr.it.getClothingTypeRefById(type)?.incompatibleType ?? [])];
      return [...worn.filter((id) => !off.includes(typeOf(id))), refId];
    },
    [...look],
  );
}
