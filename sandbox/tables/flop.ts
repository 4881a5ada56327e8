/**
 * Data tables of the card flip, where players turn cards over for rewards: its button on the city screen, its tokens
 * and its rules. The rewards are in `support/flopRound.ts`.
 */
import type { GetAwayRef as Jump } from '../../src/core/config/GetAwayRefMgr';
import type { ItemRef as Item } from '../../src/core/config/ItemRefMgr';
import type { SystemDescRef as Rules } from '../../src/core/config/SystemDescRefMgr';
import { eFnId } from '../../src/core/defs/eFnId';
import { eGetWay } from '../../src/core/defs/eGetWay';
import { eItem } from '../../src/core/defs/eItem';
import { eSysType } from '../../src/core/defs/eSysType';
import { event, stands } from './support/functions';
import { item } from './support/itemRows';

export const FunctionOpenRef = [
  stands(eFnId.Flop, { ...event, name: '妙手翻牌', icon: 'flop', order: 40, getWayRefId: eGetWay.FLOP }),
];

export const GetAwayRef: Jump[] = [
  { id: eGetWay.FLOP, name: '妙手翻牌', jumpClass: eFnId.Flop, showJump: 1 },
  { id: eGetWay.FLOP_TASK, name: '翻牌任务', jumpClass: eFnId.Flop, showJump: 1 },
  { id: eGetWay.FLOP_GIFT, name: '翻牌礼包', jumpClass: eFnId.Flop, showJump: 1 },
];

export const ItemRef: Item[] = [
  item(eItem.FlopCost, '翻牌令', '妙手翻牌时用来翻牌，活动结束后收回。', 4, {
    obtainMethod: [eGetWay.FLOP_TASK, eGetWay.FLOP_GIFT],
  }),
];

export const SystemDescRef: Rules[] = [
  {
    refId: eSysType.flop,
    desc: '翻牌_每轮二十张牌，各藏一份奖励；翻到本轮的霓裳部件，便进入下一轮，牌面重新洗过。<br><br>翻牌令_完成每日任务、领取或购买礼包可得，活动结束时收回。',
  },
];
