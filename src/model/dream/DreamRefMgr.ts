/** Suits to dream of: bought piece by piece, each kind in its order. */
import { RefLoader } from '../../core/config/RefLoader';
import { DreamTypeEnum } from '../../core/defs/DreamTypeEnum';
import { single } from '../../framework/single';
import { DressProxy } from '../dress/DressProxy';
import { DressShopItemInfo } from '../dress/DressShopItemInfo';
import { ItemProxy } from '../item/ItemProxy';

export interface DreamRef {
  suitId: number;
  type: DreamTypeEnum;
  /** So many suits of its kind have to be complete before it. */
  suitIdNum: number;
  sort: number;
  /** Its pieces: goods of the kind's shop, joined by "#". */
  shopItems: string;
  /** Where it stands in a list: set by whoever sorts one. */
  clientSort?: number;
}

/** What is locked, and what is complete, comes after all else. */
const LATER = 100;
/** So many suits to come are shown. */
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

  /** What is sold of a suit, in its order. */
  getPieces(row: DreamRef): DressShopItemInfo[] {
    return pieceIds(row).flatMap((id) => DressShopItemInfo.newInit(id) ?? []);
  }

  // ---- what she has

  getHaveSuitNum(type = DreamTypeEnum.DedeCms) {
    return this.getTypeAllRefs(type).filter(({ suitId }) => DressProxy.re.isGetSuit(suitId)).length;
  }

  isOpen({ type, suitIdNum }: DreamRef) {
    return this.getHaveSuitNum(type) >= suitIdNum;
  }

  purNum(suitId: number) {
    const row = this.getDreamRefById(suitId);
    return row ? this.getPieces(row).filter(({ refId }) => ItemProxy.re.getCount(refId) > 0).length : 0;
  }

  isCollectFull(suitId: number) {
    const row = this.getDreamRefById(suitId);
    return !!row && this.purNum(suitId) >= pieceIds(row).length;
  }

  // ---- lists

  /** Those she can work on, and the next ones to come; the last suit when she has all. */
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
