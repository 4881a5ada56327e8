/** Dialog where the player combines items into another item, and chooses how many to make. */
import { eGetWay } from '../../../core/defs/eGetWay';
import { Lang } from '../../../core/text/Lang';
import { MathUtil } from '../../../core/util/MathUtil';
import { NodeEvent, type PointerEvent } from '../../../engine';
import type { Reactions } from '../../../framework/Mediator';
import { ItemComposeDialogUI } from '../../../gen/ui/ui/bag/ItemComposeDialogUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { UIHelper } from '../../../mg/view/tips/UIHelper';
import type { ItemComposeRef } from '../../../model/item/ItemComposeRefMgr';
import { ItemProxy } from '../../../model/item/ItemProxy';
import { ItemUtils } from '../../../model/item/ItemUtils';
import { GetWayMgr } from '../../../model/jump/GetWayMgr';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { CountField } from '../common/component/CountField';
import { growWith } from '../common/component/growWith';
import { isOpenToHer } from './composing';

/**
 * Works on a single recipe, passed as the argument. CountField holds the chosen number and calls
 * `draw` to update the amounts, and onCompose reads that number when the player confirms. The
 * getters read the recipe and the bag afresh, so limits and amounts follow the current stock.
 * Nothing is deducted here: the request goes to the server, and the new amounts arrive with an
 * item update.
 */
declare global {
  interface ScreenArgs {
    ItemComposeDialog: [row: ItemComposeRef];
  }
}

const ENOUGH = '#5a3a22';
const TOO_FEW = '#d8352a';

export class ItemComposeDialog extends BaseMediator<ItemComposeDialogUI> {
  static override readonly NAME = 'ItemComposeDialog';
  override readonly layout = ItemComposeDialogUI;

  private counter!: CountField;

  private get ref() {
    return this.getArgs<'ItemComposeDialog'>()[0];
  }

  /**
   * Only the first entry of the cost is used, so the dialog shows and counts a single kind of
   * ingredient.
   */
  private get source() {
    return ItemUtils.design2itemList(this.ref.consumeGoods)[0];
  }

  private get target() {
    return ItemUtils.design2itemList(this.ref.targetGoods)[0];
  }

  /**
   * Rounds down to whole combinations: with 17 items at 5 each, the player can make 3 and keeps 2.
   */
  private get maxNum() {
    return Math.floor(this.source.getBagCount() / this.source.count);
  }

  override onInitUI() {
    const { uiSource, uiTarget, txtName, txtDesc, btnCompose, boxParts } = this.view;
    const { target } = this;
    uiSource.setData(this.source);
    uiTarget.setData(target);
    // Blanks the numbers on the icons, because the dialog shows the amounts in its own texts.
    for (const cell of [uiSource, uiTarget]) cell.setLabNum('');
    txtName.text = target.itemName;
    txtName.color = target.orderColor;
    txtDesc.text = target.itemDesc;
    this.counter = new CountField(
      this.view,
      () => ({ least: 0, most: this.maxNum }),
      (count) => this.draw(count),
    );
    btnCompose.on(NodeEvent.Tap, this, this.onCompose);
    this.counter.show(1);
    growWith(this.view, boxParts);
  }

  protected override readonly reactions: Reactions = {
    // Resets the chosen number only if an item of this recipe has changed, because other items change all the time.
    [CmdCode.ItemBc]: (changed) => {
      // A successful combination changes the source and the target, so the number starts again
      // from 1 with the new maximum.
      if ([this.source, this.target].some(({ itemRefId }) => changed.includes(itemRefId))) this.counter.show(1);
    },
  };

  private draw(count: number) {
    const { txtOwned, txtNeed, txtTargetOwned, txtMax } = this.view;
    const { source, target } = this;
    const owned = source.getBagCount();
    txtOwned.text = MathUtil.brief(owned);
    // Compares with the cost of one combination, not with the cost of the chosen number.
    txtOwned.color = owned >= source.count ? ENOUGH : TOO_FEW;
    // A count of 0 still shows the price of one. At 5 items each, counts 0 and 1 both give /5, and
    // count 3 gives /15.
    txtNeed.text = `/${Math.max(count, 1) * source.count}`;
    txtTargetOwned.text = `${Lang.p492}: ${MathUtil.brief(target.getBagCount())}`;
    txtMax.text = `${count}/${this.maxNum}`;
  }

  private onCompose(click: PointerEvent) {
    const { count } = this.counter;
    // The counter may go down to 0, for instance when the player has too few items, and then there
    // is nothing to request.
    if (count <= 0) return UIHelper.showTips(Lang.p491);
    // Having enough items isn't sufficient if the recipe needs a destiny bonus. The player then
    // gets a hint and is led to where the bonus is available, and no request is sent.
    if (!isOpenToHer(this.ref)) {
      UIHelper.showTips(Lang.x224);
      GetWayMgr.it.pushMediatorOfId(eGetWay.DestinyCome, ItemComposeDialog.NAME, click);
      return;
    }
    // If this request fails, the player sees an error message, and there is nothing to undo.
    ItemProxy.re.sendItemCompound(this.ref.refId, count);
  }
}
