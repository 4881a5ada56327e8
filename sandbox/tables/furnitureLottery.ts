/**
 * Data tables of the furniture draw, where players draw furniture as prizes: its button on the city screen, its tickets
 * and its rules. The prizes are in `support/furniturePools.ts`.
 */
import type { GetAwayRef as Jump } from '../../src/core/config/GetAwayRefMgr';
import type { ItemRef as Item } from '../../src/core/config/ItemRefMgr';
import type { SystemDescRef as Rules } from '../../src/core/config/SystemDescRefMgr';
import { eFnId } from '../../src/core/defs/eFnId';
import { eGetWay } from '../../src/core/defs/eGetWay';
import { eItem } from '../../src/core/defs/eItem';
import { eSysType } from '../../src/core/defs/eSysType';
import { event, stands } from './support/functions';
import { givenBy, item } from './support/itemRows';

/**
 * Defines how players reach the furniture draw, the two tickets that they spend there, and the
 * rules text. The button, the jump entry and the source of both tickets use one eGetWay id, so a
 * ticket's source is the draw itself.
 */
export const FunctionOpenRef = [
  stands(eFnId.FurnitureLottery, {
    ...event,
    name: '家具赏',
    icon: 'furnitureLottery',
    order: 46,
    getWayRefId: eGetWay.FurnitureLottery,
  }),
];

export const GetAwayRef: Jump[] = [
  { id: eGetWay.FurnitureLottery, name: '家具赏', jumpClass: eFnId.FurnitureLottery, showJump: 1 },
];

/**
 * Shared by both tickets, so a change here affects the two of them.
 */
const obtainMethod = givenBy(eGetWay.FurnitureLottery);

/**
 * Each ticket's description names the pool that it belongs to, so renaming a pool means changing
 * the text here too.
 */
export const ItemRef: Item[] = [
  item(eItem.FurnitureLotteryItem2, '望月签', '抽一件「广寒宫」里的家具，或是别的好物。', 4, { obtainMethod }),
  item(eItem.FurnitureLotteryItem3, '云锦签', '抽一件「云锦阁」里的家具，或是别的好物。', 5, { obtainMethod }),
];

export const SystemDescRef: Rules[] = [
  {
    refId: eSysType.furnitureLottery,
    desc:
      '抽家具_选一池，用对应的签抽一次或十次；抽中的家具直接入库，可在家园里布置。<br><br>' +
      '礼品坊_每日一签免费，木料与钻石也能换签。<br><br>' +
      '时间_一期七天，期满换新；没用完的签留到下一期。',
  },
];
