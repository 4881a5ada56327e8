/**
 * Data tables of the item contests, where players use up items for points: their buttons on the city screen, and the
 * items. The rewards are in `limitRank.ts` and `kfLimitRank.ts` of `sandbox/game/features/`.
 */
import type { GetAwayRef as Jump } from '../../src/core/config/GetAwayRefMgr';
import type { ItemRef as Item } from '../../src/core/config/ItemRefMgr';
import { eFnId } from '../../src/core/defs/eFnId';
import { eGetWay } from '../../src/core/defs/eGetWay';
import { FIREWORK_POINTS, FIREWORK_SCORE, fireworks, POINTS, SCORE, scoreRow, teas } from './support/consumeRanks';
import { event, stands } from './support/functions';
import { givenBy, item } from './support/itemRows';

/**
 * Each contest uses one way id in three places: its button, its jump and the source of its items.
 * Only the tea contest is marked with isKf.
 */
export const FunctionOpenRef = [
  stands(eFnId.limitTimeConsume1, {
    ...event,
    name: '烟花盛会',
    icon: 'limitTimeConsume1',
    order: 60,
    getWayRefId: eGetWay.LIMIT_TIME_CONSUME_1,
  }),
  stands(eFnId.kfLimitRank2, {
    ...event,
    name: '三城品茗',
    icon: 'kfLimitRank2',
    order: 61,
    getWayRefId: eGetWay.KfLimitRank2,
    isKf: 1,
  }),
];

export const GetAwayRef: Jump[] = [
  { id: eGetWay.LIMIT_TIME_CONSUME_1, name: '烟花盛会', jumpClass: eFnId.limitTimeConsume1, showJump: 1 },
  { id: eGetWay.KfLimitRank2, name: '三城品茗', jumpClass: eFnId.kfLimitRank2, showJump: 1 },
];

/**
 * Sources of the items, in the order of the contests above: `here` for the fireworks, `everywhere`
 * for the teas.
 */
const [here, everywhere] = [givenBy(eGetWay.LIMIT_TIME_CONSUME_1), givenBy(eGetWay.KfLimitRank2)];

/**
 * Lighting fireworks earns two separate items: points, which players spend in the exchange, and a
 * score, which counts for the ranking. The score has an empty obtainMethod, so its row names no
 * source.
 */
export const ItemRef: Item[] = [
  ...fireworks.map((row) => scoreRow(row, here)),
  ...teas.map((row) => scoreRow(row, everywhere)),
  item(FIREWORK_POINTS, '烟火券', '燃放烟花所得，可在烟花盛会兑换好物，活动结束时收回。', 4, {
    type: POINTS,
    obtainMethod: here,
  }),
  item(FIREWORK_SCORE, '热闹', '燃放烟花所得，计入烟花盛会的排行。', 4, { type: SCORE, obtainMethod: [] }),
];
