/** Dialog that sorts the list of furniture for a room, and filters it by furniture suits (matching sets). */
import { eFnId } from '../../../../core/defs/eFnId';
import { Lang } from '../../../../core/text/Lang';
import { GameUtil } from '../../../../core/util/GameUtil';
import { type Box, type Callback, type Image, type Label, NodeEvent, runCallback } from '../../../../engine';
import { ManorFilterViewUI } from '../../../../gen/ui/ui/manor/ManorFilterViewUI';
import { BaseMediator } from '../../../../mg/view/common/BaseMediator';
import { ManorRefMgr } from '../../../../model/manor/config/ManorRefMgr';
import { ManorFilterName, type ManorFilterType } from '../../../../model/manor/ManorEnum';
import { ManorFilterItem } from './item/ManorFilterItem';

/**
 * Works on its own copy of the sort order and suit ids, taken from the arguments whenever the
 * dialog opens. Both tabs share one list, which `draw` fills with either sort orders or suits.
 * Taps change only the local fields, and the result reaches the caller in `onClose`, so there is
 * no separate way to cancel.
 */
declare global {
  interface ScreenArgs {
    /**
     * When the dialog closes, `chosen` gets the sort order and the ids of the chosen furniture suits (matching sets).
     */
    ManorFilterView: readonly [sort: ManorFilterType, suitIds: readonly number[], chosen: Callback];
  }
}

const SUITS = 1;
/**
 * Indexed by tab. On the suit tab the list starts 82 pixels lower, where `viewAll` is shown as
 * well.
 */
const listTops = [189, 271];
const [SELECTED, PLAIN] = ['#fff3d6', '#5a3a22'];

export class ManorFilterView extends BaseMediator<ManorFilterViewUI> {
  static override readonly NAME = 'ManorFilterView';
  static override readonly fnId = eFnId.manor;
  override readonly layout = ManorFilterViewUI;

  private tab = 0;
  private sort: ManorFilterType = 0;
  private suitIds: number[] = [];

  private get suits() {
    return ManorRefMgr.it.getFurnitureSuitRefs();
  }

  private get tabs() {
    return [this.view.tab0, this.view.tab1];
  }

  override onInitUI() {
    for (const [index, tab] of this.tabs.entries()) tab.on(NodeEvent.Tap, this, () => this.showTab(index));
    this.view.viewAll.setData(Lang.p585);
    this.view.viewAll.on(NodeEvent.Tap, this, this.onAll);
    this.onReopen();
  }

  override onReopen() {
    const [sort, suitIds] = this.getArgs<'ManorFilterView'>();
    this.sort = sort;
    // The copy keeps the caller's array independent of the choices made here.
    this.suitIds = [...suitIds];
    this.showTab(0);
  }

  override onClose() {
    const [, , chosen] = this.getArgs<'ManorFilterView'>();
    runCallback(chosen, this.sort, this.suitIds);
    super.onClose();
  }

  private showTab(tab: number) {
    this.tab = tab;
    for (const [index, box] of this.tabs.entries()) paintTab(box, index === tab);
    const { list, viewAll } = this.view;
    list.y = listTops[tab];
    viewAll.visible = tab === SUITS;
    this.draw();
  }

  /**
   * Comparing lengths is enough only while `suitIds` holds existing suits without duplicates. If
   * there are no suits, this is true.
   */
  private get hasAll() {
    return this.suitIds.length >= this.suits.length;
  }

  private draw() {
    const { list, viewAll } = this.view;
    viewAll.select(this.hasAll);
    if (this.tab === SUITS) {
      const isChosen = (index: number) => this.suitIds.includes(this.suits[index].refId);
      GameUtil.setSelectableList(list, this.suits, ManorFilterItem, (index: number) => this.toggle(index), isChosen);
    } else {
      const isChosen = (index: number) => index === this.sort;
      GameUtil.setSelectableList(
        list,
        ManorFilterName,
        ManorFilterItem,
        (index: number) => {
          // The row index itself is the sort order, so the entries of `ManorFilterName` have to
          // follow the values of `ManorFilterType`.
          this.sort = index;
        },
        isChosen,
      );
    }
  }

  /**
   * Filtering doubles as the test: if nothing was removed, the suit wasn't chosen yet and is
   * appended. From [3, 5], toggling 5 gives [3], and toggling 7 gives [3, 5, 7].
   */
  private toggle(index: number) {
    const { refId } = this.suits[index];
    const others = this.suitIds.filter((id) => id !== refId);
    this.suitIds = others.length < this.suitIds.length ? others : [...others, refId];
    this.view.viewAll.select(this.hasAll);
  }

  /**
   * A partial choice becomes a full one; only a full choice is cleared. Many rows can change at
   * once, so the whole list is drawn again.
   */
  private onAll() {
    this.suitIds = this.hasAll ? [] : this.suits.map(({ refId }) => refId);
    this.draw();
  }
}

function paintTab(tab: Box, isSelected: boolean) {
  const [picture, label] = [tab.getChildByName<Image>('select'), tab.getChildByName<Label>('label')];
  if (picture) picture.visible = isSelected;
  if (label) label.color = isSelected ? SELECTED : PLAIN;
}
