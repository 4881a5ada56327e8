/** A garment's page: what it looks like, what it is good for and where to get it; new garments are presented by it. */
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
      /** Of a draw: the garments whose pages came before this one, and all that were drawn. */
      earlier?: readonly number[],
      drawn?: readonly { itemRefId: number }[],
    ];
  }
}

type Args = ScreenArgs['DressDetailView'];

const GAINED = '17huodefuzhuang';
const DRAWN_PRIORITY = 3;
const SUIT_PRIORITY = 2;
/** Sources in sight; more of them scroll. */
const SOURCES = 3;
const SOURCE = 92;
const GAP = 20;
const BELOW = 44;
const BUTTON = 72;
/** Styles that stand out. */
const BEST = 2;

export class DressDetailView extends BaseMediator<DressDetailViewUI> {
  static override readonly NAME = 'DressDetailView';
  override readonly layout = DressDetailViewUI;

  private garment: ClothingRef | null = null;
  private mode = DressViewType.Normal;
  /** Of every page that was shown here. */
  private closers: Callback[] = [];
  private isSkipped = false;
  private level: DressDetailLevelItem1UI | DressDetailLevelItem2UI | null = null;

  override onInitUI() {
    this.view.btnNext.on(NodeEvent.Tap, this, this.destroy);
    this.view.btnSkip.on(NodeEvent.Tap, this, this.onSkip);
    this.show();
  }

  /** A source of the garment may lead to another one. */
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
    // Not at once: it doesn't stand yet.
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

  /** The sources, and below them the ways on. */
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

  /** Only several pages can be skipped. */
  private isTenDraw() {
    if (this.mode === DressViewType.WishTree) return WishTreeProxy.re.lastCostType === WishTreeCostType.TenSummon;
    return LimitLotteryProxy.re.lastCostType === DynamicLotteryTimes.TEN_TIMES;
  }

  // ---- what it adds

  /** One panel for what she has, another for what she lacks. */
  private showLevel() {
    const { boxLevel } = this.view;
    boxLevel.destroyChildren();
    this.level = this.owned ? new DressDetailLevelItem1UI() : new DressDetailLevelItem2UI();
    boxLevel.addChild(this.level);
    boxLevel.height = this.level.height;
    boxLevel.visible = true;
    // Plain clothes lend no strength.
    if (this.showValues() === 0) boxLevel.visible = false;
  }

  /** Answers the sum, where there are values. */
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
      // Its level may come in later than the garment.
      const hasLevel = !!DressProxy.re.getClothAttrInfo(garment.refId);
      this.view.lbClothingNum.text = MathUtil.brief(DressProxy.re.getOneClothingArrScore(garment, hasLevel));
      this.view.txtCount.text = `${Lang.p322}:${this.owned}`;
    },
  };

  // ---- leaving

  /**
   * Drops the other pages of the draw; suits that it began are still presented. One of whose pieces an earlier page
   * showed has waited for the last piece, and so for these.
   */
  private onSkip({ target }: PointerEvent) {
    const [, , , earlier = [], drawn = []] = this.getArgs<'DressDetailView'>();
    this.isSkipped = true;
    DialogViewManager.ins().clearDialog(DRAWN_PRIORITY);
    const begun = new Set<number>();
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
    // Of several new pieces of a suit, the last one presents it.
    if (suitId && !DialogViewManager.ins().isWaiting(DressDetailView.NAME, comesAgain)) presentSuit(garment.refId);
  }
}

/** The suit of a garment that she has just got for the first time, or 0. */
function beginsSuit(clothingRefId: number): number {
  const suitId = ClothingRefMgr.it.getClothingRefById(clothingRefId)?.suitRefId ?? 0;
  return ItemUtils.getResItemNum(clothingRefId) <= 1 ? suitId : 0;
}

function presentSuit(clothingRefId: number) {
  const garment = ClothingRefMgr.it.getClothingRefById(clothingRefId);
  if (garment) DialogViewManager.ins().pushWithPriority(SUIT_PRIORITY, 'DressClothingSuitDialog', garment);
}
