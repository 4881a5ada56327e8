/**
 * Button on the city screen that opens the token contest (进取榜), where players use tokens to reach better ranks. Shows
 * how much time is left.
 */
import { Day } from '../../../core/defs/Constants';
import { eGetWay } from '../../../core/defs/eGetWay';
import { Lang } from '../../../core/text/Lang';
import { TimerUtils } from '../../../core/util/TimerUtils';
import type { PointerEvent } from '../../../engine';
import { TabActivityRankUI } from '../../../gen/ui/ui/activityRank/TabActivityRankUI';
import { ClickEffect } from '../../../mg/view/common/ClickEffect';
import { ActivityRankProxy } from '../../../model/forwardRank/ActivityRankProxy';
import { GetWayMgr } from '../../../model/jump/GetWayMgr';
import { countDown } from '../common/countDown';

export class TabActivityRank extends TabActivityRankUI {
  override $varName = 'TabActivityRank';

  constructor() {
    super();
    ClickEffect.onTap(this, this, (event: PointerEvent) =>
      GetWayMgr.it.pushMediatorOfId(eGetWay.ForwardRank, 'MainCityView', event),
    );
  }

  /** Starts the countdown. Runs whenever the buttons on the city screen are updated. */
  init() {
    const end = () => ActivityRankProxy.re.info?.endTime ?? 0;
    // If more than a day is left, only the days are shown, because the button is narrow.
    countDown(this.lbTime, end, '', (left) => TimerUtils.leftTime(left, left > Day ? `d${Lang.p71}` : 'hh:mm:ss'));
  }
}
