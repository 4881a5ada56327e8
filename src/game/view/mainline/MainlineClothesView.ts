/** Screen with the suits that the story's stages give piece by piece. A character wears the selected suit. */
import { type ClothingSuitRef, ClothingSuitRefMgr } from '../../../core/config/ClothingSuitRefMgr';
import { GameUtil } from '../../../core/util/GameUtil';
import { NodeEvent, type PointerEvent } from '../../../engine';
import { MainlineClothesViewUI } from '../../../gen/ui/ui/mainline/MainlineClothesViewUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { UIHelper } from '../../../mg/view/tips/UIHelper';
import { DressHelper } from '../../../model/dress/DressHelper';
import type { DressModelBox } from '../../../model/dress/DressModelBox';
import { DressUtil } from '../../../model/dress/DressUtil';
import { MainlineRewardClothesRefMgr } from '../../../model/mainline/config/MainlineRewardClothesRefMgr';
import { BeMgr } from '../../../runtime/be/BeMgr';
import { BeTransVO } from '../../../runtime/be/BeTransVO';
import { MainlineClothesPartItem } from './item/MainlineClothesPartItem';
import { collectedOf, MainlineClothesSuitItem, type SuitTab } from './item/MainlineClothesSuitItem';

declare global {
  interface ScreenArgs {
    /**
     * Id of the suit that the player is collecting, then the ids of its collected pieces. Null selects the first suit.
     */
    MainlineClothesView: readonly number[] | null;
  }
}

/** How many locked suits are listed after the others. */
const AHEAD = 2;

export class MainlineClothesView extends BaseMediator<MainlineClothesViewUI> {
  static override readonly NAME = 'MainlineClothesView';
  override readonly layout = MainlineClothesViewUI;

  /**
   * One entry per listed suit, in the table's order, so an index means the same suit in `tabs`, in
   * `listSuit` and in the full suit list. `partIds` is empty if the table returns nothing for a
   * suit.
   */
  private tabs: SuitTab[] = [];
  /**
   * Stays -1 until `select` succeeds, so that no cell is drawn as selected and `showDetail` finds
   * no tab.
   */
  private index = -1;
  private model: DressModelBox | null = null;
  /**
   * True from the start of `dress` until its callback. Meanwhile `onTab` ignores taps on unlocked
   * suits. Without this, a second tap before the first model arrives would find `model` still null
   * and put another model into the box.
   */
  private isDressing = false;

  override onInitUI() {
    const { listSuit, infoImg } = this.view;
    infoImg.on(NodeEvent.Tap, this, this.showDetail);
    listSuit.itemRender = MainlineClothesSuitItem;
    listSuit.renderHandler = (cell: MainlineClothesSuitItem, index: number) => {
      cell.setData(this.tabs[index]);
      cell.selected(index === this.index);
      cell.clickHandler = () => this.onTab(cell, index);
    };
    this._updateUI();
  }

  private _updateUI() {
    const table = MainlineRewardClothesRefMgr.it;
    const suits = table.getAllClothes();
    const isAhead = (suitId: number) => table.getIsLockBySuitid(suitId);
    // The third locked suit, which is the first one to hide. With suits 11 to 15, of which 13, 14
    // and 15 are locked, this is 15, and 11 to 14 are listed. With fewer than three locked suits
    // it is undefined, and the whole table is listed.
    const last = suits.filter(isAhead)[AHEAD];
    const shown = last === undefined ? suits : suits.slice(0, suits.indexOf(last));
    this.tabs = shown.map((suitId) => ({ suitId, partIds: table.getPartIdsStatusBySuitId(suitId) ?? [] }));
    const at = suits.indexOf(this.getArgs<'MainlineClothesView'>()?.[0] ?? 0);
    // If the suit being collected is still locked, the one before it is selected. An unknown id or
    // null arguments give -1, which selects the first suit.
    const selected = at <= 0 ? 0 : isAhead(suits[at]) ? at - 1 : at;
    this.view.listSuit.array = this.tabs;
    this.select(selected);
    this.view.listSuit.scrollTo(Math.max(0, at - 1));
  }

  private onTab(cell: MainlineClothesSuitItem, index: number) {
    if (cell.getLockStr()) UIHelper.showTips(cell.getLockStr());
    else if (!this.isDressing) this.select(index);
  }

  private select(index: number) {
    const tab = this.tabs[index];
    const suit = tab && ClothingSuitRefMgr.it.getClothingSuitRefById(tab.suitId);
    // Leaves the previous selection untouched if the index is outside the list or the suit has no
    // config row.
    if (!suit) return;
    const { txtName, imgStar, txtCount, txtTotal, listPart, listSuit } = this.view;
    // Must be set before `refresh`, because the render handler compares each cell's index with it
    // to mark the selected one.
    this.index = index;
    listSuit.refresh();
    this.dress(suit);
    txtName.text = suit.name;
    imgStar.skin = `ui/common/newStar_v_0${suit.star}.png`;
    GameUtil.setList(listPart, [...tab.partIds], MainlineClothesPartItem);
    const [collected, total] = [
      collectedOf(tab),
      MainlineRewardClothesRefMgr.it.getAllPartsBySuitid(tab.suitId).length,
    ];
    txtCount.text = String(collected);
    txtCount.color = collected === total ? '#46b446' : '#f12121';
    txtTotal.text = `/${total}`;
  }

  private dress({ clothingRefIds }: ClothingSuitRef) {
    this.isDressing = true;
    this.setFemaleBg(clothingRefIds, this.view.getChildIndex(this.view.boxPage));
    const dressed = (model: DressModelBox) => {
      // The clothes can finish loading after the screen has closed. Storing the model then would
      // bring back the reference that `finalClose` drops.
      if (this._isClose) return;
      this.isDressing = false;
      this.model = model;
    };
    // The first suit creates the model. Later suits only change the clothes on that same model.
    const { model } = this;
    if (model) DressHelper.setModelClothes(model, clothingRefIds, () => dressed(model));
    else DressHelper.putModelWithClothes(this.view.boxModel, clothingRefIds, dressed);
  }

  private showDetail({ target }: PointerEvent) {
    const tab = this.tabs[this.index];
    if (!tab) return;
    BeMgr.it.bindView('DressSuitUpgradeView', BeTransVO.create(target));
    DressUtil.openDressSuitDetailView(tab.suitId, MainlineClothesView.NAME);
  }

  override finalClose() {
    this.model = null;
    this.tabs = [];
  }
}
