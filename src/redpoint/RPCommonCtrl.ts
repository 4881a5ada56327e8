/** Turns a badge on or off by its path. Screens use this, for example to turn off a badge that the player has seen. */
import { RPBaseCtrl } from './RPBaseCtrl';

class CommonCtrl extends RPBaseCtrl {
  checkRPToggle(show: boolean, path: string) {
    this.toggle(show, path);
  }
}

export const RPCommonCtrl = new CommonCtrl();
