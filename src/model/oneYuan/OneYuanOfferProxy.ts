/** Base class for the state and requests of one-yuan gifts: rewards that players buy for one yuan. */
import type { OneYuanRecord, OneYuanState } from './OneYuanState';
import { TimedOfferProxy } from './TimedOfferProxy';

export abstract class OneYuanOfferProxy extends TimedOfferProxy<OneYuanRecord, OneYuanState> {
  getOneYuanGiftInfo(activityId: string) {
    return this.activityMap.get(activityId) ?? null;
  }

  /** Does nothing by default. Subclasses with daily rewards claim the rewards of all days up to today. */
  claim(_activityId: string): unknown {
    return undefined;
  }
}
