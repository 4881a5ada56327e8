/**
 * Data tables of customer service, and of the partner app, another app that gives rewards to players. Their buttons
 * appear only if the platform's settings offer them.
 */
import type { GetAwayRef as Jump } from '../../src/core/config/GetAwayRefMgr';
import { eFnId } from '../../src/core/defs/eFnId';
import { eGetWay } from '../../src/core/defs/eGetWay';
import { besideOffers, stands } from './support/functions';

const doors = [
  { fnId: eFnId.vipCustomer, name: '贵宾客服', icon: 'vipCustomer', way: eGetWay.vipCustomer },
  { fnId: eFnId.ZsService, name: '专属客服', icon: 'zsService', way: eGetWay.ZsService },
  { fnId: eFnId.TeShanVq, name: '同好有礼', icon: 'partnerGift', way: eGetWay.TeShanVq },
  { fnId: eFnId.TeShanKw, name: '同好社区', icon: 'partnerClub', way: eGetWay.TeShanKw },
];

export const FunctionOpenRef = doors.map(({ fnId, name, icon, way }, index) =>
  stands(fnId, { ...besideOffers, name, icon, order: 70 + index, getWayRefId: way }),
);

export const GetAwayRef: Jump[] = doors.map(({ fnId, name, way }) => ({ id: way, name, jumpClass: fnId, showJump: 1 }));
