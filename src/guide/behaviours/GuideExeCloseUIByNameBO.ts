/** Keeps a screen closed while the step is up. */
import { GuideBehaviour } from './GuideBehaviour';

export class GuideExeCloseUIByNameBO extends GuideBehaviour {
  override exeUI() {
    this.closeScreen();
  }

  override timeExeUI() {
    this.closeScreen();
  }
}
