/** Dialog with the rewards for ranks in a single-server item contest (烟花盛会), where players use items to score. */
import { ConsumeRewardView } from './ConsumeRewardView';
import { LocalConsumeRank } from './LocalConsumeRank';

declare global {
  interface ScreenArgs {
    LimitTimeConsumeRankRewardDialog: string;
  }
}

export class LimitTimeConsumeRankRewardDialog extends ConsumeRewardView {
  static override readonly NAME = 'LimitTimeConsumeRankRewardDialog';
  protected readonly hasTabs = false;

  protected get rank() {
    return new LocalConsumeRank(this.getArgs<'LimitTimeConsumeRankRewardDialog'>());
  }
}
