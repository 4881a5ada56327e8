/** What the player has in one activity: the base holds the activity's record, and outlives it. */
import { DynamicActivityProxy } from './DynamicActivityProxy';
import type { DynamicActivityVO } from './DynamicActivityVO';

export abstract class ActivityState {
  /** As last listed; null where it never was. */
  info: DynamicActivityVO | null = null;

  constructor(readonly activityId: string) {
    this.updateRefs();
  }

  /** Takes the record that is listed now; false, and no change, without one. */
  updateRefs() {
    const info = DynamicActivityProxy.re.getActivityVOById(this.activityId);
    if (info) this.info = info;
    return !!info;
  }

  get isGoing() {
    return DynamicActivityProxy.re.activityIsOpenAndGoing(this.activityId);
  }

  protected rows<Table extends keyof ActivityTables>(table: Table): readonly ActivityTables[Table][] {
    return this.info?.rows(table) ?? [];
  }
}
