/** Screen where the player makes a suit, piece by piece, in the design workshop (设计工坊). */
import { type ClothingRef, ClothingRefMgr } from '../../../core/config/ClothingRefMgr';
import { ClothingSuitRefMgr } from '../../../core/config/ClothingSuitRefMgr';
import { ClothingTypeRefMgr } from '../../../core/config/ClothingTypeRefMgr';
import { CGuideUid } from '../../../core/defs/CGuideUid';
import { eItem } from '../../../core/defs/eItem';
import { Lang } from '../../../core/text/Lang';
import { GameUtil } from '../../../core/util/GameUtil';
import { meansToPay } from '../../../core/util/meansToPay';
import { StringUtil } from '../../../core/util/StringUtil';
import { NodeEvent, type PointerEvent } from '../../../engine';
import type { Reactions } from '../../../framework/Mediator';
import { RPMgr } from '../../../framework/RPMgr';
import { DesignWorkshopMakeViewUI } from '../../../gen/ui/ui/designWorkshop/DesignWorkshopMakeViewUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { ViewMgr } from '../../../mg/view/common/ViewMgr';
import { UIHelper } from '../../../mg/view/tips/UIHelper';
import { DesignWorkshopProxy } from '../../../model/designWorkshop/DesignWorkshopProxy';
import { type DesignWorkshopMakeRef, DesignWorkshoRefMgr } from '../../../model/designWorkshop/DesignWorkshoRefMgr';
import { DressUtil } from '../../../model/dress/DressUtil';
import { ItemProxy } from '../../../model/item/ItemProxy';
import { ItemUtils } from '../../../model/item/ItemUtils';
import { TalentProxy } from '../../../model/talent/TalentProxy';
import { BeMgr } from '../../../runtime/be/BeMgr';
import { BeTransVO } from '../../../runtime/be/BeTransVO';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { DressLabelItem } from '../dress/item/DressLabelItem';
import { DressStyleRatedItem } from '../dress/item/DressStyleRatedItem';
import { FittingRoom } from '../dress/sub/FittingRoom';
import { DesignWorkshopCostItem } from './item/DesignWorkshopCostItem';
import { DesignWorkshopMakeItem } from './item/DesignWorkshopMakeItem';

/**
 * Lets the player go through the pieces of one suit, try each garment on and make the next one.
 * The selection in the list drives the screen: `selectHandler` calls `showPiece`, which shows the
 * garment, its costs and button, and dresses the avatar. `showProgress` moves the selection to the
 * first piece that isn't made yet, both at the start and after a piece is made. What has been made
 * is read from the proxy each time, so the server's answer only needs to trigger a new drawing.
 * The suit comes from the screen's arguments.
 */
declare global {
  interface ScreenArgs {
    DesignWorkshopMakeView: readonly [suitRefId: number];
  }
}

/** How many of the garment's styles are highlighted, starting with its best one. */
const BEST = 2;

/**
 * A piece names its garment as the first item of its reward. Without any item the result is 0.
 */
const garmentOf = ({ reward }: DesignWorkshopMakeRef) => ItemUtils.design2itemList(reward)[0]?.itemRefId ?? 0;

export class DesignWorkshopMakeView extends BaseMediator<DesignWorkshopMakeViewUI> {
  static override readonly NAME = 'DesignWorkshopMakeView';
  override readonly layout = DesignWorkshopMakeViewUI;

  private pieces: readonly DesignWorkshopMakeRef[] = [];
  private fittingRoom!: FittingRoom;

  private get suitRefId() {
    return this.getArgs<'DesignWorkshopMakeView'>()[0];
  }

  /**
   * Read again on each use and never stored, so it reflects the latest data. It can be undefined,
   * so callers treat a missing suit as having nothing made.
   */
  private get info() {
    return DesignWorkshopProxy.re.getInfoById(this.suitRefId);
  }

  /**
   * Undefined while the selected index points to no piece, for example before the list is filled.
   */
  private get piece(): DesignWorkshopMakeRef | undefined {
    return this.pieces[this.view.list.selectedIndex];
  }

  override onInitUI() {
    const { view } = this;
    const suit = ClothingSuitRefMgr.it.getClothingSuitRefById(this.suitRefId);
    view.viewRes1.dataSource = eItem.DIAMONDS;
    this.fittingRoom = new FittingRoom(view.boxAvatar, view.imgFrame, (clothes) =>
      this.setFemaleBg(clothes, view.getChildIndex(view.boxPage)),
    );
    view.btnMake.on(NodeEvent.Tap, this, this.onMake);
    view.btnPreview.on(NodeEvent.Tap, this, this.onPreview);
    view.lbSuitName.text = suit?.name ?? '';
    view.viewSuitStar.setStar(suit?.star ?? 0);
    // Has to be set before the list gets its data, because `renderHandler` and `piece` look up
    // their entries here by index.
    this.pieces = DesignWorkshoRefMgr.it.getMakeClothesRefs(this.suitRefId);
    view.list.selectEnable = true;
    view.list.itemRender = DesignWorkshopMakeItem;
    view.list.renderHandler = (cell: DesignWorkshopMakeItem, index: number) => {
      cell.setData(garmentOf(this.pieces[index]), !!this.info?.isAlreadyMake(this.pieces[index].refId));
      cell.setSelected(index === view.list.selectedIndex);
    };
    // Set before `showProgress` selects a piece, so that this first selection also fills the rest
    // of the screen.
    view.list.selectHandler = () => this.showPiece();
    view.list.array = [...this.pieces];
    this.showProgress();
  }

  override collectGuideNode() {
    this.setGuideUI(CGuideUid.uid164, this.view.btnMake);
    this.setGuideUI(CGuideUid.uid165, this.view.btnBack);
  }

  /** Shows how many pieces of the suit are made, and selects the next piece. */
  private showProgress() {
    const { list, lbProgress, barProgress } = this.view;
    const made = this.info?.makeRefIds.length ?? 0;
    // The total comes from the suit's own table row, not from `pieces`. If the row is missing it
    // is 0, and the bar below stays empty instead of dividing by zero.
    const all = ClothingSuitRefMgr.it.getClothingSuitRefById(this.suitRefId)?.clothingRefIds.length ?? 0;
    lbProgress.text = `${made}/${all}`;
    barProgress.value = all ? made / all : 0;
    // With the first two of five pieces made, this is 2. When all are made it is -1, and the first
    // piece is selected instead.
    const next = this.pieces.findIndex(({ refId }) => !this.info?.isAlreadyMake(refId));
    list.selectedIndex = Math.max(0, next);
    list.scrollTo(list.selectedIndex);
  }

  // ---- selected piece of the suit

  private showPiece() {
    const { piece } = this;
    const garment = piece && ClothingRefMgr.it.getClothingRefById(garmentOf(piece));
    // A garment is only found if there is a piece, so this check covers both and `piece` is
    // certain to exist below.
    if (!garment) return;
    // Renders the cells again, because only `renderHandler` updates the selection frame and the
    // mark for pieces already made.
    this.view.list.refresh();
    this.showGarment(garment);
    this.showState(piece);
    this.fittingRoom.tryOn(garment);
  }

  private showGarment(garment: ClothingRef) {
    const { lbName, lbType, viewStar, listStyle, listLabel, lbAttrNum1, lbAttrNum2, lbAttrNum3 } = this.view;
    lbName.text = garment.name;
    lbType.text = ClothingTypeRefMgr.it.getClothingTypeRefById(garment.typeRefId)?.name ?? '';
    DressUtil.setStar(viewStar, garment, true);
    const styles = DressUtil.getSortedStyleRatedList(garment);
    GameUtil.setSelectableList(listStyle, styles, DressStyleRatedItem, null, (index: number) => index < BEST);
    // Shows one label at most, and hides the list if the garment has none.
    const labels = DressUtil.getLabelList(garment).slice(0, 1);
    listLabel.visible = labels.length > 0;
    GameUtil.setList(listLabel, labels, DressLabelItem);
    const row = ClothingRefMgr.it.getClothingAttrRef(garment.clothingAttrRefId, 0);
    const values = [row?.operate, row?.minAtk, row?.minHp];
    // Each number is the first entry of its attribute times the talent number: an entry of 12 with
    // a talent number of 3 shows 36. A missing row or entry shows 0.
    for (const [index, label] of [lbAttrNum1, lbAttrNum2, lbAttrNum3].entries())
      label.text = String((values[index]?.[0] ?? 0) * TalentProxy.re.getTalentNum());
  }

  /**
   * Updates only what depends on the player's progress and items. That is why an item change can
   * call it alone, without dressing the avatar again.
   */
  private showState({ refId, cost }: DesignWorkshopMakeRef) {
    const { listCost, imgMade, btnMake, lbLock } = this.view;
    const isMade = !!this.info?.isAlreadyMake(refId);
    const isNext = !!this.info?.isNext(refId);
    const before = DesignWorkshoRefMgr.it.getPreMakeParts(refId);
    GameUtil.setList(listCost, ItemUtils.design2itemList(cost), DesignWorkshopCostItem);
    imgMade.visible = isMade;
    btnMake.visible = isNext;
    // The button is only grey, not disabled, so that a tap still reaches `onMake`, which then says
    // why nothing happens. `onMake` reads `visible` and `gray` back, so both decide whether a
    // request is sent.
    btnMake.gray = !this.info?.isCanMake(refId);
    // The hint names the piece that has to be made before this one. It shows only for a piece that
    // is neither made nor next and that has a predecessor.
    lbLock.visible = !isMade && !isNext && !!before;
    const name = before && ClothingRefMgr.it.getClothingRefById(garmentOf(before))?.name;
    lbLock.html = name ? StringUtil.format(Lang.m221, name) : '';
    RPMgr.setIcon(btnMake.visible && !btnMake.gray, btnMake);
  }

  // ---- buttons

  private onMake({ target }: PointerEvent) {
    const { piece } = this;
    if (!piece || !this.view.btnMake.visible) return;
    if (this.view.btnMake.gray) {
      UIHelper.showTips(Lang.m222);
      return;
    }
    // After a purchase, the next piece is selected at once. A double tap must not pay for that piece, too.
    if (!meansToPay(piece.refId)) return;
    // Uses the piece that was selected at the time of the tap, even if the selection changes
    // before the player confirms.
    const make = () => DesignWorkshopProxy.re.sendDesignWorkShopMakeClothes(piece.refId);
    // A garment the player doesn't own yet is made at once. If they already have it, the
    // confirmation screen receives `make` and nothing is sent here.
    if (!ItemProxy.re.hasItem(garmentOf(piece))) return void make();
    ViewMgr.it.pushFrom(target, 'DressConfirmBuyClothesView', [make, DesignWorkshopMakeView.NAME]);
  }

  private onPreview({ target }: PointerEvent) {
    BeMgr.it.bindView('DressSuitUpgradeView', BeTransVO.create(target));
    DressUtil.openDressSuitDetailView(this.suitRefId, DesignWorkshopMakeView.NAME);
  }

  // ---- notifications

  protected override readonly reactions: Reactions = {
    [CmdCode.DesignWorkShopMakeClothes]: () => {
      // Draws the selected piece directly, so that its new state shows even if the selection
      // doesn't move. Then `showProgress` goes on to the next piece.
      this.showPiece();
      this.showProgress();
    },
    [CmdCode.ItemBc]: (changed) => {
      const { piece } = this;
      // Checks the costs of the piece. `isMaterial` isn't enough, because it returns false for sewing thread.
      const costs = ItemUtils.design2itemList(piece?.cost);
      // Items that aren't part of this piece's cost can't change its button, so they are ignored.
      if (piece && costs.some(({ itemRefId }) => changed.includes(itemRefId))) this.showState(piece);
    },
  };
}
