/** Where nothing may be sold, a store's reviewers see an event without its goods for money. */
import { SdkUtils } from '../../sdk/SdkUtils';

interface Goods {
  productId?: number;
  // For whoever has recharged that much, by the tables' names for it.
  chargeVipExp?: number;
  needVipExp?: number;
  vipExp?: number;
}

/** What of these goods is on the shelves. */
export const forSale = <Row extends Goods>(rows: readonly Row[]): Row[] =>
  rows.filter((row) => !SdkUtils.hideRecharge || !(row.productId || row.chargeVipExp || row.needVipExp || row.vipExp));
