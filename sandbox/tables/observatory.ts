/**
 * Data tables of the observatory (观星), where players collect stars to win a suit: its button on the city screen, its
 * items and its messages. The tasks and rewards are in `support/skyRound.ts`.
 */
import type { GameServerMsgRef as Template } from '../../src/core/config/GameServerMsgRefMgr';
import type { GetAwayRef as Jump } from '../../src/core/config/GetAwayRefMgr';
import type { ItemRef as Item } from '../../src/core/config/ItemRefMgr';
import type { ResultCodeRef as Result } from '../../src/core/config/ResultCodeRefMgr';
import { eFnId } from '../../src/core/defs/eFnId';
import { eGameServerMsgRefId } from '../../src/core/defs/eGameServerMsgRefId';
import { eGetWay } from '../../src/core/defs/eGetWay';
import { eItem } from '../../src/core/defs/eItem';
import { CmdItemType } from '../../src/runtime/net/protocol/enums';
import { sellingEvent, stands } from './support/functions';
import { givenBy, item } from './support/itemRows';
import { link, say } from './support/sayings';
import { skies } from './support/skies';

/**
 * Most rows here are built from `skies`, so an entry there yields a button, a jump and a star item
 * together. The sky's `way` ties the three: it is the button's `getWayRefId`, the jump's `id` and
 * the source in the item's `obtainMethod`. The gift shop and its ticket are fixed rows linked in
 * the same manner through `eGetWay.ObservatoryGift`. Messages and result codes don't depend on the
 * list of skies.
 */
const nameOf = (title: string) => `观星·${title}`;

/**
 * `eFnId[fnId]` turns the id back into the name of its enum member, so renaming a member also
 * changes the icon that its button asks for.
 */
export const FunctionOpenRef = [
  ...skies.map(({ fnId, way, title }) =>
    stands(fnId, { ...sellingEvent, name: nameOf(title), icon: eFnId[fnId], order: 45, getWayRefId: way }),
  ),
  stands(eFnId.ObservatoryGift, { name: '星芒坊', wxGameHide: 1 }),
];

export const GetAwayRef: Jump[] = [
  ...skies.map(({ fnId, way, title }) => ({ id: way, name: nameOf(title), jumpClass: fnId, showJump: 1 })),
  { id: eGetWay.ObservatoryGift, name: '星芒坊', jumpClass: eFnId.ObservatoryGift, showJump: 1 },
];

/**
 * Stars carry their own item type and point to their own sky. The ticket sets no type and points
 * to the gift shop instead.
 */
export const ItemRef: Item[] = [
  ...skies.map(({ starId, star, title, way }) =>
    item(starId, star, `从${title}的星空里拾来，积得越多，星轨亮得越高。活动结束时便散去。`, 4, {
      type: CmdItemType.observatoryStar,
      obtainMethod: givenBy(way),
    }),
  ),
  item(eItem.ObservatoryTicket, '寻星帖', '递上一张，便可在星图中多走一程。', 4, {
    obtainMethod: givenBy(eGetWay.ObservatoryGift),
  }),
];

/**
 * Only the link is filled in here. `%s` stays in the text as a placeholder.
 */
export const GameServerMsgRef: Template[] = [
  say(eGameServerMsgRefId.observatoryFeast, `%s的庆功宴开席了，见者有份！${link('[讨个彩头]')}`),
];

export const ResultCodeRef: Result[] = [
  { refId: 2121, tip: '今日已经签到过了' },
  { refId: 2122, tip: '星芒还不够' },
  { refId: 2123, tip: '珍藏星轨尚未解锁' },
  { refId: 2124, tip: '通关前置关卡后可解锁下一关卡' },
  { refId: 2125, tip: '赢得一颗星后才能扫荡' },
  { refId: 2126, tip: '庆功宴宴已结束' },
  { refId: 2127, tip: '彩头已经分完了' },
  { refId: 2128, tip: '这份彩头您已经领过了' },
  { refId: 2129, tip: '本次活动的彩头已经领满了' },
  { refId: 2130, tip: '套装还未集齐' },
  { refId: 2131, tip: '庆功宴已经办过了' },
  { refId: 2132, tip: '请帖刚刚发出，稍后再来' },
];
