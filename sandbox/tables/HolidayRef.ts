/** Sample data table of holidays. Type 1 is the Chinese New Year, type 2 the Lantern Festival. */
import type { HolidayRef as Row } from '../../src/core/config/HolidayRefMgr';

export const HolidayRef: Row[] = [
  { refId: 1, type: 1, date: 20260217 },
  { refId: 2, type: 1, date: 20270206 },
  { refId: 3, type: 2, date: 20260303 },
  { refId: 4, type: 2, date: 20270220 },
];
