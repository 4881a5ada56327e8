/** Timed activity in which players claim rewards for their payments (贵客雅集), with the data table of the rewards. */
import type { eHouseElite } from '../../core/defs/eHouseElite';
import { ActivityState } from '../activity/ActivityState';

export interface HouseEliteTaskRef {
  refId: number;
  /** Kind of the reward. It decides on which tab page the reward is listed. */
  label: eHouseElite;
  reward: string;
  /** How many yuan the player must have paid to get the reward. */
  needCount: number;
  /** Name of the reward. Only the large rewards have one. */
  title: string;
}

declare global {
  interface ActivityTables {
    houseEliteTaskRef: HouseEliteTaskRef;
  }
}

export class HouseEliteActivityVO extends ActivityState {
  getLabelHouseEliteTaskRefs(label: eHouseElite) {
    return this.rows('houseEliteTaskRef').filter((row) => row.label === label);
  }
}
