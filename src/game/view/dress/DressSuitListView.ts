/**
 * Screen that lists all suits (sets of matching garments, 套装图鉴), and how many garments of each suit the player owns.
 */
import { type ClothingSuitRef, ClothingSuitRefMgr } from '../../../core/config/ClothingSuitRefMgr';
import { ClothingSuitTypeRefMgr } from '../../../core/config/ClothingSuitTypeRefMgr';
import { eGetWay } from '../../../core/defs/eGetWay';
import { Lang } from '../../../core/text/Lang';
import { Compare } from '../../../core/util/Compare';
import { GameUtil } from '../../../core/util/GameUtil';
import { MathUtil } from '../../../core/util/MathUtil';
import { NodeEvent, type PointerEvent } from '../../../engine';
import { onAny, type Reactions } from '../../../framework/Mediator';
import { RPMgr } from '../../../framework/RPMgr';
import { DressSuitListViewUI } from '../../../gen/ui/ui/dress/DressSuitListViewUI';
import { DressProxy } from '../../../model/dress/DressProxy';
import { DressSuitUtil } from '../../../model/dress/DressSuitUtil';
import { ItemProxy } from '../../../model/item/ItemProxy';
import { GetWayMgr } from '../../../model/jump/GetWayMgr';
import { RPPathMgr } from '../../../redpoint/RPPathMgr';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { dressCtrl } from './dressCtrl';
import { DressSortItem } from './item/DressSortItem';
import { DressSuitTabItem, type SuitTab } from './item/DressSuitTabItem';
import { SuitListBase } from './sub/SuitListBase';

/**
 * Lists the suits of the selected tab, filtered by whether they are complete and sorted by the
 * chosen rule. The tabs, the sort menu, the two filter boxes and the notifications about new
 * garments all lead to showSuits. It prefers a search result, if there is one, and otherwise
 * computes the rows again from the current tab, sort and ticks. Nothing caches the rows, so a
 * change of state must be followed by a call of showSuits.
 */
const ownedOf = ({ clothingRefIds }: ClothingSuitRef) => clothingRefIds.filter((id) => ItemProxy.re.hasItem(id)).length;
/**
 * Share of the suit's garments that the player owns, from 0 to 1. With 3 of 4 it is 0.75, which
 * ranks above 4 of 8 although the count is smaller.
 */
const completion = (suit: ClothingSuitRef) => ownedOf(suit) / suit.clothingRefIds.length;

/**
 * Lower keys come first, so a negated key gives descending order. The field sort is an index into
 * this table, and the first entry is the default.
 */
const sorts: readonly (readonly [name: string, key: (suit: ClothingSuitRef) => number])[] = [
  ['星级从高到低', ({ star }) => -star],
  ['星级从低到高', ({ star }) => star],
  ['收集从多到少', (suit) => -completion(suit)],
  ['收集从少到多', completion],
];

const rewardPath = (typeId: number) => RPPathMgr.p3(dressCtrl.getSuitPath(), 'Reward', typeId);

export class DressSuitListView extends SuitListBase<DressSuitListViewUI> {
  static override readonly NAME = 'DressSuitListView';
  override readonly layout = DressSuitListViewUI;

  private tabs: SuitTab[] = [];
  /**
   * Index into tabs, not the ID of a suit type. sorted looks up the ID.
   */
  private tab = 0;
  private sort = 0;

  protected get suits() {
    return ClothingSuitRefMgr.it.getAllRefs();
  }

  protected get underSearch() {
    return this.view.boxFilter;
  }

  override onInitUI() {
    const { view } = this;
    this.bind();
    view.lbScore.text = MathUtil.brief(DressProxy.re.getDreamScore() + DressProxy.re.getDreamStageScore());
    // Each box toggles only its own tick. The visibility of the tick is the filter's only state,
    // and sorted reads it from there. Both ticks can be on, and with both off the list is empty
    // unless a search result is shown.
    for (const [box, tick] of [
      [view.boxComplete, view.imgComplete],
      [view.boxIncomplete, view.imgIncomplete],
    ])
      box.on(NodeEvent.Tap, this, () => {
        tick.visible = !tick.visible;
        this.showSuits();
      });
    this.bindSort();
    RPMgr.setNode(view.btnUpgrade, dressCtrl.getUpgradePath());
    view.btnUpgrade.on(NodeEvent.Tap, this, (event: PointerEvent) =>
      GetWayMgr.it.pushMediatorOfId(eGetWay.SuitUpgrade, DressSuitListView.NAME, event),
    );
    this.rebuild();
  }

  // ---- menu that sorts the suits

  private bindSort() {
    const { view } = this;
    const names = sorts.map(([name]) => name);
    // Puts the first name into the label, which matches the initial sort of 0.
    [view.lbSort.text] = names;
    // A tap elsewhere on the screen closes the menu.
    view.on(NodeEvent.Tap, this, () => {
      view.boxSort.visible = false;
    });
    view.btnSort.on(NodeEvent.Tap, this, (event: PointerEvent) => {
      // Without this, the tap would go on to the handler of the whole view, which would hide the
      // menu right after the next line has opened it.
      event.stopPropagation();
      view.boxSort.visible = !view.boxSort.visible;
    });
    const choose = (index: number) => {
      this.sort = index;
      view.lbSort.text = names[index];
      this.showSuits();
    };
    GameUtil.setSelectableList(view.listSort, names, DressSortItem, choose, (index: number) => index === this.sort);
  }

  // ---- tabs and list of suits

  protected rebuild() {
    const { listTab } = this.view;
    const all = { typeId: 0, name: Lang.w201, owned: DressProxy.re.getAllOwnedSuitNum(), all: this.suits.length };
    // During a search only the tab for all suits remains, because showSuits then ignores the type
    // of the tab.
    const types = this.found ? [] : ClothingSuitTypeRefMgr.it.getAllRefs();
    this.tabs = [
      all,
      ...types.map(({ refId, name }) => {
        const suits = DressProxy.re.getSuitTypeRefs(refId);
        return { typeId: refId, name, owned: DressProxy.re.getOwnedSuitNum(refId), all: suits.length };
      }),
    ];
    const choose = (index: number) => {
      this.tab = index;
      this.showSuits();
    };
    const mark = (cell: DressSuitTabItem) => RPMgr.setNode(cell, rewardPath(cell.typeId));
    GameUtil.setSelectableList(listTab, this.tabs, DressSuitTabItem, choose, null, mark);
    // Goes back to the first tab, since the tabs have just been replaced and an old index could
    // mean another type or none.
    listTab.selectedIndex = 0;
  }

  private showSuits() {
    // An empty search result must stay an empty list. That is why this uses ?? and falls back to
    // sorted only if there is no result at all.
    this.showRows(this.found ?? this.sorted(), false);
    // The rows may be others now, so the old scroll position would mean nothing.
    this.view.list.scrollBar.value = 0;
  }

  private sorted() {
    const { imgComplete, imgIncomplete } = this.view;
    // Falls back to 0, which stands for all suits, if the index has no tab.
    const typeId = this.tabs[this.tab]?.typeId ?? 0;
    const suits = typeId ? DressProxy.re.getSuitTypeRefs(typeId) : [...this.suits];
    const isShown = (suit: ClothingSuitRef) =>
      (ownedOf(suit) === suit.clothingRefIds.length ? imgComplete : imgIncomplete).visible;
    // Suits for which hasRP holds come first under every sort. The chosen key only decides the
    // order within the two groups.
    const inOrder = Compare.start((suit: ClothingSuitRef) => (DressSuitUtil.hasRP(suit) ? -1 : 1))
      .then(sorts[this.sort][1])
      .end();
    // filter returns a new array, so sorting doesn't disturb the array that the proxy handed out.
    return suits.filter(isShown).sort(inOrder);
  }

  // ---- notifications

  protected override readonly reactions: Reactions = {
    ...onAny([CmdCode.SuitLevelUp, CmdCode.SuitStageUp, CmdCode.SuitLevelInfo], () => this.view.list.refresh()),
    ...onAny([CmdCode.NewClothingBc, CmdCode.ClothingSuitActiveBc, CmdCode.ClothingSuitReward], () => {
      // New garments can move a suit from incomplete to complete and change its place, so the rows
      // are computed again. For the level and stage notifications above, redrawing the cells is
      // enough.
      this.showProgress();
      this.showSuits();
    }),
  };
}
