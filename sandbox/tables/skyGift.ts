/**
 * Data tables of the sky gift (天赐福礼), where players choose a reward, and draw until they win it: its button on the city
 * screen, its items and its rules. The rewards are in `support/skyGiftRound.ts`.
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
import { PETAL } from './support/skyGiftRound';

export const FunctionOpenRef = [
  stands(eFnId.SkyGift, { ...event, name: '天赐福礼', icon: 'skyGift', order: 41, getWayRefId: eGetWay.SkyGift }),
];

export const GetAwayRef: Jump[] = [{ id: eGetWay.SkyGift, name: '天赐福礼', jumpClass: eFnId.SkyGift, showJump: 1 }];

export const ItemRef: Item[] = [
  item(eItem.SKY_DRAW_ITEM, '祈天灯', '天赐福礼中可祈愿一次，活动结束后收回。', 4, {
    obtainMethod: givenBy(eGetWay.SkyGift),
  }),
  item(PETAL, '天香花瓣', '每次祈愿飘落一片，可在天赐福礼中兑换好礼，活动结束后收回。', 3, {
    obtainMethod: givenBy(eGetWay.SkyGift),
  }),
];

export const SystemDescRef: Rules[] = [
  {
    refId: eSysType.skyGift,
    desc: '祈愿_每次用祈天灯一盏，另得花瓣一片。_先许下心愿，祈满五十次必得所愿。<br><br>祈天灯_每期开始时得三盏。_任务、宝箱与锦匣也有祈天灯，福礼锦匣里每日另有三盏可免费领取。<br><br>未领的任务奖励于活动结束时随信奉上。',
  },
];
