/**
 * Dialog where players exchange points for rewards. They earn these points by using items in a cross-server item
 * contest (三城品茗).
 */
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
