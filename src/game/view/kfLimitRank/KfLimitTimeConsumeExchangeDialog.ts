/** Dialog where players exchange the points of a cross-server item contest (三城品茗) for rewards. */
import { ConsumeExchangeDialog } from '../limitTimeConsume/ConsumeExchangeDialog';
import { KfConsumeRank } from './KfConsumeRank';

declare global {
  interface ScreenArgs {
    KfLimitTimeConsumeExchangeDialog: string;
  }
}

export class KfLimitTimeConsumeExchangeDialog extends ConsumeExchangeDialog {
  static override readonly NAME = 'KfLimitTimeConsumeExchangeDialog';

  protected get rank() {
    return new KfConsumeRank(this.getArgs<'KfLimitTimeConsumeExchangeDialog'>());
  }
}
