/**
 * Dialog that introduces the rich buyer whom the player fights at the end of a bargaining stage. The dialog closes by
 * itself or after a tap.
 */
import { NodeEvent } from '../../../engine';
import { BargainAppearDialogUI } from '../../../gen/ui/ui/bargain/BargainAppearDialogUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { bossOf } from './bossOf';

const STAYS = 2000;

export class BargainAppearDialog extends BaseMediator<BargainAppearDialogUI> {
  static override readonly NAME = 'BargainAppearDialog';
  override readonly layout = BargainAppearDialogUI;

  override onInitUI() {
    this.view.imgBoss.skin = bossOf().picture;
    this.view.on(NodeEvent.Tap, this, this.destroy);
    this.autoClose(STAYS);
  }
}
