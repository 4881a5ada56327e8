/** Text that tells how much VIP experience the player needs for the next VIP level. */
import { Lang } from '../../core/text/Lang';
import { StringUtil } from '../../core/util/StringUtil';
import { BaseManager } from '../../framework/BaseManager';

export class LocalRechargeVipExpDefault extends BaseManager {
  static handle(points: number) {
    return StringUtil.format(Lang.y198, points);
  }
}
