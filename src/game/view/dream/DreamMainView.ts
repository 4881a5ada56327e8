/**
 * Tab page of the dream pavilion (织梦阁): the player buys suits piece by piece, and each complete suit unlocks another.
 */
import { CGuideUid } from '../../../core/defs/CGuideUid';
import { DreamTypeEnum } from '../../../core/defs/DreamTypeEnum';
import { eShopId } from '../../../core/defs/eShopId';
import type { Reactions } from '../../../framework/Mediator';
import { DreamMainViewUI } from '../../../gen/ui/ui/dream/DreamMainViewUI';
import { BaseSubMediator } from '../../../mg/view/common/BaseSubMediator';
import { ShopProxy } from '../../../model/shop/ShopProxy';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { markGlazeSeen, readGlazeSeen } from './glazeSeen';
import { DreamSuits } from './sub/DreamSuits';

/**
 * Hands its view to `DreamSuits` and forwards the server's messages to it. The suits are built at
 * once, before the goods are requested, so the `ShopInfo` reaction only has to select again.
 * Opening the page also counts as seeing the shop for its daily badge.
 */
export class DreamMainView extends BaseSubMediator<DreamMainViewUI> {
  static override readonly NAME = 'DreamMainView';
  override readonly layout = DreamMainViewUI;

  private suits!: DreamSuits;

  override collectGuideNode() {
    // Registers the buy button under a fixed guide ID, so replacing that button in the layout
    // means changing this line too.
    this.setGuideUI(CGuideUid.uid211, this.view.viewAttribute.btnBuy);
  }

  override onInitUI() {
    this.suits = new DreamSuits(this.view, DreamTypeEnum.DedeCms);
    this.suits.build();
    ShopProxy.re.requestShopInfo(eShopId.ColouredGlaze);
    markGlazeSeen();
  }

  protected override readonly reactions: Reactions = {
    // The stored day arrives in this message, and reading it again brings the badge up to date.
    [CmdCode.PlayerSaveTempData]: () => readGlazeSeen(),
    [CmdCode.ShopInfo]: () => this.suits.selectAgain(),
    [CmdCode.ShopPurchaseItem]: () => this.suits.purchased(),
    [CmdCode.ItemBc]: (items) => this.suits.itemsChanged(items),
  };
}
