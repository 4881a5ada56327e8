/**
 * List entry for a garment. In the wardrobe, a tap opens the garment's details; in a shop, a tap selects the garment.
 */
import type { ClothingRef } from '../../../../core/config/ClothingRefMgr';
import { eItem } from '../../../../core/defs/eItem';
import { Lang } from '../../../../core/text/Lang';
import { GameUtil } from '../../../../core/util/GameUtil';
import { MathUtil } from '../../../../core/util/MathUtil';
import { NodeEvent } from '../../../../engine';
import { RPMgr } from '../../../../framework/RPMgr';
import { DressShopClothItem2UI } from '../../../../gen/ui/ui/dress/item/DressShopClothItem2UI';
import { DressShopItemInfo } from '../../../../model/dress/DressShopItemInfo';
import { DressUtil } from '../../../../model/dress/DressUtil';
import { ItemUtils } from '../../../../model/item/ItemUtils';
import { ShopProxy } from '../../../../model/shop/ShopProxy';
import { PathUtil } from '../../../../runtime/assets/PathUtil';
import { BeMgr } from '../../../../runtime/be/BeMgr';
import { BeTransVO } from '../../../../runtime/be/BeTransVO';
import { DressLabelItem } from './DressLabelItem';
import { DressStyleItem } from './DressStyleItem';

/** Y positions of the row of styles: above the row of the garment's tags (`listLabel`), or alone if it has no tags. */
const [ABOVE, ALONE] = [128, 163];
/** Value of `purchaseAuthority` for garments that need a good rank in the star tower's previous season. */
const LAST_SEASON = 11;

/** Returns true if the player has enough wish cards for a garment that they don't own yet. */
export const canWishFor = ({ cost, refId }: DressShopItemInfo) =>
  cost?.itemRefId === eItem.WISH_CARD && cost.isEnough && !ItemUtils.getResItemNum(refId);

export class DressShopClothItem extends DressShopClothItem2UI {
  override $varName = 'DressShopClothItem2';
  /** Garment whose details open after a tap. Null in a shop, where a tap selects the offer instead. */
  private garment: ClothingRef | null = null;

  constructor() {
    super();
    this.on(NodeEvent.Tap, this, this.onDetails);
  }

  setData(row: ClothingRef | DressShopItemInfo) {
    const isOffer = row instanceof DressShopItemInfo;
    const garment = isOffer ? row.clothesRef : row;
    const owned = ItemUtils.getResItemNum(garment.refId);
    this.garment = isOffer ? null : garment;
    this.lbName.text = garment.name;
    this.imgIcon.skin = PathUtil.getItem(garment.refId);
    this.imgIcon.gray = !isOffer && !owned;
    this.lbCount.text = isOffer ? '' : `${Lang.p317}:${owned}`;
    DressUtil.setStar(this.viewStar, garment, true);
    this.showTags(garment);
    this.boxPrice.visible = this.imgAuditionDesc.visible = false;
    this.lbLock.text = '';
    this.imgHad.visible = isOffer && owned > 0;
    if (isOffer) this.showOffer(row);
  }

  select(selected: boolean) {
    this.imgSelect.visible = selected;
  }

  private showOffer(offer: DressShopItemInfo) {
    const { purchaseAuthority, taskDesc } = offer.shopItemRef;
    const isUnlocked = ShopProxy.re.isItemUnlock(offer.shopItemRef);
    const isForStars = !isUnlocked && purchaseAuthority === LAST_SEASON;
    this.imgPrice.skin = offer.icon;
    this.lbPrice.text = MathUtil.brief(offer.price);
    this.boxPrice.visible = isUnlocked || isForStars;
    this.imgAuditionDesc.visible = isForStars;
    this.labAuditionDesc.text = taskDesc;
    this.lbLock.text = this.boxPrice.visible ? '' : taskDesc;
    RPMgr.setIcon(isUnlocked && canWishFor(offer), this);
  }

  private showTags(garment: ClothingRef) {
    const labels = DressUtil.getLabelList(garment);
    GameUtil.setList(this.listStyle, DressUtil.getStyleRefById(garment.mainStyleRefId), DressStyleItem);
    GameUtil.setList(this.listLabel, labels, DressLabelItem);
    this.listStyle.y = labels.length ? ABOVE : ALONE;
  }

  private onDetails() {
    if (!this.garment) return;
    BeMgr.it.bindView('DressDetailView', BeTransVO.create(this));
    DressUtil.openDressDetailView(this.garment.refId);
  }
}
