/** Packs whose price comes back: for sale, and waiting. */
import { ZeroBuyProxy } from '../../src/model/zeroBuy/ZeroBuyProxy';

export const ZeroMoneyShoppingDialog = () => undefined;
export const ZeroMoneyShoppingDialog$bought = async () => {
  if (!ZeroBuyProxy.re.getZeroBuyInfo(1)) await ZeroBuyProxy.re.sendZeroBuy(1);
};
