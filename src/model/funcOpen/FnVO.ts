/** One of the game's features, such as mail, as described in the data table `FnRef`. */
import type { EFnPos } from '../../core/defs/EFnPos';
import { OpenMgr } from './OpenMgr';

export interface FnRef {
  refId: number;
  /** ID of the feature that contains this feature, or 0 if none does. */
  parentId: number;
  order: number;
  /** Above 0 for features that players unlock one after another, in the order of the data table. */
  display: number;
  /** 1 if the main screen can hide the feature's button. */
  canHide: number;
  position: EFnPos;
  /** ID of the event that opens the feature's screen, or 0 if the feature has no screen. */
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
