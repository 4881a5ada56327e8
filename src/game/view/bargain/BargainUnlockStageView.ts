/** Another stage can be played. */
import { NotifyName } from '../../../core/defs/NotifyName';
import { BargainUnlockStageViewUI } from '../../../gen/ui/ui/bargain/BargainUnlockStageViewUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';

export class BargainUnlockStageView extends BaseMediator<BargainUnlockStageViewUI> {
  static override readonly NAME = 'BargainUnlockStageView';

  override init() {
    this.toDialog();
    this.setViewComponent(new BargainUnlockStageViewUI());
  }

  override finalClose() {
    this.sendNotification(NotifyName.BargainUnlock);
  }
}
