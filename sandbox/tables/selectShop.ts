/**
 * Data tables that add buttons for the custom packs (随心礼匣) to the city screen. Players choose what is in such a pack
 * before they buy it. The packs are in `support/selectShops.ts`.
 */
import type { GetAwayRef as Jump } from '../../src/core/config/GetAwayRefMgr';
import { eFnId } from '../../src/core/defs/eFnId';
import { offer, stands } from './support/functions';
import { selectShops } from './support/selectShops';

export const FunctionOpenRef = selectShops.map(({ fnId, name, way }, index) =>
  stands(fnId, { ...offer, name, icon: eFnId[fnId], order: 62 + index, getWayRefId: way }),
);

export const GetAwayRef: Jump[] = selectShops.map(({ way, name, fnId }) => ({
  id: way,
  name,
  jumpClass: fnId,
  showJump: 1,
}));
