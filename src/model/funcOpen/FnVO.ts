/** A function of the window framework: its row, its place, and whether the player has it. */
import type { EFnPos } from '../../core/defs/EFnPos';
import { OpenMgr } from './OpenMgr';

export interface FnRef {
  refId: number;
  /** The function that holds this one, 0 for none. */
  parentId: number;
  order: number;
  /** Not 0: it is one of those that open one after another. */
  display: number;
  /** 1 lets the main screen hide it. */
  canHide: number;
  position: EFnPos;
  /** The event with the window that it opens, 0 for none. */
  eventId: number;
}

export class FnVO {
  static create(id: number, row: FnRef) {
    return new FnVO(id, row);
  }

  private constructor(
    readonly id: number,
    private readonly row: FnRef,
  ) {}

  getRef() {
    return this.row;
  }

  getPos() {
    return this.row.position;
  }

  isCmdOpen() {
    return OpenMgr.checkOpenId(this.id);
  }
}
