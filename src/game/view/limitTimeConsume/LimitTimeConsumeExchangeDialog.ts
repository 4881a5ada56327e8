/**
 * Dialog where players exchange points for items. They earn the points by using special items in a single-server item
 * contest (烟花盛会).
 */
import { ConsumeExchangeDialog } from './ConsumeExchangeDialog';
import { LocalConsumeRank } from './LocalConsumeRank';

declare global {
  interface ScreenArgs {
    LimitTimeConsumeExchangeDialog: string;
  }
}

export class LimitTimeConsumeExchangeDialog extends ConsumeExchangeDialog {
  static override readonly NAME = 'LimitTimeConsumeExchangeDialog';

  protected get rank() {
    return new LocalConsumeRank(this.getArgs<'LimitTimeConsumeExchangeDialog'>());
  }
}
