/**
 * Data tables of the main city: icons that open a menu with more icons, and links to the tab with the player's
 * character.
 */
import type { GetAwayRef as Way } from '../../src/core/config/GetAwayRefMgr';
import { eFnId } from '../../src/core/defs/eFnId';
import { eGetWay } from '../../src/core/defs/eGetWay';
import { largeIcon, stands } from './support/functions';

/** Icons that open a menu with the icons of other features. An icon is hidden while its menu is empty. */
const menus = [
  { fnId: eFnId.SuperOneyuan, name: '特惠', icon: 'offers', order: 30, way: eGetWay.SuperOneyuan },
  { fnId: eFnId.WeekendFrenzy, name: '活动', icon: 'events', order: 31, way: eGetWay.WeekendFrenzy },
];

export const FunctionOpenRef = [
  stands(eFnId.leaf),
  ...menus.map(({ fnId, name, icon, order, way }) =>
    stands(fnId, { ...largeIcon, name, icon, order, getWayRefId: way }),
  ),
];

export const GetAwayRef: Way[] = [
  ...menus.map(({ fnId, name, way }) => ({ id: way, name, jumpClass: fnId, showJump: 1 })),
  { id: eGetWay.HOME, name: '家园', jumpClass: eFnId.leaf, showJump: 1 },
  { id: eGetWay.SuitUpgrade, name: '套装升级', jumpClass: eFnId.leaf, showJump: 1 },
];
