/** Plays a dialogue of the story; the step ends with it. */
import { REQ } from '../../core/defs/classes';
import { eBackgroundMusic } from '../../core/defs/eBackgroundMusic';
import { Handler } from '../../engine';
import { callByName } from '../../framework/callByName';
import { GuideBehaviour } from './GuideBehaviour';

export class GuideExePlotBO extends GuideBehaviour {
  override exeUI() {
    const ended = Handler.create(this, this.finshUI);
    if (REQ('PlotUtil'))
      callByName('PlotUtil', 'openPlotDialogView', Number(this.info.storyId), eBackgroundMusic.Building, ended);
    else this.finshUI();
  }
}
