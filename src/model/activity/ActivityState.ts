/** Base class for the player's state in a timed activity. It keeps the activity's data after the activity's end. */
import { DynamicActivityProxy } from './DynamicActivityProxy';
import type { DynamicActivityVO } from './DynamicActivityVO';

export abstract class ActivityState {
  /** The activity's data, or null if the server has never listed the activity. */
  info: DynamicActivityVO | null = null;

  constructor(readonly activityId: string) {
    this.updateRefs();
  }

  /** Updates `info` if the client's list still contains the activity. Otherwise returns false. */
  updateRefs() {
    const info = DynamicActivityProxy.re.getActivityVOById(this.activityId);
    if (info) this.info = info;
    return !!info;
  }

  /** Feature (`eFnId`) whose icon on the city screen opens this activity, or 0 if the subclass doesn't set it. */
  get fnId() {
    return 0;
  }

  /** True if nothing is left for the player to do. The activity's icon then disappears before the activity closes. */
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
