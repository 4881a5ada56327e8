/** Dialog where players exchange the points of a single-server item contest (烟花盛会) for items. */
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
