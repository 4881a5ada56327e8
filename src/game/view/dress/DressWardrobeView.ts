/** Screen of the wardrobe (衣橱): lists all garments of the game. Those that the player owns come first. */
import type { ClothingParentTypeRef } from '../../../core/config/ClothingParentTypeRefMgr';
import { type ClothingRef, ClothingRefMgr } from '../../../core/config/ClothingRefMgr';
import { ItemRefMgr } from '../../../core/config/ItemRefMgr';
import { eItem } from '../../../core/defs/eItem';
import { NotifyName } from '../../../core/defs/NotifyName';
import { Compare } from '../../../core/util/Compare';
import { GameUtil } from '../../../core/util/GameUtil';
import { MathUtil } from '../../../core/util/MathUtil';
import { NodeEvent, type PointerEvent, timer } from '../../../engine';
import type { Reactions } from '../../../framework/Mediator';
import { RPMgr } from '../../../framework/RPMgr';
import { DressWardrobeViewUI } from '../../../gen/ui/ui/dress/DressWardrobeViewUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { DressProxy } from '../../../model/dress/DressProxy';
import { DressUtil } from '../../../model/dress/DressUtil';
import { ItemUtils } from '../../../model/item/ItemUtils';
import { RPPathMgr } from '../../../redpoint/RPPathMgr';
import { BeMgr } from '../../../runtime/be/BeMgr';
import { BeTransVO } from '../../../runtime/be/BeTransVO';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { dressCtrl } from './dressCtrl';
import { DressShopClothItem } from './item/DressShopClothItem';
import { DressSubTypeTabItem } from './item/DressSubTypeTabItem';
import { DressTypeTabItem } from './item/DressTypeTabItem';
import { type ByTab, byTab } from './sub/byTab';

/** ID that stands for all garment types of a tab. */
const ALL = 0;
/** IDs of the tabs that have only one garment type, and so need no choice of types. */
const SINGLE_TYPE_TABS = [1, 4];

/** Height of the row with garment types, in layout pixels. */
const TABS = 66;

/** Garments that the player owns come first. In both groups, garments of higher quality (`order`) come first. */
const inOrder = Compare.start(({ refId }: ClothingRef) => (ItemUtils.getResItemNum(refId) > 0 ? 0 : 1))
  .then(({ refId }) => -(ItemRefMgr.it.getItemRef(refId)?.order ?? 0))
  .then(({ typeRefId }) => typeRefId)
  .then(({ refId }) => -refId)
  .end();

/**
 * Data flows in one direction: garments grouped by tab, then selectType for one tab, then
 * showClothes for one garment type in it. A search only puts a second group in front of the first,
 * and ending it takes that away again. Searches and changes of a garment's level come back in
 * through selectType with the current tab, so counts, types and list are renewed together.
 */
export class DressWardrobeView extends BaseMediator<DressWardrobeViewUI> {
  static override readonly NAME = 'DressWardrobeView';
  override readonly layout = DressWardrobeViewUI;

  /**
   * Garments by tab, built once at the opening. The counts in selectType use it even during a
   * search.
   */
  private totalItemDic: ByTab<ClothingRef> = new Map();
  private types: ClothingParentTypeRef[] = [];
  /** Search result by tab, or null if the player isn't searching. */
  private curItemDic: ByTab<ClothingRef> | null = null;
  /**
   * Index into types, not the ID of a tab.
   */
  private selectedTab = 0;

  override onInitUI() {
    const { view } = this;
    [view.viewRes1, view.viewRes2, view.viewRes3].forEach((counter, index) => {
      counter.dataSource = [eItem.NEEDLEWORK, eItem.CLOTH, eItem.FLARESTAR][index];
    });
    const all = ClothingRefMgr.it.getAllRefs();
    view.txtAllGuage.text = String(DressProxy.re.getOwnedClothesNum());
    view.txtAllTotalGuage.text = `/${all.length}`;
    view.lbClothingNum.text = MathUtil.brief(DressProxy.re.getDressTotal());
    // Base garments appear in no tab, although the total above includes them. So the totals of the
    // tabs can add up to less than that number.
    this.totalItemDic = byTab(all.filter(({ baseClothes }) => !baseClothes));
    // Needs totalItemDic, so it comes after it. Tabs without garments are left out.
    this.types = DressProxy.re.getTypeList().filter(({ refId }) => this.totalItemDic.has(refId));
    view.btnDecompose.on(NodeEvent.Tap, this, this.onDecompose);
    view.btnSearch.on(NodeEvent.Tap, this, this.onSearch);
    this.showTypes();
    timer.frameOnce(3, this, () => RPMgr.setNode(view.btnDecompose, decomposePath()));
  }

  protected override readonly reactions: Reactions = {
    // Selects the tab again instead of redrawing the cells. This also returns to the choice of all
    // types and to the top of the list.
    [NotifyName.CLOTH_LEVEL]: () => this.selectType(this.selectedTab),
    // When the player takes garments apart, the list has to show how many are left.
    [CmdCode.ItemBc]: () => this.view.list.refresh(),
  };

  private showTypes() {
    const { listType } = this.view;
    GameUtil.setSelectableList(
      listType,
      this.types,
      DressTypeTabItem,
      (index: number) => this.selectType(index),
      (index: number) => index === this.selectedTab,
    );
    listType.selectedIndex = 0;
  }

  private selectType(index: number) {
    const { txtTypeName, txtGuage, txtTotalGuage, listType2, list } = this.view;
    const { refId, name } = this.types[index];
    const all = this.totalItemDic.get(refId) ?? [];
    this.selectedTab = index;
    // Sets the first two characters of the name apart. If the name has only one, the second place
    // stays empty.
    txtTypeName.text = `${name[0]}   ${name[1] ?? ''}：`;
    // Both numbers cover the whole tab. A search shortens the list below but not these counts.
    txtGuage.text = String(DressProxy.re.getMyClothes(all).length);
    txtTotalGuage.text = `/${all.length}`;
    // There are three cases: the hits in this tab, nothing if a search has no hits here, and all
    // garments if there is no search. Falling back to all during a search would show garments that
    // don't match.
    const shown = this.curItemDic?.get(refId) ?? (this.curItemDic ? [] : all);
    // The set drops repeated types and keeps the order in which they first occur: garments of
    // types 5, 7, 5 give 0, 5, 7.
    const subTypes = [ALL, ...new Set(shown.map(({ typeRefId }) => typeRefId))];
    GameUtil.setSelectableList(listType2, subTypes, DressSubTypeTabItem, (place: number) =>
      this.showClothes(shown, subTypes[place]),
    );
    listType2.selectedIndex = 0;
    listType2.visible = !SINGLE_TYPE_TABS.includes(refId);
    // Without the row of types, the list moves up into its place. If the row is at 200, the list
    // starts at 266 with it and at 200 without.
    list.top = listType2.y + (listType2.visible ? TABS : 0);
  }

  private showClothes(clothes: readonly ClothingRef[], subType: number) {
    const { list } = this.view;
    // filter returns a new array even for ALL, so sorting leaves the grouped garments as they
    // were.
    const shown = clothes.filter(({ typeRefId }) => subType === ALL || typeRefId === subType).sort(inOrder);
    // This is shared state in the proxy, so it is set again on each fill and before the cells are
    // made.
    DressProxy.re.viewType = DressWardrobeView.NAME;
    GameUtil.setList(list, shown, DressShopClothItem);
    list.scrollBar.value = 0;
  }

  // ---- search, and taking clothes apart

  private onSearch({ target }: PointerEvent) {
    BeMgr.it.bindView('DressSearchView', BeTransVO.create(target));
    // Searches the garments of all tabs, not just the selected one. bind is needed because
    // showFound is called later, from outside this object.
    DressUtil.openDressSearchView(this.showFound.bind(this), [...this.totalItemDic.values()].flat());
  }

  private showFound(words: readonly string[], found: readonly ClothingRef[]) {
    // Groups the hits by tab like the full stock, so that selectType can treat both alike.
    this.curItemDic = byTab(found);
    this.view.viewSearchResult.setData(words.join(' '), () => {
      // Must be null and not an empty map, which would mean a search without hits.
      this.curItemDic = null;
      this.selectType(this.selectedTab);
    });
    // Stays on the current tab, so the list can be empty although other tabs have hits.
    this.selectType(this.selectedTab);
  }

  private onDecompose({ target }: PointerEvent) {
    BeMgr.it.bindView('DressDecomposeView', BeTransVO.create(target));
    DressUtil.openDressDecomposeView();
  }
}

/**
 * A function and not a constant, so that dressCtrl is asked for its path when the badge is set,
 * not while the module loads.
 */
const decomposePath = () => RPPathMgr.p2(dressCtrl.getDressBoxPath(), 'decompose');
