/** The base of the one-yuan gifts' proxies. */
import type { OneYuanRecord, OneYuanState } from './OneYuanState';
import { TimedOfferProxy } from './TimedOfferProxy';

export abstract class OneYuanOfferProxy extends TimedOfferProxy<OneYuanRecord, OneYuanState> {
  getOneYuanGiftInfo(activityId: string) {
    return this.activityMap.get(activityId) ?? null;
  }

  /** Claims all days that are due; one that pays at once has none. */
  claim(_activityId: string): unknown {
    return undefined;
  }
}
