/** What spent diamonds bring, as the activity tells it. */
import { single } from '../../framework/single';
import { CmdEnumActivityType } from '../../runtime/net/protocol/enums';
import { DynamicActivityProxy } from '../activity/DynamicActivityProxy';

export interface DiamondConsumeRewardRef {
  refId: number;
  /** The diamonds to spend. */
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
