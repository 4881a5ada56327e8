/** Script for steps of the new-player guide: keeps a screen closed during the step. */
import { GuideBehaviour } from './GuideBehaviour';

export class GuideExeCloseUIByNameBO extends GuideBehaviour {
  override exeUI() {
    this.closeScreen();
  }

  override timeExeUI() {
    this.closeScreen();
  }
}
