/** Dialog with samples of one room of the manor, each furnished with a different furniture suit (matching set). */
import type { ManorLayoutRef } from '../../../../model/manor/config/ManorRefMgr';
import { ManorTemplate } from './ManorTemplate';

declare global {
  interface ScreenArgs {
    ManorPlayerTemplate: number;
  }
}

export class ManorPlayerTemplate extends ManorTemplate {
  static override readonly NAME = 'ManorPlayerTemplate';

  protected override isShown({ area }: ManorLayoutRef) {
    return area === this.getArgs<'ManorPlayerTemplate'>();
  }
}
