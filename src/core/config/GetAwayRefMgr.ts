/** Data table of links: screens that tasks, item sources and icons can open. */
import { single } from '../../framework/single';
import { RefLoader } from './RefLoader';

export interface GetAwayRef {
  /** Id of the link, one of `eGetWay`. */
  id: number;
  name: string;
  /** Feature (`eFnId`) that must be open for the link to work; 0 if none. */
  jumpClass: number;
  /** 1 if lists that show this link, such as the sources of an item, have a button that opens the link. */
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
