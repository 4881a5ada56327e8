/** Data tables of the word collection (集字纳福), where players collect words and exchange phrases for rewards. */
import { DynamicActivityProxy } from '../activity/DynamicActivityProxy';
import type { CollectWordConfigRef, CollectWordExchangeRef } from './collectWordTables';

export class CollectWordRefMgr {
  private activityId = '';
  private config: CollectWordConfigRef | null = null;
  private exchanges: CollectWordExchangeRef[] = [];

  init(activityId: string) {
    if (activityId === this.activityId) return;
    const activity = DynamicActivityProxy.re.getActivityVOById(activityId);
    this.activityId = activityId;
    this.config = activity?.rows('collectWordConfigRef')[0] ?? null;
    const sets = new Map((activity?.rows('collectWordExchangeRef') ?? []).map((row) => [row.refId, row]));
    this.exchanges = [...sets.values()];
  }

  getConfigRef() {
    return this.config;
  }

  getExchangeRefs() {
    return this.exchanges;
  }
}
