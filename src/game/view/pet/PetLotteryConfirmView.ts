/** Dialog that asks the player to confirm the price for hatching pets. */
import { CGuideUid } from '../../../core/defs/CGuideUid';
import { eFnId } from '../../../core/defs/eFnId';
import { type Callback, type Image, type Label, NodeEvent, runCallback } from '../../../engine';
import { PetLotteryConfirmViewUI } from '../../../gen/ui/ui/pet/PetLotteryConfirmViewUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { PetUtil } from '../../../model/pet/PetUtil';
import { PathUtil } from '../../../runtime/assets/PathUtil';
import type { WishTreeCostType } from '../../../runtime/net/protocol/enums';

declare global {
  interface ScreenArgs {
    PetLotteryConfirmView: readonly [
      poolId: number,
      costType: WishTreeCostType,
      confirm: Callback | null,
      message?: string,
    ];
  }
}

/**
 * The arguments are read once in onInitUI, which fills in the two prices and wires the button.
 * Nothing here checks whether the player can pay, so that stays with the callback's owner.
 */
export class PetLotteryConfirmView extends BaseMediator<PetLotteryConfirmViewUI> {
  static override readonly NAME = 'PetLotteryConfirmView';
  static override readonly fnId = eFnId.pet;
  override readonly layout = PetLotteryConfirmViewUI;

  override onInitUI() {
    const { lbMessage, imgTicket, lbTicket, imgItem, lbItem, btnOk } = this.view;
    const [poolId, costType, confirm, message = ''] = this.getArgs<'PetLotteryConfirmView'>();
    const { ticket, item } = PetUtil.getLotteryCost(poolId, costType);
    lbMessage.text = message;
    const costs: [Image, Label, typeof item][] = [
      [imgTicket, lbTicket, ticket],
      [imgItem, lbItem, item],
    ];
    for (const [icon, label, { id, count }] of costs) {
      // Tickets and the other item are handled independently, so a price of 3 tickets and 700 of
      // the item shows both pairs. A count of 0 hides the icon and its label, and clears the skin
      // instead of building a path for an unneeded item.
      icon.visible = label.visible = count > 0;
      icon.skin = count > 0 ? PathUtil.getItem(id) : '';
      label.text = String(count);
    }
    // The closure already holds confirm, so the dialog can be destroyed first. A callback that
    // opens another screen then runs after this one has gone.
    btnOk.on(NodeEvent.Tap, this, () => {
      this.destroy();
      runCallback(confirm);
    });
  }

  override collectGuideNode() {
    this.setGuideUI(CGuideUid.uid184, this.view.btnOk);
  }
}
