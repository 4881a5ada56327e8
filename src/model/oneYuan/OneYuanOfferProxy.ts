/** Base class for the state and requests of one-yuan gifts: rewards that players buy for one yuan. */
import type { OneYuanRecord, OneYuanState } from './OneYuanState';
import { TimedOfferProxy } from './TimedOfferProxy';

export abstract class OneYuanOfferProxy extends TimedOfferProxy<OneYuanRecord, OneYuanState> {
  getOneYuanGiftInfo(activityId: string) {
    return this.activityMap.get(activityId) ?? null;
  }

  /** Claims the rewards of all days up to today. Does nothing for a gift that gives everything at once. */
  claim(_activityId: string): unknown {
    return undefined;
  }
}
