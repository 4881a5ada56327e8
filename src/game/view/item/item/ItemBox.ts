/** Square cell that shows an item and a number, used on most screens. A tap opens the dialog about the item. */
import type { ItemRef } from '../../../../core/config/ItemRefMgr';
import { BeVoF4Type } from '../../../../core/defs/BeVoF4Type';
import { eITEM_SHOW_COUNT_TYPE } from '../../../../core/defs/eITEM_SHOW_COUNT_TYPE';
import { eITEM_SHOW_DIALOG_TYPE } from '../../../../core/defs/eITEM_SHOW_DIALOG_TYPE';
import { eITEM_TYPE } from '../../../../core/defs/eITEM_TYPE';
import { MathUtil } from '../../../../core/util/MathUtil';
import { hideOldPictures, type Image, type Node, NodeEvent, type PointerEvent, Skeleton } from '../../../../engine';
import { ItemBoxUI } from '../../../../gen/ui/ui/item/item/ItemBoxUI';
import { Layer } from '../../../../mg/view/common/Layer';
import { ViewMgr } from '../../../../mg/view/common/ViewMgr';
import { ViewTipsHelper } from '../../../../mg/view/tips/ViewTipsHelper';
import { ItemUtils } from '../../../../model/item/ItemUtils';
import type { ItemVO } from '../../../../model/item/ItemVO';
import { AutoAssetMgr } from '../../../../runtime/assets/AutoAssetMgr';
import { GlobalRes } from '../../../../runtime/assets/GlobalRes';
import { PathUtil } from '../../../../runtime/assets/PathUtil';
import { CmdItemType } from '../../../../runtime/net/protocol/enums';
import { ItemPoolSign } from '../../common/item/ItemPoolSign';
import { ItemPoolUtils } from '../../common/item/ItemPoolUtils';
import { ItemBoxAddBg } from './ItemBoxAddBg';

/** Item id that stands for an empty slot. */
const EMPTY_SLOT = -1;
const PLACEHOLDER = 'imgAddBg';
const PRIVILEGE = 'ui/privilege/tq_img_04.png';
const ENOUGH = '#00a11b';
const TOO_FEW = '#eb2f2f';
/** Colour of the outline that keeps green and red numbers readable on a dark background. */
const LIGHT = '#fffaf0';

const fragments: readonly number[] = [eITEM_TYPE.talentFragment, eITEM_TYPE.vehicleFragment, eITEM_TYPE.petFragment];

/** Maximum scale of the number in a small cell. Larger digits would hide the item. */
const LARGEST_COUNT = 1.7;
/**
 * Scale factors below this are ignored when the size of a cell on the screen is computed. They only occur while a
 * screen opens with an animation.
 */
const SMALLEST_CELL = 0.4;

/** Names of the glow animations around valuable items, by quality. */
const glows: Record<number, readonly string[]> = {
  3: ['zi_1'],
  4: ['huang_2', 'huang_1'],
  5: ['hong_2', 'hong_1'],
};
const noGlow: readonly string[] = [];

/** Functions that return how many stars an item has, for each type of item that has stars. */
const starsOf: Record<number, (row: ItemRef) => number> = {
  [eITEM_TYPE.suit]: ({ order }) => order,
  [eITEM_TYPE.clothes]: ({ order }) => order,
  [eITEM_TYPE.vehicle]: ({ star }) => star,
  [eITEM_TYPE.vehicleFragment]: ({ star }) => star,
};

export class ItemBox extends ItemBoxUI {
  override $varName = 'ItemBox';
  $f4 = '';
  readonly extUIName = 'ui/item/item/ItemBoxExt';
  declare imgGive?: Image;

  /** If false, the cell doesn't handle taps, so that its parent can. */
  showTipsEnable = true;
  showItemDialogType = eITEM_SHOW_DIALOG_TYPE.curr;
  /** True if the item's dialog has buttons to use or sell the item. */
  showOperation = false;
  /** If false, the item's dialog doesn't show where to get the item. */
  showObtainChannel = true;
  /** True if a tap shows the item's prices in the cities of the silk road. */
  isSilkRoadItem = false;

  private item: ItemVO | null = null;
  private countType = eITEM_SHOW_COUNT_TYPE.direct;
  private customCountStr = '';
  private showsZero = false;
  private readonly countLook = { color: this.labNum.color, strokeColor: this.labNum.strokeColor };
  private glow = noGlow;

  constructor() {
    super();
    this.on(NodeEvent.Tap, this, this.onClick);
  }

  /** Enlarges the number in small cells, so that it is as large on the screen as in other cells. */
  protected override onStaged(on: boolean) {
    super.onStaged(on);
    if (on) this.labNum.scaleX = this.labNum.scaleY = Math.min(LARGEST_COUNT, 1 / sizeOnScreen(this));
  }

  get vo(): ItemVO | null {
    return this.item;
  }

  /** Shows an item. If there is no item, or its id is -1, the cell shows an empty slot. */
  setData(item: ItemVO | null | undefined) {
    this.item = item ?? null;
    const shown = item && item.itemRefId !== EMPTY_SLOT ? item : null;
    const row = shown?.getItemConfig();
    this.$f4 = shown ? BeVoF4Type.ITEM + shown.itemRefId : '';
    this.imgItemQuality.visible = !!shown;
    this.setItemQuality(row?.order ?? 1);
    this.showPicture(shown?.getItemIcon() ?? '', row?.type === eITEM_TYPE.playerTitle);
    this.imgFragment.visible = !!row && fragments.includes(row.type);
    this.showStars((row && starsOf[row.type]?.(row)) ?? 0);
    this.showTag(shown?.privilege ? PRIVILEGE : '');
    this.showCount();
    void this.showGlow(glows[row?.order ?? 0] ?? noGlow);
    this.showPlaceholder(!shown);
    hideOldPictures(this);
  }

  // ---- pictures in the cell

  /** Sets the quality that the frame shows. It may differ from the item's own quality. */
  setItemQuality(order: number) {
    this.imgItemQuality.skin = PathUtil.getItemQualityBg(order);
  }

  /** Shows the item's picture. If the item is a player's title (称号), the wider `imgTitle` shows it. */
  private showPicture(path: string, isTitle: boolean) {
    const pictures: [Image, string][] = [
      [this.imgItem, isTitle ? '' : path],
      [this.imgTitle, isTitle ? path : ''],
    ];
    for (const [image, skin] of pictures) {
      if (image.skin === skin) continue;
      AutoAssetMgr.it.removerAssetRef(image.skin, image, false);
      image.skin = skin;
    }
  }

  private showStars(count: number) {
    this.imgStar.skin = count > 0 ? `ui/common/newStar_v_0${count}.png` : '';
  }

  /** Shows a picture in a corner of the cell. An empty path removes it. */
  showTag(skin: string) {
    this.imgTag.skin = skin;
  }

  /** Shows or hides a mark for items that the player gets as a free addition. */
  showGive(shown: boolean): this {
    ViewTipsHelper.dealExtUI(this, 'imgGive', shown);
    return this;
  }

  protected showPlaceholder(shown: boolean) {
    if (!shown) return ItemPoolUtils.recoverItem(ItemPoolSign.itemBoxAddBg, PLACEHOLDER, this);
    const placeholder = ItemPoolUtils.createItemByParent(ItemPoolSign.itemBoxAddBg, PLACEHOLDER, this, ItemBoxAddBg);
    this.addChildAt(placeholder, 0);
  }

  private async showGlow(motions: readonly string[]) {
    if (this.glow === motions) return;
    this.glow = motions;
    this.boxEffect.destroyChildren();
    if (!motions.length) return;
    const template = await GlobalRes.it.getAniComplete('itemAni');
    // Meanwhile the cell may show another item, or another call may have added the glow.
    if (!template || this.destroyed || this.glow !== motions || this.boxEffect.children.length) return;
    for (const motion of motions) {
      const figure = this.boxEffect.addChild(new Skeleton(template));
      figure.pos(this.boxEffect.width / 2, this.boxEffect.height / 2);
      figure.play(motion);
    }
  }

  // ---- number in the cell

  set showCountType(type: eITEM_SHOW_COUNT_TYPE) {
    this.countType = type;
    this.showCount();
  }

  /** Sets a text that the cell shows instead of the number, beginning with the next call of `showCount`. */
  setCustomCountStr(text: string) {
    this.countType = eITEM_SHOW_COUNT_TYPE.custom;
    this.customCountStr = text;
  }

  /** Sets whether the cell shows the number if it is 0. */
  setShowCount(shown: boolean) {
    this.showsZero = shown;
  }

  showCount() {
    this.labNum.text = this.countText();
  }

  private countText(): string {
    const { item, countType } = this;
    if (!item || item.itemRefId <= 0) return '';
    if (countType === eITEM_SHOW_COUNT_TYPE.custom) return this.customCountStr;
    Object.assign(this.labNum, this.countLook);
    if (countType === eITEM_SHOW_COUNT_TYPE.direct)
      return item.count || this.showsZero ? MathUtil.brief(item.count) : '';
    const owned = item.getBagCount();
    if (countType === eITEM_SHOW_COUNT_TYPE.bagNum) return MathUtil.brief(owned);
    this.setLabNumColor(owned >= item.count);
    return `${MathUtil.brief(owned)}/${MathUtil.brief(item.count)}`;
  }

  setLabNum(text: string) {
    this.labNum.text = text;
  }

  setLabNumColor(isEnough: boolean) {
    Object.assign(this.labNum, { color: isEnough ? ENOUGH : TOO_FEW, strokeColor: LIGHT });
  }

  setLabNumFontSize(size: number) {
    this.labNum.fontSize = size;
  }

  // ---- taps

  private onClick(event: PointerEvent) {
    const { item } = this;
    if (!this.showTipsEnable || !item) return;
    if (this.isSilkRoadItem) return void ViewMgr.it.pushByName('PriceDialog', { itemId: item.itemRefId });
    if (item.itemRefId <= 0) return;
    event.stopPropagation();
    // For gift codes, no dialog opens here: the code stays hidden until the player reveals it in the bag.
    if (item.itemType === CmdItemType.cdkeyGift) return;
    const { showItemDialogType, showOperation, showObtainChannel } = this;
    ItemUtils.showCustomItemDetail(item, showItemDialogType, showOperation, showObtainChannel, item.fromPage, event);
  }
}

/** Returns how much a cell is enlarged or shrunk by its parents. The scale of the whole screen doesn't count. */
function sizeOnScreen(cell: Node): number {
  let size = 1;
  for (let at: Node | null = cell; at?.parent && !(at.parent instanceof Layer); at = at.parent)
    if (at.scaleX > SMALLEST_CELL) size *= at.scaleX;
  return size;
}
