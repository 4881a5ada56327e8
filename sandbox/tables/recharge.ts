/**
 * Data tables of the top-up screen (充值), where players buy diamonds with real money, and of a card (终身特权) that contains
 * diamonds, a portrait and a title.
 */
import type { AvatarRef as Head } from '../../src/core/config/AvatarRefMgr';
import type { ChatBubbleRef as Bubble } from '../../src/core/config/ChatBubbleMgr';
import type { GetAwayRef as Jump } from '../../src/core/config/GetAwayRefMgr';
import type { ItemRef as Item } from '../../src/core/config/ItemRefMgr';
import type { MonthlyCardRef as Card } from '../../src/core/config/MonthlyCardRefMgr';
import type { ResultCodeRef as Result } from '../../src/core/config/ResultCodeRefMgr';
import { eFnId } from '../../src/core/defs/eFnId';
import { eGetWay } from '../../src/core/defs/eGetWay';
import { eMonthCardType } from '../../src/core/defs/eMonthCardType';
import type { DesignationRef as Title } from '../../src/model/player/DesignationRefMgr';
import { plainTitle } from './DesignationRef';
import { besideOffers, offer, stands } from './support/functions';
import { bubble, portrait, title } from './support/itemRows';
import { stacks } from './support/stacks';

const { RECHARGE_DIAMOND, SoulJadeRecharge, DyRechargeActivity, LifelongPrivilege } = eGetWay;

/** `order` sorts the tabs of the top-up screen. The tabs from `activityOffers.ts` come first. */
export const FunctionOpenRef = [
  stands(eFnId.dyRechargeActivity, { name: '充值有礼', order: 3, wxGameHide: 1 }),
  stands(eFnId.DyDailyRecharge),
  stands(eFnId.DySignInRecharge),
  // While payments are hidden, for example from the reviewers of app stores, the client hides this icon. With
  // `besideOffers`, links still open the top-up screen, because this screen also has free rewards.
  stands(eFnId.diamondsRecharge, {
    ...besideOffers,
    name: '钻石充值',
    icon: 'recharge',
    order: 4,
    getWayRefId: RECHARGE_DIAMOND,
  }),
  stands(eFnId.SoulJadeRecharge, { name: '魂玉充值', order: 5 }),
  stands(eFnId.LifelongPrivilege, {
    ...offer,
    name: '终身特权',
    icon: 'lifelongPrivilege',
    order: 46,
    getWayRefId: LifelongPrivilege,
  }),
];

export const GetAwayRef: Jump[] = [
  { id: RECHARGE_DIAMOND, name: '充值', jumpClass: eFnId.diamondsRecharge, showJump: 1 },
  { id: SoulJadeRecharge, name: '魂玉充值', jumpClass: eFnId.SoulJadeRecharge, showJump: 1 },
  { id: DyRechargeActivity, name: '充值有礼', jumpClass: eFnId.dyRechargeActivity, showJump: 1 },
  { id: LifelongPrivilege, name: '终身特权', jumpClass: eFnId.LifelongPrivilege, showJump: 1 },
];

// Portrait, chat bubble and title for players who have bought the card that lasts for ever (终身特权).
const [HEAD, BUBBLE, TITLE] = [1600010, 1800010, 1900010];
const own = { order: 5, obtainMethod: [LifelongPrivilege] };
const desc = '开通终身特权可获得';

export const ItemRef: Item[] = [
  { ...portrait, ...own, refId: HEAD, name: '金玉满堂', desc: '终身特权的专属头像。', icon: 'me10' },
  { ...bubble, ...own, refId: BUBBLE, name: '描金笺', desc: '终身特权的专属气泡。', icon: 'qpk_10' },
  { ...title, ...own, refId: TITLE, name: '一诺千金', desc: '终身特权的专属称号。', icon: 'title10' },
];

export const AvatarRef: Head[] = [{ avatarRefId: HEAD, desc, sort: 10, icon: 'me10' }];
export const ChatBubbleRef: Bubble[] = [
  { chatFaceRefId: BUBBLE, name: '描金笺', desc, validDays: 0, sort: 10, icon: 'qpk_10' },
];
export const DesignationRef: Title[] = [
  { ...plainTitle, designationRefId: TITLE, desc, validDays: 0, sort: 10, icon: 'title10', operate: [150, 0] },
];

export const MonthlyCardRef: Card[] = [
  {
    refId: eMonthCardType.lifePrivilege,
    name: '终身特权卡',
    productId: 1201,
    days: 0,
    mainReward: stacks([100002, 980], [HEAD, 1], [BUBBLE, 1], [TITLE, 1]),
    desc: '一次开通，终身有效_立得980钻石_专属头像“金玉满堂”_专属气泡“描金笺”_专属称号“一诺千金”',
    effect: [],
  },
];

export const ResultCodeRef: Result[] = [{ refId: 2301, tip: '此商品现在不能购买' }];
