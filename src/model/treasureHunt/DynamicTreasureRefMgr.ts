/**
 * Data tables of the treasure hunt (寻宝), where players draw rewards from a ring of slots. The server sends these tables
 * with the timed activity.
 */
import { single } from '../../framework/single';
import { DynamicActivityProxy } from '../activity/DynamicActivityProxy';

export interface TreasureRef {
  /** Id of the data row. The client uses the data row whose id is `DynamicTreasureProxy.round`. */
  refId: number;
  /** Price of one draw, as an item string such as "1_100002_50". */
  onceCost: string;
  /** Price of ten draws, such as "1_100002_50" for 50 diamonds. */
  tenCost: string;
  bg: string;
}

export interface TreasureRewardRef {
  /** Number of the slot on the ring, from 1 to 12. */
  index: number;
  reward: string;
  /** Number of draws within which the player certainly gets this slot's reward. 0 if there is no such guarantee. */
  specialTimes: number;
  weight: number;
}

/** Additional reward for a certain number of prize draws in one day. */
export interface TreasureDailyRewardRef {
  refId: number;
  /** How many draws the player has to make on one day. */
  number: number;
  reward: string;
}

declare global {
  interface ActivityTables {
    treasureRef: TreasureRef;
    treasureRewardRef: TreasureRewardRef;
    treasureDailyRewardRef: TreasureDailyRewardRef;
  }
}

export class DynamicTreasureRefMgr {
  static get it() {
    return single(this);
  }

  private activityId = '';

  init(activityId: string) {
    this.activityId = activityId;
  }

  private rows<Table extends keyof ActivityTables>(table: Table): readonly ActivityTables[Table][] {
    return DynamicActivityProxy.re.getActivityVOById(this.activityId)?.rows(table) ?? [];
  }

  getTreasureRefById(round: number) {
    return this.rows('treasureRef').find(({ refId }) => refId === round);
  }

  getTreasureRewardRefs() {
    return this.rows('treasureRewardRef');
  }

  getRewardAllRefs() {
    return this.rows('treasureDailyRewardRef');
  }
}
