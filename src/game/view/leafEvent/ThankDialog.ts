/** Dialog where a visitor of the council hall (议事堂) thanks the player and gives them a present. */
import { GameUtil } from '../../../core/util/GameUtil';
import { NodeEvent } from '../../../engine';
import { ThankDialogUI } from '../../../gen/ui/ui/leafEvent/ThankDialogUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import type { ThankEvent } from '../../../model/building/visitors';
import type { ItemVO } from '../../../model/item/ItemVO';
import { listGoods } from '../item/item/listGoods';

/**
 * Shows a visitor's words and the present, centred by the number of rewards. The rewards come
 * ready in the arguments, so the button only closes the dialog and sends nothing.
 */
declare global {
  interface ScreenArgs {
    ThankDialog: readonly [event: ThankEvent, rewards: ItemVO[]];
  }
}

export class ThankDialog extends BaseMediator<ThankDialogUI> {
  static override readonly NAME = 'ThankDialog';
  override readonly layout = ThankDialogUI;
  override readonly linesUp = true;

  override onInitUI() {
    const { lbDesc, listReward, btnThank } = this.view;
    const [event, rewards] = this.getArgs<'ThankDialog'>();
    lbDesc.text = event.eventRef.title;
    listGoods(listReward, rewards);
    GameUtil.setListItemMiddle(listReward, rewards.length);
    btnThank.on(NodeEvent.Tap, this, this.destroy);
  }

  override onClose() {
    // Read from the arguments again, as no field keeps them. The icons start to fly before the
    // base class closes the dialog.
    GameUtil.showItemCountFlyEffectByItemVO(this.getArgs<'ThankDialog'>()[1]);
    super.onClose();
  }
}
