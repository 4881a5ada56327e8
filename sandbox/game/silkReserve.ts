/** Refuses purchases that would leave the player with too few silk road coins to go on trading. */
import { eItem } from '../../src/core/defs/eItem';
import { constant } from '../tables';
import { error } from './GameError';
import type { Player } from './Player';

const BELOW_RESERVE = 6919;

const kept = constant('SILK_ROAD_RETAIN_MONEY');

export function checkReserve({ items }: Player, costs: readonly (readonly number[])[]) {
  const price = costs.reduce((sum, [refId, count]) => sum + (refId === eItem.SILK_ROAD_COIN ? count : 0), 0);
  if (price && (items[eItem.SILK_ROAD_COIN] ?? 0) - price < kept) throw error(BELOW_RESERVE);
}
