/** An activity of the house elite, with its tasks. */
import type { eHouseElite } from '../../core/defs/eHouseElite';
import { ActivityState } from '../activity/ActivityState';

export interface HouseEliteTaskRef {
  refId: number;
  /** The page and the book that list it. */
  label: eHouseElite;
  reward: string;
  /** In yuan. */
  needCount: number;
  /** Of a tier of gifts. */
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
