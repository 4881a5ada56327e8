/**
 * Data tables of clothing activities (节气华裳), where players collect tokens for a seasonal suit: the button on the city
 * screen, and the items. The suits and tasks are in `support/clothingRounds.ts`.
 */
import type { GetAwayRef as Jump } from '../../src/core/config/GetAwayRefMgr';
import type { ItemRef as Item } from '../../src/core/config/ItemRefMgr';
import { eFnId } from '../../src/core/defs/eFnId';
import { eGetWay } from '../../src/core/defs/eGetWay';
import { eItem } from '../../src/core/defs/eItem';
import { event, stands } from './support/functions';
import { givenBy, item, resource } from './support/itemRows';

/** Only the current activity has an icon. Players open earlier ones from the clothing rerun (旧梦重裳). */
export const FunctionOpenRef = [
  stands(eFnId.NormalClothing, {
    ...event,
    name: '节气华裳',
    icon: 'normalClothing',
    order: 39,
    getWayRefId: eGetWay.NormalClothing,
  }),
  stands(eFnId.CurrentClothing1, { name: '白露重逢' }),
  stands(eFnId.CurrentClothing2, { name: '冬至重逢' }),
];

export const GetAwayRef: Jump[] = [
  { id: eGetWay.NormalClothing, name: '节气华裳', jumpClass: eFnId.NormalClothing, showJump: 1 },
];

const here = { obtainMethod: givenBy(eGetWay.NormalClothing) };

export const ItemRef: Item[] = [
  item(eItem.NORMAL_CLOTHING_COIN, '花令', '节气华裳中以它逐件换取衣裳，活动关闭时收回。', 5, here),
  item(eItem.CLOTHING_LETTER, '花笺', '在节气华裳中使用，可得花令与芳名，活动关闭时收回。', 4, here),
  item(eItem.CLOTHING_CASKET, '锦匣', '在节气华裳中使用，可得许多花令与芳名，活动关闭时收回。', 5, here),
  {
    ...resource,
    ...here,
    refId: eItem.CLOTHING_FAME,
    name: '芳名',
    icon: String(eItem.CLOTHING_FAME),
    order: 4,
    desc: '节气华裳的榜单以它论名次。',
  },
];
