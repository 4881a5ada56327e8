/**
 * Data tables of the token contest, where players use tokens to reach a better rank: its button on the city screen, and
 * the tokens. The rewards are in `sandbox/game/features/forwardRank.ts`.
 */
import type { GetAwayRef as Jump } from '../../src/core/config/GetAwayRefMgr';
import type { ItemRef as Item } from '../../src/core/config/ItemRefMgr';
import { eFnId } from '../../src/core/defs/eFnId';
import { eGetWay } from '../../src/core/defs/eGetWay';
import { FORWARD_TOKEN } from './support/forwardToken';
import { stands } from './support/functions';
import { givenBy, item } from './support/itemRows';

export const FunctionOpenRef = [
  stands(eFnId.ForwardRank, { name: '进取榜', icon: 'ForwardRank', getWayRefId: eGetWay.ForwardRank }),
];

export const GetAwayRef: Jump[] = [
  { id: eGetWay.ForwardRank, name: '进取榜', jumpClass: eFnId.ForwardRank, showJump: 1 },
];

export const ItemRef: Item[] = [
  item(FORWARD_TOKEN, '进取令', '在进取榜上使用，每枚得十点进取分，活动结束时收回。', 4, {
    obtainMethod: givenBy(eGetWay.ForwardRank),
  }),
];
