/**
 * Dialog that presents the spokesman (代言人), the wealthiest player, after login. Players can choose not to see it again
 * today.
 */
import { NodeEvent, type PointerEvent } from '../../../engine';
import { SpokesmanPumpViewUI } from '../../../gen/ui/ui/spokesman/SpokesmanPumpViewUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { ViewMgr } from '../../../mg/view/common/ViewMgr';
import { CommonName } from '../../../model/common/CommonName';
import { CommonProxy } from '../../../model/common/CommonProxy';
import { DressHelper } from '../../../model/dress/DressHelper';
import { SpokesmanProxy } from '../../../model/spokesman/SpokesmanProxy';

/**
 * Fills in the current spokesman's name and dressed character once on opening, then waits for
 * taps. A tap on the image leads on to SpokesmanCountView and destroys this dialog, while a tap on
 * the mute box only flips the check mark. That mark is read when the dialog closes, so nothing is
 * recorded at the tap itself.
 */
export class SpokesmanPumpView extends BaseMediator<SpokesmanPumpViewUI> {
  static override readonly NAME = 'SpokesmanPumpView';
  override readonly layout = SpokesmanPumpViewUI;

  override onInitUI() {
    const { view } = this;
    const { curVO, spokesmanClothes } = SpokesmanProxy.re;
    view.lbName.text = curVO?.playerName ?? '';
    // A missing list and an empty one both skip the drawing, because undefined and 0 are falsy.
    if (spokesmanClothes?.length) DressHelper.putModelWithClothes(view.boxRole, spokesmanClothes, null, true);
    view.boxImage.once(NodeEvent.Tap, this, (event: PointerEvent) => {
      ViewMgr.it.pushFrom(event.target, 'SpokesmanCountView');
      this.destroy();
    });
    view.boxMute.on(NodeEvent.Tap, this, () => {
      view.checkMute.selected = !view.checkMute.selected;
    });
  }

  override onClose() {
    // Only the final state of the check mark counts: ticking it and unticking it again records
    // nothing.
    if (this.view.checkMute.selected) CommonProxy.re.dayFirstUpdate(CommonName.SpokesmanPump);
    super.onClose();
  }
}
