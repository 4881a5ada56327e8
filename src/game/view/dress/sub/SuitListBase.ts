/** Base class of the two screens that list suits. It shows how many suits the player owns, and contains the search. */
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

/** Layout pixels per second at which a long search text scrolls. */
const SPEED = 100;

/** Smaller list entry, so that three suits fit side by side on the screen where suits are upgraded. */
const smallItem = () => Object.assign(new DressSuitListItem(), { scaleX: 0.9, scaleY: 0.9 });

export abstract class SuitListBase<View extends SuitListUI> extends BaseMediator<View> {
  /** Suits that match the current search, or null if there is no search. */
  protected found: readonly ClothingSuitRef[] | null = null;

  /** Suits that the player can search. */
  protected abstract get suits(): readonly ClothingSuitRef[];
  /** Fills the list again, for example after a search. */
  protected abstract rebuild(): void;
  /** Control that is hidden during a search, because the search text takes its place. */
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

  /** Fills the list with suits. `isRaising` is true on the screen where suits are upgraded. */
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

  // ---- search results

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

  /** Shows the search text. If it is too long for its box, it scrolls in a loop. */
  private showWords(text: string) {
    const { lbWord, panelWord } = this.view;
    Tween.clearAll(lbWord);
    lbWord.text = text;
    const rest = lbWord.width - panelWord.width;
    lbWord.x = rest > 0 ? 0 : -rest / 2;
    if (rest > 0) Tween.to(lbWord, { x: -rest }, (rest / SPEED) * 1000, { repeat: true });
  }
}
