/** Data tables of the dividend fund (商股分红): players buy a fund with real money and claim a reward every day. */
import type { GetAwayRef as Way } from '../../src/core/config/GetAwayRefMgr';
import { eFnId } from '../../src/core/defs/eFnId';
import { eGetWay } from '../../src/core/defs/eGetWay';
import { eItem } from '../../src/core/defs/eItem';
import type {
  InvestFundTaskRef as Day,
  InvestFundTypeRef as Fund,
} from '../../src/model/investFund/InvestFundTypeRefMgr';
import { offer, stands } from './support/functions';
import { stack } from './support/stacks';

export const keys = { InvestFundTaskRef: ['taskTpe', 'sort'] };

const { InvestFund } = eGetWay;

export const FunctionOpenRef = [
  stands(eFnId.InvestFund, { ...offer, name: '商股分红', icon: 'InvestFund', order: 46, getWayRefId: InvestFund }),
];

export const GetAwayRef: Way[] = [{ id: InvestFund, name: '商股分红', jumpClass: eFnId.InvestFund, showJump: 1 }];

/**
 * Funds that players can buy one after another: each is offered when the previous one has paid all its rewards.
 * `diamonds` is the reward for each day.
 */
const funds = [
  { refId: 1, productId: 1351, desc: '七日小股', days: 7, diamonds: 100, extra: eItem.ZhaoMuQuan },
  { refId: 2, productId: 1352, desc: '十日中股', days: 10, diamonds: 180, extra: eItem.CLOTH },
  { refId: 4, productId: 1354, desc: '半月大股', days: 15, diamonds: 320, extra: eItem.BaoDian },
];

export const InvestFundTypeRef: Fund[] = funds.map(({ refId, productId, desc, days, diamonds }, index) => ({
  refId,
  productId,
  desc,
  fundDesc: `连领${days}日分红，共${days * diamonds}钻石，逢五另添厚礼`,
  unlockNextRefId: funds[index - 1]?.refId ?? 0,
}));

export const InvestFundTaskRef: Day[] = funds.flatMap(({ refId, days, diamonds, extra }) =>
  Array.from({ length: days }, (_, index) => {
    const sort = index + 1;
    const rest = sort % 5 ? stack(eItem.GOLD, 500 + 50 * sort) : stack(extra, 2 * refId);
    return { taskTpe: refId, sort, reward: `${stack(eItem.DIAMONDS, diamonds)},${rest}` };
  }),
);
