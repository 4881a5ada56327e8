/** What both lists of suits share: how many she has, the search and its strip, and the way to a suit's page. */
import type { ClothingSuitRef } from '../../../../core/config/ClothingSuitRefMgr';
import { eItem } from '../../../../core/defs/eItem';
import { hearTaps } from '../../../../core/util/listBinding';
import { type Label, type List, type Node, NodeEvent, type Panel, type ProgressBar, Tween } from '../../../../engine';
import { BaseMediator } from '../../../../mg/view/common/BaseMediator';
import { opens } from '../../../../mg/view/common/opens';
import { ViewMgr } from '../../../../mg/view/common/ViewMgr';
import { DressProxy } from '../../../../model/dress/DressProxy';
import type { TitleResInfoItem } from '../../common/item/TitleResInfoItem';
import { DressSuitListItem } from '../item/DressSuitListItem';

interface SuitListUI extends Node {
  viewRes1: TitleResInfoItem;
  viewRes2: TitleResInfoItem;
  viewRes3: TitleResInfoItem;
  barSuit: ProgressBar;
  lbProgress: Label;
  btnAttr: Node;
  btnSearch: Node;
  btnCloseSearch: Node;
  boxSearch: Node;
  panelWord: Panel;
  lbWord: Label;
  list: List;
}

/** Points that a long search moves in a second. */
const SPEED = 100;

/** Where suits are raised, three stand side by side. */
const smallItem = () => Object.assign(new DressSuitListItem(), { scaleX: 0.9, scaleY: 0.9 });

export abstract class SuitListBase<View extends SuitListUI> extends BaseMediator<View> {
  protected found: readonly ClothingSuitRef[] | null = null;

  /** All that can be searched. */
  protected abstract get suits(): readonly ClothingSuitRef[];
  /** Draws the rows anew, from the first on. */
  protected abstract rebuild(): void;
  /** What makes room for the search's strip. */
  protected abstract get underSearch(): Node;

  protected bind() {
    const { viewRes1, viewRes2, viewRes3, btnAttr, btnSearch, btnCloseSearch } = this.view;
    for (const [index, counter] of [viewRes1, viewRes2, viewRes3].entries())
      counter.dataSource = [eItem.NEEDLEWORK, eItem.CLOTH, eItem.FLARESTAR][index];
    opens(btnAttr, 'SuitPropDialog');
    opens(btnSearch, 'SuitSearchDialog', () => [this.showFound.bind(this), this.suits]);
    btnCloseSearch.on(NodeEvent.Tap, this, this.endSearch);
    this.showProgress();
  }

  override onClose() {
    super.onClose();
    Tween.clearAll(this.view.lbWord);
  }

  protected showProgress() {
    const [owned, all] = [DressProxy.re.getAllOwnedSuitNum(), DressProxy.re.getAllSuitNum()];
    this.view.barSuit.value = owned / all;
    this.view.lbProgress.text = `${((owned / all) * 100).toFixed(2)}%`;
  }

  protected showRows(suits: readonly ClothingSuitRef[], isRaising: boolean) {
    const { list } = this.view;
    list.itemRender = isRaising ? smallItem : DressSuitListItem;
    list.renderHandler = (cell: DressSuitListItem, index: number) => cell.update(suits[index], isRaising);
    hearTaps(list, (index, { target }) => {
      if (!suits[index]) return;
      ViewMgr.it.pushFrom(target, 'DressSuitUpgradeView', [suits, index, isRaising, this.mediatorName]);
    });
    list.array = [...suits];
  }

  // ---- the search

  private showFound(words: readonly string[], suits: readonly ClothingSuitRef[]) {
    this.found = suits;
    this.view.boxSearch.visible = true;
    this.underSearch.visible = false;
    this.showWords(words.join(' '));
    this.rebuild();
  }

  private endSearch() {
    this.found = null;
    this.view.boxSearch.visible = false;
    this.underSearch.visible = true;
    Tween.clearAll(this.view.lbWord);
    this.rebuild();
  }

  /** Words that don't fit run through, over and over. */
  private showWords(text: string) {
    const { lbWord, panelWord } = this.view;
    Tween.clearAll(lbWord);
    lbWord.text = text;
    const rest = lbWord.width - panelWord.width;
    lbWord.x = rest > 0 ? 0 : -rest / 2;
    if (rest > 0) Tween.to(lbWord, { x: -rest }, (rest / SPEED) * 1000, { repeat: true });
  }
}
