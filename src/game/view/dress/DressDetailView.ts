/**
 * Screen that shows one garment: its styles, its bonuses, and where players get it. It also opens by itself for new
 * garments.
 */
import { type ClothingRef, ClothingRefMgr } from '../../../core/config/ClothingRefMgr';
import { ClothingSuitRefMgr } from '../../../core/config/ClothingSuitRefMgr';
import { ClothingTypeRefMgr } from '../../../core/config/ClothingTypeRefMgr';
import { ItemRefMgr } from '../../../core/config/ItemRefMgr';
import { CGuideUid } from '../../../core/defs/CGuideUid';
import { NotifyName } from '../../../core/defs/NotifyName';
import { Lang } from '../../../core/text/Lang';
import { GameUtil } from '../../../core/util/GameUtil';
import { MathUtil } from '../../../core/util/MathUtil';
import { type Callback, NodeEvent, type PointerEvent, runCallback } from '../../../engine';
import { EventCenter } from '../../../framework/EventCenter';
import type { Reactions } from '../../../framework/Mediator';
import { DressDetailViewUI } from '../../../gen/ui/ui/dress/DressDetailViewUI';
import { DressDetailLevelItem1UI } from '../../../gen/ui/ui/dress/item/DressDetailLevelItem1UI';
import { DressDetailLevelItem2UI } from '../../../gen/ui/ui/dress/item/DressDetailLevelItem2UI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { DialogViewManager } from '../../../mg/view/common/DialogViewManager';
import { DressHelper } from '../../../model/dress/DressHelper';
import { DressProxy } from '../../../model/dress/DressProxy';
import { DressUtil } from '../../../model/dress/DressUtil';
import { DressViewType } from '../../../model/dress/DressViewType';
import { ItemUtils } from '../../../model/item/ItemUtils';
import { LimitLotteryProxy } from '../../../model/limitLottery/LimitLotteryProxy';
import { ShopProxy } from '../../../model/shop/ShopProxy';
import { TalentProxy } from '../../../model/talent/TalentProxy';
import { WishTreeProxy } from '../../../model/wishTree/WishTreeProxy';
import { MusicManager } from '../../../runtime/assets/MusicManager';
import { BeMgr } from '../../../runtime/be/BeMgr';
import { BeTransVO } from '../../../runtime/be/BeTransVO';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { DynamicLotteryTimes, WishTreeCostType } from '../../../runtime/net/protocol/enums';
import { GetWayItem } from '../common/item/GetWayItem';
import { DressLabelItem } from './item/DressLabelItem';
import type { DressStarItem } from './item/DressStarItem';
import { DressStyleRatedItem } from './item/DressStyleRatedItem';

declare global {
  interface ScreenArgs {
    DressDetailView: readonly [
      clothingRefId: number,
      mode: DressViewType,
      closed?: Callback | null,
      /** Only for prize draws: garments that were drawn before this one. */
      earlier?: readonly number[],
      /** Only for prize draws: all garments that were drawn. */
      drawn?: readonly { itemRefId: number }[],
    ];
  }
}

type Args = ScreenArgs['DressDetailView'];

const GAINED = '17huodefuzhuang';
const DRAWN_PRIORITY = 3;
const SUIT_PRIORITY = 2;
/**
 * Number of entries that are visible in the list of places where players get the garment. If there are more, the list
 * scrolls.
 */
const SOURCES = 3;
const SOURCE = 92;
const GAP = 20;
const BELOW = 44;
const BUTTON = 72;
/** How many of the garment's styles are highlighted: only the best ones. */
const BEST = 2;

export class DressDetailView extends BaseMediator<DressDetailViewUI> {
  static override readonly NAME = 'DressDetailView';
  override readonly layout = DressDetailViewUI;

  private garment: ClothingRef | null = null;
  private mode = DressViewType.Normal;
  /** Callbacks for all garments that this screen has shown. They run when it closes. */
  private closers: Callback[] = [];
  private isSkipped = false;
  private level: DressDetailLevelItem1UI | DressDetailLevelItem2UI | null = null;

  override onInitUI() {
    this.view.btnNext.on(NodeEvent.Tap, this, this.destroy);
    this.view.btnSkip.on(NodeEvent.Tap, this, this.onSkip);
    this.show();
  }

  /** Runs if the player follows a link from this garment to another one. */
  override onReopen() {
    this.leaveGarment();
    this.show();
  }

  override collectGuideNode() {
    const { btnNext, btnClose } = this.view;
    this.setGuideUI(CGuideUid.uid32, () => (btnNext.visible ? btnNext : btnClose));
  }

  private show() {
    const [clothingRefId, mode, closed] = this.getArgs<'DressDetailView'>();
    this.mode = mode;
    this.isSkipped = false;
    if (closed) this.closers.push(closed);
    ShopProxy.re.setShopDetailItemId(clothingRefId);
    this.garment = ClothingRefMgr.it.getClothingRefById(clothingRefId);
    // If the garment is unknown, closes the screen as soon as it has opened.
    if (!this.garment) return this.autoClose(0);
    this.showGarment(this.garment);
    this.showStyles(this.garment);
    this.showLevel();
    this.arrange(this.garment);
    if (mode !== DressViewType.Normal) MusicManager.ins().playSound(GAINED);
  }

  private showGarment(garment: ClothingRef) {
    const { txtName, txtCount, txtDesc, lblType, viewStar, imgRank, lbClothingNum, boxClothes, txtSuitName } =
      this.view;
    const suit = garment.suitRefId && ClothingSuitRefMgr.it.getClothingSuitRefById(garment.suitRefId);
    txtName.text = garment.name;
    txtCount.text = `${Lang.p322}:${this.owned}`;
    txtDesc.text = ItemRefMgr.it.getItemRef(garment.refId)?.desc ?? '';
    lblType.text = ClothingTypeRefMgr.it.getClothingTypeRefById(garment.typeRefId)?.name ?? '';
    DressUtil.setStar(viewStar as DressStarItem, garment);
    imgRank.skin = DressUtil.getRankImageSkin(DressUtil.getClothesRank(garment));
    lbClothingNum.text = MathUtil.brief(DressProxy.re.getOneClothingArrScore(garment, false));
    DressHelper.putClothes(garment.refId, boxClothes);
    txtSuitName.visible = !!suit;
    txtSuitName.text = suit ? `${Lang.p318}:${suit.name}` : '';
    txtDesc.y = txtSuitName.y + (suit ? txtSuitName.height + 6 : 0);
  }

  private showStyles(garment: ClothingRef) {
    const { listStyle, listLabel } = this.view;
    const isBest = (index: number) => index < BEST;
    GameUtil.setSelectableList(
      listStyle,
      DressUtil.getSortedStyleRatedList(garment),
      DressStyleRatedItem,
      null,
      isBest,
    );
    GameUtil.setList(listLabel, DressUtil.getLabelList(garment), DressLabelItem);
  }

  private get owned() {
    return this.garment ? ItemUtils.getResItemNum(this.garment.refId) : 0;
  }

  /** Positions the list of places where players get the garment, and the buttons below this list. */
  private arrange({ refId }: ClothingRef) {
    const { boxLevel, boxWay, list, boxWishTree, btnNext } = this.view;
    const isDraw = this.mode === DressViewType.WishTree || this.mode === DressViewType.LimitLottery;
    const sources = isDraw ? [] : (ItemRefMgr.it.getItemRef(refId)?.obtainMethod ?? []);
    let bottom = boxLevel.y + (boxLevel.visible ? boxLevel.height + GAP : 0);
    boxWay.visible = sources.length > 0;
    if (boxWay.visible) {
      GameUtil.setList(list, sources, GetWayItem);
      list.height = Math.min(sources.length, SOURCES + 0.5) * SOURCE;
      boxWay.y = bottom;
      bottom += list.y + list.height + GAP;
    }
    boxWishTree.visible = isDraw && this.isTenDraw();
    btnNext.visible = this.mode !== DressViewType.Normal;
    btnNext.centerX = boxWishTree.visible ? BUTTON * 2 : 0;
    if (btnNext.visible) bottom += BUTTON;
    this.view.height = bottom + BELOW - (btnNext.visible ? 0 : GAP);
  }

  /** Returns true if ten prizes were drawn at once. Only then can the player skip the remaining garments. */
  private isTenDraw() {
    if (this.mode === DressViewType.WishTree) return WishTreeProxy.re.lastCostType === WishTreeCostType.TenSummon;
    return LimitLotteryProxy.re.lastCostType === DynamicLotteryTimes.TEN_TIMES;
  }

  // ---- bonuses

  /** Shows the garment's bonuses. The panel looks different if the player owns the garment. */
  private showLevel() {
    const { boxLevel } = this.view;
    boxLevel.destroyChildren();
    this.level = this.owned ? new DressDetailLevelItem1UI() : new DressDetailLevelItem2UI();
    boxLevel.addChild(this.level);
    boxLevel.height = this.level.height;
    boxLevel.visible = true;
    // Hides the panel for plain clothes, because they have no bonuses.
    if (this.showValues() === 0) boxLevel.visible = false;
  }

  /** Shows the garment's bonuses. Returns their sum, or undefined if they aren't known. */
  private showValues(): number | undefined {
    const { garment, level } = this;
    if (!garment || !level) return undefined;
    const isOwned = level instanceof DressDetailLevelItem1UI;
    const levelNumber = isOwned ? DressProxy.re.getClothAttrInfo(garment.refId)?.level : 0;
    if (levelNumber === undefined) return undefined;
    const row = ClothingRefMgr.it.getClothingAttrRef(garment.clothingAttrRefId, levelNumber);
    if (!row) return undefined;
    const times = isOwned ? 1 : TalentProxy.re.getTalentNum();
    const labels = isOwned
      ? [level.lbAttrOpeNumber1, level.lbAttrAtkNumber1, level.lbAttrHpNumber1]
      : [level.lbOpe, level.lbAtk, level.lbHp];
    const values = [row.operate[0], row.minAtk[0], row.minHp[0]];
    for (const [index, value] of values.entries()) labels[index].text = String(value * times);
    return values.reduce((sum, value) => sum + value, 0);
  }

  protected override readonly reactions: Reactions = {
    [NotifyName.CLOTH_LEVEL]: () => this.garment && this.showValues(),
    [CmdCode.ItemBc]: () => {
      const { garment } = this;
      if (!garment) return;
      // The server may send the garment's level later than the garment.
      const hasLevel = !!DressProxy.re.getClothAttrInfo(garment.refId);
      this.view.lbClothingNum.text = MathUtil.brief(DressProxy.re.getOneClothingArrScore(garment, hasLevel));
      this.view.txtCount.text = `${Lang.p322}:${this.owned}`;
    },
  };

  // ---- skipping garments and closing the screen

  /** Skips the remaining garments of a prize draw, but still shows the suits to which they belong. */
  private onSkip({ target }: PointerEvent) {
    const [, , , earlier = [], drawn = []] = this.getArgs<'DressDetailView'>();
    this.isSkipped = true;
    DialogViewManager.ins().clearDialog(DRAWN_PRIORITY);
    const begun = new Set<number>();
    // Starts with the current garment, because the player has already seen the earlier garments.
    for (const { itemRefId } of drawn.slice(earlier.length)) {
      const suitId = beginsSuit(itemRefId);
      if (!suitId || begun.has(suitId)) continue;
      begun.add(suitId);
      BeMgr.it.bindView('DressClothingSuitDialog', BeTransVO.create(target));
      presentSuit(itemRefId);
    }
    this.destroy();
    EventCenter.event(NotifyName.Wish_Skip_Reward);
  }

  override onClose() {
    super.onClose();
    for (const closed of this.closers.splice(0)) runCallback(closed);
    this.leaveGarment();
    EventCenter.eventAll(NotifyName.DIALOG_CLOSE, DressDetailView.NAME);
    ShopProxy.re.setShopDetailItemId(0);
  }

  private leaveGarment() {
    const { garment } = this;
    this.garment = null;
    if (!garment || this.mode === DressViewType.Normal || this.isSkipped) return;
    const suitId = beginsSuit(garment.refId);
    const comesAgain = ([next]: Args) => beginsSuit(next) === suitId;
    // If the player gets several garments of one suit, the suit is shown after the last of them.
    if (suitId && !DialogViewManager.ins().isWaiting(DressDetailView.NAME, comesAgain)) presentSuit(garment.refId);
  }
}

/** Returns the ID of the garment's suit if the player has just got their first copy of this garment, otherwise 0. */
function beginsSuit(clothingRefId: number): number {
  const suitId = ClothingRefMgr.it.getClothingRefById(clothingRefId)?.suitRefId ?? 0;
  return ItemUtils.getResItemNum(clothingRefId) <= 1 ? suitId : 0;
}

function presentSuit(clothingRefId: number) {
  const garment = ClothingRefMgr.it.getClothingRefById(clothingRefId);
  if (garment) DialogViewManager.ins().pushWithPriority(SUIT_PRIORITY, 'DressClothingSuitDialog', garment);
}
