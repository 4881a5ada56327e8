/**
 * Screen of the bag (行囊): lists the player's items, the fragments that upgrade talents (staff members), and the recipes
 * that combine items.
 */
import { eFnId } from '../../../core/defs/eFnId';
import { eITEM_TYPE } from '../../../core/defs/eITEM_TYPE';
import { eItem } from '../../../core/defs/eItem';
import { BagViewTips } from '../../../core/defs/Labels';
import { Lang } from '../../../core/text/Lang';
import { GameUtil } from '../../../core/util/GameUtil';
import { hearChoices } from '../../../core/util/listBinding';
import type { PointerEvent } from '../../../engine';
import { drawsAt, type Reactions } from '../../../framework/Mediator';
import { RPMgr } from '../../../framework/RPMgr';
import { BagViewUI } from '../../../gen/ui/ui/bag/BagViewUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { EmptyTip } from '../../../mg/view/common/EmptyTip';
import { ViewMgr } from '../../../mg/view/common/ViewMgr';
import { BagProxy } from '../../../model/item/BagProxy';
import { CdkProxy } from '../../../model/item/CdkProxy';
import { ItemComposeRefMgr } from '../../../model/item/ItemComposeRefMgr';
import { ItemTypeRefMgr } from '../../../model/item/ItemTypeRefMgr';
import { ItemUtils } from '../../../model/item/ItemUtils';
import type { ItemVO } from '../../../model/item/ItemVO';
import { BeMgr } from '../../../runtime/be/BeMgr';
import { BeTransVO } from '../../../runtime/be/BeTransVO';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { CmdItemType } from '../../../runtime/net/protocol/enums';
import { inBagOrder, noteLook, showCells } from './bagCells';
import { BagViewItem } from './item/BagViewItem';
import { ComposeItem } from './item/ComposeItem';
import { RPBagCtrl } from './RPBagCtrl';

/**
 * Shows one of three tabs on a single screen. `tab` holds the current choice, and `fill` redraws
 * everything from it: the first two tabs share listItem and take their items from `contents`,
 * while the third has no entry there and shows listCompose instead. Opening the screen, choosing
 * another tab and an item update from the server all end in `fill`.
 */
declare global {
  interface ScreenArgs {
    /** Index of the tab that opens first. */
    BagView: number | undefined;
  }
}

const { item, training, vehicleFragment, friendGift, talentFragment } = eITEM_TYPE;

/**
 * The values are positions in listTab and also the argument that opens the screen, so their order
 * must match the array of names built in onInitUI.
 */
enum Tab {
  Items,
  Fragments,
  Compose,
}

/** Items on each tab, and the item type that decides which message an empty tab shows. */
const contents: Partial<Record<Tab, { type: eITEM_TYPE; cells(): ItemVO[] }>> = {
  [Tab.Items]: {
    type: item,
    // Items with a gift code come from a call of their own, so they are added after the four
    // ordinary types.
    cells: () => [
      ...[item, training, vehicleFragment, friendGift].flatMap((type) => BagProxy.re.getTypeItemVOs(type)),
      ...BagProxy.re.getCdkItemVOs(),
    ],
  },
  [Tab.Fragments]: { type: talentFragment, cells: () => BagProxy.re.getTypeItemVOs(talentFragment) },
};

export class BagView extends BaseMediator<BagViewUI> {
  static override readonly NAME = 'BagView';
  static override readonly fnId = eFnId.bag;
  override readonly layout = BagViewUI;

  private tab = Tab.Items;

  override shows(tab: number) {
    return tab === this.tab;
  }

  override onInitUI() {
    const { viewRes, viewRes1, viewRes2, listTab } = this.view;
    viewRes.dataSource = eItem.DIAMONDS;
    viewRes1.dataSource = eItem.DOLLAR;
    viewRes2.dataSource = eItem.GOLD;
    const tab = this.getArgs<'BagView'>() ?? Tab.Items;
    // A numeric enum also maps values back to names, so this tests whether the tab exists: Tab[2]
    // is 'Compose', but Tab[7] is undefined and the screen opens on the first tab.
    this.tab = Tab[tab] ? tab : Tab.Items;
    const names = [item, talentFragment].map((type) => ItemTypeRefMgr.it.getItemTypeRefById(type)?.name ?? '');
    listTab.itemRender = BagViewItem;
    listTab.renderHandler = (cell: BagViewItem, index: number) => {
      cell.setData(index, listTab.array[index]);
      cell.isSelect = index === this.tab;
    };
    hearChoices(listTab, (tab) => this.choose(tab));
    listTab.array = [...names, Lang.hx4];
    // Comes after the array is set, so that the list has a third cell to carry the badge. The path
    // is the one that RPBagCtrl switches.
    RPMgr.setNode(listTab.getCell(Tab.Compose) as BagViewItem, RPBagCtrl.composePath());
    this.fill();
  }

  /**
   * Items gained or used up while the screen is open change the cells and can also change the
   * order of the recipes.
   */
  protected override readonly reactions: Reactions = drawsAt([CmdCode.ItemBc], () => this.fill());

  private choose(tab: Tab) {
    // Tapping the current tab again changes nothing, so the player keeps their place in the list.
    if (tab === this.tab) return;
    // Must be set before the refresh, because the render handler compares each index with it to
    // mark the selected button.
    this.tab = tab;
    this.view.listTab.refresh();
    // The first two tabs share this list, so without this the new tab would start at the old
    // scroll position.
    this.view.listItem.scrollTo(0);
    this.fill();
  }

  private fill() {
    const { listItem, listCompose } = this.view;
    const content = contents[this.tab];
    const cells = inBagOrder(content?.cells() ?? []);
    showCells(listItem, cells, (item, click) => this.open(item, click));
    // Only the two item tabs can show the message for an empty tab. With recipes, `content` is
    // undefined and the condition is false, although `cells` is empty.
    EmptyTip.checkTip(!!content && !cells.length, BagViewTips[content?.type ?? item], listItem);
    listCompose.visible = !content;
    if (!content) GameUtil.setList(listCompose, recipes(), ComposeItem);
  }

  private open(item: ItemVO, { target }: PointerEvent) {
    // Runs before the refresh, because redrawing the cells calls hasBadge again, which then finds
    // the item already looked at.
    noteLook(item);
    this.view.listItem.refresh();
    const hidesCode = item.itemType === CmdItemType.cdkeyGift;
    // Bound under the name of the dialog that opens next, so the name here must agree with the
    // branch below.
    BeMgr.it.bindView(hidesCode ? 'CdkDialog' : 'ItemInfoDialog', BeTransVO.create(target));
    if (hidesCode) CdkProxy.re.openCdkView(item);
    else ViewMgr.it.pushByName('ItemInfoDialog', [item, true, true, BagView.NAME]);
  }
}

/** Returns the recipes. Those for which the player has enough items come first. */
function recipes() {
  const rows = ItemComposeRefMgr.it.getItemComposeRefByShow();
  // Works out the cost check once per recipe instead of at every comparison. Enough items gives 0
  // and too few gives 1, so affordable recipes sort to the front, and `order` decides among
  // equals. A missing destiny bonus doesn't move a recipe back.
  const keyed = rows.map((row) => ({ row, isShort: Number(!ItemUtils.isCostEnough(row.consumeGoods)) }));
  return keyed.sort((a, b) => a.isShort - b.isShort || a.row.order - b.row.order).map(({ row }) => row);
}
