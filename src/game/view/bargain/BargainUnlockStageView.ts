/** Dialog that tells the player that the next bargaining stage is unlocked. */
import { NotifyName } from '../../../core/defs/NotifyName';
import { BargainUnlockStageViewUI } from '../../../gen/ui/ui/bargain/BargainUnlockStageViewUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';

export class BargainUnlockStageView extends BaseMediator<BargainUnlockStageViewUI> {
  static override readonly NAME = 'BargainUnlockStageView';
  override readonly layout = BargainUnlockStageViewUI;

  override finalClose() {
    this.sendNotification(NotifyName.BargainUnlock);
  }
}
