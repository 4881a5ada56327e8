/** Data tables of the blessing packs: daily, weekly and one-time packs for real money. */
import type { GetAwayRef as Jump } from '../../src/core/config/GetAwayRefMgr';
import { eFnId } from '../../src/core/defs/eFnId';
import { eGetWay } from '../../src/core/defs/eGetWay';
import type { DisBlessingsRef as Pack } from '../../src/model/disBlessings/DisBlessingsRefMgr';
import { ResetType } from '../../src/model/recharge/ResetType';
import { offer, stands } from './support/functions';

/**
 * In this table the bare name is the way id; the feature id is always written as
 * eFnId.DisBlessings.
 */
const { DisBlessings } = eGetWay;

export const FunctionOpenRef = [
  stands(eFnId.DisBlessings, {
    ...offer,
    name: '福泽特惠',
    icon: 'DisBlessings',
    order: 55,
    getWayRefId: DisBlessings,
  }),
];

export const GetAwayRef: Jump[] = [{ id: DisBlessings, name: '福泽特惠', jumpClass: eFnId.DisBlessings, showJump: 1 }];

/**
 * Fields shared by the packs of one group: the group's number, its title and when its purchases
 * reset. The one-time group has 0 in place of a reset type.
 */
const daily = { type: 1, typeName: '每日福泽', resetType: ResetType.Daily };
const weekly = { type: 2, typeName: '每周福泽', resetType: ResetType.Weekly };
const once = { type: 3, typeName: '一世福泽', resetType: 0 };

/**
 * The position sets both ids: the first pack gets refId 1 and product 7201, the fifth refId 5 and
 * product 7205. lockRefId points to such a refId, so 时雨福 depends on pack 3, 春风福, and 0 means no
 * earlier pack. Inserting or moving a pack therefore changes products and calls for new lockRefId
 * values.
 */
export const DisBlessingsRef: Pack[] = [
  { ...daily, name: '晨露福', reward: '1_100005_2000,1_200118_1', lockRefId: 0 },
  { ...daily, name: '朝霞福', reward: '1_100002_60,1_200118_2,1_100009_50', lockRefId: 1 },
  { ...weekly, name: '春风福', reward: '1_100002_120,1_200118_3,1_200012_1', lockRefId: 0 },
  { ...weekly, name: '时雨福', reward: '1_100002_300,1_200118_6,1_200012_2', lockRefId: 3 },
  { ...once, name: '星辰福', reward: '1_100002_680,1_200118_15,1_200012_5', lockRefId: 0 },
].map((pack, index) => ({ refId: index + 1, productId: 7201 + index, ...pack }));
