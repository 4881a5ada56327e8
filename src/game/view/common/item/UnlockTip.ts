/** Speech bubble that points to a newly unlocked button, until the player uses the button for the first time. */
import { UnlockTipUI } from '../../../../gen/ui/ui/common/UnlockTipUI';
import { CommonProxy } from '../../../../model/common/CommonProxy';

export class UnlockTip extends UnlockTipUI {
  constructor() {
    super();
    this.visible = false;
  }

  show(key: string) {
    this.visible = !CommonProxy.re.getJson(key, false);
  }

  /** Hides the bubble for good, on all of the player's devices: the server saves that it was hidden. */
  hide(key: string) {
    this.visible = false;
    if (!CommonProxy.re.getJson(key, false)) CommonProxy.re.sendPlayerAppendInfoSave(key, 'true', true);
  }
}
