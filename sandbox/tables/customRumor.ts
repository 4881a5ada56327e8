/** Data tables of the payment titles, which players get when they have paid certain sums. */
import type { GetAwayRef as Way } from '../../src/core/config/GetAwayRefMgr';
import type { ItemRef as Item } from '../../src/core/config/ItemRefMgr';
import type { ResultCodeRef as Result } from '../../src/core/config/ResultCodeRefMgr';
import { eFnId } from '../../src/core/defs/eFnId';
import { eGetWay } from '../../src/core/defs/eGetWay';
import type { CustomRumorRef as Rumor } from '../../src/model/customRumor/CustomRumorRefMgr';
import type { DesignationRef as Title } from '../../src/model/player/DesignationRefMgr';
import { plainTitle } from './DesignationRef';
import { offer, stands } from './support/functions';
import { givenBy, title } from './support/itemRows';
import { stacks } from './support/stacks';

/**
 * Three tables below are built from this list, and the position of an entry sets its ids, its
 * order and the size of its rewards. An entry put in the middle would shift the title ids and
 * rewards of those after it.
 */
const rumors = [
  { name: '一掷千金', pay: 30, icon: 'title4', desc: '出手阔绰，街坊都记住了您的名字。' },
  { name: '富甲一方', pay: 98, icon: 'title5', desc: '走到哪条街，哪条街的掌柜都出来相迎。' },
  { name: '名动江湖', pay: 328, icon: 'title6', desc: '您一进城，满城都要放下茶碗来看。' },
];

/**
 * Id of the first title; the others follow as 1900102 and 1900103. The payment tier, the item and
 * the designation of a title all have to use the same id, so each table adds the index to this
 * base.
 */
const TITLES = 1900101;

/** The button on the city screen is shown only after the player's first payment. */
export const FunctionOpenRef = [
  stands(eFnId.CustomRumor, {
    ...offer,
    name: '名动江湖',
    icon: 'CustomRumor',
    order: 60,
    getWayRefId: eGetWay.CustomRumor,
    cumulativeCharge: 1,
  }),
];

export const GetAwayRef: Way[] = [
  { id: eGetWay.CustomRumor, name: '名动江湖', jumpClass: eFnId.CustomRumor, showJump: 1 },
];

/**
 * Rewards grow with the position: the second tier gives 200 of item 100002 and 3 of item 200011
 * once reached, and 20 of item 100002 and 400 of item 100005 as its daily reward.
 */
export const CustomRumorRef: Rumor[] = rumors.map(({ name, pay, desc }, index) => ({
  refId: index + 1,
  name,
  desc,
  title: TITLES + index,
  payAmount: pay,
  targetReward: stacks([100002, 100 * (index + 1)], [200011, index + 2]),
  dailyReward: stacks([100002, 10 * (index + 1)], [100005, 200 * (index + 1)]),
}));

export const ItemRef: Item[] = rumors.map(({ name, icon, desc }, index) => ({
  ...title,
  refId: TITLES + index,
  name,
  desc,
  icon,
  order: 5,
  obtainMethod: givenBy(eGetWay.CustomRumor),
}));

/**
 * The description takes the sum from the same entry as payAmount, so the text and the condition
 * can't drift apart.
 */
export const DesignationRef: Title[] = rumors.map(({ icon, pay }, index) => ({
  ...plainTitle,
  designationRefId: TITLES + index,
  desc: `累计实充${pay}元可获得`,
  validDays: 0,
  sort: 10 + index,
  icon,
  operate: [50 * (index + 1), 0],
}));

export const ResultCodeRef: Result[] = [{ refId: 10051, tip: '实充还差一些，称号先为您留着' }];
