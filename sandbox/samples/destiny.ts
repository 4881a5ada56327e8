/** Destiny and its pages. */
import { eFnId } from '../../src/core/defs/eFnId';

export const meant = {
  // Pages of the destiny screen; the scenery of one fills the whole page where it stands by itself.
  DestinyComeSub: { stays: true, covered: ['*'] },
  DestinyPrivigeSub: { stays: true },
  DestinyShowSub: { stays: true },
  DestinyStoreSub: { stays: true },
};

const page = (fnId: eFnId) => () => [fnId];

export const DestinyMainView = page(eFnId.DestinyPrivige);
export const DestinyMainView$shop = page(eFnId.DestinyShow);
export const DestinyMainView$store = page(eFnId.DestinyStore);
export const DestinyMainView$come = page(eFnId.DestinyCome);
