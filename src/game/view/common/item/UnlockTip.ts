/** A bubble that draws the eye to a control that has just been opened, until she has used it once. */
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

  /** For good, on all her devices. */
  hide(key: string) {
    this.visible = false;
    if (!CommonProxy.re.getJson(key, false)) CommonProxy.re.sendPlayerAppendInfoSave(key, 'true', true);
  }
}
