/** What the places of a consumption rank across servers bring, to players and to their cities. */
import { ConsumeRewardView } from '../limitTimeConsume/ConsumeRewardView';
import { KfConsumeRank } from './KfConsumeRank';

declare global {
  interface ScreenArgs {
    KfLimitTimeConsumeRankRewardDialog: string;
  }
}

export class KfLimitTimeConsumeRankRewardDialog extends ConsumeRewardView {
  static override readonly NAME = 'KfLimitTimeConsumeRankRewardDialog';
  protected readonly hasTabs = true;

  protected get rank() {
    return new KfConsumeRank(this.getArgs<'KfLimitTimeConsumeRankRewardDialog'>());
  }
}
