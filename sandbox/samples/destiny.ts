/** Sample data for `npm run shot`, which draws the destiny screen and its tab pages. */
import { eFnId } from '../../src/core/defs/eFnId';

/** Faults that `npm run shot -- --tour` ignores, because they are intended. */
export const meant = {
  // These are tab pages without a close button. Opened alone, the first one has its controls behind its background.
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
