/** Data table of links: screens that tasks, item sources and icons can open. */
import { single } from '../../framework/single';
import { RefLoader } from './RefLoader';

export interface GetAwayRef {
  /** Id of the link, one of `eGetWay`. */
  id: number;
  name: string;
  /** Feature (`eFnId`) that must be unlocked for the link to work; 0 if none. */
  jumpClass: number;
  /** 1 if the player can open this link with a button, for example in the list of an item's sources. */
  showJump: number;
}

export class GetAwayRefMgr {
  static get it() {
    return single(this);
  }

  private readonly rows = RefLoader.it.gainDict<GetAwayRef>('GetAwayRef', '${id}');

  getGetAwayRefById(id: number | string) {
    return this.rows.get(id);
  }
}
