/** Speech bubble that points to a newly opened button, until the player has used the button once. */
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

  /** Hides the bubble for good. The server saves that, so it holds on all devices of the player. */
  hide(key: string) {
    this.visible = false;
    if (!CommonProxy.re.getJson(key, false)) CommonProxy.re.sendPlayerAppendInfoSave(key, 'true', true);
  }
}
