/** Data tables of the expert packs: daily, weekly and one-time packs for real money. */
import type { GetAwayRef as Jump } from '../../src/core/config/GetAwayRefMgr';
import { eFnId } from '../../src/core/defs/eFnId';
import { eGetWay } from '../../src/core/defs/eGetWay';
import type { ExpertPurchaseRef as Pack } from '../../src/model/expertPurchase/ExpertPurchaseRefMgr';
import { ResetType } from '../../src/model/recharge/ResetType';
import { offer, stands } from './support/functions';

/**
 * Builds the button, the jump entry and the pack rows of one offer. The button and the jump entry
 * share a single eGetWay id, taken out of the enum here.
 */
const { ExpertPurchase } = eGetWay;

export const FunctionOpenRef = [
  stands(eFnId.ExpertPurchase, {
    ...offer,
    name: '行家甄选',
    icon: 'ExpertPurchase',
    order: 56,
    getWayRefId: ExpertPurchase,
  }),
];

export const GetAwayRef: Jump[] = [
  { id: ExpertPurchase, name: '行家甄选', jumpClass: eFnId.ExpertPurchase, showJump: 1 },
];

/**
 * The position sets both ids: the packs get refId 1 to 3 and productId 7301 to 7303. Reordering or
 * inserting a pack therefore ties a product id to different contents, so new packs belong at the
 * end.
 */
export const ExpertPurchaseRef: Pack[] = [
  { name: '织造行家', reward: '1_200067_10,1_200068_10,1_100005_3000', resetType: ResetType.Daily },
  { name: '车马行家', reward: '1_200009_40,1_200010_5,1_200158_5,1_100002_150', resetType: ResetType.Weekly },
  { name: '识人行家', reward: '1_200118_20,1_100009_300,1_100002_500', resetType: 0 },
].map((pack, index) => ({ refId: index + 1, productId: 7301 + index, ...pack }));
