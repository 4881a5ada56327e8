/** Where nothing may be sold, a store's reviewers see an event without its goods for money. */
import { SdkUtils } from '../../sdk/SdkUtils';

interface Goods {
  productId?: number;
  /** For whoever has recharged that much. */
  chargeVipExp?: number;
}

/** What of these goods is on the shelves. */
export const forSale = <Row extends Goods>(rows: readonly Row[]): Row[] =>
  rows.filter(({ productId, chargeVipExp }) => !(productId || chargeVipExp) || !SdkUtils.hideRecharge);
