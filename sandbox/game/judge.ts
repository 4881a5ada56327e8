/** Scores outfits on the server, by the same rules with which the client previews the score. */
import type { ClothingRef } from '../../src/core/config/ClothingRefMgr';
import type { ClothingStageRef } from '../../src/core/config/ClothingStageRefMgr';
import type { ClothingTypeRef } from '../../src/core/config/ClothingTypeRefMgr';
import type { ItemRef } from '../../src/core/config/ItemRefMgr';
import type { CmdClothingBattleInfo } from '../../src/gen/proto/clothing_pb';
import { Judge, starsFor, totalOf } from '../../src/model/dress/judge';
import type { Init } from '../../src/runtime/net/protocol/protocol';
import { constantText, table } from '../tables';

const byId = <Row extends { refId: number | string }>(name: string) => {
  const rows = new Map(table<Row>(name).map((row) => [row.refId, row]));
  return (refId: Row['refId']) => rows.get(refId);
};

export const clothingRef = byId<ClothingRef>('ClothingRef');
const clothingTypeRef = byId<ClothingTypeRef>('ClothingTypeRef');
export const clothingStageRef = byId<ClothingStageRef>('ClothingStageRef');
const item = byId<ItemRef>('ItemRef');

export const outfitJudge = new Judge({
  clothing: clothingRef,
  type: clothingTypeRef,
  styles: table('ClothingStyleRef'),
  quality: (refId) => item(refId)?.order ?? 1,
  constant: constantText,
});

/**
 * Returns the scores and stars that an outfit gets in an outfit contest. If it gets no star, the player loses the
 * contest.
 */
export function judgeOutfit(look: readonly number[], stage: ClothingStageRef): Init<CmdClothingBattleInfo> {
  const scores = outfitJudge.judge(look, stage);
  return {
    look: { clothingRefId: [...look] },
    star: starsFor(totalOf(scores), stage),
    scoreInfo: scores.map(({ styleRefId, score }) => ({ styleRefId, score: BigInt(score) })),
  };
}
