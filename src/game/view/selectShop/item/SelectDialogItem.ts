/**
 * Part of the dialog where the player chooses what is in a custom pack. It shows one group of items (a "tier"), and how
 * many of them the player can choose.
 */
import { NotifyName } from '../../../../core/defs/NotifyName';
import { Lang } from '../../../../core/text/Lang';
import { GameUtil } from '../../../../core/util/GameUtil';
import { StringUtil } from '../../../../core/util/StringUtil';
import { EventCenter } from '../../../../framework/EventCenter';
import { SelectShopDialogItemUI } from '../../../../gen/ui/ui/selectShop/item/SelectShopDialogItemUI';
import { SelectShopNewProxy } from '../../../../model/selectShop/SelectShopNewProxy';
import {
  type Choice,
  getOrderSelectCount,
  type SelectShopItemRef,
  type SelectShopRef,
  type Tier,
} from '../../../../model/selectShop/selectShopTables';
import { ChoiceItem } from './ChoiceItem';

const PER_LINE = 4;
/** Height of this list entry with one line of items, and height of each further line, in layout pixels. */
const [HEIGHT, LINE] = [216, 134];
const CELL = 128;

const looks: Record<Tier, { name: string; image: string }> = {
  1: { name: 'fontui_giantshop_txt_01', image: 'giantshop_img_00' },
  2: { name: 'fontui_giantshop_txt_02', image: 'giantshop_img_01' },
  3: { name: 'fontui_giantshop_txt_00', image: 'giantshop_img_03' },
};
const picture = (name: string) => `ui/selectShop/${name}.png`;

export class SelectDialogItem extends SelectShopDialogItemUI {
  override $varName = 'SelectDialogItem';
  private rows: SelectShopItemRef[] = [];
  private chosen: readonly Choice[] = [];

  /**
   * Shows the items of a tier, from which the player chooses some for the pack. Returns false if there is nothing to
   * choose.
   */
  setData(tier: Tier, pack: SelectShopRef, slots: readonly Choice[], activityId: string) {
    const { name, image } = looks[tier];
    const all = SelectShopNewProxy.re.getRef('selectShopItemRef', activityId);
    this.rows = all.filter(({ order, shopId }) => order === tier && shopId === pack.refId);
    this.imgName.skin = picture(name);
    this.imgLeft.skin = this.imgRight.skin = picture(image);
    this.lbDesc.text = StringUtil.format(Lang.y171, getOrderSelectCount(pack, tier));
    const more = (Math.ceil(this.rows.length / PER_LINE) - 1) * LINE;
    this.height = HEIGHT + more;
    this.list.height = CELL + more;
    this.list.repeatX = Math.min(PER_LINE, this.rows.length) || 1;
    GameUtil.setListItemMiddle(this.list, this.rows.length, PER_LINE, CELL);
    this.showChosen(slots);
    return this.rows.length > 0 && getOrderSelectCount(pack, tier) > 0;
  }

  showChosen(slots: readonly Choice[]) {
    this.chosen = slots;
    GameUtil.setSelectableList(
      this.list,
      this.rows,
      ChoiceItem,
      (index: number) => this.choose(this.rows[index]),
      (index: number) => this.isChosen(this.rows[index]),
    );
  }

  cellOf(row: SelectShopItemRef) {
    return this.list.cells[this.rows.indexOf(row)];
  }

  private isChosen({ refId }: SelectShopItemRef) {
    return this.chosen.some((row) => row?.refId === refId);
  }

  private choose(row: SelectShopItemRef) {
    if (!this.isChosen(row)) EventCenter.event(NotifyName.SELECT_SHOP_CHANGE, row.refId);
  }
}
