/** Button in the star tower that opens this week's auditions or theatre play. */
import { FunctionOpenRefMgr } from '../../../../core/config/FunctionOpenRefMgr';
import { Day } from '../../../../core/defs/Constants';
import { eFnId } from '../../../../core/defs/eFnId';
import { Lang } from '../../../../core/text/Lang';
import { longToNumber } from '../../../../core/util/longToNumber';
import { TimerUtils } from '../../../../core/util/TimerUtils';
import { BuildingNewStarMainNameItemUI } from '../../../../gen/ui/ui/buildingNewStar/item/BuildingNewStarMainNameItemUI';
import { opens } from '../../../../mg/view/common/opens';
import { DynamicActivityProxy } from '../../../../model/activity/DynamicActivityProxy';
import { BuildingStarNewProxy } from '../../../../model/buildingStar/BuildingStarNewProxy';
import { BuildingStarNewTimeRefMgr } from '../../../../model/buildingStar/BuildingStarNewTimeRefMgr';
import { BuildingStarUtil } from '../../../../model/buildingStar/BuildingStarUtil';
import { GlobalData } from '../../../../model/player/GlobalData';
import { CmdEnumActivityType } from '../../../../runtime/net/protocol/enums';
import { countDown, stopCountDown } from '../../common/countDown';
import { posterOf } from '../posterOf';

/**
 * Shows the current script's poster and, below it, either the running period or a countdown to the
 * unlocking of the star tower. `setData` derives everything from the proxies and can be called
 * again at any time, for instance when auditions give way to the play. While the tower is locked,
 * the button is grey and disabled.
 */
export class BuildingNewStarMainNameItem extends BuildingNewStarMainNameItemUI {
  override $varName = 'BuildingNewStarMainNameItem';

  constructor() {
    super();
    opens(this, 'BuildingNewStarAuditionView');
  }

  setData() {
    const main = BuildingStarNewProxy.re.getBuildingNewStarMainVO();
    const isListed = DynamicActivityProxy.re.getActivityVOs(CmdEnumActivityType.BuildingStarNew).length > 0;
    const isOpen = main.getDramaOpen();
    // Must come before the text is set, or a countdown from an earlier call would keep overwriting
    // the label.
    stopCountDown(this.lbTime);
    this.imgPoster.skin = posterOf(main.getCurBuildingStarNewStyleRef());
    this.boxTime.visible = isListed;
    this.disabled = this.gray = !isOpen;
    // A locked tower shows the auditions' name, even during the days of the play.
    this.lbName.text = isOpen && BuildingStarUtil.isPlayTime() ? '戏剧演出' : '新星海选';
    if (isOpen) this.lbTime.text = BuildingStarNewTimeRefMgr.it.getActivityTime();
    else if (isListed) countDown(this.lbTime, openTime(), textOf(0), textOf);
  }
}

const textOf = (left: number) => TimerUtils.leftTime(left, 'hh:mm:ss') + Lang.x176;

/** Returns the time when the star tower is unlocked: some days after the game server was opened. */
function openTime() {
  // A missing table row counts as 0 days, which makes the result the server's opening time itself.
  // With 7 days, the result is that time plus `7 * Day`.
  const days = FunctionOpenRefMgr.it.getFunctionOpenRefById(eFnId.BuildingStar)?.openCondition1 ?? 0;
  return longToNumber(GlobalData.player.vo.openServerTime) + days * Day;
}
