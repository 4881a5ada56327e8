/**
 * Decides which dream suits are open. Players buy these sets of clothes piece by piece; each suit opens after they have
 * completed enough others of its type.
 */
import type { ClothingSuitRef } from '../../src/core/config/ClothingSuitRefMgr';
import type { DreamRef } from '../../src/model/dream/DreamRefMgr';
import { table } from '../tables';
import type { Player } from './Player';

const dreams = table<DreamRef>('DreamRef');
const suits = table<ClothingSuitRef>('ClothingSuitRef');
const dreamOfPiece = new Map(
  dreams.flatMap((dream) => dream.shopItems.split('#').map((shopItemId) => [Number(shopItemId), dream])),
);

export const dreamOf = (shopItemId: number) => dreamOfPiece.get(shopItemId);

export function isDreamOpen({ items }: Player, { type, suitIdNum }: DreamRef) {
  const isComplete = ({ suitId }: DreamRef) =>
    !!suits.find(({ refId }) => refId === suitId)?.clothingRefIds.every((refId) => items[refId] > 0);
  return dreams.filter((dream) => dream.type === type && isComplete(dream)).length >= suitIdNum;
}
