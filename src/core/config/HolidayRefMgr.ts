/** The dates of holidays by kind. */
import { single } from '../../framework/single';
import { RefLoader } from './RefLoader';

export interface HolidayRef {
  refId: number;
  type: number;
  /** Written yyyymmdd, as a number or as a text. */
  date: number | string;
}

export class HolidayRefMgr {
  static get it() {
    return single(this);
  }

  private readonly byType = RefLoader.it.gainDictArr<HolidayRef>('HolidayRef', '${type}');

  getHolidayRefsByType(type: number) {
    return this.byType.get(type) ?? [];
  }
}
