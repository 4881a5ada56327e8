/** Data tables of privilege cards (特权令), which players buy once for daily rewards and lasting bonuses. */
import type { GetAwayRef as Jump } from '../../src/core/config/GetAwayRefMgr';
import { eFnId } from '../../src/core/defs/eFnId';
import { eGetWay } from '../../src/core/defs/eGetWay';
import { ePrivilegeEffectRefId } from '../../src/core/defs/ePrivilegeEffectRefId';
import type { PrivilegeCardRef as Card, PrivilegeEffectRef as Effect } from '../../src/model/privilege/PrivilegeRefMgr';
import { offer, stands } from './support/functions';

/**
 * The button and the jump are linked by `eGetWay.Privilege`. Each card lists the bonuses it grants
 * by the ids of rows in `PrivilegeEffectRef`, so a bonus is described once and can belong to
 * several cards.
 */
export const FunctionOpenRef = [
  stands(eFnId.Privilege, { ...offer, name: '特权令', icon: 'Privilege', order: 47, getWayRefId: eGetWay.Privilege }),
];

export const GetAwayRef: Jump[] = [{ id: eGetWay.Privilege, name: '特权令', jumpClass: eFnId.Privilege, showJump: 1 }];

const { Privige4, Privige5, Privige6 } = ePrivilegeEffectRefId;
const added = { type: 0, effectId: 0 };

/**
 * The number in `desc` is typed by hand and repeats `addEffect`, so change both together.
 */
export const PrivilegeEffectRef: Effect[] = [
  { ...added, refId: Privige4, addEffect: 3, desc: '每位名士每日可多购<font color="#b23a22">3</font>次拜访' },
  { ...added, refId: Privige5, addEffect: 5, desc: '拜帖恢复上限<font color="#b23a22">+5</font>' },
  { ...added, refId: Privige6, addEffect: 3, desc: '每日可多购<font color="#b23a22">3</font>次拜帖' },
];

/**
 * `effect` joins effect ids with `#`, whereas the reward lists separate their entries with commas.
 * `Privige6` is on both cards, so editing its row changes both; `Privige5` belongs only to the
 * first card and `Privige4` only to the second.
 */
export const PrivilegeCardRef: Card[] = [
  {
    refId: 1,
    name: '鸿雁令',
    order: 1,
    fnrefid: eFnId.Privilege,
    opendays: 1,
    effect: `${Privige5}#${Privige6}`,
    reward: '1_100002_300,1_100052_10',
    dailyReward: '1_100002_20,1_100052_1',
    productId: 1301,
  },
  {
    refId: 2,
    name: '雅士令',
    order: 2,
    fnrefid: eFnId.Privilege,
    opendays: 3,
    effect: `${Privige4}#${Privige6}`,
    reward: '1_100002_680,1_200118_5',
    dailyReward: '1_100002_50,1_100005_2000',
    productId: 1302,
  },
];
