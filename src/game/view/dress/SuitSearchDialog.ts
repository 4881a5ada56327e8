/** Finds suits by stars and stages, or by name. */
import type { ClothingSuitRef } from '../../../core/config/ClothingSuitRefMgr';
import { Lang } from '../../../core/text/Lang';
import { GameUtil } from '../../../core/util/GameUtil';
import { StringUtil } from '../../../core/util/StringUtil';
import { type Callback, type Image, type Label, NodeEvent, runCallback } from '../../../engine';
import { SuitSearchDialogUI } from '../../../gen/ui/ui/dress/SuitSearchDialogUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { UIHelper } from '../../../mg/view/tips/UIHelper';
import { DressUtil } from '../../../model/dress/DressUtil';
import { SearchHistory } from '../../../model/dress/SearchHistory';
import { SuitProxy } from '../../../model/dress/SuitProxy';
import { DressSearchHistoryItem } from './item/DressSearchHistoryItem';
import { choicesOf, chosenOf, type StarChoice, showStars } from './item/DressSearchStarItem';
import { DressSearchSuitStageItem } from './item/DressSearchSuitStageItem';
import { DressSearchSuitStarItem } from './item/DressSearchSuitStarItem';

declare global {
  interface ScreenArgs {
    /** Runs with the words of the search and the suits that it found. */
    SuitSearchDialog: readonly [found: Callback, suits: readonly ClothingSuitRef[]];
  }
}

type Found = readonly [words: string[], suits: readonly ClothingSuitRef[]];

const NAMES = 1;

export class SuitSearchDialog extends BaseMediator<SuitSearchDialogUI> {
  static override readonly NAME = 'SuitSearchDialog';

  private tab = 0;
  private stars: StarChoice[] = [];
  private stages: StarChoice[] = [];
  private readonly history = new SearchHistory('SuitSearchHistory');

  override init() {
    this.toDialog();
    this.setViewComponent(new SuitSearchDialogUI());
  }

  override onInitUI() {
    const { btnStar, btnName, btnSearch, imgSearch } = this.view;
    for (const [index, button] of [btnStar, btnName].entries())
      button.on(NodeEvent.Tap, this, () => this.showTab(index));
    for (const button of [btnSearch, imgSearch]) button.on(NodeEvent.Tap, this, this.onSearch);
    this.showTab(0);
  }

  private showTab(tab: number) {
    const { btnStar, btnName, boxStar, boxName, listStar, listStage, txtSearchKey } = this.view;
    this.tab = tab;
    for (const [index, button] of [btnStar, btnName].entries()) {
      const isOn = index === tab;
      (button.getChildByName<Image>('img') as Image).skin = `ui/common/com_btn_tap_p_0${isOn ? 2 : 1}.png`;
      (button.getChildByName<Label>('lbl') as Label).color = isOn ? '#fff3d6' : '#5a3a22';
    }
    boxStar.visible = tab !== NAMES;
    boxName.visible = tab === NAMES;
    if (tab === NAMES) {
      txtSearchKey.text = '';
      return this.showHistory();
    }
    this.stars = choicesOf(6, 5, 4, 3, 2, 1);
    this.stages = choicesOf(5, 4, 3, 2, 1, 0);
    showStars(listStar, this.stars, DressSearchSuitStarItem);
    showStars(listStage, this.stages, DressSearchSuitStageItem);
  }

  private showHistory() {
    const { txtSearchKey, listName } = this.view;
    const { texts } = this.history;
    GameUtil.setSelectableList(listName, texts, DressSearchHistoryItem, (index: number) => {
      txtSearchKey.text = texts[index];
    });
  }

  private onSearch() {
    const [callback, suits] = this.getArgs<ScreenArgs['SuitSearchDialog']>();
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
    const text = this.view.txtSearchKey.text.trim();
    if (!text) {
      UIHelper.showTips(Lang.languageDress.dressNoSearchContent);
      return null;
    }
    this.history.add(text);
    this.showHistory();
    return [[text], DressUtil.searchSuitClothByKey(text, suits)];
  }

  private byGrade(suits: readonly ClothingSuitRef[]): Found {
    const [stars, stages] = [chosenOf(this.stars), chosenOf(this.stages)];
    const words = [
      ...stars.map((star) => StringUtil.format(Lang.p961, star)),
      ...stages.map((stage) => StringUtil.format(Lang.hx51, stage)),
    ];
    const fits = ({ refId, star }: ClothingSuitRef) =>
      stars.includes(star) || stages.includes(SuitProxy.re.getInfo(refId).stage);
    return [words, suits.filter(fits)];
  }
}
