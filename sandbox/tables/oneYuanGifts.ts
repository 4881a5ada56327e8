/**
 * Data tables that add buttons for the one-yuan gifts (一元好礼) to the city screen. Players get these gifts for paying one
 * yuan. The gifts are in `sandbox/game/features/oneYuanGifts.ts`.
 */
import type { GetAwayRef as Jump } from '../../src/core/config/GetAwayRefMgr';
import { eFnId } from '../../src/core/defs/eFnId';
import { eGetWay } from '../../src/core/defs/eGetWay';
import { offer, stands } from './support/functions';

const gifts = [
  ['OneYuan', '一元好礼'],
  ['OneYuanNoble', '一元尊礼'],
  ['OneYuanDisappear', '一元转瞬'],
] as const;

export const FunctionOpenRef = gifts.map(([icon, name], index) =>
  stands(eFnId[icon], { ...offer, name, icon, order: 50 + index, getWayRefId: eGetWay[icon] }),
);

export const GetAwayRef: Jump[] = gifts.map(([key, name]) => ({
  id: eGetWay[key],
  name,
  jumpClass: eFnId[key],
  showJump: 1,
}));
