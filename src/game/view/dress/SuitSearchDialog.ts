/** Dialog to search for suits by name, or by stars and upgrade steps (阶). */
import type { ClothingSuitRef } from '../../../core/config/ClothingSuitRefMgr';
import { Lang } from '../../../core/text/Lang';
import { StringUtil } from '../../../core/util/StringUtil';
import { type Callback, NodeEvent, runCallback } from '../../../engine';
import { SuitSearchDialogUI } from '../../../gen/ui/ui/dress/SuitSearchDialogUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { UIHelper } from '../../../mg/view/tips/UIHelper';
import { DressUtil } from '../../../model/dress/DressUtil';
import { SuitProxy } from '../../../model/dress/SuitProxy';
import { choicesOf, chosenOf, type StarChoice, showStars } from './item/DressSearchStarItem';
import { DressSearchSuitStageItem } from './item/DressSearchSuitStageItem';
import { DressSearchSuitStarItem } from './item/DressSearchSuitStarItem';
import { NameSearch } from './sub/NameSearch';

/**
 * Filters the suits that the opener passes in and hands the matches back through the opener's
 * callback. `showTab` decides which of two searches is active: by name, or by stars and stages.
 * `onSearch` reads that choice, runs the matching filter and handles both kinds of failure: no
 * name text ends the search quietly, and an empty result shows a tip. In both cases the dialog
 * stays open. With a match, the dialog closes before the callback runs.
 */
declare global {
  interface ScreenArgs {
    /** `found` is called with the search words and the matching suits. `suits` are the suits to search. */
    SuitSearchDialog: readonly [found: Callback, suits: readonly ClothingSuitRef[]];
  }
}

/**
 * `onSearch` spreads this tuple into the callback, so its order is the order of the callback's
 * arguments.
 */
type Found = readonly [words: string[], suits: readonly ClothingSuitRef[]];

/**
 * Position of `btnName` in the button arrays of `onInitUI` and `showTab`. Both arrays must keep
 * the same order, or a tap would open the wrong tab.
 */
const NAMES = 1;

export class SuitSearchDialog extends BaseMediator<SuitSearchDialogUI> {
  static override readonly NAME = 'SuitSearchDialog';
  override readonly layout = SuitSearchDialogUI;

  private tab = 0;
  private stars: StarChoice[] = [];
  private stages: StarChoice[] = [];
  private names!: NameSearch;

  override onInitUI() {
    const { btnStar, btnName, btnSearch, imgSearch } = this.view;
    this.names = new NameSearch(this.view, 'SuitSearchHistory');
    for (const [index, button] of [btnStar, btnName].entries())
      button.on(NodeEvent.Tap, this, () => this.showTab(index));
    for (const button of [btnSearch, imgSearch]) button.on(NodeEvent.Tap, this, this.onSearch);
    this.showTab(0);
  }

  private showTab(tab: number) {
    const { btnStar, btnName, boxStar, boxName, listStar, listStage } = this.view;
    this.tab = tab;
    for (const [index, button] of [btnStar, btnName].entries()) button.selected = index === tab;
    boxStar.visible = tab !== NAMES;
    boxName.visible = tab === NAMES;
    // The name tab needs no star choices, so the lists below are left as they are until the other
    // tab is shown again.
    if (tab === NAMES) return this.names.begin();
    // Both lists of choices are replaced whenever this tab is shown, so earlier selections don't
    // survive a switch of tabs. Stages go down to 0, but stars end at 1.
    this.stars = choicesOf(6, 5, 4, 3, 2, 1);
    this.stages = choicesOf(5, 4, 3, 2, 1, 0);
    showStars(listStar, this.stars, DressSearchSuitStarItem);
    showStars(listStage, this.stages, DressSearchSuitStageItem);
  }

  private onSearch() {
    const [callback, suits] = this.getArgs<'SuitSearchDialog'>();
    const found = this.tab === NAMES ? this.byName(suits) : this.byGrade(suits);
    if (!found) return;
    if (!found[1].length) {
      UIHelper.showTips(Lang.languageDress.dressNoSearchResult);
      return;
    }
    this.destroy();
    runCallback(callback, ...found);
  }

  private byName(suits: readonly ClothingSuitRef[]): Found | null {
    const text = this.names.take();
    return text ? [[text], DressUtil.searchSuitClothByKey(text, suits)] : null;
  }

  private byGrade(suits: readonly ClothingSuitRef[]): Found {
    const [stars, stages] = [chosenOf(this.stars), chosenOf(this.stages)];
    const words = [
      ...stars.map((star) => StringUtil.format(Lang.p961, star)),
      ...stages.map((stage) => StringUtil.format(Lang.hx51, stage)),
    ];
    // One match is enough. With 6 stars and stage 3 chosen, a 6-star suit at stage 0 fits, and so
    // does a 2-star suit at stage 3. If both lists are empty, nothing fits and `onSearch` shows
    // its tip.
    const fits = ({ refId, star }: ClothingSuitRef) =>
      stars.includes(star) || stages.includes(SuitProxy.re.getInfo(refId).stage);
    return [words, suits.filter(fits)];
  }
}
