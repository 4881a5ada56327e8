/** Where nothing may be sold, a store's reviewers see an event without its goods for money. */
import { SdkUtils } from '../../sdk/SdkUtils';

/** What of these goods is on the shelves. */
export const forSale = <Row extends { productId: number }>(rows: readonly Row[]): Row[] =>
  rows.filter(({ productId }) => !productId || !SdkUtils.hideRecharge);
