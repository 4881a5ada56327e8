/**
 * Checks whether items of an item shop are sold out, and returns the labels for their stock and their purchase limit.
 */
import { Lang } from '../../core/text/Lang';
import type { CmdShopItemVO } from '../../gen/proto/shop_pb';
import type { ShopItemRef } from './ShopItemRefMgr';

type Stock = Pick<ShopItemRef, 'amount' | 'buyType'>;

/** `buyType` of items that are sold without a limit. */
export const NO_LIMIT = 3;

/** Returns true if the player has bought as many as the limit allows. An `amount` of 0 means that there is no limit. */
export const isSoldOut = ({ amount }: Stock, record?: Pick<CmdShopItemVO, 'purchaseTimes'> | null) =>
  amount > 0 && (record?.purchaseTimes ?? 0) >= amount;

export const isAvailable = (row: Stock, record?: Pick<CmdShopItemVO, 'purchaseTimes'> | null) =>
  !isSoldOut(row, record);

/** Labels for an item's stock and purchase limit, by `buyType`: each day, in total, each week, each month. */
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
