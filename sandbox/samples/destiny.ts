/**
 * Sample data with which `npm run shot` draws the screens of the destiny feature, where players buy lasting bonuses,
 * suits and packs.
 */
import { eFnId } from '../../src/core/defs/eFnId';

/** Things that `npm run shot -- --tour` must not report as faults when it checks these screens. */
export const meant = {
  // These pages are shown inside a larger screen, so they have no close button. If `DestinyComeSub` is opened alone,
  // its background covers its controls.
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
