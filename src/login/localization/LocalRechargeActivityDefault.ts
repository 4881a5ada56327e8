/** The title of a daily recharge reward, in money. */
import { Lang } from '../../core/text/Lang';
import { StringUtil } from '../../core/util/StringUtil';
import { BaseManager } from '../../framework/BaseManager';

export class LocalRechargeActivityDefault extends BaseManager {
  /** Pieces that the caller joins. Kind 2 counts what was paid, all others what it is worth. */
  static handle(amount: number, _kind = 1): string[] {
    return [StringUtil.format(Lang.p71p, amount)];
  }
}
