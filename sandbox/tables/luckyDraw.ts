/**
 * Data tables of two kinds of prize draws, the lucky draw (鸿运大抽奖) and the prize wheels (转盘): buttons on the city
 * screen, items, tasks and rules. The rewards of the wheels are in `support/wheelRounds.ts`.
 */
import type { GetAwayRef as Jump } from '../../src/core/config/GetAwayRefMgr';
import type { ItemRef as Item } from '../../src/core/config/ItemRefMgr';
import type { ResultCodeRef as Result } from '../../src/core/config/ResultCodeRefMgr';
import type { SystemDescRef as Rules } from '../../src/core/config/SystemDescRefMgr';
import { eFnId } from '../../src/core/defs/eFnId';
import { eGetWay } from '../../src/core/defs/eGetWay';
import { eItem } from '../../src/core/defs/eItem';
import { eSysType } from '../../src/core/defs/eSysType';
import type { LuckyDrawTaskRef as Task } from '../../src/model/luckyDraw/LuckyDrawActivityVO';
import { event, stands } from './support/functions';
import { givenBy, item } from './support/itemRows';
import { stack } from './support/stacks';
import { LUCKY_TOKEN, MANSION_TOKEN } from './support/wheelRounds';

/**
 * Each row feeds both the button and the link, so the two share a name and the button's
 * `getWayRefId` matches the link's id. `LuckyTurn159` goes with the link `LuckyTurn476`: the
 * numbers in these two names differ.
 */
const doors = [
  { fnId: eFnId.LuckyDraw, name: '鸿运大抽奖', icon: 'luckyDraw', way: eGetWay.LuckyDraw },
  { fnId: eFnId.LuckyTurn, name: '幸运转盘', icon: 'luckyTurn', way: eGetWay.LuckyTurn },
  { fnId: eFnId.LuckyTurn159, name: '名士转盘', icon: 'luckyTurn159', way: eGetWay.LuckyTurn476 },
  { fnId: eFnId.HouseTurntable, name: '豪宅转盘', icon: 'houseTurntable', way: eGetWay.HouseTurntable },
];

/**
 * The position in `doors` sets the order, here 45 to 48, so moving a row moves its button. A fifth
 * row would get 49, the number that `limitGift.ts` already uses.
 */
export const FunctionOpenRef = doors.map(({ fnId, name, icon, way }, index) =>
  stands(fnId, { ...event, name, icon, order: 45 + index, getWayRefId: way }),
);

export const GetAwayRef: Jump[] = doors.map(({ fnId, name, way }) => ({ id: way, name, jumpClass: fnId, showJump: 1 }));

/**
 * The links for obtaining these items lead to the lucky draw, even for the wheel tokens, because
 * its tasks below give all three.
 */
export const ItemRef: Item[] = [
  item(eItem.LUCK_DRAE_QUAN, '鸿运券', '鸿运大抽奖中可抽一次，活动结束后收回。', 4, {
    obtainMethod: givenBy(eGetWay.LuckyDraw),
  }),
  item(LUCKY_TOKEN, '转盘令', '幸运转盘与名士转盘皆可转一次。', 4, { obtainMethod: givenBy(eGetWay.LuckyDraw) }),
  item(MANSION_TOKEN, '豪宅令', '豪宅转盘中可转一次。', 4, { obtainMethod: givenBy(eGetWay.LuckyDraw) }),
];

export const ResultCodeRef: Result[] = [{ refId: 6601, tip: '钻石抽取次数不足' }];

/**
 * The condition is stored as JSON text: task 2 gets `{"type":"visitor","target":10}`. `way` is the
 * id of the link stored as the task's location.
 */
const task = (refId: number, taskdesc: string, type: string, target: number, way: number, reward: string): Task => ({
  refId,
  taskdesc,
  finshConditior: JSON.stringify({ type, target }),
  reward,
  targetLocation: way,
});
const tickets = (count: number) => stack(eItem.LUCK_DRAE_QUAN, count);

/**
 * The target is repeated in the task's text, so change both together. Tasks 4 and 6 have the same
 * type with targets of 10 and 50. All six tasks together give 29 tickets, 5 `LUCKY_TOKEN` and 7
 * `MANSION_TOKEN`.
 */
export const luckyDrawTasks: Task[] = [
  task(1, '活动期间登录1天', 'loginDay', 1, eGetWay.Diamond_Shop, tickets(5)),
  task(2, '接待10位访客', 'visitor', 10, eGetWay.LeafEvent, `${tickets(3)},${stack(LUCKY_TOKEN, 2)}`),
  task(3, '在商店购物5次', 'purchase', 5, eGetWay.Diamond_Shop, `${tickets(3)},${stack(MANSION_TOKEN, 2)}`),
  task(4, '抽奖或转动转盘10次', 'luckyDraw', 10, eGetWay.LuckyTurn, `${tickets(3)},${stack(LUCKY_TOKEN, 3)}`),
  task(5, '提升门客30级', 'train', 30, eGetWay.TALENT, tickets(5)),
  task(6, '抽奖或转动转盘50次', 'luckyDraw', 50, eGetWay.LuckyTurn, `${tickets(10)},${stack(MANSION_TOKEN, 5)}`),
];

/**
 * An underscore precedes each line under a heading, and `<br><br>` separates the sections.
 */
const rules =
  '转盘_每日首次免费，其后优先使用令牌，令牌不足则用钻石。_勾选“跳过动画”可直接揭晓。<br><br>榜单_每转一次，三城鸿运榜记一分。';

export const SystemDescRef: Rules[] = [eSysType.luckyTurn, eSysType.luckyTurn159].map((refId) => ({
  refId,
  desc: rules,
}));
