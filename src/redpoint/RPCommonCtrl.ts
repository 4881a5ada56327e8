/** Badges that screens set by their path, mostly to clear them once the player has looked. */
import { RPBaseCtrl } from './RPBaseCtrl';

class CommonCtrl extends RPBaseCtrl {
  checkRPToggle(show: boolean, path: string) {
    this.toggle(show, path);
  }
}

export const RPCommonCtrl = new CommonCtrl();
