/**
 * Sample data with which `npm run shot` draws the screens of the refunded packs (零元购). Players get the price of such a
 * pack back after some days.
 */
import { ZeroBuyProxy } from '../../src/model/zeroBuy/ZeroBuyProxy';
import { tapTab } from './support/tapTab';

export const ZeroMoneyShoppingDialog = () => undefined;
export const ZeroMoneyShoppingDialog$bought = async () => {
  if (!ZeroBuyProxy.re.getZeroBuyInfo(1)) await ZeroBuyProxy.re.sendZeroBuy(1);
};
export const ZeroMoneyShoppingDialog$money = () => void tapTab('ZeroMoneyShoppingDialog', 2);
