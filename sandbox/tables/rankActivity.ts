/**
 * Data tables of ranking contests (有奖冲榜), where players compete for the best ranks: links to the contests, rules, and
 * the winner's title. The rewards are in `sandbox/game/features/`.
 */
import type { GetAwayRef as Jump } from '../../src/core/config/GetAwayRefMgr';
import type { ItemRef as Item } from '../../src/core/config/ItemRefMgr';
import type { SystemDescRef as Rules } from '../../src/core/config/SystemDescRefMgr';
import { eFnId } from '../../src/core/defs/eFnId';
import { eGetWay } from '../../src/core/defs/eGetWay';
import { eSysType } from '../../src/core/defs/eSysType';
import type { DesignationRef as Title } from '../../src/model/player/DesignationRefMgr';
import { plainTitle } from './DesignationRef';
import { stands } from './support/functions';
import { title } from './support/itemRows';

/**
 * This id is a plain number, while the other rules below take theirs from `eSysType`. It must
 * differ from theirs, because all three rows share one table.
 */
const HUB_RULES = 73;

export const FunctionOpenRef = [
  stands(eFnId.dyRankActivity, { name: '有奖冲榜', getWayRefId: eGetWay.DyRankActivity }),
  stands(eFnId.kfChallengeRank, { name: '跨服冲榜', getWayRefId: eGetWay.KF_CHALLENGE_RANK }),
];

/**
 * Both links have `dyRankActivity` as their `jumpClass`, even the one for the cross-server
 * contest, which has its own function row above.
 */
export const GetAwayRef: Jump[] = [
  { id: eGetWay.RANK_ACTIVITY_GIFT, name: '冲榜礼包', jumpClass: eFnId.dyRankActivity, showJump: 1 },
  { id: eGetWay.KF_CHALLENGE_RANK, name: '跨服冲榜', jumpClass: eFnId.dyRankActivity, showJump: 1 },
];

/** Title that the winner of a contest can wear for a week. */
const CHAMPION = 1900003;

/**
 * The title needs a row here and one in `DesignationRef`, and `CHAMPION` is the id in both. The
 * shared fields of `title` are spread first, so that the fields written after them win. The icon
 * is named in both rows, so change it twice.
 */
export const ItemRef: Item[] = [
  {
    ...title,
    refId: CHAMPION,
    name: '冲榜魁首',
    desc: '冲榜夺魁，满城皆知。',
    icon: 'title3',
    order: 5,
    obtainMethod: [eGetWay.DyRankActivity],
  },
];

/**
 * `validDays` is what limits the title to a week. The lifelong title in `recharge.ts` has 0 there
 * instead.
 */
export const DesignationRef: Title[] = [
  {
    ...plainTitle,
    designationRefId: CHAMPION,
    desc: '冲榜活动夺得第一可获得',
    validDays: 7,
    sort: 3,
    icon: 'title3',
    operate: [100, 0],
  },
];

/**
 * The longer rules are lists of paragraphs, joined with a blank line between them. A new paragraph
 * is one more string in the list, without a line break of its own.
 */
export const SystemDescRef: Rules[] = [
  {
    refId: eSysType.challengeRank,
    desc: '活动期间冲榜，结束后按最终名次领赏。',
  },
  {
    refId: eSysType.kfChallengeRank,
    desc: [
      '三城同台_临江城、望月城、长风渡的掌柜同榜争先，活动期间新增的数值才算数。',
      '区服排名_上榜掌柜的成绩计入各自的城，三城另有排名，人人可领本城的奖励。',
      '领奖_冲榜结束后进入领奖时间，个人奖励与区服奖励各领一次；忘了领，活动结束时随信寄到。',
    ].join('<br><br>'),
  },
  {
    refId: HUB_RULES,
    desc: [
      '冲榜_活动期间累积的数值计入榜单，活动前已有的不算。_冲榜途中达到里程碑，可随时领取阶段奖励。',
      '领奖_冲榜结束后进入领奖时间，按最终名次领取一次排名奖励。_忘了领的奖励，活动结束时随信寄到。',
    ].join('<br><br>'),
  },
];
