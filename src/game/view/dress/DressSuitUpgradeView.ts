/** Screen of a suit: a character wears it, and a panel below shows its bonuses, garments and upgrades. */
import { type ClothingSuitRef, ClothingSuitRefMgr } from '../../../core/config/ClothingSuitRefMgr';
import { Lang } from '../../../core/text/Lang';
import { GameUtil } from '../../../core/util/GameUtil';
import { type Node, NodeEvent, type PointerEvent, Tween } from '../../../engine';
import { onAny, type Reactions } from '../../../framework/Mediator';
import { RPMgr } from '../../../framework/RPMgr';
import { DressSuitUpgradeViewUI } from '../../../gen/ui/ui/dress/DressSuitUpgradeViewUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { UIHelper } from '../../../mg/view/tips/UIHelper';
import { DressHelper } from '../../../model/dress/DressHelper';
import type { DressModelBox } from '../../../model/dress/DressModelBox';
import { DressProxy } from '../../../model/dress/DressProxy';
import { DressSuitUtil } from '../../../model/dress/DressSuitUtil';
import { isSameLook } from '../../../model/dress/looks';
import { ItemProxy } from '../../../model/item/ItemProxy';
import { ItemUtils } from '../../../model/item/ItemUtils';
import { ItemVO } from '../../../model/item/ItemVO';
import { isOnlyCoins } from '../../../model/item/isOnlyCoins';
import { RPPathMgr } from '../../../redpoint/RPPathMgr';
import { BeMgr } from '../../../runtime/be/BeMgr';
import { BeTransVO } from '../../../runtime/be/BeTransVO';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { CommonTagBtn5 } from '../common/item/CommonTagBtn5';
import { dressCtrl } from './dressCtrl';

/**
 * Shows one suit at a time out of a list that the opener passes in. begin takes over the
 * arguments, then showSuit draws all that depends on the suit, slide moves the panel and chooseTab
 * picks its page. Notifications call showSuit again for the same suit, so it must be able to run
 * at any time and in either state of the panel. The steps share index, tab and isOpen, and
 * isDressing keeps the player from moving on while clothes load.
 */
declare global {
  interface ScreenArgs {
    DressSuitUpgradeView: readonly [
      suits: readonly ClothingSuitRef[],
      index: number,
      /** True if the screen opens with the tab that raises the suit's level. */
      isRaising?: boolean,
      from?: unknown,
      /** X position of the close button. */
      closeX?: unknown,
    ];
  }
}

/** Distance of the panel from the lower edge of the screen. Most of the closed panel is outside the screen. */
const [CLOSED, OPEN] = [-919, 3];
const SLIDE = 250;
/** Margins of the character's box. Above the open panel, only the character's head and chest are visible. */
const FIGURE = { closed: { top: 230, bottom: 130 }, open: { top: 20, bottom: 340 } };
/**
 * Positions of the tabs, which must match the order of titles in showTabs and of pages in
 * chooseTab. From LEVEL on, a tab needs a suit that the player owns. STAGE is last, so it can be
 * left out without moving the others.
 */
const [OVERVIEW, , LEVEL, STAGE] = [0, 1, 2, 3];

export class DressSuitUpgradeView extends BaseMediator<DressSuitUpgradeViewUI> {
  static override readonly NAME: string = 'DressSuitUpgradeView';
  override readonly layout = DressSuitUpgradeViewUI;

  private suits: readonly ClothingSuitRef[] = [];
  private index = 0;
  private tab = OVERVIEW;
  private isOpen = false;
  /**
   * True from the start of a change of clothes until its callback.
   */
  private isDressing = false;
  /**
   * Null until the first character is ready. After that, the same model is kept and only its
   * clothes change.
   */
  private model: DressModelBox | null = null;
  /** Garments that the character wears. */
  private worn: readonly number[] = [];
  /**
   * Badges that placeMarks has set, kept so that clearMarks can remove exactly these.
   */
  private marks: [node: Node, path: string][] = [];

  /**
   * Undefined if the list is empty or the index lies outside it, so callers check it first. A
   * subclass can supply the suit from elsewhere.
   */
  protected get suit(): ClothingSuitRef | undefined {
    return this.suits[this.index];
  }

  private get isOwned() {
    return !!this.suit && DressProxy.re.isGetSuit(this.suit.refId);
  }

  override onInitUI() {
    const { btnNext, btnPrev, boxClick, btnGo, img, boxTop } = this.view;
    this.fitItemsTopHeight = [boxTop];
    btnNext.on(NodeEvent.Tap, this, () => this.step(1));
    btnPrev.on(NodeEvent.Tap, this, () => this.step(-1));
    boxClick.on(NodeEvent.Tap, this, () => this.slide(!this.isOpen));
    btnGo.on(NodeEvent.Tap, this, this.onSources);
    img.on(NodeEvent.Tap, this, this.onReward);
    // The taps are bound above and not in begin, because begin runs again on each reopening and
    // would bind them twice.
    this.begin();
  }

  /** Runs if a link opens this screen for another suit while it is open already. */
  override onReopen() {
    this.begin();
  }

  protected begin() {
    const [suits, index, isRaising, , closeX] = this.getArgs<'DressSuitUpgradeView'>();
    // Copies the list, so that the index keeps pointing to the same suit even if the opener
    // changes its array later.
    this.suits = [...suits];
    this.index = index;
    if (typeof closeX === 'number') this.view.btnClose.x = closeX;
    // Comes before chooseTab, which refreshes the list of tabs that showSuit fills.
    this.showSuit();
    this.slide(!!isRaising);
    // If the player doesn't own the suit, chooseTab refuses LEVEL with a tip and keeps the tab
    // that was selected.
    this.chooseTab(isRaising ? LEVEL : OVERVIEW);
  }

  override finalClose() {
    // Makes the next dress create a new model instead of changing the one from the closed view.
    this.model = null;
  }

  // ---- selected suit

  private step(by: number) {
    // Ignores taps while clothes load, so that a second change can't start before the first one is
    // done.
    if (this.isDressing) return;
    // With 3 suits the index stays within 0 to 2, so a step past the end shows the same suit
    // again.
    this.index = GameUtil.clamp(this.index + by, 0, this.suits.length - 1);
    this.showSuit();
    // Runs after showSuit, when isOwned and canStage already refer to the new suit. The upgrade
    // tabs stay selected only if both hold.
    if (this.tab >= LEVEL && !(this.isOwned && this.canStage)) this.chooseTab(OVERVIEW);
  }

  private get canStage() {
    return !!this.suit && ClothingSuitRefMgr.it.canStage(this.suit.refId);
  }

  private showSuit() {
    const { suit, view } = this;
    if (!suit) return;
    this.showArrows();
    this.showHeader(suit);
    this.showReward(suit);
    this.dress(suit.clothingRefIds);
    view.subAttr.update(suit);
    this.update(suit);
    this.showTabs();
    // Comes after showTabs, because some of the badges sit on the cells of the tabs.
    this.placeMarks(suit);
  }

  private update(suit: ClothingSuitRef) {
    const { subPart, subLv, subStage } = this.view;
    subPart.update(suit);
    subLv.update(suit);
    if (this.canStage) subStage.update(suit);
    // slide shows this page only at the moment of opening, so a redraw while the panel is open has
    // to do it here.
    if (this.isOpen && this.canStage) subStage.show();
  }

  protected showHeader({ star, name, clothingRefIds, acessDesc }: ClothingSuitRef) {
    const { imgStar, lbName, lbCount, lbDesc } = this.view;
    const owned = clothingRefIds.filter((id) => ItemProxy.re.hasItem(id)).length;
    // The number of stars is part of the file name: 5 stars load newStar_h_05.png.
    imgStar.skin = `ui/common/newStar_h_0${star}.png`;
    lbName.text = name;
    lbCount.text = `（${owned}/${clothingRefIds.length}）`;
    lbDesc.text = acessDesc;
  }

  private showReward(suit: ClothingSuitRef) {
    const { boxReward, img, lbReward } = this.view;
    // Only the first item of the reward is shown, and the box is hidden if there is none.
    const [reward] = ItemUtils.design2itemList(suit.reward);
    // Visible until the player owns the suit, and after that only while hasRP holds, the same
    // condition on which onReward sends its request.
    boxReward.visible = !!reward && (!this.isOwned || DressSuitUtil.hasRP(suit));
    if (!reward) return;
    img.skin = reward.getItemIcon();
    lbReward.text = `x${reward.count}`;
  }

  /**
   * Puts clothes on the character and calls ready once they are on, or at once if the character
   * wears them already. If the screen closes in the meantime, ready isn't called.
   */
  protected dress(clothes: readonly number[], ready?: () => void) {
    const { boxAvatar, imgLoading } = this.view;
    // Doesn't load the same clothes again after each change in the bag. Otherwise, the character would flicker.
    if (this.model && !this.isDressing && isSameLook(clothes, this.worn)) return ready?.();
    // Keeps its own copy, so that the next comparison is with what was really put on, even if the
    // caller's array has changed.
    const worn = [...clothes];
    this.worn = worn;
    this.isDressing = true;
    imgLoading.visible = true;
    this.setFemaleBg(worn, this.view.getChildIndex(boxAvatar));
    const done = () => {
      // Loading can end after the screen has closed, and then its nodes must be left alone.
      if (this._isClose) return;
      this.isDressing = false;
      imgLoading.visible = false;
      ready?.();
    };
    if (this.model) DressHelper.setModelClothes(this.model, worn, done);
    else
      DressHelper.putModelWithClothes(boxAvatar, worn, (model: DressModelBox) => {
        // Must be stored before done runs. Otherwise, a call of dress from ready would find no
        // model and create a second one.
        this.model = model;
        done();
      });
  }

  /**
   * Both arrows are hidden while the panel is open, and at the ends of the list. With a single
   * suit, neither is ever visible.
   */
  private showArrows() {
    const { btnPrev, btnNext } = this.view;
    btnPrev.visible = !this.isOpen && this.index > 0;
    btnNext.visible = !this.isOpen && this.index < this.suits.length - 1;
  }

  // ---- panel and its tabs

  private slide(isOpen: boolean) {
    const { boxPanel, boxAvatar, boxHeader, lbPanel, imgArrow, listTab, subPart, subLv, subStage } = this.view;
    this.isOpen = isOpen;
    boxHeader.visible = !isOpen;
    // The suit's name is the title of the open panel. If the panel is closed or there is no suit,
    // the general title is used.
    lbPanel.text = (isOpen && this.suit?.name) || '套装培养';
    // Stops a slide that is still running, so that a quick second tap reverses the movement from
    // its current position.
    Tween.clearAll(boxAvatar);
    Tween.to(boxAvatar, isOpen ? FIGURE.open : FIGURE.closed, SLIDE, { ease: 'quadOut' });
    Tween.clearAll(boxPanel);
    // Hides the tabs while the panel is closed. Otherwise, they would be visible at the lower edge of some phones.
    const showTabs = () => {
      listTab.visible = isOpen;
    };
    // When opening, the tabs must be there before the panel moves. When closing, they are hidden
    // only by the callback at the end.
    if (isOpen) showTabs();
    Tween.to(boxPanel, { bottom: isOpen ? OPEN : CLOSED }, SLIDE, { ease: 'quadOut', complete: showTabs });
    imgArrow.rotation = isOpen ? 180 : 0;
    this.showArrows();
    if (!isOpen) return;
    for (const page of [subPart, subLv]) page.show();
    if (this.canStage) subStage.show();
  }

  private showTabs() {
    const { listTab } = this.view;
    // There are four tabs if the suit has stages, and three otherwise.
    const titles = [Lang.w203, Lang.w204, Lang.w205, ...(this.canStage ? [Lang.w206] : [])];
    const isSelected = (index: number) => index === this.tab;
    const choose = (index: number) => this.chooseTab(index);
    GameUtil.setSelectableList(listTab, titles, CommonTagBtn5, choose, isSelected, (cell: Node, index: number) => {
      // Grey is only a hint. The tab can still be tapped, and chooseTab then explains the refusal
      // with a tip.
      cell.gray = index >= LEVEL && !this.isOwned;
    });
    // Filling the list has made it visible. Hides it again if the panel is closed.
    listTab.visible = this.isOpen;
  }

  private chooseTab(tab: number) {
    const { subAttr, subPart, subLv, subStage, listTab } = this.view;
    // A refused tab leaves this.tab unchanged. The rest still runs, so the page and the highlight
    // stay with the old tab.
    if (tab >= LEVEL && !this.isOwned) UIHelper.showTips(Lang.w219);
    else if (tab !== STAGE || this.canStage) this.tab = tab;
    // Shows the page whose position equals the tab and hides the other three.
    for (const [index, page] of [subAttr, subPart, subLv, subStage].entries()) page.visible = index === this.tab;
    listTab.refresh();
  }

  // ---- badges

  private clearMarks() {
    // splice(0) empties the list and returns its entries in one step, so no badge is removed
    // twice.
    for (const [node, path] of this.marks.splice(0)) RPMgr.removeNode(path, false, node);
  }

  private placeMarks(suit: ClothingSuitRef) {
    const { img, subLv, subStage, listTab, boxClick } = this.view;
    const { suitTypeRefId: type, refId } = suit;
    const rise = (what: string) => RPPathMgr.p4(dressCtrl.getUpgradePath(), type, refId, what);
    // Must come first. Otherwise, the buttons would still carry the badges of the suit shown
    // before.
    this.clearMarks();
    const tab = (index: number) => listTab.getCell(index);
    const marks: [Node | null, string][] = [
      [img, RPPathMgr.p4(dressCtrl.getSuitPath(), 'Reward', type, refId)],
      [subLv.btn, rise('lv')],
      [tab(LEVEL), rise('lv')],
      [subStage.btn, rise('stage')],
      [tab(STAGE), rise('stage')],
    ];
    for (const [node, path] of marks) {
      // A tab may have no cell, such as the one for stages if the suit has none.
      if (!node) continue;
      RPMgr.setNode(node, path);
      this.marks.push([node, path]);
    }
    // This mark depends directly on hasRP1 and not on a path, so it isn't in marks. Each call sets
    // it again from the current state.
    RPMgr.setIcon(DressSuitUtil.hasRP1(suit), boxClick, null, { right: 30, top: 20 });
  }

  // ---- notifications and taps

  protected override readonly reactions: Reactions = {
    ...onAny([CmdCode.SuitLevelUp, CmdCode.SuitStageUp, CmdCode.SuitLevelInfo, CmdCode.ClothingSuitReward], () =>
      this.showSuit(),
    ),
    // Ignores changes of coins: they happen all the time, and upgrades of suits don't cost coins.
    [CmdCode.ItemBc]: (changed) => isOnlyCoins(changed) || this.showSuit(),
  };

  /**
   * Shows how to get the item that stands for the whole suit, not its single garments.
   */
  protected onSources(event: PointerEvent) {
    if (!this.suit) return;
    BeMgr.it.bindView('ItemInfoDialog', BeTransVO.create(event.target));
    UIHelper.showItemGetWay(new ItemVO(this.suit.itemId, 1), DressSuitUpgradeView.NAME);
  }

  private onReward() {
    const { suit } = this;
    if (!suit) return;
    if (!DressSuitUtil.hasRP(suit)) {
      UIHelper.showTips(Lang.w218);
      return;
    }
    // Changes nothing on the screen yet. The ClothingSuitReward notification leads to showSuit,
    // which then decides whether the box stays.
    DressProxy.re.requestClothingSuitReward(suit.refId);
  }
}
