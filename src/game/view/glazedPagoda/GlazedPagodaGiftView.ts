/** Screen with packs for the glazed pagoda (琉璃宝塔), an activity where players draw prizes floor by floor. */
import { GameUtil } from '../../../core/util/GameUtil';
import { onAny } from '../../../framework/Mediator';
import { GlazedPagodaGiftDialogUI } from '../../../gen/ui/ui/glazedPagoda/GlazedPagodaGiftDialogUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { GlazedPagodaProxy } from '../../../model/glazedPagoda/GlazedPagodaProxy';
import { forSale } from '../../../model/recharge/forSale';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { GlazedPagodaGiftItem } from './item/GlazedPagodaGiftItem';

/**
 * Shows the packs that `forSale` lets through, sorted when the screen opens: by type, and within a
 * type those bought least often first. The replies listed in `reactions` only refresh the entries
 * that are already there. They neither filter nor sort again, so a pack keeps its place after a
 * purchase, and its new count affects the order only when the screen is opened again.
 */
export class GlazedPagodaGiftView extends BaseMediator<GlazedPagodaGiftDialogUI> {
  static override readonly NAME = 'GlazedPagodaGiftView';
  override readonly layout = GlazedPagodaGiftDialogUI;

  override onInitUI() {
    const { re } = GlazedPagodaProxy;
    const rows = forSale(re.getRef(GlazedPagodaProxy.glazedPagodaGiftRef));
    rows.sort((a, b) => a.type - b.type || re.getGiftBuyCount(a.giftId) - re.getGiftBuyCount(b.giftId));
    GameUtil.setList(this.view.list, rows, GlazedPagodaGiftItem);
  }

  /**
   * `PlayerBc` is included because an entry also depends on player data: what the player has paid
   * today decides whether a payment reward can be taken.
   */
  protected override readonly reactions = onAny(
    [CmdCode.GlazedPagodaInfo, CmdCode.GlazedPagodaBuyGift, CmdCode.PlayerBc],
    () => this.view.list.refresh(),
  );
}
