/**
 * List entry for a custom pack: an item that is always in it, slots for items that the player chooses, and the price.
 */
import { Lang } from '../../../../core/text/Lang';
import { NodeEvent, type PointerEvent } from '../../../../engine';
import { SelectShopViewItemUI } from '../../../../gen/ui/ui/selectShop/item/SelectShopViewItemUI';
import { ViewMgr } from '../../../../mg/view/common/ViewMgr';
import { UIHelper } from '../../../../mg/view/tips/UIHelper';
import { ItemUtils } from '../../../../model/item/ItemUtils';
import { SelectShopNewProxy } from '../../../../model/selectShop/SelectShopNewProxy';
import type { Choice, SelectShopRef } from '../../../../model/selectShop/selectShopTables';
import { CmdPayType } from '../../../../runtime/net/protocol/enums';
import { moneyPrice, orderProduct, showPrice } from '../../recharge/moneyPrice';
import { LINE, linesOf, showSlots } from './slotList';

/**
 * Each entry is in one of three states: locked behind another pack, sold out, or for sale. Filling
 * it picks the state, the price and the slots, and adapts its height to the lines of slots. The
 * buy button has two steps: while a slot is empty, it opens the dialog for choosing, and after
 * that it orders the product. A tap on the slots opens the same dialog as long as the pack isn't
 * sold out.
 */
const HEIGHT = 280;
const DIALOG = 'SelectShopDialog';

export class SelectViewItem extends SelectShopViewItemUI {
  override $varName = 'SelectViewItem';
  private pack!: SelectShopRef;
  private activityId = '';
  private slots: Choice[] = [];

  constructor() {
    super();
    this.btnBuy.on(NodeEvent.Tap, this, this.buy);
    // The handler reads the pack at the time of the tap, so one listener is enough although the
    // entry is filled again with other packs.
    this.listSlot.on(NodeEvent.Tap, this, (event: PointerEvent) => {
      if (SelectShopNewProxy.re.getLeft(this.pack)) this.openChoice(event);
      else UIHelper.showTips(Lang.p960);
    });
  }

  setData(pack: SelectShopRef, activityId: string) {
    this.pack = pack;
    this.activityId = activityId;
    const { re } = SelectShopNewProxy;
    const left = re.getLeft(pack);
    const isLocked = re.isLocked(pack);
    this.cellMain.setData(ItemUtils.design2itemList(pack.reward)[0]);
    this.lbName.text = `${pack.name}(${left}/${pack.count})`;
    // The lock comes first: a locked pack shows neither the button nor the sold-out picture,
    // whatever number is left. So exactly one of the three nodes is visible.
    this.btnBuy.visible = !isLocked && left > 0;
    this.imgSold.visible = !isLocked && !left;
    this.lbLock.visible = isLocked;
    // The name is looked up within the activity, so the activity id must have been stored before.
    if (isLocked) this.lbLock.text = `购买${this.nameOf(pack.uPunlockRefid)}后解锁`;
    showPrice(this.btnBuy, this.price, pack.productId, false);
    // If the price is unknown, the pack can't be bought. It then shows no slots for the items that the player chooses.
    this.slots = moneyPrice(pack.productId) ? re.getChoices(pack) : [];
    showSlots(this.listSlot, this.slots);
    // The base height includes one line of slots. Four slots need 2 lines, which gives 280 + 110 =
    // 390 pixels. Without slots, one line still counts, and the height stays 280.
    this.height = HEIGHT + (linesOf(this.slots) - 1) * LINE;
  }

  private nameOf(refId: number) {
    // Searches the whole table of the activity and not only the packs on screen, because the
    // required pack may not be open.
    const packs = SelectShopNewProxy.re.getRef('selectShopRef', this.activityId);
    return packs.find((pack) => pack.refId === refId)?.name ?? '';
  }

  private openChoice({ target }: PointerEvent) {
    ViewMgr.it.pushFrom(target, DIALOG, [this.pack, this.slots, this.activityId]);
  }

  private buy(event: PointerEvent) {
    // An empty slot is null. As long as there is one, the tap leads to the dialog and no order is
    // placed.
    if (this.slots.includes(null)) return this.openChoice(event);
    orderProduct(this.pack.productId, CmdPayType.SelectShop);
  }
}
