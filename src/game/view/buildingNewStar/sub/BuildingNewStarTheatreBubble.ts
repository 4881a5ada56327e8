/**
 * Speech bubble over the star tower in the city. Shows whether players now compete for roles or act in the theatre
 * play, and the time left.
 */
import { Lang } from '../../../../core/text/Lang';
import { TextFormatUtil } from '../../../../core/util/TextFormatUtil';
import { TimerUtils } from '../../../../core/util/TimerUtils';
import { BuildingNewStarTheatreBubbleUI } from '../../../../gen/ui/ui/buildingNewStar/sub/BuildingNewStarTheatreBubbleUI';
import { BuildingStarNewProxy } from '../../../../model/buildingStar/BuildingStarNewProxy';
import { AUDITION, BuildingStarNewTimeRefMgr, PLAY } from '../../../../model/buildingStar/BuildingStarNewTimeRefMgr';
import { countDown, stopCountDown } from '../../common/countDown';
import { placeText } from '../../common/showRank';

/**
 * Picks the phase from the server time and the ends of the two time windows, then starts a
 * countdown to the end of that phase. When the countdown ends, it calls `setData` again, which
 * moves the bubble on to the next phase.
 */
export class BuildingNewStarTheatreBubble extends BuildingNewStarTheatreBubbleUI {
  override $varName = 'BuildingNewStarTheatreBubble';

  setData() {
    const { re } = BuildingStarNewProxy;
    const main = re.getBuildingNewStarMainVO();
    const now = TimerUtils.serverTime;
    // Comes before the early return, so that an old countdown can't go on running in a hidden
    // bubble or overwrite a new text.
    stopCountDown(this.lbTime);
    this.visible = main.getDramaOpen();
    if (!this.visible) return;
    const [auditions, play] = [AUDITION, PLAY].map((refId) => BuildingStarNewTimeRefMgr.it.windowOf(refId));
    // Only the ends are compared, so the order matters: auditions first, then the play. With ends
    // at 100 and 200, a time of 99 means auditions, 100 the play, and 200 neither.
    if (now < auditions.end) {
      // Prefers the rank from the player's own ranking entry and falls back on the main data when
      // there is none.
      const rank = re.getMyRank()?.rank ?? main.getCurRank();
      this.lbName.text = TextFormatUtil.format(Lang.x178, placeText(rank));
      this.countTo(auditions.end, Lang.x177);
    } else if (now < play.end) {
      this.lbName.text = Lang.x179;
      this.countTo(play.end, Lang.x180);
    } else this.lbTime.text = Lang.p181;
  }

  private countTo(end: number, words: string) {
    const ended = () => this.setData();
    countDown(this.lbTime, end, ended, (left) => TextFormatUtil.format(words, TimerUtils.leftTime(left)));
  }
}
