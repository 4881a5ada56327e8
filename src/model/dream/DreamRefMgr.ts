/** Data table of the dream suits (织梦阁, 云想阁), which players buy piece by piece. */
import { RefLoader } from '../../core/config/RefLoader';
import { DreamTypeEnum } from '../../core/defs/DreamTypeEnum';
import { single } from '../../framework/single';
import { DressProxy } from '../dress/DressProxy';
import { DressShopItemInfo } from '../dress/DressShopItemInfo';
import { ItemProxy } from '../item/ItemProxy';

export interface DreamRef {
  suitId: number;
  type: DreamTypeEnum;
  /** How many suits of the same type the player must complete to unlock this suit. */
  suitIdNum: number;
  sort: number;
  /** IDs of the suit's pieces in the shop, separated by "#". */
  shopItems: string;
  /** Sort key, set by the methods that sort the suits. */
  clientSort?: number;
}

/** Added to the position of locked and complete suits, so that they come last. */
const LATER = 100;
/** How many locked suits are shown. */
const AHEAD = 2;

const pieceIds = ({ shopItems }: DreamRef) => shopItems.split('#').map(Number);

export class DreamRefMgr {
  static get it() {
    return single(this);
  }

  private readonly rows = RefLoader.it.gainDict<DreamRef>('DreamRef', '${suitId}');

  getDreamRefById(suitId: number) {
    return this.rows.get(suitId);
  }

  getAllRefs() {
    return this.rows.values();
  }

  getTypeAllRefs(type: DreamTypeEnum) {
    return this.getAllRefs().filter((row) => row.type === type);
  }

  /** Returns the pieces of a suit, in the order in which they are shown. */
  getPieces(row: DreamRef): DressShopItemInfo[] {
    return pieceIds(row).flatMap((id) => DressShopItemInfo.newInit(id) ?? []);
  }

  // ---- the player's progress with suits

  /** Returns how many suits of a type the player has completed. */
  getHaveSuitNum(type = DreamTypeEnum.DedeCms) {
    return this.getTypeAllRefs(type).filter(({ suitId }) => DressProxy.re.isGetSuit(suitId)).length;
  }

  isOpen({ type, suitIdNum }: DreamRef) {
    return this.getHaveSuitNum(type) >= suitIdNum;
  }

  /** Returns how many pieces of a suit the player has. */
  purNum(suitId: number) {
    const row = this.getDreamRefById(suitId);
    return row ? this.getPieces(row).filter(({ refId }) => ItemProxy.re.getCount(refId) > 0).length : 0;
  }

  isCollectFull(suitId: number) {
    const row = this.getDreamRefById(suitId);
    return !!row && this.purNum(suitId) >= pieceIds(row).length;
  }

  // ---- sorted lists of suits

  /**
   * Returns the unlocked suits that the player hasn't completed, and the next few locked ones. If all suits are
   * complete, returns only the last suit.
   */
  getSortAllRefs(type = DreamTypeEnum.DedeCms): DreamRef[] {
    const rows = this.getTypeAllRefs(type);
    const locked = new Set(rows.filter((row) => !this.isOpen(row)));
    for (const row of rows) row.clientSort = (locked.has(row) ? LATER : 1) + row.sort;
    rows.sort(byClientSort);
    let ahead = 0;
    const shown = rows.filter((row) => {
      if (this.isCollectFull(row.suitId)) return false;
      if (locked.has(row)) ahead++;
      return ahead <= AHEAD;
    });
    return shown.length ? shown : rows.slice(-1);
  }

  /** Moves complete suits to the end of a list. */
  getSortNewAllRefs(rows: DreamRef[]) {
    for (const row of rows) if (this.isCollectFull(row.suitId)) row.clientSort = (row.clientSort ?? 0) + LATER;
    return rows.sort(byClientSort);
  }
}

const byClientSort = (a: DreamRef, b: DreamRef) => (a.clientSort ?? 0) - (b.clientSort ?? 0);
