/** List entry for an item in the item shop, with its price and how many are left. */
import { TalentNameOrderColor } from '../../../../core/defs/Colors';
import { eITEM_TYPE } from '../../../../core/defs/eITEM_TYPE';
import { MathUtil } from '../../../../core/util/MathUtil';
import { ToolHtmlText } from '../../../../core/util/ToolHtmlText';
import {
  type Box,
  type Button,
  type Image,
  type Label,
  NodeEvent,
  type PointerEvent,
  type RichText,
} from '../../../../engine';
import { RPMgr } from '../../../../framework/RPMgr';
import type { CmdShopItemVO } from '../../../../gen/proto/shop_pb';
import { ShopSingleItemUI } from '../../../../gen/ui/ui/shop/item/ShopSingleItemUI';
import { ItemUtils } from '../../../../model/item/ItemUtils';
import type { ItemVO } from '../../../../model/item/ItemVO';
import { type ShopItemRef, ShopItemRefMgr } from '../../../../model/shop/ShopItemRefMgr';
import { ShopProxy } from '../../../../model/shop/ShopProxy';
import { isSoldOut } from '../../../../model/shop/stock';
import { TalentProxy } from '../../../../model/talent/TalentProxy';
import type { ItemBox } from '../../item/item/ItemBox';
import { buy } from '../buying';
import { appear } from './appear';

const ENOUGH = '#3c8a4a';
const TOO_LITTLE = '#ef5555';

/** Controls that `drawRow` fills. The list entries of several screens have them. */
interface RowView {
  item: ItemBox;
  txtName: Label;
  boxPrice: Box;
  imgIcon: Image;
  txtPrice: Label;
  boxMax: Box;
  htmlMax: RichText;
  txtLimit: Label;
  imgHas: Image | Label;
  imgSoldOut: Image;
}

/**
 * `setData` leaves most of the drawing to `drawRow`, and adds the badges and the entrance
 * animation. The stored `ref` and `vo` are what a later tap on the button buys.
 */
export class ShopSingleItem extends ShopSingleItemUI {
  override $varName = 'ShopSingleItem';
  fromPage = '';
  private vo: CmdShopItemVO | null = null;
  private ref: ShopItemRef | null = null;

  constructor() {
    super();
    this.btnBuy.on(NodeEvent.Tap, this, this.onBuy);
  }

  setData(record: CmdShopItemVO, index = 0) {
    const row = ShopItemRefMgr.it.getShopItemRefById(record.shopItemRefId);
    this.vo = record;
    this.ref = row;
    // A missing row leaves the old content in place, but `ref` is already empty, so `onBuy` does
    // nothing.
    if (!row) return;
    const soldOut = drawRow(this, this.btnBuy, row, record, this.fromPage);
    const badge = row.showRP === 1 && RPMgr.isShow(ShopProxy.re.getShopItemRPPath(row.id));
    RPMgr.setIcon(badge, this.btnBuy);
    // At most one of the two badges shows: `imgRed` stands in when the one from `RPMgr` is off,
    // and also requires that the player can afford the item.
    this.imgRed.visible = !badge && callsToBuy(row, soldOut);
    // Slides in from the left, starting one content width away.
    appear(this, this.boxContent, 40 * index, { x: -this.boxContent.width }, 300);
  }

  private onBuy(click: PointerEvent) {
    // Passes no price factor, so `buy` uses 1, the full price. It also checks the lock and decides
    // whether to ask for confirmation.
    if (this.ref && this.vo) buy(this.ref, this.vo, click);
  }
}

/** Returns true if the item should have a badge: its data row asks for one, and the player can buy the item. */
export const callsToBuy = (row: ShopItemRef, soldOut: boolean) =>
  row.showRP === 1 && !soldOut && ShopProxy.re.isItemUnlock(row) && ItemUtils.isCostEnough(row.price);

/** Shows an item in a list entry. Returns true if the item is sold out. */
export function drawRow(view: RowView, button: Button, row: ShopItemRef, record: CmdShopItemVO, fromPage: string) {
  // `row.item` must name at least one item, because the name's color and the owned mark below are
  // read from `goods`.
  const [goods] = ItemUtils.design2itemList(row.item, fromPage);
  const [price] = ItemUtils.design2itemList(row.price);
  // The same rule as in `ShopPackageItem`: no price, or a count of 0 or less, means free.
  const isFree = !price || price.count <= 0;
  const isOpen = ShopProxy.re.isItemUnlock(row);
  const soldOut = isSoldOut(row, record);
  const stock = ShopProxy.re.getStockName(row);
  view.item.setData(goods);
  view.txtName.text = row.name;
  view.txtName.color = TalentNameOrderColor[goods.order];
  view.imgIcon.skin = isFree ? '' : price.getItemIcon();
  view.txtPrice.text = isFree ? '免费' : MathUtil.brief(price.count);
  view.txtPrice.color = ItemUtils.isCostEnough(row.price) ? ENOUGH : TOO_LITTLE;
  view.txtLimit.visible = !isOpen;
  view.txtLimit.text = row.taskDesc;
  // A locked item shows `txtLimit`, which tells what unlocks it, in place of the stock.
  view.boxMax.visible = isOpen && !!stock && row.amount > 0;
  // With an `amount` of 10 and 3 bought, the text ends in 7/10. It is also built when `boxMax` is
  // hidden, where nobody sees it.
  ToolHtmlText.setHtml(view.htmlMax, `${stock}${row.amount - record.purchaseTimes}/${row.amount}`);
  view.imgSoldOut.visible = soldOut;
  // A sold-out item loses its button and price. A locked one keeps the button in gray, and a tap
  // that reaches `buy` shows what unlocks it.
  button.visible = view.boxPrice.visible = !soldOut;
  button.gray = !isOpen;
  view.imgHas.visible = isOwned(goods);
  return soldOut;
}

/**
 * Talents count as owned if the player has their info, and fragments if the player has the talent
 * they belong to. Other types are never marked as owned.
 */
function isOwned({ type, itemRefId }: ItemVO) {
  if (type === eITEM_TYPE.talent) return !!TalentProxy.re.getTalentInfoVO(itemRefId);
  return type === eITEM_TYPE.talentFragment && ShopProxy.re.hasTalentByFragment(itemRefId);
}
