/** Dialog in which the spokesman (代言人), the wealthiest player, thanks the player for a like. It closes by itself. */
import { SpokesmanWorshipViewUI } from '../../../gen/ui/ui/spokesman/SpokesmanWorshipViewUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { SpokesmanProxy } from '../../../model/spokesman/SpokesmanProxy';

/** Milliseconds until the dialog closes. */
const SHOWN = 1800;

export class SpokesmanWorshipView extends BaseMediator<SpokesmanWorshipViewUI> {
  static override readonly NAME = 'SpokesmanWorshipView';
  override readonly layout = SpokesmanWorshipViewUI;

  override onInitUI() {
    this.view.lbThanks.text = `${SpokesmanProxy.re.curVO?.playerName ?? ''}：多谢捧场！`;
    this.autoClose(SHOWN);
  }
}
