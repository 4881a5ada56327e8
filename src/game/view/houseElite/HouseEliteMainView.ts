/** Screen of the club for paying players (贵客雅集). Its tab pages contain rewards for payments. */
import { FunctionOpenRefMgr } from '../../../core/config/FunctionOpenRefMgr';
import { eFnId } from '../../../core/defs/eFnId';
import { eItem } from '../../../core/defs/eItem';
import { Lang } from '../../../core/text/Lang';
import { RPMgr } from '../../../framework/RPMgr';
import { HouseEliteMainViewUI } from '../../../gen/ui/ui/houseElite/HouseEliteMainViewUI';
import type { ScreenClass } from '../../../mg/view/common/ViewMgr';
import { HouseEliteProxy } from '../../../model/houseElite/HouseEliteProxy';
import { GlobalData } from '../../../model/player/GlobalData';
import { RPPathMgr } from '../../../redpoint/RPPathMgr';
import type { CommonTagBtn9 } from '../common/item/CommonTagBtn9';
import { FunctionHub, type HubArgs } from '../recharge/FunctionHub';
import { HouseEliteAccountbookSub } from './sub/HouseEliteAccountbookSub';
import { HouseEliteClothingSub } from './sub/HouseEliteClothingSub';
import { HouseEliteHaoliSub } from './sub/HouseEliteHaoliSub';

/**
 * Ties each tab page of the club to a function id, and uses that id to find the page's class, its
 * payment requirement and its badge. The base class is given the pages and the two overrides for
 * locks and badges. The id of the running activity is read while the screen object is built and
 * stays fixed from then on.
 */
declare global {
  interface ScreenArgs {
    HouseEliteMainView: HubArgs;
  }
}

export class HouseEliteMainView extends FunctionHub<HouseEliteMainViewUI> {
  static override readonly NAME = 'HouseEliteMainView';
  static override readonly fnId = eFnId.HouseElite;
  override readonly layout = HouseEliteMainViewUI;

  protected readonly pages = new Map<eFnId, ScreenClass>([
    [eFnId.HouseEliteAccountbookSub, HouseEliteAccountbookSub],
    [eFnId.HouseEliteClothing, HouseEliteClothingSub],
    [eFnId.HouseEliteHaoli, HouseEliteHaoliSub],
  ]);
  protected readonly resources = [eItem.item140001];

  /**
   * A getter that asked the proxy each time could return the id of a later round, or none, and the
   * end of the round shown here would no longer match.
   */
  private readonly activityId = HouseEliteProxy.re.getHouseEliteActivityVO()?.activityId ?? '';

  /**
   * Returns the id of the activity that was open when this screen opened. The screen closes when that activity ends.
   */
  getActivityId() {
    return this.activityId;
  }

  /**
   * A page without a configured requirement asks for 0. The comparison is strict, so reaching the
   * amount is enough: with 600 asked, a total of 599 gives the lock text and 600 doesn't.
   */
  protected override lockOf(fnId: eFnId) {
    const asked = FunctionOpenRefMgr.it.getFunctionOpenRefById(fnId)?.cumulativeCharge ?? 0;
    return asked > GlobalData.player.accCharge ? Lang.x226 : '';
  }

  protected override drawBadge(tab: CommonTagBtn9, fnId: eFnId) {
    // RPHouseEliteCtrl registers its badges under the same function ids, so a page added here
    // needs an entry there too.
    RPMgr.rebind(tab, RPPathMgr.prePath(fnId));
  }
}
