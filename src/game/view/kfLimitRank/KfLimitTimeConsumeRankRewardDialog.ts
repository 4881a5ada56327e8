/**
 * Dialog with the rewards for the ranks of players and servers in a cross-server item contest (三城品茗). Players use items
 * to score for themselves and their server.
 */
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
