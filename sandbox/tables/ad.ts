/** Data tables of the advertisement rewards, which players get for watching advertisements. */
import type { GetAwayRef as Jump } from '../../src/core/config/GetAwayRefMgr';
import type { ResultCodeRef as Result } from '../../src/core/config/ResultCodeRefMgr';
import { eFnId } from '../../src/core/defs/eFnId';
import { eGetWay } from '../../src/core/defs/eGetWay';
import type { ADRewardRef as Reward } from '../../src/model/ad/ADRewardRefMgr';
import type { AdRef as Milestone } from '../../src/model/ad/AdRefMgr';
import { besideOffers, stands } from './support/functions';

/**
 * `getWayRefId` refers to the link in `GetAwayRef` below, whose `jumpClass` leads back to this
 * same feature. Both rows must keep the same `eGetWay` id.
 */
export const FunctionOpenRef = [
  stands(eFnId.ADGodBless, {
    ...besideOffers,
    name: '财神赐福',
    icon: 'adGodBless',
    order: 60,
    getWayRefId: eGetWay.ADGodBless,
  }),
];

export const GetAwayRef: Jump[] = [
  { id: eGetWay.ADGodBless, name: '财神赐福', jumpClass: eFnId.ADGodBless, showJump: 1 },
];

/**
 * Milestones have no `refId`. The number of views identifies them, so two milestones can't share a
 * `count`.
 */
export const keys = { AdRef: ['count'] };

/**
 * Rewards for the total number of views. There is no row for 4, so the fourth view brings no
 * milestone, and the next one after 3 is at 5.
 */
export const AdRef: Milestone[] = [
  { count: 1, reward: '1_100005_200' },
  { count: 2, reward: '1_200002_5,1_100002_20' },
  { count: 3, reward: '1_200118_1' },
  { count: 5, reward: '1_200118_1,1_100002_50,1_200011_1' },
];

/**
 * The ids aren't consecutive, so don't derive them from the position in the list.
 */
export const ADRewardRef: Reward[] = [
  { refId: 2, open: 1, countLimit: 1, rewardCd: 60, test: '研制次数+1' },
  { refId: 7, open: 1, countLimit: 1, rewardCd: 60, test: '议价次数+1' },
];

/**
 * Tells players that they haven't watched enough advertisements yet.
 */
export const ResultCodeRef: Result[] = [{ refId: 2321, tip: '观影次数还不够' }];
