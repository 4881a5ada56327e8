/** Dialog with samples of how one room can look, one for each furniture suit. */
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
