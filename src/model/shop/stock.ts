/** How many of a shop's goods are left, and what the label beside that number says. */
import { Lang } from '../../core/text/Lang';
import type { CmdShopItemVO } from '../../gen/proto/shop_pb';
import type { ShopItemRef } from './ShopItemRefMgr';

type Stock = Pick<ShopItemRef, 'amount' | 'buyType'>;

/** The `buyType` of goods without a limit. */
export const NO_LIMIT = 3;

/** Goods with an amount of 0 or less never sell out. */
export const isSoldOut = ({ amount }: Stock, record?: Pick<CmdShopItemVO, 'purchaseTimes'> | null) =>
  amount > 0 && (record?.purchaseTimes ?? 0) >= amount;

export const isAvailable = (row: Stock, record?: Pick<CmdShopItemVO, 'purchaseTimes'> | null) =>
  !isSoldOut(row, record);

/** By `buyType`: the label of what is left, and that of the limit. */
const labels: Partial<Record<number, () => [stock: string, limit: string]>> = {
  1: () => [Lang.p30, Lang.xf67],
  2: () => [Lang.p31, Lang.xf68],
  4: () => [Lang.p32, Lang.xf69],
  5: () => [Lang.p33, Lang.xf70],
};

const label = ({ buyType }: Stock, place: 0 | 1) => {
  const text = labels[buyType]?.()[place];
  return text ? `${text}:` : '';
};

export const getStockName = (row: Stock) => label(row, 0);
export const getStockLimitsName = (row: Stock) => label(row, 1);
