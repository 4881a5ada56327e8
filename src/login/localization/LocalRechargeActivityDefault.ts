/** Title of a reward for one day's payments. It contains the amount in yuan. */
import { Lang } from '../../core/text/Lang';
import { StringUtil } from '../../core/util/StringUtil';
import { BaseManager } from '../../framework/BaseManager';

export class LocalRechargeActivityDefault extends BaseManager {
  /**
   * Returns the reward's title as a list of texts, here only one. `_kind` is for a subclass: it is 2 if the activity
   * counts money, and 1 if it counts VIP experience.
   */
  static handle(amount: number, _kind = 1): string[] {
    return [StringUtil.format(Lang.p71p, amount)];
  }
}
