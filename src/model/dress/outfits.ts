/** Finds the player's best clothes for an outfit contest. */
import { type ClothingRef, ClothingRefMgr } from '../../core/config/ClothingRefMgr';
import { ClothingStageRefMgr } from '../../core/config/ClothingStageRefMgr';
import { ClothingStyleRefMgr } from '../../core/config/ClothingStyleRefMgr';
import { ClothingTypeRefMgr } from '../../core/config/ClothingTypeRefMgr';
import { ItemRefMgr } from '../../core/config/ItemRefMgr';
import { GameUtil } from '../../core/util/GameUtil';
import { single } from '../../framework/single';
import { DressProxy } from './DressProxy';
import { Judge } from './judge';

/** Calculates the scores of outfits with the client's data tables. */
export class OutfitJudge extends Judge {
  static get it() {
    return single(this);
  }

  constructor() {
    super({
      clothing: (refId) => ClothingRefMgr.it.getClothingRefById(refId),
      type: (refId) => ClothingTypeRefMgr.it.getClothingTypeRefById(refId),
      styles: ClothingStyleRefMgr.it.getAllRefs(),
      quality: (refId) => ItemRefMgr.it.getItemRef(refId)?.order ?? 1,
      constant: (key) => GameUtil.getConstantRefValue(key),
    });
  }
}

const [TOP, SKIRT, DRESS] = [4, 5, 6];

/** Returns the best garment of each type for an outfit contest. Contains either a dress, or a top and a skirt. */
export function bestOutfit(stageId: number): ClothingRef[] {
  const stage = ClothingStageRefMgr.it.getClothingStageRefById(stageId);
  if (!stage) return [];
  const wardrobe = DressProxy.re;
  const types = wardrobe.getTypeList().flatMap(({ refId }) => wardrobe.getSubTypeList(refId));
  const scores = new Map<number, number>();
  const picks = types.flatMap(({ refId }) => {
    let pick: ClothingRef | undefined;
    for (const garment of wardrobe.getMyClothesBySubType(refId)) {
      const score = OutfitJudge.it.scoreOf(garment, stage);
      if (score <= (scores.get(refId) ?? 0)) continue;
      scores.set(refId, score);
      pick = garment;
    }
    return pick ?? [];
  });
  const scoreOf = (type: number) => scores.get(type) ?? 0;
  const left = scoreOf(TOP) + scoreOf(SKIRT) > scoreOf(DRESS) ? [DRESS] : [TOP, SKIRT];
  return picks.filter(({ typeRefId }) => !left.includes(typeRefId));
}
