/**
 * Dialog where players buy items, and choose which to use for a better rank, in a single-server item contest (烟花盛会).
 */
import type { Chosen } from './ConsumeRankView';
import { ConsumeShopDialog } from './ConsumeShopDialog';
import { LocalConsumeRank } from './LocalConsumeRank';

declare global {
  interface ScreenArgs {
    LimitTimeConsumeShopDialog: readonly [activityId: string, tab: number, choose?: ((chosen: Chosen) => void) | null];
  }
}

export class LimitTimeConsumeShopDialog extends ConsumeShopDialog {
  static override readonly NAME = 'LimitTimeConsumeShopDialog';

  protected get shop() {
    const [activityId, tab, choose] = this.getArgs<'LimitTimeConsumeShopDialog'>();
    return { rank: new LocalConsumeRank(activityId), tab, choose };
  }
}
