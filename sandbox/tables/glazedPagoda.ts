/**
 * Data tables of the glazed pagoda, where players draw all rewards of a floor to reach the next one: its button on the
 * city screen, its tokens and its rules. The rewards are in `support/pagodaRound.ts`.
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

export const FunctionOpenRef = [
  stands(eFnId.GlazedPagoda, {
    ...event,
    name: '琉璃宝塔',
    icon: 'glazedPagoda',
    order: 42,
    getWayRefId: eGetWay.GLAZED_PAGODA,
  }),
];

export const GetAwayRef: Jump[] = [
  { id: eGetWay.GLAZED_PAGODA, name: '琉璃宝塔', jumpClass: eFnId.GlazedPagoda, showJump: 1 },
];

export const ItemRef: Item[] = [
  item(eItem.XiangNang, '登塔香囊', '系在塔檐上，塔中便有好物相赠，活动结束后收回。', 4, {
    obtainMethod: givenBy(eGetWay.GLAZED_PAGODA),
  }),
];

export const SystemDescRef: Rules[] = [
  {
    refId: eSysType.GlazedPagoda,
    desc: '登塔_塔分六层，每次取走本层一件好物，取尽便上一层。_越高越珍贵，所需香囊也越多。<br><br>香囊_完成每日任务、领取或购买礼包可得，活动结束时收回。',
  },
];
