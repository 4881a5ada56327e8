/**
 * Panel inside a shop's screen. The player chooses a furniture slot in the room, then buys and places furniture for it.
 */
import { NotifyName } from '../../../core/defs/NotifyName';
import { Lang } from '../../../core/text/Lang';
import { hearTaps } from '../../../core/util/listBinding';
import { StringUtil } from '../../../core/util/StringUtil';
import { type Node, NodeEvent, Tween, timer } from '../../../engine';
import { onAny, type Reactions } from '../../../framework/Mediator';
import { RPMgr } from '../../../framework/RPMgr';
import { IndustryDecoratePanelUI } from '../../../gen/ui/ui/building/IndustryDecoratePanelUI';
import { IndustryTypeTabItemUI } from '../../../gen/ui/ui/building/item/IndustryTypeTabItemUI';
import { SMediator } from '../../../mg/view/common/SMediator';
import { UIHelper } from '../../../mg/view/tips/UIHelper';
import { ViewTipsHelper } from '../../../mg/view/tips/ViewTipsHelper';
import { BuildingProxy } from '../../../model/building/BuildingProxy';
import {
  type FurnitureRef,
  type FurnitureSlotRef,
  IndustryRefMgr,
} from '../../../model/building/config/IndustryRefMgr';
import { IndustryProxy } from '../../../model/building/IndustryProxy';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { CommonTagBtn3 } from '../common/item/CommonTagBtn3';
import { buildingCtrl } from './buildingCtrl';
import { IndustryDecorateItem } from './item/IndustryDecorateItem';

/**
 * Fills three lists that depend on each other: slots, types of furniture, and the furniture
 * itself. The panel only stores the shop and slot ids in `dataSource`, and the script does the
 * work: `flush` leads through `openOn` to `selectSlot`, then `selectKind`, then `markPreview`.
 * Each step needs the choice made by the one before. Server commands enter this chain again at
 * `selectSlot`, and a preview enters it at `markPreview`. The chosen slot is written back to
 * `dataSource`, so a later flush returns to it.
 */
declare global {
  interface NewsBodies {
    [NotifyName.IndustrySelectedTab]: number;
  }
}

const IndustryTypeTabName = ['普通', '高级', '装扮'];
const TAB_WIDTH = 132;
/**
 * One tap on an arrow moves the tabs by a little more than four tab widths (4 × 132 = 528).
 */
const SCROLL = { by: 560, ms: 300 };
/** Number of tabs that are visible without scrolling. */
const IN_SIGHT = 4;

/**
 * Panel where the player furnishes a shop. `setData` opens the furniture slot `slotId`, or chooses a slot if `slotId`
 * is 0.
 */
export class IndustryDecoratePanel extends IndustryDecoratePanelUI {
  constructor() {
    super();
    this.btnClose.on(NodeEvent.Tap, this, this.destroy);
  }

  setData(buildingRefId: number, slotId = 0) {
    // This array is also the script's memory: `selectSlot` overwrites the second element with the
    // slot that is open.
    this.dataSource = [buildingRefId, slotId];
    ViewTipsHelper.regScriptFlush(this, IndustryDecorateScript);
  }
}

export class IndustryDecorateScript extends SMediator<IndustryDecoratePanel> {
  static override readonly NAME = 'IndustryDecorateScript';

  private tab = 0;
  /**
   * Zero-based, while the types in the config begin at 1: the value 1 means type 2.
   */
  private kind = 0;
  /**
   * Furniture last previewed, by slot id, so that the mark is still there when the player returns
   * to a slot.
   */
  private readonly previews = new Map<number, number>();

  private get data() {
    return this.view.dataSource as [buildingRefId: number, slotId: number];
  }

  private get building() {
    return this.data[0];
  }

  private get slots() {
    return IndustryRefMgr.it.getSlotRefs(this.building);
  }

  private get slot(): FurnitureSlotRef | undefined {
    return this.slots[this.tab];
  }

  override onRegister() {
    const { listTab, listType, list, imgLeft, imgRight } = this.view;
    listTab.itemRender = CommonTagBtn3;
    listTab.renderHandler = (cell: CommonTagBtn3, index: number) => this.drawTab(cell, index);
    hearTaps(listTab, (index) => this.selectSlot(index, true));
    listType.itemRender = IndustryTypeTabItemUI;
    listType.renderHandler = (cell: IndustryTypeTabItemUI, index: number) => this.drawKind(cell, index);
    hearTaps(listType, (index) => this.selectKind(index));
    list.itemRender = IndustryDecorateItem;
    list.renderHandler = (cell: IndustryDecorateItem, index: number) => {
      cell.dataSource = list.array[index];
      cell.update();
      cell.setSelected(index === list.selectedIndex);
    };
    listTab.scrollBar.changeHandler = () => this.showArrowsSoon();
    imgLeft.on(NodeEvent.Tap, this, () => this.scrollTabs(-SCROLL.by));
    imgRight.on(NodeEvent.Tap, this, () => this.scrollTabs(SCROLL.by));
  }

  /** Opens the requested furniture slot, or otherwise the first slot for which the player can buy furniture. */
  override flush() {
    const wanted = this.data[1];
    if (wanted) this.tab = this.indexOf(wanted);
    this.view.listTab.array = this.slots;
    // Gives the list a few frames with its new tabs before `openOn` scrolls it. `wanted` is passed
    // along as it was at the time of the flush, because `selectSlot` changes the stored id.
    timer.frameOnce(3, this, this.openOn, [wanted]);
  }

  private openOn(wanted: number) {
    if (!wanted) {
      const first = this.slots.findIndex(({ refId }) => buildingCtrl.checkBuildDecorateSlot(refId));
      // If there is nothing to buy, the current tab stays, limited to the number of slots. Without
      // any slots this gives -1, for which `selectSlot` finds no slot and returns.
      this.tab = first < 0 ? Math.min(this.tab, this.slots.length - 1) : first;
    }
    // Scrolls to the tab before the chosen one, so that its left neighbour stays in sight.
    this.view.listTab.scrollTo(Math.max(0, this.tab - 1));
    this.selectSlot(this.tab, false);
    this.showArrowsSoon();
  }

  private indexOf(slotId: number) {
    // An id that isn't among this shop's slots leads to the first tab instead of -1.
    return Math.max(
      0,
      this.slots.findIndex(({ refId }) => refId === slotId),
    );
  }

  // ---- furniture slots

  private isClosed({ condition }: FurnitureSlotRef) {
    // The part after the first underscore is the shop level that the slot needs. With a 5 there,
    // the slot is closed at level 4 and open at level 5. An unknown shop counts as level 0.
    return Number(condition.split('_')[1]) > (BuildingProxy.re.getIndustryInfoVO(this.building)?.level ?? 0);
  }

  private drawTab(cell: CommonTagBtn3, index: number) {
    const slot = this.slots[index];
    cell.width = TAB_WIDTH;
    cell.setTitle(slot.furnitureName);
    cell.selected = index === this.tab;
    cell.gray = this.isClosed(slot);
    cell.setRed(buildingCtrl.checkBuildDecorateSlot(slot.refId), 0, 0);
  }

  private selectSlot(index: number, isTapped: boolean) {
    const slot = this.slots[index];
    if (!slot) return;
    // A closed slot only shows a tip with the level it needs. Returning here leaves the tab, the
    // lists and the stored slot id as they were.
    if (this.isClosed(slot)) {
      const { name = '' } = BuildingProxy.re.getIndustryInfoVO(this.building)?.buildBaseInfoVO.ref ?? {};
      UIHelper.showTips(name + StringUtil.format(Lang.p47, slot.condition.split('_')[1]));
      return;
    }
    const { listTab, listType } = this.view;
    this.tab = index;
    listTab.refresh();
    const standing = IndustryProxy.re.getSlotFurnitureId(slot.refId);
    const kinds = [1, 2, 3].filter((kind) => IndustryRefMgr.it.getFurnitureRefs(slot.refId, kind).length);
    // Opens the type of the furniture that stands in the slot: type 2 gives index 1. For an empty
    // slot, the type chosen before is kept.
    if (standing) this.kind = (IndustryRefMgr.it.getFurnitureRef(standing)?.type ?? 1) - 1;
    // The previous slot may have had more types: index 2 becomes 0 if this slot has only one.
    this.kind = Math.min(this.kind, Math.max(0, kinds.length - 1));
    listType.array = kinds;
    this.selectKind(this.kind, standing);
    // Must come before the next line, which would make the second condition false. Listeners hear
    // about a tap, or about a slot that the panel chose itself, but not about a redraw after a
    // server command.
    if (isTapped || !this.data[1]) this.sendNotification(NotifyName.IndustrySelectedTab, slot.refId);
    this.data[1] = slot.refId;
  }

  // ---- types of furniture, and the list of furniture

  private drawKind({ btnTab }: IndustryTypeTabItemUI, index: number) {
    btnTab.label = IndustryTypeTabName[index];
    btnTab.selected = index === this.kind;
    const hasNews = !!this.slot && buildingCtrl.checkBuildDecorateSlotType(this.slot.refId, index + 1);
    RPMgr.setIcon(hasNews, btnTab);
  }

  private selectKind(index: number, standing = 0) {
    const { list, listType } = this.view;
    if (!this.slot) return;
    this.kind = index;
    listType.refresh();
    const rows = IndustryRefMgr.it.getFurnitureRefs(this.slot.refId, index + 1);
    list.array = rows;
    const at = rows.findIndex(({ refId }) => refId === standing);
    // Leaves two entries visible before the standing furniture: index 5 scrolls to 3. After a tap
    // on a type, `standing` is 0, no row matches, and the list begins at the top.
    list.scrollTo(Math.max(0, at - 2));
    this.markPreview();
  }

  private markPreview() {
    const { list } = this.view;
    const shown = this.previews.get(this.slot?.refId ?? 0);
    // Becomes -1 if nothing has been previewed for this slot or the preview is of another type, so
    // no entry is marked. The refresh afterwards lets the cells pick up the new index.
    list.selectedIndex = list.array.findIndex((row: FurnitureRef) => row.refId === shown);
    list.refresh();
  }

  // ---- arrows that scroll the tabs

  private scrollTabs(by: number) {
    const { scrollBar } = this.view.listTab;
    // Stays within the scroll range: from 300, a step of 560 ends at 700 if that is the maximum.
    const value = Math.min(scrollBar.max, Math.max(scrollBar.min, scrollBar.value + by));
    // Stops a scroll still in progress, so that two quick taps don't leave two animations pulling
    // at the same bar.
    Tween.clearAll(scrollBar);
    Tween.to(scrollBar, { value }, SCROLL.ms);
  }

  private showArrowsSoon() {
    // Scrolling reports many changes in a row, so the arrows are updated with a delay and not on
    // each change.
    timer.once(500, this, this.showArrows, [], false);
  }

  private showArrows() {
    // Drops calls that are still waiting, so that a burst of requests ends in a single update.
    timer.clear(this, this.showArrows);
    const { listTab, imgLeft, imgRight } = this.view;
    const first = listTab.startIndex;
    const hasNews = (slots: FurnitureSlotRef[]) =>
      slots.some(({ refId }) => buildingCtrl.checkBuildDecorateSlot(refId));
    const show = (arrow: Node, slots: FurnitureSlotRef[]) => RPMgr.setIcon(hasNews(slots), arrow, null, { right: 2 });
    // Each arrow stands for the tabs hidden on its side. With index 3 as the first visible tab,
    // the left arrow covers 0 to 2 and the right one begins at 7.
    show(imgLeft, this.slots.slice(0, first));
    show(imgRight, this.slots.slice(first + IN_SIGHT));
  }

  // ---- notifications

  protected override readonly reactions: Reactions = {
    ...onAny(
      [CmdCode.BuildingFurnitureSet, CmdCode.BuildingFurnitureSlotUnlockBc, CmdCode.BuildingFurnitureUnlock],
      () => {
        // Selecting the same tab again reads the standing furniture and the lists afresh; `false`
        // keeps this from being reported as a tap.
        this.selectSlot(this.tab, false);
        this.showArrowsSoon();
      },
    ),
    [NotifyName.IndustryFurniturePreview]: (furnitureId) => {
      if (this.slot) this.previews.set(this.slot.refId, furnitureId);
      this.markPreview();
    },
  };

  override onRemove() {
    this.previews.clear();
    // The scroll animation would otherwise go on changing the bar after the panel has been
    // removed.
    Tween.clearAll(this.view.listTab.scrollBar);
    this.sendNotification(NotifyName.IndustryDecorateClose);
  }
}
