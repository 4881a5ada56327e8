/** Data tables of the word collection (集字纳福), where players collect words and exchange phrases for rewards. */
import { DynamicActivityProxy } from '../activity/DynamicActivityProxy';
import type { DynamicActivityVO } from '../activity/DynamicActivityVO';

export class CollectWordRefMgr {
  /** The activity, or its last data if the server doesn't list it any more. Null until the server lists it. */
  private activity: DynamicActivityVO | null = null;

  constructor(private readonly activityId: string) {}

  private rows<Table extends keyof ActivityTables>(table: Table): readonly ActivityTables[Table][] {
    this.activity = DynamicActivityProxy.re.getActivityVOById(this.activityId) ?? this.activity;
    return this.activity?.rows(table) ?? [];
  }

  getConfigRef() {
    return this.rows('collectWordConfigRef')[0] ?? null;
  }

  getExchangeRefs() {
    const sets = new Map(this.rows('collectWordExchangeRef').map((row) => [row.refId, row]));
    return [...sets.values()];
  }
}
