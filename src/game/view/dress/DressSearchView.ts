/** Dialog to search for clothes by style and label, by stars, or by name. Suits can be found by name, too. */
import { type ClothingLabelRef, ClothingLabelRefMgr } from '../../../core/config/ClothingLabelRefMgr';
import type { ClothingRef } from '../../../core/config/ClothingRefMgr';
import { type ClothingStyleRef, ClothingStyleRefMgr } from '../../../core/config/ClothingStyleRefMgr';
import { type ClothingSuitRef, ClothingSuitRefMgr } from '../../../core/config/ClothingSuitRefMgr';
import { ItemRefMgr } from '../../../core/config/ItemRefMgr';
import { Lang } from '../../../core/text/Lang';
import { GameUtil } from '../../../core/util/GameUtil';
import type { CellClass } from '../../../core/util/listBinding';
import { type Callback, type List, NodeEvent, runCallback } from '../../../engine';
import { DressSearchViewUI } from '../../../gen/ui/ui/dress/DressSearchViewUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { UIHelper } from '../../../mg/view/tips/UIHelper';
import { DressUtil } from '../../../model/dress/DressUtil';
import { type SearchCondition, SearchKind, type SearchResult } from '../../../model/dress/SearchCondition';
import { DressLabelItem } from './item/DressLabelItem';
import { DressSearchClothStarItem } from './item/DressSearchClothStarItem';
import { DressSearchKindItem } from './item/DressSearchKindItem';
import { choicesOf, chosenOf, type StarChoice, showStars } from './item/DressSearchStarItem';
import { DressSearchSuitStarItem } from './item/DressSearchSuitStarItem';
import { DressStyleItem } from './item/DressStyleItem';
import { NameSearch } from './sub/NameSearch';

/**
 * Collects a search on one of three tabs and passes the result to the callback of the screen that
 * opened the dialog. Tapping a tab starts its input afresh and stores the tab number, which later
 * decides how `onSearch` searches. The tab buttons, their boxes, the functions that fill them and
 * the search functions are matched by position alone, so these four orders must agree. The dialog
 * closes only after a search with at least one row; otherwise it stays open for another try.
 */
declare global {
  interface ScreenArgs {
    DressSearchView: readonly [
      clothes: readonly ClothingRef[],
      /** Runs when the search has found something. The arguments are the elements of a `SearchResult`. */
      found: Callback,
      /** True if the player can also search for suits. */
      suitsToo?: boolean,
      suits?: readonly ClothingSuitRef[],
    ];
  }
}

/** Maximum number of selected styles, and of selected labels. */
const MOST = 4;
/**
 * Position of the suits entry in `listSearch`. It has to match the order of the two captions in
 * `showNames`.
 */
const SUITS = 1;
/** Y positions of the search by name: below the buttons for clothes and suits, or at the top if these are hidden. */
const [BELOW_KINDS, ALONE] = [100, 36];

/**
 * What a search function returns to `onSearch`. Empty rows make `onSearch` show the tip for no
 * result, while null instead of a `Found` makes it stop without a tip of its own.
 */
type Found = readonly [words: string[], rows: SearchResult[1], conditions: SearchCondition[]];

export class DressSearchView extends BaseMediator<DressSearchViewUI> {
  static override readonly NAME = 'DressSearchView';
  override readonly layout = DressSearchViewUI;

  private tab = 0;
  /**
   * The selected styles and labels, oldest choice first. The tap handlers from `showChoices`
   * change these arrays in place.
   */
  private styles: ClothingStyleRef[] = [];
  private labels: ClothingLabelRef[] = [];
  /**
   * The star choices behind the two star lists. `byStars` reads the chosen ones through
   * `chosenOf`.
   */
  private clothStars: StarChoice[] = [];
  private suitStars: StarChoice[] = [];
  private names!: NameSearch;

  override onInitUI() {
    const { btnSearch, imgSearch } = this.view;
    this.names = new NameSearch(this.view, 'dressSearchHistory');
    for (const [index, button] of this.tabButtons.entries()) button.on(NodeEvent.Tap, this, () => this.showTab(index));
    for (const button of [btnSearch, imgSearch]) button.on(NodeEvent.Tap, this, this.onSearch);
    this.showTab(0);
  }

  private get tabButtons() {
    const { btnStyle, btnStar, btnName } = this.view;
    return [btnStyle, btnStar, btnName];
  }

  // ---- search conditions

  private showTab(tab: number) {
    const { boxStyle, boxStar, boxName } = this.view;
    this.tab = tab;
    for (const [index, button] of this.tabButtons.entries()) button.selected = index === tab;
    for (const [index, box] of [boxStyle, boxStar, boxName].entries()) box.visible = index === tab;
    // Taking a method out of the array loses its `this`, so `call` supplies it again.
    [this.showTags, this.showStars, this.showNames][tab].call(this);
  }

  private showTags() {
    // The new arrays must be in place before `showChoices` runs, because its handlers hold on to
    // the array they are given. Replacing a field later would leave taps changing an array that
    // `byTags` no longer reads.
    this.styles = [];
    this.labels = [];
    showChoices(this.view.list1, ClothingStyleRefMgr.it.getAllRefs(), DressStyleItem, this.styles);
    showChoices(this.view.list2, ClothingLabelRefMgr.it.getAllRefs(), DressLabelItem, this.labels);
  }

  private showStars() {
    this.clothStars = choicesOf(5, 4, 3, 2, 1);
    // Suits have the extra choice 0, which `byStars` uses for garments without a known suit.
    this.suitStars = choicesOf(5, 4, 3, 2, 1, 0);
    showStars(this.view.listClothStar, this.clothStars, DressSearchClothStarItem);
    showStars(this.view.listSuitStar, this.suitStars, DressSearchSuitStarItem);
  }

  private showNames() {
    const { listSearch, boxResult } = this.view;
    const [, , suitsToo] = this.getArgs<'DressSearchView'>();
    GameUtil.setSelectableList(listSearch, [Lang.w169, Lang.p318], DressSearchKindItem);
    listSearch.selectedIndex = 0;
    // The argument is optional, so `!!` turns undefined into false.
    listSearch.visible = !!suitsToo;
    boxResult.y = suitsToo ? BELOW_KINDS : ALONE;
    this.names.begin();
  }

  // ---- searching

  private onSearch() {
    const [clothes, callback] = this.getArgs<'DressSearchView'>();
    const search = [this.byTags, this.byStars, this.byName][this.tab];
    const found = search.call(this, clothes);
    if (!found) return;
    const [words, rows, conditions] = found;
    if (!rows.length) {
      UIHelper.showTips(Lang.languageDress.dressNoSearchResult);
      return;
    }
    const { styles, labels } = this;
    // The selections are passed as copies, so the receiver doesn't share arrays with this dialog.
    const result: SearchResult = [words, rows, this.isForSuits, conditions, [...styles], [...labels]];
    // The six elements of the result become six separate arguments, in the order of
    // `SearchResult`.
    runCallback(callback, ...result);
    this.destroy();
  }

  private get isForSuits() {
    // The list keeps its selected index when another tab is shown, hence the check of the tab. The
    // visibility check covers screens that don't offer suits.
    return this.tab === 2 && this.view.listSearch.visible && this.view.listSearch.selectedIndex === SUITS;
  }

  /**
   * Finds clothes by styles first, then by labels, and records one condition for each kind that
   * was used. Without any choice it shows a tip and returns null.
   */
  private byTags(clothes: readonly ClothingRef[]): Found | null {
    const { styles, labels } = this;
    if (!styles.length && !labels.length) {
      UIHelper.showTips(Lang.languageDress.dressNoSearchKey);
      return null;
    }
    const conditions: SearchCondition[] = [];
    let rows: readonly ClothingRef[] = [];
    if (styles.length) {
      rows = DressUtil.searchClothByStyles(styles, clothes);
      conditions.push({ type: SearchKind.Styles, key: [...styles] });
    }
    if (labels.length) {
      // Labels narrow down the clothes found by style. If `rows` is empty at this point, the
      // labels are looked up in all clothes.
      rows = DressUtil.searchClothByLabels(labels, rows.length ? rows : clothes);
      conditions.push({ type: SearchKind.Labels, key: [...labels] });
    }
    return [[...styles, ...labels].map(({ name }) => name), rows, conditions];
  }

  /**
   * Keeps a garment only if it passes both the garment stars and the suit stars. A filter with no
   * chosen stars lets everything through, so without any choice all clothes are found. With
   * garment stars 5 and 4 and no suit stars, a garment of order 4 stays and one of order 3 goes.
   */
  private byStars(clothes: readonly ClothingRef[]): Found {
    const [stars, suitStars] = [chosenOf(this.clothStars), chosenOf(this.suitStars)];
    const rows = clothes.filter(({ refId, suitRefId }) => {
      const quality = ItemRefMgr.it.getItemRef(refId)?.order;
      const suit = ClothingSuitRefMgr.it.getClothingSuitRefById(suitRefId);
      // A garment without an item entry has no known quality and passes this filter.
      const fits = !stars.length || quality === undefined || stars.includes(quality);
      // Without a suit entry the order counts as 0, so such garments match the choice 0.
      return fits && (!suitStars.length || suitStars.includes(suit?.order ?? 0));
    });
    return [[Lang.p964], rows, [{ type: SearchKind.Words }]];
  }

  /**
   * Looks for the text among suits or clothes, depending on `isForSuits`. Empty text gives null,
   * so the dialog stays open.
   */
  private byName(clothes: readonly ClothingRef[]): Found | null {
    const [, , , suits = []] = this.getArgs<'DressSearchView'>();
    const text = this.names.take();
    if (!text) return null;
    const rows = this.isForSuits
      ? DressUtil.searchSuitClothByKey(text, suits)
      : DressUtil.searchClothByKey(text, clothes);
    return [[text], rows, [{ type: SearchKind.Words }]];
  }
}

/** Fills a list in which a tap selects or deselects an entry. If too many are selected, the first one is deselected. */
function showChoices<Row>(list: List, rows: readonly Row[], cell: CellClass<Row>, chosen: Row[]) {
  const toggle = (index: number) => {
    // Entries are compared by identity, so `rows` must hold the same objects for as long as the
    // list is in use.
    const place = chosen.indexOf(rows[index]);
    // `push` returns the new length: with four entries selected, a fifth gives 5, which is above
    // `MOST`, and `shift` drops the oldest.
    if (place >= 0) chosen.splice(place, 1);
    else if (chosen.push(rows[index]) > MOST) chosen.shift();
  };
  // The last function looks at `chosen` on each call, so it also reflects an entry that was
  // dropped by `shift`.
  GameUtil.setSelectableList(list, rows, cell, toggle, (index: number) => chosen.includes(rows[index]));
}
