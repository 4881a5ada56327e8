/**
 * Dialog after the last stage of a theatre play: shows the player's role, score and stars. A tap anywhere closes it.
 */
import { Lang } from '../../../core/text/Lang';
import { TextFormatUtil } from '../../../core/util/TextFormatUtil';
import { NodeEvent } from '../../../engine';
import { BuildingNewStarPlayEndDialogUI } from '../../../gen/ui/ui/buildingNewStar/BuildingNewStarPlayEndDialogUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import type { BuildingStarNewPlayVO } from '../../../model/buildingStar/BuildingStarNewPlayVO';
import { BuildingStarNewProxy } from '../../../model/buildingStar/BuildingStarNewProxy';
import { BuildingStarNewRankRefMgr } from '../../../model/buildingStar/BuildingStarNewRankRefMgr';
import { MusicManager } from '../../../runtime/assets/MusicManager';
import { posterOf } from './posterOf';

/**
 * Fills the end dialog from two sources. The play object passed as the screen argument gives the
 * role, score and stars, while the script title and poster come from the current style entry in
 * the shared star tower model. All of it is set once, in onInitUI, and the dialog reacts to no
 * server messages.
 */
declare global {
  interface ScreenArgs {
    BuildingNewStarPlayEndDialog: BuildingStarNewPlayVO;
  }
}

const STARS = 3;

export class BuildingNewStarPlayEndDialog extends BaseMediator<BuildingNewStarPlayEndDialogUI> {
  static override readonly NAME = 'BuildingNewStarPlayEndDialog';
  override readonly layout = BuildingNewStarPlayEndDialogUI;

  override onInitUI() {
    const { view } = this;
    const play = this.getArgs<'BuildingNewStarPlayEndDialog'>();
    const script = BuildingStarNewProxy.re.getBuildingNewStarMainVO().getCurBuildingStarNewStyleRef();
    MusicManager.ins().playSound('5huodejiangli');
    view.on(NodeEvent.Tap, this, this.destroy);
    view.lbRole.text = BuildingStarNewRankRefMgr.it.getBuildingStarNewRankRefRefById(play.difficulty)?.name ?? '';
    view.lbScore.text = String(play.getTotalScore());
    // The maximum grows with the length of the play list: with 5 entries and 11 stars won, the
    // label reads 11/15.
    view.lbStars.text = `${play.getTotalStar()}/${STARS * play.getCurPlayList().length}`;
    // Without a current script, only the title and poster stay unset. The labels above are filled
    // by then and the tap handler is registered.
    if (!script) return;
    view.lbScript.text = TextFormatUtil.format(Lang.m257, script.scriptName);
    view.imgPoster.skin = posterOf(script);
  }
}
