/** The places the client can jump to, with their names and the functions that gate them. */
import { single } from '../../framework/single';
import { RefLoader } from './RefLoader';

export interface GetAwayRef {
  /** One of `eGetWay`. */
  id: number;
  name: string;
  /** The function that has to be open, 0 for none. */
  jumpClass: number;
  /** 1 gives the source's row a button. */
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
