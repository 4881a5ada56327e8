/** Script for steps of the new-player guide: plays a story scene (dialogue), and ends the step after it. */
import { eBackgroundMusic } from '../../core/defs/eBackgroundMusic';
import { Handler } from '../../engine';
import { PlotUtil } from '../../model/plot/PlotUtil';
import { GuideBehaviour } from './GuideBehaviour';

export class GuideExePlotBO extends GuideBehaviour {
  override exeUI() {
    const ended = Handler.create(this, this.finshUI);
    PlotUtil.openPlotDialogView(Number(this.info.storyId), eBackgroundMusic.Building, ended);
  }
}
