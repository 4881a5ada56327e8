/** Dialog that lists the rewards of an item contest on one server, by rank. */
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
