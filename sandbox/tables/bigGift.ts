/** Data tables of the big packs, which are sold for real money: their buttons on the city screen. */
import type { GetAwayRef as Jump } from '../../src/core/config/GetAwayRefMgr';
import { bigGifts } from './support/bigGifts';
import { offer, stands } from './support/functions';

export const FunctionOpenRef = bigGifts.map(({ fnId, name, icon, way }, index) =>
  stands(fnId, { ...offer, name, icon, order: 58 + index, getWayRefId: way, showLeftTime: 1 }),
);

export const GetAwayRef: Jump[] = bigGifts.map(({ way, name, fnId }) => ({
  id: way,
  name,
  jumpClass: fnId,
  showJump: 1,
}));
