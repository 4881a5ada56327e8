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

  /** The function that its settings bind it to, where several run at once. */
  get fnId() {
    return 0;
  }

  /** Nothing is left in it for her, so that its icon goes before it closes. */
  get isDone() {
    return false;
  }

  get isGoing() {
    return DynamicActivityProxy.re.activityIsOpenAndGoing(this.activityId);
  }

  protected rows<Table extends keyof ActivityTables>(table: Table): readonly ActivityTables[Table][] {
    return this.info?.rows(table) ?? [];
  }
}
