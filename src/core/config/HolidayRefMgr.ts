/**
 * Data table with the dates of holidays. Each type stands for one holiday, such as the Chinese New Year, with a date
 * for each year.
 */
import { single } from '../../framework/single';
import { RefLoader } from './RefLoader';

export interface HolidayRef {
  refId: number;
  type: number;
  /** Date such as 20260217, as a number or a text. */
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
