/** Over the star tower in the city: what goes on there, and how long. */
import { Lang } from '../../../../core/text/Lang';
import { TextFormatUtil } from '../../../../core/util/TextFormatUtil';
import { TimerUtils } from '../../../../core/util/TimerUtils';
import { BuildingNewStarTheatreBubbleUI } from '../../../../gen/ui/ui/buildingNewStar/sub/BuildingNewStarTheatreBubbleUI';
import { BuildingStarNewProxy } from '../../../../model/buildingStar/BuildingStarNewProxy';
import { AUDITION, BuildingStarNewTimeRefMgr, PLAY } from '../../../../model/buildingStar/BuildingStarNewTimeRefMgr';
import { CountDown } from '../CountDown';

export class BuildingNewStarTheatreBubble extends BuildingNewStarTheatreBubbleUI {
  override $varName = 'BuildingNewStarTheatreBubble';
  private timeText = '';
  private readonly phase = new CountDown(
    (left) => {
      this.lbTime.text = TextFormatUtil.format(this.timeText, TimerUtils.leftTime(left));
    },
    () => this.setData(),
  );

  /** After the play its last words stay. */
  setData() {
    const { re } = BuildingStarNewProxy;
    const main = re.getBuildingNewStarMainVO();
    const now = TimerUtils.serverTime;
    this.phase.stop();
    this.visible = main.getDramaOpen();
    if (!this.visible) return;
    const [auditions, play] = [AUDITION, PLAY].map((refId) => BuildingStarNewTimeRefMgr.it.windowOf(refId));
    if (now < auditions.end) {
      const rank = re.getMyRank()?.rank ?? main.getCurRank();
      this.lbName.text = TextFormatUtil.format(Lang.x178, rank > 0 ? rank : Lang.p174);
      this.timeText = Lang.x177;
      this.phase.start(auditions.end);
    } else if (now < play.end) {
      this.lbName.text = Lang.x179;
      this.timeText = Lang.x180;
      this.phase.start(play.end);
    }
  }

  protected override onDestroy() {
    super.onDestroy();
    this.phase.stop();
  }
}
