/** What the points of a consumption rank across servers are exchanged for. */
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
