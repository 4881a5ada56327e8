/**
 * Data tables of the magpie tree (鹊桥许愿), where players throw rings into a tree to win clothes: its button on the city
 * screen, and its items. The rewards are in `support/magpieRound.ts`.
 */
import type { GetAwayRef as Jump } from '../../src/core/config/GetAwayRefMgr';
import type { ItemRef as Item } from '../../src/core/config/ItemRefMgr';
import { eFnId } from '../../src/core/defs/eFnId';
import { eGetWay } from '../../src/core/defs/eGetWay';
import { eItem } from '../../src/core/defs/eItem';
import { event, stands } from './support/functions';
import { givenBy, item } from './support/itemRows';

export const FunctionOpenRef = [
  stands(eFnId.LimitLottery, {
    ...event,
    name: '鹊桥许愿',
    icon: 'limitLottery',
    order: 44,
    getWayRefId: eGetWay.LimitLottery,
  }),
];

export const GetAwayRef: Jump[] = [
  { id: eGetWay.LimitLottery, name: '鹊桥许愿', jumpClass: eFnId.LimitLottery, showJump: 1 },
  { id: eGetWay.LimitLotteryRing, name: '求取许愿环', jumpClass: eFnId.LimitLottery, showJump: 1 },
];

export const ItemRef: Item[] = [
  item(eItem.LimitLotteryRing, '许愿环', '抛上鹊桥边的老树，便是一次许愿；活动关闭时收回。', 5, {
    obtainMethod: givenBy(eGetWay.LimitLotteryRing),
  }),
  item(eItem.LimitLotteryPearl, '愿珠', '每次许愿得一枚，可换树上的衣裳；活动关闭时收回。', 4, {
    obtainMethod: givenBy(eGetWay.LimitLottery),
  }),
];
