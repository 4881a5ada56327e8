/**
 * Dialog where the player chooses what is in a custom pack (随心礼匣) before buying it. The items are in three tiers, and
 * the player chooses some of each.
 */
import { DynamicActivityNames } from '../../../core/defs/DynamicActivityNames';
import { NotifyName } from '../../../core/defs/NotifyName';
import { Lang } from '../../../core/text/Lang';
import { GameUtil } from '../../../core/util/GameUtil';
import { type Node, NodeEvent } from '../../../engine';
import { EventCenter } from '../../../framework/EventCenter';
import type { Reactions } from '../../../framework/Mediator';
import { SelectShopDialogUI } from '../../../gen/ui/ui/selectShop/SelectShopDialogUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { UIHelper } from '../../../mg/view/tips/UIHelper';
import { DynamicActivityProxy } from '../../../model/activity/DynamicActivityProxy';
import { ItemUtils } from '../../../model/item/ItemUtils';
import { SelectShopNewProxy } from '../../../model/selectShop/SelectShopNewProxy';
import {
  type Choice,
  choose,
  type SelectShopItemRef,
  type SelectShopRef,
  type Tier,
  tiers,
} from '../../../model/selectShop/selectShopTables';
import { CmdEnumActivityType } from '../../../runtime/net/protocol/enums';
import { SelectDialogItem } from './item/SelectDialogItem';
import { LINE, linesOf, showSlots } from './item/slotList';

/**
 * The caller passes the pack, its current slots and the activity, and the dialog works on its own
 * version of the slots until the player confirms. It builds one block of items for each tier that
 * offers a choice. A tap in a block comes back as a SELECT_SHOP_CHANGE event, which puts the item
 * into the slots and redraws them. Nothing reaches the server before the confirm button is tapped
 * with every slot filled.
 */
declare global {
  interface ScreenArgs {
    SelectShopDialog: readonly [pack: SelectShopRef, slots: readonly Choice[], activityId: string];
  }
}

const GAP = 10;
/**
 * Global coordinates, because the start and the end of a flight lie in different parents.
 */
const middleOf = (node: Node) => GameUtil.localToGlobal(node, node.width / 2, node.height / 2);

export class SelectShopDialog extends BaseMediator<SelectShopDialogUI> {
  static override readonly NAME = 'SelectShopDialog';
  override readonly layout = SelectShopDialogUI;

  /**
   * Replaced as a whole on each choice and not changed in place, because the first array belongs
   * to the list entry that opened the dialog. Closing without confirming therefore leaves that
   * entry as it was.
   */
  private slots: readonly Choice[] = [];
  /**
   * Holds only the tiers that are shown, so a lookup can return undefined.
   */
  private readonly blocks = new Map<Tier, SelectDialogItem>();

  override init() {
    super.init();
    const { view } = this;
    const [, slots] = this.asked;
    // The layout has room for one line of slots. With 7 slots there are 3 lines, so the dialog and
    // the slot background grow by 2 * 110 = 220 pixels, and the panel below moves down by as much.
    const more = (linesOf(slots) - 1) * LINE;
    view.height += more;
    view.imgSlots.height += more;
    view.panel.top = (view.panel.top ?? 0) + more;
  }

  private get asked() {
    return this.getArgs<'SelectShopDialog'>();
  }

  override onInitUI() {
    const { view } = this;
    const [pack, slots, activityId] = this.asked;
    this.slots = slots;
    view.lbTitle.text = pack.name;
    showSlots(view.listSlot, slots);
    let y = 0;
    for (const tier of tiers) {
      const block = new SelectDialogItem();
      // False means that the tier has no items or that the pack allows no choice from it. Such a
      // block is dropped before it takes up space. The call also sets the block's height, which is
      // needed below for the next position.
      if (!block.setData(tier, pack, slots, activityId)) {
        block.destroy();
        continue;
      }
      view.panel.addChild(block).pos(0, y);
      y += block.height + GAP;
      this.blocks.set(tier, block);
    }
    view.btnOk.on(NodeEvent.Tap, this, this.confirm);
    EventCenter.ED.on(NotifyName.SELECT_SHOP_CHANGE, this, this.onChoice);
  }

  protected override readonly reactions: Reactions = {
    [DynamicActivityNames.ACTIVITY_REMOVE]: () => {
      // Checks for activities of this type in general, so the dialog stays open while another one
      // of them is still running.
      if (!DynamicActivityProxy.re.getActivityVOs(CmdEnumActivityType.selectShop).length) this.destroy();
    },
  };

  private onChoice(refId: number) {
    const row = SelectShopNewProxy.re.getItemRefs().get(refId);
    if (!row) return;
    // If the tier is already full, its oldest choice makes room for the new one.
    this.slots = choose(this.asked[0], this.slots, row);
    showSlots(this.view.listSlot, this.slots);
    // A choice only affects its own tier, so the marks in the other blocks stay valid.
    this.blocks.get(row.order)?.showChosen(this.slots);
    this.fly(row);
  }

  /** Lets a chosen item fly from the list into its slot. */
  private fly(row: SelectShopItemRef) {
    const from = this.blocks.get(row.order)?.cellOf(row);
    // Finds the slot by object identity, so the slots must hold the very row that was looked up by
    // id. If there is no such cell, the flight is skipped and the choice still counts.
    const to = this.view.listSlot.cells[this.slots.indexOf(row)];
    const [item] = ItemUtils.design2itemList(row.item);
    if (from && to && item) GameUtil.customItemCountFlyEffect(item.itemRefId, item.count, middleOf(from), middleOf(to));
  }

  private confirm() {
    // Empty slots are left out, but the others keep their position. Slots of A, empty, B give the
    // indices 0 and 2, and as 2 is less than 3, the tip appears and the dialog stays open.
    const chosen = this.slots.flatMap((row, index) => (row ? { index, shopItemRefId: row.refId } : []));
    if (chosen.length < this.slots.length) return UIHelper.showTips(Lang.p959);
    SelectShopNewProxy.re.sendSelectShopConfirm(this.asked[0].refId, chosen);
    this.destroy();
  }
}
