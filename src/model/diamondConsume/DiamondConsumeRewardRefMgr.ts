/** Data table of the diamond spending rewards (千金散尽): how many diamonds players must spend for each reward. */
import { single } from '../../framework/single';
import { CmdEnumActivityType } from '../../runtime/net/protocol/enums';
import { DynamicActivityProxy } from '../activity/DynamicActivityProxy';

export interface DiamondConsumeRewardRef {
  refId: number;
  /** How many diamonds the player must spend to get the reward. */
  costNum: number;
  reward: string;
}

declare global {
  interface ActivityTables {
    diamondConsumeRewardRef: DiamondConsumeRewardRef;
  }
}

export class DiamondConsumeRewardRefMgr {
  static get it() {
    return single(this);
  }

  getRewardRefs() {
    const activity = DynamicActivityProxy.re.getActivityVO(CmdEnumActivityType.DiamondConsume);
    return activity?.rows('diamondConsumeRewardRef') ?? [];
  }
}
