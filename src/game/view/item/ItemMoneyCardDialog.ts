/** Dialog that opens when the player has too few coins. It exchanges money cards for coins. */
import { eItem } from '../../../core/defs/eItem';
import { GameUtil } from '../../../core/util/GameUtil';
import type { Reactions } from '../../../framework/Mediator';
import { ItemMoneyCardDialogUI } from '../../../gen/ui/ui/item/ItemMoneyCardDialogUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { ItemConstant } from '../../../model/item/ItemConstant';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { ItemMoneyCardItem, type MoneyCard } from './item/ItemMoneyCardItem';

/**
 * The list shows the cards in this order. `minutes` is how much income one card is worth.
 * `ItemInfoDialog` uses the same constants in `minutesOf`, so a new card needs an entry there too.
 */
const cards: readonly MoneyCard[] = [
  { itemRefId: eItem.GOLD_SURFACE, minutes: ItemConstant.ITEM_RATIO_200012 },
  { itemRefId: eItem.SILVER_SURFACE, minutes: ItemConstant.ITEM_RATIO_200011 },
];

export class ItemMoneyCardDialog extends BaseMediator<ItemMoneyCardDialogUI> {
  static override readonly NAME = 'ItemMoneyCardDialog';
  override readonly layout = ItemMoneyCardDialogUI;

  override onInitUI() {
    GameUtil.setList(this.view.listCards, cards, ItemMoneyCardItem);
  }

  /**
   * The set of cards is fixed and only the owned amounts change, so redrawing the rows is enough.
   * This reaction doesn't close the dialog, even when no card is left.
   */
  protected override readonly reactions: Reactions = { [CmdCode.ItemBc]: () => this.view.listCards.refresh() };
}
