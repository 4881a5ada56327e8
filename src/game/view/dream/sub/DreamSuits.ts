/** Shows the suits that a shop sells piece by piece (织梦阁, 云想阁), and a character who tries on the selected piece. */
import type { DreamTypeEnum } from '../../../../core/defs/DreamTypeEnum';
import { Lang } from '../../../../core/text/Lang';
import { GameUtil } from '../../../../core/util/GameUtil';
import { StringUtil } from '../../../../core/util/StringUtil';
import { type Image, type List, type Node, NodeEvent, type Panel } from '../../../../engine';
import { femaleBgPath } from '../../../../mg/view/common/BaseMediator';
import { UIHelper } from '../../../../mg/view/tips/UIHelper';
import { type DreamRef, DreamRefMgr } from '../../../../model/dream/DreamRefMgr';
import { DressProxy } from '../../../../model/dress/DressProxy';
import type { DressShopItemInfo } from '../../../../model/dress/DressShopItemInfo';
import { ItemUtils } from '../../../../model/item/ItemUtils';
import { isOnlyCoins } from '../../../../model/item/isOnlyCoins';
import { DressShopClothItem } from '../../dress/item/DressShopClothItem';
import { FittingRoom } from '../../dress/sub/FittingRoom';
import { DreamSuitItem } from '../item/DreamSuitItem';
import type { DreamMainSub } from './DreamMainSub';

interface DreamSuitsUI extends Node {
  imgScene: Image;
  panelSuit: Panel;
  listContent: List;
  boxAvatar: Node;
  imgFrame: Node;
  viewAttribute: DreamMainSub;
}

const GAP = 10;

export class DreamSuits {
  private rows: DreamRef[] = [];
  private cells: DreamSuitItem[] = [];
  private index = 0;
  private suitId = 0;
  /** True while a complete suit is disappearing from the list. */
  private isMoving = false;
  private readonly fittingRoom: FittingRoom;

  constructor(
    private readonly view: DreamSuitsUI,
    private readonly type: DreamTypeEnum,
  ) {
    this.fittingRoom = new FittingRoom(view.boxAvatar, view.imgFrame, (clothes) => {
      view.imgScene.skin = femaleBgPath(clothes);
    });
  }

  // ---- list of suits

  build() {
    const { panelSuit } = this.view;
    if (this.isMoving) this.index = this.suitId = 0;
    this.isMoving = false;
    for (const cell of this.cells) cell.destroy();
    this.rows = DreamRefMgr.it.getSortAllRefs(this.type);
    this.cells = this.rows.map((row, index) => {
      const cell = new DreamSuitItem();
      cell.setData(row);
      cell.setSelect(this.suitId);
      cell.on(NodeEvent.Tap, this, () => this.select(index));
      return panelSuit.addChild(cell).pos(index * (cell.width + GAP), 4);
    });
  }

  select(index: number) {
    const row = this.rows[index];
    if (!row || this.isMoving) return;
    if (!DreamRefMgr.it.isOpen(row)) {
      UIHelper.showTips(StringUtil.format(Lang.x132, row.suitIdNum));
      return;
    }
    for (const place of [this.index, index]) this.cells[place]?.setSelect(row.suitId);
    this.index = index;
    this.suitId = row.suitId;
    this.showPieces(row);
  }

  selectAgain() {
    this.select(this.index);
  }

  // ---- pieces of the selected suit

  /** Lists the pieces, and selects the first one that the player doesn't own. */
  private showPieces(row: DreamRef) {
    const { listContent } = this.view;
    const pieces = DreamRefMgr.it.getPieces(row);
    DressProxy.re.viewType = 'DressShopView2';
    GameUtil.setSelectableList(listContent, pieces, DressShopClothItem, (index: number) => this.show(pieces[index]));
    const missing = pieces.findIndex(({ refId }) => ItemUtils.getResItemNum(refId) <= 0);
    listContent.selectedIndex = Math.max(0, missing);
    listContent.scrollTo(listContent.selectedIndex);
  }

  private show(piece: DressShopItemInfo) {
    this.view.viewAttribute.setData(piece);
    this.fittingRoom.tryOn(piece.clothesRef);
  }

  // ---- updates when the player's items change

  itemsChanged(items: readonly number[]) {
    // Doesn't update the screen if only the number of coins has changed, because that happens all the time.
    if (isOnlyCoins(items)) return;
    const { listContent, viewAttribute } = this.view;
    const pieces: readonly DressShopItemInfo[] = listContent.array;
    if (pieces.some(({ refId }) => items.includes(refId))) return this.refresh();
    // The player may be able to pay for the selected piece now. Updates only its details, so that it stays selected.
    const chosen = pieces[listContent.selectedIndex];
    if (chosen) viewAttribute.setData(chosen);
  }

  private refresh() {
    const row = this.rows[this.index];
    if (!row || !this.suitId || this.isMoving) return;
    this.cells[this.index]?.setData(row);
    this.showPieces(row);
  }

  /** Updates the list after a purchase. A complete suit disappears, and the suits after it move to the left. */
  purchased() {
    if (this.isMoving) return;
    const { panelSuit } = this.view;
    const cell = this.cells[this.index];
    const later = this.cells.slice(this.index + 1);
    if (!cell || !DreamRefMgr.it.isCollectFull(this.suitId)) return this.refresh();
    panelSuit.scrollTo(this.index * (cell.width + GAP));
    if (!later.length) return this.refresh();
    this.isMoving = true;
    cell.setAlpha(() => {
      for (const next of later) next.moveX(next === later.at(-1) ? () => this.begin() : undefined);
    });
  }

  private begin() {
    if (this.view.destroyed) return;
    this.build();
    this.select(0);
    this.view.panelSuit.scrollTo(0);
  }
}
