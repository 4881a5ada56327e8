/** The tables of the treasure hunt that runs. */
import { single } from '../../framework/single';
import { DynamicActivityProxy } from '../activity/DynamicActivityProxy';

export interface TreasureRef {
  /** The round. */
  refId: number;
  onceCost: string;
  tenCost: string;
  bg: string;
}

export interface TreasureRewardRef {
  /** The slot, from 1 to 12. */
  index: number;
  reward: string;
  /** After so many draws without it it is sure to come; 0 for never. */
  specialTimes: number;
  weight: number;
}

export interface TreasureDailyRewardRef {
  refId: number;
  /** Draws on one day. */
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
