/** Hides items that cost real money while the reviewers of an app store test the game. */
import { SdkUtils } from '../../sdk/SdkUtils';

interface Goods {
  productId?: number;
  // VIP experience that the player needs to get the item. This field has a different name in each data table.
  chargeVipExp?: number;
  needVipExp?: number;
  vipExp?: number;
}

/** Returns the data rows. If `hideRecharge` is true, leaves out those that need a payment. */
export const forSale = <Row extends Goods>(rows: readonly Row[]): Row[] =>
  rows.filter((row) => !SdkUtils.hideRecharge || !(row.productId || row.chargeVipExp || row.needVipExp || row.vipExp));
