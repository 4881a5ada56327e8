/**
 * Dialog where players buy items that score in a cross-server item contest (三城品茗), or select one from their bag to use.
 */
import type { Chosen } from '../limitTimeConsume/ConsumeRankView';
import { ConsumeShopDialog } from '../limitTimeConsume/ConsumeShopDialog';
import { KfConsumeRank } from './KfConsumeRank';

declare global {
  interface ScreenArgs {
    KfLimitTimeConsumeShopDialog: readonly [
      tab: number,
      choose: ((chosen: Chosen) => void) | null | undefined,
      activityId: string,
    ];
  }
}

export class KfLimitTimeConsumeShopDialog extends ConsumeShopDialog {
  static override readonly NAME = 'KfLimitTimeConsumeShopDialog';

  protected get shop() {
    const [tab, choose, activityId] = this.getArgs<'KfLimitTimeConsumeShopDialog'>();
    return { rank: new KfConsumeRank(activityId), tab, choose };
  }
}
